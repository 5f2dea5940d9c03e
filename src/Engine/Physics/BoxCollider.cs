/*
 * Halves the scaled size into a box form, taking negative sizes as positive; a new size goes
 * through Reshaped.
 */
namespace SharkTide.Engine;

public sealed class BoxCollider : Collider
{
    [Stored] private Vector3 size = Vector3.One;

    public Vector3 Size { get => size; set { if (size == value) return; size = value; Reshaped(); } }

    internal override Form Place(Vector3 at, Quaternion turn, Vector3 scale) =>
        Form.Box(at, Vector3.Abs(size) * scale * 0.5f, turn);
}
