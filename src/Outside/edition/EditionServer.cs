using System.Linq;
using System.Reflection;
using System.Security.Cryptography;
using System.Text;

namespace SharkTide.Outside.edition;

/// <summary>The edition's game server and its sister services: checks the signature, and finds the route.</summary>
[Serves("edition.host", PayHost, "edition.realNameHost", "edition.promotionHost")]
public sealed class EditionServer() : Server("edition")
{
    private const string PayHost = "edition.payHost";

    private static readonly (RouteAttribute Route, MethodInfo Method)[] routes =
    [
        .. from type in typeof(EditionServer).Assembly.GetTypes()
           from method in type.GetMethods(
               BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
           from route in method.GetCustomAttributes<RouteAttribute>()
           select (route, method),
    ];

    protected override ServerReply Answer(ServerRequest request)
    {
        var segments = request.Segments;
        var (route, method) = Array.Find(routes, entry => Fits(entry.Route, request.Method, segments));
        if (route == null) return ServerReply.Text("not found", 404);
        if ((route.IsSigned || request.Header("auth-sig") != null) && !IsSignedRight(request)) return ServerReply.Text("forbidden", 403);
        if (BodyOf(request) is not { } body) return ServerReply.Text("bad request", 400);
        var hasAuth = request.Header("auth") == Digest(OutsideSettings.Text("edition.authSalt") + request.Path);
        var call = new EditionCall(segments[^route.Arguments..], body, hasAuth, PlaceOf(request));
        var party = method.IsStatic ? null : Parties.Get(method.DeclaringType!);
        return (ServerReply)method.Invoke(party, BindingFlags.DoNotWrapExceptions, null, [call], null)!;
    }

    private static bool Fits(RouteAttribute route, string method, string[] segments)
    {
        var words = route.Path.Split('/');
        return route.Method == method && segments.Length == words.Length + route.Arguments && segments.AsSpan().StartsWith(words);
    }

    /// <summary>How old the signature is does not count: the first one is made before the client knows the server's time.</summary>
    private static bool IsSignedRight(ServerRequest request)
    {
        var salt = OutsideSettings.Text(request.Host == PayHost ? "edition.paySalt" : "edition.signatureSalt");
        return request.Header("auth-ts") is { } time && request.Header("auth-sig") == Digest($"/{request.Path}{salt}{time}");
    }

    private static string Digest(string text) => Convert.ToHexStringLower(MD5.HashData(Encoding.ASCII.GetBytes(text)))[8..24];

    private static ValueMap? BodyOf(ServerRequest request) => request.Body.Length == 0 ? [] : Json.ObjectIn(request.Text);
}
