namespace SharkTide.Content.world;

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
        AddWavering(eye);
        foreach (var start in starts)
        {
            new Thing("PlayerStart_" + start.shark, null, start.at.XY0()).Add<PlayerSpawnPoint>().m_sharkType = start.shark;
        }
    }

    /// <summary>Under water the picture is never quite still.</summary>
    private static void AddWavering(Thing eye)
    {
        for (var i = 0; i < 2; i++) eye.Add<TwirlEffect>().IsLuxury = true;
        eye.Add<TwirlController>().m_intensity = 1.6f;
        var waver = eye.Add<PostProcess_Distortion>();
        (waver.IsLuxury, waver.m_effectStrength, waver.m_effectSpeed) = (true, 0.006f, 0.25f);
        waver.m_offsetTex = Picture.Paint(64, 64, static (x, y) =>
        {
            var (u, v) = (x * MathF.Tau, y * MathF.Tau);
            return new Colour(0.5f + 0.5f * MathF.Sin(u + MathF.Sin(2 * v)), 0.5f + 0.5f * MathF.Sin(2 * v + MathF.Cos(u)), 0);
        }, repeats: true);
    }
}
