namespace SharkTide.Outside.studio;

/// <summary>
/// What the studio's two services share: a form is posted to a path, the game names itself in a header, and every reply comes in
/// one envelope. Faults of its own: "maintenance", and "without:MEMBER" for a result that lacks a member.
/// </summary>
/// <param name="name">Where its faults are injected.</param>
public abstract class StudioService(string name) : Server(name)
{
    /// <summary>The reply to one call; null when its path is unknown.</summary>
    protected abstract ServerReply? Answer(StudioCall call);

    protected sealed override ServerReply Answer(ServerRequest request)
    {
        if (request.Method != "POST") return ServerReply.Text("method not allowed", 405);
        var call = new StudioCall(request.Path, UrlForm.Read(request.Text), request.Header("X-ZELK-game") ?? "", PlaceOf(request));
        if (Faults.Strikes(call.Place, "maintenance")) return ServerReply.Json(new ValueMap { ["maintenance"] = true });
        // The ping and the first login go out before the game has put its header together; a login names the game in its form.
        if (call.Game == "" && call["game"] == "" && call.Path != "Ping") return StudioCall.Failure("ParamError", "The game is not named");
        return Answer(call) ?? ServerReply.Text("not found", 404);
    }
}
