/*
 * Raises compile errors for null tests on values whose type is or descends from
 * SharkTide.Engine.Living, and for OrNone() on properties that are never gone. When a compilation
 * starts, Initialize looks Living up and hands it to Check, which receives the operations that can
 * test for null, while CheckNeed receives the calls. Both strip casts and parentheses with Core
 * before they judge an expression. IsNeverGone serves them in opposite ways: it spares a property
 * in Check and makes CheckNeed report it.
 */
using System.Collections.Immutable;
using System.Linq;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Operations;

namespace SharkTide.Analyser;

/// <summary>
/// Refuses tests for null on things and components: a removed one is not null, so such a test lets it through.
/// Right on the result of a call they are fine, because lookups only give back what is there; so do properties marked [NeverGone], which
/// in turn need no OrNone().
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class AliveAnalyser : DiagnosticAnalyzer
{
    private static readonly DiagnosticDescriptor Rule = new(
        "SEA001", "Use Alive()", "'{0}' may have been removed and is not null then: use Alive() or OrNone() instead of '{1}'",
        "Correctness", DiagnosticSeverity.Error, isEnabledByDefault: true);

    private static readonly DiagnosticDescriptor Needless = new(
        "SEA003", "Leave OrNone() out", "'{0}' is never gone: leave OrNone() out",
        "Correctness", DiagnosticSeverity.Error, isEnabledByDefault: true);

    /// <summary>
    /// Roslyn accepts a diagnostic only if its rule is listed here, so a new descriptor has to be
    /// added before a check may report it.
    /// </summary>
    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics { get; } = ImmutableArray.Create(Rule, Needless);

    public override void Initialize(AnalysisContext context)
    {
        context.EnableConcurrentExecution();
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.RegisterCompilationStartAction(static start =>
        {
            // Without Living neither check is registered. It is looked up for each compilation,
            // because symbols of different compilations do not compare as equal.
            if (start.Compilation.GetTypeByMetadataName("SharkTide.Engine.Living") is not { } living) return;
            start.RegisterOperationAction(c => Check(c, living), OperationKind.Binary, OperationKind.IsPattern,
                OperationKind.ConditionalAccess, OperationKind.Coalesce, OperationKind.CoalesceAssignment);
            start.RegisterOperationAction(CheckNeed, OperationKind.Invocation);
        });
    }

    private static void Check(OperationAnalysisContext context, INamedTypeSymbol living)
    {
        // Pairs the tested expression with the text for the message. For a pattern that is what
        // follows the value: 'shark is not null' loses the 5 characters of 'shark' and leaves 'is
        // not null'. A comparison with no null on either side gives no expression and ends below.
        var (tested, how) = context.Operation switch
        {
            IBinaryOperation { OperatorKind: BinaryOperatorKind.Equals } b => (Compared(b), "== null"),
            IBinaryOperation { OperatorKind: BinaryOperatorKind.NotEquals } b => (Compared(b), "!= null"),
            IIsPatternOperation p when IsNullTest(p.Pattern) =>
                (p.Value, p.Syntax.ToString().Substring(p.Value.Syntax.ToString().Length).Trim()),
            IConditionalAccessOperation a => (a.Operation, "?."),
            ICoalesceOperation c => (c.Value, "??"),
            ICoalesceAssignmentOperation c => (c.Target, "??="),
            _ => (null, ""),
        };
        if (tested == null) return;
        // Judged before Core and again after it, and either is enough: '(object)shark == null' is
        // living only inside the cast, '(Shark)found == null' on an object only outside it.
        var isLiving = IsLiving(tested.Type, living);
        tested = Core(tested);
        // This spares the outer test only: in 'a?.b == null' the comparison passes, but 'a?.' is
        // an operation of its own and comes to Check separately.
        if (tested is IInvocationOperation or IConditionalAccessOperation or ICoalesceOperation || IsNeverGone(tested)) return;
        // A parent goes together with what is below it.
        if (tested is IPropertyReferenceOperation { Property: { Name: "Parent", ContainingType.Name: "Thing" } }) return;
        if (!isLiving && !IsLiving(tested.Type, living)) return;
        context.ReportDiagnostic(Diagnostic.Create(Rule, context.Operation.Syntax.GetLocation(), tested.Syntax, how));
    }

    private static void CheckNeed(OperationAnalysisContext context)
    {
        var call = (IInvocationOperation)context.Operation;
        // The receiver of an extension method counts as its first argument, so 'x.OrNone()' has
        // one.
        if (call.TargetMethod.Name != "OrNone" || call.Arguments.Length != 1 || !IsNeverGone(Core(call.Arguments[0].Value))) return;
        context.ReportDiagnostic(Diagnostic.Create(Needless, call.Syntax.GetLocation(), call.Arguments[0].Syntax));
    }

    private static bool IsNeverGone(IOperation operation) => operation is IPropertyReferenceOperation { Property: { } property }
        && property.GetAttributes().Any(static a => a.AttributeClass?.Name == "NeverGoneAttribute");

    private static IOperation? Compared(IBinaryOperation operation) =>
        IsNull(operation.RightOperand) ? operation.LeftOperand : IsNull(operation.LeftOperand) ? operation.RightOperand : null;

    private static bool IsNull(IOperation operation) => Core(operation).ConstantValue is { HasValue: true, Value: null };

    /// <summary>
    /// A pattern that narrows the type or looks at members asks for more than null, and does not
    /// count.
    /// </summary>
    private static bool IsNullTest(IPatternOperation pattern) => pattern switch
    {
        IConstantPatternOperation constant => IsNull(constant.Value),
        INegatedPatternOperation not => IsNullTest(not.Pattern),
        IRecursivePatternOperation all => all.MatchedType.Equals(all.InputType, SymbolEqualityComparer.Default)
            && all.PropertySubpatterns.IsEmpty && all.DeconstructionSubpatterns.IsEmpty,
        _ => false,
    };

    private static IOperation Core(IOperation operation)
    {
        while (true)
        {
            switch (operation)
            {
                case IConversionOperation conversion: operation = conversion.Operand; break;
                case IParenthesizedOperation inner: operation = inner.Operand; break;
                default: return operation;
            }
        }
    }

    /// <summary>
    /// A type parameter is living if one of its constraints is, also by way of another parameter.
    /// Other types are followed up their base classes, so an interface is not living.
    /// </summary>
    private static bool IsLiving(ITypeSymbol? type, INamedTypeSymbol living)
    {
        if (type is ITypeParameterSymbol parameter)
        {
            foreach (var constraint in parameter.ConstraintTypes) if (IsLiving(constraint, living)) return true;
            return false;
        }
        for (var t = type; t != null; t = t.BaseType) if (SymbolEqualityComparer.Default.Equals(t, living)) return true;
        return false;
    }
}
