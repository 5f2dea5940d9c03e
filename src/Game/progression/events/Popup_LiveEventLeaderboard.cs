/*
 * Fills the ranking popup in one pass. Setup first switches between the running and ended looks
 * and between the list and the notice for no entries. For a filled list it copies the template
 * once per entry through AddRow, then removes the template, sizes the content and scrolls to the
 * player's row. Because the template is used up, an instance takes one filled Setup; an empty one
 * returns earlier and can still be followed by it.
 */
using System.Linq;
using ZELK.LiveEvents;

/// <summary>The ranking of the shown event, with the player's row in the middle.</summary>
public sealed class Popup_LiveEventLeaderboard : UIPopup
{
    /// <summary>
    /// Both the content height and the scroll offset count in this unit, so it has to match the
    /// height of the template's rows, or the centring drifts further with each rank.
    /// </summary>
    public const float RowHeight = 132;

    [Stored] public Thing m_leaderboardGO = null!, m_leaderboardEntryTemplateGO = null!;
    [Stored] public Thing m_leaderboardButtonGO = null!, m_ShowPrizesButtonGO = null!;
    [Stored] public Label m_endedLabel = null!, m_noEntriesLabel = null!;
    [Stored] public Area m_scrollView = null!, m_scrollContent = null!;

    public bool ShowViewPrizesButton { set => m_ShowPrizesButtonGO.On = value; }

    public void OnButton_ViewPrizes() => LiveEventsManager.Instance.OpenLiveEventInfoPopup(false, "LeaderboardsButton");

    public void Setup(bool isEnded, Leaderboard.Entry[] entries)
    {
        (m_leaderboardButtonGO.On, m_endedLabel.Thing.On) = (!isEnded, isEnded);
        (m_leaderboardGO.On, m_noEntriesLabel.Thing.On) = (entries.Length > 0, entries.Length == 0);
        if (entries.Length == 0) return;
        // While it waited there was nothing to select but the cross.
        ButtonSelectedForJoystick = m_ShowPrizesButtonGO.On ? m_ShowPrizesButtonGO : m_showDefaultButtonForConsole;
        // Gives -1 when the player is not listed, which the offset below treats as row 0.
        var own = Array.FindLastIndex(entries, IsPlayer);
        foreach (var entry in entries) AddRow(entry);
        // Only after the loop, since AddRow copies it for each entry.
        m_leaderboardEntryTemplateGO.Remove();
        m_scrollContent.Height = entries.Length * RowHeight;
        // Half of the space left beside one row goes above the player's. With a view 660 high and
        // the player at index 10: 1320 - (660 - 132) / 2 = 1056.
        m_scrollContent.Offset = m_scrollContent.Offset with { Y = Math.Max(own, 0) * RowHeight - (m_scrollView.Height - RowHeight) / 2 };
    }

    private static bool IsPlayer(Leaderboard.Entry entry) => entry.ZELKID == ZELKServer.Instance.GetUserID();

    private void AddRow(Leaderboard.Entry entry)
    {
        var row = Templates.Make(m_leaderboardEntryTemplateGO, under: m_leaderboardGO);
        row.On = true;
        var isPlayer = IsPlayer(entry);
        // Names come from other players: they may not bring colours or sizes of their own.
        var name = (isPlayer ? OwnName() : entry.Name).Replace('<', '‹').Replace('[', '(').Replace(']', ')');
        row.Get<LiveEventLeaderboardEntry>()!.Fill(entry.Rank, Position(entry, isPlayer), name, Score(entry), isPlayer);
    }

    private static string OwnName() =>
        SocialPlatform.InstanceForCloudSave.GetUserName() is { Length: > 0 } name ? name : Localization.Get("FE_EVENT_LEADERBOARD_ME");

    /// <summary>The player also reads his band, unless it is the last.</summary>
    private static string Position(Leaderboard.Entry entry, bool isPlayer)
    {
        var bands = entry.LiveEvent!.PrizeTiers.ConvertAll(static tier => tier.Percentile);
        // The narrowest band that still holds the entry. With bands 10, 50 and 100, a percentile
        // of 30 gives 50 and one of 70 gives 100.
        var band = bands.Where(percentile => percentile >= entry.Percentile).DefaultIfEmpty(PrizeTier.Everyone).Min();
        // Without bands the maximum is 0, so nothing is told.
        var isTold = isPlayer && band < bands.DefaultIfEmpty().Max();
        var text = Localization.Get(isTold ? "FE_EVENT_LEADERBOARD_RANK_AND_PERCENTILE" : "FE_EVENT_LEADERBOARD_RANK");
        // Both texts get both values; string.Format ignores an argument that the text does not
        // use.
        return string.Format(text, Amounts.Of(entry.Rank), band);
    }

    private static string Score(Leaderboard.Entry entry)
    {
        var (liveEvent, score) = (entry.LiveEvent!, entry.LiveEvent!.GetLocalisedScore(entry.Score));
        return liveEvent.IsGenericEvent ? string.Format(Localization.Get("FE_EVENT_SCORE_FORMAT_" + liveEvent.GetEventLocKey()), score) : score;
    }
}
