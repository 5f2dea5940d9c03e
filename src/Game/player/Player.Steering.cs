/*
 * Turns the player's input into one velocity per frame and hands it to the movement control. Frame
 * calls UpdateMovementControl after boost and beaching have been worked out, since the speed and
 * the way depend on both. It first keeps the logbook, then GetSpeed multiplies the factors in
 * force, and Swim bends the steered velocity step by step for walking, jets, board, death, frost
 * and hyperspace. The order of those steps matters, because later ones overwrite or scale what
 * earlier ones left.
 */
using State = AnimControl.State;

namespace ZELK;

/// <summary>From the hand to the water: how fast the shark swims, and where to.</summary>
public partial class Player
{
    private const float MarginInHyperspace = 2.5f, HighForGliding = 5;
    private const float WalkBlend = 0.2f;

    private readonly Drops drops;

    public void UpdateMovementControl()
    {
        // Past this check the movement control is there, which is what the helpers below rely on
        // when they use it with "!".
        if (Clock.Delta <= 0 || !m_movementControl.Alive()) return;
        if (!m_sharkCanMove)
        {
            m_movementControl.MoveTowardsVelocity(Vector3.Zero, false, false);
            return;
        }
        // Comes before the cinematic branch, so the way through a portal is counted as well.
        logbook.CountWay();
        if (cinematicState != CinematicState.none)
        {
            UpdateCinematicMovement();
            return;
        }
        // Once the shark has been at or below 0 this stays false, however high it leaps later. So
        // the drop into the sea is not taken for a jump.
        m_isFallingFromSky = m_isFallingFromSky && position.Y > 0;
        if (!m_isFallingFromSky) CountJump();
        RememberSafePlace();
        CheckDisableTurnAnims();
        Swim(GetSpeed());
    }

    // ---- what the run counts

    private readonly Logbook logbook;
    private readonly WayOut wayOut;

    /// <summary>Where a revived shark is put back.</summary>
    public Vector3 lastGoodPosition { get => logbook.LastGood; set => logbook.LastGood = value; }

    public Vector3 LastUnderwaterPosition { get => logbook.LastUnderwater; set => logbook.LastUnderwater = value; }
    public float LastFrameMoveDelta { get => logbook.LastStep; set => logbook.LastStep = value; }

    private void CountJump()
    {
        // The cast drops the fraction: 12.9 counts as 12, which beats a stored 11 but not a stored
        // 12.
        var height = (int)position.Y;
        if (App.gameStats is { } stats && height > stats.GetStat(GameStats.StatsType.highestJump)) stats.SetStat(GameStats.StatsType.highestJump, height);
    }

    private void RememberSafePlace()
    {
        var areas = AreaTransitionManager.Instance;
        // Without a manager neither pattern matches, so only being stranded can make the place
        // unsafe.
        var isOnTheWay = areas is { currentTransition: not null } or { currentArea: AreaTransitionManager.Area.Arctic };
        var isStranded = m_isBeached && m_jetPackBoostMomentum <= 0 && !isSkateBoardInUse && !IsGhostShark && !IsDino;
        logbook.RememberPlace(isSafe: !isOnTheWay && !isStranded);
    }

    internal static AreaTransitionManager.Area CurrentArea =>
        AreaTransitionManager.Instance is { } areas ? areas.currentArea : AreaTransitionManager.Area.MainMap;
    private static bool IsInHyperspace => CurrentArea == AreaTransitionManager.Area.Hyperspace;

    public bool isMoving() => logbook.HasMoved;

    // ---- speed

    public float GetSpeed()
    {
        var speed = m_baseSpeed * m_speedModifier;
        // Boosting alone is enough; otherwise all the jet conditions must hold together. The
        // factors multiply: base 10 with a boost of 2 gives 20, a shock of 0.5 makes it 10, and
        // the world's edge 2.5.
        if (m_isBoosting || m_jetPack is { AdvancedFlightMode: true, IsHeroSkin: false } && m_jetPack.Alive())
        {
            speed *= isJetPackBoosting ? m_boostingJetPackSpeedModifier : BoostFactor;
            speed *= DashFactor;
        }
        if (IsGoldRush) speed *= rush.SpeedMultiplier;
        if (ShockStackingDamage.IsUnderAttack) speed *= m_shockedSpeedMultiplier;
        // PhysicsStep clears the flag, so the slowness lasts only while the contact is reported
        // again.
        if (m_isTouchingWorldBounds) speed *= 0.25f;
        return speed;
    }

    public float GetMaxSpeedAvailable() => m_baseSpeed * m_speedModifier * BoostFactor * DashFactor;

    private float BoostFactor => hasJetPack ? m_boostingJetPackUnderWaterSpeedModifier : m_boostingSpeedModifier;
    private float DashFactor => m_specialAbility == SpecialAbility.Dash && m_ability.Alive() && m_ability is DashAbility dash ? dash.Speed : 1;

    // ---- where to

    private void Swim(float speed)
    {
        var way = ReadSteering(speed, out var isActive);
        if (IsInHyperspace) way.X = speed;
        // On land any sideways pull means full speed and the vertical part is dropped: at speed
        // 10, (-0.3, 4) becomes (-10, 0).
        if (CanWalk && m_isBeached && way.X != 0) way = new Vector2(speed * MathF.Sign(way.X), 0);
        // Despite its name this tells of vertical steering. It is read after the walking step,
        // which has already set Y to 0.
        m_controllerIsPressedForward = way.Y != 0;
        // Once the boost ends, its momentum still stretches X and fades evenly: with a modifier of
        // 3, momentum 1 gives a factor of 3, 0.5 gives 2 and 0 gives 1.
        if (!jetpackInAdvancedMode)
        {
            if (isJetPackBoosting) way.Y *= speed * 0.5f;
            else if (m_jetPackBoostMomentum > 0) way.X *= (m_boostingJetPackSpeedModifier - 1) * m_jetPackBoostMomentum + 1;
        }
        var v = way.XY0();
        if (m_isBeached && CanWalk && !isDead) Walk(v.X);
        else if (stoodStill)
        {
            // Whoever was washed off the beach did not walk away from it.
            stoodStill = false;
            // Walk switched this off when the shark stood, and is not called in the water, so it
            // would stay off.
            ActivateSnakeMovement(true);
        }
        if (isSkateBoardInUse) v = RollOn(v, isActive);
        if (m_isRobo && m_robosharkPropellor.Alive())
        {
            m_robosharkPropellor.LocalRotation *= Maths.About(Vector3.UnitX, 2 * v.Length());
        }
        TellBeach();
        drops.Update();
        // Replaces steering and rolling alike, so it must follow both.
        if (isDead) v = new Vector3(0, -m_deathSinkSpeed, 0);
        // Takes the velocity before frost slows it, so the pose follows what the shark wants.
        LookAhead(v);
        v *= frost.Pace;
        // Set after frost and sinking, so neither slows the way forward.
        if (IsInHyperspace) v.X = StayInView(speed);
        m_movementControl!.m_alwaysFacingRight = IsInHyperspace;
        m_movementControl.m_rotateToMovementDirection = true;
        m_movementControl.MoveTowardsVelocity(v, false, false);
    }

    /// <summary>The velocity the player wants, and whether he wants anything.</summary>
    private Vector2 ReadSteering(float speed, out bool isActive)
    {
        isActive = false;
        if (App.gameInput.OrNone() is not { } input) return Vector2.Zero;
        var tilt = new Vector2(input.tiltX, input.tiltY);
        isActive = tilt != Vector2.Zero;
        switch (GameInput.CurrentControlMethod)
        {
            case ControlMethod.mouse:
                isActive = tilt.X != 0 && tilt.Y != 0;
                return tilt * speed * input.mouseSpeedDampen;
            case ControlMethod.touch:
            // In the browser no tilt means steering by pointer; any tilt falls through to the next
            // case and counts as keys.
            case ControlMethod.webgl when tilt == Vector2.Zero:
                return ReadTouch(speed, out isActive);
            case ControlMethod.webgl:
                // Keys take over for good: the shark must not glide back to an old click afterwards.
                if (m_touchControls is { CurrentTouchState: TouchState.none } finger && finger.Alive()) finger.ReleaseTouch(true);
                break;
        }
        return tilt * speed;
    }

    private Vector2 ReadTouch(float speed, out bool isActive)
    {
        isActive = false;
        if (!m_touchControls.Alive()) return Vector2.Zero;
        // Must run before SharkDesiredVel is read. That velocity is returned even with no finger
        // down; isActive alone tells RollOn whether someone steers.
        m_touchControls.CalcSharkDesiredVelocity(speed, jetpackInAdvancedMode && isJetPackBoosting && position.Y > HighForGliding);
        isActive = m_touchControls.CurrentTouchState is TouchState.held or TouchState.pressed;
        return m_touchControls.SharkDesiredVel;
    }

    /// <summary>A board goes on rolling by itself when nobody steers.</summary>
    private Vector3 RollOn(Vector3 v, bool isActive)
    {
        // While someone steers, the velocity is stored as the board's momentum. Let go at (8, 0)
        // and the stored 8 is added to a steering of zero, so the board keeps its pace.
        var steers = PlatformUtils.Instance.IsConsole ? v.Length() > 0 : isActive || isJetPackBoosting;
        if (!steers) return v + m_objSkateboard!.angularMomentum;
        m_objSkateboard!.angularMomentum = v;
        return v;
    }

    private void TellBeach()
    {
        m_movementControl!.beached = m_isBeached;
        if (m_isBeached)
        {
            m_movementControl.beachedOnLand = footing.IsOnLand;
            m_movementControl.canSlideOnLand = hasSkateBoard || IsGhostShark;
            m_movementControl.beachFixRot = footing.Pose;
        }
    }

    internal static void SetRunning(Emitter? emitter, bool on)
    {
        // When isPaused equals "on", the emitter is in the wrong state; otherwise there is nothing
        // to do.
        if (!emitter.Alive() || emitter.isPaused != on) return;
        if (on) emitter.UnPause(); else emitter.Pause();
    }

    /// <summary>With jets on its back the shark stands steeper in the air, and trembles.</summary>
    private void LookAhead(Vector3 v)
    {
        var looks = m_jetPackBoostMomentum > 0 && !jetpackInAdvancedMode;
        m_movementControl!.overrideDesiredMoveDir = looks;
        if (!looks) return;
        // Changes only where the shark looks, not where it goes: (10, 0) looks towards (10, 5),
        // about 27 degrees up.
        var ahead = v + new Vector3(0, MathF.Abs(v.X) * 0.5f, 0);
        if (isJetPackBoosting) ahead += Util.RandInsideUnitCircle() * (v.Length() * 0.2f);
        m_movementControl.desiredMoveDir = ahead;
    }

    private float StayInView(float speed)
    {
        if (GameLogic.gameCamera is { } camera)
        {
            var view = camera.ScreenWorldBounds;
            var place = position;
            var low = view.y0 + MarginInHyperspace;
            // Clamp throws if its upper bound is below the lower. In a view from 0 to 4 the bounds
            // would be 2.5 and 1.5, so the upper one is raised and the shark held at 2.5.
            m_transform.Position = place.WithY(Math.Clamp(place.Y, low, MathF.Max(low, view.y1 - MarginInHyperspace)));
        }
        return speed;
    }

    // ---- on foot

    private void Walk(float x)
    {
        if (!m_animControl.Alive() || IsZadirevo) return;
        var stands = x == 0;
        var state = m_animControl.state;
        if (IsVizizader || IsVizizaderEvolved)
        {
            // These sharks have standing clips of their own and return early, so their snake
            // movement and stoodStill stay untouched.
            if (state == State.beached) Loop(state, stands ? AnimControl.AnimID.custom2 : AnimControl.AnimID.beached);
            else if (state == State.shoot) Loop(state, stands ? AnimControl.AnimID.custom3 : AnimControl.AnimID.custom1);
            return;
        }
        if (stands && state == State.shoot && (IsVudivuzed || IsAbysvaderEdulved)) Loop(state, AnimControl.AnimID.custom3);
        if (state != State.beached) return;
        if (stands) m_animControl.PauseWalk(); else m_animControl.UnPauseWalk();
        ActivateSnakeMovement(!stands);
        // Tells Swim that the snake movement is off and has to be switched on again.
        stoodStill = stands;
        if (m_animControl.IsAnimAvailable(AnimControl.AnimID.idle)) Loop(state, stands ? AnimControl.AnimID.idle : AnimControl.AnimID.beached);
    }

    private void Loop(State state, AnimControl.AnimID clip) => m_animControl!.PlaySimpleLoop(state, clip, AnimControl.AnimID.none, WalkBlend, 0);

    // ---- for others

    /// <summary>Stands still at once; the way to here does not count.</summary>
    public void ResetVelocity()
    {
        if (m_movementControl.Alive()) m_movementControl.MoveTowardsVelocity(Vector3.Zero, true, false);
        if (m_touchControls.Alive()) m_touchControls.ReleaseTouch(false);
        logbook.Skip();
    }

    public void ActivateSnakeMovement(bool on)
    {
        // Writes only on a change, so Walk can call it every frame.
        if (m_snakeMovement.Alive() && m_snakeMovement.On != on) m_snakeMovement.On = on;
    }
}
