namespace QZM;

/// <summary>The pages of the web that the edition leads to. Each is a setting, and is empty unless somebody sets it.</summary>
public static class EditionLinks
{
    public static string Parents => OutsideSettings.Text("links.parents");

    public static string Survey(string profileID) => WithQuery("links.survey", $"UID={Uri.EscapeDataString(profileID)}&GAME=RUZIV");

    public static string Rating(string query) => WithQuery("links.rate", query);

    /// <summary>Shows a page in the browser, or tells the player that there is none.</summary>
    public static void Open(string address)
    {
        if (address == "" || !ZELKNativeBinding.OpenURL(address)) BFOAPI.showNotification(Localization.Get("QZM_LINK_NOT_SET"));
    }

    private static string WithQuery(string setting, string query) =>
        OutsideSettings.Text(setting) is { Length: > 0 } page ? page + (page.Contains('?') ? '&' : '?') + query : "";
}
