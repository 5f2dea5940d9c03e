using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props;

/// <summary>Ice as it breaks: in columns of different height, with snow on what is level.</summary>
public static class Icebergs
{
    /// <summary>Alpha says how much snow may lie there.</summary>
    private static Colour Above(float down, float chance) => down < 0 ? Hex("F8FCFF")
        : Lerp(Hex("FCFFFF"), Hex("9CD4FC"), Maths.Clamp01(1.3f * down + 0.4f * (chance - 0.5f)));

    /// <summary>Its colour comes with the depth.</summary>
    private static Colour Below(float down, float chance) => (White * (0.84f + 0.24f * chance)).WithAlpha(0);

    private static Colour Deep(Vector3 at, Colour colour) =>
        colour.A > 0 ? colour : (colour * Lerp(Hex("D0FCF8"), Hex("7090F4"), Maths.Clamp01(-0.24f * at.Y))).WithAlpha(0);

    private static Vector3 Round(float turn, float radius, float height) =>
        new(MathF.Cos(turn * MathF.Tau) * radius, height, MathF.Sin(turn * MathF.Tau) * radius);

    /// <summary>
    /// Columns that float side by side. Each is widest below the water: there the half that rises meets the one that hangs down.
    /// </summary>
    private static Sculptor Floating(int seed, float wide, Func<int, float, (float Top, float Deep)> ends)
    {
        const int columns = 6;
        var s = new Sculptor();
        for (var i = 0; i < columns; i++)
        {
            var chance = Contour.Noise(seed * 53 + i * 11);
            var ((top, deep), turn) = (ends(i, chance), (i + 0.5f * chance) / (columns - 1) + 0.13f * seed);
            // Were all widest at one height, together they would be a cut gem.
            var widest = top < -1 ? -0.5f : -0.3f - 0.4f * (chance * 13.7f % 1) * deep;
            var (away, girth, narrow) = (i == 0 ? 0 : 0.55f * wide, (i == 0 ? 0.6f : 0.5f) * wide, (0.24f + 0.16f * chance) * wide);
            var beds = top + deep > 4 ? 2 : 1;
            if (top > widest)
                Cliffs.Raise(s, new(Round(turn, 0.7f * away, top), Round(turn, away, widest), girth * (1 - 0.3f * top), girth, 6, beds, seed * 90 + i), Above);
            s.Place = Matrix4x4.CreateScale(1, -1, 1);
            Cliffs.Raise(s, new(Round(turn, 0.75f * away, deep), Round(turn, away, -widest), narrow, girth, 6, beds, seed * 90 + i), Below);
            s.Place = Matrix4x4.Identity;
        }
        s.Shade(Deep);
        // About so large they will be.
        s.MeasureAlong(static _ => 2.5f);
        return s;
    }

    /// <summary>How wide an iceberg is from below the water up to its peak, and how high.</summary>
    private static readonly (float Radius, float Height)[] berg =
        [(1.2f, -1.5f), (2, -1.05f), (2.05f, -0.4f),
            (1.62f, 0.45f), (1.42f, 1.25f), (0.98f, 1.9f), (0.62f, 2.75f), (0.02f, 3.35f)];

    private const int Waterline = 2, Sides = 9;

    /// <summary>A mountain of ice that broke off in steps, with snow on its peak. What is left of its foot hangs below.</summary>
    public static Sculptor Berg(int seed)
    {
        var s = Floating(seed, 2.1f, static (i, chance) => (-9, i == 0 ? 4.4f : 2 + 1.8f * (chance * 7.3f % 1)));
        for (var row = 0; row < berg.Length - 1; row++)
            for (var c = 0; c < Sides; c++)
            {
                s.NewSurface();
                // Below the water little light tells its sides apart, so each is clear at its upper left and clouded at its lower right.
                var clear = 0.86f + 0.14f * Contour.Noise(seed * 71 + row * 13 + c);
                int At(int r, int column) =>
                    CornerOfBerg(s, seed, r, column % Sides, row >= Waterline ? 1 : clear * (r == row ? 0.84f : 1) * (column == c ? 1 : 0.74f));
                s.Quad(At(row + 1, c), At(row + 1, c + 1), At(row, c + 1), At(row, c));
            }
        // About so large they will be.
        s.MeasureAlong(static _ => 2.5f);
        return s;
    }

    private static int CornerOfBerg(Sculptor s, int seed, int row, int column, float clear)
    {
        var ((radius, height), above) = (berg[row], row - Waterline);
        // Each side has steps of its own height, or all of them together would be rings.
        var (side, chance) = (Contour.Noise(seed * 53 + column), Contour.Noise(seed * 97 + above * 9 + column));
        var (far, turn) = (radius * (0.72f + 0.26f * side + 0.3f * chance), (column + 0.5f * (chance - 0.5f)) * MathF.Tau / Sides);
        var up = MathF.Max(0, height);
        var lean = 0.44f * up * (Contour.Noise(seed * 7) - 0.5f);
        var step = row == berg.Length - 1 ? 0.4f : 0.75f * Contour.Noise(seed * 31 + column + above * 5) * MathF.Min(1, 0.5f + up);
        // Below, its rim is broken.
        if (row == 1) step -= 0.9f * side;
        // Snow lies on what is white, and the deep foot is blue.
        var tone = above > 0 ? Lerp(Hex("B4E2F8"), Hex("F4FCFF"), 0.25f * above + 0.3f * chance)
            : (Lerp(Hex("D4FFF4"), Hex("7898F8"), Maths.Clamp01(-0.26f * height) + 0.4f * (chance - 0.5f)) * clear).WithAlpha(0);
        return s.Corner(new Vector3(MathF.Cos(turn) * far * 1.3f + lean, height + step, -MathF.Sin(turn) * far), tone);
    }

    /// <summary>A floe of several plates under snow. Long columns of ice hang below it.</summary>
    public static Sculptor Floe(int seed) =>
        Floating(seed + 20, 2, static (i, chance) => (0.2f + 0.5f * chance, i == 0 ? 4.2f : 1.5f + 2.2f * (chance * 7.3f % 1)));

    /// <summary>A peak of ice that stands on the ground, as high as a mountain.</summary>
    public static Sculptor Peak(int seed)
    {
        var s = Cliffs.Crag(seed, static (down, chance) => down < 0 ? Hex("FFFFFF")
            : (Lerp(Hex("A0F0FF"), Hex("6890FF"), 0.7f * down + 0.3f * chance) * (0.78f + 0.36f * chance)).WithAlpha(0.3f));
        s.MeasureAlong(static _ => 3);
        return s;
    }
}
