namespace SharkTide.Engine;

/// <summary>
/// Water below, sky above, drawn behind everything. Each fills only its band of the picture, since the shaders cost
/// more than the rest of a quiet scene.
/// </summary>
internal static class Backdrop
{
    /// <summary>Half the height of the band in which the water's edge rises and falls, in units.</summary>
    private const float Waves = 0.25f, Glow = 2.5f;

    private static readonly Material sea = new("sea"), sky = new("sky"), line = new("waterline") { Queue = 2600 };

    public static void Add(Eye eye, DrawList list)
    {
        sea.Set("_Ground", Stage.Globals.HillsAt ?? -100000);
        var surface = Stage.Globals.SeaSurface;
        var edge = eye.HeightInPicture(surface);
        if (edge > 0) list.AddBackdrop(sea.Set("_Span", new Vector4(0, 0, 1, Maths.Clamp01(edge))));
        if (edge < 1) list.AddBackdrop(sky.Set("_Span", new Vector4(0, Maths.Clamp01(edge), 1, 1)));
        var (low, high) = (eye.HeightInPicture(surface - Glow), eye.HeightInPicture(surface + Waves));
        if (low < 1 && high > 0) list.AddBackdrop(line.Set("_Span", new Vector4(0, Maths.Clamp01(low), 1, Maths.Clamp01(high))));
    }
}
