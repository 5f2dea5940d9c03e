namespace ZELK.Plugins.DeepLink;

/// <summary>The way from one application to another. Applications are named by their package ids.</summary>
public interface IDeepLinkImplementation
{
    string GetAppName();
    bool ApplicationExists(string applicationURI);

    /// <summary>What another application passed when it opened this one; empty or null when there is nothing.</summary>
    string? GetLinkData(string secret);

    bool OpenApplication(string applicationURI, string data, string secret);
    void OpenAppStore(string url);
}
