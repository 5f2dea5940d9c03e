/*
 * Builds the swim ring in two states, full and flat, and hands both to DonutFloat. Dress calls
 * AddSwimRing in place of Show when the item's method is FullRing. Both shapes follow the ellipse
 * of BodyHigh by BodyWide at RingAt: FullRing through OnRing, FlatRing through Band.
 */
using SharkTide.Content.bodies;

namespace SharkTide.Content.player.accessories;

/// <summary>A doughnut to float in. It takes one bite for the shark; then it is flat for a while.</summary>
public static partial class Wardrobe
{
    private const float RingAt = 0.02f, PushSeconds = 1;

    private static void AddSwimRing(Thing root)
    {
        var ring = root.Add<DonutFloat>();
        ring.m_inflated = new Thing("Full", root);
        ring.m_uninflated = new Thing("Flat", root) { On = false };
        // The two names must differ, because Show uses them as the key of the mesh.
        Show(ring.m_inflated, "full ring", FullRing);
        Show(ring.m_uninflated, "flat ring", FlatRing);
        // The push is strongest right after the bite, and soon gives the shark back to the player.
        (ring.m_impulseTimer, ring.m_curveAcceleration) = (PushSeconds, Curve.Straight((0, 1), (1, 0.2f)));
    }

    private static void FullRing(Sculptor s)
    {
        const int around = 28, rows = 11;
        const float thickness = 0.26f, wide = 0.5f;
        var (icing, dough) = (Glossy("FF7FB8", 1), Glossy("F2B765", 0.7f));
        s.NewSurface();
        s.Sheet(rows, around + 1, (r, c) =>
        {
            // The cross-section runs from -27 to 207 degrees, not all the way round: its open
            // edges dip 0.12 below the body's surface, where they are hidden.
            var (sin, cos) = MathF.SinCos((-0.15f + 1.3f * r / (rows - 1)) * MathF.PI);
            // The last column repeats the first and closes the ring. The seven drips below are a
            // whole number, so the icing meets there too.
            var angle = c % around * MathF.Tau / around;
            var drip = 0.3f + 0.14f * MathF.Sin(angle * 7);
            return (OnRing(angle, -cos * wide / 2, sin * thickness), sin > drip ? icing : dough);
        });
        string[] tones = ["FFF6DC", "5CE0FF", "FFE14A", "8CF06A"];
        for (var i = 0; i < 26; i++)
        {
            var angle = i * 2.4f;
            // Sprinkles stay within 0.13 of the middle, and the root below puts them on the same
            // ellipse as the dough. There the sine is at least 0.85, while the icing begins at
            // 0.44 or lower, so none lands on bare dough.
            var along = wide * 0.26f * MathF.Sin(i * 1.7f);
            s.Ball(OnRing(angle, along, thickness * MathF.Sqrt(1 - 4 * along * along / (wide * wide))), 0.032f, 4, Glossy(tones[i % 4], 1));
        }
    }

    private static Vector3 OnRing(float angle, float along, float out1) =>
        new(RingAt + along, MathF.Cos(angle) * (BodyHigh + out1), -MathF.Sin(angle) * (BodyWide + out1));

    private static void FlatRing(Sculptor s) =>
        Band(s, RingAt, BodyHigh, BodyWide, 0.05f, 0.3f, static share => Stripes(share, 14) == 0 ? Glossy("D9608F") : Glossy("C98F45"));
}
