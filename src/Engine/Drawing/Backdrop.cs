namespace SharkTide.Engine;

/// <summary>
/// Water below, sky above, drawn behind everything. Each fills only its band of the picture, since the shaders cost
/// more than the rest of a quiet scene. Without a graphics card they are painted at half the size or less, which their soft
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
    private const float RipplesEnd = 200;

    /// <summary>The deeper the eye, the softer is all that it sees of open water: from here on a third of the size will do, and then a quarter.</summary>
    private const float SoftBelow = 30, SofterBelow = 70;

    private static readonly Material sea = new Material("sea").Keyword("RIPPLES").Keyword("HILLS");
    private static readonly Material upperSea = new Material("sea").Keyword("RIPPLES"), lowerSea = new Material("sea").Keyword("HILLS"), openSea = new("sea");
    private static readonly Material sky = new("sky"), line = new("waterline") { Queue = 2600 };
    private static readonly Material copy = new Material("copy").Set("_Grain", 1);
    private static Picture? small;

    /// <summary>Paints the small version, if this computer needs it; the caller binds its own surface again.</summary>
    public static bool Prepare(Eye eye)
    {
        if (!Gl.IsSoftware || eye.Width < 640) return false;
        var below = Stage.Globals.SeaSurface - eye.Position.Y;
        var part = below > SofterBelow ? 4 : below > SoftBelow ? 3 : 2;
        var (width, height) = ((eye.Width + part - 1) / part, (eye.Height + part - 1) / part);
        small = Picture.Resized(small, width, height);
        Surfaces.Bind(small);
        Gl.Viewport(0, 0, width, height);
        Gl.Scissor(0, 0, width, height);
        var edge = Place(eye);
        if (edge > 0) PaintSea(eye, width, height);
        if (edge < 1) Paint(eye, sky, 0, height, width, height);
        Gl.Scissor(0, 0, width, height);
        return true;
    }

    /// <summary>
    /// Ripples are only seen above the eye, hills only low in the picture: each band of rows is painted with what it shows. The bands
    /// are cut out of one surface, so that all pixels are as they would be in one piece.
    /// </summary>
    private static void PaintSea(Eye eye, int width, int height)
    {
        var isLevel = eye.IsPerspective && MathF.Abs(eye.Right.Y) < 1e-5f && MathF.Abs(eye.Right.Z) < 1e-5f;
        if (!isLevel) { Paint(eye, sea, 0, height, width, height); return; }
        var below = Stage.Globals.SeaSurface - eye.Position.Y;
        var ripplesFrom = below <= 0 ? height : Math.Clamp(RowOf(eye, below / (RipplesEnd - eye.Position.Z), height) - 1, 0, height);
        var slope = float.MinValue;
        foreach (var (behind, top) in hills) slope = MathF.Max(slope, (Ground + top - eye.Position.Y) / (behind - eye.Position.Z));
        var hillsTo = Math.Clamp(RowOf(eye, slope, height) + 2, 0, height);
        var (low, high) = (Math.Min(hillsTo, ripplesFrom), Math.Max(hillsTo, ripplesFrom));
        Paint(eye, lowerSea, 0, low, width, height);
        Paint(eye, hillsTo > ripplesFrom ? sea : openSea, low, high, width, height);
        Paint(eye, upperSea, high, height, width, height);
    }

    /// <summary>Paints rows of the surface, but not what a window will hide.</summary>
    private static void Paint(Eye eye, Material look, int from, int to, int width, int height)
    {
        // The copy takes each pixel from those around it.
        var (left, right) = ((int)(eye.Hidden.Low.X * width) + 2, (int)(eye.Hidden.High.X * width) - 2);
        var (low, high) = ((int)(eye.Hidden.Low.Y * height) + 2, (int)(eye.Hidden.High.Y * height) - 2);
        if (left >= right || low >= high) { Piece(0, from, width, to); return; }
        (low, high) = (Math.Clamp(low, from, to), Math.Clamp(high, from, to));
        Piece(0, from, width, low);
        Piece(0, low, left, high);
        Piece(right, low, width, high);
        Piece(0, high, width, to);

        void Piece(int x, int y, int endX, int endY)
        {
            if (x >= endX || y >= endY) return;
            Gl.Scissor(x, y, endX - x, endY - y);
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
        foreach (var look in (ReadOnlySpan<Material>)[sea, upperSea, lowerSea, openSea])
        {
            look.Set("_Ground", Ground).Set("_Span", new Vector4(0, 0, 1, edge))
                .Set("_Towers", Maths.Clamp01((TowersBelow - Ground) * 0.05f))
                .Set("_Abyss", Maths.Clamp01((Stage.Globals.SeaSurface - eye.Position.Y - DarkBelow) * 0.007f));
        }
        sky.Set("_Span", new Vector4(0, edge, 1, 1));
        return edge;
    }
}
