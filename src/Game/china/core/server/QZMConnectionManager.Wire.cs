/*
 * Sends one HTTP request and brings its reply back to the caller's callback. Send turns a Request
 * into a message, AddHeaders signs it over the same escaped path that goes into the address, and
 * the callback waits in _callBackList under that path. When Web has a reply, Finish looks the path
 * up, takes the entry off and calls it.
 */
using System.Globalization;
using System.Linq;
using System.Net.Http;
using System.Security.Cryptography;
using System.Text;

public sealed partial class QZMConnectionManager
{
    private const float ConnectSeconds = 6, AllSeconds = 10, PayConnectSeconds = 12, PayAllSeconds = 15;

    private sealed record Request(string Base, string?[] Segments, ValueMap? Body, string Method)
    {
        public bool HasAuth { get; init; }
        public bool IsSigned { get; init; }
        /// <summary>
        /// False when both servers share one address: such requests then get the ordinary headers
        /// and time limits.
        /// </summary>
        public bool IsPayment { get; init; } = Base == PayServer && Base != GameServer;

        /// <summary>As it is sent and signed.</summary>
        public string Path { get; } = string.Join('/', Segments.Select(static segment => Uri.EscapeDataString(segment ?? "")));

        /// <summary>No escaping keeps such a piece from leading to another path.</summary>
        public bool LeavesItsPath => Array.Exists(Segments, static segment => segment is "." or "..");
    }

    /// <summary>The middle sixteen digits of an MD5 digest; every unit outside ASCII counts as a question mark.</summary>
    public static string Sign(string text)
    {
        var bytes = Array.ConvertAll(text.ToCharArray(), static unit => (byte)(unit < 0x80 ? unit : '?'));
        // Takes digits 8 to 23 of 32: "abc" hashes to 900150983cd24fb0d6963f7d28e17f72 and gives
        // "3cd24fb0d6963f7d".
        return Convert.ToHexStringLower(MD5.HashData(bytes)).Substring(8, 16);
    }

    private void Send(Request request, ResponseCallBack? callBack)
    {
        if (Network.Probe() == Reachability.None || request.LeavesItsPath)
        {
            // The callback runs before Send returns here, so a caller has to be ready for it by
            // then.
            callBack?.Invoke(null, null);
            return;
        }
        // Nothing is put between the two parts, so Base has to end with the slash.
        var message = new HttpRequestMessage(HttpMethod.Parse(request.Method), request.Base + request.Path);
        if (request.Body != null) message.Content = new ByteArrayContent(Encoding.UTF8.GetBytes(Json.Write(request.Body)));
        AddHeaders(message, request);
        // Has to stand before Web.Send, because Finish drops a reply whose path has no entry.
        if (callBack != null) _callBackList.TryAdd(request.Path, new RequestServerData(request.Body, callBack));
        var (seconds, connectSeconds) = request.IsPayment ? (PayAllSeconds, PayConnectSeconds) : (AllSeconds, ConnectSeconds);
        Web.Send(message, reply => Finish(request.Path, reply), seconds, connectSeconds);
    }

    private void AddHeaders(HttpRequestMessage message, Request request)
    {
        if (request.IsPayment) AddSignature(message, request.Path, "edition.paySalt");
        message.Headers.Add("clientVersion", clientVersion);
        if (request.IsPayment) return;
        if (request.HasAuth) message.Headers.Add("auth", Sign(OutsideSettings.Text("edition.authSalt") + request.Path));
        if (request.IsSigned) AddSignature(message, request.Path, "edition.signatureSalt");
    }

    private void AddSignature(HttpRequestMessage message, string path, string saltSetting)
    {
        // Read once, since the signature has to cover the very time that "auth-ts" shows.
        var time = authTs().ToString(CultureInfo.InvariantCulture);
        message.Headers.Add("auth-ts", time);
        message.Headers.Add("auth-sig", Sign($"/{path}{OutsideSettings.Text(saltSetting)}{time}"));
    }

    /// <summary>The entry goes first, so that its callback may ask the same path again.</summary>
    private void Finish(string path, WebReply reply)
    {
        if (!_callBackList.Remove(path, out var waiting)) return;
        // Another status than 200, or a text that holds no object, ends as (null, null), just like
        // a request that was not sent.
        var response = reply.Status == 200 ? Json.ObjectIn(reply.Text) : null;
        waiting.callBack(response == null ? null : waiting.requestData, response);
    }
}
