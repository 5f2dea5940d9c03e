/// <summary>Smears its camera's picture along the way that the camera goes.</summary>
public sealed class MotionBlur : ImagePass
{
    /// <summary>Nothing that the player aims at may dissolve.</summary>
    private const float Most = 0.05f;

    /// <summary>0 is sharp; at 1 the smear is as long as the way of a frame.</summary>
    [Stored] public float blurAmount = 0.5f;

    private Vector3 before, now;

    protected override void Wake() => Material = new Material("blur");

    protected override void SwitchedOn() => before = now = Thing.Position;

    protected override void AfterFrame() => (before, now) = (now, Thing.Position);

    protected override void Prepare(Camera camera)
    {
        var way = now - before;
        var height = 2 * MathF.Tan(camera.FieldOfView * MathF.PI / 360) * MathF.Max(1, MathF.Abs(now.Z));
        var share = new Vector2(way.X / (height * camera.Aspect), way.Y / height) * blurAmount;
        if (share.Length() > Most) share *= Most / share.Length();
        Material!.Set("_Way", new Vector4(share, 0, 0));
    }
}
