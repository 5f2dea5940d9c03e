/// <summary>Makes a badge or a button swell and shrink, so that it is noticed. It goes on while the game stands still.</summary>
public sealed class Pulse : Component
{
    public const string Play = "PlayAnim", Stop = "StopAnim";

    private const float Size = 0.05f, BeatsASecond = 0.9f;

    private bool isPlaying = true;

    public void Fire(string trigger)
    {
        isPlaying = trigger == Play;
        Thing.LocalScale = Vector3.One;
    }

    protected override void Frame()
    {
        if (isPlaying) Thing.LocalScale = new Vector3(1 + Size * MathF.Sin((float)(Clock.RealNow * BeatsASecond % 1) * MathF.Tau));
    }
}
