namespace SharkTide.Content.world;

/// <summary>Moving water, and the specks around the shark that show how it moves.</summary>
internal static class Currents
{
    /// <summary>How far currents reach to both sides of the play.</summary>
    private const float Thickness = 12;

    /// <summary>How far a streak drifts, and from how far away one may look at a current.</summary>
    private const float DriftsOn = 12, SeenFrom = 45;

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
            Show(box, current);
        }
    }

    /// <summary>Streaks and bubbles go with the water, so that it is seen from outside as well.</summary>
    private static void Show(Thing box, AreaMap.Current current)
    {
        var way = MathF.Sign(current.push.X + current.push.Y);
        foreach (var preset in (string[])["currentStreaks", "currentBubbles"])
        {
            // They appear before the box and fade behind it.
            var drift = new Thing(preset, box, new Vector3(-way * DriftsOn / 2, 0, 0)) { LocalRotation = Maths.About(Vector3.UnitY, way < 0 ? 180 : 0) };
            Stirring.Fumes(drift, preset).Near = current.size.X / 2 + SeenFrom;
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
