/// <summary>The speedboat that tows a parasail to and fro, behind the plane of play.</summary>
public class AIParagliderBoat : AI
{
    private const float Thrust = 20, TopSpeed = 5, EasesFrom = 3, Astray = 2, WaterLine = 0.3f, Buoyancy = 40, Drag = 0.1f;
    private const float Lean = 45, BowUp = 5, TurnRate = 100, GentleTurn = 20;

    [Stored] public float m_zDepth = 20, m_wanderRangeX = 20;
    [Stored] public Thing m_ropePrefab = null!;

    /// <summary>With the seat so far to the side the rope is straight.</summary>
    [Stored] public float m_ropeTautDistance = 20;

    private Body m_rigidbody = null!;
    private ParagliderRope? m_objRope;
    private float m_wanderEdgeLeft, m_wanderEdgeRight;
    private bool m_wanderDirRight, m_isDead;

    /// <summary>
    /// AIParaglider sets this right after making the boat. Without a living seat in the first frame
    /// there will be no rope.
    /// </summary>
    public Thing? objSeat { private get; set; }

    public override bool CanBeLured() => false;

    protected override void FirstFrame()
    {
        m_rigidbody = Get<Body>()!;
        var x = Thing.Position.X;
        Thing.Teleport(new Vector3(x, 0, m_zDepth));
        // The edges lie half the range to each side of the starting place: from x = 100 with a
        // range of 20 it sails between 90 and 110.
        m_wanderEdgeLeft = x - m_wanderRangeX / 2;
        m_wanderEdgeRight = x + m_wanderRangeX / 2;
        m_wanderDirRight = Util.RandBool();
        // The man can die before this frame runs, and then there is nothing left to tow.
        if (m_isDead || !objSeat.Alive()) return;
        m_objRope = SpawnerManager.Spawn(m_ropePrefab, null, Vector3.Zero, Quaternion.Identity, 1, -1).Get<ParagliderRope>()!;
        m_objRope.SetObjects(Thing, objSeat);
    }

    protected override void Frame()
    {
        Drive();
        Steer();
        if (!m_objRope.Alive() || !objSeat.Alive()) return;
        // With 5 of 20 units between them the rope sags by 0.75; from 20 on it is straight.
        m_objRope.sagFactor = 1 - Maths.Clamp01(MathF.Abs(Thing.Position.X - objSeat.Position.X) / m_ropeTautDistance);
    }

    private void Drive()
    {
        if (MathF.Abs(Thing.Position.Y) > Astray)
        {
            (Thing.Position, m_rigidbody.Velocity) = (Thing.Position.WithY(0), m_rigidbody.Velocity.WithY(0));
        }
        var (at, velocity) = (Thing.Position, m_rigidbody.Velocity);
        // The direction holds until the edge ahead is reached. Between the edges it does not
        // change, so the boat cannot dither there.
        m_wanderDirRight = m_wanderDirRight ? at.X < m_wanderEdgeRight : at.X <= m_wanderEdgeLeft;
        // The water lifts from a height of 0.3 downwards: at 0 with 0.3 * 40 = 12, and from -0.7
        // on with the full 40.
        var lift = Maths.Clamp01(WaterLine - at.Y) * Buoyancy - Drag * velocity.Y * velocity.Y;
        m_rigidbody.AddAcceleration(new Vector3(Push(velocity.X), lift, 0) + Physics.Gravity / 2);
    }

    private float Push(float speedX)
    {
        // Without its man the boat is braked against its own speed, gently as it slows: at 4 it is
        // pushed back with 4.
        if (m_isDead) return Math.Clamp(-speedX, -Thrust, Thrust);
        var (push, ahead) = m_wanderDirRight ? (Thrust, speedX) : (-Thrust, -speedX);
        // Speed is measured along the wanted direction: full thrust up to 3, half at 4, none from
        // 5 on. After a turning point it is negative, which gives full thrust.
        return push * Maths.Clamp01((TopSpeed - ahead) / (TopSpeed - EasesFrom));
    }

    /// <summary>It leans into its turns, and lifts its bow on the straight.</summary>
    private void Steer()
    {
        var bow = Thing.Right;
        var turned = MathF.Abs(bow.Z);
        // With the bow along x, turned is 0 and the bow lifts by 5 degrees; halfway round it is 1,
        // and the boat leans by 45 with a level bow.
        var goal = Maths.FromAngles(MathF.CopySign(turned * Lean, bow.X), m_wanderDirRight ? 0 : 180, (1 - turned) * BowUp);
        m_rigidbody.AngularVelocity = Util.GetAngularVelocityForRotationBlend(Thing.Rotation, goal, TurnRate, GentleTurn);
    }

    public void OnBlokeDied()
    {
        m_isDead = true;
        if (Get<Splasher>() is { } wake) wake.On = false;
        if (m_objRope.Alive()) m_objRope.OnBlokeDied();
    }

    protected override void Removed()
    {
        // The rope was spawned without a parent, so it would outlast the boat.
        if (!World.IsUnloading && m_objRope.Alive()) SpawnerManager.KillObject(m_objRope.Thing, false);
    }
}
