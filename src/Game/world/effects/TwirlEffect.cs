/// <summary>Turns the picture of its camera around the middle.</summary>
public sealed class TwirlEffect : ImagePass
{
    /// <summary>In degrees; nothing is done at 0.</summary>
    public float angle { get; set; }

    protected override void Wake() => Material ??= new Material("twirl");

    protected override void Prepare(Camera camera) => Material!.Set("_Angle", angle);
}
