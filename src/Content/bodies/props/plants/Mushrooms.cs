using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props.plants;

/// <summary>
/// Mushrooms of the strange sea. Their caps have a radius of 1: a ruffled dome with a rim of light, spots that lie on it, and gills that glow.
/// </summary>
public static class Mushrooms
{
    /// <summary>How the dome bends down to its rim, which curls in a little.</summary>
    private const float RimAt = 1.68f;
    public const float Height = 0.6f;

    /// <summary>Some light comes through the skin of a cap: in blue water a yellow one would be brown.</summary>
    private const float Skin = 0.045f;

    /// <summary>From the crown (0) down to the rim (1), which is ruffled: few corners can only follow wide waves.</summary>
    private static Vector3 OnDome(float turn, float down, int ruffles)
    {
        var (sin, cos) = MathF.SinCos(down * RimAt);
        var ruffled = 0.01f * ruffles * down * down * down;
        return Contour.Round(turn, sin * (1 + ruffled * MathF.Sin(turn * (ruffles - 1) * MathF.Tau + 1)),
            Height * cos + ruffled * MathF.Sin(turn * ruffles * MathF.Tau));
    }

    /// <summary>The same on the faces between its corners, which lie inside the dome.</summary>
    private static Vector3 OnFaces(float turn, float down, int ruffles, float[] rows, int around)
    {
        var (row, column) = (Math.Max(1, Array.FindIndex(rows, end => end >= down)), MathF.Floor(turn * around));
        var (across, along) = (turn * around - column, Maths.Between(rows[row - 1], rows[row], down));
        Vector3 At(int r) => Vector3.Lerp(OnDome(column / around, rows[r], ruffles), OnDome((column + 1) / around, rows[r], ruffles), across);
        return Vector3.Lerp(At(row - 1), At(row), along);
    }

    /// <summary>A soft round patch that swells out of the cap. Its edge lies in the skin: seen from the side, it would hover.</summary>
    private static void Spot(Sculptor s, float turn, float down, float size, int corners, Colour heart, Colour edge, Func<float, float, Vector3> cap)
    {
        s.NewSurface();
        s.Sheet(2, corners + 1, (r, c) =>
        {
            var (sin, cos) = MathF.SinCos(c % corners * MathF.Tau / corners);
            var aside = r * size * cos / (MathF.Tau * MathF.Sin(down * RimAt));
            var at = cap(turn - aside, down + r * size * sin / RimAt);
            return (at * (r == 0 ? 1.05f : 0.995f), r == 0 ? heart : edge);
        });
    }

    private static void AddCap(Sculptor s, Colour cap, Colour light, float[] rows, int around, int ruffles, int spots, int cornersOfSpot)
    {
        var (rim, deep) = (Lerp(cap, light, 0.75f).WithAlpha(0), cap * 0.62f);
        s.NewSurface();
        s.Sheet(rows.Length, around + 1, (r, c) =>
        {
            // Paler towards its crown, darkest above the rim, with faint folds that run down.
            var (down, fold) = (rows[r], c % 2 == 0 ? 1 : 0.86f);
            var tone = down < 0.5f ? Lerp(Lerp(cap, light, 0.4f), cap, down * 2) : Lerp(cap, deep, down * 2 - 1);
            return (OnDome(c % around / (float)around, down, ruffles), r == rows.Length - 1 ? rim : (tone * fold).WithAlpha(Skin));
        });
        // Below, every other gill hangs lower and is brighter.
        Colour lit = (Lerp(cap, light, 0.45f) * 0.85f).WithAlpha(0), dark = (Lerp(cap, light, 0.15f) * 0.5f).WithAlpha(0);
        s.NewSurface();
        s.Sheet(3, around + 1, (r, c) =>
        {
            var (turn, isLow) = (c % around / (float)around, c % 2 == 0);
            return r switch
            {
                0 => (OnDome(turn, 1, ruffles), rim),
                1 => (Contour.Round(turn, 0.84f, isLow ? -0.1f : 0.02f), isLow ? lit : dark),
                _ => (Contour.Round(turn, 0.1f, isLow ? 0.02f : 0.1f), isLow ? dark : dark * 0.7f)
            };
        });
        Colour heart = Lerp(cap, light, 0.95f).WithAlpha(0), edge = (Lerp(cap, light, 0.5f) * 0.9f).WithAlpha(0);
        for (var i = 0; i < spots; i++)
        {
            var chance = Contour.Noise(i * 5 + spots);
            var (turn, down) = ((i + 0.5f * chance) / spots, i % 2 == 0 ? 0.7f : 0.36f + 0.12f * chance);
            Spot(s, turn, down, 0.1f + 0.09f * Contour.Noise(i + 40), cornersOfSpot, heart, edge, (t, d) => OnFaces(t, d, ruffles, rows, around));
        }
    }

    /// <summary>A small one, on a bent stem so high.</summary>
    public static Sculptor Small(Colour cap, Colour light, float stem, int spots = 7)
    {
        var s = new Sculptor();
        if (stem > 0)
        {
            // It widens where it comes out of the ground: a post would seem to end before a slope.
            float[] girth = [0.4f, 0.33f, 0.17f, 0.12f, 0.17f], rings = [-0.6f, 0, 0.3f, 0.6f * stem, stem + 0.05f];
            var path = new Vector3[girth.Length];
            for (var i = 0; i < path.Length; i++) path[i] = new(0.16f * MathF.Sin(Maths.Between(rings[0], rings[^1], rings[i]) * MathF.PI), rings[i], 0);
            // It grew in rings, and the light of its cap falls on it.
            s.Tube(path, 6, t => girth[(int)MathF.Round(t * 4)],
                static t => Lerp(Hex("5C3CA0"), Hex("E8D4FF"), t * t) * ((int)MathF.Round(t * 4) % 2 == 0 ? 1 : 0.7f));
        }
        s.Place = Matrix4x4.CreateTranslation(0, stem, 0);
        AddCap(s, cap, light, [0, 0.4f, 0.74f, 1], 14, 2, spots, 6);
        return s;
    }

    /// <summary>The cap of one as high as a tower, which faces the player. Drops of light hang from its rim.</summary>
    public static Sculptor Great(Colour cap, Colour light, int drops = 10, int around = 22, int cornersOfSpot = 7)
    {
        var s = new Sculptor { IsFarBehind = true };
        const int ruffles = 5;
        AddCap(s, cap, light, [0, 0.3f, 0.55f, 0.77f, 0.93f, 1], around, ruffles, 12, cornersOfSpot);
        for (var i = 0; i < drops; i++)
        {
            var (rim, chance) = (OnDome((i + 0.6f * Contour.Noise(i + 9)) / drops, 1, ruffles), Contour.Noise(i + 70));
            var drop = rim * new Vector3(0.97f, 1, 0.97f) - new Vector3(0, 0.14f + 0.34f * chance, 0);
            var (thread, shine) = ((Lerp(cap, light, 0.5f) * 0.8f).WithAlpha(0), Lerp(light, White, 0.3f).WithAlpha(0));
            // It begins a little inside the rim, and grows thinner downwards.
            s.Spike(rim + new Vector3(0, 0.04f, 0), drop, Vector3.UnitX, 0.018f, 0.018f, thread, thread);
            s.Spike(drop, drop + new Vector3(0, 0.07f, 0), Vector3.UnitX, 0.034f, 0.034f, shine, thread);
            s.Spike(drop, drop - new Vector3(0, 0.1f, 0), Vector3.UnitX, 0.034f, 0.034f, shine, shine);
        }
        return s;
    }
}
