/*
 * Turns radius, height and axis into a thickened line in the world whenever Collider.Measure calls
 * Place.
 */
namespace SharkTide.Engine;

/// <summary>A rod with round ends.</summary>
public sealed class CapsuleCollider : Collider
{
    [Stored] private float radius = 0.5f, height = 2;
    [Stored] private Axis axis = Axis.Y;

    public float Radius { get => radius; set { if (radius == value) return; radius = value; Reshaped(); } }

    /// <summary>From tip to tip; less than two radii makes it a sphere.</summary>
    public float Height { get => height; set { if (height == value) return; height = value; Reshaped(); } }

    public Axis Axis { get => axis; set { if (axis == value) return; axis = value; Reshaped(); } }

    internal override Form Place(Vector3 at, Quaternion turn, Vector3 scale)
    {
        // A round form has one radius, so the larger of the two crosswise scales decides it.
        var (along, across, way) = axis switch
        {
            Axis.X => (scale.X, MathF.Max(scale.Y, scale.Z), Vector3.UnitX),
            Axis.Y => (scale.Y, MathF.Max(scale.X, scale.Z), Vector3.UnitY),
            _ => (scale.Z, MathF.Max(scale.X, scale.Y), Vector3.UnitZ),
        };
        var thick = MathF.Abs(radius) * across;
        // Half the core, without the round end: height 2 and radius 0.5 at scale 1 leave 0.5 each
        // way. Below zero the ends would swap.
        var core = Vector3.Transform(way * MathF.Max(0, height * along * 0.5f - thick), turn);
        return Form.Round(at - core, at + core, thick);
    }
}
