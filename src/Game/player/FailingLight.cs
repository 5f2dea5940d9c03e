/// <summary>The sea grows dim round a dead shark, which would else be lost among the corals.</summary>
public sealed class FailingLight : Component
{
    private const float SecondsToChange = 0.5f;

    private float share;

    protected override void Frame()
    {
        // The results show the shark in full light.
        var goal = GameLogic.player is { isDead: true } && !GameLogic.IsGameOver ? 1 : 0;
        if (share == goal) return;
        Stage.Globals.Gloom = share = Maths.MoveTowards(share, goal, Clock.RealDelta / SecondsToChange);
    }

    protected override void SwitchedOff() => Stage.Globals.Gloom = share = 0;
}
