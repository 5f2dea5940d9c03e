/// <summary>The air tank that a diver has lost: it tumbles up to the surface in a stream of bubbles.</summary>
public class ScubaTank : Component
{
    private const float MostSpin = 200, Rate = 2, DampingRange = 0.5f, LeastDamping = 0.125f;

    [Stored] public float m_floatSpeed = 3;

    private Body? m_rigidbody;
    private Vector3 m_desiredVel, m_rotAxis;
    private float m_rotSpeed;

    /// <summary>Takes the model off the diver's back, and goes on as the diver moved.</summary>
    public void AttachModelAndInit(Thing objTank, Vector3 oldVelocity)
    {
        m_rigidbody = Get<Body>();
        objTank.Parent = null;
        Thing.Teleport(objTank.Position, objTank.Rotation);
        Thing.LocalScale = objTank.LocalScale;
        objTank.Parent = Thing;
        if (m_rigidbody.Alive()) m_rigidbody.Velocity = oldVelocity.XY0();
        m_desiredVel = new Vector3(0, m_floatSpeed, 0);
        (m_rotSpeed, m_rotAxis) = (Util.RandRange(0, MostSpin), Dice.OnSphere());
        ParticleManager.SpawnAttached(ParticleManager.ID.bubbleStream, Thing, Emitter.InfiniteLife);
        Surroundings.Play(Sfx.sfx_scuba_death, Get<SoundSource>());
    }

    protected override void Frame()
    {
        if (App.paused || !m_rigidbody.Alive()) return;
        Thing.Rotation *= Maths.About(m_rotAxis, m_rotSpeed * Clock.Delta);
        var velocity = m_rigidbody.Velocity;
        if (Thing.Position.Y > 0) velocity += Physics.Gravity * Clock.Delta;
        else Util.MoveTowardsVector3XYWithDamping(ref velocity, m_desiredVel, Rate * Clock.Delta, DampingRange, LeastDamping);
        m_rigidbody.Velocity = velocity;
    }
}
