namespace ZELK.Plugins.DeepLink;

/// <summary>Deep links on a platform without the plug-in: no other application exists.</summary>
public sealed class DeepLinkImplementationNullObject : IDeepLinkImplementation
{
    public string GetAppName() => "";
    public bool ApplicationExists(string applicationURI) => false;
    public string GetLinkData(string secret) => "";
    public bool OpenApplication(string applicationURI, string data, string secret) => false;
    public void OpenAppStore(string url) { }
}
