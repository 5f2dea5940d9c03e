using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props.stone;

/// <summary>What opens in the cut rock: veins of crystals, and somebody's home. The middle of each lies on 0.</summary>
public static class Hollows
{
    private static readonly Colour lip = Hex("545C90"), dark = Hex("1C1838");

    /// <summary>Cuts open a hollow that runs along a path, and is as wide there as it says.</summary>
    private static void Open(Sculptor s, int steps, Func<float, Vector2> path, Func<float, float> half, Colour inside)
    {
        s.NewSurface();
        s.Sheet(steps, 7, (r, c) =>
        {
            var (t, side) = (r / (steps - 1f), 1 - c / 3f);
            var way = (path(t + 0.01f) - path(t - 0.01f)).Unit();
            var (aside, far) = (new Vector2(-way.Y, way.X) * MathF.Sign(side), MathF.Abs(side));
            // Its worn lips stand out a little, and sink into the stone around them.
            var (away, near) = far > 0.9f ? (1.15f * half(t) + 0.1f, -0.1f) : far > 0.6f ? (half(t) + 0.03f, 0.13f)
                : far > 0.3f ? (0.8f * half(t), 0.05f) : (0, 0.03f);
            // Its roof throws a shade, in which one still sees its floor.
            var tone = far > 0.6f ? lip * (0.85f - 0.25f * aside.Y) : Lerp(inside, inside * 0.35f, 0.5f + far * aside.Y);
            return (new Vector3(path(t) + aside * away, -near), tone);
        });
    }

    /// <summary>0 at both ends and 1 in the middle; the blunter, the smaller the power.</summary>
    private static float Bulge(float t, float power) => MathF.Pow(MathF.Max(0, MathF.Sin(MathF.PI * t)), power);

    /// <summary>A crack between two beds of the rock, 7 wide, in which crystals have grown.</summary>
    public static Sculptor Vein(Colour low, Colour high)
    {
        var s = new Sculptor { IsFarBehind = true };
        static Vector2 Crack(float t) => new(-3.5f + 7 * t, 0.2f * MathF.Sin(6.5f * t) + 0.13f * MathF.Sin(17 * t + 1));
        static float Half(float t) => 0.5f * Bulge(t, 0.8f) * (0.75f + 0.25f * MathF.Sin(23 * t));
        // It forks, as cracks do.
        foreach (var (from, side, length) in ((float, int, float)[])[(0.3f, -1, 1.5f), (0.66f, 1, 2)])
            Open(s, 9, t => Crack(from) + new Vector2(length * side * t, -side * (0.2f + 0.7f * t * t) + 0.07f * MathF.Sin(16 * t)),
                static t => 0.13f * (1 - t), low * 0.55f);
        Open(s, 22, Crack, Half, low * 0.6f);
        for (var i = 0; i < 30; i++)
        {
            // They grow out of both its lips in bunches, the longest where it is widest.
            var (bunch, own) = (i / 5, i % 5 - 2);
            var (t, up) = (0.14f + 0.145f * bunch + 0.017f * own, bunch % 3 == 1 ? -1 : 1);
            var (half, length) = (Half(t), 1.7f - 0.4f * MathF.Abs(own) + 0.5f * Contour.Noise(i));
            var foot = new Vector3(Crack(t) - new Vector2(0, 0.8f * up * half), -0.06f);
            s.Spike(foot, foot + new Vector3(0.28f * own, up * length, -0.45f) * half, Vector3.UnitX, 0.05f + 0.16f * half, 0.1f, low,
                Lerp(low, high, 0.5f + 0.5f * Contour.Noise(i + 70)));
        }
        return s;
    }

    /// <summary>A burrow that somebody has dug from the edge of the ground down to a chamber, 2.4 high, and who lives there.</summary>
    public static Sculptor Den()
    {
        var s = new Sculptor { IsFarBehind = true };
        var bends = Contour.Through((0, -0.75f), (0.16f, -0.45f), (0.34f, -0.3f), (0.7f, 0.05f), (1, 0.05f));
        var half = Contour.Through((0, 0.22f), (0.18f, 0.2f), (0.34f, 0.42f), (0.6f, 1.1f), (0.85f, 1), (1, 0.1f));
        Open(s, 18, t => new(bends.At(Math.Clamp(t, 0, 1)), 0.9f - 2.3f * t), half.At, lip * 0.5f);
        Colour skin = Hex("A84C50"), pale = Hex("E09478");
        var head = new Vector3(-0.1f, -0.62f, -0.16f);
        for (var i = 0; i < 6; i++)
        {
            // Its arms lie on the floor of the chamber, rolled in at their ends.
            var (side, far) = (i % 2 == 0 ? 1 : -1, 0.26f + 0.065f * i);
            var path = new Vector3[12];
            (path[0], path[1]) = (new(0.08f * side, -0.15f, 0), new(0.5f * far * side, -0.42f, -0.04f));
            for (var k = 2; k < path.Length; k++)
            {
                var (sin, cos) = MathF.SinCos(0.62f * (k - 2));
                path[k] = new Vector3((far + (0.15f - 0.009f * k) * sin) * side, -0.34f - (0.15f - 0.009f * k) * cos, -0.06f);
            }
            s.Tube(Array.ConvertAll(path, at => head + at), 6, static t => 0.1f * (1 - 0.8f * t), t => Lerp(skin, pale, 0.7f * t));
        }
        s.Ball(head + new Vector3(-0.08f, 0.22f, 0), new Vector3(0.36f, 0.44f, 0.2f), 7, 10, unit => Lerp(skin, pale, 0.5f + 0.5f * unit.Y));
        foreach (var side in (int[])[-1, 1])
        {
            var eye = head + new Vector3(0.02f + 0.17f * side, -0.02f, -0.19f);
            s.Ball(eye, new Vector3(0.11f, 0.12f, 0.06f), 5, 8, static _ => Hex("FFE8A0"));
            s.Ball(eye + new Vector3(0.01f, 0, -0.05f), new Vector3(0.07f, 0.035f, 0.03f), 4, 6, _ => dark);
        }
        return s;
    }
}
