using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props.bones;

/// <summary>What is stuck in the cut rock and looks at the player, half of it still in the stone. The middle of each lies on 0.</summary>
public static partial class Fossils
{
    private static readonly Colour bone = Hex("D8C4A0"), old = Hex("8C7C80"), hollow = Hex("1C1828");

    /// <summary>What is very large must not outshine the play before it.</summary>
    private static readonly Colour quiet = Lerp(bone, old, 0.35f) * 0.92f;

    /// <summary>A shell of the first seas, 2.6 wide.</summary>
    public static Sculptor Ammonite()
    {
        var s = new Sculptor { IsFarBehind = true };
        const int steps = 34;
        var path = new Vector3[steps + 1];
        for (var i = 0; i <= steps; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 0.44f);
            path[i] = new Vector3(cos, sin, 0) * (0.08f + 0.95f * MathF.Pow(i / (float)steps, 1.5f));
        }
        // Every second ring is a rib.
        s.Tube(path, 6, static t => (0.06f + 0.32f * t) * ((int)MathF.Round(t * steps) % 2 == 0 ? 1 : 0.9f),
            static t => (int)MathF.Round(t * steps) % 2 == 0 ? bone : old);
        return s;
    }

    /// <summary>Bone by bone along a path, with dark stone between them.</summary>
    private static void Chain(Sculptor s, int bones, Func<float, Vector3> path, Func<float, float> thick, int around = 5)
    {
        var points = new Vector3[2 * bones + 1];
        for (var i = 0; i < points.Length; i++) points[i] = path(i / (points.Length - 1f));
        bool IsGap(float t) => (int)MathF.Round(t * (points.Length - 1)) % 2 == 0;
        s.Tube(points, around, t => thick(t) * (IsGap(t) ? 0.45f : 1), t => IsGap(t) ? old * 0.6f : bone);
    }

    /// <summary>A lizard that swam like a dolphin, 10 long with its snout.</summary>
    public static Sculptor Saurian()
    {
        var s = new Sculptor { IsFarBehind = true };
        // Its back is bowed, and the tail bends down at its end.
        var back = Contour.Through((0, -0.9f), (0.18f, 0.1f), (0.5f, 0.62f), (0.8f, 0.4f), (1, 0.1f));
        Vector3 Back(float t) => new(-4.6f + 7 * t, back.At(t), 0);
        Chain(s, 19, Back, static t => 0.09f + 0.2f * MathF.Sin(MathF.Min(1, t * 1.3f) * 0.5f * MathF.PI));
        for (var i = 0; i < 9; i++)
        {
            var (from, reach) = (Back(0.46f + i * 0.055f), 1.75f * MathF.Sin((i + 2) / 11.5f * MathF.PI));
            s.Tube([from, from + new Vector3(-0.12f, -0.4f * reach, -0.2f), from + new Vector3(-0.42f, -0.8f * reach, -0.14f),
                from + new Vector3(-0.75f, -reach, 0)], 4, static t => 0.11f - 0.05f * t, static t => Lerp(bone, old, 0.6f * t));
        }
        // Paddles of many small bones, the larger one in front.
        foreach (var (foot, size) in ((Vector3, float)[])[(new(1.35f, -0.75f, -0.1f), 1), (new(-1.75f, -0.15f, -0.1f), 0.62f)])
            for (var finger = 0; finger < 4; finger++)
            {
                var (sin, cos) = MathF.SinCos((-128 + finger * 13) * Maths.ToRadians);
                var way = (1.9f - 0.22f * MathF.Abs(finger - 1)) * new Vector3(cos, sin, 0);
                Chain(s, 4, t => foot + size * (t * way + 0.3f * t * t * new Vector3(-1, 0.4f, 0)), t => size * (0.17f - 0.1f * t), 4);
            }
        // A long snout full of teeth, and a great eye.
        var head = Back(1);
        s.Loft(Sculptor.Sections(9, new(head.X - 0.25f, 0.3f, -0.35f, 0.2f), new(head.X + 0.35f, 0.62f, -0.4f, 0.3f), new(head.X + 0.95f, 0.42f, -0.12f, 0.24f),
            new(head.X + 1.5f, 0.17f, -0.04f, 0.16f), new(head.X + 2.9f, 0.03f, -0.05f, 0.05f)), 8, static (_, _) => bone);
        s.Tube([head + new Vector3(0.1f, -0.42f, -0.05f), head + new Vector3(1.2f, -0.5f, -0.05f), head + new Vector3(2.7f, -0.55f, 0)], 5,
            static t => 0.17f - 0.11f * t, static _ => Lerp(bone, old, 0.25f));
        for (var i = 0; i < 7; i++)
        {
            var at = head + new Vector3(1.05f + 0.24f * i, -0.12f, -0.1f);
            s.Spike(at, at + new Vector3(0.03f, -0.2f, 0), Vector3.UnitX, 0.11f, 0.08f, White, White);
        }
        s.Ball(head + new Vector3(0.42f, 0.1f, -0.24f), new Vector3(0.3f, 0.3f, 0.08f), 4, 10, static _ => Lerp(bone, old, 0.5f));
        s.Ball(head + new Vector3(0.42f, 0.1f, -0.3f), new Vector3(0.19f, 0.19f, 0.06f), 4, 8, static _ => hollow);
        return s;
    }

    /// <summary>A fish that sank into the mud whole, 3 long.</summary>
    public static Sculptor Fish()
    {
        var s = new Sculptor { IsFarBehind = true };
        static Vector3 Back(float t) => new(-1.1f + 1.9f * t, 0.12f * MathF.Sin(MathF.PI * t), -0.04f);
        for (var i = 0; i < 9; i++)
        {
            var (from, reach) = (Back(0.1f + 0.095f * i), 0.62f * MathF.Sin((i + 2.5f) / 12 * MathF.PI));
            foreach (var up in (int[])[-1, 1])
                s.Tube([from, from + new Vector3(-0.1f, 0.6f * up * reach, -0.03f), from + new Vector3(-0.26f, up * reach, 0)], 4,
                    static t => 0.05f - 0.03f * t, static t => Lerp(quiet, old, 0.6f * t));
        }
        for (var ray = -3; ray <= 3; ray++)
            if (ray != 0) s.Tube([Back(0), new(-1.4f, 0.13f * ray, -0.04f), new(-1.75f, 0.2f * ray, 0)], 4,
                static t => 0.05f - 0.02f * t, static t => Lerp(quiet, old, 0.6f * t));
        Chain(s, 13, Back, static t => 0.05f + 0.05f * t);
        s.Loft(Sculptor.Sections(7, new(0.7f, 0.36f, -0.32f, 0.1f), new(0.95f, 0.42f, -0.34f, 0.16f), new(1.3f, 0.18f, -0.16f, 0.12f),
            new(1.55f, -0.02f, -0.08f, 0.03f)), 8, static (_, up) => Lerp(old, quiet, 0.7f + 0.3f * up));
        s.Ball(new(1.12f, 0.08f, -0.16f), new Vector3(0.1f, 0.1f, 0.05f), 4, 8, static _ => hollow);
        return s;
    }
}
