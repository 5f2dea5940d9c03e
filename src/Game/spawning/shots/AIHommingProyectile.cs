/// <summary>The player's missile: it darts out, wobbles for a while, and then hunts something to kill. Its nose is its forward axis.</summary>
public class AIHommingProyectile : Projectile
{
    public enum State { Iddle, Flying, Homming, LeavingBarrel }

    private const float TimeInBarrel = 0.15f, TimeBetweenSearches = 0.5f, DegreesPerSecond = 180;
    private const float WobbleRate = 10, WobbleStrength = 20;
    private const string LaunchedClip = "missile-launched";

    [Stored] public float m_flyingTime = 1.5f, m_missileSpeed = 20, m_targetFindDistance = 50, m_turnSpeed;
    [Stored] public TrailView? m_trailRenderer;
    [Stored, Optional("its fins do not unfold")] public ClipPlayer? m_animatorController;
    [Stored, Optional("nothing reads it")] public Thing? m_emitterPoint;

    /// <summary>
    /// Filled anew by each search and kept only to spare a new list.
    /// </summary>
    private readonly List<Collider> inReach = [];
    private State m_state;
    private Thing? m_targetTransform;
    private Edible? m_targetEdible;
    private float m_stateTime, m_flightOscillationOffset;
    /// <summary>
    /// The Clock.Now before which no new search is made; at 0 it lets the first hunting step
    /// search.
    /// </summary>
    private double m_retargetCooldown;

    protected override void Wake()
    {
        base.Wake();
        Enter(State.Iddle);
        // A random phase, so that missiles launched together do not wobble in step.
        m_flightOscillationOffset = Util.RandAngleRadians();
        // The streak stays off until LeaveBarrel has run its time.
        if (m_trailRenderer.Alive()) m_trailRenderer.On = false;
    }

    /// <summary>Afterwards whoever shoots turns it the way it is to go.</summary>
    public void Init(float speed, float damage)
    {
        Shooting.SpareShark(Thing);
        Enter(State.LeavingBarrel);
        Init(Vector3.Zero, damage, true);
        // Replaces the stored speed; the three flying states all read it.
        m_missileSpeed = speed;
    }

    /// <summary>
    /// The time starts again with the state, as LeaveBarrel and Wobble measure their length from 0.
    /// </summary>
    private void Enter(State state) => (m_state, m_stateTime) = (state, 0);

    protected override void PhysicsStep()
    {
        if (App.paused || !m_rigidbody.Alive()) return;
        // Iddle has no case, so a missile that was not launched is left alone.
        switch (m_state)
        {
            case State.LeavingBarrel: LeaveBarrel(m_rigidbody); break;
            case State.Flying: Wobble(m_rigidbody); break;
            case State.Homming: Hunt(m_rigidbody); break;
        }
    }

    private void LeaveBarrel(Body body)
    {
        m_stateTime += Clock.Delta;
        // Twice the speed for the first 0.15 seconds: at 20 it covers about 6 units before the
        // wobble starts.
        body.Velocity = Thing.Forward * m_missileSpeed * 2;
        if (m_stateTime < TimeInBarrel) return;
        Enter(State.Flying);
        if (m_trailRenderer.Alive()) m_trailRenderer.On = true;
    }

    private void Wobble(Body body)
    {
        m_stateTime += Clock.Delta;
        body.Velocity = Thing.Forward * m_missileSpeed;
        // Swings the nose about its right axis, one full swing in about 0.63 seconds. As velocity
        // follows the nose, the path weaves too.
        body.AngularVelocity = Thing.Right * (float)Math.Sin((m_flightOscillationOffset + Clock.Now) * WobbleRate) * WobbleStrength;
        if (m_stateTime >= m_flyingTime) Enter(State.Homming);
    }

    private void Hunt(Body body)
    {
        if (m_animatorController.Alive()) m_animatorController.Play(LaunchedClip);
        (body.Velocity, body.AngularVelocity) = (Thing.Forward * m_missileSpeed, Vector3.Zero);
        // A living target is kept. Once it is gone or dying, searches come no closer than half a
        // second apart, so an empty sea is not searched in each step.
        if ((!m_targetEdible.Alive() || m_targetEdible.isDying) && Clock.Now > m_retargetCooldown)
        {
            m_targetTransform = FindBestTarget();
            m_retargetCooldown = Clock.Now + TimeBetweenSearches;
            m_targetEdible = m_targetTransform.Alive() ? m_targetTransform.Get<Edible>() : null;
        }
        // With nothing to hunt it keeps straight on, as its spin was just set to zero.
        if (!m_targetTransform.Alive()) return;
        var way = m_targetTransform.Position - Thing.Position;
        var angle = Maths.AngleBetween(Thing.Forward, way);
        // Dividing by the angle makes the turn even: with 90 degrees to go and a step of 0.02
        // seconds, 3.6 / 90 gives a share of 0.04. An angle of 0 must stay out of the division.
        if (angle > 0) Thing.Rotation = Maths.Slerp(Thing.Rotation, Maths.Look(way), Clock.Delta * DegreesPerSecond / angle);
    }

    /// <summary>Any one of those in reach, so that a volley spreads.</summary>
    public Thing? FindBestTarget() =>
        Physics.Overlap(Thing.Position, m_targetFindDistance, inReach, GameLogic.layerBitsEdible) > 0 ? Dice.Pick(inReach).Thing : null;

    public override void Explode(bool damagePlayer, bool damageEdibles)
    {
        // The streak is let go before the base explodes the missile, so that it can outlast it.
        Shooting.LeaveBehind(ref m_trailRenderer);
        base.Explode(damagePlayer, damageEdibles);
    }
}
