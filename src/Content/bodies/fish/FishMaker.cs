/*
 * Turns a FishLook into a mesh. Make hands one Sculptor to Body, Fins, Eyes and the look's own
 * Extra, which add their shapes to it at length 1; after that it scales the whole and builds it.
 * Fins and eyes find their places on curves drawn through the same Outline that shapes the body,
 * so they move along when an outline is edited.
 */
namespace SharkTide.Content.bodies.fish;

/// <summary>Builds fish of few triangles from their looks.</summary>
public static class FishMaker
{
    /// <summary>
    /// Extra must run before Resize, as its numbers are shares of the length too. The bend is
    /// multiplied by the length to match the scaled shape: a tuna of 1.6 with Bend 0.13 gets 0.208.
    /// </summary>
    public static Mesh Make(FishLook look)
    {
        var s = new Sculptor();
        Body(s, look);
        Fins(s, look);
        Eyes(s, look);
        look.Extra?.Invoke(s);
        s.Resize(look.Length, Vector3.Zero);
        s.MeasureAlong(static p => p.X);
        return s.Build("fish " + look.Name, look.Length * look.Bend);
    }

    /// <summary>
    /// Closed comes after Sections, so the lids are added to the finished rings and do not take
    /// part in spacing them.
    /// </summary>
    public static void Body(Sculptor s, FishLook look) =>
        s.Patchwork(Closed(Sculptor.Sections(look.Rings, look.Outline)), look.Around, (p, up) => Wet(look.Paint(p, up)));

    /// <summary>Blunt ends get a lid.</summary>
    public static Section[] Closed(Section[] outline)
    {
        // A lid is a section without height or width, halfway between top and bottom, so the skin
        // runs together in one point.
        static Section Lid(Section end, float ahead) =>
            new(end.X + ahead, (end.Top + end.Bottom) / 2, (end.Top + end.Bottom) / 2, 0);
        // Needs at least one section, ordered from tail to nose; an empty array throws here.
        var (tail, nose) = (outline[0], outline[^1]);
        // The sardine's nose is 0.015 high and gets a lid at X 0.512; the tuna's is 0.01 and stays
        // as it is. The tail's limit is 0.05, so the cod's 0.06 is closed at -0.37 but the
        // sardine's 0.036 is not.
        if (nose.Top - nose.Bottom > 0.012f) outline = [.. outline, Lid(nose, 0.012f)];
        return tail.Top - tail.Bottom > 0.05f ? [Lid(tail, -0.01f), .. outline] : outline;
    }

    /// <summary>Fish are wet, but a colour whose alpha is near 0 keeps its own light.</summary>
    public static Colour Wet(Colour colour) => colour.A < 0.1f ? colour : colour.WithAlpha(0.7f);

    /// <summary>
    /// The tail is hung at the mean of the back and belly lines at TailRoot, so it stays centred on
    /// a body that is not the same above and below.
    /// </summary>
    public static void Fins(Sculptor s, FishLook look)
    {
        var top = Contour.Through(Array.ConvertAll(look.Outline, o => (o.X, o.Top)));
        var bottom = Contour.Through(Array.ConvertAll(look.Outline, o => (o.X, o.Bottom)));
        foreach (var fin in look.Upper) Upright(s, look, fin, top, 1);
        foreach (var fin in look.Lower) Upright(s, look, fin, bottom, -1);
        TailFin(s, look, (top.At(look.TailRoot) + bottom.At(look.TailRoot)) / 2);
        SideFins(s, look);
    }

    /// <summary>
    /// Here up is 1 for the back and -1 for the belly. The roots are sunk 0.02 and 0.015 into the
    /// body to hide the seam.
    /// </summary>
    private static void Upright(Sculptor s, FishLook look, FishFin fin, Curve line, int up)
    {
        var (front, back) = (line.At(fin.Front) - up * 0.02f, line.At(fin.Back) - up * 0.015f);
        var tip = Maths.LerpFree(front, back, 0.35f) + up * fin.Height;
        // The tip lies behind the front root by Sweep and a quarter of the base: Front 0.2, Back
        // 0.08 and Sweep 0.06 put it at 0.2 - 0.06 - 0.03 = 0.11.
        var tipX = fin.Front - fin.Sweep - (fin.Front - fin.Back) * 0.25f;
        s.Leaf(look.Fin, look.FinRim, new(fin.Front, front, 0), new(tipX, tip, 0),
            new(tipX - (fin.Front - fin.Back) * fin.TipWidth, tip - up * fin.Height * 0.25f, 0), new(fin.Back, back, 0));
    }

    private static void TailFin(Sculptor s, FishLook look, float y)
    {
        if (look.Tail <= 0) return;
        var root = look.TailRoot;
        // Fork moves the notch from the hind edge (0) to just behind the root (1). For the tuna,
        // -0.5 + 0.95 * 0.08 gives -0.424.
        var notch = Maths.LerpFree(-0.5f, root - 0.03f, look.Fork);
        // Both lobes end in this one point, so they meet without a gap.
        var middle = new Vector3(notch, y, 0);
        foreach (var up in new[] { 1, -1 })
        {
            s.Leaf(look.Fin, look.FinRim, new(root + 0.04f, y, 0), new(root - 0.03f, y + up * look.Tail * 0.42f, 0),
                new(-0.47f, y + up * look.Tail, 0), new(-0.5f, y + up * look.Tail * 0.82f, 0), middle);
        }
    }

    private static void SideFins(Sculptor s, FishLook look)
    {
        if (look.SideFin <= 0) return;
        var width = Contour.Through(Array.ConvertAll(look.Outline, o => (o.X, o.HalfWidth)));
        // The side fins keep a fixed distance behind the eye, so moving Eye.X moves them as well.
        var x = look.Eye.X - 0.16f;
        foreach (var side in new[] { -1, 1 })
        {
            // At 0.95 of the half width the root is just under the skin.
            var z = width.At(x) * 0.95f * side;
            s.Leaf(look.Fin, look.FinRim, new(x, -0.02f, z), new(x - look.SideFin * 0.85f, 0.0f, z + side * look.SideFin * 0.45f),
                new(x - look.SideFin * 0.9f, -look.SideFin * 0.5f, z + side * look.SideFin * 0.35f),
                new(x - 0.02f, -0.06f, z * 0.95f));
        }
    }

    public static void Eyes(Sculptor s, FishLook look, Pull? pull = null)
    {
        var width = Contour.Through(Array.ConvertAll(look.Outline, o => (o.X, o.HalfWidth)));
        foreach (var side in new[] { -1, 1 })
        {
            // The eyes look outwards, and a little ahead and up. The centre is then drawn back
            // along this line by 0.3 of the radius, so that the ball sits in the head.
            var away = new Vector3(0.25f, 0.08f, side).Unit();
            var at = new Vector3(look.Eye.X, look.Eye.Y, side * width.At(look.Eye.X) * 0.92f) - away * look.EyeSize * 0.3f;
            // The pupil of a great eye would be a black hexagon: it is round, and has a glint.
            var isGreat = look.EyeSize > 0.1f;
            // The layers need growing radii, or they would fight for the same depth: 1 for the
            // ball, 1.12 for the pupil, or 1.06 for a great eye's pupil with the glint at 1.1
            // above it.
            s.Cap(at, look.EyeSize, away, 85, isGreat ? 12 : 7, look.EyeColour, look.EyeColour, pull, isGreat ? 3 : 1);
            s.Cap(at, look.EyeSize * (isGreat ? 1.06f : 1.12f), away, isGreat ? 34 : 42, isGreat ? 12 : 6, Colour.Hex("10151E"), Colour.Hex("10151E"), pull);
            if (isGreat) s.Cap(at, look.EyeSize * 1.1f, (away + new Vector3(0.1f, 0.35f, 0)).Unit(), 11, 6, Colour.White, Colour.White, pull);
        }
    }
}
