/*
 * Reports changes to static state that would survive a fresh start. Check takes the target of an
 * assignment, step or changing call, and StaticBehind follows it back to the static field where
 * the chain begins. The field then decides: one marked as a cache passes, a readonly one is
 * reported, and one of a generic type is reported unless Forgets finds that the type clears
 * itself. Other statics pass without a report.
 */
using System.Collections.Immutable;
using System.Linq;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Operations;

namespace SharkTide.Analyser;

/// <summary>
/// Refuses static state that a fresh start cannot put back, and that would leak from one game of a process into the next:
/// changes to what a readonly static holds, and statics of generic types that do not forget by themselves.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class StaticStateAnalyser : DiagnosticAnalyzer
{
    private static readonly DiagnosticDescriptor Rule = new(
        "SEA002", "State outlives a fresh start", "A fresh start cannot put '{0}' back: {1}, or mark it as a [Cache]",
        "Correctness", DiagnosticSeverity.Error, isEnabledByDefault: true);

    /// <summary>
    /// Calls are known by these exact method names, whatever type declares them. Writing by index
    /// needs no entry: 'Table[3] = x' arrives as an assignment.
    /// </summary>
    private static readonly ImmutableHashSet<string> Changes = ImmutableHashSet.Create(
        "Add", "AddRange", "TryAdd", "GetOrAdd", "AddOrUpdate", "AddFirst", "AddLast", "Insert", "Enqueue", "Push", "UnionWith",
        "Remove", "RemoveAt", "RemoveAll", "TryRemove", "Dequeue", "Pop", "Clear", "Sort");

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics { get; } = ImmutableArray.Create(Rule);

    public override void Initialize(AnalysisContext context)
    {
        context.EnableConcurrentExecution();
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.RegisterOperationAction(Check, OperationKind.SimpleAssignment, OperationKind.CompoundAssignment,
            OperationKind.CoalesceAssignment, OperationKind.Increment, OperationKind.Decrement, OperationKind.Invocation);
    }

    private static void Check(OperationAnalysisContext context)
    {
        // A static constructor gives statics their first values, which is no change to them.
        if (context.ContainingSymbol is IMethodSymbol { MethodKind: MethodKind.StaticConstructor }) return;
        // The assignment case covers the simple, compound and coalescing kinds. Calls count only
        // on reference types, since a method called on a readonly struct field works on a copy.
        var changed = context.Operation switch
        {
            IAssignmentOperation assignment => assignment.Target,
            IIncrementOrDecrementOperation step => step.Target,
            IInvocationOperation { Instance: { Type.IsReferenceType: true } on } call when Changes.Contains(call.TargetMethod.Name) => on,
            _ => null,
        };
        if (StaticBehind(changed) is not { } field || field.GetAttributes().Any(static a => a.AttributeClass?.Name == "CacheAttribute"))
        {
            return;
        }
        // Readonly is asked first, so it also decides for generic types. 'Table.Add(x)' on a
        // readonly static is told to drop 'readonly'; 'count++' on a plain static of a generic
        // class is sent to FreshStart.Once; the same in a class that is not generic gets null, and
        // no report.
        var advice = field.IsReadOnly ? "drop its 'readonly' or give it a setter"
            : field.ContainingType.IsGenericType && !Forgets(field.ContainingType) ? "clear it through FreshStart.Once" : null;
        if (advice == null) return;
        // The field behind an automatic property has a generated name, so the message takes that
        // of the property.
        var name = (field.AssociatedSymbol ?? field).Name;
        context.ReportDiagnostic(Diagnostic.Create(Rule, context.Operation.Syntax.GetLocation(), name, advice));
    }

    /// <summary>The static field, or that of an automatic property, at which a chain such as a.b[1].c begins.</summary>
    private static IFieldSymbol? StaticBehind(IOperation? operation) => operation switch
    {
        IFieldReferenceOperation { Field.IsStatic: true } use => use.Field.OriginalDefinition,
        IPropertyReferenceOperation { Property.IsStatic: true } use => use.Property.OriginalDefinition.ContainingType.GetMembers()
            .OfType<IFieldSymbol>()
            .FirstOrDefault(field => SymbolEqualityComparer.Default.Equals(field.AssociatedSymbol, use.Property.OriginalDefinition)),
        IMemberReferenceOperation member => StaticBehind(member.Instance),
        IArrayElementReferenceOperation element => StaticBehind(element.ArrayReference),
        _ => null,
    };

    /// <summary>
    /// Goes by the source text: one part of a partial type that mentions FreshStart.Once is enough.
    /// A type without source here, as from a referenced library, has nothing to read and counts as
    /// forgetting.
    /// </summary>
    private static bool Forgets(INamedTypeSymbol type) => type.DeclaringSyntaxReferences.IsEmpty
        || type.DeclaringSyntaxReferences.Any(static part => part.GetSyntax().ToString().Contains("FreshStart.Once"));
}
