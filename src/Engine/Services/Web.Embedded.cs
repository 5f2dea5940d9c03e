using System.Net;
using System.Net.Http;
using System.Threading;
using System.Threading.Tasks;

namespace SharkTide.Engine;

/// <summary>The way to the counterparts: through an HTTP client like any request, with a handler in place of the network.</summary>
public static partial class Web
{
    /// <summary>A late reply is overtaken by the one to a request that follows within a third of a second.</summary>
    private const int LateFrames = 15;

    private static readonly HttpRequestOptionsKey<Delivery> deliveryKey = new(nameof(Delivery));
    private static HttpClient? embedded;

    /// <summary>Raised for every request that a counterpart gets: tests listen here.</summary>
    public static event Action<ServerRequest>? Asked;

    /// <summary>The ending is reserved for names that never resolve.</summary>
    private static string MadeUpName(string setting) => setting.ToLowerInvariant() + ".invalid";

    private static string? CounterpartOf(Uri address)
    {
        foreach (var setting in Parties.Hosts)
        {
            if (("." + address.Host).EndsWith("." + MadeUpName(setting), StringComparison.Ordinal)) return setting;
        }
        return null;
    }

    private static void SendEmbedded(HttpRequestMessage request, Action<WebReply> done, float seconds)
    {
        embedded ??= new HttpClient(new Counterparts()) { Timeout = Timeout.InfiniteTimeSpan };
        using var sent = request;
        using var response = embedded.Send(sent);
        sent.Options.TryGetValue(deliveryKey, out var delivery);
        var (reply, frames) = delivery switch
        {
            Delivery.Refused => (WebReply.Failed("Connection refused"), Answers.StandInFrames),
            Delivery.Never => (WebReply.Failed(TimedOut), (int)MathF.Round(seconds / Clock.FrameSeconds)),
            _ => (Read(response), delivery == Delivery.Late ? LateFrames : Answers.StandInFrames),
        };
        Answers.Later(() => done(reply), frames);
    }

    private sealed class Counterparts : HttpMessageHandler
    {
        protected override HttpResponseMessage Send(HttpRequestMessage request, CancellationToken cancellationToken)
        {
            var asked = new ServerRequest(CounterpartOf(request.RequestUri!)!, request.Method.Method.ToUpperInvariant(),
                request.RequestUri!, Joined(request.Headers, request.Content), Bytes(request.Content));
            Asked?.Invoke(asked);
            var reply = Parties.ServerOf(asked.Host).Serve(asked);
            request.Options.Set(deliveryKey, reply.Delivery);
            var response = new HttpResponseMessage((HttpStatusCode)reply.Status) { Content = new ByteArrayContent(reply.Body) };
            response.Content.Headers.TryAddWithoutValidation("Content-Type", reply.ContentType);
            foreach (var (name, value) in reply.Headers)
            {
                if (!response.Headers.TryAddWithoutValidation(name, value)) response.Content.Headers.TryAddWithoutValidation(name, value);
            }
            return response;
        }

        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken) =>
            Task.FromResult(Send(request, cancellationToken));
    }
}
