namespace ZELK;

/// <summary>
/// What the shark lies or walks on. A long body touches now here, now there: it is beached when it has lain for a few frames, and the
/// mean of all touches is how it lies.
/// </summary>
internal sealed class Footing(Player shark)
{
    private const int FramesUntilBeached = 3;
    private const float HighestFloat = 10, LowestBeach = -3, SteepestWalk = 60, m_groundDetectionDistance = 2;

    private bool m_isBeached, m_isBeachedOnLand;
    private int m_beachedFrames, m_nonBeachedFrames;
    private Vector3 m_beachNormal, m_slope;
    private Quaternion m_beachFixRot = Quaternion.Identity;
    private float m_beachRollTimer;
    private Thing? m_groundSensor1, m_groundSensor2;
    private bool m_ground1Searched, m_ground2Searched;

    public bool IsBeached => m_isBeached;
    public bool IsOnLand => m_isBeachedOnLand;
    public Vector3 Normal => m_beachNormal;

    /// <summary>How the body lies.</summary>
    public Quaternion Pose => m_beachFixRot;

    public bool HasSettled => m_beachedFrames >= FramesUntilBeached;

    /// <summary>It was put somewhere else, and does not lie there any more.</summary>
    public void Forget()
    {
        m_isBeached = false;
        m_beachedFrames = 0;
        m_slope = Vector3.Zero;
    }

    // ---- each physics step

    /// <summary>What walks feels for the ground; for all others the contacts of this very step say whether they still lie there.</summary>
    public void BeginStep()
    {
        if (!m_isBeached) return;
        if (shark.CanWalk) FeelGround();
        else
        {
            m_isBeached = false;
            m_beachNormal = Vector3.Zero;
        }
    }

    public void Touch(Contact contact)
    {
        var other = contact.Other;
        var isHighAndMoving = other.Position.Y > HighestFloat && (contact.OtherBody.Alive() || other.GetBelow<Body>() != null);
        if (shark.position.Y < 0 || isHighAndMoving || other.Layer == GameLayers.WorldEdge) return;
        var sum = Vector3.Zero;
        var count = 0;
        foreach (var touch in contact.Points)
        {
            if (touch.Point.Y <= LowestBeach || !Carries(touch)) continue;
            sum += touch.Normal.XY0();
            count++;
        }
        if (count == 0) return;
        m_beachNormal = sum.Unit();
        m_isBeached = true;
        m_isBeachedOnLand = other.Layer == GameLayers.Default;
    }

    private bool Carries(ContactPoint touch) =>
        shark.CanWalk ? Maths.AngleBetween(touch.Normal, Vector3.UnitY) <= SteepestWalk : touch.Point.Y < shark.position.Y;

    private void FeelGround()
    {
        var normal = Vector3.Zero;
        if (shark.position.Y >= -m_groundDetectionDistance)
        {
            FindFeet();
            var hasFeet = m_groundSensor1.Alive() && m_groundSensor2.Alive();
            normal = hasFeet ? GroundBelow(m_groundSensor1!) + GroundBelow(m_groundSensor2!) : GroundBelow(shark.Thing);
        }
        m_beachNormal = normal.Unit();
        if (normal == Vector3.Zero) m_isBeached = false;
    }

    private void FindFeet()
    {
        if (!m_ground1Searched) m_groundSensor1 = shark.Thing.FindBelow("GroundSensor1");
        if (!m_ground2Searched) m_groundSensor2 = shark.Thing.FindBelow("GroundSensor2");
        m_ground1Searched = m_ground2Searched = true;
    }

    private static Vector3 GroundBelow(Thing from) =>
        Physics.Ray(from.Position, -Vector3.UnitY, out var hit, m_groundDetectionDistance, 1 << GameLayers.Default, triggers: false)
            ? hit.Normal : Vector3.Zero;

    // ---- each frame

    /// <summary>A frame on the ground.</summary>
    public void Stay()
    {
        m_nonBeachedFrames = 0;
        m_beachedFrames++;
        m_beachNormal = m_beachNormal.XY0().Unit();
    }

    /// <summary>A frame off the ground. True when there were enough of them to be free.</summary>
    public bool Leave()
    {
        m_beachedFrames = 0;
        m_nonBeachedFrames++;
        if (m_nonBeachedFrames < FramesUntilBeached) return false;
        m_slope = Vector3.Zero;
        return true;
    }

    public void LieAlongSlope()
    {
        var normal = m_beachNormal == Vector3.Zero ? Vector3.UnitY : m_beachNormal;
        m_slope = m_slope == Vector3.Zero ? normal : Maths.Lerp(m_slope, normal, 0.2f).Unit();
        m_beachFixRot = Maths.FromTo(Vector3.UnitY, m_slope);
        if (shark.MovementControl!.HeadsLeft) m_beachFixRot *= Maths.About(Vector3.UnitY, 180);
    }

    /// <summary>A stranded shark throws itself about. The next frame lays it flat again.</summary>
    public void Twitch()
    {
        m_beachRollTimer -= Clock.RealDelta;
        if (m_beachRollTimer > 0) return;
        m_beachRollTimer = Util.RandRange(0.2f, 0.5f);
        if (shark.isDead) return;
        var angle = shark.IsAlien ? Util.RandRange(-20f, 20f) : shark.IsMosasaur ? Util.RandRange(-5f, 5f) : Util.RandRange(0f, 360f);
        m_beachFixRot *= Maths.About(Vector3.UnitX, angle);
    }
}
