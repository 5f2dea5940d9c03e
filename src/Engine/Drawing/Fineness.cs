namespace SharkTide.Engine;

/// <summary>
/// Without a graphics card most of a picture's time goes into its pixels. Where pictures come late, the window's scene is drawn with fewer of them
/// and made larger then. Texts and buttons are never touched.
/// </summary>
internal static class Fineness
{
    private const int PicturesBetweenLooks = 30, LooksToRise = 4;

    /// <summary>Seconds that drawing may take of a frame; the rest is for rules and physics.</summary>
    private const double Most = Clock.FrameSeconds * 0.85;

    /// <summary>What a picture costs whatever its size: its triangles, and the canvas.</summary>
    private const double Fixed = 0.2;

    private static readonly float[] parts = [1, 0.85f, 0.7f, 0.6f, 0.5f];

    private static int level, pictures, goodLooks;
    private static double spent;

    /// <summary>The next picture is one to keep, however long it takes.</summary>
    public static bool IsForKeeps { get; set; }

    /// <summary>Of the window's width and height.</summary>
    public static float Part => Gl.IsSoftware && !IsForKeeps ? parts[level] : 1;

    /// <summary>Hears how long each picture took to draw.</summary>
    public static void Heed(double seconds)
    {
        if (!Gl.IsSoftware || !Stage.IsWarm) return;
        spent += seconds;
        if (++pictures < PicturesBetweenLooks) return;
        var each = spent / pictures;
        (spent, pictures) = (0, 0);
        goodLooks = level > 0 && each * CostOf(parts[level - 1]) / CostOf(parts[level]) < Most ? goodLooks + 1 : 0;
        if (each > Most && level < parts.Length - 1) level++;
        else if (goodLooks >= LooksToRise) (level, goodLooks) = (level - 1, 0);
    }

    private static double CostOf(float part) => Fixed + (1 - Fixed) * part * part;

    internal static void Reset() => (level, pictures, goodLooks, spent) = (0, 0, 0, 0);
}
