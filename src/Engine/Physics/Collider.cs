namespace SharkTide.Engine;

/// <summary>
/// A shape that others touch or, when it is a trigger, enter. It belongs to the nearest body at or above its object;
/// without one it stands still. It is scaled with its object.
/// </summary>
public abstract class Collider : Component
{
    [Stored] private bool isTrigger;
    [Stored] private Vector3 centre;

    public bool IsTrigger { get => isTrigger; set => isTrigger = value; }

    /// <summary>In the object's own space.</summary>
    public Vector3 Centre { get => centre; set => centre = value; }

    /// <summary>Two colliders rub by the geometric mean of theirs: 0 on one of them is no friction at all.</summary>
    [field: Stored] public float Friction { get; set; }

    /// <summary>Share of the speed kept in a bounce; the higher one of the two colliders counts.</summary>
    [field: Stored] public float Bounce { get; set; }

    /// <summary>The body it belongs to; null for scenery.</summary>
    public Body? Body => Thing.GetAbove<Body>();

    /// <summary>The box around it in the world, as it stands now.</summary>
    public Bounds WorldBounds => Bounds.Around(Thing.Position, Vector3.Zero);

    /// <summary>The point of the collider that is nearest to this one; the point itself when it lies inside.</summary>
    public Vector3 Nearest(Vector3 point) => WorldBounds.Nearest(point);

    internal void LayerChanged() { }
}
