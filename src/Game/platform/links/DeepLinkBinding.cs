/*
 * Forwards calls about other applications to one implementation, which is made on first use and
 * kept. Callers see only these static methods, so the choice of platform rests in a single
 * property.
 */
namespace ZELK.Plugins.DeepLink;

/// <summary>Asks for other applications and opens them. No failure of the plug-in reaches the caller.</summary>
public static class DeepLinkBinding
{
    public const string CROSS_PROMOTION_START_KEY = "START", CROSS_PROMOTION_AWARD_KEY = "AWARD";

    private static IDeepLinkImplementation? m_implementation;

    /// <summary>
    /// The constructor logs a missing activity or plug-in instead of throwing. Such an instance is
    /// kept as well, and answers queries with its fallback values.
    /// </summary>
    private static IDeepLinkImplementation Implementation => m_implementation ??= new DeepLinkImplementationAndroid();

    public static string GetAppName() => Implementation.GetAppName();
    public static bool ApplicationExists(string applicationURI) => Implementation.ApplicationExists(applicationURI);
    public static string? GetLinkData(string secret) => Implementation.GetLinkData(secret);
    public static bool OpenApplication(string applicationURI, string data, string secret) => Implementation.OpenApplication(applicationURI, data, secret);
    public static void OpenAppStore(string url) => Implementation.OpenAppStore(url);
}
