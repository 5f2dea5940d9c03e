namespace SharkTide.Driver;

/// <summary>A gold rush is the player's: nothing harms the shark in it, and no second of it is lost.</summary>
public sealed class RushWatch : Watch
{
    private const float Frame = 0.02f;

    private float before;

    public override void BeginRun() => before = 0;

    public override void Look()
    {
        if (!Moment.IsSwimming || GameLogic.player is not { IsGoldRushAndInvencible: true, IsGoldRush: true } shark) return;
        Expect("A gold rush does not protect the shark", !shark.IsIced && !shark.IsPoisoned, 2,
            () => $"{App.sharkStats.currentShark}, frost {shark.IsIced}, poison {shark.IsPoisoned}");
        Expect("A gold rush runs out while something holds the shark", !shark.IsHeld || shark.GoldRushTimer - before < Frame, 10,
            () => $"{App.sharkStats.currentShark}, {shark.cinematicState}");
        before = shark.GoldRushTimer;
    }
}
