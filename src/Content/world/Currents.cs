namespace SharkTide.Content.world;

/// <summary>Moving water, and the specks around the shark that show how it moves.</summary>
internal static class Currents
{
    /// <summary>How far currents reach to both sides of the play.</summary>
    private const float Thickness = 12;

    [Scene("Master_low"), Scene("Master_medium"), Scene("Master_high")]
    private static void Build()
    {
        var still = AddSpecks("sfx_part_seamotion_ingame_regular", "plankton", atOnce: true);
        // Some of them drift between the eye and the shark.
        still.Get<PlanktonController>()!.m_PositionOffsetFromShark = new Vector3(0, 0, 1.5f);
        var moving = AddSpecks("sfx_part_seamotion_ingame_watercurrent", "planktonCurrent", atOnce: false);
        foreach (var current in AreaMap.Of("MainMap").currents)
        {
            var box = new Thing("WaterCurrent", null, current.at.XY0()) { Layer = GameLayers.Volume };
            var volume = box.Add<BoxCollider>();
            (volume.IsTrigger, volume.Size) = (true, new Vector3(current.size, Thickness));
            var water = box.Add<WaterCurrent>();
            (water.m_strengthStart, water.m_strengthEnd) = (current.push.X, current.push.Y);
            (water.m_PlanktonRegular, water.m_PlanktonWaterCurrent) = (still, moving);
        }
    }

    private static ParticleView AddSpecks(string name, string preset, bool atOnce)
    {
        var cloud = new Thing(name);
        var specks = ParticleView.AddTo(cloud, preset)!;
        specks.PlaysAtOnce = atOnce;
        cloud.Add<PlanktonController>().m_CheckAgainstWaterHeight = atOnce;
        return specks;
    }
}
