/*
 * Compares the message names loaded in compiled code with the methods that components declare, and
 * reports names without a match as gaps. FindUnheard gathers the receivable names from all
 * assemblies first, because sender and receiver may sit in different ones, and then scans each
 * method body through SentBy.
 */
using System.Buffers.Binary;
using System.Linq;
using System.Reflection;

namespace SharkTide.Desktop.checking;

/// <summary>Finds the names that the code sends by <see cref="Thing.Tell"/> and for which no component has a method.</summary>
public static class SentNames
{
    private const BindingFlags Declared =
        BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private const byte LoadText = 0x72, Call = 0x28, TextTable = 0x70, MemberTable = 0x0A;

    public static void FindUnheard(IEnumerable<Assembly> assemblies, Gaps gaps)
    {
        var types = assemblies.SelectMany(static assembly => assembly.GetTypes()).ToList();
        // A method with two or more parameters is no receiver. Inherited methods come in with the
        // base type that declares them.
        var heard = types.Where(static type => type.IsSubclassOf(typeof(Component)))
            .SelectMany(static type => type.GetMethods(Declared))
            .Where(static method => method.GetParameters().Length <= 1).Select(static method => method.Name).ToHashSet();
        foreach (var method in types.SelectMany(static type => type.GetMembers(Declared).OfType<MethodBase>()))
        {
            foreach (var name in SentBy(method).Where(name => !heard.Contains(name)))
            {
                gaps.Add("message " + name, $"is sent by {method.DeclaringType!.Name}.{method.Name}, and nobody receives it");
            }
        }
    }

    /// <summary>In compiled code a sent name is a text that is loaded and at once turned into a <see cref="MethodName"/>.</summary>
    private static IEnumerable<string> SentBy(MethodBase method)
    {
        var code = method.GetMethodBody()?.GetILAsByteArray() ?? [];
        int TokenAt(int at) => BinaryPrimitives.ReadInt32LittleEndian(code.AsSpan(at));
        // Goes byte by byte, not by instruction. The pair takes ten bytes: the text's token starts
        // at i + 1, the method's at i + 6. Tokens are little-endian, so their table is the last
        // byte, at i + 4 and i + 9.
        for (var i = 0; i + 10 <= code.Length; i++)
        {
            if ((code[i], code[i + 4], code[i + 5], code[i + 9]) != (LoadText, TextTable, Call, MemberTable)) continue;
            var called = method.Module.ResolveMethod(TokenAt(i + 6), method.DeclaringType!.GetGenericArguments(),
                method.IsGenericMethod ? method.GetGenericArguments() : null);
            if (called?.DeclaringType == typeof(MethodName)) yield return method.Module.ResolveString(TokenAt(i + 1));
        }
    }
}
