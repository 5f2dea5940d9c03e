/*
 * Takes the values of a run from its callers and writes them into the widgets; it asks for none of
 * them by itself, except for what the event and the clean-up need at the start. Wake sets up those
 * two and Removed lets go of the event. Widgets may be missing, so code that touches one directly
 * first asks whether it is there. Little is remembered between calls: the last score, the blinking
 * of the recording sign and the buffer for times.
 */
using System.Text;

/// <summary>The widgets of the display, and how their values are written.</summary>
public sealed partial class UIHud : Component
{
    private const float BigScale = 1.25f;
    private const int Moved = 110;

    [Stored] public Label? m_score, m_time, m_superSharksKilled;
    [Stored] public UIBlink? m_timeBlink;

    /// <summary>What is left in a place that may only be visited for a while.</summary>
    [Stored] public Label? m_specialWorldTime;

    [Stored] public Label? m_level;
    [Stored] public UIFillBarSlider? m_health, m_boost, m_goldRush;
    [Stored] public UIColorFX? m_goldRushFill;
    [Stored] public Thing? m_missionsButton, m_mapButton;
    [Stored] public Sparks? m_missionsParticle, m_levelUpParticle;

    /// <summary>The ring around the level: how far it is to the next one.</summary>
    [Stored] public Image? m_levelRing;

    // Recording.
    [Stored] public Thing? m_recordingGameObject;
    [Stored] public Image? m_recordingLed;
    [Stored] public Label? m_recLabel;
    [Stored] public float m_recordingBlingDuration = 0.2f;
    /// <summary>
    /// Seconds since the recording label last changed between on and off.
    /// </summary>
    private float m_recordingBlinkTimer;
    private bool m_recordingState = true;

    // The live event.
    [Stored] public Label? m_liveEventScoreLabel, m_liveEventActiveLabel;
    [Stored] public Thing? m_liveEventOn, m_liveEventOff;

    /// <summary>Tells that what happens now counts.</summary>
    [Stored] public ActivateBoolObserver? m_liveEventBadge;
    private LiveEventSession? m_liveEventSession;

    // The clean-up of the ocean.
    [Stored] public Thing? m_rezHud, m_rezZoneInfo, m_rezBossDefeated, m_rezBossAlive;
    [Stored] public Label? m_rezZoneLabel, m_rezZoneAmountLabel;

    /// <summary>
    /// One buffer for every time that is written; FormatSeconds clears it first and hands out a
    /// string of its own.
    /// </summary>
    private readonly StringBuilder m_timeStringBuilder = new();
    /// <summary>
    /// No score yet: with 0 here, a first SetScore(0) would be taken for a repetition and not be
    /// written.
    /// </summary>
    private int m_currentScore = -1;

    protected override void Wake()
    {
        BeginLiveEvent();
        Show(m_rezHud, REZManager.Instance.mIsREZRun);
        Show(m_rezZoneInfo, false);
        UpdateREZZoneAmount(0);
        // Neither sign of the boss is seen until UpdateBossDefeated chooses one of them.
        Show(m_rezBossDefeated, false);
        Show(m_rezBossAlive, false);
    }

    /// <summary>
    /// Otherwise the session would go on calling a display that is gone.
    /// </summary>
    protected override void Removed() => EndLiveEvent();

    // ---- bars

    public void SetHealthBarSize(float size) => SetBar(m_health, size, size);
    public void SetHealth(float health) { if (m_health.Alive()) m_health.Value = health; }
    public void SetHealthAlarm(bool isOn) { if (m_health.OrNone()?.Get<SmoothFill>() is { } bar) bar.IsLeaking = isOn; }
    /// <summary>
    /// A larger boost makes the bar longer, but its values still end at 100; the health bar ends at
    /// its own size instead.
    /// </summary>
    public void SetBoostBarSize(float size) => SetBar(m_boost, size, 100);
    public void SetBoost(float boost) { if (m_boost.Alive()) m_boost.Value = boost; }
    public void SetGoldRush(float fill) { if (m_goldRush.Alive()) m_goldRush.Value = fill; }
    public void SetGoldRushActive(bool active) => Show(m_goldRush, active);

    private static void SetBar(UIFillBarSlider? bar, float size, float most)
    {
        if (!bar.Alive()) return;
        bar.SetSize(size);
        bar.SetMaxValue(most);
    }

    public void SetGoldRushBlink(bool isDark)
    {
        if (!m_goldRushFill.Alive()) return;
        m_goldRushFill.brightness = isDark ? 0 : 1;
        m_goldRushFill.SetMaterialDirty();
    }

    // ---- numbers

    public void SetScore(int score)
    {
        if (m_currentScore == score) return;
        m_currentScore = score;
        Write(m_score, Amounts.Of(score));
    }

    /// <summary>Called in pairs, or the number keeps its size.</summary>
    public void SetPointsLabelBigFlashing(bool on)
    {
        if (!m_score.Alive()) return;
        m_score.Colour = on ? new Colour(1, 0.92f, 0.016f) : Colour.White;
        // The scale is changed from what it is now, not set: from 1, on gives 1.25 and off gives 1
        // again. Two calls with on would give 1.5625, and off alone 0.8.
        m_score.Thing.LocalScale = on ? m_score.Thing.LocalScale * BigScale : m_score.Thing.LocalScale / BigScale;
    }

    public void SetScoreActive(bool active) => Enable(m_score, active);

    public void SetLevel(int value)
    {
        Write(m_level, value.ToString(Localization.CurrentCultureInfo));
        // Sparks only within a run and above level 1. The level before is not compared, so a
        // repeated call with the same value plays them again.
        if (value > 1 && Deza._FlowManager is { State: FlowManager.EState.InGame } && m_levelUpParticle.Alive()) m_levelUpParticle.Play();
    }

    public void SetLevelProgress(float part) { if (m_levelRing.Alive()) m_levelRing.Filled = Maths.Clamp01(part); }

    public void SetSuperSharksKilled(int killed) => Write(m_superSharksKilled, killed.ToString(Localization.CurrentCultureInfo));

    public void SetTime(float seconds) => Write(m_time, FormatSeconds(seconds, false));

    public void SetSpecialWorldtime(float seconds)
    {
        // At zero the label goes dark, though its text is still written.
        Enable(m_specialWorldTime, seconds > 0);
        Write(m_specialWorldTime, FormatSeconds(seconds, false));
    }

    /// <summary>Minutes and seconds; hours only where they are wanted.</summary>
    public string FormatSeconds(float elapsed, bool addHoursIfNeeded)
    {
        // Fractions are cut off, so 59.9 gives 00:59. With hours 3661 gives 1:01:01, without them
        // 01:01, as only the rest of the hour goes into the minutes.
        var s = (int)elapsed;
        m_timeStringBuilder.Clear();
        if (addHoursIfNeeded && s >= 3600) m_timeStringBuilder.Append(s / 3600).Append(':');
        var ofHour = s % 3600;
        // 599 seconds are 9:59, the last time whose minutes have one digit and need a zero before
        // them.
        if (ofHour <= 599) m_timeStringBuilder.Append('0');
        m_timeStringBuilder.Append(ofHour / 60).Append(':');
        if (s % 60 <= 9) m_timeStringBuilder.Append('0');
        return m_timeStringBuilder.Append(s % 60).ToString();
    }

    // ---- buttons

    public void ShowMapButton(bool show) => Show(m_mapButton, show);
    public void ShowMissionsButton(bool show) => Show(m_missionsButton, show);

    public void SetMissionButtonPulse(bool pulses)
    {
        if (!m_missionsParticle.Alive()) return;
        if (pulses) m_missionsParticle.Play(); else m_missionsParticle.Stop();
    }

    // ---- recording

    public void ShowRecordButton(bool show) => Show(m_recordingGameObject, show);

    /// <summary>The edition needs its place.</summary>
    public void MoveRecordingDown()
    {
        // Moves it from where it stands: each call takes it another 110 units down.
        if (m_recordingGameObject.Alive()) m_recordingGameObject.LocalPosition -= new Vector3(0, Moved, 0);
    }

    public void StartRecording() => Enable(m_recordingLed, true);

    public void ResetRecording()
    {
        // Off and with no time counted, so the first change of UpdateRecordingBlink lights the
        // label after a full interval.
        m_recordingState = false;
        Enable(m_recordingLed, false);
        Enable(m_recLabel, false);
        m_recordingBlinkTimer = 0;
    }

    /// <summary>
    /// Adds the time of one frame, so it has to be called once in each frame of a recording. It
    /// blinks the label only; the lamp stays as StartRecording or ResetRecording left it.
    /// </summary>
    public void UpdateRecordingBlink()
    {
        m_recordingBlinkTimer += Clock.Delta;
        if (m_recordingBlinkTimer < m_recordingBlingDuration) return;
        m_recordingBlinkTimer = 0;
        m_recordingState = !m_recordingState;
        Enable(m_recLabel, m_recordingState);
    }
}
