using System.Buffers.Binary;
using System.Linq;
using System.Reflection;
using System.Reflection.Emit;

namespace SharkTide.Desktop.checking;

/// <summary>
/// Finds the components that no template or scene of the game holds and that none of its code adds, so that no player ever meets them.
/// What only a show uses counts for nothing.
/// </summary>
public sealed class UnplacedTypes
{
    private const BindingFlags Declared =
        BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly Dictionary<short, OpCode> codes =
        typeof(OpCodes).GetFields().Select(static field => (OpCode)field.GetValue(null)!).ToDictionary(static code => code.Value);

    /// <summary>A component's own code runs once one is placed, its static code once somebody calls it, and all other code always.</summary>
    private readonly record struct Code(Type Type, bool IsStatic);

    private readonly HashSet<Code> met = [];

    /// <summary>Takes in what stands on an object and below it.</summary>
    public void See(Thing thing)
    {
        foreach (var component in thing.Components) Meet(component.GetType());
        foreach (var child in thing.Children) See(child);
    }

    public void Find(IEnumerable<Assembly> assemblies, Gaps gaps)
    {
        var types = assemblies.SelectMany(static assembly => assembly.GetTypes()).ToList();
        var ways = types.SelectMany(static type => type.GetMembers(Declared).OfType<MethodBase>()).SelectMany(LeadingOut).ToHashSet();
        while (ways.RemoveWhere(way => (!IsComponent(way.From.Type) || met.Contains(way.From)) && Follow(way.To)) > 0) { }

        foreach (var type in types.Where(static type => IsComponent(type) && type is { IsAbstract: false, IsGenericType: false }))
        {
            var mark = type.GetCustomAttribute<UnplacedAttribute>();
            if (met.Contains(new Code(type, false)) == (mark != null))
                gaps.Add("component " + type.Name, mark == null ? "is in no template or scene, and nothing adds it" : "is marked as unplaced, and placed");
        }
    }

    private bool Follow(Code code) { if (code.IsStatic) met.Add(code); else Meet(code.Type); return true; }

    /// <summary>With it one meets all that it extends.</summary>
    private void Meet(Type type)
    {
        for (var one = type; one != null && met.Add(new Code(one, false)); one = one.BaseType) { }
    }

    private static bool IsComponent(Type type) => type.IsSubclassOf(typeof(Component));

    private static IEnumerable<(Code From, Code To)> LeadingOut(MethodBase method)
    {
        var owner = method.DeclaringType!;
        while (owner.DeclaringType is { } outer && !IsComponent(owner)) owner = outer;
        var from = new Code(owner, method.IsStatic);
        foreach (var called in CalledBy(method))
        {
            foreach (var made in MadeBy(called)) yield return (from, new Code(made, false));
            if (called.IsStatic && called.DeclaringType is { } type && IsComponent(type)) yield return (from, new Code(type, true));
        }
    }

    private static IEnumerable<MethodBase> CalledBy(MethodBase method)
    {
        var code = method.GetMethodBody()?.GetILAsByteArray() ?? [];
        for (var at = 0; at < code.Length;)
        {
            var one = codes[code[at] == 0xFE ? (short)(0xFE00 | code[at + 1]) : code[at]];
            at += one.Size;
            if (one.OperandType == OperandType.InlineMethod)
            {
                yield return method.Module.ResolveMethod(BinaryPrimitives.ReadInt32LittleEndian(code.AsSpan(at)),
                    method.DeclaringType!.GetGenericArguments(), method.IsGenericMethod ? method.GetGenericArguments() : null)!;
            }
            at += one.OperandType switch
            {
                OperandType.InlineNone => 0,
                OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
                OperandType.InlineVar => 2,
                OperandType.InlineI8 or OperandType.InlineR => 8,
                OperandType.InlineSwitch => 4 + 4 * BinaryPrimitives.ReadInt32LittleEndian(code.AsSpan(at)),
                _ => 4,
            };
        }
    }

    /// <summary>Whoever is handed a type with a constructor makes one of it, and so does the first who asks for the only one of its kind.</summary>
    private static IEnumerable<Type> MadeBy(MethodBase called)
    {
        if (called is MethodInfo { IsGenericMethod: true } generic)
        {
            var parameters = generic.GetGenericMethodDefinition().GetGenericArguments();
            foreach (var (argument, parameter) in generic.GetGenericArguments().Zip(parameters))
            {
                if (IsComponent(argument) && !argument.IsGenericParameter
                    && parameter.GenericParameterAttributes.HasFlag(GenericParameterAttributes.DefaultConstructorConstraint)) yield return argument;
            }
        }
        if (called.DeclaringType is { IsGenericType: true } owner && owner.GetGenericTypeDefinition() == typeof(QZM.QZMMonoSingleton<>)
            && !owner.GetGenericArguments()[0].IsGenericParameter) yield return owner.GetGenericArguments()[0];
    }
}
