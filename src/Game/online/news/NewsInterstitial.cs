/*
 * Holds one full-screen picture from the news with its page, its targeting, its click counts and
 * the progress of its picture. Reading goes through ReadPage and then ReadSegmentation, and a
 * false from either drops the entry. FitsPlayer checks the stored targeting against the player's
 * purchases and progress. TakePicture settles the loading, and GetWebPageURL joins the page with
 * its parameters when it is called.
 */
using System.Text;
using Paying = NewsInterstitialManager.PayingUserState;

/// <summary>A picture from the news that fills the screen, and the page behind it.</summary>
public sealed class NewsInterstitial : NewsRecord
{
    /// <summary>
    /// Replaced only where it is a parameter's whole value; inside a longer text it stays as it
    /// stands.
    /// </summary>
    private const string ProfileMark = "<VYNProfileID>";

    public string interstitialKey = "", webPageURL = "", popupImageURL = "";
    /// <summary>
    /// Null until the feed names a first parameter.
    /// </summary>
    public Dictionary<string, string>? urlParams;
    public Paying payingUser = Paying.Everyone;
    public NewsInterstitialManager.AvailabilityState availableState;

    /// <summary>No limit below 1.</summary>
    public int maxViewsClicked;
    public int numberOfViewsClicked;

    public Picture? texture;
    /// <summary>
    /// Started is set before the cache is tried; success and failed both stay false until
    /// TakePicture sets exactly one of them.
    /// </summary>
    public bool imageDownloadStarted, imageDownloadSuccess, imageDownloadFailed;

    internal override string Key => interstitialKey;

    public string GetWebPageURL()
    {
        if (webPageURL == "" || urlParams == null) return webPageURL;
        // A page that already has a query is continued: "page?a=1" with b=2 becomes
        // "page?a=1&b=2", while "page" becomes "page?b=2".
        var (address, joiner) = (new StringBuilder(webPageURL), webPageURL.Contains('?') ? '&' : '?');
        foreach (var (name, value) in urlParams)
        {
            // Without a profile the parameter is still sent, as "unknown".
            var filled = value != ProfileMark ? value : string.IsNullOrEmpty(VYNManager.VYNProfileID) ? "unknown" : VYNManager.VYNProfileID;
            address.Append(joiner).Append(UrlText.Escape(name)).Append('=').Append(UrlText.Escape(filled));
            joiner = '&';
        }
        return address.ToString();
    }

    /// <summary>False without a picture, and for a child when it leads to the web.</summary>
    internal bool ReadPage(NewsEntry page)
    {
        (webPageURL, popupImageURL) = (page.Text("TargetURL", ""), page.Text("DefaultImageURL", ""));
        if (popupImageURL == "" || webPageURL != "" && AgeGateManager.Instance.IsUserAChild()) return false;
        var parameters = page.ObjectOrEmpty("TargetURLParams");
        foreach (var name in parameters.Data.Keys) (urlParams ??= [])[name] = parameters.Text(name);
        var (pictures, language) = (page.ObjectOrEmpty("LocalizedImageURL"), Localization.instance.currentLanguage);
        // Tries the language as named, then with no-break spaces in place of its spaces, since a
        // feed may spell a two-word name so. If neither is there, DefaultImageURL stays.
        popupImageURL = pictures.Text(pictures.Has(language) ? language : language.Replace(' ', '\u00A0'), popupImageURL);
        return true;
    }

    /// <summary>False when it may not be shown to this player at all.</summary>
    internal bool ReadSegmentation(NewsEntry who)
    {
        // The mere presence of either member drops the entry for such a player, even when
        // PayingUser says Everyone.
        if (who.AsksWhatItMayNot("PayingUser", "TotalSpend")) return false;
        ReadProgressNeeded(who);
        payingUser = who.Named("PayingUser", Paying.Everyone);
        return true;
    }

    /// <summary>Throws for a name that is no shark's.</summary>
    internal bool FitsPlayer() =>
        (payingUser == Paying.Everyone || (payingUser == Paying.Paid) == (ZELKAnalytics.m_TotalPurchaseCount != 0)) && FitsProgress(ignoreCase: true);

    internal void TakePicture(Picture? picture)
    {
        texture = picture;
        imageDownloadSuccess = picture != null;
        imageDownloadFailed = picture == null;
    }
}
