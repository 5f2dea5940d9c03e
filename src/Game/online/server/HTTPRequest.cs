/*
 * Offers one method per kind of request, each of which builds the body and starts a fresh
 * HTTPResponse that carries out the transfer and goes to the callback. A new object per call keeps
 * parallel requests from sharing any state.
 */
using System.Net.Http;
using System.Text;
using Headers = System.Collections.Generic.IReadOnlyDictionary<string, string>;

/// <summary>Starts requests. The time-out counts in seconds, and the callback comes exactly once, in a later frame.</summary>
public static class HTTPRequest
{
    public const string FormType = "application/x-www-form-urlencoded";

    public static void GET(string url, Headers? headers, int timeout, Action<HTTPResponse>? callback) =>
        new HTTPResponse().RunRequest(new(HttpMethod.Get, url, null), headers, timeout, callback);

    /// <summary>
    /// Null data sends no body at all, whereas an empty array sends an empty one.
    /// </summary>
    public static void PUT(string url, byte[]? data, Headers? headers, int timeout, Action<HTTPResponse>? callback) =>
        new HTTPResponse().RunRequest(new(HttpMethod.Put, url, data == null ? null : new ByteArrayContent(data)), headers, timeout, callback);

    public static void POST(string url, Dictionary<string, string?> formFields, Headers? headers, int timeout, Action<HTTPResponse>? callback) =>
        new HTTPResponse().RunRequest(new(HttpMethod.Post, url, FormBody(formFields)), headers, timeout, callback);

    /// <summary>
    /// The text goes out as text/plain in UTF-8 unless the headers name a Content-Type, which
    /// Download then puts in place of it.
    /// </summary>
    public static void POST(string url, string body, Headers? headers, int timeout, Action<HTTPResponse>? callback) =>
        new HTTPResponse().RunRequest(new(HttpMethod.Post, url, new StringContent(body)), headers, timeout, callback);

    public static HttpContent FormBody(IEnumerable<KeyValuePair<string, string?>> fields) =>
        new ByteArrayContent(Encoding.UTF8.GetBytes(UrlText.Form(fields))) { Headers = { ContentType = new(FormType) } };
}
