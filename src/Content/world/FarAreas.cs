using SharkTide.Content.world.planting;

namespace SharkTide.Content.world;

/// <summary>Parts of the world that are scenes of their own.</summary>
internal static class FarAreas
{
    [Scene("World_Titanic")]
    private static void Titanic() => Build("Titanic", "Titanic_Map", "TitanicPortalsRuroru");

    [Scene("World_VolcanoIsland")]
    private static void VolcanoIsland() => Build("VolcanoIsland", "VolcanoIsland", "VolcanoPortalsRuroru");

    [Scene("HyperSpace")]
    private static void HyperSpace()
    {
        var map = new Thing("Hyperspace_Map");
        LandScenes.Put("Hyperspace", map);
        Planting.Dress("Hyperspace", map);
    }

    private static void Build(string area, string root, string exits)
    {
        var map = new Thing(root);
        // The ways out of hyperspace are sought below it.
        ways.Hyperspace.PutExits(new Thing(exits, map), Enum.Parse<AreaTransitionManager.Area>(area));
        LandScenes.Put(area, map);
        Planting.Dress(area, map);
    }
}
