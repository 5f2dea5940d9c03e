/*
 * Loads the interstitials of the news feed and gets their pictures. RequestNewsZELK asks for the
 * feed, OnFeedLoaded has each text parsed, and each entry goes through Read, which may refuse it,
 * to Add, which files it in m_currentNews. Keys remembered from before that are no longer current
 * then lose their views and their cached picture. Pictures come later: the first HasPicture for an
 * interstitial takes it from the cache or starts a download. mRequestInProgress holds back a
 * second request until the first is answered.
 */
using System.IO;
using System.Linq;
using ZELK;

/// <summary>From the feed's entries to interstitials with their pictures.</summary>
public sealed partial class NewsInterstitialManager
{
    /// <summary>
    /// An entry whose JSONVersion is 8 is skipped; one without a version counts as 0 and passes.
    /// </summary>
    private const int NewestFormat = 7, SecondsUntilRetry = 30;
    private const string Module = "Interstitial", Complaint = DEBUG_TAG + "Something is wrong with the json, couldn't parse it: ";

    public void RequestNewsZELK()
    {
        if (IsConsole || mRequestInProgress) return;
        m_lastGameLoopChecked = ZELKAnalytics.m_GameLoopCount;
        // Offline the flag stays false, so a later call can try again.
        mRequestInProgress = ZELKUtilities.InternetReachable(false);
        if (mRequestInProgress) KelvaneNewsManager.Instance.LoadFeed(Module, OnFeedLoaded);
    }

    private void OnFeedLoaded(string[]? texts, string? start, string? end)
    {
        mRequestInProgress = false;
        // An answer without texts ends here, before the cleaning, so a failed load costs no
        // remembered views or pictures.
        if (texts is not { Length: > 0 }) return;
        // Read first: an interstitial that is over writes the list while it is parsed.
        var known = Preferences.Text(ActiveKey);
        foreach (var text in texts) ParseJson(text, start, end);
        ClearUpOldData(known);
    }

    private void ClearUpOldData(string known)
    {
        // With "a,b,c" remembered and only b current, a and c are forgotten. An empty list gives
        // nothing to do.
        foreach (var key in known.Split(',', StringSplitOptions.RemoveEmptyEntries).Except(m_currentNews.Keys))
        {
            NewsRecord.ForgetViews(key);
            // A remembered key that is unfit for a file name yields null and so never becomes a
            // path to delete.
            if (CacheFileOf(key) is { } file) FileWriter.Do(() => File.Delete(file));
        }
        SaveListOfNews();
    }

    public void ParseJson(string jsonString, string? startDateStr, string? endDateStr)
    {
        if (Json.ObjectIn(jsonString) is not { } feed)
        {
            ZELKLogger.LogError(jsonString == "" ? DEBUG_TAG + "JSON conent is emtpy!" : Complaint + "it is no object");
            return;
        }
        // What a single entry throws is caught in ReadAll, so a bad entry does not leave the flag
        // raised.
        mIsParsing = true;
        NewsEntry.ReadAll(feed, Complaint, entry => { if (Read(entry, startDateStr, endDateStr) is { } news) Add(news); });
        mIsParsing = false;
    }

    /// <summary>Null for an entry that is not meant for this player.</summary>
    private NewsInterstitial? Read(NewsEntry entry, string? start, string? end)
    {
        var news = new NewsInterstitial { interstitialKey = entry.Text("InterstitialKey") };
        // The first entry of a key wins; a repeat is passed over, also when it comes in a later
        // text.
        if (news.Key == "" || m_currentNews.ContainsKey(news.Key)) return null;
        // The key becomes part of a file name, so "../x" is refused here; ReadAll logs the
        // exception and goes on with the next entry.
        if (!IsFitForFileName(news.Key)) throw new FormatException("a key may hold only letters, digits, spaces, '-' and '_'");
        if (!entry.IsForThisGame(NewestFormat) || !news.ReadDates(start, end)) return null;
        news.priority = entry.Int("Priority", 1);
        if (!news.ReadPage(entry.Object("Interstitial"))) return null;
        var display = entry.Object("Display");
        // A missing zone and an empty one are treated alike: the entry is dropped.
        if (display.Text("Zone", "") == "") return null;
        news.ReadDisplay(display);
        news.maxViewsClicked = display.Int("MaxViewsClicked", 0);
        return news.ReadSegmentation(entry.ObjectOrEmpty("Segmentation")) ? news : null;
    }

    private void Add(NewsInterstitial news)
    {
        news.LoadViews();
        news.numberOfViewsClicked = Preferences.Number(news.Key + ClicksKey);
        news.availableState = GetAvailabilityState(news);
        m_currentNews.Add(news.Key, news);
        // An interstitial that is not active stays in the list but is not reported.
        if (news.availableState != AvailabilityState.Active) return;
        ZELKAnalytics.ReportLiveOpsCalendar(ZELKAnalytics.ELiveOpsEventType.NewsInterstitial, news.Key);
    }

    // ---- pictures

    private static bool IsFitForFileName(string key) => key.All(static letter => char.IsLetterOrDigit(letter) || letter is ' ' or '-' or '_');

    /// <summary>Null without a profile.</summary>
    private static string? CacheFileOf(string key) => IsFitForFileName(key) && ZELKNativeBinding.PersistentDataPath is { Length: > 0 } folder
        ? Path.Combine(folder, "newsImg" + key.Replace(" ", "")) : null;

    /// <summary>
    /// The first call starts the work and can answer true at once only from the cache. Later calls
    /// just read the outcome: false while the download runs, and false after it failed, without a
    /// new attempt from here.
    /// </summary>
    private bool HasPicture(NewsInterstitial news)
    {
        if (news.imageDownloadStarted) return news is { imageDownloadSuccess: true, imageDownloadFailed: false };
        // Set before either way is tried, so that repeated calls do not start a second download.
        news.imageDownloadStarted = true;
        if (CachedPicture(news.Key) is { } cached) news.TakePicture(cached);
        else CoroutineUtils.StartOnRoot(DownloadPicture(news));
        return news.texture != null;
    }

    /// <summary>
    /// Null for a file that is missing, empty or unreadable, upon which HasPicture downloads the
    /// picture instead.
    /// </summary>
    private static Picture? CachedPicture(string key)
    {
        try { return CacheFileOf(key) is { } file && File.Exists(file) ? Decoded(File.ReadAllBytes(file)) : null; }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { return null; }
    }

    private static Picture? Decoded(byte[] bytes) => bytes.Length > 0 ? Picture.Decode(bytes) : null;

    /// <summary>
    /// Waits for a connection without limit, looking again every 30 seconds, then downloads once.
    /// </summary>
    private IEnumerator DownloadPicture(NewsInterstitial news)
    {
        while (!ZELKUtilities.InternetReachable(false)) yield return Wait.Seconds(SecondsUntilRetry);
        var download = new Download(news.popupImageURL);
        yield return download;
        // A failed download and one with no bytes both arrive as null, which TakePicture records
        // as failed.
        news.TakePicture(download.Error == null ? Decoded(download.Bytes) : null);
        if (download.Error != null) yield break;
        news.availableState = GetAvailabilityState(news);
        // Only bytes that gave a picture are written, so the cache does not keep a broken download
        // for the next start.
        if (news.imageDownloadSuccess && CacheFileOf(news.Key) is { } file) FileWriter.Write(file, download.Bytes);
    }
}
