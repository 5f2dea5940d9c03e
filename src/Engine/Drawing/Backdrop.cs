namespace SharkTide.Engine;

/// <summary>
/// Water below, sky above, drawn behind everything. Each fills only its band of the picture, since the shaders cost
/// more than the rest of a quiet scene. Without a graphics card they are painted at half the size, which their soft
/// shapes forgive.
/// </summary>
internal static unsafe class Backdrop
{
    /// <summary>Height of the waves' edge, and how far its light reaches down, in units.</summary>
    private const float Waves = 0.25f, Glow = 2.5f;

    /// <summary>The ground over which towers of rock come in sight, and how deep an eye sees the first of the dark's own clouds.</summary>
    private const float TowersBelow = -62, DarkBelow = 50;

    private static readonly Material sea = new("sea"), sky = new("sky"), line = new("waterline") { Queue = 2600 };
    private static readonly Material copy = new Material("copy").Set("_Grain", 1);
    private static Picture? small;

    /// <summary>Paints the small version, if this computer needs it; the caller binds its own surface again.</summary>
    public static bool Prepare(Eye eye)
    {
        if (!Gl.IsSoftware || eye.Width < 640) return false;
        var (width, height) = ((eye.Width + 1) / 2, (eye.Height + 1) / 2);
        if (small == null || small.Width != width || small.Height != height) small = Picture.Surface(width, height);
        Surfaces.Bind(small);
        Gl.Viewport(0, 0, width, height);
        Gl.Scissor(0, 0, width, height);
        var edge = Place(eye);
        if (edge > 0) Painter.Pass(sea);
        if (edge < 1) Painter.Pass(sky);
        return true;
    }

    public static void Add(Eye eye, DrawList list, bool isPrepared)
    {
        var edge = Place(eye);
        if (isPrepared) list.AddBackdrop(copy.Set("_MainTex", small));
        else
        {
            if (edge > 0) list.AddBackdrop(sea);
            if (edge < 1) list.AddBackdrop(sky);
        }
        var surface = Stage.Globals.SeaSurface;
        var (low, high) = (eye.HeightInPicture(surface - Glow), eye.HeightInPicture(surface + Waves));
        if (low < 1 && high > 0) list.AddBackdrop(line.Set("_Span", new Vector4(0, Maths.Clamp01(low), 1, Maths.Clamp01(high))));
    }

    /// <summary>Gives both shaders their bands and returns where they meet.</summary>
    private static float Place(Eye eye)
    {
        var edge = Maths.Clamp01(eye.HeightInPicture(Stage.Globals.SeaSurface));
        var ground = Stage.Globals.HillsAt ?? -100000;
        sea.Set("_Ground", ground).Set("_Span", new Vector4(0, 0, 1, edge))
            .Set("_Towers", Maths.Clamp01((TowersBelow - ground) * 0.05f))
            .Set("_Abyss", Maths.Clamp01((Stage.Globals.SeaSurface - eye.Position.Y - DarkBelow) * 0.007f));
        sky.Set("_Span", new Vector4(0, edge, 1, 1));
        return edge;
    }
}
