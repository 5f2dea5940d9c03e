/*
 * Sends a form to one server address and turns the reply into either a value map or a typed error.
 * Run refuses a call during the cooldown, otherwise posts through HTTPRequest and passes the
 * response to Classify, which sorts by network failure and status before ReadEnvelope unpacks a
 * 2xx body. Errors made from a response are logged before the callback gets them. Classify and
 * ReadEnvelope keep no state, so the end of the cooldown is the only thing that changes between
 * calls.
 */
using System.Globalization;

namespace ZELK.Server;

/// <summary>One operation of a server: posts a form, and makes a result or an error of the reply.</summary>
/// <param name="m_timeout">In seconds.</param>
/// <param name="cooldown">Seconds after each request, good or bad, in which no other is sent.</param>
public sealed class Command(string m_name, string m_url, string m_serverUrl, Command.Type m_type, int m_timeout, int cooldown)
{
    public enum Type { Authenticated = 0, Normal = 1 }

    public delegate void OnCommandCompleteDG(Error? error, ValueMap? result);

    private const int LongestLoggedMessage = 2000;

    private readonly TimeSpan m_cooldownPeriod = TimeSpan.FromSeconds(cooldown);
    private DateTime m_cooldownTime = DateTime.MinValue;

    public string Name => m_name;
    public Type CommandType => m_type;

    public void Run(Dictionary<string, string?> parameters, IReadOnlyDictionary<string, string>? headers, OnCommandCompleteDG? callback)
    {
        // A clock that has been put back since does not make it longer.
        var left = m_cooldownTime - Clock.LocalNow;
        // With a cooldown of 30, a call 10 seconds after the last has 20 left and is refused. If
        // the clock was put back an hour, more than 30 seems to be left, and the call goes
        // through.
        if (left > TimeSpan.Zero && left <= m_cooldownPeriod)
        {
            callback?.Invoke(new CooldownError(m_cooldownTime), null);
            return;
        }
        // Set before sending, so the cooldown runs from the start of the request and not from its
        // reply.
        m_cooldownTime = Clock.LocalNow + m_cooldownPeriod;
        // Written into the caller's own dictionary, which must therefore be writable and is
        // changed by the call.
        parameters["_"] = Clock.UnixNow.ToString(CultureInfo.InvariantCulture);
        var url = SanitizeURL(m_url);
        HTTPRequest.POST(url, parameters, headers, m_timeout, response =>
        {
            // Without a callback the reply is dropped here, and a failure is not logged either.
            if (callback == null) return;
            var (error, result) = Classify(response);
            if (error != null) LogError(url, error, null);
            callback(error, result);
        });
    }

    public void FinishCooldown() => m_cooldownTime = Clock.LocalNow;

    /// <summary>
    /// Only a path that starts with a slash gets the server address in front; a full address is
    /// used as it is.
    /// </summary>
    public string SanitizeURL(string url) => url.StartsWith('/') ? m_serverUrl + url : url;

    public static void LogError(string url, Error error, Exception? exception)
    {
        // Messages for invalid replies contain the whole body, hence the limit on length.
        var message = Redaction.Mask(error.Message[..Math.Min(error.Message.Length, LongestLoggedMessage)]);
        Log.Error($"[ZELK.Server] {error.GetType().Name}: URL: {url} MSG: {message}");
        if (exception != null) Log.Exception(exception, null);
    }

    /// <summary>Exactly one of the two is there.</summary>
    public static (Error? Error, ValueMap? Result) Classify(HTTPResponse? response)
    {
        if (response == null) return (new UnknownError("Null response object received"), null);
        if (response.IsNetworkError) return (new ServerConnectionError(response.GetErrorDescription), null);
        var status = $"Status code: {response.GetResponseCode}";
        // Integer division gives the class of the status: 204 becomes 2 and 404 becomes 4. A 302
        // becomes 3 and ends as an UnknownError.
        return (response.GetResponseCode / 100) switch
        {
            2 => ReadEnvelope(response.GetDataAsText),
            4 => (new ClientConnectionError(status), null),
            5 => (new ServerConnectionError(status), null),
            _ => (new UnknownError(status), null),
        };
    }

    private static (Error?, ValueMap?) ReadEnvelope(string? body)
    {
        static (Error?, ValueMap?) Invalid(string why) => (new InvalidServerResponseError(why), null);
        if (string.IsNullOrEmpty(body)) return Invalid("(EMPTY RESPONSE)");
        if (Json.ObjectIn(body) is not { } envelope) return Invalid("(NOT JSON) " + body);
        // The order of the keys matters: a response wins over an error, and an error over
        // maintenance.
        if (envelope.TryGetValue("response", out var response))
        {
            // The result may be an object or a string that itself contains a JSON object.
            var result = response as ValueMap ?? Json.ObjectIn(response as string);
            return result != null ? (null, result) : Invalid("(WRONG RESPONSE FORMAT) " + body);
        }
        if (envelope.TryGetValue("error", out var error))
        {
            if (error is not ValueMap failure) return Invalid("(WRONG FORMAT) " + body);
            var status = failure.ContainsKey("status") ? Members.Text(failure, "status") : "";
            return (new ServerInternalError(Members.Text(failure, "message"), Members.Text(failure, "name"), status), null);
        }
        return envelope.ContainsKey("maintenance") ? (new MaintenanceError(), null) : Invalid("(WRONG FORMAT) " + body);
    }
}
