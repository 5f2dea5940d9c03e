/// <summary>Spins by a fixed angle each frame, about an axis of its own.</summary>
[Unplaced("SpinTransform turns evenly, however long a frame lasts")]
public class TweenRotation : Component
{
    [Stored] public float m_rotationSpeed = -12;
    [Stored] public Vector3 axis = Vector3.UnitZ;

    protected override void Frame() => Thing.LocalRotation = Quaternion.Normalize(Thing.LocalRotation * Maths.About(axis, m_rotationSpeed));
}
