using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props.stone;

/// <summary>Columns into which lava has cooled.</summary>
public static class LavaRock
{
    /// <summary>
    /// The sides of a column from right to left, as the player sees them. In one dark tone they would be a post across the picture. Among mountains
    /// of blue and violet stone it is warm: with their hues it would be taken for glass. In blue water that would be grey.
    /// </summary>
    public static readonly Colour[] Warm = [Hex("6A2868"), Hex("EC5C50"), Hex("FFB070")], Violet = [Hex("4828B0"), Hex("A04CD8"), Hex("F890D0")];

    /// <summary>So much of its way from the middle a column goes inwards in a height of 1.</summary>
    private const float LeansIn = 0.09f;

    /// <summary>Tells the shader that the stone has upright grain.</summary>
    private const float Upright = -1;

    /// <summary>A bundle of six-sided columns, between which the melt shines. It faces the player.</summary>
    public static Sculptor Basalt(int seed, Colour[] sides)
    {
        var s = new Sculptor { IsFarBehind = true };
        // It has cooled in some places: of one heat it would be a lamp.
        s.Lathe([(0, 0.9f), (0.62f, 0.7f), (0.66f, 0.2f), (0.6f, -0.3f), (0.66f, -0.9f), (0.62f, -1.6f)], 6,
            p => FireMountains.Melt(0.2f + 0.45f * Contour.Noise(seed * 31 + (int)(p.Y * 9 + 40) * 7 + (int)(p.X * 4 + 9))));
        s.Region = Upright;
        for (var i = 0; i < 10; i++)
        {
            // The one in the middle bears what stands on them. The others lean in with their feet, which end behind the tops of the next bundle.
            var (top, away) = i == 9 ? (2, 0) : (0.9f + 1.9f * Contour.Noise(seed * 11 + i), 0.66f + 0.16f * Contour.Noise(i));
            var foot = Contour.Round((i + 0.3f * Contour.Noise(i)) / 9, away, 0);
            s.Place = Matrix4x4.CreateTranslation(foot) with { M21 = LeansIn * foot.X, M23 = LeansIn * foot.Z };
            s.Cut([(0, top + 0.08f), (0.29f, top), (0.31f, -3.4f)], 6, i, 0.08f,
                (r, c) => r == 0 ? Lerp(sides[2], Hex("FFE0B0"), 0.5f) : sides[Math.Min(c, 2)] * (0.72f + 0.42f * Contour.Noise(i * 6)));
        }
        return s;
    }

    /// <summary>What broke off a tower of lava rock and lies at its foot. It widens downwards, so that nobody sees it from below on a slope.</summary>
    public static Sculptor BasaltBlock(Colour[] sides)
    {
        var s = new Sculptor { Region = Upright };
        for (var i = 0; i < 2; i++)
        {
            s.Place = Matrix4x4.CreateScale(1 - 0.4f * i) * Matrix4x4.CreateRotationZ(0.16f) * Matrix4x4.CreateRotationY(i * 2.1f)
                * Matrix4x4.CreateTranslation(0.95f * i, 0, -0.3f * i);
            s.Cut([(0, 0.62f), (0.6f, 0.48f), (1.45f, -1.5f)], 6, i + 5, 0.35f,
                (r, c) => r == 0 ? sides[2] * 0.92f : Lerp(sides[0], sides[1], 0.15f) * (0.7f + 0.8f * Contour.Noise(i * 6 + c)));
        }
        return s;
    }
}
