namespace SharkTide.Engine;

/// <summary>A rod with round ends.</summary>
public sealed class CapsuleCollider : Collider
{
    [Stored] private float radius = 0.5f, height = 2;
    [Stored] private Axis axis = Axis.Y;

    public float Radius { get => radius; set => radius = value; }

    /// <summary>From tip to tip; less than two radii makes it a sphere.</summary>
    public float Height { get => height; set => height = value; }

    public Axis Axis { get => axis; set => axis = value; }
}
