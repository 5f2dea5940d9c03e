/// <summary>A shot that cannot miss: it takes a fixed time along the line to its target, wherever that swims meanwhile.</summary>
public class AIAccurateProjectile : Projectile
{
    public delegate void ShowTextDelegate(Vector3 position);

    /// <summary>Called for its first kill.</summary>
    public ShowTextDelegate? OnShowText;

    [Stored] public float m_projectileSpeed = 20;

    private Thing? m_target;
    private Vector3 m_origin, m_targetPos;
    private float m_currentSticktime, m_timeToArrive, m_timeIncrement;
    private bool m_freeShot, m_wasTarget;

    public void Init(Vector3 origin, Thing target, float damage, bool spawnedByPlayer)
    {
        // Set before the launch, since Fly reads the target's place anew in each step; the place
        // passed on only settles the flight time.
        m_target = target;
        Launch(origin, target.Position, damage, spawnedByPlayer);
    }

    /// <summary>A shot at a point in the plane of play.</summary>
    public void Init(Vector3 origin, Vector3 targetPos, float damage, bool spawnedByPlayer)
    {
        (m_targetPos, m_freeShot) = (targetPos.XY0(), true);
        Launch(origin, m_targetPos, damage, spawnedByPlayer);
    }

    private void Launch(Vector3 origin, Vector3 goal, float damage, bool spawnedByPlayer)
    {
        // Velocity is zero because Fly sets the position itself. The time is fixed here: 40 units
        // at a speed of 20 take 2 seconds, even if the target then swims off.
        Init(Vector3.Zero, damage, spawnedByPlayer);
        (m_origin, m_timeToArrive) = (origin, Vector3.Distance(origin, goal) / m_projectileSpeed);
    }

    public override void ShowText(Vector3 position)
    {
        var show = OnShowText;
        // Cleared before the call, so a second kill, even one caused by the handler, calls
        // nothing.
        OnShowText = null;
        show?.Invoke(position);
    }

    protected override void PhysicsStep()
    {
        if (!m_initialized || IsSpent) return;
        Age();
        m_timeIncrement += Clock.Delta;
        // What it sticks in takes it along.
        if (m_isMoving) Fly();
        // Also reached when a contact has cleared m_isMoving, and in the very step in which the
        // flight ends.
        if (!m_isMoving && !IsSpent) Arrive();
    }

    private void Fly()
    {
        // When the target is gone its last place stays in m_targetPos, and the shot flies on to
        // there.
        if (m_target.Alive()) (m_targetPos, m_wasTarget) = (m_target.Position, true);
        // Without a point to aim at and without a target ever seen, the flight ends at once and
        // the shot stays where it is.
        m_isMoving = (m_freeShot || m_wasTarget) && m_timeIncrement <= m_timeToArrive;
        if (!m_freeShot && !m_wasTarget) return;
        // Half the time puts it halfway to where the target is now. A flight time of 0 counts as
        // arrived, which avoids dividing by zero.
        Thing.Position = Maths.Lerp(m_origin, m_targetPos, m_timeToArrive > 0 ? m_timeIncrement / m_timeToArrive : 1);
    }

    private void Arrive()
    {
        if (m_reaction == Reaction.explode)
        {
            ExplodeForShooter();
            return;
        }
        if (m_reaction is Reaction.stick or Reaction.stickAndStun && m_stunTime > 0)
        {
            // Arrive is called again in each step, so this adds up until the stun time is over and
            // the shot is removed.
            m_currentSticktime += Clock.Delta;
            if (m_currentSticktime < m_stunTime) return;
        }
        DestroyProjectile();
    }
}
