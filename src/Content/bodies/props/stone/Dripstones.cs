using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props.stone;

/// <summary>What water has left in a cave, drop by drop. It stands; turned over, it hangs.</summary>
public static class Dripstones
{
    private static readonly Colour tip = Hex("F0E4E0"), foot = Hex("A89CB8"), root = Hex("5C5878");

    /// <summary>Its foot is deep and wide, or on a rough roof one would see where it ends.</summary>
    private const float Foot = -2;

    private static Colour Tone(float down, float chance) => Lerp(tip, foot, Maths.Clamp01(down)) * (0.8f + 0.3f * chance);

    /// <summary>
    /// Where it comes out of the rock it spreads, and is as dark as that: a post would seem to end there, cut off flat.
    /// </summary>
    private static void Spread(Sculptor s, float ground, float wide, int seed) => Cliffs.Raise(s,
        new Cliffs.Column(new Vector3(0, ground + 0.55f * wide, 0), new Vector3(0, ground - 0.45f * wide, 0), 0.3f * wide, 1.25f * wide, 8, 2, seed),
        static (down, chance) => Lerp(foot * 0.75f, root, Maths.Clamp01(1.6f * down)) * (0.85f + 0.2f * chance));

    /// <summary>One tall cone, and smaller ones that have grown into it.</summary>
    public static Sculptor Cluster(int seed)
    {
        var s = new Sculptor { Worn = 0.6f };
        for (var i = 0; i < 4; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2.2f + seed);
            var (high, away) = i == 0 ? (4.6f, 0) : (1.2f + 1.9f * Contour.Noise(seed * 7 + i), 0.75f + 0.25f * i);
            var at = new Vector3(cos, 0, 0.5f * sin) * away;
            Cliffs.Raise(s,
                new Cliffs.Column(at with { Y = high }, at with { Y = Foot }, 0.12f, i == 0 ? 1.25f : 0.85f, 6, i == 0 ? 6 : 4, seed * 20 + i), Tone);
        }
        Spread(s, 0, 2.4f, seed * 20 + 9);
        return s;
    }

    /// <summary>Half the height of a pillar: it is made for the room between the floor of a cave and its roof.</summary>
    public const float HalfOfPillar = 7.5f;

    /// <summary>Its ends are so deep in the rock.</summary>
    public const float RockAtPillar = 1;

    /// <summary>Where two have met they are one pillar, thin in its middle. That is at 0, and both ends are lost in the rock.</summary>
    public static Sculptor Pillar(int seed)
    {
        var s = new Sculptor { Worn = 0.6f };
        var waist = new Vector3(0.3f, 0.6f, 0);
        Cliffs.Raise(s, new Cliffs.Column(waist with { Y = 1.2f }, new Vector3(0, -HalfOfPillar, 0), 0.75f, 2, 8, 7, seed * 20 + 11, 0.2f), Tone);
        s.Place = Matrix4x4.CreateRotationZ(MathF.PI);
        Cliffs.Raise(s, new Cliffs.Column(new Vector3(-0.3f, 1, 0), new Vector3(0, -HalfOfPillar, 0), 0.7f, 2.1f, 8, 7, seed * 20 + 12, 0.2f), Tone);
        for (var i = 0; i < 2; i++)
        {
            // Their tips have grown into it: beside it they would be splinters.
            var (side, at) = (i == 0 ? 1 : -1, new Vector3(i == 0 ? 1.8f : -1.6f, -HalfOfPillar, -0.5f));
            s.Place = i == 0 ? Matrix4x4.Identity : Matrix4x4.CreateRotationZ(MathF.PI);
            Cliffs.Raise(s, new Cliffs.Column(new Vector3(0.75f * side, -3.2f + i, -0.3f), at, 0.14f, 0.9f, 6, 4, seed * 20 + 13 + i), Tone);
            Spread(s, RockAtPillar - HalfOfPillar, 3, seed * 20 + 16 + i);
        }
        s.Place = Matrix4x4.Identity;
        return s;
    }
}
