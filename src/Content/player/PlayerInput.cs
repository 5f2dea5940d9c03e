using Maps = ZELKControllerMapper.ControllerMaps;

namespace SharkTide.Content;

/// <summary>What the player steers with: one for the whole process.</summary>
internal static class PlayerInput
{
    [Template("Prefabs/Managers/GameInput")]
    private static void GameInput(Thing root)
    {
        root.Add<GameInput>();
        root.Add<TouchControlsLeash>();
        var pads = new Thing("Controllers", root).Add<ZELKControllerMapper>();
        foreach (var (map, file) in new[]
        {
            (Maps.AMAZON, "amazon"), (Maps.X360, "x360"), (Maps.IOS, "ios"),
            (Maps.ANDROID_GENERIC, "generic"), (Maps.SHIELD, "shield"), (Maps.TVOS, "tvos"),
        }) pads.m_platformMappings[(int)map] = TextAsset.Load("controllers/" + file);
    }
}
