/*
 * Holds the list of trackers and hands them each event, adding what the caller need not know.
 * Trackers join through addTracker, and Tell then calls them one by one on the caller's stack. The
 * methods here drop empty gains, look up balances, or add the name and level of the best shark
 * before they report. Nothing is queued, so an event sent before a tracker has joined never
 * reaches that tracker.
 */
namespace QZM;

/// <summary>
/// The one place to which the edition tells what a player does. Every tracker hears it at once, the first one added first; the
/// fault of one reaches the caller.
/// </summary>
public partial class QZMTracking : QZMMonoSingleton<QZMTracking>
{
    private readonly List<Tracker> trackers = [];

    /// <summary>The best basic shark that the player owns; the first one for somebody who owns none.</summary>
    public static SharkStats.Stats maxShark => QZMTool.sharkStats(BestShark);

    private static SharkType BestShark
    {
        // Worked out anew at each read, so a shark unlocked a moment ago counts at once.
        get
        {
            var order = Deza._Instance._SharkStats.m_basicSharksOrder;
            // Searches from the end, so the order array must run from the weakest shark to the
            // best. With the first two unlocked, the third locked and none evolved, the result is
            // index 1.
            var best = Array.FindLastIndex(order, static shark => QZMTool.sharkStats(shark) is { progress.playLocked: false, IsEvolved: false });
            return best < 0 ? SharkType.reef : order[best];
        }
    }

    private static string BestName => BestShark.ToString();
    private static int BestLevel => maxShark.progress.sizeLevel;

    /// <summary>
    /// Null and a tracker already in the list are ignored, so adding the same instance again does
    /// not double its events.
    /// </summary>
    public void addTracker(Tracker? tracker) { if (tracker != null && !trackers.Contains(tracker)) trackers.Add(tracker); }

    /// <summary>
    /// The index and the fresh Count let a tracker be added during a report; it then hears that
    /// same event. A foreach would throw there.
    /// </summary>
    private void Tell(Action<Tracker> report) { for (var i = 0; i < trackers.Count; i++) report(trackers[i]); }

    /// <summary>
    /// Only 0 is dropped; a negative amount would be passed on.
    /// </summary>
    public void earnPoint(int point) { if (point != 0) Tell(t => t.earnPoint(point)); }

    /// <summary>A loss has a negative count.</summary>
    public void currency(Currency.Type type, int count, ZELKAnalytics.CURRENCY_SOURCES source) =>
        Tell(t => t.currencyUpdate(type, count, Balance(type), source.ToString()));

    /// <summary>
    /// Whatever is neither coins nor gems gets the balance of points, so a new currency needs its
    /// own case here.
    /// </summary>
    private static int Balance(Currency.Type type) => type switch
    {
        Currency.Type.Coins => Currency.coins,
        Currency.Type.Gems => Currency.gems,
        _ => (int)Currency.points,
    };

    /// <summary>
    /// Nothing has been won yet, so the time is 0 and the tier is empty.
    /// </summary>
    public void exploring(MissionData mission) => territoryExplore("exploring", mission, 0, "");

    /// <summary>
    /// The cast cuts off fractions: 90.9 seconds are reported as 90. The clock is the server's, not
    /// the device's.
    /// </summary>
    public void exploreClaim(MissionData mission, string rewardTier) =>
        territoryExplore("prizecollected", mission, (int)mission.duration(ServerTimeManager.Instance.Now).TotalSeconds, rewardTier);

    public void territoryExplore(string territoryStatus, MissionData mission, int exploreSeconds, string rewardTier)
    {
        // The explorer is stored as text and must be parsed before its level can be looked up.
        // This happens once, before the trackers are called.
        var level = ZELKAnalytics.GetSharkProgressionAbsoluteInt(SharkStats.ParseSharkType(mission.explorer));
        Tell(t => t.territoryExplore(territoryStatus, Localization.Get(mission.titleKey), mission.explorer, level,
            mission.matchSpecialCondition, exploreSeconds, rewardTier, mission.isAd));
    }

    public void authSuccess(string region, bool isFemale, int yearOfBirth) =>
        Tell(t => t.authSuccess(region, isFemale, yearOfBirth, BestName, BestLevel));

    public void authFail(string type) => Tell(t => t.authFail(type, BestName, BestLevel));

    public void trial(string trialType, string currentType, int amount, int currentGold, int currentGem, string trialShark) =>
        Tell(t => t.trial(trialType, currentType, amount, currentGold, currentGem, BestName, BestLevel, trialShark));

    public void evolutionClick(string shark) => Tell(t => t.evolutionClick(shark, Currency.coins, Currency.gems, BestName, BestLevel));

    /// <summary>
    /// The flag is sent as the text "True" or "False", because trackers take a string here.
    /// </summary>
    public virtual void economiesSink(string sink, string virtualGood, string currency, int buyNumber, int amount) =>
        Tell(t => t.economiesSink(sink, virtualGood, currency, buyNumber, amount, ZELKAnalytics.hasEverSpentMoney ? "True" : "False"));
}
