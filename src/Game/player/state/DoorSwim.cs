/*
 * Steers the shark's body through a portal. Enter has it chase a point that runs along a curve to
 * the inside of the door, while Leave sends it straight to the outside point. Update does the
 * swimming by setting the body's velocity and turn, until the target is within CloseEnough; the
 * reached flag then stops the steering, and IsOut reports it for the way out.
 */
namespace ZELK;

/// <summary>The way through the door of another area: in a curve in, and straight out.</summary>
internal sealed class DoorSwim(Player shark)
{
    private const float CloseEnough = 0.5f, m_portalSwimSpeedMin = 12, m_portalSwimSpeedMax = 17.5f;

    private Vector3 m_cinematicTargetPos, m_cinematicEnterPos;
    private float m_cinematicSwimSpeed, m_cinematicSplineLerpValue, m_cinematicSplineLerpRate = 1;
    private bool m_cinematicAtTargetPos, m_portalEnterInitialStage;
    private Portal? m_cinematicPortal;

    public Player.CinematicState State { get; set; }
    public bool IsOut => State == Player.CinematicState.portalExit && m_cinematicAtTargetPos;

    public void Enter(Portal door)
    {
        State = Player.CinematicState.portalEnter;
        // The outside point set here is only a start: FollowCurve puts a point of the curve in its
        // place before Update first uses it.
        SwimTo(door);
        m_cinematicEnterPos = shark.position;
        m_portalEnterInitialStage = true;
        (m_cinematicSplineLerpValue, m_cinematicSplineLerpRate) = (0, 1);
    }

    public void Leave(Portal door)
    {
        State = Player.CinematicState.portalExit;
        SwimTo(door);
        m_cinematicAtTargetPos = false;
        m_portalEnterInitialStage = false;
    }

    private void SwimTo(Portal door)
    {
        m_cinematicPortal = door;
        m_cinematicTargetPos = door.outsidePoint.Position;
        Hurry();
    }

    /// <summary>As fast as the shark swims now, within what looks well.</summary>
    public void Hurry() => m_cinematicSwimSpeed = Math.Clamp(shark.baseSpeed, m_portalSwimSpeedMin, m_portalSwimSpeedMax);

    /// <summary>Whatever was reached before does not count.</summary>
    public void Restart() => m_cinematicAtTargetPos = false;

    /// <summary>
    /// Without a door the curve is no longer followed, but the last target stays and Update still
    /// swims to it.
    /// </summary>
    public void Forget() => m_cinematicPortal = null;

    public void Update()
    {
        // Must come before the distance test. The curve starts at the shark itself, so the test
        // may succeed at once; FollowCurve clears the flag on each step, and only an arrival after
        // the curve has ended lasts.
        if (m_portalEnterInitialStage && m_cinematicPortal.Alive()) FollowCurve(m_cinematicPortal);
        var way = m_cinematicTargetPos - shark.position;
        if (way.Length() < CloseEnough)
        {
            m_cinematicAtTargetPos = true;
            return;
        }
        // Once there, the body keeps the velocity it has; nothing here brakes it.
        if (m_cinematicAtTargetPos || shark.cachedRigidbody is not { } body) return;
        var v = body.Velocity;
        Util.MoveTowardsVector3WithDamping(ref v, way.Unit() * m_cinematicSwimSpeed, Clock.Delta * 100, 1, 0.125f);
        body.Velocity = v;
        var ahead = Maths.Look(way) * Maths.About(Vector3.UnitY, -90);
        body.AngularVelocity = Util.GetAngularVelocityForRotationBlend(shark.Thing.Rotation, ahead, 200, 45);
    }

    private void FollowCurve(Portal door)
    {
        m_cinematicAtTargetPos = false;
        // At a rate of 1 the point needs one second for the curve, about 50 steps of 0.02. The
        // last step is held at 1 and ends the stage, so the target then stays at the curve's end.
        m_cinematicSplineLerpValue += m_cinematicSplineLerpRate * Clock.Delta;
        if (m_cinematicSplineLerpValue > 1)
        {
            m_cinematicSplineLerpValue = 1;
            m_portalEnterInitialStage = false;
        }
        m_cinematicTargetPos = Util.GetSimpleSplinePoint(m_cinematicEnterPos, door.insideGuidePoint.Position, door.insidePoint.Position,
            m_cinematicSplineLerpValue);
    }
}
