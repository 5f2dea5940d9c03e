using System.Globalization;
using System.IO;
using System.Linq;
using System.Security.Cryptography;
using System.Text;

namespace SharkTide.Outside.studio;

/// <summary>
/// The cloud storage: each player reads and writes below his own id, by addresses signed with the keys of his login. Faults of its own:
/// "forbidden:CODE", and for a download "cut-off" and "newer".
/// </summary>
[Serves("online.storageUrl")]
public sealed class StorageService() : Server("storage")
{
    /// <summary>Never "AccessDenied": the game reads that as "no save yet", and would upload over the real one.</summary>
    private const string Refused = "InvalidSecurity";

    private const string SignedHeaders = "x-amz-", TokenHeader = "x-amz-security-token";

    private readonly Dictionary<string, byte[]> withoutProfile = [];

    protected override ServerReply Answer(ServerRequest request)
    {
        if (Faults.Take(PlaceOf(request), "forbidden") is { } fault) return Failure(403, fault.Split(':')[^1]);
        if (!IsAllowed(request)) return Failure(403, Refused);
        return request.Method switch
        {
            "GET" => Read(request.Path) is { } bytes ? new ServerReply(200, Damaged(bytes, PlaceOf(request))) : Failure(404, "NoSuchKey"),
            "PUT" => Write(request.Path, request.Body),
            _ => Failure(405, "MethodNotAllowed"),
        };
    }

    private static bool IsAllowed(ServerRequest request)
    {
        var query = UrlForm.Read(request.Address.Query.TrimStart('?'));
        if (Parties.Get<UsersService>().KeysOf(query.GetValueOrDefault("AWSAccessKeyId", "")) is not { } keys) return false;
        if (!long.TryParse(query.GetValueOrDefault("Expires"), CultureInfo.InvariantCulture, out var expires)) return false;
        return Math.Min(expires, keys.Expiry) >= Clock.UnixNow && request.Header(TokenHeader) == keys.Token
            && request.Path.Split('/') is [StorageKeys.Bucket, var owner, var name] && owner == keys.Owner && IsPlain(owner) && IsPlain(name)
            && query.GetValueOrDefault("Signature") == SignatureOf(request, query["Expires"], keys.Secret);
    }

    private static bool IsPlain(string name) => name != "" && name.All(char.IsAsciiLetterOrDigit);

    private static string SignatureOf(ServerRequest request, string expires, string secret)
    {
        var headers = request.Headers.Select(static header => $"{header.Key.ToLowerInvariant()}:{header.Value}\n")
            .Where(static line => line.StartsWith(SignedHeaders, StringComparison.Ordinal)).Order(StringComparer.Ordinal);
        var text = $"{request.Method}\n{request.Header("Content-MD5")}\n{request.Header("Content-Type")}\n{expires}\n{string.Concat(headers)}/{request.Path}";
        return Convert.ToBase64String(HMACSHA1.HashData(Encoding.UTF8.GetBytes(secret), Encoding.UTF8.GetBytes(text)));
    }

    private static ServerReply Failure(int status, string code) =>
        ServerReply.Text($"""<?xml version="1.0" encoding="UTF-8"?><Error><Code>{code}</Code></Error>""", status, "application/xml");

    /// <summary>A save begins with the number of its form.</summary>
    private static byte[] Damaged(byte[] bytes, string place) => Faults.Take(place, "cut-off", "newer") switch
    {
        "cut-off" => bytes[..(bytes.Length / 2)],
        "newer" when bytes.Length > 0 => [(byte)(bytes[0] + 1), .. bytes[1..]],
        _ => bytes,
    };

    // ---- the files

    private static string? FileOf(string path) => OutsideFolder.File(Path.Combine("storage", path));

    /// <summary>Null when there is none.</summary>
    public byte[]? Read(string path) =>
        FileOf(path) is not { } file ? withoutProfile.GetValueOrDefault(path) : File.Exists(file) ? File.ReadAllBytes(file) : null;

    /// <summary>Inside the call, because the answer says that the file is safe.</summary>
    public ServerReply Write(string path, byte[] bytes)
    {
        if (FileOf(path) is { } file) FileWriter.WriteNow(file, bytes);
        else withoutProfile[path] = bytes;
        return new ServerReply(200, []);
    }
}
