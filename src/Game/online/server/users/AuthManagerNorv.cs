/*
 * Posts forms to the users service and answers with typed responses. Initialize must run before
 * any request, or the caller gets a not-initialized error. Authenticate and
 * UptadePlayerInGameProfile check readiness and call Send, which queues a download with its
 * handler in m_activeRequests; Frame later finds the finished ones and runs their handlers.
 * Failures are wrapped in the same response type as results, so a caller has one callback for
 * both.
 */
using System.Linq;
using System.Net.Http;
using ZELK.Server;

namespace ZELKUsersLib;

/// <summary>The users library's own client of the users service. The game has another one, and never makes this.</summary>
public sealed class AuthManagerNorv : Component
{
    /// <summary>The callback takes the error's text, if any, and the body.</summary>
    public sealed record RequestHandle(Download Request, Action<string?, string> OnFinish);

    public const int DefaultMaxConnections = 5, TimeOut = 10;
    public const string Api = "1.0.0";

    private static AuthManagerNorv? m_instance;

    /// <summary>
    /// Requests stay here until Frame sees them done, and their count is what the connection limit
    /// is measured against.
    /// </summary>
    private readonly List<RequestHandle> m_activeRequests = [];
    private bool m_initialized;
    private string m_serverUrl = "", m_game = "";
    private int m_maxConnections = DefaultMaxConnections;

    public bool Initialized => m_initialized;
    public int MaxConnections => m_maxConnections;

    /// <summary>
    /// The component is made on first use, and again if the former one is no longer alive.
    /// </summary>
    public static AuthManagerNorv Instance()
    {
        if (m_instance.Alive()) return m_instance;
        m_instance = new Thing("AuthManager").Add<AuthManagerNorv>();
        m_instance.Thing.Keep();
        return m_instance;
    }

    public void Initialize(string url, string game, int maxConnections = DefaultMaxConnections)
    {
        m_serverUrl = url;
        m_game = game;
        m_maxConnections = maxConnections;
        m_initialized = true;
    }

    /// <summary>Null when it is. One request more than the limit may be under way.</summary>
    public ZELKError? IsReadyToSendRequests() => !m_initialized ? new ZELKError(ErrorCodes.NotInitializedError)
        : m_activeRequests.Count > m_maxConnections ? new ZELKError(ErrorCodes.MaxConnectionsError) : null;

    /// <summary>
    /// Only the wording tells a timeout: "Request Timeout" counts as one in any case of letters,
    /// and other texts become a general connection error.
    /// </summary>
    public static ZELKError GetErrorFromNorvResponseCode(string errorStr) =>
        new(errorStr.Contains("timeout", StringComparison.OrdinalIgnoreCase) ? ErrorCodes.ClientConnectionTimeout : ErrorCodes.ClientConnectionError);

    /// <summary>
    /// Fields that are null are left out of the form instead of being sent empty.
    /// </summary>
    public Download CreateRequest(string endPointUrl, ValueMap parameters)
    {
        var form = parameters.Where(static field => field.Value != null).Select(static field => KeyValuePair.Create(field.Key, Members.AsText(field.Value)));
        var headers = new Dictionary<string, string> { ["x-zelk-game"] = m_game, ["x-zelk-api"] = Api };
        return new Download(HttpMethod.Post, $"{m_serverUrl}/{endPointUrl}", HTTPRequest.FormBody(form), headers, TimeOut);
    }

    public void Authenticate(AuthRequest authRequest, Action<AuthResponse> onAuth)
    {
        authRequest.game = m_game;
        // A request that cannot be sent is answered before this method returns, with reason 0; one
        // that fails after sending carries Unknown.
        if (IsReadyToSendRequests() is { } notReady) onAuth(new AuthResponse(new AuthError(notReady, 0, "")));
        else Send($"{m_game.ToUpperInvariant()}/Auth", authRequest.GetAsDictionary(), onAuth, static reply => reply.response != null,
            static error => new AuthResponse(new AuthError(error, (int)AuthErrorCodes.Unknown, "")));
    }

    /// <summary>
    /// When the client is not ready, the callback gets the error at once. Otherwise a reply without
    /// an error needs an alias to count as a result.
    /// </summary>
    public void UptadePlayerInGameProfile(string zelkID, string sessionToken, Action<UpdateInGameProfileResponse> onPlayerInGameProfileUpdated,
        string alias, string profileImage)
    {
        var form = new ValueMap { ["zelkID"] = zelkID, ["sessionToken"] = sessionToken, ["alias"] = alias, ["profileImage"] = profileImage };
        if (IsReadyToSendRequests() is { } notReady) onPlayerInGameProfileUpdated(new UpdateInGameProfileResponse(notReady, ""));
        else Send($"MetaData/{m_game.ToUpperInvariant()}/UpdatePlayerInGameProfile", form, onPlayerInGameProfileUpdated,
            static reply => reply.response.alias != null, static error => new UpdateInGameProfileResponse(error, ""));
    }

    /// <summary>A body with neither a result nor an error is a failure too.</summary>
    private void Send<T>(string endPoint, ValueMap form, Action<T> callback, Predicate<T> hasResult, Func<ZELKError, T> failed)
        where T : ZELKResponse, new() => m_activeRequests.Add(new RequestHandle(CreateRequest(endPoint, form), (errorText, body) =>
    {
        // A transport error is handled before the body is read. A reply with an error of its own
        // is passed on unchanged, and hasResult is asked only of replies without one.
        if (errorText != null) callback(failed(GetErrorFromNorvResponseCode(errorText)));
        else if (RecordJson.Read<T>(body) is { } reply && (reply.HasError() || hasResult(reply))) callback(reply);
        else callback(failed(new ZELKError(ErrorCodes.InvalidResponseError)));
    }));

    protected override void Frame()
    {
        // Going backwards keeps removal harmless: taking out entry 1 of 3 moves entry 2 into its
        // place, which has been visited already, and entry 0 comes next.
        for (var i = m_activeRequests.Count - 1; i >= 0; i--)
        {
            var (request, onFinish) = m_activeRequests[i];
            if (!request.IsDone) continue;
            // The request leaves the list before its handler runs, so a handler that sends another
            // finds the place free, and one that throws is not run again.
            m_activeRequests.RemoveAt(i);
            onFinish(request.Error, request.Text);
        }
    }
}
