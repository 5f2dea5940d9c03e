namespace SharkTide.Outside.edition;

/// <summary>A request to one route of the edition's server, and the envelopes in which it is answered.</summary>
/// <param name="Arguments">What follows the route's own words in the path, unescaped.</param>
/// <param name="Body">Empty when none was sent.</param>
/// <param name="HasAuth">It carries the right "auth" header.</param>
/// <param name="Place">Where to ask for injected faults.</param>
public sealed record EditionCall(string[] Arguments, ValueMap Body, bool HasAuth, string Place)
{
    public const int Fine = -1;

    public static ServerReply Success(object? data = null, int errcode = Fine) =>
        ServerReply.Json(new ValueMap { ["errcode"] = errcode, ["data"] = data ?? new ValueMap() });

    public static ServerReply Refusal(string err, int errcode, object? data = null)
    {
        var envelope = new ValueMap { ["err"] = err, ["errcode"] = errcode };
        if (data != null) envelope["data"] = data;
        return ServerReply.Json(envelope);
    }
}
