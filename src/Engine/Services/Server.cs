using System.Globalization;

namespace SharkTide.Engine;

/// <summary>The counterpart of an HTTP host: a plain handler of requests, on the main thread. Mark it with [Serves].</summary>
/// <param name="name">Where its faults are injected: at NAME, or at NAME/PATH.</param>
public abstract class Server(string name)
{
    private const string Page = "<html><body><h1>Service unavailable</h1></body></html>";

    protected abstract ServerReply Answer(ServerRequest request);

    /// <summary>Answers, unless one of the faults strikes that all servers know.</summary>
    public ServerReply Serve(ServerRequest request)
    {
        var fault = Faults.Take(PlaceOf(request), "refused", "silence", "status", "empty", "html", "body", "broken", "lost", "late");
        switch (fault?.Split(':', 2))
        {
            case ["refused"]: return new ServerReply(0, []) { Delivery = Delivery.Refused };
            case ["silence"]: return new ServerReply(0, []) { Delivery = Delivery.Never };
            case ["status", var status]: return new ServerReply(int.Parse(status, CultureInfo.InvariantCulture), []);
            case ["empty"]: return ServerReply.Text("");
            case ["html"]: return ServerReply.Text(Page, contentType: "text/html");
            case ["body", var text]: return ServerReply.Text(text);
        }
        var reply = Guarded(request);
        return fault switch
        {
            "broken" => reply with { Body = reply.Body[..(reply.Body.Length / 2)] },
            "lost" => reply with { Delivery = Delivery.Never },
            "late" => reply with { Delivery = Delivery.Late },
            _ => reply,
        };
    }

    /// <summary>Where to ask for faults of this server's own.</summary>
    public string PlaceOf(ServerRequest request) => $"{name}/{request.Path}";

    private ServerReply Guarded(ServerRequest request)
    {
        try { return Answer(request); }
        catch (Exception e)
        {
            Log.Exception(e, null);
            return ServerReply.Text("internal error", 500);
        }
    }
}
