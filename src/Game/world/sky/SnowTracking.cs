/// <summary>Keeps the snow of the Arctic above the shark.</summary>
public sealed class SnowTracking : Component
{
    protected override void Frame()
    {
        if (AreaTransitionManager.Instance is not { currentArea: AreaTransitionManager.Area.Arctic }) return;
        if (GameLogic.player is { } shark) Thing.Position = Thing.Position.WithX(shark.position.X);
    }
}
