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

    /// <summary>The hills of sea.glsl: how far they lie behind the play, and how high above their ground they end at most.</summary>
    private static readonly (float Behind, float Top)[] hills = [(130, 22.2f), (85, 12.2f), (50, 3.9f)];

    /// <summary>So far behind the play nothing is left of the ripples that are seen from below.</summary>
    private const float RipplesEnd = 575;

    private static readonly Material sea = new Material("sea").Keyword("RIPPLES").Keyword("HILLS");
    private static readonly Material upperSea = new Material("sea").Keyword("RIPPLES"), lowerSea = new Material("sea").Keyword("HILLS");
    private static readonly Material sky = new("sky"), line = new("waterline") { Queue = 2600 };
    private static readonly Material copy = new Material("copy").Set("_Grain", 1);
    private static Picture? small;

    /// <summary>Paints the small version, if this computer needs it; the caller binds its own surface again.</summary>
    public static bool Prepare(Eye eye)
    {
        if (!Gl.IsSoftware || eye.Width < 640) return false;
        var (width, height) = ((eye.Width + 1) / 2, (eye.Height + 1) / 2);
        small = Picture.Resized(small, width, height);
        Surfaces.Bind(small);
        Gl.Viewport(0, 0, width, height);
        Gl.Scissor(0, 0, width, height);
        var edge = Place(eye);
        if (edge > 0) PaintSea(eye, width, height);
        if (edge < 1) Painter.Pass(sky);
        return true;
    }

    /// <summary>
    /// Ripples are only seen above the eye, hills only low in the picture: each band of rows is painted with what it shows. The bands
    /// are cut out of one surface, so that all pixels are as they would be in one piece.
    /// </summary>
    private static void PaintSea(Eye eye, int width, int height)
    {
        var isLevel = eye.IsPerspective && MathF.Abs(eye.Right.Y) < 1e-5f && MathF.Abs(eye.Right.Z) < 1e-5f;
        if (!isLevel) { Painter.Pass(sea); return; }
        var below = Stage.Globals.SeaSurface - eye.Position.Y;
        var ripplesFrom = below <= 0 ? height : Math.Clamp(RowOf(eye, below / (RipplesEnd - eye.Position.Z), height) - 1, 0, height);
        var slope = float.MinValue;
        foreach (var (behind, top) in hills) slope = MathF.Max(slope, (Ground + top - eye.Position.Y) / (behind - eye.Position.Z));
        var hillsTo = Math.Clamp(RowOf(eye, slope, height) + 2, ripplesFrom, height);
        Band(lowerSea, 0, ripplesFrom);
        Band(sea, ripplesFrom, hillsTo);
        Band(upperSea, hillsTo, height);
        Gl.Scissor(0, 0, width, height);

        void Band(Material look, int from, int to)
        {
            if (from >= to) return;
            Gl.Scissor(0, from, width, to - from);
            Painter.Pass(look);
        }
    }

    /// <summary>The row of the picture, from below, in which the view rises by so much for each unit ahead.</summary>
    private static int RowOf(Eye eye, float slope, int height)
    {
        var up = (slope * eye.Forward.Z - eye.Forward.Y) / MathF.Max(eye.Up.Y - slope * eye.Up.Z, 1e-3f);
        return (int)Math.Clamp((up / eye.HalfHeight + 1) * 0.5f * height, -10, height + 10);
    }

    private static float Ground => Stage.Globals.HillsAt ?? -100000;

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
        foreach (var look in (ReadOnlySpan<Material>)[sea, upperSea, lowerSea])
        {
            look.Set("_Ground", Ground).Set("_Span", new Vector4(0, 0, 1, edge))
                .Set("_Towers", Maths.Clamp01((TowersBelow - Ground) * 0.05f))
                .Set("_Abyss", Maths.Clamp01((Stage.Globals.SeaSurface - eye.Position.Y - DarkBelow) * 0.007f));
        }
        sky.Set("_Span", new Vector4(0, edge, 1, 1));
        return edge;
    }
}
