using System.Globalization;
using System.Reflection;
using System.Reflection.Emit;

namespace SharkTide.GameTests;

/// <summary>Writes down every hook that the reports raise, as <c>ReportUIButtonClick(play_icon)</c>.</summary>
public abstract class RecordingSender : ZELKAnalyticsEventSender
{
    /// <summary>Overrides every hook there is, so that no list here can fall behind.</summary>
    private static readonly Type Recorder = OverrideAllHooks();

    public List<string> Calls { get; } = [];

    /// <summary>The hook of this name throws "on purpose", after it is written down.</summary>
    public string? FailsAt { get; set; }

    /// <summary>Adds a new one behind the senders that there are.</summary>
    public static RecordingSender Register()
    {
        var sender = (RecordingSender)Activator.CreateInstance(Recorder)!;
        ZELKAnalytics.m_analyticsSenders.Add(sender);
        return sender;
    }

    /// <summary>The arguments of each call of one hook, as <c>Reef, 12, True</c>.</summary>
    public List<string> Of(string hook) =>
        Calls.FindAll(call => call.StartsWith(hook + "(", StringComparison.Ordinal))
            .ConvertAll(call => call[(hook.Length + 1)..^1]);

    /// <summary>All calls since the last time, joined by spaces.</summary>
    public string Take()
    {
        var calls = string.Join(' ', Calls);
        Calls.Clear();
        return calls;
    }

    protected void Hear(string hook, object?[] arguments)
    {
        Calls.Add($"{hook}({string.Join(", ", Array.ConvertAll(arguments, Text))})");
        if (hook == FailsAt) throw new InvalidOperationException("on purpose");
    }

    private static string? Text(object? value) => value switch
    {
        null => "null",
        ICollection map => $"[{map.Count}]",
        _ => Convert.ToString(value, CultureInfo.InvariantCulture),
    };

    private static Type OverrideAllHooks()
    {
        var type = AssemblyBuilder.DefineDynamicAssembly(new("Recorder"), AssemblyBuilderAccess.Run)
            .DefineDynamicModule("Recorder")
            .DefineType("Recorder", System.Reflection.TypeAttributes.Public, typeof(RecordingSender));
        foreach (var hook in typeof(ZELKAnalyticsEventSender).GetMethods())
            if (hook.IsVirtual && hook.ReturnType == typeof(void)) Override(type, hook);
        return type.CreateType();
    }

    private static void Override(TypeBuilder type, MethodInfo hook)
    {
        var kinds = Array.ConvertAll(hook.GetParameters(), static parameter => parameter.ParameterType);
        var code = type.DefineMethod(hook.Name, MethodAttributes.Public | MethodAttributes.Virtual, null, kinds).GetILGenerator();
        code.Emit(OpCodes.Ldarg_0);
        code.Emit(OpCodes.Ldstr, hook.Name);
        code.Emit(OpCodes.Ldc_I4, kinds.Length);
        code.Emit(OpCodes.Newarr, typeof(object));
        for (var i = 0; i < kinds.Length; i++)
        {
            code.Emit(OpCodes.Dup);
            code.Emit(OpCodes.Ldc_I4, i);
            code.Emit(OpCodes.Ldarg_S, (byte)(i + 1));
            if (kinds[i].IsValueType) code.Emit(OpCodes.Box, kinds[i]);
            code.Emit(OpCodes.Stelem_Ref);
        }
        code.Emit(OpCodes.Call, typeof(RecordingSender).GetMethod(nameof(Hear), BindingFlags.Instance | BindingFlags.NonPublic)!);
        code.Emit(OpCodes.Ret);
    }
}
