namespace SharkTide.Outside.studio;

/// <summary>A request to one of the studio's services, and the envelopes in which it is answered.</summary>
/// <param name="Path">Without the first slash.</param>
/// <param name="Game">As the header names it; empty without one.</param>
/// <param name="Place">Where to ask for injected faults.</param>
public sealed record StudioCall(string Path, Dictionary<string, string> Form, string Game, string Place)
{
    /// <summary>A field of the form; empty when it was not sent.</summary>
    public string this[string field] => Form.GetValueOrDefault(field, "");

    public ServerReply Success(ValueMap result)
    {
        if (Faults.Take(Place, "without")?.Split(':', 2) is [_, var member]) result.Remove(member);
        return ServerReply.Json(new ValueMap { ["response"] = result });
    }

    public static ServerReply Failure(string name, string message) => Failure(new ValueMap { ["name"] = name, ["message"] = message });

    public static ServerReply Failure(ValueMap error) => ServerReply.Json(new ValueMap { ["error"] = error });
}
