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
        // Where it comes out of the rock it lies in the shade of that. As light as its tip, it would seem to be cut off there.
        s.Shade(static (at, colour) => Lerp(colour, root, Maths.Between(1.4f, 0.1f, at.Y)));
        return s;
    }

    /// <summary>Half the height of a pillar: it is made for the room between the floor of a cave and its roof.</summary>
    public const float HalfOfPillar = 7.5f;

    /// <summary>Its ends are so deep in the rock.</summary>
    public const float RockAtPillar = 1;

    /// <summary>One that has grown up to the roof, where others have come down to meet it. Its middle is at 0, and both ends are lost in the rock.</summary>
    public static Sculptor Pillar(int seed)
    {
        var s = new Sculptor { Worn = 0.6f, Warp = static p => Spread(p, Maths.Between(HalfOfPillar - 4, HalfOfPillar - 0.6f, MathF.Abs(p.Y))) };
        void Grow(Vector3 top, Vector3 foot, float slim, float wide, int beds, int step) => Cliffs.Raise(s,
            new Cliffs.Column(top, foot, slim, wide, 8, beds, seed * 20 + step, 0.2f), static (down, chance) => Tone(0.35f + 0.4f * down, chance));
        Grow(new(0.3f, HalfOfPillar, 0), new(0, -HalfOfPillar, 0), 1.15f, 1.8f, 9, 11);
        s.Place = Matrix4x4.CreateRotationZ(MathF.PI);
        Grow(new(-0.7f, -0.5f, -0.3f), new(-0.9f, -HalfOfPillar, -0.2f), 0.25f, 1.1f, 6, 12);
        Grow(new(0.8f, -3, -0.2f), new(0.9f, -HalfOfPillar, -0.1f), 0.2f, 1, 4, 13);
        s.Place = Matrix4x4.Identity;
        s.Shade(static (at, colour) => Lerp(colour, root, 0.7f * Maths.Between(HalfOfPillar - 3, HalfOfPillar - 1, MathF.Abs(at.Y))));
        return s;
    }
}
