namespace SharkTide.Content.creatures.vehicles;

/// <summary>A canopy from which nobody hangs any more loses its air: it folds up and tips over as it falls.</summary>
public sealed class Collapsing : Component
{
    private const float Seconds = 0.9f, Height = 0.3f, Width = 0.7f, Tilt = 50;

    private AutoDeleter falls = null!;
    private Quaternion upright;
    private float time;

    protected override void Wake() => falls = Get<AutoDeleter>()!;

    protected override void Frame()
    {
        if (!falls.On || time >= Seconds) return;
        if (time == 0) upright = Thing.LocalRotation;
        time = MathF.Min(time + Clock.Delta, Seconds);
        var share = Maths.SmoothStep(0, 1, time / Seconds);
        Thing.LocalScale = new Vector3(float.Lerp(1, Width, share), float.Lerp(1, Height, share), 1);
        Thing.LocalRotation = upright * Maths.About(Vector3.UnitZ, Tilt * share);
    }
}
