/*
 * Downloads and uploads single files of the storage through addresses signed with HMAC-SHA1. Both
 * transfers pass through TryBuild, which has BuildAWSRequest make the address and headers, and
 * then hand them to HTTPRequest. The response becomes an Error, or null on success, in
 * DownloadError or UploadError, and the outcome goes to the callback. Keys that are incomplete or
 * hold a malformed expiry end a transfer before anything is sent.
 */
using System.Globalization;
using System.IO;
using System.Linq;
using System.Security.Cryptography;
using System.Text;
using System.Xml;
using Table = System.Collections.Generic.Dictionary<string, string>;

namespace ZELK.Server;

/// <summary>Reads or writes one file of the cloud storage, by an address that is signed with the keys of a login. It logs nothing.</summary>
/// <param name="m_timeout">In seconds.</param>
public sealed class S3Request(int m_timeout = 5)
{
    public delegate void OnS3DownloadCompleteDG(Error? error, byte[]? data);

    public delegate void OnS3UploadCompleteDG(Error? error);

    private const int Ok = 200, Forbidden = 403, NotFound = 404;
    private const string Denied = "AccessDenied", BadSignature = "InvalidSecurity", NoFile = "File not found on S3";

    /// <summary>
    /// The closing slash is cut because the addresses built from this add their own before the
    /// file.
    /// </summary>
    public static string S3BaseURL => Web.Address("online.storageUrl").TrimEnd('/');

    /// <summary>The same service with the bucket, {0}, in its host's name; {1} is the file.</summary>
    public static string S3FormattingURL => S3BaseURL.Replace("://", "://{0}.") + "/{1}";

    private static AuthenticationError BadCredentials => new("Invalid AWS credentials used!");

    public void DownloadFile(string file, Table awsCredentials, OnS3DownloadCompleteDG callback)
    {
        // With unusable keys the callback runs before this method returns, so callers must be
        // ready for an immediate answer.
        if (!TryBuild(file, "GET", awsCredentials, out var url, out var headers)) callback(BadCredentials, null);
        else HTTPRequest.GET(url, headers, m_timeout, response =>
        {
            var error = DownloadError(response);
            callback(error, error == null ? response.GetData : null);
        });
    }

    public void UploadFile(string file, Table awsCredentials, byte[] data, OnS3UploadCompleteDG callback)
    {
        if (!TryBuild(file, "PUT", awsCredentials, out var url, out var headers)) callback(BadCredentials);
        else HTTPRequest.PUT(url, data, headers, m_timeout, response => callback(UploadError(response, url)));
    }

    /// <summary>The keys come from a server, and may be incomplete.</summary>
    private static bool TryBuild(string file, string method, Table awsCredentials, out string url, out Table headers)
    {
        // A missing key raises KeyNotFoundException, and an Expiration that is no long raises one
        // of the other two; the login stores "" there when it got no expiry.
        try { BuildAWSRequest(file, method, awsCredentials, out url, out headers); }
        catch (Exception e) when (e is KeyNotFoundException or FormatException or OverflowException)
        {
            (url, headers) = ("", []);
            return false;
        }
        // Any other type would have to be a part of the signature.
        headers["Content-Type"] = "";
        return true;
    }

    // ---- signing

    public static void BuildAWSRequest(string file, string method, Table awsCredentials, out string url, out Table headers)
    {
        headers = [];
        // The signature covers these headers, so they must be in the table before SignAWSRequest
        // runs and be sent unchanged.
        if (awsCredentials.TryGetValue("dateTime", out var time)) headers["x-amz-date"] = time;
        if (awsCredentials.GetValueOrDefault("SessionToken") is { Length: > 0 } token) headers["x-amz-security-token"] = token;
        // The ready expiry is used as it stands, while Expiration is parsed and written anew, so
        // "0123" becomes "123". The same text must go into both the signature and the address.
        var expiry = awsCredentials.GetValueOrDefault("cloudCredentialsExpiry")
            ?? long.Parse(awsCredentials["Expiration"], CultureInfo.InvariantCulture).ToString(CultureInfo.InvariantCulture);
        var signature = SignAWSRequest(awsCredentials["SecretAccessKey"], method, "/" + file, expiry, headers);
        // Base64 may contain '+', '/' and '='; Escape turns them into %2b, %2f and %3d, as a bare
        // '+' in a query can be read as a space.
        url = $"{S3BaseURL}/{file}?AWSAccessKeyId={UrlText.Escape(awsCredentials["AccessKeyId"])}&Signature={UrlText.Escape(signature)}&Expires={expiry}";
    }

    public static string SignAWSRequest(string secretKey, string HTTPVerb, string request, string? date, Table headers, Table? resource = null,
        string? contentType = null, string? contentMD5 = null)
    {
        // BuildAWSRequest passes the expiry as the date, so the clock serves callers that give
        // none.
        date ??= Clock.UtcNow.ToString("ddd, dd MMM yyyy HH:mm:ss +0000", CultureInfo.InvariantCulture);
        // A null MD5 or content type still leaves its empty line. A GET of "/a/b" that expires at
        // 1700, without headers, is signed as "GET\n\n\n1700\n/a/b".
        var text = $"{HTTPVerb}\n{contentMD5}\n{contentType}\n{date}\n{CanonicalizeHashtable(headers)}{CanonicalizeHashtable(resource ?? [])}{request}";
        return Convert.ToBase64String(HMACSHA1.HashData(Encoding.UTF8.GetBytes(secretKey), Encoding.UTF8.GetBytes(text)));
    }

    /// <summary>
    /// Names are sorted ordinally before they are lowered, so x-amz-date precedes
    /// x-amz-security-token. Each entry ends in a newline, and an empty table gives an empty text.
    /// </summary>
    public static string CanonicalizeHashtable(Table table) =>
        string.Concat(table.Keys.Order(StringComparer.Ordinal).Select(name => $"{name.ToLowerInvariant()}:{table[name]}\n"));

    /// <summary>
    /// The date must be in UTC, since its kind is not looked at. Fractions of a second are cut:
    /// half a second past midnight on 2 January 1970 gives 86400.
    /// </summary>
    public static long UnixTimestampFromDateTime(DateTime date) => (long)(date - DateTime.UnixEpoch).TotalSeconds;

    // ---- answers

    public static Error? DownloadError(HTTPResponse? response) => TransportError(response) ?? response!.GetResponseCode switch
    {
        Ok => null,
        NotFound => new FileNotFoundError(NoFile),
        Forbidden => CodeIn(response, out var unreadable) switch
        {
            Denied => new FileNotFoundError(NoFile),
            BadSignature => BadCredentials,
            null => new UnknownError("Failed to downloaded file from S3 with exception: " + unreadable),
            var code => new UnknownError("Failed to downloaded file from S3 with error code: " + code),
        },
        var status => new UnknownError($"Failed to downloaded file from S3 with status code: {status}"),
    };

    /// <summary>
    /// AccessDenied means a missing file to a download but a lack of permission here. That message
    /// quotes the signed address and the whole reply, so it is masked before it is stored.
    /// </summary>
    public static Error? UploadError(HTTPResponse? response, string url) => TransportError(response) ?? response!.GetResponseCode switch
    {
        Ok => null,
        Forbidden => CodeIn(response, out var unreadable) switch
        {
            Denied => new FilePermissionError(Redaction.Mask(
                $"No permission to upload to S3 at local time: {Clock.LocalNow}. Url: {url} with response: {response.GetDataAsText}")),
            BadSignature => BadCredentials,
            null => new UnknownError("Failed to downloaded file from S3 - " + unreadable),
            _ => new UnknownError("Failed to upload file to S3"),
        },
        var status => new UnknownError($"Failed to upload file to S3 with status code: {status}"),
    };

    /// <summary>
    /// This runs before the status is looked at; its null result guarantees a response that is not
    /// null, which the switches above rely on.
    /// </summary>
    private static Error? TransportError(HTTPResponse? response) => response == null ? new UnknownError("Null response object received")
        : response.IsNetworkError ? new ServerConnectionError(response.GetErrorDescription) : null;

    /// <summary>
    /// Gives the text of the first Code element in the XML body, or null with the cause in
    /// unreadable.
    /// </summary>
    private static string? CodeIn(HTTPResponse response, out string unreadable)
    {
        // This stands when the body is well-formed but has no such element; a parse failure
        // replaces it.
        unreadable = "There is no element named Code";
        try
        {
            // A null body is read as empty text, which raises XmlException and so ends in the
            // catch below.
            using var reader = XmlReader.Create(new StringReader(response.GetDataAsText ?? ""));
            return reader.ReadToFollowing("Code") ? reader.ReadElementContentAsString() : null;
        }
        catch (XmlException e)
        {
            unreadable = e.Message;
            return null;
        }
    }
}
