/// <summary>What small and giant crabs share: two claws, and feet that feel the slope.</summary>
public abstract class AIClawed : AI
{
    [Stored] public float m_attackDamage = 10;

    /// <summary>How far beyond its own radius it notices the shark.</summary>
    [Stored] public float m_seeVictimRange = 2;

    /// <summary>
    /// Both bones are looked up once, in the first frame. A hand that isn't there later gives the
    /// crab's own position.
    /// </summary>
    [Stored] public string m_boneNameLeftHand = "", m_boneNameRightHand = "";

    /// <summary>Half the edge of the cube with which a claw hits.</summary>
    [Stored] public float m_damagePointRadius = 0.5f;

    /// <summary>
    /// Degrees from level; FirstFrame turns it into the cosine that IsTooSteep compares with.
    /// </summary>
    [Stored] public float m_maxSlope = 20, m_damagePlayerJoltSpeed = 1;

    protected Body m_rigidbody = null!;
    protected CrabAnimControl m_animControl = null!;
    protected CrabMovementControl m_movementControl = null!;
    protected float m_stateTime, m_homeX;
    private Thing? m_leftHand, m_rightHand;
    private float m_maxSlopeDot;

    protected bool IsFalling => m_movementControl.groundState == CrabMovementControl.GroundState.fall;
    protected bool IsOnCeiling => m_movementControl.groundState == CrabMovementControl.GroundState.ceiling;
    protected float WalkSpeed => IsFalling ? 0 : m_rigidbody.Velocity.X;

    /// <summary>
    /// A subclass must call this before its own set-up, which uses the controls and m_homeX.
    /// </summary>
    protected override void FirstFrame()
    {
        m_rigidbody = Get<Body>()!;
        m_animControl = Get<CrabAnimControl>()!;
        m_movementControl = Get<CrabMovementControl>()!;
        (m_leftHand, m_rightHand) = (Thing.FindBelow(m_boneNameLeftHand), Thing.FindBelow(m_boneNameRightHand));
        m_homeX = Thing.Position.X;
        m_maxSlopeDot = MathF.Cos(m_maxSlope * Maths.ToRadians);
        Spawner.CheckOverrideAttackDamage(Thing, ref m_attackDamage);
    }

    protected Vector3 ClawPosition(bool rightHand) => ((rightHand ? m_rightHand : m_leftHand).OrNone() ?? Thing).Position;

    /// <summary>
    /// Measures from the crab's position to the shark's bounds, not to its centre: with radius 1
    /// and range 2 the bounds must come within 3. False when there is no player.
    /// </summary>
    protected bool IsSharkWithin(float range) => GameLogic.player is { CachedCollider: { } body }
        && MathF.Sqrt(body.WorldBounds.DistanceSquared(Thing.Position)) <= m_movementControl.radius + range;

    /// <summary>
    /// Compares boxes, not exact shapes. True only when there is a player, which callers rely on
    /// when they use GameLogic.player next.
    /// </summary>
    protected bool TouchesShark(Vector3 claw) => GameLogic.player is { CachedCollider: { } body }
        && Bounds.Around(claw, new Vector3(m_damagePointRadius)).Overlaps(body.WorldBounds);

    /// <summary>
    /// On a ceiling the normal points down, so its sign is turned. With a limit of 20 degrees the
    /// cosine is about 0.94: a slope of 30 gives 0.87 and is too steep.
    /// </summary>
    protected bool IsTooSteep(Vector3 normal) => (IsOnCeiling ? -normal.Y : normal.Y) < m_maxSlopeDot;

    protected void FollowGentleSlope(Contact contact)
    {
        var sum = Vector3.Zero;
        foreach (var point in contact.Points)
        {
            // One steep point is enough to leave the slope normal as it was, so a wall never tilts
            // the crab.
            if (IsTooSteep(point.Normal)) return;
            sum += point.Normal;
        }
        m_movementControl.SetCollisionSlopeNormal(sum.Unit());
    }
}
