namespace SharkTide.Content;

/// <summary>The eye and ears of a run, and the places where runs begin.</summary>
internal static class RunCamera
{
    /// <summary>Sharks fall into the sea from here.</summary>
    private const float DropHeight = 12;

    [Scene("Master_low"), Scene("Master_medium"), Scene("Master_high")]
    private static void Build()
    {
        var eye = new Thing("Camera", null, new Vector3(-60, DropHeight, -35)) { Tag = "MainCamera" };
        eye.Add<Camera>();
        eye.Add<SoundListener>();
        eye.Add<SoundSource>();
        eye.Add<GameCamera>();
        // The slow motion of a run switches it on.
        eye.Add<MotionBlur>().On = false;
        // The first one also serves those that have none of their own.
        StartOf(SharkType.reef, -60);
        StartOf(SharkType.hammerhead, 20);
        StartOf(SharkType.tiger, 360);
        StartOf(SharkType.greatWhite, 500);
        StartOf(SharkType.megalodon, 700);
    }

    private static void StartOf(SharkType shark, float x) =>
        new Thing("PlayerStart_" + shark, null, new Vector3(x, DropHeight, 0)).Add<PlayerSpawnPoint>().m_sharkType = shark;
}
