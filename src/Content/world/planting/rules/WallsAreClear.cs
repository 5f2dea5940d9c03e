using SharkTide.Content.world.ways;

namespace SharkTide.Content.world.planting.rules;

/// <summary>Nothing grows between the stones of a wall that can be broken.</summary>
internal sealed class WallsAreClear(Site site) : Rule(site)
{
    /// <summary>So near to a wall the foot of what grows there may reach into it. Ice lies strewn beside its own.</summary>
    private const float BesideWall = 1, BesideIce = 3;

    public override void Apply()
    {
        var walls = WallRecord.All.FindAll(wall => wall.area.ToString() == land.Map.name);
        scenery.All.Clear(thing => thing.Pose.M43 < WallRecord.Depth
            && walls.Exists(wall => wall.Covers(thing.Pose.Translation.XY(), wall.ice ? BesideIce : BesideWall)));
    }
}
