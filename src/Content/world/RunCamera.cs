namespace SharkTide.Content;

/// <summary>The eye and ears of a run, and the places where runs begin.</summary>
internal static class RunCamera
{
    [Scene("Master_low"), Scene("Master_medium"), Scene("Master_high")]
    private static void Build()
    {
        var starts = AreaMap.Of("MainMap").starts;
        var eye = new Thing("Camera", null, new Vector3(starts[0].at, -35)) { Tag = "MainCamera" };
        var camera = eye.Add<Camera>();
        camera.Far = 420;
        eye.Add<SoundListener>();
        eye.Add<SoundSource>();
        // Quicker than usual, so that a run soon shows its shark from near.
        eye.Add<GameCamera>().m_zoomLerpUnitsPerSecond = 12;
        // The slow motion of a run switches it on.
        eye.Add<MotionBlur>().On = false;
        foreach (var start in starts)
        {
            new Thing("PlayerStart_" + start.shark, null, start.at.XY0()).Add<PlayerSpawnPoint>().m_sharkType = start.shark;
        }
    }
}
