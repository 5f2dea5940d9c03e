namespace SharkTide.Engine;

public sealed class SphereCollider : Collider
{
    [Stored] private float radius = 0.5f;

    public float Radius { get => radius; set { if (radius == value) return; radius = value; Reshaped(); } }

    /// <summary>Grows with the longest side of an uneven scale.</summary>
    internal override Form Place(Vector3 at, Quaternion turn, Vector3 scale) =>
        Form.Round(at, at, MathF.Abs(radius) * MathF.Max(scale.X, MathF.Max(scale.Y, scale.Z)));
}
