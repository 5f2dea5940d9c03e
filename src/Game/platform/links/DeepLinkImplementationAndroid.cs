/*
 * Turns the interface's questions into calls on a Java object, which the constructor fetches and
 * gives the current activity as its context. The questions run through Ask, which turns an
 * exception into a log line and a fallback value; opening the store goes through ZELKNativeBinding
 * instead. The alias is needed because inside ZELK.Plugins.DeepLink the plain name Plugins means
 * the namespace, not the engine's class.
 */
using Bridge = SharkTide.Engine.Plugins;

namespace ZELK.Plugins.DeepLink;

/// <summary>Deep links through the phone's plug-in.</summary>
public sealed class DeepLinkImplementationAndroid : IDeepLinkImplementation
{
    public const string AndroidClassName = "com.zelk.DeepLinkAndroid.DeepLink";

    /// <summary>
    /// Null after a failed construction; Ask checks for that at each call.
    /// </summary>
    private readonly Plugin? m_instance;

    public DeepLinkImplementationAndroid()
    {
        if (Bridge.Activity is not { } m_context)
        {
            Log.Error("Cannot create instance of type " + AndroidClassName);
            return;
        }
        m_instance = Bridge.Find(AndroidClassName)?.Call<Plugin?>("instance");
        if (m_instance == null)
        {
            Log.Error("Issue creating new instance of " + AndroidClassName);
            return;
        }
        Log.Info("Created new instance of " + AndroidClassName);
        // The context is set here, before any caller can put a question to the plug-in.
        m_instance.Call("setContext", m_context);
    }

    public string GetAppName() => Ask("Cant get app name: ", "UNKNOWN", "getAppName");

    public bool ApplicationExists(string applicationURI) =>
        Ask($"Cannot check if app exists {applicationURI} ", false, "applicationExists", applicationURI);

    public string? GetLinkData(string secret) => Ask<string?>("Can't get deep link ", null, "getDeepLinkData", secret);

    public bool OpenApplication(string applicationURI, string data, string secret) =>
        Ask($"Cannot open app {applicationURI} ", false, "openApplication", applicationURI, data, secret);

    /// <summary>
    /// An address that begins with "http" goes to the browser, and other text, such as a package
    /// id, to the store.
    /// </summary>
    public void OpenAppStore(string url) => ZELKNativeBinding.OpenAddress(url);

    private T Ask<T>(string complaint, T onError, string method, params object?[] arguments)
    {
        // The throw stands inside the try, so a missing plug-in ends like a failing call:
        // ApplicationExists, for instance, logs its complaint and gives false.
        try { return (m_instance ?? throw new InvalidOperationException("There is no plug-in")).Call<T>(method, arguments); }
        catch (Exception e)
        {
            Log.Error(complaint + e.Message);
            return onError;
        }
    }
}
