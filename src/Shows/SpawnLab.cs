namespace SharkTide.Shows;

/// <summary>The game as it is, but runs show where their creatures come from. F4 hides and shows the places.</summary>
public static class SpawnLab
{
    [Scene("SpawnLab")]
    public static void Build() => new Thing("Places").Add<SpawnerOverlay>();
}

/// <summary>Frames all places near the camera in the colour of what they do, and what the camera keeps awake.</summary>
internal sealed class SpawnerOverlay : Component
{
    private bool isShown = true;

    protected override void FirstFrame()
    {
        Thing.Keep();
        Scenes.Load("MainMenu");
    }

    protected override void Frame()
    {
        if (Input.IsDown(Key.F4)) isShown = !isShown;
        if (!isShown || !App.spawnerManager.Alive() || GameLogic.gameCamera is not { } camera) return;
        Util.DrawDebugBounds2D(camera.KeepAliveWorldBounds, Colour.Hex("2FD05A"));
        foreach (var place in App.spawnerManager.allSpawners)
        {
            if (!place.Alive() || !camera.IsInCullingBounds2D(place.bounds)) continue;
            var size = 2 * place.m_randomSpawnRadius;
            Util.DrawDebugBounds2D(place.Transform.Position, size + place.m_extraBoundsSizeX, size + place.m_extraBoundsSizeY, ColourOf(place));
            Util.DrawDebugPoint(place.Transform.Position, ColourOf(place), 0.3f);
        }
    }

    private static Colour ColourOf(Spawner place) => place.state switch
    {
        Spawner.State.dead => Colour.Hex("FF30FF"),
        _ when !place.CanSpawn() => Colour.Hex("FF3030"),
        Spawner.State.active => Colour.Hex("30FF40"),
        Spawner.State.waiting => Colour.Hex("FFE830"),
        Spawner.State.sleeping => Colour.Hex("30F0FF"),
        _ => Colour.Black,
    };
}
