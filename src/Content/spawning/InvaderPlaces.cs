namespace SharkTide.Content.spawning;

/// <summary>The points from which invaders come, as "data/events/invader-places.json" has them.</summary>
public sealed class InvaderPlaces
{
    /// <summary>The largest of them must be there before the view is, and the quickest not gone again.</summary>
    private const float Margin = 14;

    public AIDataOverrider[] overrides = [];
    public List<Group> groups = [];

    public sealed class Group
    {
        public SharkInvadersManager.AI prefers = SharkInvadersManager.AI.None;
        public Vector2[] at = [];
    }

    public static InvaderPlaces Load()
    {
        var table = new InvaderPlaces();
        DataFile.Fill("events/invader-places.json", table);
        return table;
    }

    [Scene("Master_spawn_low"), Scene("Master_spawn_medium"), Scene("Master_spawn_high")]
    private static void Build()
    {
        // In any other run they would stay empty.
        if (!SharkInvadersManager.Instance.IsAvailable()) return;
        var (table, root) = (Load(), new Thing("InvaderSpawners"));
        root.Add<InvaderSpawnersManager>().m_aiOverrides = table.overrides;
        for (var i = 0; i < table.groups.Count; i++)
        {
            var (group, letter) = (table.groups[i], 'a');
            foreach (var at in group.at)
            {
                var place = new Thing($"SP_Invader_{i}{letter++}", root, at.XY0()) { Layer = GameLayers.Spawner }.Add<SharkInvaderSpawner>();
                (place.m_superSharkIndex, place.m_archetypeToPrioritize) = (i, group.prefers);
                place.m_randomSpawnRadius = 1;
                place.m_extraBoundsSizeX = Margin;
                place.m_extraBoundsSizeY = Margin;
            }
        }
    }
}
