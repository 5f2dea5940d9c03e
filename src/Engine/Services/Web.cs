using System.Linq;
using System.Net.Http;
using System.Net.Http.Headers;
using System.Threading;
using System.Threading.Tasks;

namespace SharkTide.Engine;

/// <summary>
/// All HTTP of the game. Requests to a host that is not set are answered by its counterpart after exactly three frames;
/// nothing leaves this computer unless a host is set. The reply comes once, on the main thread, and never inside the call.
/// </summary>
public static partial class Web
{
    private const string TimedOut = "timeout";
    private const int MostBytes = 32 << 20;

    private static readonly Dictionary<(float ConnectSeconds, bool IsLoopback), HttpClient> clients = [];
    private static readonly HashSet<string> reportedDead = [];
    private static CancellationTokenSource thisGame = new();
    private static int transfers;

    /// <summary>How many requests to real hosts are under way.</summary>
    public static int Transfers => Volatile.Read(ref transfers);

    /// <summary>The base address for a setting that names a host, ending in a slash: the one that is set, or its counterpart's.</summary>
    public static string Address(string setting) =>
        IsEmbedded(setting) ? $"https://{MadeUpName(setting)}/" : OutsideSettings.Text(setting).TrimEnd('/') + "/";

    /// <summary>No host is set here, so the counterpart answers.</summary>
    public static bool IsEmbedded(string setting) => OutsideSettings.Text(setting) == "";

    /// <summary>A host on another computer is set.</summary>
    public static bool NeedsNetwork
    {
        get
        {
            foreach (var setting in Parties.Hosts) if (!IsEmbedded(setting) && !new Uri(Address(setting)).IsLoopback) return true;
            return false;
        }
    }

    /// <summary>HTTPS, or plain HTTP that stays on this computer.</summary>
    public static bool IsSafe(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri) && (uri.Scheme == "https" || uri.Scheme == "http" && uri.IsLoopback);

    /// <summary>The same for the host of a setting, some of which take plain HTTP from anywhere.</summary>
    internal static bool IsSafeFor(string setting, string address) => IsSafe(address)
        || Parties.TakesPlainHttp(setting) && Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.Scheme == "http";

    private static bool IsPlainHost(Uri address) => Parties.Hosts.Any(setting => Parties.TakesPlainHttp(setting) && !IsEmbedded(setting)
        && new Uri(Address(setting)).GetLeftPart(UriPartial.Authority) == address.GetLeftPart(UriPartial.Authority));

    /// <summary>Sends a request, which belongs to this call from now on. The seconds count for all of it, in frames.</summary>
    public static void Send(HttpRequestMessage request, Action<WebReply> done, float seconds = Answers.MostSeconds, float? connectSeconds = null)
    {
        if (Refusal(request.RequestUri!) is { } why) Answers.Later(() => done(WebReply.Failed(why)));
        else if (CounterpartOf(request.RequestUri!) != null) SendEmbedded(request, done, seconds);
        else SendReal(request, done, seconds, connectSeconds ?? seconds);
    }

    private static string? Refusal(Uri address)
    {
        if (Network.Probe() == Reachability.None) return "no network";
        if (CounterpartOf(address) != null) return null;
        if (!IsSafe(address.AbsoluteUri) && !IsPlainHost(address)) return "the address is not HTTPS";
        return (address.IsLoopback ? Parties.Hosts.All(IsEmbedded) : !NeedsNetwork) ? "no such host is set" : null;
    }

    private static void SendReal(HttpRequestMessage request, Action<WebReply> done, float seconds, float connectSeconds)
    {
        var address = request.RequestUri!;
        var client = ClientFor(connectSeconds, address.IsLoopback);
        var stop = CancellationTokenSource.CreateLinkedTokenSource(thisGame.Token);
        Answers.Ask<WebReply>(answer => _ = Transfer(client, request, answer, stop.Token), reply =>
        {
            stop.Cancel();
            stop.Dispose();
            // Only the host is named: paths carry ids and numbers that belong in no log.
            if (reply.Failure == null) reportedDead.Remove(address.Authority);
            else if (reportedDead.Add(address.Authority)) Log.Warning($"The host {address.Authority} does not answer: {reply.Failure}");
            done(reply);
        }, WebReply.Failed(TimedOut), seconds);
    }

    private static async Task Transfer(HttpClient client, HttpRequestMessage request, Action<WebReply> answer, CancellationToken stop)
    {
        Interlocked.Increment(ref transfers);
        WebReply reply;
        try
        {
            using var response = await Task.Run(() => client.SendAsync(request, stop), stop).ConfigureAwait(false);
            reply = Read(response);
        }
        catch (OperationCanceledException) { reply = WebReply.Failed(TimedOut); }
        catch (Exception e) { reply = WebReply.Failed(e.GetBaseException().Message); }
        request.Dispose();
        if (!stop.IsCancellationRequested) answer(reply);
        Interlocked.Decrement(ref transfers);
    }

    private static HttpClient ClientFor(float connectSeconds, bool isLoopback)
    {
        if (clients.TryGetValue((connectSeconds, isLoopback), out var client)) return client;
        var handler = new SocketsHttpHandler
        {
            ConnectTimeout = TimeSpan.FromSeconds(connectSeconds), UseProxy = !isLoopback, UseCookies = false,
            AllowAutoRedirect = !isLoopback, PooledConnectionLifetime = TimeSpan.FromMinutes(5),
        };
        return clients[(connectSeconds, isLoopback)] =
            new HttpClient(handler) { Timeout = Timeout.InfiniteTimeSpan, MaxResponseContentBufferSize = MostBytes };
    }

    private static WebReply Read(HttpResponseMessage response) =>
        new((int)response.StatusCode, Bytes(response.Content), Joined(response.Headers, response.Content));

    /// <summary>For content that lies in memory already.</summary>
    private static byte[] Bytes(HttpContent? content) => content?.ReadAsByteArrayAsync().GetAwaiter().GetResult() ?? [];

    private static Dictionary<string, string> Joined(HttpHeaders headers, HttpContent? content)
    {
        var all = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
        foreach (var (name, values) in headers.NonValidated) all[name] = values.ToString();
        if (content != null) foreach (var (name, values) in content.Headers.NonValidated) all[name] = values.ToString();
        return all;
    }

    internal static void Reset()
    {
        thisGame.Cancel();
        thisGame = new CancellationTokenSource();
        reportedDead.Clear();
        Asked = null;
    }
}
