namespace SharkTide.Driver;

/// <summary>Tells all watches what happens.</summary>
public sealed class Watches(Action<string> complain, Action<string> count)
{
    private const int FramesOfRest = 8;

    private readonly IReadOnlyList<Watch> all = Watch.All(complain, count);
    private bool isInRun;
    private int restedFor;

    /// <summary>After every frame, once the player's save is loaded.</summary>
    public void Look()
    {
        var wasInRun = isInRun;
        isInRun = GameCommands.State == "InGame" && (isInRun || Moment.IsSwimming);
        restedFor = Moment.IsAtHome ? restedFor + 1 : 0;
        foreach (var watch in all)
        {
            if (isInRun && !wasInRun) watch.BeginRun();
            if (wasInRun && !isInRun) watch.EndRun();
            if (restedFor == FramesOfRest) watch.ComeHome();
            watch.Look();
        }
    }

    /// <summary>Others go on in their place. What these may still hear concerns nobody.</summary>
    public void Retire()
    {
        foreach (var watch in all) watch.Reporting(static _ => { }, static _ => { });
    }
}
