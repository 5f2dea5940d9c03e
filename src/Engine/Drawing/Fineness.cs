namespace SharkTide.Engine;

/// <summary>
/// Without a graphics card, and with a weak one, most of a picture's time goes into its pixels. Where pictures come late, the window's cameras draw on a
/// corner of it, which is then made as large as the whole. Texts and buttons come after that, on all pixels.
/// </summary>
public static unsafe class Fineness
{
    /// <summary>Seconds of work for a picture, with a little to spare.</summary>
    private const double Most = Clock.FrameSeconds * 0.95;

    /// <summary>What of that does not go into the scene's pixels: rules and physics, triangles, and the canvas.</summary>
    private const double Fixed = 0.4;

    /// <summary>What a picture costs a graphics card with smooth edges, for each second that it costs without.</summary>
    private const double CostOfSmoothEdges = 1.4;

    private const int FirstLooksToRise = 30;

    /// <summary>With still fewer lines the shark is coarse, and its pictures come hardly sooner.</summary>
    private const float FewestLines = 432;

    /// <summary>Of the window's width and height; the first with smooth edges, where there is a graphics card.</summary>
    private static readonly float[] parts = [1, 1, 0.75f, 0.6f, 0.45f];

    private static readonly double[] times = new double[30];
    private static int level, pictures, goodLooks, looksToRise = FirstLooksToRise;
    private static bool isSmall;
    private static Picture? small;

    /// <summary>How much of the window's width and height the cameras draw.</summary>
    public static float Part => PartOf(level);

    /// <summary>The first thing that a slow graphics card does without.</summary>
    public static bool HasSmoothEdges => IsSmooth(level);

    /// <summary>The rectangle of the window on which its cameras draw now.</summary>
    internal static (int X, int Y, int Width, int Height) Paper
    {
        get
        {
            var (x, y, width, height) = Window.Picture;
            return isSmall ? (x, y, (int)(width * Part), (int)(height * Part)) : (x, y, width, height);
        }
    }

    internal static void Begin(bool isWhole) => isSmall = Part < 1 && !isWhole;

    /// <summary>Whoever draws after this does so on all pixels.</summary>
    internal static void Enlarge()
    {
        if (!isSmall) return;
        var (x, y, width, height) = Paper;
        isSmall = false;
        var whole = Paper;
        Surfaces.Bind(small = Picture.Resized(small, width, height));
        Gl.BindFramebuffer(Gl.ReadFramebuffer, 0);
        Gl.BlitFramebuffer(x, y, x + width, y + height, 0, 0, width, height, Gl.ColourBit, Gl.Nearest);
        Surfaces.Bind(small);
        Gl.BindFramebuffer(Gl.DrawFramebuffer, 0);
        Gl.BlitFramebuffer(0, 0, width, height, x, y, x + whole.Width, y + whole.Height, Gl.ColourBit, Gl.Linear);
    }

    /// <summary>
    /// Hears how long each picture and its frame took. Some are late for reasons of their own, so the usual one of some is judged. Nobody shall see
    /// the sea go back and forth between two sizes: each time that it needs fewer pixels it waits longer before it has more again.
    /// </summary>
    public static void Heed(double seconds)
    {
        times[pictures++] = seconds;
        if (pictures < times.Length) return;
        pictures = 0;
        Array.Sort(times);
        var whole = times[times.Length / 2] / CostOf(level);
        var wanted = 0;
        while (wanted < parts.Length - 1 && whole * CostOf(wanted) > Most) wanted++;
        if (CostOf(wanted) < CostOf(level)) (level, goodLooks, looksToRise) = (wanted, 0, looksToRise * 2);
        else if (CostOf(wanted) == CostOf(level)) goodLooks = 0;
        else if (++goodLooks == looksToRise) (level, goodLooks) = (wanted, 0);
    }

    private static float PartOf(int level) => Math.Clamp(FewestLines / Window.Picture.Height, parts[level], 1);

    private static bool IsSmooth(int level) => level == 0 && !Gl.IsSoftware;

    private static double CostOf(int level) =>
        (Fixed + (1 - Fixed) * PartOf(level) * PartOf(level)) * (IsSmooth(level) ? CostOfSmoothEdges : 1);

    internal static void Reset() => (level, pictures, goodLooks, looksToRise) = (0, 0, 0, FirstLooksToRise);
}
