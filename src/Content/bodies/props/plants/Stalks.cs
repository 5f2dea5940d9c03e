namespace SharkTide.Content.bodies.props.plants;

/// <summary>Trunks that wear frills of light, and stems that carry lanterns.</summary>
public static class Stalks
{
    /// <summary>A piece of a trunk with winding stripes, which wears a frill of light.</summary>
    public static Sculptor Stalk(Colour skin, Colour light)
    {
        const int around = 12;
        var s = new Sculptor();
        Colour pale = Colour.Lerp(skin, light, 0.5f), dark = skin * 0.5f, shine = (Colour.Lerp(skin, light, 0.7f) * 0.8f).WithAlpha(0);
        // It hides where the next piece stands on it.
        (Vector3, Colour) Frill(int c) => c % 2 == 0 ? (Contour.Round(c % around / (float)around, 1.15f, 2.2f), shine)
            : (Contour.Round(c % around / (float)around, 0.86f, 1.92f), Colour.Lerp(skin, shine, 0.6f).WithAlpha(0));
        s.NewSurface();
        s.Sheet(2, around + 1, (r, c) => r == 0 ? (Contour.Round(c % around / (float)around, 0.42f, 2.04f), dark.WithAlpha(0)) : Frill(c));
        (float Radius, float Height)[] outline = [(0, 0), (0.57f, 1.68f), (0.48f, 1.15f), (0.47f, 0.6f), (0.56f, 0)];
        s.NewSurface();
        s.Sheet(outline.Length, around + 1, (r, c) => r == 0 ? Frill(c)
            : (Contour.Round(c % around / (float)around, outline[r].Radius, outline[r].Height), ((r + c) % 2 == 0 ? pale : dark).WithAlpha(r == 1 ? 0 : 1)));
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
            return (Contour.Round(c % 15 / 15f, radius * (1 - hollow), height - 1.2f * hollow), tone);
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
            // It widens where it comes out of the ground: a post would seem to be cut off above that.
            s.Tube([new(0.05f, -0.1f, 0), new(0.04f, 0.16f, 0), new(0.02f, high * 0.5f, 0), new(0.16f, high * 0.85f, 0), new(0.4f, high, 0),
                new(0.6f, high - 0.12f, 0)], 3, static t => t == 0 ? 0.15f : 0.058f - 0.038f * t, t => Colour.Lerp(stem, light, 0.5f * t * t));
            Bell(s, new Vector3(0.62f, high - 0.12f, 0), stem, light);
        }
        return s.Sway(static p => MathF.Max(0, p.Y) * 0.6f);
    }
    /// <summary>
    /// The same plant where it hangs from rock, which begins at 0. One stalk comes out of that and parts below it, and all that hangs keeps to the front,
    /// where there is water.
    /// </summary>
    public static Sculptor HangingLanterns(Colour stem, Colour light)
    {
        var s = new Sculptor();
        // It spreads where it holds on to the stone, and is dark there: a straight stub would seem to be cut off.
        s.Tube([new(0, 0.12f, 0), new(0, 0, 0), new(0, -0.1f, 0), new(0, -0.24f, 0)], 5, static t => 0.07f + 0.09f * (1 - t) * (1 - t),
            t => Colour.Lerp(Colour.Hex("101438"), stem, MathF.Min(1, 1.2f * t)));
        for (var i = 0; i < 3; i++)
        {
            var (far, low) = (0.34f + 0.1f * i, -0.7f - 0.42f * i);
            s.Place = Matrix4x4.CreateRotationY(MathF.PI / 2 + (i switch { 0 => 1.25f, 1 => -1.1f, _ => 0.15f }));
            s.Tube([new(0, -0.16f, 0), new(0.4f * far, -0.26f, 0), new(0.85f * far, -0.42f, 0), new(far, 0.76f * low, 0), new(far, low, 0)], 3,
                static t => 0.055f - 0.035f * t, t => Colour.Lerp(stem, light, 0.5f * t * t));
            Bell(s, new Vector3(far, low, 0), stem, light);
        }
        return s.Sway(static p => MathF.Max(0, -p.Y) * 0.6f);
    }

    private static readonly (float At, float Drop, float Size)[] onGarland =
        [(-7.4f, 1.6f, 0.7f), (-4.2f, 3.1f, 0.85f), (-0.4f, 1.9f, 1.05f), (3.4f, 3.5f, 0.8f), (6.8f, 1.8f, 0.75f)];

    /// <summary>Between the walls it hangs further back than all who swim there, or they would pass through it.</summary>
    private static Vector3 OnGarland(float x) =>
        new(x, 0.014f * (x * x - 169) + 0.3f * MathF.Sin(0.8f * x), 3.2f * MathF.Max(0, 1 - x * x / 81));

    /// <summary>A vine that spans a shaft, 26 wide. Its ends are at the height 0, where its strands have grown into one.</summary>
    public static Sculptor Garland(Colour stem, Colour deep, Colour light)
    {
        const int parts = 20;
        var s = new Sculptor { IsFarBehind = true };
        // It is flat long before it comes to the rock of the narrowest shaft. All flat, its strands would be stuck in each other.
        s.Warp = static p => Flat(p, nearest: -1, round: MathF.Max(0.3f, (9 - MathF.Abs(p.X)) / 4));
        static float Root(float t) => Maths.SmoothStep(0, 1, Maths.Between(0.2f, 0.41f, MathF.Abs(t - 0.5f)));
        for (var strand = 0; strand < 3; strand++)
        {
            var path = new Vector3[parts + 1];
            for (var i = 0; i <= parts; i++)
            {
                var (sin, cos) = MathF.SinCos(0.9f * i + 2.1f * strand);
                path[i] = OnGarland(i * 26f / parts - 13) + 0.24f * new Vector3(0, sin, cos);
            }
            var tone = stem * (0.5f + 0.2f * strand);
            s.Tube(path, 6, t => 0.2f + 0.04f * strand + 0.4f * Root(t),
                t => Colour.Lerp(Colour.Lerp(tone, deep, 0.2f + 0.2f * MathF.Sin(30 * t)), stem * 0.6f, Root(t)));
        }
        return s;
    }

    /// <summary>
    /// What grows out of rock is flat there, right behind the cut face. Further back it would go into the rock where one sees that, and seem to be cut off
    /// beside the edge. Nobody sees from before it that it is flat.
    /// </summary>
    public static Vector3 Flat(Vector3 at, float nearest, float round) =>
        at with { Z = nearest + (at.Z - nearest) * float.Lerp(0.05f, 1, Maths.SmoothStep(0, 1, Math.Clamp(round, 0, 1))) };

    /// <summary>Fruits that hang from it and shine, as large as barrels.</summary>
    public static Sculptor FruitsOfGarland(Colour stem, Colour deep, Colour light)
    {
        var s = new Sculptor { IsFarBehind = true };
        foreach (var (x, drop, size) in onGarland) Fruit(s, OnGarland(x), drop, size, stem, deep, light);
        return s;
    }

    private static readonly (float Aside, float Drop, float Size)[] onRoof = [(-1.7f, 3.4f, 0.85f), (0, 6, 1.1f), (1.9f, 4.4f, 0.7f)];

    /// <summary>Three such fruits, which hang from a roof that begins at 0, or up to 2 lower where it slants.</summary>
    public static Sculptor HangingFruits(Colour stem, Colour deep, Colour light)
    {
        var s = new Sculptor { IsFarBehind = true, Warp = static p => Flat(p, nearest: -1, round: (-p.Y - 2) / 3) };
        foreach (var (x, drop, size) in onRoof)
        {
            var hold = new Vector3(x, 0, -0.8f);
            s.Tube([new(x, 2.5f, -0.8f), hold], 5, static t => 0.2f - 0.1f * t, _ => stem * 0.6f);
            Fruit(s, hold, drop + 1.1f, size, stem, deep, light);
        }
        return s;
    }

    private static void Fruit(Sculptor s, Vector3 hold, float drop, float size, Colour stem, Colour deep, Colour light)
    {
        var at = hold with { Y = hold.Y - drop, Z = 0.2f };
        s.Tube([hold, (hold + at) / 2 + new Vector3(0.15f, 0, 0), at], 5, static _ => 0.1f, t => Colour.Lerp(stem * 0.6f, deep, t));
        // Seven ribs show that it is round.
        s.Ball(at - new Vector3(0, 0.95f * size, 0), new Vector3(0.82f, 1.05f, 0.82f) * size, 9, 14, way =>
            (Colour.Lerp(deep * 0.8f, light * 0.85f, Maths.SmoothStep(0, 1, Maths.Between(0.9f, -0.9f, way.Y)))
                * (0.86f + 0.14f * MathF.Cos(7 * MathF.Atan2(way.Z, way.X)))).WithAlpha(0.045f));
        // What is left of its flower.
        for (var i = 0; i < 5; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 5 + 0.3f);
            s.Spike(at + new Vector3(0, 0.12f, 0) * size, at + new Vector3(1.05f * cos, -0.42f, 1.05f * sin) * size, Vector3.UnitY,
                0.3f * size, 0.1f * size, stem, stem * 1.3f);
        }
    }

    /// <summary>It opens downwards, with a drop of light in its mouth.</summary>
    private static void Bell(Sculptor s, Vector3 at, Colour stem, Colour light)
    {
        s.Place = Matrix4x4.CreateTranslation(at) * s.Place;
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
}
