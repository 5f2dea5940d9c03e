using Player = ZELK.Player;

/// <summary>
/// Moves the player's shark. It answers at once in the water, falls with weight in the air, and knows beaches, boards, jets and
/// bites that throw it about.
/// </summary>
[FrameOrder(-40)]
public sealed class PlayerMovementControl : MovementControl
{
    private const float SkateboardGravityScale = 5, CrawlShare = 0.33f, SlideShare = 1.5f;
    private const int FramesOfFlop = 5;
    private const float HighestFlop = 1.5f, StandsFirmly = 10;
    private const float RestingTurn = 0.5f, Drifts = 1, Still = 0.01f;
    private const float SecondsAhead = 0.45f, HighLeap = 2, TipsOver = 60, StraightBack = 150;
    private const float OffPlane = 0.01f, FastSwimFrom = 15, FastSwimTo = 25;
    private static readonly Vector3 tumble = new(15, 15, 15);

    /// <summary>It walks on land; standing up takes a moment.</summary>
    [Stored] public bool m_canWalk, m_walkStandUp;
    [Stored] public float m_walkSpeedMultiplier = 0.75f;

    /// <summary>How far it must want to turn, and how fast it must be, for a turn clip.</summary>
    [Stored] public float m_turnAnimRotThreshold = 150, m_turnAnimMinSpeedThreshold;

    private Player? m_player;
    private int framesOffGround = FramesOfFlop + 1;

    /// <summary>As many frames it has moved since it lay on the ground.</summary>
    private int framesAdrift = FramesOfFlop + 1;

    public bool turnAnimEnabled { get; set; } = true;
    public bool beached { get; set; }
    public bool beachedOnLand { get; set; }
    public bool canSlideOnLand { get; set; }

    /// <summary>The side that it faces, also when it lies still.</summary>
    public bool HeadsLeft { get; private set; }

    /// <summary>How it lies on the ground below it.</summary>
    public Quaternion beachFixRot { get; set; } = Quaternion.Identity;

    /// <summary>Where to look when not along the way.</summary>
    public Vector3 desiredMoveDir { get; set; }
    public bool overrideDesiredMoveDir { get; set; }

    protected override void FirstFrame()
    {
        m_player = Get<Player>();
        m_animControl = Get<AnimControl>();
        BeginAtSurface();
    }

    protected override void Frame()
    {
        if (App.paused || !m_player.Alive()) return;
        if (m_player.isBoosting || m_player.isRobo) m_breachLock = false;
        FollowSurface();
        if (m_animControl.Alive() && m_animControl.state == AnimControl.State.swim && m_animControl.hasFastSwim)
        {
            m_animControl.SetFastSwimBlend(Util.Remap(m_setMovementVelocity.Length(), FastSwimFrom, FastSwimTo, 0, 1));
        }
    }

    public override void ApplyUpdate()
    {
        if (!HasFreeBody(out var body) || !m_player.Alive()) return;
        var place = m_transform.Position;
        if (MathF.Abs(place.Z) > OffPlane) m_transform.Position = place.WithZ(0);
        if (m_setMovementVelocity.X == 0 && beached && m_canWalk && !m_player.isSkateBoardInUse && !m_player.isJetPackBoosting)
        {
            m_setMovementVelocity = Vector3.Zero;
            // Whoever came down on the nose gets up first. The other way round it stands as firmly.
            var off = AngleBetween(m_transform.Rotation, beachFixRot);
            if (MathF.Min(off, AngleBetween(m_transform.Rotation, beachFixRot * Maths.About(Vector3.UnitY, 180))) < StandsFirmly)
                m_setAngularVelocity = Vector3.Zero;
        }
        if (!m_alwaysFacingRight) body.AngularVelocity = m_setAngularVelocity;
        body.Velocity = m_setMovementVelocity;
        m_waterCurrentVelocity = Vector3.Zero;
    }

    /// <summary>It was put somewhere else, and lies on no ground there.</summary>
    public void LeaveGround() => framesOffGround = framesAdrift = FramesOfFlop + 1;

    // ---- the movement of a frame

    public override void MoveTowardsVelocity(Vector3 desiredVelocity, bool snap, bool reverse)
    {
        if (!HasFreeBody(out var body) || !m_player.Alive()) return;
        if (m_player.donutFloat is { hasBeenBitten: true } ring)
        {
            m_setMovementVelocity = ring.CurrentSpeed;
            m_setAngularVelocity = tumble;
            return;
        }
        var jets = m_player.isJetPackBoosting;
        var rolls = canSlideOnLand && m_player.isSkateBoardInUse;
        var desired = OnGround(desiredVelocity + m_waterCurrentVelocity, jets);
        if (rolls && !jets && !beached && desired.Y > 0) desired = new Vector3(desired.X, desired.Y * 0.5f, 0);
        var facing = desired;
        var v = LieHeavily(body.Velocity);
        var before = v;
        var airborne = IsAirborne;
        if (airborne && !jets)
        {
            var gravity = rolls && !beached ? SkateboardGravityScale : NormalGravityScale;
            v += Physics.Gravity * (gravity * m_player.GravityScale * Clock.Delta);
            desired.Y = v.Y;
        }
        var keepsFacing = m_collReactBlend > 0;
        keepsFacing |= HoldBelowSurface(before.Y, ref desired);
        if (snap) v = desired;
        else
        {
            var rate = airborne && !beached || m_smoothVelocityChange ? RateInAir : RateInWater;
            if (jets) rate *= Util.Remap(desired.Length(), 25, 60, 1, 2);
            Approach(ref v, desired, rate);
        }
        KeepBelowCeiling(ref v);
        m_setMovementVelocity = v;
        UpdateRotation(keepsFacing, facing, v, reverse, snap);
        // A push moves the shark, but never turns it.
        if (JoltShare > 0) m_setMovementVelocity = Maths.Lerp(m_setMovementVelocity, m_collReactVel, JoltShare);
    }

    /// <summary>A long body that turns over on uneven ground would throw itself high into the air.</summary>
    private Vector3 LieHeavily(Vector3 v)
    {
        framesOffGround = beached ? 0 : framesOffGround + 1;
        if (beached) framesAdrift = 0;
        else if (v.LengthSquared() > Still) framesAdrift++;
        return LiesOnGround && v.Y > HighestFlop ? v.WithY(HighestFlop) : v;
    }

    /// <summary>Also while it hops: or it would turn its nose down each time, and end up standing on it.</summary>
    private bool LiesOnGround => framesOffGround <= FramesOfFlop;

    /// <summary>On land walkers follow the slope, boards and ghosts slide, and all others crawl. Giants care for nothing.</summary>
    private Vector3 OnGround(Vector3 desired, bool jets)
    {
        if (!beached || !beachedOnLand) return desired;
        if (m_canWalk) return jets || m_player!.isSkateBoardInUse ? desired : Align(desired, m_player.beachNormal);
        if (canSlideOnLand) return desired * SlideShare;
        return m_player!.IsMegaShark && !jets ? desired : desired * CrawlShare;
    }

    /// <summary>The same length along a slope.</summary>
    public static Vector3 Align(Vector3 vector, Vector3 normal) =>
        -Vector3.Cross(normal, Vector3.Cross(normal, vector)).Unit() * vector.Length();

    // ---- which way it faces

    /// <summary>A dead shark begins to turn about.</summary>
    public void SetInitialDeathRot() => m_setAngularVelocity = new Vector3(0, 2, 0);

    public override void UpdateRotation(bool useFixVel, Vector3 fixVel, Vector3 vel, bool reverse, bool snap)
    {
        if (m_player!.isDead)
        {
            var spin = m_setAngularVelocity.Length();
            if (spin > 0) m_setAngularVelocity = m_setAngularVelocity.Unit() * MathF.Max(0, spin - 0.5f * Clock.StepSeconds);
            return;
        }
        if (!m_rotateToMovementDirection) return;
        var direction = overrideDesiredMoveDir ? desiredMoveDir : useFixVel ? fixVel : vel;
        RotateToPointInDirection(reverse ? -direction : direction, snap);
    }

    public override void RotateToPointInDirection(Vector3 dir, bool snap)
    {
        if (dir.LengthSquared() < 0.01f)
        {
            ComeToRest();
            m_player!.CheckStruggleEscape(0, 0);
            return;
        }
        if (MathF.Abs(dir.X) > Drifts) HeadsLeft = dir.X < 0;
        var speed = m_setMovementVelocity.Length();
        var heading = Util.ToAngleDegreesXY(dir);
        var aim = IsAirborne && !m_player!.isJetPackFlying ? AimInLeap(dir) : heading;
        var target = WithTurnClip(LiesOnGround ? beachFixRot : Pose(aim, aim));
        CheckRequestTurnAnim(speed, heading, TurnTowards(target, m_rotBlendSpeed * HowFreely(speed), speed));
        m_player!.CheckStruggleEscape(speed, heading);
    }

    /// <summary>Slow bodies do not turn on the spot, and in the air nothing helps to turn but the body's own swing.</summary>
    private float HowFreely(float speed)
    {
        if (LiesOnGround) return 1;
        if (IsAirborne && !m_player!.isJetPackFlying && !m_player.IsRuroru && !m_player.IsVudivuzed) return 0.2f;
        return m_rotateLimitedAtLowSpeed ? Maths.Clamp01(speed - 1) : 1;
    }

    /// <summary>
    /// In a leap it looks ahead along its arc, so that it comes down on the nose. It tips over to the side, never towards the player.
    /// </summary>
    private float AimInLeap(Vector3 dir)
    {
        dir += Physics.Gravity * (NormalGravityScale * SecondsAhead * Maths.Clamp01(Height / HighLeap));
        var nose = IsTurnedByClip ? -m_transform.Right : m_transform.Right;
        var from = Util.ToAngleDegreesXY(nose);
        var turn = Util.FixAnglePlusMinusDegrees(Util.ToAngleDegreesXY(dir) - from);
        // Straight up and down again: over the side to which it swam.
        if (MathF.Abs(turn) > StraightBack) turn = nose.Y > 0 == HeadsLeft ? TipsOver : -TipsOver;
        return from + Math.Clamp(turn, -TipsOver, TipsOver);
    }

    /// <summary>
    /// A short tap of a key is a whole turn: nobody may hang in the water with the tail to the player. At rest it also lies level, or along
    /// the ground where it touched it: level, it would push itself off there, sink back, and begin again.
    /// </summary>
    private void ComeToRest()
    {
        m_setAngularVelocity = Vector3.Zero;
        // Who rests no longer asks for a turn, or the clip would begin again and again.
        m_requestStartTurn = false;
        if (IsAirborne || LiesOnGround && m_canWalk) return;
        var isAground = framesAdrift <= FramesOfFlop && !m_canWalk;
        var heading = isAground ? Util.ToAngleDegreesXY(Vector3.Transform(Vector3.UnitX, beachFixRot)) : HeadsLeft ? 180 : 0;
        TurnTowards(WithTurnClip(Pose(heading, heading)), m_rotBlendSpeed * RestingTurn, 1);
    }

    public override void CheckRequestTurnAnim(float linearSpeed, float desiredPitch, float deltaAng)
    {
        if (AreaTransitionManager.Instance is { currentArea: AreaTransitionManager.Area.Hyperspace }) return;
        m_requestStartTurn = turnAnimEnabled && m_animControl.Alive() && m_animControl.hasTurn && linearSpeed >= m_turnAnimMinSpeedThreshold
            && m_animControl.state == AnimControl.State.swim && deltaAng > m_turnAnimRotThreshold;
        if (!m_requestStartTurn) return;
        var pitch = MathF.Abs(desiredPitch);
        var isSteep = MathF.Min(pitch, 180 - pitch) > 45;
        m_requestTurnType = isSteep && m_animControl!.hasVerticalTurn && !m_player!.isSkateBoardInUse
            ? AnimControl.TurnType.vertical : AnimControl.TurnType.horizontal;
    }

    // ---- pushes from outside

    protected override void ContactStays(Contact contact)
    {
        BounceOnRing(contact);
        CheckBounce(contact);
    }

    public override void CheckJoltCollision(Contact collInfo)
    {
        if (canSlideOnLand || m_canWalk || !m_player.Alive() || m_player.isDead || PushesAside(collInfo)) return;
        base.CheckJoltCollision(collInfo);
    }

    /// <summary>A ball that rolls before a stranded shark must not throw it back from the water again and again.</summary>
    private bool PushesAside(Contact contact) => LiesOnGround && beachedOnLand && contact.OtherBody is { Kinematic: false };

    /// <summary>Off all but a floor on which it rests, be it in the water or on land: or it would never get away from there.</summary>
    private void BounceOnRing(Contact contact)
    {
        if (!m_player.Alive() || m_player.donutFloat is not { } ring || m_canWalk || contact.Other.Layer != GameLayers.Default) return;
        if ((contact.Point.Y <= -1 || LiesOnGround) && contact.Normal.Y > 0.5f) return;
        var away = Vector3.Reflect(-contact.RelativeVelocity, contact.Normal);
        // Who is on his way off would be turned back, and hang there.
        if (Vector3.Dot(away, contact.Normal) <= 0) return;
        if (Util.Rand01() < ring.m_bounceQuipChance) Say("IG_TEXTPULSE_DONUT_FLOAT", isOfWater: false);
        m_collReactVel = away * ring.m_bounciness;
        m_collReactBlend = 0.9f;
    }

    protected override void FeelCurrent() { if (m_player is { isDead: false }) Say("IG_TEXTPULSE_UNDERWATER", isOfWater: true); }

    private static void Say(string key, bool isOfWater)
    {
        if (GameLogic.Messages.OrNone() is not { } messages) return;
        messages.Say(ScreenMessage.EPresetStyle.Info, key,
            isOfWater ? messages.m_waterColor : messages.m_defaultColor, isOfWater ? messages.m_waterMaterial : messages.m_defaultMaterial);
    }
}
