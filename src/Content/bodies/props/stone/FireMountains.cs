using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props.stone;

/// <summary>Mountains down which lava runs, and where it wells up.</summary>
public static class FireMountains
{
    /// <summary>From the brim of a crater (0) down to the foot of its mountain (1), and on to where the deep begins (1.5).</summary>
    private static readonly Curve girth = Contour.Through((0, 0.17f), (0.2f, 0.25f), (0.45f, 0.4f), (0.7f, 0.64f), (1, 1.1f), (1.12f, 1.34f), (1.5f, 1.7f)),
        fall = Contour.Through((0, 1), (0.2f, 0.76f), (0.45f, 0.47f), (0.7f, 0.19f), (1, -0.2f), (1.12f, -0.42f), (1.5f, -1.4f));

    /// <summary>So far out and so high a mountain of radius 1 still runs out gently. Below that it falls away like a wall.</summary>
    public static readonly Vector2 EndOfFoot = new(1.2f, -0.3f);

    /// <summary>How high the lake of lava lies in its crater: so near to the brim that one sees it from a little above.</summary>
    public const float Lake = 0.88f;

    /// <summary>How high a mountain of radius 1 is so far from its middle, on average.</summary>
    public static float HeightOfCone(float away)
    {
        if (away > girth.At(1.5f)) return float.MinValue;
        var (above, below) = (0f, 1.5f);
        for (var i = 0; i < 10; i++)
        {
            var middle = (above + below) / 2;
            if (girth.At(middle) < away) above = middle;
            else below = middle;
        }
        return fall.At(below);
    }

    /// <summary>How far a slope stands out here: between its ridges, which wind and branch, lie the gullies.</summary>
    private static float Ridge(float turn) => 0.5f + 0.5f * MathF.Sin(turn * 7 * MathF.Tau + 1.6f * MathF.Sin(turn * 3 * MathF.Tau + 0.6f));

    private static Vector3 OnSlope(float turn, float down)
    {
        var winds = turn + 0.022f * MathF.Sin(down * 7 + turn * 2 * MathF.Tau);
        var broken = (1 - MathF.Min(1, down * 2.5f)) * (0.07f * MathF.Sin(turn * MathF.Tau + 2.2f) + 0.02f * MathF.Sin(turn * 5 * MathF.Tau));
        // Ridges run out into the foot. Where they broke off, their ends would hang in the water.
        // Higher ones would hide the streams between them from whoever looks along the slope.
        var ridges = MathF.Min(0.12f, 0.06f + 0.2f * down) * (1 - 0.85f * Maths.SmoothStep(0, 1, Maths.Between(0.6f, 1.1f, down)));
        // Below them the foot bulges here and there: smooth, its outline would be a straight edge.
        var bulges = 0.05f * Maths.Between(0.95f, 1.15f, down) * MathF.Sin(down * 19 + 3 * MathF.Sin(turn * 5 * MathF.Tau));
        return Contour.Round(winds, girth.At(down) * (1 + ridges * (Ridge(turn) - 0.5f) + bulges), fall.At(down) + broken);
    }

    /// <summary>A mountain of radius 1 down which lava runs. One that rises from the deep has a foot that is never seen to end.</summary>
    public static Sculptor Cone(bool isDeep)
    {
        var s = new Sculptor { IsFarBehind = !isDeep };
        var gullies = new List<float>();
        for (var turn = 0f; turn < 1; turn += 0.004f)
            if (Ridge(turn) <= Ridge(turn - 0.004f) && Ridge(turn) < Ridge(turn + 0.004f)) gullies.Add(turn);
        // Close enough for streams that wind.
        var rows = new float[isDeep ? 23 : 21];
        // The foot comes near to the play, and is as rough as the slope.
        for (var row = 0; row < rows.Length; row++) rows[row] = isDeep ? row * (0.05f + 0.0008264f * row) : row / 20f;
        Colour dark = Hex("20183C"), crest = Hex("B85C3C"), deep = Hex("4858C0");
        Slope(s, rows, [.. gullies], wide: 0.026f, floor: Lake, OnSlope,
            (turn, chance) => Lerp(dark, crest, (0.25f + 0.75f * Ridge(turn)) * (0.55f + 0.6f * chance)).WithAlpha(0.2f),
            isDeep ? (0.78f, 1, 1.6f) : null);
        // Its wide foot fills the picture of whoever swims before it. In the blue of the deep its stone stays behind, and the fire shines.
        if (isDeep)
            s.Shade((p, c) => c.A == 0 ? c : Lerp(c, deep.WithAlpha(c.A), 0.45f * Maths.SmoothStep(0, 1, Maths.Between(0.25f, -0.25f, p.Y))));
        return s;
    }

    /// <summary>Melt as it cools: white-hot at 1, black crust at 0.</summary>
    public static Colour Melt(float heat)
    {
        var tone = heat > 0.6f ? Lerp(Hex("F4741C"), Hex("FFDC6C"), heat * 2.5f - 1.5f)
            : heat > 0.25f ? Lerp(Hex("9C1C0C"), Hex("F4741C"), (heat - 0.25f) / 0.35f) : Lerp(Hex("2C2028"), Hex("9C1C0C"), heat * 4);
        return tone.WithAlpha(0.2f * MathF.Max(0, 1 - heat * 4));
    }

    /// <summary>A crater from the middle of its lake up to its brim: how far out and how high, as shares of the brim's, and how hot.</summary>
    private static readonly (float Away, float Up, float Heat)[] crater =
        [(0, 0.1f, 1), (0.55f, 0, 1), (0.7f, 0.1f, 0.7f), (0.8f, 0.4f, 0.3f), (0.9f, 0.72f, 0.1f), (1, 1, 0)];

    /// <summary>
    /// The slope of a volcano, from its brim (0) down, and the crater in it. Lava wells over the brim and runs down each gully, as far as it
    /// gets: it is a part of the slope itself, white-hot in the middle, with crust at its sides. Places are asked with the turn and the way down.
    /// </summary>
    /// <param name="streams">Where the shortest and the longest stream have cooled, and so many times as hot as usual they are on their way.</param>
    public static void Slope(Sculptor s, float[] rows, float[] gullies, float wide, float floor, Func<float, float, Vector3> at,
        Func<float, float, Colour> stone, (float Least, float Most, float Heat)? streams = null)
    {
        // To each gully belong the two banks of its stream, the melt between them, hottest in the middle, and the ridge up to the next.
        const int parts = 6, core = 2, ridge = 5;
        var around = gullies.Length * parts;

        // It cools slowly at first, and ends in crust that is as dark as the stone.
        var (least, most, hot) = streams ?? (0.35f, 0.95f, 1);
        float HeatLeft(int row, int number) => hot * (1 - rows[row] / float.Lerp(least, most, Contour.Noise(number * 7 + 7)));

        float TurnOf(int row, int column)
        {
            var (number, part) = (column / parts, column % parts);
            if (part == ridge) return (TurnOf(row, column - 1) + TurnOf(row, column + 1)) / 2;
            var (gully, seed) = (number % gullies.Length, number % gullies.Length * 40 + row);
            var middle = gullies[gully] + number / gullies.Length;
            // It winds, swells where it is held up, and runs out to a point.
            middle += 0.012f * MathF.Min(1, 4 * rows[row]) * MathF.Sin(rows[row] * 15 + number % gullies.Length * 2.3f);
            var ends = Math.Clamp(4 / hot * HeatLeft(row, number % gullies.Length), 0.1f, 1);
            var swells = 0.8f + 0.2f * Contour.Noise(seed + 50) + 0.12f * MathF.Sin(rows[row] * 17 + number % gullies.Length);
            var half = wide * MathF.Min(1, 0.5f + 2 * rows[row]) * swells * ends / at(middle, rows[row]).WithY(0).Length() / MathF.Tau;
            return middle + 0.006f * (Contour.Noise(seed) - 0.5f) + half * (part - core) * (part is 0 or 4 ? 0.75f : 0.65f);
        }

        Colour Tone(int row, int column)
        {
            var (number, part, chance) = (column % around / parts, column % parts, Contour.Noise(row * 53 + column % around));
            var rock = stone(TurnOf(row, column), chance);
            var left = HeatLeft(row, number);
            if (left <= 0 || part == ridge) return rock;
            // The stone beside it is hot, and shines in its cracks.
            return part is 0 or 4 ? Lerp(rock, Melt(0.12f), MathF.Min(1, 3 * left))
                : Lerp(rock, Melt(MathF.Min(1, 0.15f + 1.6f * left) * (part == core ? 0.78f + 0.2f * chance : 0.45f + 0.15f * chance)), MathF.Min(1, 4 * left));
        }

        s.NewSurface();
        s.Sheet(rows.Length, around + 1, (r, c) =>
        {
            // The pattern of its stone goes round it seven times.
            var turn = TurnOf(r, c);
            s.Region = 1 + 7 * turn;
            return (at(turn, rows[r]), Tone(r, c));
        });
        // The far wall is lit from below: dark at the brim, and brighter the deeper one looks. So far off on the pattern it bears no crust, which
        // would make it ragged.
        s.NewSurface();
        s.Sheet(crater.Length, around + 1, (r, c) =>
        {
            var (turn, brim) = (TurnOf(0, c), at(TurnOf(0, c), 0));
            s.Region = 100 + 7 * turn;
            var (away, up, heat) = crater[r];
            // Of one heat it would be a pale sheet: crust swims on the lake, and ribs of cold stone stand out of the wall.
            if (r is > 0 and < 5) heat *= 0.35f + 0.65f * Contour.Noise(r * 53 + c % around / 2 + 700);
            return (new Vector3(brim.X * away, Maths.Lerp(floor, brim.Y, up), brim.Z * away), heat > 0 ? Melt(heat) : stone(turn, 0.3f));
        });
        s.Region = 0;
    }

    /// <summary>Lava wells up between plates of crust and runs over its brim, which has cracked in a few places.</summary>
    public static Sculptor LavaPool()
    {
        var s = new Sculptor();
        (float Radius, float Height)[] outline = [(0.74f, 0.36f), (0.92f, 0.47f), (1.12f, 0.2f), (1.45f, -0.35f)];
        s.Lathe([(0, 0.62f), (0.42f, 0.56f), (0.84f, 0.34f)], 9, static p => Melt(1.05f - 0.5f * p.WithY(0).Length()));
        for (var i = 0; i < 7; i++)
        {
            // The middle stays free.
            var middle = Contour.Round((i + 0.4f * Contour.Noise(i)) / 7, 0.54f + 0.08f * Contour.Noise(i + 20), 0);
            s.NewSurface();
            s.Sheet(2, 6, (r, c) =>
            {
                var at = middle + Contour.Round(c % 5 / 5f, r * (0.15f + 0.09f * Contour.Noise(i * 5 + c % 5)), 0);
                return (at with { Y = 0.645f - 0.36f * at.LengthSquared() }, Melt(r == 0 ? 0 : 0.28f));
            });
        }
        s.NewSurface();
        s.Sheet(outline.Length, 21, (r, c) =>
        {
            // Four columns to each crack: its two lips, the melt between them, and the rock up to the next.
            var (crack, part, chance) = (c % 20 / 4, c % 4, r * 20 + c % 20);
            var turn = (crack + 0.5f * Contour.Noise(crack + 60) + (part == 3 ? 0.5f : (part - 1) * 0.07f) + 0.05f * MathF.Sin(r * 2 + crack)) / 5;
            var (radius, height) = outline[r];
            var swells = part == 1 ? -0.03f : 0.12f * Contour.Noise(chance) - 0.02f;
            return (Contour.Round(turn, radius * (1 + swells), height + (r == 3 ? 0 : swells)),
                part == 1 ? Melt(0.95f - 0.2f * r) : r == 0 ? Melt(0.2f) : (Melt(0) * (0.8f + 0.9f * Contour.Noise(chance + 300))).WithAlpha(0.2f));
        });
        return s;
    }
}
