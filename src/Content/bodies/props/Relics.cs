using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props;

/// <summary>What people and others have built or lost, by which one knows a part of the sea.</summary>
public static class Relics
{
    private static readonly Colour lamp = Hex("FFD878").WithAlpha(0), ember = Hex("C88840").WithAlpha(0),
        wood = Hex("B87048"), rust = Hex("A85C38"), bone = Hex("EFE6CC");

    internal static void Rod(this Sculptor s, Vector3 from, Vector3 to, float radius, Colour colour, int around = 5) =>
        s.Tube([from, to], around, _ => radius, _ => colour);

    internal static void Block(this Sculptor s, Vector3 middle, Vector3 half, Colour colour) => s.Box(middle, half, _ => colour);

    /// <summary>A flat patch that faces the player.</summary>
    internal static void Pane(this Sculptor s, Vector3 middle, float halfWidth, float halfHeight, Colour colour)
    {
        s.NewSurface();
        int At(float x, float y) => s.Corner(middle + new Vector3(x * halfWidth, y * halfHeight, 0), colour);
        s.Quad(At(-1, -1), At(1, -1), At(1, 1), At(-1, 1));
    }

    /// <summary>A part of a ring that faces the player; degrees count from the right.</summary>
    internal static void Bow(this Sculptor s, Vector3 middle, Vector2 radius, float from, float to, float thick, Colour colour, int steps = 8)
    {
        var path = new Vector3[steps + 1];
        for (var i = 0; i <= steps; i++)
        {
            var (sin, cos) = MathF.SinCos(float.Lerp(from, to, i / (float)steps) * Maths.ToRadians);
            path[i] = middle + new Vector3(cos * radius.X, sin * radius.Y, 0);
        }
        s.Tube(path, 4, _ => thick, _ => colour);
    }

    // ---- ships

    /// <summary>An ocean liner, 28 long, whose lamps still burn. Through a wound in her side one looks into her decks.</summary>
    public static Sculptor Liner()
    {
        var s = new Sculptor { IsFarBehind = true };
        HullOfLiner(s, Hex("46526C"));
        var white = Hex("DCDCD0");
        for (var deck = 0; deck < 3; deck++)
        {
            var (half, y, z) = (9.4f - deck * 1.3f, 4.3f + deck * 0.62f, 1.5f - deck * 0.2f);
            s.Box(new(-0.5f, y, 0), new(half, 0.31f, z), p => p.Y < y ? white * 0.6f : white * 0.85f);
            // The edge of each deck stands out over the windows below it, on pillars.
            s.Block(new(-0.5f, y + 0.3f, -0.12f), new(half + 0.15f, 0.05f, z + 0.1f), deck == 2 ? Hex("B08C60") : white);
            for (var x = -half; x < half - 0.8f; x += 0.6f) s.Pane(new(x, y, -z - 0.02f), 0.15f, 0.13f, Window(x + deck * 40));
            for (var x = -half - 0.3f; x < half - 0.5f; x += 2.4f) s.Pane(new(x, y, -z - 0.2f), 0.035f, 0.3f, white * 0.9f);
        }
        for (var x = -10f; x < 10; x += 0.8f)
            for (var y = 2.1f; y < 3.2f; y += 0.75f)
                if (Wounded(x, y) > 1.6f) Porthole(s, x, y, 0.12f, Window(x + y * 30));
        for (var i = 0; i < 6; i++)
            if (i != 3)
                s.Ball(new(-6.2f + i * 2.2f, 6.15f, -1.2f), new Vector3(0.75f, 0.24f, 0.25f), 3, 6, static p => p.Y > 0.5f ? Hex("B8A888") : Hex("E0DCCC"));
        for (var i = 0; i < 4; i++)
        {
            // The last one has broken off.
            var (x, high) = (i * 3.6f - 6, i == 3 ? 7.1f : 8.2f);
            Vector3 Up(float y) => new(x - (y - 5.4f) * 0.135f, y, 0);
            s.Tube([Up(5.6f), Up(high), Up(high + 0.02f), Up(high + 0.6f), Up(high + 0.61f)], 9, static t => t < 1 ? 0.62f : 0,
                t => t < 0.3f ? Hex("D89048") : i == 3 ? rust : Hex("282834"));
        }
        foreach (var x in (float[])[-11, 10.5f]) s.Rod(new(x, 4, 0), new(x - 0.6f, 10.5f, 0), 0.09f, wood);
        // Lamps hang from the rope between her masts.
        Vector3[] rope = [new(-13.8f, 4, 0), new(-11.6f, 10.4f, 0), new(-6, 9.7f, 0), new(0, 9.4f, 0), new(5, 9.7f, 0),
            new(9.9f, 10.4f, 0), new(13.9f, 4.6f, 0)];
        s.Tube(rope, 3, static _ => 0.025f, static _ => wood * 0.5f);
        for (var i = 0; i + 1 < rope.Length; i++)
            for (var share = 0.1f; share < 1; share += 0.2f)
                s.Pane(Vector3.Lerp(rope[i], rope[i + 1], share) - new Vector3(0, 0.12f, 0.03f), 0.05f, 0.07f, Window(i * 9 + share * 10));
        return s;
    }

    /// <summary>
    /// A steamer of the coast, 28 long, that has lain on the ground for long: her house stands amidships between two holds, one funnel has broken off, and
    /// coral grows on her decks.
    /// </summary>
    public static Sculptor Steamer()
    {
        var s = new Sculptor { IsFarBehind = true };
        HullOfLiner(s, Hex("2C7484"));
        Colour white = Hex("F0E8D4"), red = Hex("E0502C");
        // The house: each storey is rounded in front, and the edge of its roof throws a shadow.
        for (var deck = 0; deck < 3; deck++)
        {
            var (from, to, y, z) = (-5.6f + deck * 1.1f, 4.4f - deck * 0.9f, 4 + deck * 1.15f, 1.6f - deck * 0.15f);
            Section At(float x, float share, float more) => new(x, y + 1.05f + more, y - 0.1f, z * share + more);
            s.Loft([At(from, 0.1f, 0), At(from + 0.05f, 0.95f, 0), At(to - 1.2f, 1, 0), At(to - 0.4f, 0.8f, 0), At(to, 0.2f, 0)], 8,
                (p, up) => up > 0.6f ? wood * 0.9f : white * (up < -0.5f ? 0.5f : 0.82f + 0.2f * Contour.Noise((int)(p.X * 2) + deck * 9)), 0.4f);
            s.Block(new((from + to) / 2, y + 1.1f, 0), new((to - from) / 2 + 0.15f, 0.07f, z + 0.25f), deck == 1 ? red : white);
            for (var x = from + 0.7f; x < to - 0.9f; x += 0.95f)
            {
                s.Pane(new(x, y + 0.5f, -z - 0.04f), 0.28f, 0.3f, rust * 0.7f);
                s.Pane(new(x, y + 0.5f, -z - 0.06f), 0.2f, 0.22f, Window(x + deck * 31));
            }
        }
        for (var x = -10f; x < 10; x += 1.1f) if (Wounded(x, 2.7f) > 1.6f) Porthole(s, x, 2.7f, 0.16f, Window(x * 7));
        FunnelOf(s, -2.6f, 7.2f, 11.2f, red);
        FunnelOf(s, 0.6f, 7.2f, 8.7f, red);
        foreach (var (x, high) in ((float, float)[])[(-8, 11.5f), (6.6f, 13)])
        {
            s.Tube([new(x, 3.6f, 0), new(x - 0.3f, high, 0)], 6, static t => 0.2f - 0.1f * t, static _ => Hex("E0A840"));
            s.Rod(new(x - 0.1f, 5.4f, -0.2f), new(x + (x < 0 ? -3.4f : 3), 8.6f, -0.5f), 0.09f, Hex("E0A840"), 4);
            s.Rod(new(x - 0.3f, high - 0.4f, 0), new(x + (x < 0 ? -3.4f : 3), 8.6f, -0.5f), 0.03f, wood * 0.5f, 3);
            s.Rod(new(x - 0.3f, high - 0.3f, 0), new(x + (x < 0 ? 4.6f : -4), 7.4f, 0), 0.03f, wood * 0.5f, 3);
        }
        (float X, float Y, float Size, string Tone)[] grown =
            [(-11, 4, 1.5f, "FF7898"), (-6.9f, 3.9f, 1.8f, "FFB040"), (5.6f, 4, 1.6f, "F85888"), (8.6f, 4.1f, 1.3f, "FFC048"), (11.6f, 4.4f, 1.1f, "B070F0")];
        foreach (var (x, y, size, tone) in grown)
        {
            s.Place = Matrix4x4.CreateTranslation(x, y, -0.7f);
            s.Add(Plants.Fingers((int)x + 20, 6, Hex(tone) * 0.6f, Hex(tone), size));
        }
        s.Place = Matrix4x4.Identity;
        return s;
    }

    /// <summary>One that broke off, 4 long, half sunk in the sand.</summary>
    public static Sculptor Funnel()
    {
        var s = new Sculptor { Place = Matrix4x4.CreateRotationZ(-1.35f) * Matrix4x4.CreateTranslation(-2, 0.15f, 0) };
        FunnelOf(s, 0, 0, 4, Hex("E0803C"));
        s.Ball(Vector3.Zero, new Vector3(0.79f, 0.05f, 0.79f), 3, 9, static _ => Hex("14101C"));
        s.Place = Matrix4x4.Identity;
        return s;
    }

    private static void FunnelOf(Sculptor s, float x, float from, float to, Colour paint)
    {
        Vector3 Up(float y) => new(x - (y - from) * 0.12f, y, 0);
        // Each colour has a piece of its own, so that borders are sharp.
        foreach (var (low, high, tone) in ((float, float, Colour)[])[(0, 1.7f, paint), (1.7f, 2.5f, White), (2.5f, 3.2f, paint), (3.2f, 4, Hex("282834"))])
            if (from + low < to) s.Tube([Up(from + low), Up(MathF.Min(from + high, to))], 9, static _ => 0.8f, _ => tone);
        s.Ball(Up(to - 0.02f), new Vector3(0.78f, 0.05f, 0.78f), 3, 9, static _ => Hex("14101C"));
    }

    /// <summary>How far her side is from her middle, at a share of her height.</summary>
    private static float SideOfLiner(float x, float up)
    {
        var half = x < -10.5f ? float.Lerp(0.1f, 1.7f, Maths.Between(-14, -10.5f, x)) : float.Lerp(1.7f, 0.05f, MathF.Pow(Maths.Between(8, 14, x), 1.6f));
        return half * MathF.Pow(1 - MathF.Pow(MathF.Abs(2 * up - 1), 6), 0.2f);
    }

    /// <summary>Below 1 where her plates are torn.</summary>
    private static float Wounded(float x, float y) => new Vector2((x - 1.6f) / 2.7f, (y - 1.9f) / 1.15f).Length();

    /// <summary>Riveted from plates, each a little different, from which rust runs down to the red of her bottom.</summary>
    private static void HullOfLiner(Sculptor s, Colour side)
    {
        float[] along = [-14, -13, -11.8f, -10.5f, -8, -5.5f, -3.2f, -1.9f, -0.8f, 0.4f, 1.6f, 2.8f, 4, 5.2f, 7.4f, 9.5f, 11.5f, 13, 14];
        float[] up = [0, 0.05f, 0.17f, 0.29f, 0.45f, 0.61f, 0.77f, 0.89f, 0.97f, 1];
        Vector3 At(int row, int column)
        {
            var (x, share) = (along[column], up[row]);
            var low = x < -10.5f ? 3.4f * MathF.Pow(Maths.Between(-10.5f, -14, x), 1.5f) : Maths.Between(11, 14, x) * 0.8f;
            var high = 4 + 0.6f * Maths.Between(8, 14, x);
            var at = new Vector3(x, float.Lerp(low, high, share), share == 1 ? SideOfLiner(x, 0.9f) : -SideOfLiner(x, share));
            // The edge of the wound is ragged, and bent outwards.
            var torn = Contour.Bump(Wounded(x, at.Y), 1, 0.5f);
            var chance = row * 31 + column;
            return at + torn * new Vector3(Contour.Noise(chance) - 0.5f, 0.7f * (Contour.Noise(chance + 400) - 0.5f), -0.5f * Contour.Noise(chance + 800));
        }
        Colour bottom = Hex("9C4438"), dark = Hex("1C2030");
        var rails = Hex("D8D0BC");
        s.NewSurface();
        for (var r = 0; r + 1 < up.Length; r++)
            for (var c = 0; c + 1 < along.Length; c++)
            {
                var middle = (At(r, c) + At(r + 1, c + 1)) / 2;
                if (r is > 0 and < 7 && Wounded(middle.X, middle.Y) < 0.95f) continue;
                var paint = (r < 3 ? bottom : r == 7 ? rails : r == 8 ? Hex("B08C60") : side) * (0.78f + 0.42f * Contour.Noise((c + r % 2) / 2 + r * 57));
                Colour Tone(int row, int column) => Lerp(paint, rust * 0.8f,
                    (r is > 2 and < 8 ? 1.1f - 0.8f * up[row] : 0.4f) * Maths.Between(0.4f, 0.9f, Contour.Noise(column * 5 + 3))).WithAlpha(0.5f);
                s.Quad(s.Corner(At(r, c), Tone(r, c)), s.Corner(At(r, c + 1), Tone(r, c + 1)), s.Corner(At(r + 1, c + 1), Tone(r + 1, c + 1)),
                    s.Corner(At(r + 1, c), Tone(r + 1, c)));
            }
        Trim(s);
        // Decks, frames and the light of a corridor.
        s.Pane(new(1.6f, 2, -0.4f), 3.4f, 1.6f, dark);
        for (var i = 0; i < 3; i++) s.Block(new(1.6f, 0.95f + i * 0.85f, -0.95f), new(3.2f, 0.06f, 0.55f), Hex("8C7C6C") * (0.7f + 0.15f * i));
        for (var i = 0; i < 6; i++) s.Pane(new(-0.6f + i * 0.95f, 2, -1.2f), 0.05f, 1.3f, rust * 0.7f);
        foreach (var (x, y) in ((float, float)[])[(0.3f, 2.2f), (2.2f, 2.2f), (3.1f, 1.35f)]) Lit(s, new(x, y, -0.5f), 0.42f, 0.34f);
    }

    /// <summary>On the side of her that the player sees.</summary>
    private static Vector3 OnSide(float x, float y, float away) => new(x, y, -SideOfLiner(x, y / (4 + 0.6f * Maths.Between(8, 14, x))) - away);

    /// <summary>A round one in a frame of brass: a square of light would be a loose speck.</summary>
    private static void Porthole(Sculptor s, float x, float y, float radius, Colour light)
    {
        foreach (var (share, away, tone) in ((float, float, Colour)[])[(1.45f, 0.04f, Hex("C89048")), (1, 0.06f, light)])
        {
            s.NewSurface();
            int At(int i)
            {
                var (sin, cos) = MathF.SinCos((i + 0.5f) * MathF.Tau / 8);
                return s.Corner(OnSide(x, y, away) + new Vector3(cos, sin, 0) * radius * share, tone);
            }
            for (var i = 1; i < 7; i++) s.Triangle(At(0), At(i), At(i + 1));
        }
    }

    /// <summary>What tells from afar that this is the side of a ship, even if only a part of it is in view: her lines, and the anchor at her bow.</summary>
    private static void Trim(Sculptor s)
    {
        Colour cream = Hex("F4E8C8"), brass = Hex("E8B050");
        // Above the wound they go on; below, they would hang before it.
        foreach (var (up, from, thick, tone) in ((float, float, float, Colour)[])[(1.28f, 4.7f, 0.06f, cream), (3.5f, -12, 0.05f, brass)])
        {
            var line = new Vector3[12];
            for (var i = 0; i < line.Length; i++)
            {
                var x = float.Lerp(from, 13.8f, i / 11f);
                line[i] = OnSide(x, up + 0.5f * Maths.Between(8, 14, x), 0.02f);
            }
            s.Tube(line, 3, _ => thick, _ => tone);
        }
        Vector3 At(float x, float y) => OnSide(11.4f + x, 2.9f + y, 0.12f);
        s.Ball(At(0, 0.75f), new Vector3(0.26f, 0.22f, 0.1f), 4, 8, static _ => Hex("141828"));
        s.Rod(At(0, 0.7f), At(0, -0.75f), 0.09f, cream);
        s.Rod(At(-0.35f, 0.35f), At(0.35f, 0.35f), 0.07f, cream);
        s.Tube([At(-0.68f, -0.2f), At(-0.5f, -0.6f), At(0, -0.82f), At(0.5f, -0.6f), At(0.68f, -0.2f)], 5, static _ => 0.09f, _ => cream);
        foreach (var side in (int[])[-1, 1]) s.Spike(At(side * 0.62f, -0.35f), At(side * 0.72f, 0.1f), Vector3.UnitX, 0.2f, 0.08f, cream, cream);
    }

    /// <summary>A room with a lamp in it: brightest below.</summary>
    private static void Lit(Sculptor s, Vector3 at, float wide, float high)
    {
        s.NewSurface();
        int At(float x, float y) => s.Corner(at + new Vector3(x * wide, y * high, 0), (y < 0 ? ember : ember * 0.4f).WithAlpha(0));
        s.Quad(At(-1, -1), At(1, -1), At(1, 1), At(-1, 1));
    }

    /// <summary>No two lamps burn alike, and many have gone out.</summary>
    private static Colour Window(float place)
    {
        var left = Maths.Between(0.3f, 1, Contour.Noise((int)(place * 7) + 200));
        return left == 0 ? Hex("1C2840") : Lerp(Hex("5C2C14"), ember, left).WithAlpha(0);
    }

    /// <summary>An old fighter, 10 long, whose nose had the face of a shark. Weed has settled on its back, and one blade of its propeller is bent.</summary>
    public static Sculptor Aeroplane()
    {
        var s = new Sculptor { IsFarBehind = true };
        Colour paint = Hex("4C88A8"), pale = Hex("C4DCE0"), red = Hex("E04C34"), steel = Hex("5C6878"), cream = Hex("FFE8A8"), weed = Hex("5C9C58");
        // Plates of different age, a pale belly, and a cream band before the tail.
        Colour Plate(Vector3 p, float up)
        {
            if (p.X > 3.55f) return red;
            if (p.X is > -3.4f and < -2.7f) return cream;
            var tone = up < -0.25f ? pale : Contour.Noise((int)(p.X * 2 + 30) * 3 + (int)(up * 2 + 9)) < 0.22f && up > 0.3f ? Lerp(paint, weed, 0.5f) : paint;
            return (tone * (0.93f + 0.12f * Contour.Noise((int)(p.X * 2 + 30) * 7 + (int)(up * 3 + 9)))).WithAlpha(0.3f);
        }
        s.Patchwork([new(-5.2f, 1.55f, 1.15f, 0.04f), new(-4.6f, 1.62f, 0.95f, 0.22f), new(-3.4f, 1.75f, 0.62f, 0.45f), new(-2.7f, 1.82f, 0.45f, 0.56f),
            new(-1.6f, 1.9f, 0.22f, 0.7f), new(-0.4f, 1.92f, 0.08f, 0.8f), new(0.8f, 1.9f, 0, 0.86f), new(1.9f, 1.88f, 0, 0.88f),
            new(2.9f, 1.82f, 0.02f, 0.86f), new(3.55f, 1.7f, 0.1f, 0.78f), new(3.75f, 1.5f, 0.3f, 0.58f), new(3.76f, 0.9f, 0.9f, 0.01f)], 12, Plate);
        foreach (var z in (int[])[-1, 1])
        {
            // Wings taper, and have a cream tip. Flaps hang from their back edge.
            s.Place = Matrix4x4.CreateScale(1, 1, z);
            s.NewSurface();
            (float X, float Y)[] profile = [(1.7f, 0), (1.3f, 0.13f), (0.3f, 0.15f), (-0.75f, 0.01f), (0.3f, -0.06f), (1.3f, -0.07f), (1.7f, 0)];
            float[] span = [0.5f, 1.7f, 3, 4.2f, 4.25f, 5.2f, 5.45f];
            s.Sheet(span.Length, profile.Length, (r, c) =>
            {
                var (away, wide) = (span[r], r == span.Length - 1 ? 0.3f : 1 - 0.11f * span[r]);
                var tone = away > 4.22f ? cream : c > 3 ? pale : paint * (0.85f + 0.25f * Contour.Noise(r * 5 + c + z));
                return (new Vector3(0.5f + (profile[c].X - 0.5f) * wide, 0.5f + 0.07f * away + profile[c].Y * wide, away), tone.WithAlpha(0.3f));
            });
            s.Ball(new(0.7f, 0.78f, 2.9f), new Vector3(0.5f, 0.04f, 0.5f), 3, 10, _ => cream);
            // The tail's own wings, and a row of exhausts along the nose.
            s.Place = Matrix4x4.CreateRotationX(z * MathF.PI / 2) * Matrix4x4.CreateTranslation(-3.9f, 1.45f, 0);
            s.Fin(new(1.1f, 1.9f, 0.35f, 0.5f, 0.09f), 3, t => t > 0.75f ? cream : paint);
            s.Place = Matrix4x4.Identity;
            for (var i = 0; i < 5; i++) s.Block(new(1.9f + i * 0.33f, 1.6f, z * 0.62f), new(0.11f, 0.06f, 0.1f), steel * 0.5f);
            Grin(s, z);
        }
        s.Place = Matrix4x4.CreateTranslation(-3.7f, 1.5f, 0);
        s.Fin(new(1.5f, 1.9f, 0.55f, 0.5f, 0.1f), 5, t => t > 0.7f ? red : t > 0.5f ? cream : paint);
        s.Place = Matrix4x4.Identity;
        // Glass between frames.
        s.Patchwork([new(-1.5f, 1.86f, 1.7f, 0.1f), new(-0.9f, 2.25f, 1.6f, 0.4f), new(-0.8f, 2.32f, 1.6f, 0.42f), new(-0.1f, 2.5f, 1.6f, 0.47f),
            new(0, 2.5f, 1.6f, 0.47f), new(0.65f, 2.42f, 1.6f, 0.45f), new(0.75f, 2.38f, 1.6f, 0.44f), new(1.3f, 1.88f, 1.7f, 0.3f)], 10, (p, up) =>
            p.X is > -0.9f and < -0.8f or > -0.1f and < 0 or > 0.65f and < 0.75f || up < -0.2f ? steel * 0.8f : Lerp(Hex("183848"), Hex("88E0F0"), up));
        // The propeller: a red cone and three twisted blades with yellow tips.
        s.Place = Matrix4x4.CreateRotationZ(-MathF.PI / 2) * Matrix4x4.CreateTranslation(3.7f, 0.9f, 0);
        s.Lathe([(0, 0.95f), (0.22f, 0.75f), (0.38f, 0.35f), (0.42f, 0)], 10, _ => red);
        for (var i = 0; i < 3; i++)
        {
            s.Place = Matrix4x4.CreateRotationX(i * MathF.Tau / 3 + 0.35f) * Matrix4x4.CreateTranslation(3.95f, 0.9f, 0);
            s.NewSurface();
            float[] along = [0.25f, 0.7f, 1.4f, 1.75f, 1.76f, 2.1f, 2.2f], wide = [0.08f, 0.17f, 0.21f, 0.19f, 0.19f, 0.13f, 0.02f];
            s.Sheet(along.Length, 5, (r, c) =>
            {
                var (far, (sin, cos)) = (along[r], MathF.SinCos(0.9f - 0.3f * along[r]));
                var (aside, thick) = c switch { 0 or 4 => (1, 0f), 2 => (-1, 0), 1 => (0, 0.04f), _ => (0, -0.04f) };
                // The last one struck the ground and is bent.
                var bent = i == 2 ? -0.45f * MathF.Max(0, far - 1) * MathF.Max(0, far - 1) : 0;
                return (new Vector3(aside * wide[r] * cos - thick * sin + bent, far, aside * wide[r] * sin + thick * cos), r > 3 ? Hex("FFC830") : steel);
            });
        }
        s.Place = Matrix4x4.Identity;
        return s;
    }

    /// <summary>A mouth full of teeth and an eye, painted on the side of a nose.</summary>
    private static void Grin(Sculptor s, int side)
    {
        Vector3 On(float x, float y) => new(x, y, side * (0.03f + 0.86f * MathF.Sqrt(MathF.Max(0, 1 - MathF.Pow((y - 0.92f) / 0.93f, 2)))));
        void Patch(Colour tone, params ReadOnlySpan<(float X, float Y)> corners)
        {
            s.NewSurface();
            var first = s.CornerCount;
            foreach (var (x, y) in corners) s.Corner(On(x, y), tone);
            for (var i = 1; i + 1 < corners.Length; i++)
                if (side < 0) s.Triangle(first, first + i, first + i + 1);
                else s.Triangle(first, first + i + 1, first + i);
        }
        // From its corner to the nose it opens; the teeth stand in it from above and from below.
        for (var i = 0; i < 4; i++)
        {
            var (x, next) = (2.1f + i * 0.36f, 2.46f + i * 0.36f);
            float Top(float at) => 0.72f + 0.12f * (at - 2.1f);
            float Low(float at) => 0.66f - 0.2f * (at - 2.1f);
            Patch(Hex("981C24"), (x, Low(x)), (next, Low(next)), (next, Top(next)), (x, Top(x)));
            Patch(White, (x, Top(x) + 0.03f), (x + 0.18f, Top(x) - 0.12f - 0.05f * i), (next, Top(next) + 0.03f));
            Patch(White, (x, Low(x) - 0.03f), (next, Low(next) - 0.03f), (x + 0.18f, Low(x) + 0.08f + 0.04f * i));
        }
        Patch(White, (2.62f, 1.2f), (2.95f, 1.12f), (3.12f, 1.25f), (2.95f, 1.42f), (2.7f, 1.42f));
        Patch(Hex("181828"), (2.82f, 1.2f), (2.98f, 1.18f), (3.04f, 1.28f), (2.94f, 1.36f), (2.84f, 1.34f));
    }

    // ---- at the surface, and what holds it there

    public static Sculptor Buoy()
    {
        var s = new Sculptor();
        // A steel float with a rubber ring, red above the water and fouled below it.
        (float Wide, float Up, string Tone)[] skin = [(0.3f, 0.62f, "FF5A38"), (0.72f, 0.5f, "FF5A38"), (0.9f, 0.3f, "F8F4E8"), (0.93f, 0.12f, "2C3848"),
            (1.05f, 0.05f, "2C3848"), (1.05f, -0.12f, "2C3848"), (0.93f, -0.2f, "E83828"), (0.86f, -0.55f, "A84838"),
            (0.5f, -1, "587848"), (0.16f, -1.3f, "486848"), (0.14f, -1.5f, "")];
        for (var i = 0; i + 1 < skin.Length; i++)
            s.Lathe([(skin[i].Wide, skin[i].Up), (skin[i + 1].Wide, skin[i + 1].Up)], 12, p => Hex(skin[i].Tone) * (p.Y > skin[i].Up - 0.01f ? 1.08f : 0.85f));
        // The lattice that carries its lamp and its sign.
        for (var i = 0; i < 4; i++)
        {
            Vector3 On(float turn, float up) =>
                new(MathF.Cos(turn * MathF.PI / 2 + 0.5f) * (0.62f - 0.22f * up), up, MathF.Sin(turn * MathF.PI / 2 + 0.5f) * (0.62f - 0.22f * up));
            s.Rod(On(i, 0.45f), On(i, 1.9f), 0.05f, Hex("FFC830"), 4);
            s.Rod(On(i, 0.5f), On(i + 1, 1.15f), 0.03f, White, 3);
            s.Rod(On(i, 1.15f), On(i + 1, 1.15f), 0.03f, White, 3);
        }
        s.Lathe([(0, 2), (0.32f, 1.98f), (0.32f, 1.86f), (0, 1.84f)], 8, static _ => Hex("2C3848"));
        s.Lathe([(0.14f, 2.32f), (0.2f, 2.2f), (0.2f, 2)], 8, static p => p.Y > 2.1f ? lamp : Lerp(lamp, Hex("E87828"), 0.5f).WithAlpha(0));
        s.Lathe([(0, 2.52f), (0.24f, 2.32f), (0.12f, 2.3f)], 8, static _ => Hex("F04830"));
        return s;
    }

    public static Sculptor Chain()
    {
        var s = new Sculptor();
        for (var i = 0; i < 4; i++)
        {
            s.Place = Matrix4x4.CreateRotationY(i * MathF.PI / 2);
            s.Bow(new(0, 0.25f + i * 0.5f, 0), new(0.15f, 0.32f), 30, 390, 0.055f, rust, 6);
        }
        return s;
    }

    // ---- on the floes and the atolls

    public static Sculptor Igloo()
    {
        var s = new Sculptor();
        for (var row = 0; row < 5; row++)
        {
            var (upper, lower) = (MathF.SinCos(row * 0.33f), MathF.SinCos((row + 1) * 0.33f));
            s.Lathe([(upper.Sin * 1.7f, upper.Cos * 1.6f), (lower.Sin * 1.74f, lower.Cos * 1.6f)], 12,
                p => p.Y > lower.Cos * 1.6f + 0.01f ? White : Hex("A8D4F4"));
        }
        s.Tube([new(0, 0.2f, -1), new(0, 0.2f, -2.1f)], 10, static _ => 0.7f, static _ => Hex("E4F4FF"));
        s.Ball(new(0, 0.2f, -2.05f), new Vector3(0.56f, 0.56f, 0.08f), 5, 8, static _ => Hex("FFB850").WithAlpha(0));
        return s;
    }

    public static Sculptor Fir()
    {
        var s = new Sculptor();
        s.Rod(new(0, -0.2f, 0), new(0, 0.8f, 0), 0.14f, wood);
        for (var i = 0; i < 4; i++)
        {
            var foot = 0.6f + i * 0.7f;
            s.Lathe([(0, foot + 1.3f), (0.6f - i * 0.11f, foot + 0.55f), (1.15f - i * 0.22f, foot), (0, foot)], 7,
                p => p.Y > foot + 0.1f ? White : Hex("187858"));
        }
        return s;
    }

    public static Sculptor Pole()
    {
        var s = new Sculptor();
        for (var i = 0; i < 9; i++) s.Rod(new(0, i * 0.4f - 0.3f, 0), new(0, i * 0.4f + 0.1f, 0), 0.17f, i % 2 == 0 ? Hex("E83040") : White, 7);
        s.Ball(new(0, 3.55f, 0), 0.36f, 6, lamp);
        return s;
    }

    public static Sculptor Torch()
    {
        var s = new Sculptor();
        s.Rod(new(0, -0.2f, 0), new(0, 1.7f, 0), 0.05f, wood);
        s.Lathe([(0.19f, 1.95f), (0.06f, 1.6f)], 6, static _ => Hex("D8B060"));
        s.Lathe([(0, 2.6f), (0.2f, 2.12f), (0.1f, 1.9f)], 5, static p => p.Y > 2.3f ? Hex("FF6A1E").WithAlpha(0) : lamp);
        return s;
    }

    /// <summary>
    /// The face of the idol from its crown down: the height of a row, half the width and the depth of the head there, and how far it stands out from
    /// the middle of the face to the temple.
    /// </summary>
    private static readonly (float Y, float Wide, float Deep, float[] Out)[] faceOfIdol =
    [
        (4.75f, 1, 0.95f, [0, 0, 0, 0, 0, 0, 0]), (4.2f, 1.2f, 1.12f, [0.04f, 0.04f, 0.04f, 0.04f, 0.02f, 0, 0]),
        (3.86f, 1.22f, 1.15f, [0.2f, 0.24f, 0.28f, 0.3f, 0.24f, 0.1f, 0]), (3.62f, 1.22f, 1.15f, [0.3f, 0.36f, 0.42f, 0.42f, 0.32f, 0.14f, 0]),
        (3.5f, 1.22f, 1.15f, [0.28f, 0.16f, 0, -0.08f, -0.06f, 0, 0]), (3.1f, 1.22f, 1.15f, [0.34f, 0.2f, -0.04f, -0.1f, -0.08f, 0, 0]),
        (2.84f, 1.23f, 1.15f, [0.42f, 0.26f, 0.02f, 0.02f, 0.08f, 0.06f, 0]), (2.4f, 1.25f, 1.15f, [0.56f, 0.42f, 0.1f, 0.02f, 0.1f, 0.06f, 0]),
        (2.1f, 1.26f, 1.16f, [0.68f, 0.6f, 0.34f, 0, 0.04f, 0.02f, 0]), (1.93f, 1.26f, 1.16f, [0.34f, 0.28f, 0.1f, -0.02f, 0, 0, 0]),
        (1.74f, 1.26f, 1.16f, [0.12f, 0.14f, 0.1f, 0.02f, -0.04f, 0, 0]), (1.56f, 1.26f, 1.16f, [0.32f, 0.34f, 0.3f, 0.16f, -0.02f, 0, 0]),
        (1.41f, 1.26f, 1.16f, [0.08f, 0.08f, 0.08f, 0.04f, -0.06f, 0, 0]), (1.27f, 1.26f, 1.16f, [0.3f, 0.3f, 0.26f, 0.12f, -0.02f, 0, 0]),
        (1.04f, 1.24f, 1.14f, [0, 0, 0, -0.02f, -0.04f, 0, 0]), (0.72f, 1.2f, 1.12f, [0.42f, 0.4f, 0.34f, 0.2f, 0.04f, 0, 0]),
        (0.36f, 1.05f, 0.95f, [0.1f, 0.08f, 0.04f, 0, 0, 0, 0]), (-0.4f, 1.4f, 1.3f, [0, 0, 0, 0, 0, 0, 0]),
    ];

    /// <summary>A stern head of stone, 6 high, that looks at the player.</summary>
    public static Sculptor Idol()
    {
        var s = new Sculptor();
        Colour stone = Hex("F0D8A4"), dark = Hex("585088"), red = Hex("F07048");
        // Rows and columns lie along its features, so that each has a clear edge: from the right ear over the nose to the left one, and round the back.
        float[] across = [0, 0.13f, 0.25f, 0.43f, 0.66f, 0.86f, 1];
        var half = across.Length - 1;
        s.NewSurface();
        s.Sheet(faceOfIdol.Length, 2 * half + 4, (r, c) =>
        {
            var (y, wide, deep, far) = faceOfIdol[r];
            if (c == 2 * half + 3) c = 0;
            if (c > 2 * half) return (new Vector3((c == 2 * half + 1 ? -0.7f : 0.7f) * wide, y, 0.9f * deep), stone * 0.8f);
            var (place, side) = (Math.Abs(half - c), Math.Sign(half - c));
            var away = across[place];
            // The mouth and the hollows of the eyes are dark.
            var isHollow = r is 4 or 5 && place is > 1 and < 5 || r == 12 && place < 4;
            return (new Vector3(side * away * wide, y, -deep * MathF.Sqrt(1 - away * away * away) - far[place]),
                isHollow ? Lerp(stone, dark, 0.75f) : stone * (0.74f + 0.32f * Maths.Clamp01(far[place] * 3)));
        });
        // A hat of red stone with a worn brim and a knot. The pattern of stone would lay embers on red.
        s.Region = Wonders.WithoutGrain;
        s.Lathe([(0, 5.95f), (0.36f, 5.92f), (0.42f, 5.7f), (0.4f, 5.52f), (0.95f, 5.46f), (1.16f, 5.3f), (1.3f, 4.85f), (1.2f, 4.6f), (0.9f, 4.58f)], 10,
            p => (red * (p.Y > 5.4f ? 1.1f : 0.62f + 0.08f * p.Y)).WithAlpha(Wonders.OfItself));
        s.Region = 0;
        // Long ears with heavy lobes.
        foreach (var side in (int[])[-1, 1])
            s.Tube([new(side, 3.55f, -0.05f), new(side * 1.28f, 3.35f, -0.1f), new(side * 1.24f, 2.5f, -0.08f),
                new(side * 1.28f, 1.9f, -0.1f), new(side, 1.6f, -0.1f)], 6,
                static t => t switch { 0 or 1 => 0, < 0.3f => 0.3f, < 0.6f => 0.19f, _ => 0.27f }, _ => stone);
        // One side of it lies in the blue shade of the water.
        s.Shade(static (at, way, colour) => (Lerp(colour * Hex("6C80C8"), colour, Maths.SmoothStep(0, 1, Maths.Clamp01(0.62f + 0.5f * way.Y - 0.6f * way.X)))
            * (0.7f + 0.3f * Maths.Between(-0.4f, 3, at.Y))).WithAlpha(MathF.Min(colour.A, 0.2f)));
        return s;
    }

    /// <summary>
    /// They glow from deep inside their sockets: a light without a dark rim would be nothing but a lamp. They shine so little that the haze
    /// takes them with the face.
    /// </summary>
    public static Sculptor EyesOfIdol()
    {
        var s = new Sculptor();
        for (var side = -1; side <= 1; side += 2)
        {
            s.Place = Matrix4x4.CreateRotationX(-MathF.PI / 2) * Matrix4x4.CreateScale(1.25f, 0.9f, 1) * Matrix4x4.CreateRotationY(side * -0.39f)
                * Matrix4x4.CreateTranslation(side * 0.53f, 3.24f, -1.1f);
            s.Lathe([(0, 0.02f), (0.09f, 0.02f), (0.15f, 0.03f), (0.27f, 0.06f), (0.34f, -0.05f)], 12, static p =>
                (p.WithY(0).Length() switch { < 0.1f => Hex("0C4450"), < 0.2f => Hex("58E8D0"), < 0.3f => Hex("0C3440"), _ => Hex("181824") }).WithAlpha(0.05f));
        }
        return s;
    }

    // ---- bones, and what comes from the stars

    public static Sculptor FishBones()
    {
        var s = new Sculptor();
        s.Rod(new(-1.2f, 0.35f, 0), new(0.8f, 0.5f, 0), 0.05f, bone, 4);
        for (var i = 0; i < 5; i++) s.Bow(new(i * 0.3f - 0.5f, 0.42f, 0), new(0.15f, 0.22f + i * 0.06f), 100, 260, 0.03f, bone, 3);
        s.Ball(new(1.05f, 0.5f, 0), new Vector3(0.42f, 0.36f, 0.16f), 8, 12, static _ => bone);
        s.Ball(new(1.15f, 0.6f, -0.12f), 0.09f, 6, Hex("282030"));
        s.Leaf(bone, bone, new(-1.1f, 0.35f, 0), new(-1.6f, 0.8f, 0), new(-1.45f, 0.35f, 0), new(-1.6f, -0.05f, 0));
        return s;
    }

    public static Sculptor Saucer()
    {
        var s = new Sculptor();
        // Plates, each of its own age, with a dark joint round every third ring.
        s.Place = Matrix4x4.CreateRotationZ(MathF.PI / 2);
        s.Patchwork([new(-0.85f, 1.2f, -1.2f, 1.2f), new(-0.8f, 2, -2, 2), new(-0.74f, 2.15f, -2.15f, 2.15f), new(-0.45f, 3.4f, -3.4f, 3.4f),
            new(-0.2f, 4.3f, -4.3f, 4.3f), new(0, 4.4f, -4.4f, 4.4f), new(0.14f, 4.05f, -4.05f, 4.05f), new(0.45f, 3.2f, -3.2f, 3.2f),
            new(0.52f, 2.9f, -2.9f, 2.9f), new(0.8f, 1.7f, -1.7f, 1.7f)], 20, static (p, _) =>
        {
            var (far, plate) = (MathF.Sqrt(p.Y * p.Y + p.Z * p.Z), (int)((MathF.Atan2(p.Z, p.Y) / MathF.Tau + 0.5f) * 10));
            if (MathF.Abs(far - 2.06f) < 0.05f || MathF.Abs(far - 3.03f) < 0.08f) return Hex("2C2860");
            var tone = p.X > 0.05f ? Hex("B8B0E0") : p.X > -0.15f ? Hex("E0D8FF") : Hex("7460BC");
            return tone * (0.62f + 0.5f * Contour.Noise(plate * 5 + (int)far));
        });
        s.Place = Matrix4x4.Identity;
        s.Lathe([(0, 2.2f), (0.9f, 1.95f), (1.5f, 1.4f), (1.75f, 0.75f)], 12,
            static p => Lerp(Hex("2878B8"), Hex("A0FFF8"), Maths.Between(0.8f, 2.2f, p.Y)).WithAlpha(0.15f));
        s.Lathe([(1.2f, -0.85f), (0.8f, -1.1f), (0, -1.3f)], 12,
            static p => Lerp(Hex("FFFFD8"), Hex("D08838"), Maths.Between(-1.2f, -0.85f, p.Y)).WithAlpha(0));
        for (var i = 0; i < 12; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 12);
            var light = i % 2 == 0 ? Hex("FF70D0") : Hex("F8E870");
            s.Ball(new(cos * 4.25f, 0.03f, sin * 4.25f), new Vector3(0.22f, 0.16f, 0.22f), 4, 7,
                p => Lerp(light * 0.55f, Lerp(light, White, 0.4f), 0.5f + 0.5f * p.Y).WithAlpha(0));
        }
        return s;
    }

    public static Sculptor Planet()
    {
        var s = new Sculptor();
        s.Ball(Vector3.Zero, Vector3.One, 12, 18, static p => Lerp(Hex("FFC060"), Hex("F06890"), 0.5f + 0.5f * MathF.Sin(p.Y * 9)).WithAlpha(0));
        // It is lit from one side, as every planet is.
        s.Shade(static (p, c) => Lerp(c * Hex("8C6CC0"), c, Maths.SmoothStep(0, 1, 0.55f + 0.5f * (0.8f * p.Y - 0.6f * p.X))).WithAlpha(0));
        s.Place = Matrix4x4.CreateRotationX(1.3f);
        foreach (var (radius, tone) in new[] { (1.5f, "B05C98"), (1.7f, "5C9CB0") })
            s.Bow(Vector3.Zero, new(radius), 0, 360, 0.06f, Hex(tone).WithAlpha(0), 24);
        return s;
    }
}
