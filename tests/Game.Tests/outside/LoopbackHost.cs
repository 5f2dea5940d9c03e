using System.IO;
using System.Linq;
using System.Net;
using System.Net.Sockets;
using System.Threading;

namespace SharkTide.GameTests;

/// <summary>
/// Puts a counterpart behind real HTTP on this computer, and sets it as the host of a setting. It serves only when the test
/// says so, on the test's thread, so no outcome depends on how fast the machine is.
/// </summary>
public sealed class LoopbackHost : IDisposable
{
    private static readonly TimeSpan patience = TimeSpan.FromMinutes(1);

    private readonly HttpListener listener = new();
    private readonly List<(HttpListenerResponse Response, ServerReply Reply)> heldBack = [];
    private readonly Server server;
    private readonly string setting, folder;

    public LoopbackHost(Server server, string setting, string folder = "")
    {
        (this.server, this.setting, this.folder) = (server, setting, folder);
        var address = DeadAddress();
        listener.Prefixes.Add(address);
        listener.Start();
        OutsideSettings.Set(setting, address + folder);
    }

    /// <summary>An address on this computer at which nobody listens.</summary>
    public static string DeadAddress()
    {
        using var finder = new TcpListener(IPAddress.Loopback, 0);
        finder.Start();
        return $"http://127.0.0.1:{((IPEndPoint)finder.LocalEndpoint).Port}/";
    }

    /// <summary>Waits until no more than so many transfers are under way; the others call back in the next frame.</summary>
    public static void Settle(int underWay = 0) => Assert.True(SpinWait.SpinUntil(() => Web.Transfers <= underWay, patience));

    /// <summary>Waits for the next request and answers it; a silent or late reply is held back.</summary>
    public ServerRequest ServeNext()
    {
        var context = listener.GetContextAsync().WaitAsync(patience).GetAwaiter().GetResult();
        var request = Read(context.Request);
        var reply = server.Serve(request);
        if (reply.Delivery is Delivery.Late or Delivery.Never) heldBack.Add((context.Response, reply));
        else Write(context.Response, reply);
        return request;
    }

    /// <summary>Sends the replies that were late.</summary>
    public void SendLate()
    {
        foreach (var (response, reply) in heldBack) if (reply.Delivery == Delivery.Late) Write(response, reply);
        heldBack.RemoveAll(static held => held.Reply.Delivery == Delivery.Late);
    }

    public void Dispose() => listener.Abort();

    private ServerRequest Read(HttpListenerRequest request)
    {
        using var body = new MemoryStream();
        request.InputStream.CopyTo(body);
        var headers = request.Headers.AllKeys.ToDictionary(static name => name!, name => request.Headers[name]!, StringComparer.OrdinalIgnoreCase);
        Assert.StartsWith("/" + folder, request.RawUrl);
        return new ServerRequest(setting, request.HttpMethod, request.Url!, headers, body.ToArray())
        {
            Path = request.RawUrl!.Split('?')[0][(1 + folder.Length)..],
        };
    }

    private static void Write(HttpListenerResponse response, ServerReply reply)
    {
        // A connection that is there cannot be refused any more: it breaks off before the promised body.
        var isRefused = reply.Delivery == Delivery.Refused;
        (response.StatusCode, response.ContentType, response.KeepAlive) = (isRefused ? 200 : reply.Status, reply.ContentType, false);
        response.ContentLength64 = isRefused ? 1 : reply.Body.Length;
        foreach (var (name, value) in reply.Headers) response.Headers[name] = value;
        if (isRefused) response.Abort();
        else response.Close(reply.Body, willBlock: true);
    }
}
