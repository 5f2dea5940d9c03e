/// <summary>The first steps, missions, discoveries and gifts.</summary>
public static partial class ZELKAnalytics
{
    /// <summary>
    /// The count at which ReportFoundObject also reports that all objects are found.
    /// </summary>
    private const int BonusObjects = 15;

    /// <summary>The last portal of this run; none before the first.</summary>
    public static string? m_AreaPortalName;

    /// <summary>
    /// Counts calls of ReportFoundObject and does not look at names, so the caller must report an
    /// object only once.
    /// </summary>
    private static int m_CountObjectsFound;

    /// <summary>Sent only until the second run starts, with the seconds since the step before.</summary>
    public static void ReportFirstTimeFunnelStage(FUNNEL_STEPS step)
    {
        if (!m_IsUserInFirstTimeFunnel) return;
        var now = GetAppOpenTime();
        // Both times become ints before the subtraction, and unchecked keeps a value out of range
        // from throwing. A step at 40 after one at 25 gives 15.
        var seconds = unchecked((int)now - (int)m_LastFunnelEventTime);
        // Moved on before sending, so that the next step counts from this one even if a sender
        // throws.
        m_LastFunnelEventTime = now;
        Send(sender => sender.ReportFirstTimeFunnelStage(step.ToString(), seconds));
    }

    public static void ReportAreaPortalEntered(string portalName)
    {
        // Raised before sending, so the number sent includes this portal.
        m_AreaPortalsEntered++;
        Send(sender => sender.ReportAreaPortalEntered(portalName, "-1", Digits(m_AreaPortalsEntered)));
        // Only now: senders read from it where the shark has come from.
        m_AreaPortalName = portalName;
    }

    public static void ReportFoundObject(string objectname)
    {
        Send(sender => sender.ReportFoundBonusObject(objectname, ActiveSharkName));
        // The equality makes the second report go out once, at the 15th object, and not again at
        // the 16th. The count rises only after the first report, so an object whose report throws
        // is not counted.
        if (++m_CountObjectsFound == BonusObjects) Send(static sender => sender.ReportFoundAllBonusObjects(ActiveSharkName));
    }

    public static void ReportMissionFound(string mission) => Send(sender => sender.ReportMissionFound(ActiveSharkName, mission));

    public static void ReportMissionCompleted(string mission) =>
        Send(sender => sender.ReportMissionCompleted(ActiveSharkName, mission));

    public static void ReportControlChoice(ControlMethod choice) => Send(sender => sender.ReportControlChoice(choice.ToString()));
    public static void ReportConsumableUsed(string item_name) => Send(sender => sender.ReportConsumableUsed(item_name));
    public static void ReportGiantCrabCaveEntered() => Send(static sender => sender.ReportGiantCrabCaveEntered(ActiveSharkName));
    public static void ReportFoundDailyReward(int day) => Send(static sender => sender.ReportFoundDailyReward(ActiveSharkName));
    public static void ReportFoundPimbo() => Send(static sender => sender.ReportFoundPimbo(ActiveSharkName));

    public static void ReportGiantCrabFound(GiantCrabType crabType) =>
        Send(sender => sender.ReportGiantCrabFound(crabType.ToString(), ActiveSharkName));

    /// <summary>
    /// Sends the name from SharkType, while the reports about the selected shark take theirs from
    /// SHARK_NAME. The two can differ for the same shark.
    /// </summary>
    public static void ReportSharkUnlocked(SharkType sharkType) =>
        Send(sender => sender.ReportSharkUnlocked(sharkType.ToString()));

    public static void ReportGiftedItem(string itemName, FreeItemSource source) =>
        Send(sender => sender.ReportGiftedItem(itemName, source.ToString()));

    /// <summary>
    /// The shark goes by its SharkType name here too, as in ReportSharkUnlocked.
    /// </summary>
    public static void ReportGiftedShark(SharkType sharkType, FreeItemSource source) =>
        Send(sender => sender.ReportGiftedShark(sharkType.ToString(), source.ToString()));
}
