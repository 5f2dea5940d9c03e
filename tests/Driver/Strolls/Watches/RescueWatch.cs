namespace SharkTide.Driver;

/// <summary>A rescue that was paid for saves the shark: it comes back where it can live.</summary>
public sealed class RescueWatch : Watch
{
    private bool wasDead;

    public override void BeginRun() => wasDead = false;

    public override void Look()
    {
        if (GameCommands.State != "InGame" || GameLogic.player is not { } shark)
        {
            // The next one to be seen is another shark.
            wasDead = false;
            return;
        }
        if (wasDead && !shark.isDead)
        {
            Count("rescues");
            if (shark.position.Y > 0) Complain($"A rescue puts the shark on the land\n{App.sharkStats.currentShark} at {shark.position}");
        }
        wasDead = shark.isDead;
    }
}
