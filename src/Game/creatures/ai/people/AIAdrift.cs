/*
 * Runs a swimmer or captive as a state machine: Frame adds to the state's time, then calls the one
 * update that fits m_state. A subclass calls SetUp once its place is known, which starts it in
 * idle, and supplies UpdateIdle and UpdateEvade. The stun, lure and bite callbacks change the
 * state from outside; Hold sets up the stuns that pin it in place, and UpdateHeld ends them in
 * SetStateEvade. Cage decides much of the rest: a caged one panics on the spot, a free one makes
 * for the surface beside any boat.
 */
using TypeID = TypeAttributes.TypeID;

/// <summary>
/// What caged divers and castaways share: they keep their place facing the camera, and every stun ends in a panic.
/// </summary>
public abstract class AIAdrift : AIPerson
{
    protected const float PanicTime = 5, ShrinkBack = 1.5f;
    private const float Wriggling = 3, AtSurface = 0.1f, SurfaceSpread = 5, BesideHull = 1.5f;

    protected CageDiverAnimControl m_animControl = null!;
    protected CageDiverMovementControl m_movementControl = null!;
    /// <summary>
    /// What it shrinks from in a panic or follows when lured; Hold and OnBitten clear it.
    /// </summary>
    protected Thing? m_targetObject;
    protected Vector3 m_safePosition, m_desiredSurfacePos;
    protected bool m_atSurface;
    private Emitter? m_bubbleEmitter;
    /// <summary>
    /// The place where a stun caught it, in the world and in the cage's own space. The second lets
    /// it be carried along by a moving cage.
    /// </summary>
    private Vector3 m_stunPos, m_stunPosInCage;
    private bool m_hasSpearGun, m_isFemale;

    protected virtual Thing? Cage => null;
    protected bool IsCaged => Cage.Alive();
    protected abstract bool BlowsBubbles { get; }
    protected bool TouchesSurface => MathF.Abs(Thing.Position.Y) < AtSurface;

    protected override void Wake()
    {
        m_animControl = Get<CageDiverAnimControl>()!;
        m_movementControl = Get<CageDiverMovementControl>()!;
    }

    protected void SetUp(Vector3 safePosition)
    {
        m_safePosition = safePosition;
        m_hasSpearGun = Thing.Has<AICageDiverSpearGun>();
        m_isFemale = Get<TypeAttributes>() is { ID: TypeID.sharkCageWoman or TypeID.titanicShipwreckedFemale };
        // On weaker devices the emitter stays null, and Frame passes that null on to
        // Surroundings.Run.
        if (!App.LowOrMediumDevice)
        {
            var head = Thing.FindBelow("Bip002 Head") ?? Thing;
            m_bubbleEmitter = ParticleManager.SpawnAttached(ParticleManager.ID.bubbleStream, head, Emitter.InfiniteLife);
            Surroundings.Run(m_bubbleEmitter, false);
        }
        SetStateIdle();
    }

    protected override void Frame()
    {
        if (App.paused) return;
        m_stateTime += Clock.Delta;
        Surroundings.Run(m_bubbleEmitter, m_state == State.evade && BlowsBubbles);
        switch (m_state)
        {
            case State.idle: UpdateIdle(); break;
            case State.evade: UpdateEvade(); break;
            case State.stunned or State.laserStunned or State.frozen or State.medusaStunned or State.ignited: UpdateHeld(); break;
            case State.vortexStunned: UpdateVortexStunned(); break;
            case State.lure: if (m_targetObject.Alive()) MoveTo(m_targetObject.Position); break;
        }
        // An attack clip does not lead on to another by itself, so a finished one is followed by
        // swimming here, whatever the state.
        if (m_animControl is { state: AnimControl.State.attack, isFinished: true }) m_animControl.PlaySwim(0);
    }

    // ---- calm and panic

    protected virtual void SetMovementControlForFacingForwards(bool on)
    {
        SetPace(on);
        m_movementControl.m_rotateToMovementDirection = !on;
    }

    /// <summary>
    /// Calm is a speed of 2 with slowing from 0.1 away; in a hurry it is 5 and 0.5.
    /// </summary>
    protected void SetPace(bool isCalm) =>
        (m_movementControl.movementSpeed, m_movementControl.slowDistance) = isCalm ? (2, 0.1f) : (5, 0.5f);

    protected virtual void SetStateIdle()
    {
        // Has to be asked before Enter overwrites m_state. Coming from any other state, the clip
        // that is playing is left alone.
        if (m_state == State.evade) m_animControl.PlayIdle();
        Enter(State.idle);
        SetMovementControlForFacingForwards(true);
    }

    protected abstract void UpdateIdle();
    protected abstract void UpdateEvade();

    protected virtual void SetStateEvade(Thing? target)
    {
        Enter(State.evade);
        m_targetObject = target;
        // In a cage it keeps facing forwards even in panic; outside it turns the way it swims.
        SetMovementControlForFacingForwards(IsCaged);
        if (IsCaged) m_animControl.PlayCagePanic(); else MakeForSurface();
        if (Util.RandBool())
        {
            Surroundings.Play(m_isFemale ? Sfx.sfx_UnderwaterFemaleScream1 : Sfx.sfx_UnderwaterMaleScream1, Thing.Position);
        }
    }

    private void MakeForSurface()
    {
        m_animControl.PlaySwim(0);
        // The goal lies at height 0, up to 5 units to either side, so that several divers do not
        // all come up at one spot.
        m_desiredSurfacePos = BesideBoats(Thing.Position.WithY(0) + new Vector3(Util.RandRange(-SurfaceSpread, SurfaceSpread), 0, 0));
        m_atSurface = false;
    }

    /// <summary>Below a boat it would come up within the hull.</summary>
    private Vector3 BesideBoats(Vector3 place)
    {
        var boat = new Collider[1];
        if (Physics.Overlap(place, BesideHull, boat, GameLogic.layerBitSolidEnemy) == 0) return place;
        // The sideways part of the path is added to the gap. A diver at x = 2 making for 4 under a
        // hull from 3 to 9 gets away = 3.5 and comes up at -0.5, on the side of the hull's centre
        // where he already is.
        var (hull, away) = (boat[0].WorldBounds, BesideHull + MathF.Abs(place.X - Thing.Position.X));
        return place.WithX(Thing.Position.X < hull.Centre.X ? hull.Low.X - away : hull.High.X + away);
    }

    protected void KeepPlace(Vector3 place)
    {
        m_movementControl.MoveTowardsPoint(place, true, false);
        // One with a spear gun turns to his aim instead, and facing the camera would undo that.
        if (!m_hasSpearGun) FaceCamera();
    }

    /// <summary>
    /// With the threat at x = 0 and the place at 2 it backs off to 3.5, unless WithinReach draws it
    /// nearer.
    /// </summary>
    protected void ShrinkFrom(Thing threat, Vector3 place) => MoveTo(WithinReach(place + (place - threat.Position).Unit() * ShrinkBack));

    /// <summary>The nearest place to this one where there is room for the whole body.</summary>
    protected virtual Vector3 WithinReach(Vector3 place) => place;

    protected void MoveTo(Vector3 point) => m_movementControl.MoveTowardsPoint(point, false, false);
    protected void FaceCamera() => m_movementControl.RotateToPointInDirection3D(-Vector3.UnitZ);

    // ---- what is done to it

    protected override void OnLeft(State before) => m_animControl.SetLocalRateScale(1);

    /// <summary>
    /// The common start of the stuns that pin it. A clipRate of 3 makes it wriggle and 0 stops the
    /// clip dead; stops also takes away its speed, so that it cannot drift back to its place.
    /// </summary>
    protected void Hold(State state, float time, float clipRate, bool stops)
    {
        Enter(state, time);
        (m_targetObject, m_stunPos) = (null, Thing.Position);
        if (Cage.OrNone() is { } cage) m_stunPosInCage = cage.PointToLocal(m_stunPos);
        // OnLeft puts the rate back to 1, so the new rate is set only after the change of state.
        m_animControl.SetLocalRateScale(clipRate);
        m_movementControl.Halt();
        if (stops) m_movementControl.movementSpeed = 0;
    }

    private void UpdateHeld()
    {
        // A cage swings on, and legs or ice would hang out of it.
        if (Cage.OrNone() is { } cage) Thing.Position = m_stunPos = WithinReach(cage.PointToWorld(m_stunPosInCage));
        else MoveTo(m_stunPos);
        // Fire has no end here: an ignited one stays held until some other callback changes its
        // state.
        if (m_state == State.ignited || !IsStunOver) return;
        // Only State.stunned, which comes from a bite hold or a hit, reports its end; laser, frost
        // and medusa pass without it.
        if (m_state == State.stunned) ReportEndOfBlow();
        SetStateEvade(Shark);
    }

    public override void OnStun(Eater? eater) => Hold(State.stunned, 0, Wriggling, stops: false);
    public override void OnStunByHit(float stunTime) => Hold(State.stunned, stunTime, Wriggling, stops: stunTime > 0);
    public override void OnLaserStun(float stunTime) => Hold(State.laserStunned, stunTime, Wriggling, stops: IsCaged);
    public override void OnFreeze(float freezeTime) => Hold(State.frozen, freezeTime, 0, stops: true);
    public override void OnIgnite(float igniteTime, KillAccumulator? killAccumulator) =>
        Hold(State.ignited, 0, 0, stops: IsCaged);
    public override void OnStunEscape(Eater? eater) => SetStateEvade(Shark);

    public override void OnVortexStun()
    {
        Enter(State.vortexStunned);
        m_movementControl.movementSpeed = SuctionSpeed;
        LeavePlaneOfPlay();
        m_animControl.PlayDie(false);
    }

    private void UpdateVortexStunned()
    {
        // Set again on each frame, so that a changing SuctionSpeed takes effect during the pull.
        m_movementControl.movementSpeed = SuctionSpeed;
        m_movementControl.MoveTowardsPoint(SuctionPoint(0), true, false);
    }

    public override void OnLured(Thing? target, bool on)
    {
        // Letting go of the lure leads straight to panic, and SetStateEvade restores the speed
        // that the lure had changed.
        if (!on) { SetStateEvade(Shark); return; }
        Enter(State.lure);
        m_targetObject = target;
        if (App.sharkStats.Alive()) m_movementControl.movementSpeed = App.sharkStats.sharkSpeed / 2;
    }

    public override void OnBitten(Eater? eater, KillAccumulator? killAccumulator)
    {
        // Frame has no case for State.die, so from here on none of its updates moves the body.
        Enter(State.die);
        m_targetObject = null;
    }
}
