namespace SharkTide.Outside.phone;

/// <summary>The edition's own plug-in for opening other applications and their pages in a store.</summary>
[Plugin("com.kelvane.qzm.Native")]
public sealed class AppLauncher
{
    private static InstalledApps Apps => Parties.Get<InstalledApps>();

    /// <summary>Stands for its constructor.</summary>
    public AppLauncher create(Plugin activity) => this;

    public bool applicationExists(string package) => Apps.Has(package);
    public bool openApplication(string link, string store) => Apps.openStore(link);
    public void openApplication(string package) => Apps.Launch(package);
}
