namespace SharkTide.Engine;

/// <summary>The triangles of a piece of scenery as one collider.</summary>
public sealed class LandCollider : Collider
{
    [Stored] private Mesh? mesh;

    public Mesh? Mesh { get => mesh; set => mesh = value; }
}
