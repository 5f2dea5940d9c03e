using static SharkTide.Content.bodies.Fittings;
using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props.buildings;

/// <summary>Large ones of marble and gold. They stand on 0 and face the player.</summary>
public static class Statues
{
    private static readonly Colour marble = Hex("FFF0D0"), fold = Hex("6C78B0"), hollow = Hex("202848"), moss = Hex("58A878"),
        enamel = Hex("1C8CB0");

    /// <summary>It gleams a little by itself, or blue water would make it olive.</summary>
    private static readonly Colour gold = Hex("FFB428").WithAlpha(0.03f), deepGold = Hex("B85818").WithAlpha(0.03f), paleGold = Hex("FFE08C").WithAlpha(0.03f);

    /// <summary>A guard with the head of a shark, 13 high, who leans on his trident. Corals have settled on him.</summary>
    public static Sculptor Guard()
    {
        var s = new Sculptor { IsFarBehind = true, Region = WithoutGrain };
        Plinth(s);
        foreach (var side in (int[])[-1, 1])
        {
            Leg(s, side);
            Arm(s, side);
        }
        Kilt(s);
        Cape(s);
        Trunk(s);
        Collar(s);
        Head(s);
        Trident(s, new(3.1f, 1.2f, -1.5f));
        // The sun stands on his right: what looks away from it lies in the blue shade of the water, and gold is deep there. Marble does not shine.
        s.Shade(static (at, way, colour) =>
        {
            if (colour.A == 0 || colour == White) return colour;
            var isGold = colour.A < 1;
            var light = Maths.SmoothStep(0, 1, Maths.Clamp01(0.62f + 0.55f * way.Y - 0.62f * way.X - 0.1f * way.Z));
            var tone = Lerp(colour * (isGold ? Hex("B06848") : Hex("7090D8")), colour, light) * (0.8f + 0.2f * Maths.Between(0, 6, at.Y));
            // Moss has settled where marble looks up.
            var growth = Maths.Between(0.2f, 0.7f, Contour.Noise((int)(at.X * 9) + 31 * (int)(at.Y * 5)));
            if (!isGold) tone = Lerp(tone, moss, 0.75f * growth * Maths.Between(0.35f, 0.9f, way.Y));
            return tone.WithAlpha(isGold ? colour.A : OfItself);
        });
        return s;
    }

    private static void Course(Sculptor s, int down)
    {
        for (var i = 0; i < 3; i++)
            s.Hewn(new(-1.4f + 1.9f * i + 0.22f * (down % 2), 0.6f - 1.36f * down, -0.1f), new(1 + 0.04f * down, 0.72f, 1.9f + 0.08f * down), i + 5 + 3 * down,
                p => marble * (p.Y > 1 ? 0.9f : 0.6f + 0.08f * ((i + down) % 3)));
    }

    /// <summary>What is below his plinth: on a slope one sees it on one side.</summary>
    public static Sculptor Foundation()
    {
        var s = new Sculptor { IsFarBehind = true, Region = WithoutGrain };
        for (var down = 1; down < 6; down++) Course(s, down);
        s.Shade(static (_, colour) => (colour * Hex("7090D8")).WithAlpha(OfItself));
        return s;
    }

    private static void Plinth(Sculptor s)
    {
        Course(s, 0);
        s.Hewn(new(0.1f, 1.5f, 0), new(2.1f, 0.32f, 1.5f), 9, static p => marble * (p.Y > 1.6f ? 1 : 0.7f));
    }

    /// <summary>Shins in golden greaves below the kilt.</summary>
    private static void Leg(Sculptor s, int side)
    {
        s.Tube([new(side * 0.82f, 1.75f, -0.05f), new(side * 0.82f, 2.1f, -0.05f), new(side * 0.8f, 2.75f, 0),
            new(side * 0.77f, 3.35f, 0), new(side * 0.75f, 3.9f, 0)], 8,
            static t => t switch { < 0.2f => 0.4f, < 0.4f => 0.42f, < 0.6f => 0.6f, < 0.8f => 0.62f, _ => 0.5f }, static _ => gold);
        // Boots of the same gold: bare feet would be pebbles before them.
        s.Ball(new(side * 0.88f, 1.98f, -0.42f), new Vector3(0.5f, 0.42f, 0.95f), 4, 8, static _ => gold);
    }

    /// <summary>One hand rests on his hip, the other holds the trident.</summary>
    private static void Arm(Sculptor s, int side)
    {
        Vector3 shoulder = new(side * 1.72f, 9, 0.05f), elbow = new(side * 2.85f, side < 0 ? 7.15f : 6.95f, -0.25f),
            hand = side < 0 ? new(-1.45f, 6.2f, -1) : new(3, 8.35f, -1.45f);
        const int rings = 10;
        var path = new Vector3[rings];
        for (var i = 0; i < rings; i++)
        {
            // Bent round the elbow, not broken.
            var t = i / (rings - 1f);
            path[i] = t < 0.4f ? Vector3.Lerp(shoulder, elbow, t / 0.5f) : t > 0.6f ? Vector3.Lerp(elbow, hand, (t - 0.5f) / 0.5f)
                : Vector3.Lerp(Vector3.Lerp(shoulder, elbow, 0.8f + (t - 0.4f)), Vector3.Lerp(elbow, hand, t - 0.4f), (t - 0.4f) / 0.2f);
        }
        var thick = Contour.Through((0, 0.6f), (0.14f, 0.72f), (0.28f, 0.66f), (0.45f, 0.45f), (0.52f, 0.45f), (0.66f, 0.56f), (0.86f, 0.34f), (1, 0.3f));
        s.Tube(path, 8, thick.At, static _ => marble);
        s.Ball(hand, new Vector3(0.44f, 0.42f, 0.46f), 5, 8, static _ => marble);
        s.Tube([path[^4], path[^3], path[^2]], 9, static t => 0.62f - 0.2f * t, static t => t is 0 or 1 ? deepGold : gold);
        // A plate of gold over his shoulder.
        s.Place = Matrix4x4.CreateRotationZ(side * -0.55f) * Matrix4x4.CreateTranslation(side * 1.84f, 9.08f, 0);
        s.Lathe([(0, 0.74f), (0.5f, 0.62f), (0.86f, 0.26f), (1, -0.22f), (1.08f, -0.34f), (1.08f, -0.5f), (0.85f, -0.55f)], 10,
            static p => p.Y > 0.5f ? paleGold : p.Y is > -0.3f or < -0.4f and > -0.52f ? gold : deepGold);
        s.Place = Matrix4x4.Identity;
    }

    /// <summary>
    /// Chest, belly and neck in one skin. Its rows and columns lie along the muscles, so that each is a plane with a clear edge.
    /// </summary>
    private static void Trunk(Sculptor s)
    {
        // Height, half its width and depth, how far the chest and the belly stand out there, and how much higher the row lies at his sides.
        (float Y, float Wide, float Deep, float Chest, float Belly, float Rise)[] rows =
        [
            (11.1f, 0.78f, 0.6f, 0, 0, 0), (10.45f, 0.86f, 0.7f, 0, 0, 0), (10, 1.22f, 0.82f, 0, 0, -0.1f), (9.7f, 1.62f, 0.86f, 0.02f, 0, -0.15f),
            (9.35f, 1.86f, 0.9f, 0.12f, 0, 0), (8.95f, 1.92f, 0.92f, 0.27f, 0, 0.1f), (8.5f, 1.88f, 0.92f, 0.38f, 0, 0.2f),
            (8.15f, 1.8f, 0.9f, 0.36f, 0, 0.32f), (7.98f, 1.75f, 0.88f, 0.2f, 0, 0.36f), (7.86f, 1.7f, 0.88f, 0, -0.02f, 0.34f),
            (7.6f, 1.6f, 0.88f, 0, 0.08f, 0.2f), (7.3f, 1.5f, 0.86f, 0, -0.02f, 0.1f), (7.05f, 1.42f, 0.85f, 0, 0.08f, 0.05f),
            (6.78f, 1.34f, 0.84f, 0, -0.02f, 0), (6.5f, 1.28f, 0.83f, 0, 0.07f, 0), (6.2f, 1.24f, 0.84f, 0, 0, 0),
        ];
        // Across: the place from his middle to his side, and how much chest and belly stand out there.
        (float Out, float Chest, float Belly)[] across =
            [(0, 0.3f, -0.3f), (0.1f, 0.85f, 0.7f), (0.27f, 1, 1), (0.42f, 1, -0.3f), (0.6f, 0.95f, 0.5f), (0.78f, 0.6f, 0.5f), (0.92f, 0.15f, 0), (1, 0, 0)];
        var half = across.Length - 1;
        s.NewSurface();
        // One more column on each side closes him for who looks from there.
        s.Sheet(rows.Length, 2 * half + 3, (r, c) =>
        {
            var row = rows[r];
            var place = Math.Clamp(half + 1 - c, -half, half);
            var (away, chest, belly) = across[Math.Abs(place)];
            var (x, stands) = (MathF.Sign(place) * away, row.Chest * chest + row.Belly * belly);
            var front = -row.Deep * MathF.Pow(1 - MathF.Pow(away, 2.6f), 0.5f) - stands;
            var isBack = c == 0 || c == 2 * half + 2;
            var groove = row.Chest > 0.1f ? 1 - chest : row.Belly == 0 || away > 0.5f ? 0 : belly < 0 ? 0.8f : row.Belly < 0 ? 0.5f : 0;
            return (new Vector3(x * row.Wide * (isBack ? 0.8f : 1), row.Y + row.Rise * away * away, isBack ? 0.6f * row.Deep : front),
                Lerp(marble, fold, 0.42f * Maths.Clamp01(groove)));
        });
    }

    /// <summary>Straps over a pleated cloth with a golden hem, below a belt with a shell.</summary>
    private static void Kilt(Sculptor s)
    {
        const int around = 24;
        void Cloth(Func<int, int, Colour> tone, params (float Radius, float Height)[] rows)
        {
            s.NewSurface();
            // Behind him hangs his cape.
            s.Sheet(rows.Length, around / 2 + 3, (r, c) =>
            {
                var (sin, cos) = MathF.SinCos((c - 1) * MathF.Tau / around);
                var radius = rows[r].Radius + (c % 2 == 0 ? 0.19f : -0.19f) * (rows[r].Radius - 1.14f);
                return (new Vector3(cos * radius, rows[r].Height, -sin * radius * 0.85f), tone(r, c));
            });
        }
        Cloth(static (_, c) => Lerp(marble, fold, c % 2 == 0 ? 0 : 0.55f), (1.14f, 5.8f), (1.4f, 5), (1.72f, 3.85f));
        Cloth(static (_, c) => c % 2 == 0 ? gold : deepGold, (1.75f, 3.87f), (1.83f, 3.4f));
        // Plates of enamel hang from the belt, the longest in the middle. Nobody sees those behind.
        for (var i = -3; i <= 3; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 26 * Maths.ToRadians);
            Vector3 At(float radius, float height) => new(sin * radius, height, -cos * radius * 0.9f);
            var foot = 4.3f + 0.07f * i * i;
            s.Ribbon([(At(1.42f, 5.85f), 0.27f), (At(1.62f, foot + 0.45f), 0.3f), (At(1.66f, foot + 0.36f), 0.3f), (At(1.7f, foot), 0.06f)],
                new Vector3(cos, 0, sin * 0.9f), t => t < 0.5f ? Lerp(enamel * 0.7f, enamel, 2 * t) : gold);
        }
        s.Lathe([(1.1f, 6.35f), (1.34f, 6.25f), (1.36f, 5.85f), (1.15f, 5.75f)], 12, static _ => gold);
        s.Ball(new(0, 6.02f, -1.3f), new Vector3(0.46f, 0.44f, 0.16f), 5, 10, static p => Lerp(gold, paleGold, 0.5f + 0.5f * p.Y));
    }

    /// <summary>It hangs from both shoulders in deep folds.</summary>
    private static void Cape(Sculptor s)
    {
        const int folds = 8;
        (float Half, float Height, float Back)[] rows = [(1.5f, 9.7f, 0.55f), (2, 7, 1.05f), (2.46f, 3.24f, 1.3f), (2.48f, 3.18f, 1.3f), (2.54f, 2.8f, 1.3f)];
        s.NewSurface();
        s.Sheet(rows.Length, folds + 1, (r, c) =>
        {
            var (half, height, back) = rows[r];
            var (across, isRidge) = (1 - 2 * c / (float)folds, c % 2 == 0);
            var at = new Vector3(across * half, height + 0.25f * across * across, back + (isRidge ? -0.1f : 0.1f) * Math.Min(r, 2) - 0.3f * across * across);
            return (at, r >= 3 ? isRidge ? gold : deepGold : Lerp(marble, fold, isRidge ? 0.15f : 0.75f));
        });
    }

    /// <summary>A broad collar of gold and enamel round his neck.</summary>
    private static void Collar(Sculptor s)
    {
        (float Radius, float Height, Colour Tone)[] rows =
            [(1.1f, 10.4f, gold), (1.2f, 10.26f, gold), (1.23f, 10.22f, enamel), (1.6f, 9.82f, enamel), (1.64f, 9.76f, gold), (1.78f, 9.5f, gold)];
        const int around = 8;
        s.NewSurface();
        s.Sheet(rows.Length, around + 1, (r, c) =>
        {
            var (radius, height, tone) = rows[r];
            var (sin, cos) = MathF.SinCos(c * MathF.PI / around);
            return (new Vector3(cos * radius, height, -sin * radius * 0.74f), tone);
        });
    }

    /// <summary>It looks away from his trident, with its mouth a little open: to the other side its snout would go through the prongs.</summary>
    private static void Head(Sculptor s)
    {
        var place = Matrix4x4.CreateScale(-1.2f, 1.2f, 1.2f) * Matrix4x4.CreateRotationZ(-0.1f) * Matrix4x4.CreateRotationY(-0.45f)
            * Matrix4x4.CreateTranslation(-0.15f, 11.5f, -0.15f);
        s.Place = place;
        s.Loft(Sculptor.Sections(10, new(-1.4f, 0.35f, -0.7f, 0.4f), new(-0.9f, 0.85f, -1, 0.95f), new(-0.1f, 1.1f, -0.75f, 1.05f),
            new(1.2f, 0.86f, -0.25f, 0.8f), new(2.2f, 0.46f, 0, 0.42f), new(2.6f, 0.2f, 0.1f, 0.08f)), 12,
            static (_, up) => Lerp(marble, fold, up < -0.5f ? 0.45f : 0));
        // The jaw grows out of the cheeks, and a throat lies behind the teeth: one would look through between them.
        s.Loft(Sculptor.Sections(8, new(-1.15f, -0.2f, -0.8f, 0.5f), new(-0.6f, -0.35f, -1.16f, 0.9f), new(0.7f, -0.62f, -1.1f, 0.64f),
            new(1.6f, -0.55f, -0.78f, 0.1f)), 10, static (_, up) => up > 0 ? Hex("A84858") : marble);
        s.Loft(Sculptor.Sections(5, new(-0.8f, 0.1f, -1, 0.82f), new(0.3f, -0.1f, -0.95f, 0.62f), new(1.1f, -0.2f, -0.8f, 0.2f)), 8,
            static (_, _) => Hex("702C48"));
        for (var i = 0; i < 6; i++)
        {
            Vector3 gum = new(0.25f + i * 0.3f, -0.16f + i * 0.06f, -0.76f + i * 0.1f);
            s.Spike(gum, gum + new Vector3(0.02f, -0.42f, 0.02f), Vector3.UnitX, 0.16f, 0.08f, White, White);
        }
        // Gills, a heavy brow, and an eye that glows deep below it. Nobody sees his other cheek.
        for (var i = 0; i < 3; i++)
            s.Tube([new(-0.14f - 0.24f * i, 0.5f, -0.95f + 0.02f * i), new(-0.26f - 0.24f * i, 0.1f, -1.05f + 0.02f * i),
                new(-0.19f - 0.24f * i, -0.3f, -0.94f + 0.02f * i)], 4, static t => 0.02f + 0.05f * MathF.Sin(t * MathF.PI), static _ => fold * 0.6f);
        s.Ball(new(0.78f, 0.4f, -0.87f), new Vector3(0.34f, 0.26f, 0.13f), 5, 9, static _ => hollow);
        s.Ball(new(0.82f, 0.38f, -0.95f), new Vector3(0.15f, 0.11f, 0.07f), 4, 8, static p => (Hex("70FFE0") * (0.65f + 0.35f * p.Y)).WithAlpha(0));
        s.Tube([new(0.3f, 0.72f, -0.88f), new(0.55f, 0.74f, -0.97f), new(0.85f, 0.66f, -1), new(1.25f, 0.5f, -0.85f)], 6,
            static t => 0.17f * MathF.Sin(0.4f + 2.4f * t), static _ => marble);
        s.Place = Matrix4x4.CreateTranslation(0.8f, 0.65f, 0) * place;
        s.Fin(new(1.6f, 2.15f, 0.9f, 0.25f, 0.24f), 6, static _ => marble);
        s.Place = Matrix4x4.Identity;
    }

    private static void Trident(Sculptor s, Vector3 foot)
    {
        s.Place = Matrix4x4.CreateTranslation(foot);
        s.Rod(Vector3.Zero, new(0, 9.9f, 0), 0.15f, gold, 6);
        s.Arc(new(0, 10.7f, 0), new(0.9f, 0.9f), 180, 360, 0.15f, gold);
        for (var i = -1; i <= 1; i++)
        {
            // All three grow out of the fork.
            var (root, tip) = (new Vector3(i * 0.9f, 9.75f + i * i * 0.85f, 0), new Vector3(i * 0.9f, 12.7f - i * i * 0.4f, 0));
            s.Spike(root, tip, Vector3.UnitX, 0.26f, 0.14f, gold, paleGold);
            foreach (var side in (int[])[-1, 1])
                s.Spike(tip - new Vector3(0, 1.1f, 0), tip + new Vector3(side * 0.42f, -1.65f, 0), Vector3.UnitY, 0.16f, 0.08f, gold, gold);
        }
        s.Place = Matrix4x4.Identity;
    }
}
