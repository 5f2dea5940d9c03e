/*
 * Builds the fossils and hollows set in a cut rock face, each as a new Sculptor that its method
 * fills and hands back. The shapes spread in the x-y plane and are shallow in z, with -z towards
 * the player, so eyes, crystals and raised lips take negative z. Saurian hangs its ribs and skull
 * on the points of one spine. Geode and Den share a scheme: a ring-shaped sheet makes the hollow,
 * then spikes or eyes fill it.
 */
using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props;

/// <summary>What is stuck in the cut rock and looks at the player, half of it still in the stone. The middle of each lies on 0.</summary>
public static class Fossils
{
    private static readonly Colour bone = Hex("D8C4A0"), old = Hex("8C7C80");

    /// <summary>A shell of the first seas, 2.6 wide.</summary>
    public static Sculptor Ammonite()
    {
        var s = new Sculptor { IsFarBehind = true };
        const int steps = 34;
        var path = new Vector3[steps + 1];
        for (var i = 0; i <= steps; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 0.44f);
            // The radius grows from 0.08 to 1.03 over 34 * 0.44 = 14.96 radians, about 2.4 turns.
            // The power of 1.5 spreads the outer coils, where the tube is thicker: halfway the
            // radius is still only 0.42.
            path[i] = new Vector3(cos, sin, 0) * (0.08f + 0.95f * MathF.Pow(i / (float)steps, 1.5f));
        }
        // Every second ring is a rib.
        s.Tube(path, 6, static t => (0.06f + 0.32f * t) * ((int)MathF.Round(t * steps) % 2 == 0 ? 1 : 0.9f),
            static t => (int)MathF.Round(t * steps) % 2 == 0 ? bone : old);
        return s;
    }

    /// <summary>A lizard that swam with four paddles, 10 long with its neck.</summary>
    public static Sculptor Saurian()
    {
        var s = new Sculptor { IsFarBehind = true };
        var spine = new Vector3[17];
        for (var i = 0; i < spine.Length; i++)
        {
            var x = -4.4f + i * 0.52f;
            // Past x = 1 the square lifts the neck; at the last point, x = 3.92, it adds 0.12 *
            // 2.92 * 2.92 = 1.02. Max keeps it at zero before that, or the tail would rise too.
            spine[i] = new Vector3(x, 0.35f * MathF.Sin(i * 0.42f) + 0.12f * MathF.Pow(MathF.Max(0, x - 1), 2), 0);
        }
        // The factor is a little over 16, so that truncation does not drop a point to the index
        // below it. Odd points are 0.06 thicker, like vertebrae.
        s.Tube(spine, 5, static t => 0.11f + 0.13f * MathF.Sin(t * MathF.PI) + 0.06f * ((int)(t * 16.01f) % 2), static _ => bone);
        for (var i = 4; i < 11; i++)
        {
            // The sine makes the ribs longest in the middle of the chest: 0.59 at i = 4, 1.25 at i
            // = 7 and 0.77 at i = 10.
            var (from, reach) = (spine[i], 1.25f * MathF.Sin((i - 2.5f) / 9.5f * MathF.PI));
            s.Tube([from, from + new Vector3(-0.15f, -0.5f * reach, -0.16f), from + new Vector3(-0.05f, -reach, 0)], 4,
                static t => 0.12f - 0.05f * t, static t => Lerp(bone, old, t));
        }
        foreach (var (x, side) in ((float, int)[])[(1.2f, -1), (0.9f, 1), (-1.9f, -1), (-2.2f, 1)])
            for (var finger = 0; finger < 3; finger++)
            {
                var root = new Vector3(x, side < 0 ? -0.9f : 0.5f, 0);
                // Later fingers bend less far from the root, but all end 1.25 behind it, so the
                // three spread into one blade.
                var joint = new Vector3(-0.5f - 0.12f * finger, side * (0.75f - 0.12f * finger), -0.08f);
                s.Tube([root, root + joint, root + new Vector3(-1.25f, side * (1.25f - 0.32f * finger), 0)], 4,
                    static t => 0.19f - 0.1f * t, static t => Lerp(bone, old, t));
            }
        // Its jaws stand open.
        var head = spine[^1];
        s.Ball(head + new Vector3(0.2f, 0.1f, 0), new Vector3(0.6f, 0.42f, 0.25f), 5, 8, static _ => bone);
        s.Tube([head + new Vector3(0.3f, 0.15f, 0), head + new Vector3(1.25f, 0.3f, 0)], 5, static t => 0.27f - 0.16f * t, static _ => bone);
        s.Tube([head + new Vector3(0.2f, -0.05f, 0), head + new Vector3(1.1f, -0.3f, 0)], 5, static t => 0.2f - 0.1f * t, static _ => old);
        s.Ball(head + new Vector3(0.3f, 0.22f, -0.22f), new Vector3(0.14f, 0.14f, 0.06f), 4, 6, static _ => Hex("1C1828"));
        return s;
    }

    /// <summary>A hollow of the rock full of crystals, 2.6 wide.</summary>
    public static Sculptor Geode(Colour low, Colour high)
    {
        var s = new Sculptor { IsFarBehind = true };
        s.NewSurface();
        s.Sheet(4, 12, (r, c) =>
        {
            // Column 11 wraps to 0 and closes the ring. The noise below must wrap in the same way,
            // or the seam would gape.
            var (sin, cos) = MathF.SinCos(-c % 11 * MathF.Tau / 11);
            // Row 0 has no radius, so its corners meet in the middle. Row 2 is the lip, 0.22
            // towards the player, and row 3 runs outwards and 0.1 back into the rock to hide the
            // edge.
            var (far, near) = r switch { 0 => (0, 0.02f), 1 => (0.78f, 0.06f), 2 => (1.05f, 0.22f), _ => (1.35f, -0.1f) };
            var at = new Vector3(cos * 1.15f, sin * 0.85f, 0) * far * (0.86f + 0.28f * Contour.Noise(c % 11 + 30)) - new Vector3(0, 0, near);
            return (at, r switch { 0 => low * 0.35f, 1 => low * 0.6f, 2 => Lerp(high, White, 0.4f), _ => Hex("50486C") });
        });
        for (var i = 0; i < 12; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            // Turns of 2.4 radians, close to the golden angle, with a square root for the distance
            // spread the crystals evenly over the area instead of crowding the middle.
            var away = 0.75f * MathF.Sqrt(i / 12f);
            var foot = new Vector3(cos * away * 1.1f, sin * away * 0.8f, 0);
            // They point to the middle of the hollow and out of it, and shine at their tips.
            s.Spike(foot, foot * 0.72f + new Vector3(0.05f, 0.16f, -0.45f - 0.25f * Contour.Noise(i)), Vector3.UnitX, 0.16f, 0.16f, low, high);
        }
        return s;
    }

    /// <summary>A hole in the rock, 2 wide, out of which somebody looks.</summary>
    public static Sculptor Den()
    {
        var s = new Sculptor { IsFarBehind = true };
        s.NewSurface();
        s.Sheet(4, 12, (r, c) =>
        {
            var (sin, cos) = MathF.SinCos(-c % 11 * MathF.Tau / 11);
            var (far, near) = r switch { 0 => (0, 0.02f), 1 => (0.82f, 0.04f), 2 => (1, 0.2f), _ => (1.3f, -0.1f) };
            var at = new Vector3(cos, sin * 0.72f, 0) * far * (0.86f + 0.28f * Contour.Noise(c % 11 + 60)) - new Vector3(0, 0, near);
            // The lip is lit from above: its factor runs from about 0.6 at the bottom to 1.4 at
            // the top.
            return (at, r switch { 0 or 1 => Hex("100C24"), 2 => Hex("8C88B8") * (1 + 0.4f * sin), _ => Hex("50486C") });
        });
        foreach (var side in (float[])[-1, 1])
        {
            var eye = new Vector3(0.3f * side + 0.06f, 0.03f * side, -0.1f);
            s.Ball(eye, new Vector3(0.2f, 0.23f, 0.06f), 5, 9, static _ => Hex("FFE860").WithAlpha(0));
            // The pupil reaches z = -0.18, just before the eye's -0.16, or the eye would swallow
            // it. Both stay behind the lip at -0.2.
            s.Ball(eye + new Vector3(0.05f, -0.02f, -0.05f), new Vector3(0.06f, 0.14f, 0.03f), 4, 6, static _ => Hex("181028"));
        }
        return s;
    }
}
