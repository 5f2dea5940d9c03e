using SharkTide.Content.bodies.props;

namespace SharkTide.Content.world.planting.rules;

/// <summary>Nothing high comes out of a tower that was raised where it stands.</summary>
internal sealed class TowersAreSolid(Site site) : Rule(site)
{
    /// <summary>Nearer to the axis of a tower with a radius of 1 its stones begin.</summary>
    private const float InTower = 1.1f;

    private const Kind high = Kind.giantWeed | Kind.column | Kind.grove | Kind.smoker;

    public override void Apply() => scenery.All.Clear(thing => thing.Is(high) && rooms.Towers.Exists(tower => thing.Pose.M42 < tower.Top.Y
        && Vector3.Distance(tower.Top, thing.Pose.Translation with { Y = tower.Top.Y }) < InTower * tower.Wide));
}
