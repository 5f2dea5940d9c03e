using System.Net.Http;

/// <summary>One transfer, under way as soon as it is made. A routine waits for it by yielding it; it always comes to an end.</summary>
public sealed class Download : Awaitable
{
    private const int FirstBadStatus = 400;

    private WebReply? reply;

    /// <summary>A plain GET.</summary>
    public Download(string url) : this(HttpMethod.Get, url, null, null, Answers.MostSeconds) { }

    public Download(HttpMethod method, string url, HttpContent? body, IReadOnlyDictionary<string, string>? headers, float seconds)
    {
        if (RequestFor(method, url, body, headers) is { } request) Web.Send(request, answer => reply = answer, seconds);
        else Answers.Later(() => reply = new WebReply(0, [], new Dictionary<string, string>(), "the request is malformed"));
    }

    public bool IsDone => reply != null;
    public override bool keepWaiting => !IsDone;

    /// <summary>Why no response came; null with any response.</summary>
    public string? Failure => reply?.Failure;

    /// <summary>The same, and a text for every status from 400 up.</summary>
    public string? Error => Failure ?? (Status >= FirstBadStatus ? $"HTTP status {Status}" : null);

    public int Status => reply?.Status ?? 0;
    public byte[] Bytes => reply?.Body ?? [];

    /// <summary>The body as UTF-8, without a byte-order mark.</summary>
    public string Text => reply?.Text.TrimStart('\uFEFF') ?? "";

    /// <summary>Null when the response has none of this name, in any letter case.</summary>
    public string? Header(string name) => reply?.Header(name);

    /// <summary>Addresses and headers may come from a server, so a bad one is a failed transfer and no fault of ours.</summary>
    private static HttpRequestMessage? RequestFor(HttpMethod method, string url, HttpContent? body, IReadOnlyDictionary<string, string>? headers)
    {
        if (!Uri.TryCreate(url, UriKind.Absolute, out var address)) return null;
        var request = new HttpRequestMessage(method, address) { Content = body };
        foreach (var (name, value) in headers ?? new Dictionary<string, string>())
        {
            if (value.AsSpan().ContainsAnyExceptInRange(' ', '~')) return null;
            if (request.Headers.TryAddWithoutValidation(name, value) || body == null) continue;
            body.Headers.Remove(name);
            body.Headers.TryAddWithoutValidation(name, value);
        }
        return request;
    }
}
