/// <summary>Rods and contacts as the plane of play sees them.</summary>
public static partial class MathUtils
{
    /// <summary>The two ends of a capsule's core, and its radius as the object's scale makes it.</summary>
    public static float GetCapsuleColliderInfo2D(CapsuleCollider collider, out Thing colliderT, out Vector2 pointA2D, out Vector2 pointB2D)
    {
        colliderT = collider.Thing;
        var (way, scale) = collider.Axis switch
        {
            Axis.X => (colliderT.Right, colliderT.LocalScale.X),
            Axis.Y => (colliderT.Up, colliderT.LocalScale.Y),
            _ => (colliderT.Forward, colliderT.LocalScale.Z),
        };
        var centre = colliderT.Position + collider.Centre;
        var half = way * ((scale * collider.Height - 2 * scale * collider.Radius) / 2);
        pointA2D = (centre + half).XY();
        pointB2D = (centre - half).XY();
        return scale * collider.Radius;
    }

    /// <summary>The middle of all points of a touch.</summary>
    public static Vector3 GetMeanContactPoint(Contact collision)
    {
        var sum = Vector3.Zero;
        foreach (var point in collision.Points) sum += point.Point;
        return sum / Math.Max(1, collision.Count);
    }
}
