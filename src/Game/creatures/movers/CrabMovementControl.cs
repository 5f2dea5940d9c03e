/// <summary>Crabs walk on floors and under ceilings; without either they fall until they find a floor.</summary>
public class CrabMovementControl : MovementControl
{
    public enum GroundState { floor, ceiling, fall }

    private const float SnapShare = 1.3f, TurnRate = 150, GentleTurn = 15, RayFan = 90;
    private const int RaysOfGiant = 7;

    private float m_radius, m_snapRadius;
    private Quaternion m_desiredRot = Quaternion.Identity;
    private GroundState m_groundState = GroundState.fall;
    private bool m_gotCollisionSlope;
    private Vector3 m_collisionSlopeNormal;
    private bool m_isGiant;
    private Vector3 m_groundPos;
    private float m_scale = 1;
    private bool m_vortexStunned;

    public float radius => m_radius;
    public GroundState groundState => m_groundState;

    protected override void FirstFrame()
    {
        RefreshCollisionRadius();
        m_isGiant = Thing.Has<AIGiantCrab>();
        // Comes last, since standing on the ground needs the radius measured above.
        InitGroundState();
    }

    /// <summary>After a change of size.</summary>
    public void RefreshCollisionRadius()
    {
        m_scale = m_transform.LocalScale.X;
        // Without a sphere collider the radius is 0, and so is the reach of the rays that look for
        // ground.
        m_radius = (Get<SphereCollider>() is { } ball ? ball.Radius : 0) * m_scale;
        m_snapRadius = SnapShare * m_radius;
    }

    // ---- finding ground

    public void InitGroundState()
    {
        var at = m_transform.Position;
        var hasFloor = Physics.Ray(at, -Vector3.UnitY, out var floor, layers: GameLogic.layerBitDefault, triggers: false);
        var hasCeiling = Physics.Ray(at, Vector3.UnitY, out var ceiling, layers: GameLogic.layerBitDefault, triggers: false);
        // The nearer surface wins, and a tie goes to the floor: with the floor 3 below and the
        // ceiling 2 above, the crab starts on the ceiling.
        if (hasFloor && (!hasCeiling || floor.Distance <= ceiling.Distance))
        {
            StandAt(GroundState.floor, floor.Point.Y + m_radius, floor.Normal);
        }
        else if (hasCeiling) StandAt(GroundState.ceiling, ceiling.Point.Y - m_radius, ceiling.Normal);
        else StandAt(GroundState.fall, at.Y, Vector3.UnitY);
    }

    private void StandAt(GroundState state, float height, Vector3 normal)
    {
        m_groundState = state;
        // Position and rotation jump at once here, whereas later turns go through TurnToGround.
        m_transform.Teleport(m_transform.Position.WithY(height), m_desiredRot = RotationOf(normal));
    }

    /// <summary>
    /// Turns the crab's up axis onto the normal, about Z only. A normal of (0, 1) gives 0 degrees,
    /// (-0.7, 0.7) gives 45, and a ceiling's (0, -1) gives half a turn.
    /// </summary>
    private static Quaternion RotationOf(Vector3 normal) =>
        Maths.About(Vector3.UnitZ, MathF.Atan2(-normal.X, normal.Y) * Maths.ToDegrees);

    public void GetRotationFromNormal(ref Quaternion rot, Vector3 normal) => rot = RotationOf(normal);

    /// <summary>It has run into a slope, and turns to it.</summary>
    public void SetCollisionSlopeNormal(Vector3 normal)
    {
        m_gotCollisionSlope = true;
        m_collisionSlopeNormal = normal;
    }

    protected override void Frame() => UpdateGroundState();

    public void UpdateGroundState()
    {
        if (App.paused || m_vortexStunned || Clock.Delta <= 0) return;
        // Starting from the present rotation means that a frame with neither ground nor slope
        // turns nothing.
        m_desiredRot = m_transform.Rotation;
        var hangs = m_groundState == GroundState.ceiling;
        // A hanging crab feels twice as far: with a radius of 1 that is 2.6 instead of 1.3. A
        // falling one looks downwards, so it can land on floors only. The first frame without
        // ground just changes the state, and gravity begins on the next.
        var reach = hangs ? 2 * m_snapRadius : m_snapRadius;
        var rays = m_isGiant ? RaysOfGiant : 1;
        if (MultiRaycast(m_transform.Position, !hangs, rays, RayFan, out var hit, reach, GameLogic.layerBitDefault))
        {
            SnapToRayHit(hit, false);
            if (!hangs) m_groundState = GroundState.floor;
        }
        else if (m_groundState != GroundState.fall) m_groundState = GroundState.fall;
        else if (m_rigidbody.Alive()) m_rigidbody.AddAcceleration(Physics.Gravity);
        // Overrides the normal found by the ray, but for this frame only: the flag is cleared
        // next, so the slope must be reported again to go on counting.
        if (m_gotCollisionSlope) m_desiredRot = RotationOf(m_collisionSlopeNormal);
        m_gotCollisionSlope = false;
        TurnToGround();
    }

    private void TurnToGround()
    {
        var angle = AngleBetween(m_transform.Rotation, m_desiredRot);
        // Below 15 degrees the rate shrinks with the angle, so the turn eases out: 7.5 degrees
        // left gives 75 degrees a second instead of 150.
        var rate = angle < GentleTurn ? angle / GentleTurn * TurnRate : TurnRate;
        // A giant turns only as it moves: at a speed of 0.5 it has half the rate, and at rest
        // none.
        if (m_isGiant && m_rigidbody.Alive()) rate *= MathF.Min(1, m_rigidbody.Velocity.Length());
        if (rate > 0 && angle > 0)
        {
            // Converts degrees a second into a share of the remaining angle: 30 degrees left at
            // 150 a second over 0.02 s is 3 degrees, a share of 0.1.
            m_transform.Rotation = Maths.Slerp(m_transform.Rotation, m_desiredRot, Clock.Delta * rate / angle);
        }
    }

    /// <summary>Feels for the nearest ground, for large bodies with a fan of rays.</summary>
    public bool MultiRaycast(Vector3 pos, bool floor, int numRays, float angleRange, out Hit rh, float dist, int layerMask)
    {
        var up = floor ? -1 : 1;
        // A single ray leaves m_groundPos alone, which only giants read.
        if (numRays <= 1) return Physics.Ray(pos, new Vector3(0, up, 0), out rh, dist, layerMask, triggers: false);
        rh = default;
        var found = false;
        for (var i = 0; i < numRays; i++)
        {
            // Angles are measured from straight down or up. Seven rays over 90 degrees start at
            // -45, leaning towards negative X, and step by about 12.9.
            var (sin, cos) = MathF.SinCos((i * angleRange / numRays - angleRange / 2) * Maths.ToRadians);
            if (!Physics.Ray(pos, new Vector3(sin, up * cos, 0), out var hit, dist, layerMask, triggers: false)) continue;
            if (found && hit.Distance >= rh.Distance) continue;
            rh = hit;
            found = true;
        }
        if (found) m_groundPos = rh.Point;
        return found;
    }

    public void SnapToRayHit(Hit rh, bool snapRot)
    {
        var at = m_transform.Position;
        var normal = rh.Normal;
        if (m_isGiant)
        {
            // Keeps a giant one radius from the hit along the line to its centre, so a slanting
            // ray can also shift it sideways; smaller crabs change only their height.
            m_transform.Position = rh.Point + (at - rh.Point).Unit() * m_radius;
            normal = normal.XY0().Unit();
        }
        else m_transform.Position = at.WithY(rh.Point.Y + (normal.Y > 0 ? m_radius : -m_radius));
        m_desiredRot = RotationOf(normal);
        if (snapRot) m_transform.Rotation = m_desiredRot;
    }

    // ---- walking

    public void MoveTowardsPointX(float destX)
    {
        // Cleared before the early return, so a falling crab does not count as arrived.
        m_atTargetPoint = false;
        if (m_groundState == GroundState.fall || !HasFreeBody(out var body)) return;
        var x = m_transform.Position.X;
        // A giant measures from its body or from its last ground point, whichever is nearer to the
        // goal.
        if (m_isGiant && MathF.Abs(x - destX) >= MathF.Abs(m_groundPos.X - destX)) x = m_groundPos.X;
        var size = m_isGiant ? 4 * m_scale : 1;
        var (near, slow) = (size * 0.1f, size * 0.5f);
        var distance = MathF.Abs(x - destX);
        var speed = m_movementSpeed * MathF.Sign(destX - x);
        // Slows down near the goal: for a small crab 0.25 away the factor is 0.5, and it does not
        // drop below 0.1.
        if (distance < slow) speed *= MathF.Max(near, distance / slow);
        m_atTargetPoint = distance < near;
        // Limits the speed to ten times the distance, so it reaches zero at the goal: 0.05 away
        // allows at most 0.5.
        speed = Math.Clamp(speed, -10 * distance, 10 * distance);
        // Under a ceiling the crab is turned half round and its right points the other way, hence
        // the opposite sign.
        body.Velocity = m_transform.Right * (m_groundState == GroundState.floor ? speed : -speed);
    }

    public override void MoveTowardsPoint(Vector3 targetPos, bool snapVelocity, bool reverse)
    {
        base.MoveTowardsPoint(targetPos, snapVelocity, reverse);
        if (m_vortexStunned && m_rigidbody.Alive()) m_rigidbody.Velocity = m_setMovementVelocity;
    }

    /// <summary>
    /// Empty on purpose of walking: MoveTowardsPointX writes the body's velocity itself, and a
    /// stunned crab gets its own in MoveTowardsPoint.
    /// </summary>
    public override void ApplyUpdate() { }

    /// <summary>It will not feel ground again.</summary>
    public void OnVortexStun() => m_vortexStunned = true;
}
