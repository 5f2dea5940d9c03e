/// <summary>How the shark's vortex draws in those who have no way of their own to follow it.</summary>
internal static class Suction
{
    public const float FirstSpeed = 10, TimeScale = 0.5f;
    private const float FullSpeed = 100;

    public static float SpeedAfter(float time) => Maths.Lerp(FirstSpeed, FullSpeed, Maths.Clamp01(time));

    public static void Pull(Body? body, float time)
    {
        if (!body.Alive() || GameLogic.player is not { vortex: { } vortex }) return;
        vortex.MoveObjectToSuctionPos(body, SpeedAfter(time), time, 1, 0, TimeScale);
    }
}
