namespace SharkTide.Engine;

/// <summary>
/// Makes an object move by velocity, forces and contacts. All colliders on it and below it, down to the next body,
/// are its shape.
/// </summary>
public sealed class Body : Component
{
    [Stored] private float mass = 1;
    [Stored] private Vector3 velocity, angularVelocity;

    public Vector3 Velocity { get => velocity; set { if (value.IsFinite()) velocity = value; } }

    /// <summary>Radians a second about the world's axes.</summary>
    public Vector3 AngularVelocity { get => angularVelocity; set { if (value.IsFinite()) angularVelocity = value; } }

    /// <summary>A kinematic body goes where its velocity or its object's pose takes it, and nothing pushes it.</summary>
    [field: Stored] public bool Kinematic { get; set; }

    /// <summary>World axes along which nothing moves the body.</summary>
    [field: Stored] public Axes FreezePosition { get; set; }

    /// <summary>World axes about which nothing turns the body.</summary>
    [field: Stored] public Axes FreezeRotation { get; set; }

    /// <summary>Whether gravity pulls it; movers steer themselves and leave it off.</summary>
    [field: Stored] public bool OwnGravity { get; set; }

    /// <summary>Share of the velocity lost per second.</summary>
    [field: Stored] public float Drag { get; set; }

    /// <summary>Share of the angular velocity lost per second.</summary>
    [field: Stored] public float AngularDrag { get; set; }

    /// <summary>Zero and less count as very light.</summary>
    public float Mass { get => mass; set => mass = value; }

    /// <summary>In the object's own space.</summary>
    [field: Stored] public Vector3 CentreOfMass { get; set; }

    /// <summary>For fast ones: they stop at what they would otherwise fly through within one step.</summary>
    [field: Stored] public bool FastCollisions { get; set; }

    /// <summary>A force for the next physics step.</summary>
    public void AddForce(Vector3 force) { }

    /// <summary>A force for the next physics step that acts on a point of the world, and so may turn the body.</summary>
    public void AddForceAt(Vector3 force, Vector3 point) { }

    /// <summary>As <see cref="AddForce"/>, whatever the mass.</summary>
    public void AddAcceleration(Vector3 acceleration) { }

    public void AddTorque(Vector3 torque) { }

    /// <summary>Changes the velocity at once by impulse / mass.</summary>
    public void AddImpulse(Vector3 impulse) { }
}
