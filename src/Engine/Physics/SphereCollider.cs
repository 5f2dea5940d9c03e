namespace SharkTide.Engine;

public sealed class SphereCollider : Collider
{
    [Stored] private float radius = 0.5f;

    public float Radius { get => radius; set => radius = value; }
}
