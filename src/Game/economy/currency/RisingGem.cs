/// <summary>A gem found in the sea rises, turns and is gone: the counter has it already.</summary>
public sealed class RisingGem : Component
{
    private const float Lifetime = 1.5f, Rise = 1.6f, DegreesPerFrame = 9, SecondsOfGrowing = 0.2f, SecondsOfShrinking = 0.35f;

    private double birth;

    protected override void Wake()
    {
        birth = Clock.Now;
        Thing.LocalScale = Vector3.Zero;
        Thing.Remove(Lifetime);
    }

    protected override void Frame()
    {
        if (App.paused) return;
        var age = (float)(Clock.Now - birth);
        Thing.Position += Vector3.UnitY * (Rise * Clock.Delta);
        Thing.LocalRotation *= Maths.About(Vector3.UnitY, DegreesPerFrame);
        Thing.LocalScale = new Vector3(Math.Min(Maths.Clamp01(age / SecondsOfGrowing), Maths.Clamp01((Lifetime - age) / SecondsOfShrinking)));
    }
}
