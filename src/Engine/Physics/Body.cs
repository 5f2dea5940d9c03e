namespace SharkTide.Engine;

/// <summary>
/// Makes an object move by velocity, forces and contacts. All colliders on it and below it, down to the next body,
/// are its shape.
/// </summary>
public sealed partial class Body : Component
{
    private const float LeastMass = 1e-4f;

    [Stored] private float mass = 1;
    [Stored] private Vector3 velocity, angularVelocity;
    [Stored] private Vector3? centreOfMass;
    [Stored] private bool isKinematic;
    private Vector3 force, torque, acceleration;

    internal bool massIsOld = true;
    internal int depth;

    /// <summary>Always zero for a kinematic body. Values that are no numbers are refused.</summary>
    public Vector3 Velocity { get => velocity; set { if (value.IsFinite() && !isKinematic) velocity = value; } }

    /// <summary>Radians a second about the world's axes, as fast as you like.</summary>
    public Vector3 AngularVelocity { get => angularVelocity; set { if (value.IsFinite() && !isKinematic) angularVelocity = value; } }

    /// <summary>A kinematic body stands still, or goes where its object is put or carried, and nothing pushes it.</summary>
    public bool Kinematic
    {
        get => isKinematic;
        set
        {
            if (isKinematic == value) return;
            isKinematic = value;
            velocity = angularVelocity = default;
            ForgetPose();
        }
    }

    /// <summary>World axes along which nothing moves the body, except who moves its object by hand.</summary>
    [field: Stored] public Axes FreezePosition { get; set; }

    /// <summary>World axes about which nothing turns the body, except who turns its object by hand.</summary>
    [field: Stored] public Axes FreezeRotation { get; set; }

    /// <summary>Whether gravity pulls it; movers steer themselves and leave it off.</summary>
    [field: Stored] public bool OwnGravity { get; set; }

    /// <summary>Share of the velocity lost per second.</summary>
    [field: Stored] public float Drag { get; set; }

    /// <summary>Share of the angular velocity lost per second.</summary>
    [field: Stored] public float AngularDrag { get; set; }

    /// <summary>For fast ones: they stop at what they would otherwise fly through within one step.</summary>
    [field: Stored] public bool FastCollisions { get; set; }

    /// <summary>Zero and less count as very light.</summary>
    public float Mass { get => mass; set { if (mass == value || !float.IsFinite(value)) return; mass = value; massIsOld = true; } }

    /// <summary>In the object's own space; where its colliders balance unless it was set.</summary>
    public Vector3 CentreOfMass
    {
        get => centreOfMass ?? balance;
        set { centreOfMass = value; massIsOld = true; }
    }

    /// <summary>A force for the next physics step.</summary>
    public void AddForce(Vector3 push) { if (push.IsFinite()) force += push; }

    /// <summary>As <see cref="AddForce"/>, whatever the mass.</summary>
    public void AddAcceleration(Vector3 change) { if (change.IsFinite()) acceleration += change; }

    /// <summary>A turning force for the next physics step.</summary>
    public void AddTorque(Vector3 turning) { if (turning.IsFinite()) torque += turning; }

    /// <summary>Changes the velocity at once by impulse / mass.</summary>
    public void AddImpulse(Vector3 impulse) => Velocity += impulse / MathF.Max(mass, LeastMass);

    protected internal override void SwitchedOn()
    {
        Thing.body = this;
        ForgetPose();
        Physics.Add(this);
        Physics.OwnerChanged(Thing);
    }

    protected internal override void FirstFrame() => startFrame = Clock.FrameCount;

    protected internal override void SwitchedOff()
    {
        if (Thing.body == this) Thing.body = null;
        Physics.Take(this);
        Physics.OwnerChanged(Thing);
        if (rigid != null) Physics.Solver.Remove(rigid);
        rigid = null;
        force = torque = acceleration = default;
    }
}
