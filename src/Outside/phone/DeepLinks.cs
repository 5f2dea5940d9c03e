namespace SharkTide.Outside.phone;

/// <summary>The plug-in for deep links. No other application ever opens the game, so it is never handed any data.</summary>
[Plugin("com.zelk.DeepLinkAndroid.DeepLink")]
public sealed class DeepLinks
{
    private static InstalledApps Apps => Parties.Get<InstalledApps>();

    public DeepLinks instance() => this;
    public void setContext(Plugin activity) { }

    public string getAppName() => "鲨潮";
    public bool applicationExists(string package) => Apps.Has(package);
    public string getDeepLinkData(string secret) => "";
    public bool openApplication(string package, string data, string secret) => Apps.Launch(package);
}
