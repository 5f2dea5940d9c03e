/*
 * Polls the event and campaign managers on waking and on each frame, and keeps one menu button in
 * step with them. A running campaign takes precedence for the name and the time, while the icon
 * comes from the current event. Two fields remember the dressed event and the last written state,
 * so texts change only when needed.
 */
using ZELK.LiveEvents;

/// <summary>The main menu's button for the event or the campaign that runs, with its name and the time left.</summary>
public sealed class LiveEventIconView : Component
{
    [Stored] public Thing m_liveEventButtonGO = null!;
    [Stored, Optional("then it is the button's \"TxtName\"")] public Label? m_buttonLabel;
    [Stored] public Label m_timeLeftLabel = null!;
    [Stored] public Image m_icon = null!;

    private LiveEvent? dressedFor;
    /// <summary>
    /// The minimum value equals no real count of seconds, so the first comparison fails and the
    /// labels get written.
    /// </summary>
    private (long Seconds, bool IsCampaign) written = (long.MinValue, false);

    protected override void Wake() => UpdateState();
    protected override void Frame() => UpdateState();

    public void UpdateState()
    {
        var (events, campaigns) = (LiveEventsManager.Instance, LiveEventCollectablesManager.Instance);
        var (shown, isCampaign) = (events.CurrentLiveEvent, campaigns.IsActive());
        m_liveEventButtonGO.On = isCampaign || shown != null && events.GetState() == LiveEventsManager.EState.EventReady;
        if (!m_liveEventButtonGO.On) return;
        if (shown != null && shown != dressedFor) Dress(shown);
        var left = isCampaign ? campaigns.GetTimeLeft() : shown!.TimeLeft;
        // Whole seconds are compared: at 90.7 and then 90.2 seconds left nothing is rewritten, but
        // a switch between event and campaign is.
        if (written == ((long)left.TotalSeconds, isCampaign)) return;
        written = ((long)left.TotalSeconds, isCampaign);
        Write(m_buttonLabel, isCampaign ? campaigns.GetLocalizedName() : shown!.GetLocalisedEventName());
        m_timeLeftLabel.Text = isCampaign ? FormatTimeSpan(left) : Util.TimeLeftToString2Units((int)left.TotalSeconds);
    }

    private void Dress(LiveEvent shown)
    {
        (dressedFor, written) = (shown, (long.MinValue, false));
        if (!m_buttonLabel.Alive()) m_buttonLabel = m_liveEventButtonGO.FindBelow("TxtName")?.Get<Label>();
        Show(m_liveEventButtonGO.Child("Image"), false);
        m_icon.Sprite = IconOf(shown);
    }

    public static Sprite? IconOf(LiveEvent shown) =>
        QZM.QZMSprite.Instance.liveEventIcon(shown.GetVariableString("QZM.tip")) ?? QZM.QZMSprite.Instance.liveEventIcon("default");

    public static string FormatTimeSpan(TimeSpan t)
    {
        static string Filled(string key, double units) => string.Format(Localization.Get(key), Math.Ceiling(units));
        // Units are rounded up: 37 hours are 1.54 days and read as 2 days, 36 hours are exactly
        // 1.5 days and read as 36 hours, and 61 seconds read as 2 minutes.
        if (t.TotalDays > 1.5) return Filled("FE_EVENT_TIME_DAYS", t.TotalDays);
        if (t.TotalHours > 1) return Filled("FE_EVENT_TIME_HOURS", t.TotalHours);
        if (t.TotalMinutes > 1) return Filled("FE_EVENT_TIME_MINUTES", t.TotalMinutes);
        return Localization.Get(t > TimeSpan.Zero ? "FE_EVENT_TIME_ENDING" : "FE_EVENT_TIME_ENDED");
    }
}
