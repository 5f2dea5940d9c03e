/*
 * Passes the rush's state, timing and point lock through to one GoldRush object, and switches the
 * extra power that some sharks have while it lasts. SetRushPower walks a chain of tests in which
 * the first match wins, so a shark gets at most one power, and a shark that matches none is left
 * alone.
 */
using AnimID = AnimControl.AnimID;
using State = AnimControl.State;

namespace ZELK;

/// <summary>The gold rush as others see it, and what this shark does in it.</summary>
public partial class Player
{
    private readonly GoldRush rush;

    public bool IsGoldRush { get => rush.IsOn; set => rush.IsOn = value; }
    public float GoldRushTimer => rush.Elapsed;
    public float GoldRushDuration => rush.Duration;
    public float GoldRushNumberThisSession => rush.Count;

    public void LockGoldRushPoints() => rush.LockPoints();
    public void UnlockGoldRushPoints() => rush.UnlockPoints();

    /// <summary>Some sharks have a power that comes and goes with the rush.</summary>
    internal void SetRushPower(bool on)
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
        // Game logic and display are tested apart, so the effect on screen still switches when
        // there is no game logic to slow down.
        if (App.gameLogic.Alive()) { if (on) App.gameLogic.StartWolfSlowMotion(); else App.gameLogic.StopSlowMotion(); }
        if (Hud.OrNone() is { } hud) hud.ActivateMoonRushEffect(on);
    }

    private void SetSaw(bool on)
    {
        // Switching off does not ask whether the saw ran. A shark in the middle of a whip keeps
        // its whip and gets no saw.
        if (!on) PlaySwimIfAlive();
        else if (!IsWhipping && m_animControl.Alive())
        {
            m_animControl.PlaySaw();
            IsDrilling = false;
        }
    }

    private void SetShockDance(bool on)
    {
        // The caller has already found m_ability alive; call this from elsewhere only after the
        // same test.
        m_ability!.SetAbility(on);
        if (!on) PlaySwimIfAlive();
        else if (m_animControl.Alive()) m_animControl.PlaySimpleLoop(State.shoot, AnimID.custom0);
    }
}
