/// <summary>Turns about its own axes without end.</summary>
public sealed class SpinTransform : Component
{
    /// <summary>Degrees a second.</summary>
    [Stored] public Vector3 spinAmount;

    public Vector3 SpinAmount { get => spinAmount; set => spinAmount = value; }

    protected override void Frame() =>
        Thing.LocalRotation = Quaternion.Normalize(Thing.LocalRotation * Maths.FromAngles(spinAmount * Clock.Delta));
}
