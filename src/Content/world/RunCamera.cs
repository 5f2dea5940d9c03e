namespace SharkTide.Content.world;

/// <summary>The eye and ears of a run, and the places where runs begin.</summary>
internal static class RunCamera
{
    /// <summary>
    /// Before the shark's own zoom. Speed adds up to 20 to it: the longer it is, the less the shark shrinks in a sprint.
    /// </summary>
    private const float Distance = 25;

    /// <summary>The rig glides a third of a second behind what it aims at.</summary>
    private const float SecondsAhead = 0.65f;

    // The zoom for a shark of so many metres, at which it fills a seventh of the picture's width.
    private const float SmallZoom = 0.56f, SmallShark = 2.2f;

    /// <summary>A shark of four times the length is seen from twice as far, but none begins smaller than the smallest.</summary>
    public static float ZoomFor(SharkStats.Stats shark)
    {
        var halfGrown = (shark.sizeMetresMin + shark.sizeMetresMax) / 2;
        return SmallZoom * MathF.Min(shark.sizeMetresMin / SmallShark, MathF.Sqrt(halfGrown / SmallShark));
    }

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
        Follow(eye).m_zoomLerpUnitsPerSecond = 12;
        eye.Add<OpenView>();
        // The slow motion of a run switches it on.
        eye.Add<MotionBlur>().On = false;
        AddWavering(eye);
        foreach (var start in starts)
        {
            new Thing("PlayerStart_" + start.shark, null, start.at.XY0()).Add<PlayerSpawnPoint>().m_sharkType = start.shark;
        }
    }

    /// <summary>Lets a camera follow the shark from the distance for which its zoom is meant.</summary>
    public static GameCamera Follow(Thing eye)
    {
        var follower = eye.Add<GameCamera>();
        (follower.m_defaultDistance, follower.m_trackAheadTime) = (Distance, SecondsAhead);
        return follower;
    }

    /// <summary>Under water the picture is never quite still.</summary>
    private static void AddWavering(Thing eye)
    {
        for (var i = 0; i < 2; i++) eye.Add<TwirlEffect>().IsLuxury = true;
        eye.Add<TwirlController>().m_intensity = 1.6f;
        var waver = eye.Add<PostProcess_Distortion>();
        waver.IsLuxury = true;
        waver.m_effectStrength = 0.006f;
        waver.m_effectSpeed = 0.25f;
        waver.m_offsetTex = Picture.Paint(64, 64, static (x, y) =>
        {
            var (u, v) = (x * MathF.Tau, y * MathF.Tau);
            return new Colour(0.5f + 0.5f * MathF.Sin(u + MathF.Sin(2 * v)), 0.5f + 0.5f * MathF.Sin(2 * v + MathF.Cos(u)), 0);
        }, repeats: true);
    }
}
