using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props;

/// <summary>What the large shapes behind the play are piled from. A drum is about 2 wide and carries the next one 2 higher.</summary>
public static class Formations
{
    private static Vector3 Round(float turn, float radius, float height) =>
        new(MathF.Cos(turn * MathF.Tau) * radius, height, -MathF.Sin(turn * MathF.Tau) * radius);

    /// <summary>A turned body whose corners stray from their circles; (radius, height) from the top down.</summary>
    private static Vector3 Rough((float Radius, float Height)[] outline, int row, int column, int around, int seed, float strays)
    {
        var chance = seed * 131 + row * 17 + column % around;
        var (radius, height) = outline[row];
        return Round(column % around / (float)around, radius * (1 + strays * (Contour.Noise(chance) - 0.5f)),
            height + radius * strays * 0.5f * (Contour.Noise(chance + 977) - 0.5f));
    }

    /// <summary>Every face has its own light and colour, which fades towards its lower right: a large one would look like paper.</summary>
    private static void Cut(Sculptor s, (float, float)[] outline, int around, int seed, float strays, Func<int, int, Colour> colour)
    {
        for (var r = 0; r + 1 < outline.Length; r++)
            for (var c = 0; c < around; c++)
            {
                s.NewSurface();
                var tone = colour(r, c);
                int At(int row, int column) => s.Corner(Rough(outline, row, column, around, seed, strays),
                    tone * ((row == r ? 1 : 0.86f) * (column == c ? 1 : 0.76f)));
                s.Quad(At(r, c), At(r, c + 1), At(r + 1, c + 1), At(r + 1, c));
            }
    }

    // ---- stone

    /// <summary>A bridge from x -1 to 1. Its ends are slimmer than the towers in which they vanish.</summary>
    public static Sculptor Span()
    {
        var s = new Sculptor();
        var path = new Vector3[9];
        for (var i = 0; i < path.Length; i++) path[i] = new(i / 4f - 1, 0.3f * MathF.Sin(i * MathF.PI / 8) + 0.05f * Contour.Noise(i), 0);
        s.Tube(path, 7, static t => 0.12f - 0.03f * MathF.Sin(t * MathF.PI) + 0.03f * Contour.Noise((int)(t * 8.01f)),
            static _ => Hex("C4BCC4"));
        return s;
    }

    /// <summary>
    /// A low hill for something that lies in a cave, whose floor is too steep for that: its flat top is 2 wide. It is less deep, or its foot would
    /// come out of the cut rock.
    /// </summary>
    public static Sculptor Knoll()
    {
        var s = new Sculptor { IsFarBehind = true };
        (float Radius, float Height)[] outline =
            [(0, 0.02f), (0.75f, 0.015f), (0.98f, -0.03f), (1.05f, -0.11f), (1.16f, -0.2f), (1.17f, -0.31f), (1.38f, -0.44f), (1.42f, -0.62f), (1.6f, -1),
                (1.65f, -1.8f)];
        const int around = 26;
        s.Sheet(outline.Length, around + 1, (r, c) => (Rough(outline, r, c, around, 7, r < 2 ? 0 : 0.16f) * new Vector3(1, 1, 0.38f),
            Hex("C4BCD4") * (r % 2 == 0 ? 1.1f : 0.8f)));
        return s;
    }

    // ---- crystals

    public static Sculptor Crystals(Colour low, Colour high)
    {
        var s = new Sculptor();
        for (var i = 0; i < 5; i++)
        {
            s.Place = Matrix4x4.CreateScale(i == 0 ? 1 : 0.5f + 0.3f * Contour.Noise(i)) * Matrix4x4.CreateRotationZ(i == 0 ? 0.08f : 0.6f)
                * Matrix4x4.CreateRotationY(i * 1.7f);
            Cut(s, [(0, 1.9f), (0.26f, 1.45f), (0.18f, -0.2f)], 5, i, 0.1f, (r, c) => Lerp(low, high, r == 0 ? 1 : c % 3 * 0.3f));
        }
        s.Place = Matrix4x4.Identity;
        // On slopes and walls one sees their foot: a rough lump of the same stone, which has not grown clear yet.
        Cut(s, [(0, 0.36f), (0.22f, 0.26f), (0.4f, 0.02f), (0.42f, -0.4f)], 7, 5, 0.3f,
            (r, c) => Lerp(low * 0.7f, high, 0.4f * Contour.Noise(r * 7 + c)));
        return s;
    }

    /// <summary>
    /// Beams of crystal as long as a hall is high, which lean on each other: 13 high, and 16 wide. They go on so far below their foot that no slope
    /// shows an end of them.
    /// </summary>
    public static Sculptor GreatCrystals(Colour low, Colour high)
    {
        var s = new Sculptor();
        (float X, float Z, float Long, float Thick, float Leans, float Back)[] beams =
            [(0, 0.6f, 13, 1.25f, -0.2f, 0.1f), (1.6f, 0.2f, 9.6f, 0.95f, -0.62f, 0), (-1.7f, 0, 9, 1.05f, 0.34f, 0.05f),
                (-2.4f, -0.8f, 6.2f, 0.7f, 0.86f, -0.1f), (2.6f, -1, 5, 0.75f, -0.25f, -0.15f), (0.2f, -1.6f, 3.6f, 0.62f, 0.2f, -0.4f),
                (3.6f, -1.2f, 3.2f, 0.5f, -0.9f, -0.3f)];
        for (var i = 0; i < beams.Length; i++)
        {
            var (x, z, tall, thick, leans, back) = beams[i];
            s.Place = Matrix4x4.CreateRotationY(i * 1.3f) * Matrix4x4.CreateRotationZ(leans) * Matrix4x4.CreateRotationX(back)
                * Matrix4x4.CreateTranslation(x, 0, z);
            // Clear at the tip, dark where it grows out of the rock.
            Cut(s, [(0, tall), (0.82f * thick, tall - 1.7f * thick), (thick, 0.35f * tall), (0.9f * thick, -3)], 6, i + 3, 0.08f,
                (r, c) => Lerp(low, high, r == 0 ? 0.75f + c % 2 * 0.25f : (r == 1 ? 0.42f : 0.12f) + c % 3 * 0.16f));
        }
        s.Place = Matrix4x4.Identity;
        Cut(s, [(0, 1), (2.2f, 0.7f), (3.3f, -0.6f), (3, -2.4f), (1.4f, -3.8f), (0, -4.2f)], 9, 5, 0.35f,
            (r, c) => Lerp(low, Hex("8090E0"), 0.2f + 0.6f * Contour.Noise(r * 9 + c)) * (r < 2 ? 1 : 0.75f));
        return s;
    }

    // ---- fire

    /// <summary>The sides of a column from right to left, as the player sees them. In one dark tone they would be a post across the picture.</summary>
    private static readonly Colour[] basalt = [Hex("6458B8"), Hex("A06CB0"), Hex("F0A4A8")];

    /// <summary>
    /// The same of a whole tower. Among mountains of blue and violet stone it is warm: with their hues it would be taken for glass. In blue
    /// water that would be grey.
    /// </summary>
    public static readonly Colour[] Warm = [Hex("6A2868"), Hex("EC5C50"), Hex("FFB070")], Violet = [Hex("4828B0"), Hex("A04CD8"), Hex("F890D0")];

    /// <summary>Tells the shader that the stone has upright grain.</summary>
    private const float Upright = -1;

    /// <summary>A bundle of six-sided columns, between which the melt shines. It faces the player.</summary>
    public static Sculptor Basalt(int seed, Colour[] sides)
    {
        var s = new Sculptor { IsFarBehind = true };
        // It has cooled in some places: of one heat it would be a lamp.
        s.Lathe([(0, 0.9f), (0.62f, 0.7f), (0.66f, 0.2f), (0.6f, -0.3f), (0.66f, -0.9f), (0.62f, -1.6f)], 6,
            p => Melt(0.2f + 0.45f * Contour.Noise(seed * 31 + (int)(p.Y * 9 + 40) * 7 + (int)(p.X * 4 + 9))));
        s.Region = Upright;
        for (var i = 0; i < 10; i++)
        {
            // Where one has fallen out the melt is seen.
            if (i == seed) continue;
            // The one in the middle bears what stands on them, and all reach down past the lowest tops of the next bundle.
            var (top, away) = i == 9 ? (2, 0) : (0.9f + 1.9f * Contour.Noise(seed * 11 + i), 0.62f + 0.25f * Contour.Noise(seed * 3 + i));
            s.Place = Matrix4x4.CreateTranslation(Round((i + 0.3f * Contour.Noise(seed + i)) / 9, away, 0));
            Cut(s, [(0, top + 0.08f), (0.29f, top), (0.31f, -3.4f)], 6, i, 0.08f,
                (r, c) => r == 0 ? Lerp(sides[2], Hex("FFE0B0"), 0.5f) : sides[Math.Min(c, 2)] * (0.72f + 0.42f * Contour.Noise(i * 6)));
        }
        return s;
    }

    /// <summary>The outline of an islet: how far from its middle, as a share of its half width, and how high.</summary>
    private static readonly (float Away, float Height)[] islet =
        [(0, 4.4f), (0.3f, 3.9f), (0.52f, 2.9f), (0.72f, 2.1f), (0.88f, 1), (1, 0.1f), (1.02f, -0.2f)];

    /// <summary>
    /// An islet on which a small volcano stands: worn ribs of rock, between which melt runs down and cools. Below the water there is nothing of it, as
    /// of all islands in the distance: it would hang there. It faces the player, and has no back.
    /// </summary>
    public static Sculptor BasaltIslet()
    {
        var s = new Sculptor { IsFarBehind = true };
        const int columns = 41;
        s.NewSurface();
        s.Sheet(islet.Length, columns, (r, c) =>
        {
            var ((away, height), turn, rib, chance) = (islet[r], 0.25f + 0.56f * (c / (columns - 1f) - 0.5f), c / 4, Contour.Noise(r * 41 + c));
            var (sin, cos) = MathF.SinCos(turn * MathF.Tau);
            // Every fourth column is a groove, and each rib ends at its own height.
            var (isGroove, steps) = (c % 4 == 0, r is > 0 and < 5 ? 1.3f * (Contour.Noise(rib + 70) - 0.5f) : 0);
            var far = away * (isGroove ? 0.86f : 1 + 0.12f * (Contour.Noise(rib * 3 + r) - 0.5f));
            // It ends in the line of the water: below that one would see where it is cut off.
            var at = new Vector3(8 * cos * far, height + steps + (r < 5 ? 0.25f * (chance - 0.5f) : 0), -5.4f * sin * far);
            if (isGroove && rib % 3 == 1 && r > 0) return (at, Melt(0.85f - 0.06f * r));
            var tone = Lerp(basalt[Math.Min(2, (int)(3 * (0.5f - 0.5f * cos)))], Hex("FFB880"), r < 3 ? 0.55f : 0);
            return (at, tone * ((isGroove ? 0.5f : 0.85f) + 0.3f * chance));
        });
        return s;
    }

    /// <summary>What broke off a tower of lava rock and lies at its foot. It widens downwards, so that nobody sees it from below on a slope.</summary>
    public static Sculptor BasaltBlock(Colour[] sides)
    {
        var s = new Sculptor();
        for (var i = 0; i < 2; i++)
        {
            s.Place = Matrix4x4.CreateScale(1 - 0.4f * i) * Matrix4x4.CreateRotationZ(0.16f) * Matrix4x4.CreateRotationY(i * 2.1f)
                * Matrix4x4.CreateTranslation(0.95f * i, 0, -0.3f * i);
            Cut(s, [(0, 0.62f), (0.6f, 0.48f), (1.45f, -1.5f)], 6, i + 5, 0.35f,
                (r, c) => r == 0 ? sides[2] * 0.92f : Lerp(sides[0], sides[1], 0.15f) * (0.7f + 0.8f * Contour.Noise(i * 6 + c)));
        }
        return s;
    }

    /// <summary>From the brim of a crater (0) down to the foot of its mountain (1), and on to where the deep begins (1.5).</summary>
    private static readonly Curve girth = Contour.Through((0, 0.17f), (0.2f, 0.25f), (0.45f, 0.4f), (0.7f, 0.64f), (1, 1.1f), (1.12f, 1.34f), (1.5f, 1.7f)),
        fall = Contour.Through((0, 1), (0.2f, 0.76f), (0.45f, 0.47f), (0.7f, 0.19f), (1, -0.2f), (1.12f, -0.42f), (1.5f, -1.4f));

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
        var ridges = MathF.Min(0.22f, 0.08f + 0.4f * down) * (1 - 0.85f * Maths.SmoothStep(0, 1, Maths.Between(0.6f, 1.1f, down)));
        // Below them the foot bulges here and there: smooth, its outline would be a straight edge.
        var bulges = 0.05f * Maths.Between(0.95f, 1.15f, down) * MathF.Sin(down * 19 + 3 * MathF.Sin(turn * 5 * MathF.Tau));
        return Round(winds, girth.At(down) * (1 + ridges * (Ridge(turn) - 0.5f) + bulges), fall.At(down) + broken);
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
        Slope(s, rows, [.. gullies], wide: 0.026f, floor: 0.8f, OnSlope,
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
            var swells = 0.75f + 0.4f * Contour.Noise(seed + 50) + 0.3f * MathF.Sin(rows[row] * 17 + number % gullies.Length);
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
            var middle = Round((i + 0.4f * Contour.Noise(i)) / 7, 0.54f + 0.08f * Contour.Noise(i + 20), 0);
            s.NewSurface();
            s.Sheet(2, 6, (r, c) =>
            {
                var at = middle + Round(c % 5 / 5f, r * (0.15f + 0.09f * Contour.Noise(i * 5 + c % 5)), 0);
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
            return (Round(turn, radius * (1 + swells), height + (r == 3 ? 0 : swells)),
                part == 1 ? Melt(0.95f - 0.2f * r) : r == 0 ? Melt(0.2f) : (Melt(0) * (0.8f + 0.9f * Contour.Noise(chance + 300))).WithAlpha(0.2f));
        });
        return s;
    }

    /// <summary>Melt that wells up between the highest columns of a tower.</summary>
    public static Sculptor LavaCap()
    {
        var s = new Sculptor();
        s.NewSurface();
        (float Radius, float Height, float Heat)[] rows =
            [(0, 0.4f, 0.7f), (0.45f, 0.36f, 0.64f), (0.85f, 0.15f, 0.56f), (1.1f, -0.2f, 0.46f), (1.15f, -0.8f, 0.35f), (0.9f, -1.6f, 0.1f)];
        s.Sheet(rows.Length, 12, (r, c) =>
        {
            var ((radius, height, heat), chance) = (rows[r], Contour.Noise(r * 11 + c % 11));
            return (Round(c % 11 / 11f, radius * (0.85f + 0.3f * chance), height), Melt(heat * (chance > 0.5f ? 0.15f : 1)));
        });
        return s;
    }

    // ---- what grows as high as a tower

    /// <summary>A piece of weed as high as a house. Its blades are long and hang over, so that a stem of many pieces is a tower of leaves.</summary>
    public static Sculptor GiantKelp(Colour low, Colour high)
    {
        var s = new Sculptor();
        s.Tube([new(0, -0.1f, 0), new(0, 2.1f, 0)], 3, static _ => 0.05f, _ => low);
        for (var i = 0; i < 6; i++) Blade(s, i * 2.55f, i * 0.35f, 1 + 0.45f * Contour.Noise(i * 3 + 1), 0.4f * Contour.Noise(i + 50), low, high);
        return s.Sway(static p => 1.6f * new Vector2(p.X, p.Z).Length());
    }

    /// <summary>Its young end: the blades stand close together and reach for the light, between golden floats.</summary>
    public static Sculptor KelpCrown(Colour low, Colour high)
    {
        var s = new Sculptor();
        s.Tube([new(0, -0.3f, 0), new(0.2f, 1.3f, 0)], 3, static t => 0.05f * (1 - 0.8f * t), _ => low);
        for (var i = 0; i < 6; i++) Blade(s, i * 2.4f, i * 0.2f, 0.95f - 0.06f * i, 0.5f + 0.1f * i, low, high);
        for (var i = 0; i < 3; i++)
        {
            var foot = new Vector3(0.1f * i - 0.1f, 0.1f + i * 0.3f, -0.1f);
            s.Spike(foot, foot + new Vector3(0, 0.3f, 0), Vector3.UnitX, 0.09f, 0.09f, Hex("F0D050"), Hex("F0D050"));
        }
        return s.Sway(static p => 1.2f * new Vector2(p.X, p.Z).Length() + 0.3f * MathF.Max(0, p.Y));
    }

    /// <summary>One long leaf with a fold along its middle. It rises from its stem by so much and hangs over at its tip.</summary>
    private static void Blade(Sculptor s, float turn, float up, float length, float rise, Colour low, Colour high)
    {
        s.Place = Matrix4x4.CreateScale(length) * Matrix4x4.CreateRotationZ(rise) * Matrix4x4.CreateScale(1, 1, 0.6f) * Matrix4x4.CreateRotationY(turn)
            * Matrix4x4.CreateTranslation(0, up, 0);
        // A little float carries it, from which it grows. On a thin stalk it would seem to drift beside its stem from afar.
        s.Ribbon([(Vector3.Zero, 0.09f), (new(0.4f, 0.2f, 0), 0.1f), (new(1, 0.22f, 0.1f), 0.105f), (new(1.62f, -0.14f, 0), 0)], new Vector3(0, 1, 0.6f),
            t => t == 0 ? Colour.Lerp(high, Colour.Hex("F0D050"), 0.6f) : Colour.Lerp(low, high, t));
        s.Place = Matrix4x4.Identity;
    }

    /// <summary>A piece of a trunk with winding stripes, which wears a frill of light.</summary>
    public static Sculptor Stalk(Colour skin, Colour light)
    {
        const int around = 12;
        var s = new Sculptor();
        Colour pale = Colour.Lerp(skin, light, 0.5f), dark = skin * 0.5f, shine = (Colour.Lerp(skin, light, 0.7f) * 0.8f).WithAlpha(0);
        // It hides where the next piece stands on it.
        (Vector3, Colour) Frill(int c) => c % 2 == 0 ? (Round(c % around / (float)around, 1.15f, 2.2f), shine)
            : (Round(c % around / (float)around, 0.86f, 1.92f), Colour.Lerp(skin, shine, 0.6f).WithAlpha(0));
        s.NewSurface();
        s.Sheet(2, around + 1, (r, c) => r == 0 ? (Round(c % around / (float)around, 0.42f, 2.04f), dark.WithAlpha(0)) : Frill(c));
        (float Radius, float Height)[] outline = [(0, 0), (0.57f, 1.68f), (0.48f, 1.15f), (0.47f, 0.6f), (0.56f, 0)];
        s.NewSurface();
        s.Sheet(outline.Length, around + 1, (r, c) => r == 0 ? Frill(c)
            : (Round(c % around / (float)around, outline[r].Radius, outline[r].Height), ((r + c) % 2 == 0 ? pale : dark).WithAlpha(r == 1 ? 0 : 1)));
        return s;
    }

    /// <summary>They spread round the foot of a trunk, which would seem to hover above the ground without them.</summary>
    public static Sculptor StalkRoots(Colour skin)
    {
        (float Radius, float Height)[] outline = [(0.42f, 1.5f), (0.8f, 0.75f), (1.35f, 0.3f), (2.1f, 0.02f), (3.2f, -0.8f)];
        var (s, back) = (new Sculptor(), Colour.Lerp(skin, Colour.Hex("B060FF"), 0.6f));
        s.NewSurface();
        s.Sheet(outline.Length, 16, (r, c) =>
        {
            // Their backs run out far along the ground; between them it comes up to the trunk.
            var (radius, height) = outline[r];
            var hollow = c % 3 == 0 ? 0 : 0.12f * r + 0.05f * Contour.Noise(c % 15);
            var tone = c % 3 == 0 ? (back * (1.1f - 0.1f * r)).WithAlpha(0.045f) : skin * (0.8f - 0.13f * r);
            return (Round(c % 15 / 15f, radius * (1 - hollow), height - 1.2f * hollow), tone);
        });
        return s;
    }

    /// <summary>Curling stems that carry a light each.</summary>
    public static Sculptor Lanterns(Colour stem, Colour light)
    {
        var s = new Sculptor();
        for (var i = 0; i < 3; i++)
        {
            var high = 1.15f + 0.45f * i;
            s.Place = Matrix4x4.CreateRotationY(i * 2.2f);
            s.Tube([new(0.04f, -0.1f, 0), new(0.02f, high * 0.5f, 0), new(0.16f, high * 0.85f, 0), new(0.4f, high, 0), new(0.6f, high - 0.12f, 0)], 3,
                static t => 0.055f - 0.035f * t, t => Colour.Lerp(stem, light, 0.5f * t * t));
            // A bell that opens towards its light, with a drop in its mouth.
            s.Place = Matrix4x4.CreateTranslation(0.62f, high - 0.12f, 0) * s.Place;
            (float Wide, float Up)[] bell = [(0.03f, 0.02f), (0.15f, -0.07f), (0.19f, -0.25f), (0.16f, -0.37f), (0.27f, -0.5f)];
            s.NewSurface();
            s.Sheet(bell.Length, 7, (r, c) =>
            {
                var (sin, cos) = MathF.SinCos(c * MathF.PI / 3);
                var tone = Colour.Lerp(stem * 1.3f, r > 2 ? Colour.Lerp(light, Colour.White, 0.5f).WithAlpha(light.A) : light, r / 3f);
                return (new Vector3(bell[r].Wide * cos, bell[r].Up + (r == 4 && c % 2 == 0 ? 0.07f : 0), -bell[r].Wide * sin), tone * (c % 2 == 0 ? 1 : 0.72f));
            });
            s.Spike(new(0, -0.36f, 0), new(0, -0.68f, 0), Vector3.UnitX, 0.08f, 0.08f, Colour.Lerp(light, Colour.White, 0.8f), light);
        }
        return s.Sway(static p => p.Y * 0.6f);
    }

    /// <summary>
    /// Weed that floats in a tangle: its leaves lie on the water and curl up at their tips, little golden floats carry it, and strands hang below.
    /// </summary>
    public static Sculptor WeedRaft()
    {
        var s = new Sculptor();
        const int leaves = 24, strands = 10;
        for (var i = 0; i < leaves; i++)
        {
            var (aside, chance) = (MathF.Sqrt((i + 0.5f) / leaves), Contour.Noise(i + 50));
            s.Place = Matrix4x4.CreateScale(1.1f - 0.4f * aside + 0.4f * chance) * Matrix4x4.CreateRotationY(i * 2.4f + chance)
                * Matrix4x4.CreateTranslation(Round(i * 0.382f, 1.9f * aside, -0.08f * chance));
            s.Ribbon([(new(0, -0.12f, 0), 0.04f), (new(0.3f, 0.06f, 0), 0.1f), (new(0.65f, 0.07f, 0), 0.1f), (new(1, 0.24f, 0), 0)],
                new Vector3(0.1f, 0.7f, 0.7f), t => Colour.Lerp(Hex("3C7838"), i % 3 == 0 ? Hex("F0D858") : Hex("A8D858"), t));
            if (i % 3 == 0) s.Ball(new(0.2f, 0.02f, -0.1f), 0.1f, 3, Hex("F8C848"));
        }
        s.Place = Matrix4x4.Identity;
        for (var i = 0; i < strands; i++)
        {
            // The longest hang in the middle. Little leaves stand off from them to both sides.
            var (at, down) = (Round(i * 0.382f, 0.55f * MathF.Sqrt(i), 0), 0.8f + 1.9f * Contour.Noise(i + 7) * (1.1f - i / (float)strands));
            Vector3 Wave(float t) => at + new Vector3(0.1f * MathF.Sin(t * 4 + i), -t * down, 0);
            static Colour Tone(float t) => Colour.Lerp(Hex("B8D048"), Hex("58B070"), t);
            s.Ribbon([(Wave(0), 0.03f), (Wave(0.35f), 0.03f), (Wave(0.7f), 0.025f), (Wave(1), 0)], Vector3.UnitX, Tone);
            for (var k = 0; k < 6; k++)
            {
                var (t, side) = (0.1f + k * 0.14f, k % 2 == 0 ? 1 : -1);
                s.NewSurface();
                int Rim(float aside, float up, Colour tone) => s.Corner(Wave(t) + new Vector3(side * aside, up, 0.04f * aside), tone);
                s.Quad(Rim(0, 0, Tone(t)), Rim(0.12f, 0.04f, Tone(t)), Rim(0.26f, -0.08f, Hex("E0E870")), Rim(0.13f, -0.12f, Tone(t) * 0.8f));
            }
        }
        return s.Sway(static p => MathF.Max(0, -p.Y) * 0.8f);
    }
}
