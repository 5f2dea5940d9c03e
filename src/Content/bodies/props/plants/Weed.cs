using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props.plants;

/// <summary>Weed as high as a tower, and weed that floats.</summary>
public static class Weed
{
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

    /// <summary>Weed as high as a house, 21, with golden floats.</summary>
    public static Sculptor KelpTree()
    {
        var s = new Sculptor();
        for (var stem = 0; stem < 3; stem++)
        {
            var path = new Vector3[8];
            for (var i = 0; i < path.Length; i++)
            {
                path[i] = new Vector3(MathF.Sin(i * 0.9f + stem * 2.1f) * 0.6f + (stem - 1) * (0.5f + i * 0.16f), i * (3 - stem * 0.35f) - 0.3f,
                    MathF.Cos(i * 0.8f + stem) * 0.5f);
            }
            s.Place = Matrix4x4.Identity;
            s.Tube(path, 3, static t => 0.14f - 0.06f * t, static t => Lerp(Hex("1C5C3C"), Hex("8CB040"), t));
            for (var i = 0; i < 18; i++)
            {
                var along = i * 0.385f;
                var at = Vector3.Lerp(path[(int)along], path[Math.Min((int)along + 1, 7)], along % 1);
                var grown = 1 + 0.5f * Contour.Noise(i + stem * 30);
                s.Place = Matrix4x4.CreateScale(grown) * Matrix4x4.CreateRotationZ(0.9f * Contour.Noise(i * 3 + stem) - 0.3f)
                    * Matrix4x4.CreateRotationY(i * 2.4f + stem) * Matrix4x4.CreateTranslation(at);
                // Little floats carry them, close to the stem.
                if (i % 3 == 0) s.Spike(new(0, 0, 0), new(0.5f, 0.12f, 0), Vector3.UnitY, 0.13f, 0.13f, Hex("F0D050"), Hex("F0D050"));
                var (tip, length) = (Lerp(Hex("4CA050"), Hex("D0E060"), along / 7), 2.4f + 0.9f * Contour.Noise(i * 5 + stem));
                s.Ribbon([(Vector3.Zero, 0.05f), (new(0.2f * length, 0.2f, 0.1f), 0.17f), (new(0.5f * length, 0.24f, 0.25f), 0.2f),
                    (new(0.78f * length, -0.05f, 0.1f), 0.13f), (new(length, -0.55f, -0.1f), 0)], new Vector3(0.1f, 0.8f, 0.6f),
                    t => Lerp(Hex("2C7C48"), tip, 1.4f * t));
            }
        }
        return s.Sway(static p => 0.09f * MathF.Max(0, p.Y));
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
                * Matrix4x4.CreateTranslation(Contour.Round(i * 0.382f, 1.9f * aside, -0.08f * chance));
            s.Ribbon([(new(0, -0.12f, 0), 0.04f), (new(0.3f, 0.06f, 0), 0.1f), (new(0.65f, 0.07f, 0), 0.1f), (new(1, 0.24f, 0), 0)],
                new Vector3(0.1f, 0.7f, 0.7f), t => Colour.Lerp(Hex("3C7838"), i % 3 == 0 ? Hex("F0D858") : Hex("A8D858"), t));
            if (i % 3 == 0) s.Ball(new(0.2f, 0.02f, -0.1f), 0.1f, 3, Hex("F8C848"));
        }
        s.Place = Matrix4x4.Identity;
        for (var i = 0; i < strands; i++)
        {
            // The longest hang in the middle. Little leaves stand off from them to both sides.
            var (at, down) = (Contour.Round(i * 0.382f, 0.55f * MathF.Sqrt(i), 0), 0.8f + 1.9f * Contour.Noise(i + 7) * (1.1f - i / (float)strands));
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
