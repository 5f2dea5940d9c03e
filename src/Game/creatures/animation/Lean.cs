/// <summary>
/// Flat creatures tilt their backs towards the viewer, whichever way they swim; from the side they are only a line.
/// </summary>
public sealed class Lean : Component
{
    [Stored] public Thing? Model;
    [Stored] public float Degrees = 40;

    private float angle = float.NaN;

    protected override void Frame()
    {
        if (!Model.Alive()) return;
        var wanted = -Degrees * Math.Clamp(Thing.Right.X * 3, -1, 1);
        if (MathF.Abs(wanted - angle) < 0.5f) return;
        angle = float.IsNaN(angle) ? wanted : Maths.Lerp(angle, wanted, Clock.Delta * 6);
        Model.LocalRotation = Maths.About(Vector3.UnitX, angle);
    }
}
