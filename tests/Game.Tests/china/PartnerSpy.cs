using System.Reflection;

namespace SharkTide.GameTests;

/// <summary>Writes down the texts and maps that the game tells the partner, and passes every call on.</summary>
public class PartnerSpy : DispatchProxy
{
    private readonly List<(string Name, string Arguments)> calls = [];
    private INativeImplementation real = null!;

    public static PartnerSpy Listen()
    {
        var bridge = Create<INativeImplementation, PartnerSpy>();
        var spy = (PartnerSpy)bridge;
        (spy.real, IAPCNManager.m_implementation) = (IAPCNManager.Instance, bridge);
        return spy;
    }

    /// <summary>The arguments of each call of one operation, as JSON.</summary>
    public List<string> Of(string name) => calls.FindAll(call => call.Name == name).ConvertAll(call => call.Arguments);

    protected override object? Invoke(MethodInfo? method, object?[]? arguments)
    {
        var plain = Array.FindAll(arguments!, argument => argument is string or ValueMap);
        calls.Add((method!.Name, Json.Write(new List<object?>(plain))[1..^1]));
        return method.Invoke(real, arguments);
    }
}
