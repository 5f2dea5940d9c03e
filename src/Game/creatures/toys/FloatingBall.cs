/// <summary>A ball that floats, and is heard when the shark hits it hard.</summary>
public abstract class FloatingBall : Component
{
    private const float RoomToRoll = 50, HardHit = 2;

    [Stored] public float m_dragAboveWater = 1, m_dragBelowWater = 2, m_buoyancyScale = 10;

    protected Body m_rigidbody = null!;
    protected SphereCollider m_collider = null!;
    protected float m_radius;
    private ConstantForce m_constantForce = null!;

    protected override void Wake()
    {
        // A subclass that overrides this must call the base first, as the fields set here are null
        // until then.
        m_rigidbody = Get<Body>()!;
        m_collider = Get<SphereCollider>()!;
        m_constantForce = Get<ConstantForce>()!;
        m_radius = m_collider.Radius;
    }

    protected override void FirstFrame() => Get<SpawnedObject>()?.IncreaseCullingSize(RoomToRoll, RoomToRoll);

    protected override void PhysicsStep()
    {
        // Share of the ball under a water surface at height 0: 1 with the centre one radius below,
        // 0 one radius above. At height 0 it is 0.5, which with the default values gives a lift of
        // 5 and a drag of 1.5.
        var sunk = Util.Remap(Thing.Position.Y, -m_radius, m_radius, 1, 0);
        m_constantForce.Force = new Vector3(0, sunk * m_buoyancyScale, 0);
        m_rigidbody.Drag = Maths.Lerp(m_dragAboveWater, m_dragBelowWater, sunk);
    }

    protected static bool IsShark(Contact contact) => GameLogic.player is { } shark && contact.Other == shark.Thing;

    /// <summary>
    /// Goes by the shark's speed, not the ball's. A player must exist, so ask IsShark first.
    /// </summary>
    protected void SoundIfHitHard(Sfx sound)
    {
        if (GameLogic.player!.velocity.Length() > HardHit) Surroundings.Play(sound, Thing.Position);
    }
}
