/*
 * Turns the action input into a sprint and carries its cost, sound and animation from frame to
 * frame. SetAction passes the input to the ability, the fire or SetBoost, which sets m_isBoosting
 * and starts or ends what goes with it. UpdateBoost takes the input itself where the control is
 * not touch, clears the flag for a beached or dead shark, and only then lets UpdateBoostPower
 * drain or fill the tank. PlayBoosting runs beside this as a routine and ends once it finds the
 * flag down.
 */
using State = AnimControl.State;

namespace ZELK;

/// <summary>The sprint, and whatever else the action input sets going.</summary>
public partial class Player
{
    private const float SecondsBetweenSurges = 0.7f;

    /// <summary>Volume and pitch: the first surge is the start, and those after it, each unlike the last, only tell that it goes on.</summary>
    private static readonly (float, float)[] surges = [(0.4f, 1), (0.2f, 0.8f), (0.17f, 1.12f), (0.21f, 0.9f), (0.15f, 1.28f), (0.19f, 0.72f)];

    private readonly BoostTank boostTank = new();
    private readonly BoostHint boostHint = new();
    private readonly JetMomentum jetMomentum;

    public float boostPower { get => boostTank.Power; set => boostTank.Power = value; }
    public float boostPowerMax => BoostTank.m_boostPowerMax;
    public bool isBoosting => m_isBoosting;
    public bool isJetPackFlying => m_jetPackBoostMomentum > 0;
    private float m_jetPackBoostMomentum => jetMomentum.Share;

    public static float CalculateBoostDrainPerSecond() => App.sharkStats.Alive() ? App.sharkStats.sharkBoostDrainRate * BoostTank.m_boostPowerMax : 30;

    /// <summary>The action input, once a frame.</summary>
    public void SetAction(bool on)
    {
        switch (m_tapAction)
        {
            case TapAction.specialOnly: if (m_ability.Alive()) m_ability.SetAbility(on); break;
            case TapAction.fire: SetFire(on); break;
            case TapAction.boost: SetBoost(on); break;
        }
    }

    public void SetBoost(bool on)
    {
        if (on && m_isBeached && hasSkateBoard && !hasJetPack)
        {
            m_objSkateboard!.PerformTrick();
            return;
        }
        // A held button counts as released in a cinematic or without health, so EndBoost runs then
        // and puts the swim back.
        on = on && !isInCinematic && m_healthPower > 0;
        m_isBoosting = on;
        if (on) BeginBoost(); else EndBoost();
    }

    private void BeginBoost()
    {
        boostHint.Learn();
        if (boostPower <= 0) return;
        // SetBoost can come again in each frame the button is held; the lock keeps a second run of
        // sounds from starting over the first.
        if (!isLocked) StartRoutine(PlayBoosting());
        if (!m_animControl.Alive()) return;
        if (IsKraken && m_animControl.state != State.saw && !IsWhipping)
        {
            m_animControl.PlaySimpleLoop(State.swim, AnimControl.AnimID.custom0, AnimControl.AnimID.none, 0.2f, 0);
            IsDrilling = true;
        }
        else if (m_hasFastSwim && m_animControl.state == State.swim) m_animControl.PlayFastSwim();
    }

    private bool IsWhipping => WhipOfChaos.Alive() && WhipOfChaos.On;

    private void EndBoost()
    {
        StopOwnVortex();
        if (isJetPackBoosting) m_jetPack!.EnableJets(false, true);
        // EndBoost also runs in frames where no button is down, so only a shark that drills or
        // sprints is sent back to its swim. Without this test any other animation would be cut
        // off.
        if (!IsDrilling && m_animControl is not { isSprinting: true }) return;
        IsDrilling = false;
        PlaySwimIfAlive();
    }

    private void StopOwnVortex() { if (m_sharkVortex.Alive() && m_sharkVortex.suctionEnabled) m_sharkVortex.RequestDisable(); }

    /// <summary>
    /// A dead shark's last movement decides when the run goes on: nothing may cut it short. A kraken saws through the whole gold rush.
    /// </summary>
    internal void PlaySwimIfAlive()
    {
        if (!m_animControl.Alive() || isDead || changesPose) return;
        if (IsKraken && IsGoldRush && !IsWhipping) m_animControl.PlaySaw(); else m_animControl.PlaySwim(0);
    }

    /// <summary>The boost is used up, or somebody takes the shark over.</summary>
    public void StopBoost()
    {
        boostPower = 0;
        m_isBoosting = false;
        // A turn leads into the swim by itself.
        if ((m_hasFastSwim || IsDrilling) && m_animControl is not { state: State.turn }) PlaySwimIfAlive();
        // Cleared only now, because the test above still has to know whether the shark was
        // drilling.
        IsDrilling = false;
        StopOwnVortex();
        if (SteersByTouch && m_touchControls.Alive()) m_touchControls.ClearBoost(m_isRobo);
    }

    /// <summary>On the way through a portal the shark is switched off, and loses its routines.</summary>
    protected override void SwitchedOff()
    {
        // A routine that was lost can no longer lower its own lock, and with the lock left up no
        // later boost would have its sound.
        if (!Thing.IsActive) isLocked = false;
        rescueBlink.Rest(m_modelRenderers);
    }

    public IEnumerator PlayBoosting()
    {
        if (isLocked) yield break;
        isLocked = true;
        // With six surges i runs 0, 1, 2, 3, 4, 5 and then 1 again, since 5 % 5 + 1 is 1: the
        // first entry sounds once per run.
        for (var i = 0; m_isBoosting; i = i % (surges.Length - 1) + 1)
        {
            var (volume, pitch) = surges[i];
            if (App.soundPlayer.Alive()) App.soundPlayer.PlaySoundEffectAtPos(Sfx.sfx_BubblySurge, position, true, volume, pitch);
            yield return Wait.Seconds(SecondsBetweenSurges);
        }
        isLocked = false;
    }

    // ---- each frame

    private void UpdateBoost()
    {
        if (m_tapAction == TapAction.boost && !isDead) boostHint.Update();
        if (GameInput.CurrentControlMethod != ControlMethod.touch && App.gameInput.OrNone() is { } input)
        {
            var on = input.GetTapPosition();
            if (on) m_boostTouchID = GameInput.touchID;
            SetAction(on);
        }
        if (m_vortex.Alive()) m_vortex.controlPressed = m_isBoosting && !isDead;
        // Has to follow SetAction, which may just have raised the flag, and to precede
        // UpdateBoostPower, which would otherwise drain the tank of a shark that cannot sprint.
        if (m_isBeached || isDead) m_isBoosting = false;
        UpdateBoostPower();
        jetMomentum.Update();
        trails.Update(m_isBoosting && boostPower > 0);
        if (!App.LowOrMediumDevice) SetRunning(m_boostEmitter, jetpackInAdvancedMode ? velocity.Length() > 1 : m_isBoosting);
    }

    private void UpdateBoostPower()
    {
        var flies = jetpackInAdvancedMode && !m_jetPack!.IsHeroSkin;
        // While one of these holds, a boost costs nothing. The exception below is a gold rush with
        // m_isInvencibleGhost set, where the swimming boost drains all the same.
        var isFree = rescueBlink.IsOn || isInCinematic || IsGoldRush;
        if (flies && isJetPackBoosting)
        {
            if (!isFree) DrainBoost();
        }
        else if (m_isBoosting)
        {
            // With touch steering the flag alone counts as held; otherwise the touch remembered in
            // UpdateBoost must still be down, or the boost ends here without draining.
            var isHeld = SteersByTouch || App.gameInput.Alive() && App.gameInput.GetTouchPositionForID(m_boostTouchID);
            if (!isHeld) m_isBoosting = false;
            else if (!isFree || IsGoldRush && m_isInvencibleGhost) DrainBoost();
        }
        else if (!(flies && position.Y > 0 && IsTouched())) boostTank.Fill();
    }

    private void DrainBoost()
    {
        // It ends once: whoever goes on holding the button must not cut each bite short.
        if (boostPower <= 0)
        {
            m_isBoosting = false;
            return;
        }
        boostTank.Drain(isJetPackBoosting ? m_boostingJetPackConsumptionModifier : 1);
        // Reached only in the frame that empties the tank, as later ones return above.
        if (boostPower <= 0) StopBoost();
    }

    private bool IsTouched()
    {
        if (GameInput.CurrentControlMethod != ControlMethod.joystick) return m_touchControls.Alive() && m_touchControls.CurrentTouchState != TouchState.none;
        return App.gameInput.Alive() && (App.gameInput.tiltX != 0 || App.gameInput.tiltY != 0);
    }

    // ---- the ability that goes with it

    private void UpdateSpecialAbility()
    {
        if (!m_ability.Alive() || !m_animControl.Alive()) return;
        if (m_specialAbility is SpecialAbility.none or SpecialAbility.missile or SpecialAbility.alienMouth) return;
        if (m_animControl.state == State.die)
        {
            m_ability.SetAbility(false);
            return;
        }
        m_ability.SetAbility(m_isBoosting);
        if (m_specialAbility != SpecialAbility.flamethrowerMouth || isDead) return;
        var isShooting = m_animControl.state == State.shoot;
        // Acts only where flag and animation disagree, so PlayShoot is not called again in each
        // frame of a long boost.
        if (m_isBoosting && !isShooting) m_animControl.PlayShoot();
        else if (!m_isBoosting && isShooting) m_animControl.PlaySwim(0);
    }
}
