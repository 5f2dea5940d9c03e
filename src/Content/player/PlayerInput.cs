using Maps = ZELKControllerMapper.ControllerMaps;

namespace SharkTide.Content.player;

/// <summary>What the player steers with: one for the whole process.</summary>
internal static class PlayerInput
{
    /// <summary>Eight of these lie between the shark and the finger that leads it.</summary>
    [Template("Prefabs/UI/LeashCircle")]
    private static void LeashCircle(Thing root)
    {
        var dot = root.Add<ParticleView>();
        (dot.Preset, dot.PlaysAtOnce) = (ParticlePreset.Find("leash"), false);
    }

    [Template("Prefabs/Managers/GameInput")]
    private static void GameInput(Thing root)
    {
        root.Add<GameInput>();
        var circle = Templates.Get("Prefabs/UI/LeashCircle")!;
        root.Add<TouchControlsLeash>().m_leashCirclePrefabs = [circle, circle, circle, circle, circle, circle, circle, circle];
        // Whoever prefers a pad on the screen switches these two over.
        root.Add<UITouchControlsDPad>().On = false;
        var pads = new Thing("Controllers", root).Add<ZELKControllerMapper>();
        foreach (var (map, file) in new[]
        {
            (Maps.AMAZON, "amazon"), (Maps.X360, "x360"), (Maps.IOS, "ios"),
            (Maps.ANDROID_GENERIC, "generic"), (Maps.SHIELD, "shield"), (Maps.TVOS, "tvos"),
        }) pads.m_platformMappings[(int)map] = TextAsset.Load("controllers/" + file);
    }
}
