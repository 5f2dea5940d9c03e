namespace SharkTide.Engine;

public sealed class BoxCollider : Collider
{
    [Stored] private Vector3 size = Vector3.One;

    public Vector3 Size { get => size; set => size = value; }
}
