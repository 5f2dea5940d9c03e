using AnimID = AnimControl.AnimID;
using Sfx = SoundPlayer.SoundEffect;
using State = AnimControl.State;
using Style = ScreenMessage.EPresetStyle;

namespace ZELK;

/// <summary>Enough points start a gold rush: for a while nothing hurts the shark, and everything pays more.</summary>
public partial class Player
{
    private const float StartOfGhoulMusic = 6;

    private static bool saidNoBarrier;

    private int shownMultiplier;
    private string multiplierText = "";

    // ---- points that shall not move the meter

    public void LockGoldRushPoints() => m_goldRushLockedRelativePoints = GameLogic.playerScore - m_goldRushBasePoints;
    public void UnlockGoldRushPoints() => m_goldRushBasePoints = GameLogic.playerScore - m_goldRushLockedRelativePoints;

    // ---- each frame

    private void UpdateGoldRush()
    {
        if (PortalController.IsTravelling) return;
        if (IsGoldRush) Rush();
        else FillMeter();
        if (Hud.OrNone() is { } hud) hud.SetGoldRushFill(m_goldRushMeterValue);
    }

    private void FillMeter()
    {
        if (m_goldRushPointsBarrier <= 0)
        {
            if (!saidNoBarrier) ZELKLogger.LogError($"Shark {m_sharkType} can have no gold rush: its barrier is {m_goldRushPointsBarrier}");
            saidNoBarrier = true;
            return;
        }
        var points = GameLogic.playerScore - m_goldRushBasePoints;
        if (points < m_goldRushPointsBarrier) m_goldRushMeterValue = points / (float)m_goldRushPointsBarrier;
        else if (!isDead) BeginGoldRush();
    }

    private void Rush()
    {
        PlayRushMusic();
        m_poisonTime = 0;
        m_goldRushTimer += Clock.Delta;
        m_goldRushMeterValue = 1;
        if (m_goldRushTimer > m_goldRushDuration || isDead) EndGoldRush();
        else ShowRushMultiplier();
    }

    /// <summary>Asked for in every frame; the sound player starts a tune only where none plays.</summary>
    private void PlayRushMusic()
    {
        if (!App.soundPlayer.Alive()) return;
        var (tune, from) = IsGhostShark ? (Sfx.sfx_ghoulRushMusic, StartOfGhoulMusic)
            : (CurrentArea == AreaTransitionManager.Area.Arctic ? Sfx.sfx_GoldRushMusicArctic : Sfx.sfx_GoldRushMusic, 0);
        App.soundPlayer.PlaySoundEffectFromSource(tune, Tunes, time: from);
    }

    private static SoundSource? Tunes => GameLogic.gameCamera.OrNone()?.tuneSource;

    private void ShowRushMultiplier()
    {
        if (Messages.OrNone() is not { } messages || !App.killManager.Alive()) return;
        var multiplier = App.killManager.TheBonusMultiplierManager.CurrentPointsMultiplier * m_goldRushPointsMultiplier;
        if (multiplier != shownMultiplier) (shownMultiplier, multiplierText) = (multiplier, "X" + multiplier);
        messages.ShowMessage(Style.Multiplier, multiplierText, messages.m_multiplierColor, messages.m_multiplierMaterial);
    }

    // ---- begin and end

    private void BeginGoldRush()
    {
        IsGoldRush = true;
        SetRushPower(true);
        m_goldRushMeterValue = 1;
        m_triggeredGoldRushNum++;
        m_goldRushTimer = 0;
        if (m_goldRushEmitter.Alive()) m_goldRushEmitter.UnPause();
        // The water of a ghost turns green instead.
        Thing.GetOrAdd<GoldenLight>().Shines = !IsGhostShark;
        if (Hud.OrNone() is { } hud) hud.SetPointsLabelBigFlashing(true);
        if (Messages.OrNone() is { } messages)
        {
            var key = m_isInvencibleGhost ? "IG_TEXTPULSE_GHOULRUSH" : IsWolf ? "IG_TEXTPULSE_MOONRUSH" : "IG_TEXTPULSE_GOLDRUSH";
            var look = m_isInvencibleGhost ? messages.m_ghoulRushMaterial : messages.m_multiplierMaterial;
            messages.ShowBigGoldRush(Localization.Get(key), look);
        }
        Missions.FirePlayerGoldRush();
    }

    private void EndGoldRush()
    {
        IsGoldRush = false;
        SetRushPower(false);
        m_goldRushTimer = 0;
        // Each further rush of a run needs fewer points.
        m_goldRushStartMeter = MathF.Min(m_goldRushStartMeter + m_goldRushStartMeterAdd, m_goldRushStartMeterCap);
        m_goldRushMeterValue = m_goldRushStartMeter;
        m_goldRushBasePoints = GameLogic.playerScore - (int)(m_goldRushStartMeter * m_goldRushPointsBarrier);
        if (App.soundPlayer.Alive()) App.soundPlayer.StopSoundEffect(Tunes);
        if (m_goldRushEmitter.Alive()) m_goldRushEmitter.Pause();
        Thing.GetOrAdd<GoldenLight>().Shines = false;
        if (Hud.OrNone() is { } hud) hud.SetPointsLabelBigFlashing(false);
        if (Messages.OrNone() is { } messages) messages.HideBigGoldRush();
    }

    /// <summary>Some sharks have a power that comes and goes with the rush.</summary>
    private void SetRushPower(bool on)
    {
        if (IsWolf) SetMoonRush(on);
        else if (IsKraken) SetSaw(on);
        else if (m_mindControl.Alive()) m_mindControl.ActivateLure(on);
        else if (m_raysOfExtintion.Alive()) m_raysOfExtintion.ActivateRaysOfExtintion(on);
        else if (IsHammerheadEvolved && m_headShield.Alive())
        {
            if (on) m_headShield.StartHeadShield(); else m_headShield.StopHeadShield();
        }
        else if (IsVizizaderEvolved && m_inferno.Alive()) { if (on) m_inferno.StartInferno(); else m_inferno.StopInferno(); }
        else if (IsXenoEvolved && m_ability.Alive()) SetShockDance(on);
    }

    private static void SetMoonRush(bool on)
    {
        if (App.gameLogic.Alive()) { if (on) App.gameLogic.StartWolfSlowMotion(); else App.gameLogic.StopSlowMotion(); }
        if (Hud.OrNone() is { } hud) hud.ActivateMoonRushEffect(on);
    }

    private void SetSaw(bool on)
    {
        if (!on) PlaySwimIfAlive();
        else if (!IsWhipping && m_animControl.Alive())
        {
            m_animControl.PlaySaw();
            IsDrilling = false;
        }
    }

    private void SetShockDance(bool on)
    {
        m_ability!.SetAbility(on);
        if (!on) PlaySwimIfAlive();
        else if (m_animControl.Alive()) m_animControl.PlaySimpleLoop(State.shoot, AnimID.custom0);
    }
}
