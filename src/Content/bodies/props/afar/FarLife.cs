using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props.afar;

/// <summary>
/// Animals that are only ever seen in the haze. They face +x. Most of their triangles are spent on their outlines, and every field of a pattern has a
/// colour of its own, so that it stays clear from afar.
/// </summary>
public static class FarLife
{
    private static readonly Colour back = Hex("48688C"), ray = Hex("4C70A0"), pale = Hex("F4FCFF"), dark = Hex("203450"), belly = Hex("7C9CC4");

    /// <summary>One field of a pattern, seen from where it looks to.</summary>
    private static void Field(Sculptor s, Vector3 outward, Colour tone, Vector3 a, Vector3 b, Vector3 c, Vector3 d)
    {
        if (Vector3.Dot(Vector3.Cross(c - a, b - a) + Vector3.Cross(d - a, c - a), outward) < 0) (b, d) = (d, b);
        s.Quad(s.Corner(a, tone), s.Corner(b, tone), s.Corner(c, tone), s.Corner(d, tone));
    }

    /// <summary>A fin along a curved middle line, so wide to both sides of it.</summary>
    private static void Fin(Sculptor s, Colour above, Colour below, Vector3 aside, params ReadOnlySpan<(Vector3 At, float Half)> rows)
    {
        for (var side = 0; side < 2; side++)
        {
            s.NewSurface();
            for (var i = 0; i + 1 < rows.Length; i++)
            {
                var ((near, wide), (far, narrow)) = (rows[i], rows[i + 1]);
                var up = Vector3.Cross(far - near, aside);
                if (up.Y < 0 || up.Y == 0 && up.Z < 0) up = -up;
                Field(s, side == 0 ? up : -up, side == 0 ? above : below, near + aside * wide, far + aside * narrow, far - aside * narrow, near - aside * wide);
            }
        }
    }

    /// <summary>A whale with her calf.</summary>
    public static Sculptor Whale()
    {
        var s = new Sculptor();
        AddWhale(s, 15, 12);
        s.Place = Matrix4x4.CreateScale(0.4f) * Matrix4x4.CreateRotationZ(0.12f) * Matrix4x4.CreateTranslation(1.2f, 3.5f, -0.8f);
        AddWhale(s, 9, 8);
        return s.Sway(static p => p.X < 0 ? 0.02f * p.X * p.X : 0);
    }

    private static void AddWhale(Sculptor s, int sections, int around)
    {
        s.Loft(Sculptor.Sections(sections, new(-5.9f, 0.1f, -0.06f, 0.06f), new(-4.4f, 0.3f, -0.26f, 0.22f), new(-2, 0.78f, -0.72f, 0.66f),
            new(0.8f, 1.02f, -1.25f, 1.1f), new(3.2f, 0.82f, -1.3f, 1.02f), new(4.8f, 0.34f, -0.98f, 0.66f), new(5.5f, -0.3f, -0.5f, 0.06f)),
            around, static (at, up) =>
            {
                // Her throat is pale up to the mouth, and folded. It fades towards her belly: with an edge it would be a plate.
                var throat = Maths.SmoothStep(0, 1, Maths.Between(-1.6f, 2.6f, at.X));
                var share = up < -0.95f ? Maths.Between(-4.6f, -2.5f, at.X) : up < -0.6f ? 0.3f + 0.7f * throat : up < -0.1f ? throat : 0;
                return Lerp(back, up is > -0.95f and < -0.6f ? pale * 0.72f : pale, share);
            });
        for (var side = -1; side <= 1; side += 2)
        {
            Fin(s, back, back, Vector3.UnitX, (new(-5.6f, 0.02f, 0), 0.3f), (new(-5.85f, 0.04f, side * 0.6f), 0.6f), (new(-6.05f, 0.08f, side * 1.2f), 0.54f),
                (new(-6.3f, 0.12f, side * 1.75f), 0.34f), (new(-6.6f, 0.15f, side * 2.15f), 0.04f));
            Fin(s, back, pale, Vector3.UnitX, (new(1.8f, -0.75f, side * 0.85f), 0.45f), (new(1.45f, -1.5f, side * 1.45f), 0.56f),
                (new(0.9f, -2.2f, side * 1.9f), 0.46f), (new(0.25f, -2.85f, side * 2.3f), 0.3f), (new(-0.45f, -3.3f, side * 2.6f), 0.03f));
            s.Ball(new Vector3(3.7f, -0.02f, side * 0.86f), new Vector3(0.13f, 0.13f, 0.08f), 3, 4, static _ => dark);
        }
        Fin(s, back, back, Vector3.UnitX, (new(-1.7f, 0.7f, 0), 0.62f), (new(-1.95f, 1.15f, 0), 0.36f), (new(-2.4f, 1.5f, 0), 0.03f));
    }

    /// <summary>The outline of a ray: how far forward its wing begins and ends, from its middle out to the tip.</summary>
    private static readonly (float Out, float Front, float Back)[] wing =
    [
        (0, 1, -1.05f), (0.3f, 1.02f, -1), (0.75f, 0.88f, -0.66f), (1.25f, 0.62f, -0.4f), (1.75f, 0.24f, -0.34f), (2.2f, -0.2f, -0.46f),
        (2.5f, -0.66f, -0.7f)
    ];

    /// <summary>Three rays, one behind the other.</summary>
    public static Sculptor Mantas()
    {
        var s = new Sculptor();
        Vector3 At(int i) => new(3 - i * 3.6f, i * 0.3f, (i % 2 * 2 - 1) * 1.7f);
        for (var i = 0; i < 3; i++)
        {
            s.Place = Matrix4x4.CreateScale(1 - i * 0.18f) * Matrix4x4.CreateRotationX(0.12f - i * 0.14f) * Matrix4x4.CreateTranslation(At(i));
            for (var side = -1; side <= 1; side += 2)
            {
                // Its wings rise towards their tips, and it is thickest in the middle.
                Vector3 Point(int row, float back, float thick) => new(float.Lerp(wing[row].Front, wing[row].Back, back),
                    0.09f * wing[row].Out * wing[row].Out + thick * (1 - wing[row].Out / 2.5f), side * wing[row].Out);
                foreach (var up in (ReadOnlySpan<float>)[0.26f, -0.12f])
                {
                    s.NewSurface();
                    for (var r = 0; r + 1 < wing.Length; r++)
                    {
                        var tone = up < 0 ? belly : r > 4 ? dark : ray;
                        Field(s, new(0, up, 0), tone, Point(r, 0, 0), Point(r + 1, 0, 0), Point(r + 1, 0.36f, up), Point(r, 0.36f, up));
                        Field(s, new(0, up, 0), tone, Point(r, 0.36f, up), Point(r + 1, 0.36f, up), Point(r + 1, 1, 0), Point(r, 1, 0));
                    }
                }
                Fin(s, ray, pale, Vector3.UnitZ, (new(0.95f, 0, side * 0.32f), 0.12f), (new(1.3f, -0.05f, side * 0.34f), 0.1f),
                    (new(1.55f, -0.1f, side * 0.24f), 0.02f));
            }
            s.Rod(new(-0.95f, 0, 0), new(-2.9f, 0.1f, 0), 0.035f, ray, 3);
        }
        return s.Sway(p =>
        {
            var apart = float.MaxValue;
            for (var i = 0; i < 3; i++) apart = MathF.Min(apart, Vector3.Distance(p, At(i)));
            return 0.2f * MathF.Max(0, apart - 0.5f);
        });
    }

    /// <summary>Two sea turtles.</summary>
    public static Sculptor Turtles()
    {
        var s = new Sculptor();
        Colour shell = Hex("5C8C78"), other = Hex("88B08C"), seam = Hex("E8F4D0"), skin = Hex("90BCA8");
        for (var i = 0; i < 2; i++)
        {
            s.Place = Matrix4x4.CreateScale(1 - 0.35f * i) * Matrix4x4.CreateTranslation(-3.4f * i, 1.7f * i, 0.8f * i);
            // Plates round the middle ones of its shell, a pale rim, and the belly.
            (float Out, float High)[] rings = [(0, 0.56f), (0.46f, 0.5f), (0.84f, 0.2f), (1, 0), (0.6f, -0.26f), (0, -0.3f)];
            const int around = 12;
            Vector3 On(int ring, int turn)
            {
                var (sin, cos) = MathF.SinCos(turn * MathF.Tau / around);
                return new Vector3(rings[ring].Out * cos * (1.22f - 0.1f * cos * cos), rings[ring].High, rings[ring].Out * sin * (1 + 0.12f * cos));
            }
            s.NewSurface();
            for (var ring = 0; ring + 1 < rings.Length; ring++)
                for (var turn = 0; turn < around; turn++)
                {
                    var tone = ring > 2 ? pale : ring == 2 ? seam : (turn / 2 + ring) % 2 == 0 ? shell : other;
                    Field(s, On(ring, turn) + On(ring + 1, turn + 1) + new Vector3(0, ring < 2 ? 1 : ring > 2 ? -1 : 0, 0), tone,
                        On(ring, turn), On(ring, turn + 1), On(ring + 1, turn + 1), On(ring + 1, turn));
                }
            s.Ball(new Vector3(1.38f, 0.06f, 0), new Vector3(0.46f, 0.22f, 0.25f), 4, 7, unit => unit.Y < -0.3f ? pale : skin);
            for (var side = -1; side <= 1; side += 2)
            {
                Fin(s, skin, seam, Vector3.UnitX, (new(0.72f, -0.02f, side * 0.6f), 0.26f), (new(0.86f, -0.1f, side * 1.05f), 0.3f),
                    (new(0.72f, -0.2f, side * 1.5f), 0.3f), (new(0.38f, -0.3f, side * 1.95f), 0.25f), (new(-0.02f, -0.38f, side * 2.35f), 0.15f),
                    (new(-0.34f, -0.42f, side * 2.6f), 0.02f));
                Fin(s, skin, seam, Vector3.UnitX, (new(-0.9f, -0.05f, side * 0.4f), 0.18f), (new(-1.2f, -0.1f, side * 0.72f), 0.24f),
                    (new(-1.5f, -0.12f, side * 0.95f), 0.16f), (new(-1.75f, -0.12f, side * 1.08f), 0.02f));
            }
        }
        return s.Sway(static p => 0.25f * MathF.Max(0, MathF.Abs(p.Z) - 0.9f));
    }

    private const int JelliesInSwarm = 5;

    private static Vector3 JellyAt(int i) => new(MathF.Sin(i * 2.4f) * 2.6f, i * 1.3f - 2.6f, MathF.Cos(i * 2.4f) * 2);

    /// <summary>The light round those of one of both colours, as cards that face the player.</summary>
    public static Mesh LightsOfJellies(int colour) => Bodies.Once("jelly lights " + (colour == 0 ? "one" : "other"), () =>
    {
        var maker = new MeshMaker();
        for (var i = colour; i < JelliesInSwarm; i += 2) maker.Card(JellyAt(i), 3.6f, 3.6f, White);
        return maker.Build("jelly lights");
    });

    /// <summary>Jellyfish that drift together, of two colours.</summary>
    public static Sculptor Jellies(Colour one, Colour other)
    {
        var s = new Sculptor();
        for (var i = 0; i < JelliesInSwarm; i++)
        {
            var tone = i % 2 == 0 ? one : other;
            s.Place = Matrix4x4.CreateScale(0.5f + 0.5f * Contour.Noise(i))
                * Matrix4x4.CreateTranslation(JellyAt(i));
            // Light falls through the crown and gathers in the hem; between them the bell is deep in colour.
            s.Lathe([(0.01f, 0.62f), (0.3f, 0.55f), (0.52f, 0.34f), (0.63f, 0.06f), (0.56f, -0.06f)], 9,
                at => (at.Y < 0.1f ? tone * 1.3f : Lerp(tone * 0.7f, tone * 1.5f, Maths.Between(0.2f, 0.62f, at.Y))).WithAlpha(1));
            // Long thin arms that wind, each in its own time.
            for (var arm = 0; arm < 4; arm++)
            {
                var (x, tip) = (arm * 0.24f - 0.36f, -1.5f - 0.35f * (arm % 3));
                var rows = new (Vector3, float)[6];
                for (var r = 0; r < rows.Length; r++)
                {
                    var t = r / 5f;
                    rows[r] = (new(x * (1 - 0.3f * t) + 0.13f * t * MathF.Sin(6 * t + 0.5f * arm + i), t * tip, 0), 0.06f * (1 - t));
                }
                foreach (var aside in (ReadOnlySpan<Vector3>)[Vector3.UnitX, -Vector3.UnitX]) s.Ribbon(rows, aside, t => Lerp(tone, tone * 0.4f, t));
            }
        }
        return s.Sway(static p => 0.6f);
    }
}
