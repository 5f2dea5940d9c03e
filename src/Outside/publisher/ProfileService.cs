namespace SharkTide.Outside.publisher;

/// <summary>Tells the player's country in a header. Faults of its own: "no-zone", and "zone:de" for another one.</summary>
[Serves("online.profileUrl", TakesPlainHttp = true)]
public sealed class ProfileService() : Server("profile")
{
    protected override ServerReply Answer(ServerRequest request)
    {
        if (request is not { Method: "GET", Path: "profile/" }) return ServerReply.Text("not found", 404);
        var reply = ServerReply.Json(new ValueMap());
        if (Faults.Strikes(PlaceOf(request), "no-zone")) return reply;
        reply.Headers["Kelvane-Zone"] = Faults.Take(PlaceOf(request), "zone")?.Split(':')[^1] ?? "cn";
        return reply;
    }
}
