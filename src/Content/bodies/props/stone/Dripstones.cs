using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props.stone;

/// <summary>What water has left in a cave, drop by drop. It stands; turned over, it hangs.</summary>
public static class Dripstones
{
    private static readonly Colour tip = Hex("F0E4E0"), foot = Hex("A89CB8"), root = Hex("1C2038");

    /// <summary>It goes on so deep in the rock that it comes out of a slanted or rough roof on every side.</summary>
    private const float Foot = -3;

    /// <summary>Its front is upright, so that its root comes no nearer to the player than its tip.</summary>
    private const float Back = 0.8f;

    /// <summary>Where it comes out of the rock it spreads over that, to both sides: a straight end would seem to be cut off short of the roof.</summary>
    private static Vector3 Spread(Vector3 at, float share) => at with { X = at.X * (1 + WiderAtRoot * share * share) };

    private const float WiderAtRoot = 1.1f;

    private static Colour Tone(float down, float chance) => Lerp(tip, foot, Maths.Clamp01(2 * down)) * (0.85f + 0.25f * chance);

    /// <summary>One tall cone, and smaller ones that have grown into it.</summary>
    public static Sculptor Cluster(int seed)
    {
        var s = new Sculptor { Worn = 0.6f, Warp = static p => Spread(p, Maths.Between(1.3f, -0.4f, p.Y)) };
        for (var i = 0; i < 4; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2.2f + seed);
            var (high, away) = i == 0 ? (4.6f, 0) : (1.2f + 1.9f * Contour.Noise(seed * 7 + i), 0.6f + 0.2f * i);
            var at = new Vector3(cos, 0, 0.4f * sin) * away;
            Cliffs.Raise(s, new Cliffs.Column(at with { Y = high }, new Vector3(at.X, Foot, at.Z + Back), 0.12f, i == 0 ? 1.45f : 1, 7, i == 0 ? 9 : 7,
                seed * 20 + i), Tone);
        }
        return s;
    }

    /// <summary>Half the height of a pillar: it is made for the room between the floor of a cave and its roof.</summary>
    public const float HalfOfPillar = 7.5f;

    /// <summary>Its ends are so deep in the rock.</summary>
    public const float RockAtPillar = 1;

    /// <summary>One that has grown up to the roof: one body that widens into the rock at both ends. Its middle is at 0.</summary>
    public static Sculptor Pillar(int seed)
    {
        var s = new Sculptor();
        const int rings = 17, around = 14;
        s.NewSurface();
        s.Sheet(rings, around + 1, (r, c) =>
        {
            var (share, turn) = (1 - 2f * r / (rings - 1), c % around * MathF.Tau / around);
            var end = MathF.Pow(Maths.Between(0.45f, 0.9f, MathF.Abs(share)), 2);
            // Its ribs run down from the roof to the floor.
            var rough = 0.3f * Contour.Noise(seed * 31 + c % around) + 0.14f * Contour.Noise(seed * 53 + r * around + c % around);
            var wide = (0.9f + 1.5f * end) * (0.8f + rough);
            // Its front is upright, as that of all dripstones.
            var (sin, cos) = MathF.SinCos(turn);
            var at = new Vector3(cos * wide + 0.25f * MathF.Sin(3 * share + seed), HalfOfPillar * share, 0.8f * (wide - 1 - sin * wide));
            // Its foot lies in the shade of the floor.
            return (at, Lerp(Tone(0.4f, Contour.Noise(seed * 17 + r)), root, share < 0 ? 0.85f * MathF.Sqrt(end) : 0));
        });
        return s;
    }
}
