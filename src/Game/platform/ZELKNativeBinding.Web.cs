using System.Diagnostics;

public static partial class ZELKNativeBinding
{
    /// <summary>Whether a setting such as "links.rate" names a page: what would lead nowhere is not offered.</summary>
    public static bool HasLink(string setting) => OutsideSettings.Text(setting) != "";

    /// <summary>Opens the page that a setting such as "links.rate" names; while it is empty the player gets a notice.</summary>
    public static void OpenLink(string setting) => OpenPage(OutsideSettings.Text(setting));

    /// <summary>The same for an address that was made from such a setting.</summary>
    public static void OpenPage(string address)
    {
        if (address != "") OpenURL(address);
        else Plugins.Find("system.links")?.Call("showNoPage");
    }

    /// <summary>Leaves an address to the system: a page of the web to the browser, any other to the store.</summary>
    public static void OpenAddress(string url)
    {
        if (url.StartsWith("http", StringComparison.OrdinalIgnoreCase)) OpenURL(url);
        else Plugins.Find("system.links")?.Call("openStore", url);
    }

    /// <summary>Shows a page in the player's browser. Only addresses of the web are opened, and never through a shell.</summary>
    public static bool OpenURL(string url)
    {
        if (!Uri.TryCreate(url, UriKind.Absolute, out var address) || address.Scheme is not ("http" or "https"))
        {
            Log.Warning($"'{url}' is no address of the web");
            return false;
        }
        var start = OperatingSystem.IsWindows() ? new ProcessStartInfo("rundll32") { ArgumentList = { "url.dll,FileProtocolHandler" } }
            : new ProcessStartInfo(OperatingSystem.IsMacOS() ? "open" : "xdg-open");
        start.ArgumentList.Add(address.AbsoluteUri);
        try
        {
            using var opener = Process.Start(start);
            return opener != null;
        }
        catch (Exception e) when (e is System.ComponentModel.Win32Exception or InvalidOperationException)
        {
            Log.Warning("No browser could be opened: " + e.Message);
            return false;
        }
    }
}
