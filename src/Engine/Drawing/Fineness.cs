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
    private const double CostOfSmoothEdges = 1.7;

    /// <summary>Pictures that come 30 times a second are not late, whatever a driver says of them, or a card that takes its time to save power.</summary>
    private const double MostOfTheGap = 0.94;

    /// <summary>Another program may be busy for a moment, and a place may load: neither fills half a look.</summary>
    private const double SecondsOfALook = 3, MostForAPicture = 0.2;

    private const int FirstLooksToRise = 20, MostLooksToRise = 200;

    /// <summary>With still fewer lines the shark is coarse, and its pictures come hardly sooner.</summary>
    private const float FewestLines = 432;

    /// <summary>Of the window's width and height; the first with smooth edges, where there is a graphics card.</summary>
    private static readonly float[] parts = [1, 1, 0.75f, 0.6f, 0.45f];

    private static readonly List<double> times = [];
    private static double looked;
    private static int level, drawn, goodLooks, looksToRise = FirstLooksToRise;
    private static Picture? small;

    /// <summary>How much of the window's width and height the cameras draw.</summary>
    public static float Part => PartOf(level);

    /// <summary>Smooth edges are the first thing that a slow graphics card does without.</summary>
    internal static bool IsRough => drawn > 0;

    /// <summary>The rectangle of the window on which its cameras draw now.</summary>
    internal static (int X, int Y, int Width, int Height) Paper
    {
        get
        {
            var (x, y, width, height) = Window.Picture;
            return (x, y, (int)(width * PartOf(drawn)), (int)(height * PartOf(drawn)));
        }
    }

    internal static void Begin(bool isWhole) => drawn = isWhole ? 0 : level;

    /// <summary>Whoever draws after this does so on all pixels.</summary>
    internal static void Enlarge()
    {
        var (x, y, width, height) = Paper;
        drawn = 0;
        var whole = Paper;
        if (width == whole.Width) return;
        Surfaces.Bind(small = Picture.Resized(small, width, height));
        Gl.BindFramebuffer(Gl.ReadFramebuffer, 0);
        Gl.BlitFramebuffer(x, y, x + width, y + height, 0, 0, width, height, Gl.ColourBit, Gl.Nearest);
        Surfaces.Bind(small);
        Gl.BindFramebuffer(Gl.DrawFramebuffer, 0);
        Gl.BlitFramebuffer(0, 0, width, height, x, y, x + whole.Width, y + whole.Height, Gl.ColourBit, Gl.Linear);
    }

    /// <summary>
    /// Hears of each picture how many seconds after the last one it came, and how many it took; a graphics card does not tell that of all. Some are
    /// late for reasons of their own, so the usual one of some is judged. Nobody shall see the sea go back and forth between two sizes: each time that
    /// it has got more pixels it waits longer before it gets them again.
    /// </summary>
    public static void Heed(double gap, double? work)
    {
        if (work is { } seconds) times.Add(Math.Min(seconds, gap * MostOfTheGap));
        looked += Math.Min(gap, MostForAPicture);
        if (looked < SecondsOfALook) return;
        looked = 0;
        if (times.Count == 0) return;
        times.Sort();
        var usual = times[times.Count / 2];
        times.Clear();
        var (whole, wanted) = (usual / CostOf(level), 0);
        while (whole * CostOf(wanted) > Most && CostOf(wanted) > CostOf(parts.Length - 1)) wanted++;
        if (wanted >= level) goodLooks = 0;
        else if (++goodLooks == looksToRise) (level, goodLooks, looksToRise) = (wanted, 0, Math.Min(looksToRise * 2, MostLooksToRise));
        // A calm picture has the time of two frames.
        if (wanted > level && (!Window.IsCalm || usual > 2 * Most)) level = wanted;
    }

    private static float PartOf(int level) => Math.Clamp(FewestLines / Window.Picture.Height, parts[level], 1);

    private static double CostOf(int level) =>
        (Fixed + (1 - Fixed) * PartOf(level) * PartOf(level)) * (level == 0 && !Gl.IsSoftware ? CostOfSmoothEdges : 1);

    internal static void Reset()
    {
        (level, looked, goodLooks, looksToRise) = (0, 0, 0, FirstLooksToRise);
        times.Clear();
    }
}
