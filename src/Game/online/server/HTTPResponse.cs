/*
 * Runs one transfer as a coroutine and keeps its outcome. RunRequest starts the job, which waits
 * for the Download, copies its results into the properties and only then calls back, so they mean
 * nothing before the callback.
 */
using System.Net.Http;
using System.Text;

/// <summary>What came of one request. A status such as 404 is no network error.</summary>
public sealed class HTTPResponse
{
    public readonly record struct Request(HttpMethod Method, string Url, HttpContent? Body);

    /// <summary>
    /// Filled on the first read of GetDataAsText and kept, so a later change of GetData would not
    /// show in the text.
    /// </summary>
    private string? mDataAsText;

    public bool IsNetworkError { get; set; }
    public string? GetErrorDescription { get; set; }
    public int GetResponseCode { get; set; }
    public byte[]? GetData { get; set; }

    /// <summary>Null without a body.</summary>
    public string? GetDataAsText => GetData is { Length: > 0 } data ? mDataAsText ??= Encoding.UTF8.GetString(data) : null;

    public void RunRequest(Request request, IReadOnlyDictionary<string, string>? headers, int timeout, Action<HTTPResponse>? callback) =>
        CoroutineUtils.StartOnRoot(RunRequestJob(request, headers, timeout, callback));

    private IEnumerator RunRequestJob(Request request, IReadOnlyDictionary<string, string>? headers, int timeout, Action<HTTPResponse>? callback)
    {
        var transfer = new Download(request.Method, request.Url, request.Body, headers, timeout);
        // A malformed address ends the wait too, giving a network error with code 0 and no data.
        yield return transfer;
        (IsNetworkError, GetErrorDescription) = (transfer.Failure != null, transfer.Failure);
        (GetResponseCode, GetData) = (transfer.Status, transfer.Bytes);
        callback?.Invoke(this);
    }
}
