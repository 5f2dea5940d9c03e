/// <summary>Draws out the picture of its camera along the movement.</summary>
public sealed class MotionBlur : Component
{
    [Stored] public float blurAmount;
}
