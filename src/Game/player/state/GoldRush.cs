/*
 * Measures the score against a movable base, shows the difference as the fill of a meter, and
 * starts a timed rush when the barrier is reached. Update takes one of two ways by IsOn:
 * FillMeter, which may call Begin, or Rush, which runs the clock, music and message and calls End
 * when the time is up or the shark is dead. TakeValues brings in the numbers of the current shark.
 * LockPoints and UnlockPoints work as a pair that shifts the base.
 */
using Style = ScreenMessage.EPresetStyle;

namespace ZELK;

/// <summary>Points fill a meter, and a full meter starts a gold rush: for a while nothing hurts the shark, and everything pays more.</summary>
internal sealed class GoldRush(Player shark)
{
    private const float StartOfGhoulMusic = 6;

    private static bool saidNoBarrier;

    private int m_goldRushPointsBarrier = 10000, m_goldRushPointsMultiplier = 2;
    private float m_goldRushDuration = 15, m_goldRushSpeedMultiplier = 1.25f;
    private float m_goldRushStartMeter, m_goldRushStartMeterAdd = 0.05f, m_goldRushStartMeterCap = 0.5f;

    /// <summary>
    /// The base is the score at which the meter would stand at zero. The locked number keeps the
    /// distance to it between LockPoints and UnlockPoints.
    /// </summary>
    private int m_goldRushBasePoints, m_goldRushLockedRelativePoints;
    private float m_goldRushMeterValue, m_goldRushTimer, m_triggeredGoldRushNum;
    private Emitter? m_goldRushEmitter;
    private int shownMultiplier;
    private string multiplierText = "";

    public bool IsOn { get; set; }
    public float Elapsed => m_goldRushTimer;
    public float Duration => m_goldRushDuration;
    public float Count => m_triggeredGoldRushNum;
    public float SpeedMultiplier => m_goldRushSpeedMultiplier;

    private static UIHudManager? Hud => UIHudManager.Instance;

    // ---- what it is made of

    public void TakeValues(SharkStats sharks)
    {
        var stats = sharks.CurrentStats;
        m_goldRushPointsBarrier = stats.goldRushPointsBarrier;
        m_goldRushDuration = stats.goldRushDuration;
        m_goldRushPointsMultiplier = stats.goldRushPointsMultiplier;
        m_goldRushSpeedMultiplier = stats.goldRushSpeedMultiplier;
        m_goldRushStartMeterAdd = sharks.m_goldRushStartMeterAdd;
        m_goldRushStartMeterCap = sharks.m_goldRushStartMeterCap;
    }

    /// <summary>
    /// Adds to the present duration, so a later TakeValues wipes it out.
    /// </summary>
    public void Lengthen(float seconds) => m_goldRushDuration += seconds;

    /// <summary>They trail behind the shark for as long as it lasts.</summary>
    public void TakeStars(Emitter? stars)
    {
        m_goldRushEmitter = stars;
        if (!stars.Alive()) return;
        stars.Thing.Rotation = Maths.Look(-shark.Thing.Right);
        stars.Pause();
    }

    // ---- points that shall not move the meter

    public void LockPoints() => m_goldRushLockedRelativePoints = GameLogic.playerScore - m_goldRushBasePoints;
    /// <summary>
    /// With a score of 5000 and a base of 2000, LockPoints keeps 3000. If the score is 6000 at the
    /// unlocking, the base becomes 3000 and the meter still counts 3000 points.
    /// </summary>
    public void UnlockPoints() => m_goldRushBasePoints = GameLogic.playerScore - m_goldRushLockedRelativePoints;

    // ---- each frame

    public void Update()
    {
        // In a portal both the meter and the clock of the rush stand still.
        if (PortalController.IsTravelling) return;
        if (IsOn) Rush();
        else FillMeter();
        if (Hud.OrNone() is { } hud) hud.SetGoldRushFill(m_goldRushMeterValue);
    }

    private void FillMeter()
    {
        // With a barrier of zero, even no points would pass for a full meter and a rush would
        // begin at once. The flag is static, so the error is logged once and not in each frame.
        if (m_goldRushPointsBarrier <= 0)
        {
            if (!saidNoBarrier) ZELKLogger.LogError($"Shark {shark.SharkType} can have no gold rush: its barrier is {m_goldRushPointsBarrier}");
            saidNoBarrier = true;
            return;
        }
        var points = GameLogic.playerScore - m_goldRushBasePoints;
        // The cast keeps the fraction: 2500 of 10000 points give 0.25, where whole numbers would
        // give 0.
        if (points < m_goldRushPointsBarrier) m_goldRushMeterValue = points / (float)m_goldRushPointsBarrier;
        else if (!shark.isDead) Begin();
    }

    private void Rush()
    {
        PlayMusic();
        // Repeated in each frame of the rush, so poison or frost caught in the middle of it is
        // stopped too.
        shark.StopPoisoning(invincible: false);
        shark.StopFrost();
        // While something holds the shark, it could make nothing of the time.
        if (!shark.IsHeld) m_goldRushTimer += Clock.Delta;
        m_goldRushMeterValue = 1;
        if (m_goldRushTimer > m_goldRushDuration || shark.isDead) End();
        else ShowMultiplier();
    }

    /// <summary>Asked for in every frame; the sound player starts a tune only where none plays.</summary>
    private void PlayMusic()
    {
        if (!App.soundPlayer.Alive()) return;
        var (tune, from) = shark.IsGhostShark ? (Sfx.sfx_ghoulRushMusic, StartOfGhoulMusic)
            : (Player.CurrentArea == AreaTransitionManager.Area.Arctic ? Sfx.sfx_GoldRushMusicArctic : Sfx.sfx_GoldRushMusic, 0);
        App.soundPlayer.PlaySoundEffectFromSource(tune, Tunes, time: from);
    }

    private static SoundSource? Tunes => GameLogic.gameCamera?.tuneSource;

    private void ShowMultiplier()
    {
        if (GameLogic.Messages.OrNone() is not { } messages || !App.killManager.Alive()) return;
        var multiplier = App.killManager.TheBonusMultiplierManager.CurrentPointsMultiplier * m_goldRushPointsMultiplier;
        // The text is built anew only when the number changes, not in each frame.
        if (multiplier != shownMultiplier) (shownMultiplier, multiplierText) = (multiplier, "X" + multiplier);
        messages.ShowMessage(Style.Multiplier, multiplierText, messages.m_multiplierColor, messages.m_multiplierMaterial);
    }

    // ---- begin and end

    private void Begin()
    {
        IsOn = true;
        shark.SetRushPower(true);
        m_goldRushMeterValue = 1;
        m_triggeredGoldRushNum++;
        m_goldRushTimer = 0;
        if (m_goldRushEmitter.Alive()) m_goldRushEmitter.UnPause();
        // The water of a ghost turns green instead.
        shark.Thing.GetOrAdd<GoldenLight>().Shines = !shark.IsGhostShark;
        if (Hud.OrNone() is { } hud) hud.SetPointsLabelBigFlashing(true);
        if (GameLogic.Messages.OrNone() is { } messages)
        {
            var isGhoul = shark.IsInvencibleGhost;
            var key = isGhoul ? "IG_TEXTPULSE_GHOULRUSH" : shark.IsWolf ? "IG_TEXTPULSE_MOONRUSH" : "IG_TEXTPULSE_GOLDRUSH";
            messages.ShowBigGoldRush(Localization.Get(key), isGhoul ? messages.m_ghoulRushMaterial : messages.m_multiplierMaterial);
        }
        MissionSystem.MissionEventManager.Instance.FirePlayerGoldRush();
    }

    private void End()
    {
        IsOn = false;
        shark.SetRushPower(false);
        m_goldRushTimer = 0;
        // Each further rush of a run needs fewer points.
        m_goldRushStartMeter = MathF.Min(m_goldRushStartMeter + m_goldRushStartMeterAdd, m_goldRushStartMeterCap);
        m_goldRushMeterValue = m_goldRushStartMeter;
        // With the values set above, the first rush leaves the start at 0.05: the base goes 500
        // points below the score, and the next rush needs 9500 more. The cap of 0.5 ends this at
        // 5000. Taking the score of this moment also keeps points won during the rush out of the
        // meter.
        m_goldRushBasePoints = GameLogic.playerScore - (int)(m_goldRushStartMeter * m_goldRushPointsBarrier);
        if (App.soundPlayer.Alive()) App.soundPlayer.StopSoundEffect(Tunes);
        if (m_goldRushEmitter.Alive()) m_goldRushEmitter.Pause();
        shark.Thing.GetOrAdd<GoldenLight>().Shines = false;
        if (Hud.OrNone() is { } hud) hud.SetPointsLabelBigFlashing(false);
        if (GameLogic.Messages.OrNone() is { } messages) messages.HideBigGoldRush();
    }
}
