/*
 * Adds ornaments to a crab and makes the loose parts for when one bursts. Armour and Conch draw on
 * a Sculptor that the caller owns, in the coordinates of the crab, so they belong before any
 * scaling. Shell, Claw and Leg each start a new Sculptor about the origin and return it unbuilt.
 */
using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.fish;

/// <summary>What some crabs carry on their shells, and the pieces into which a giant one bursts. All for a crab of width 1.</summary>
internal static class CrabPieces
{
    private static readonly Colour pale = Hex("FFD9A8");

    /// <summary>Horns, barnacles and a frown.</summary>
    public static void Armour(Sculptor s, Colour dark, Colour tips)
    {
        foreach (var side in (int[])[-1, 1])
        {
            // Lids that hang low towards the middle.
            s.Cap(Shorelings.EyeOfCrab(side), 0.047f, new Vector3(-0.42f * side, 0.9f, -0.38f), 66, 12, dark, dark * 1.3f, rings: 4);
            for (var i = 0; i < 3; i++)
            {
                // From the outside in, the horns start higher and stand steeper: the first leans
                // out 0.09 and rises 0.06, the last 0.05 and 0.12.
                var foot = new Vector3(side * (0.21f - i * 0.035f), 0.075f + i * 0.028f, 0.03f * i);
                s.Spike(foot, foot + new Vector3(side * (0.09f - i * 0.02f), 0.06f + i * 0.03f, 0), Vector3.UnitZ, 0.03f, 0.03f, dark, tips);
                // The remainder sets the middle barnacle 0.04 lower, so the three make a zigzag.
                s.Ball(new Vector3(side * (0.09f + i * 0.04f), 0.1f - i % 2 * 0.04f, -0.135f + i * 0.017f), 0.017f - i * 0.002f, 3, tips);
            }
            s.Spike(new(side * 0.022f, 0.035f, -0.17f), new(side * 0.016f, -0.015f, -0.178f), Vector3.UnitX, 0.014f, 0.008f, White, White);
        }
    }

    /// <summary>The winding house of a hermit.</summary>
    public static void Conch(Sculptor s)
    {
        for (var i = 0; i < 4; i++)
        {
            // The centres rise by less each time, to 0.23, 0.347, 0.448 and 0.533, so the
            // shrinking balls still overlap. A sixth would have a radius below zero.
            var (radius, band) = (0.21f - i * 0.047f, i % 2 == 0 ? Hex("FF8AC8") : Hex("9A5BE0"));
            s.Ball(new Vector3(0.035f * i, 0.23f + i * 0.125f - i * i * 0.008f, 0.09f), new Vector3(radius, radius * 0.72f, radius), 4, 8,
                p => p.Y > 0.5f ? Hex("FFF3E0") : band);
        }
    }

    public static Sculptor Shell(Colour shell)
    {
        var s = new Sculptor();
        s.Ball(default, new Vector3(0.14f, 0.08f, 0.14f), 5, 8, p => p.Y < -0.2f ? pale : shell);
        s.Spike(new(0, 0.06f, 0), new(0.02f, 0.16f, 0), Vector3.UnitX, 0.03f, 0.03f, shell, pale);
        return s;
    }

    public static Sculptor Claw(Colour shell)
    {
        var s = new Sculptor();
        s.Ball(default, new Vector3(0.1f, 0.12f, 0.07f), 5, 8, _ => shell);
        // The feet are sunk in the ball, and the tips lean in until they are 0.04 apart.
        foreach (var side in (int[])[-1, 1]) s.Spike(new(side * 0.05f, 0.06f, 0), new(side * 0.02f, 0.26f, 0), Vector3.UnitX, 0.05f, 0.04f, shell, pale);
        return s;
    }

    public static Sculptor Leg(Colour shell)
    {
        var s = new Sculptor();
        // The radius shrinks from about 0.037 to 0.005 and stays above zero because 1.05 exceeds
        // 0.9.
        s.Tube([new(-0.12f, -0.03f, 0), new(0, 0.05f, 0), new(0.09f, -0.04f, 0), new(0.12f, -0.17f, 0)], 5,
            static t => 0.035f * (1.05f - t * 0.9f), t => Lerp(shell, pale, t * 0.5f));
        return s;
    }
}
