namespace QZM;

/// <summary>Pages of the web that the edition adds a query to. Each is a setting; while that is empty, so is the address.</summary>
public static class EditionLinks
{
    public static string Survey(string profileID) => WithQuery("links.survey", $"UID={Uri.EscapeDataString(profileID)}&GAME=RUZIV");

    public static string Rating(string query) => WithQuery("links.rate", query);

    private static string WithQuery(string setting, string query) =>
        OutsideSettings.Text(setting) is { Length: > 0 } page ? page + (page.Contains('?') ? '&' : '?') + query : "";
}
