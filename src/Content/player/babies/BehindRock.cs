using SharkTide.Content.world;
using Area = AreaTransitionManager.Area;

namespace SharkTide.Content.player.babies;

/// <summary>A baby that was left behind comes back straight through the land. Its model then passes behind the cut rock, not before it.</summary>
[FrameOrder(90)]
public sealed class BehindRock : Component
{
    private const float Depth = 2.5f, PerSecond = 25;

    private Vector3 rest;
    private Land? land;
    private Area area;
    private float share;

    protected override void Wake() => rest = Thing.LocalPosition;

    protected override void AfterFrame()
    {
        if (App.paused || Thing.Parent is not { } baby) return;
        // In the menus there is no land.
        if (AreaTransitionManager.Instance is not { } areas) return;
        if (land == null || area != areas.currentArea) land = Land.Of((area = areas.currentArea) is Area.None ? "MainMap" : area.ToString());
        var before = share;
        share = Maths.MoveTowards(share, land.OpenAt(baby.Position.XY()) < 0 ? 1 : 0, Clock.Delta * PerSecond / Depth);
        if (share == 0 && before == 0) return;
        Thing.LocalPosition = rest;
        Thing.Position += new Vector3(0, 0, share * MathF.Max(0, Depth - baby.Position.Z));
    }
}
