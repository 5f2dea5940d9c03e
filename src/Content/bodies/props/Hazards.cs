/*
 * Builds the bodies of chained mines, leaking drums and pipes, and separate turret parts, each in
 * a new Sculptor. Bauble and SpaceMine start from Dangers.Mine and add to it, the drums share
 * Drum, and Eye and Barrel share Gun. Leaks and mines are seen from -z, while guns point to +z.
 * Place holds for the pieces added after it, and several methods return with it still set, so set
 * it again before adding to their result.
 */
using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props;

/// <summary>Mooring chains, what leaks, and the parts of turrets, whose guns point to +z.</summary>
public static class Hazards
{
    private static readonly Colour steel = Hex("4E4A86"), paleSteel = Hex("B4B8E8"), warning = Hex("FF2A5A");

    /// <summary>It hangs from the origin, drawn straight by the anchor that the mine has torn loose: a bare end would seem cut off.</summary>
    public static Sculptor Chain()
    {
        const int Links = 6;
        var (s, iron) = (new Sculptor(), Hex("6E7A90"));
        for (var i = 0; i < Links; i++)
        {
            // Each link turns a quarter against the last and hangs 0.2 lower. A link is 0.26 long,
            // so neighbours overlap by 0.06 and look hooked together.
            s.Place = Matrix4x4.CreateRotationY(i * MathF.PI / 2) * Matrix4x4.CreateTranslation(0, -0.08f - i * 0.2f, 0);
            s.Tube([new(0, 0.13f, 0), new(0.06f, 0.07f, 0), new(0.06f, -0.07f, 0), new(0, -0.13f, 0), new(-0.06f, -0.07f, 0),
                new(-0.06f, 0.07f, 0), new(0, 0.13f, 0)], 3, _ => 0.024f, _ => iron);
        }
        // Four arms, for it turns with the mine and must be an anchor from every side.
        var (copper, worn) = (Hex("C8703C"), Hex("FFD0A0"));
        for (var i = 0; i < 4; i++)
        {
            // The quarter step offset puts the arms at 22.5, 112.5, 202.5 and 292.5 degrees, so
            // none points straight along x or z. The drop of 6 * 0.2 = 1.2 brings them to the end
            // of the chain.
            s.Place = Matrix4x4.CreateRotationY((i + 0.25f) * MathF.PI / 2) * Matrix4x4.CreateTranslation(0, -Links * 0.2f, 0);
            s.Tube([new(0, -0.52f, 0), new(0.17f, -0.47f, 0), new(0.3f, -0.33f, 0), new(0.34f, -0.17f, 0)], 4, t => 0.062f - 0.02f * t, _ => copper);
            s.Spike(new(0.33f, -0.25f, 0), new(0.36f, 0, 0), Vector3.UnitZ, 0.09f, 0.06f, copper, worn);
        }
        // The shank relies on the Place left by the last arm, which carries it down to the chain's
        // end, so it must stay after the loop.
        s.Lathe([(0.02f, 0.08f), (0.07f, 0.04f), (0.05f, -0.08f), (0.07f, -0.45f), (0.12f, -0.52f), (0, -0.62f)], 6, p => p.Y > -Links * 0.2f ? worn : copper);
        return s;
    }

    /// <summary>A Christmas ball that is not to be trusted: icicles for horns.</summary>
    public static Sculptor Bauble()
    {
        var s = Dangers.Mine(0.65f, Hex("E8283C"), White, Hex("BFF2FF"), 12);
        s.Lathe([(0.005f, 0.82f), (0.15f, 0.81f), (0.17f, 0.6f)], 8, _ => Hex("FFC83A"));
        // Both ends of the loop start at 0.8, just under the top of the cap, so no open tube end
        // shows.
        s.Tube([new(-0.08f, 0.8f, 0), new(-0.11f, 0.94f, 0), new(0, 1.03f, 0), new(0.11f, 0.94f, 0), new(0.08f, 0.8f, 0)], 4, _ => 0.025f, _ => Hex("FFC83A"));
        return s;
    }

    /// <summary>
    /// Place is set after Mine has built its body, so only the ring is tilted, by about 20 degrees.
    /// Its outline returns to its first point, which makes a closed hoop between radius 1.1 and
    /// 1.3.
    /// </summary>
    public static Sculptor SpaceMine()
    {
        var s = Dangers.Mine(0.75f, steel, Hex("FF5AD2"), Hex("FF8AE2"), 10);
        s.Place = Matrix4x4.CreateRotationZ(0.35f);
        s.Lathe([(1.1f, 0), (1.2f, 0.05f), (1.3f, 0), (1.2f, -0.05f), (1.1f, 0)], 18, _ => Hex("5AF0FF"));
        return s;
    }

    // ---- leaks

    public static Sculptor ToxicDrum()
    {
        var s = new Sculptor();
        Drum(s, Matrix4x4.CreateRotationZ(-0.16f), Hex("FFC81E"), Hex("8FF02A"));
        return s;
    }

    /// <summary>
    /// One drum leans by about 11 degrees. The other is turned by about 83 degrees, almost flat,
    /// and only then moved aside, so that it tips around its own middle.
    /// </summary>
    public static Sculptor OilDrums()
    {
        var s = new Sculptor();
        Drum(s, Matrix4x4.CreateRotationZ(0.2f), Hex("D6482E"), Hex("1A1424"));
        Drum(s, Matrix4x4.CreateRotationZ(-1.45f) * Matrix4x4.CreateTranslation(1.05f, -0.1f, 0.3f), Hex("2E6AC9"), Hex("1A1424"));
        return s;
    }

    /// <summary>
    /// Adds one leaking drum to s, with its middle on the origin of place. Place stays set
    /// afterwards, so the next piece needs its own.
    /// </summary>
    private static void Drum(Sculptor s, Matrix4x4 place, Colour paint, Colour ooze)
    {
        var black = Hex("22242E");
        s.Place = place;
        // The outline has no middle point at the top, so the drum is open there; the ooze, 0.39
        // wide in a rim of 0.4, closes it.
        s.Lathe([(0.4f, 0.56f), (0.4f, -0.56f), (0.005f, -0.57f)], 12, _ => paint);
        foreach (var y in new[] { -0.33f, 0.33f }) Weapons.Band(s, 0.4f, y, 0.045f, black);
        s.Ball(new(0, 0.55f, 0), new Vector3(0.39f, 0.12f, 0.39f), 4, 10, _ => ooze);
        // A run of ooze over the side: its middle is 0.408 from the axis, so it straddles the wall
        // at 0.4.
        s.Ball(new(0.24f, 0.42f, -0.33f), new Vector3(0.08f, 0.22f, 0.06f), 4, 6, _ => ooze);
        // A skull, on the side that the player sees.
        s.Ball(new(0, 0.06f, -0.39f), new Vector3(0.18f, 0.16f, 0.05f), 5, 10, _ => black);
        s.Box(new(0, -0.12f, -0.4f), new(0.09f, 0.06f, 0.025f), _ => black);
        // The eyes reach z = -0.455, past the skull's -0.44, and in the drum's paint they look
        // like holes.
        foreach (var x in new[] { -0.07f, 0.07f }) s.Ball(new(x, 0.05f, -0.43f), new Vector3(0.045f, 0.05f, 0.025f), 3, 6, _ => paint);
    }

    /// <summary>Its foot bends back, behind the cut through the ground, and reaches down into slopes.</summary>
    public static Sculptor OilPipe()
    {
        // The bend sets in at height 0.2 and is complete at -0.4, where everything lies 0.6
        // further back.
        var (s, rust) = (new Sculptor { Warp = static p => p + Vector3.UnitZ * 0.6f * Maths.SmoothStep(0, 1, Maths.Between(0.2f, -0.4f, p.Y)) }, Hex("B8643A"));
        s.Lathe([(0.005f, 0.45f), (0.26f, 0.5f), (0.3f, 0.6f)], 10, _ => Hex("1A1424"));
        // The corners at 0.2, -0.1 and -0.4 add nothing to a straight pipe; they are there for the
        // warp to bend.
        s.Lathe([(0.3f, 0.6f), (0.34f, 0.58f), (0.34f, 0.2f), (0.34f, -0.1f), (0.34f, -0.4f), (0.34f, -2.4f)], 10, _ => rust);
        foreach (var y in new[] { 0.45f, -0.25f }) Weapons.Band(s, 0.38f, y, 0.08f, Hex("7C8AA0"));
        s.Tube([new(0, -0.05f, 0.1f), new(1.3f, -0.05f, 0.3f), new(1.7f, -0.3f, 0.4f), new(1.8f, -2.6f, 0.4f)], 8, _ => 0.2f, _ => rust * 0.85f);
        // Lays the axis of the next outline along z, so the valve wheel faces the player, clear of
        // the pipe's radius of 0.34.
        s.Place = Matrix4x4.CreateRotationX(MathF.PI / 2) * Matrix4x4.CreateTranslation(0, 0.1f, -0.42f);
        s.Lathe([(0.13f, 0), (0.17f, 0.04f), (0.21f, 0), (0.17f, -0.04f), (0.13f, 0)], 10, _ => Hex("FF3A2E"));
        return s;
    }

    // ---- turrets

    /// <summary>It reaches into the ground, for slopes, and leans back, so that its foot stays behind the cut through that ground.</summary>
    public static Sculptor Tower()
    {
        var s = new Sculptor
        {
            Warp = static p => p + Vector3.UnitZ * (MathF.Max(0, p.WithY(0).Length() - 0.35f) + 0.4f) * Maths.SmoothStep(0, 1, Maths.Between(2.4f, 0.6f, p.Y))
        };
        s.Lathe([(0.005f, 2.85f), (0.55f, 2.8f), (0.6f, 2.6f), (0.3f, 2.4f), (0.36f, 1.1f), (0.85f, 0.5f), (1.05f, 0.1f), (1.2f, -2.2f)], 10,
            p => p.Y > 2.5f || p.Y < 0.3f ? paleSteel : steel);
        foreach (var y in new[] { 1.3f, 1.7f, 2.1f }) Weapons.Band(s, 0.35f, y, 0.07f, warning);
        for (var i = 0; i < 4; i++)
        {
            var way = new Vector3(MathF.Cos(i * MathF.PI / 2 + 0.5f), 0, MathF.Sin(i * MathF.PI / 2 + 0.5f));
            s.Tube([way * 0.3f + Vector3.UnitY, way * 1.25f + Vector3.UnitY * 0.85f, way * 1.6f - Vector3.UnitY * 0.6f], 5,
                t => 0.17f - 0.09f * t, _ => paleSteel);
        }
        return s;
    }

    /// <summary>
    /// A six-sided double point between three claws a third of a turn apart. The claws start below
    /// it, bow out to 0.75 and thin to nothing at their tips.
    /// </summary>
    public static Sculptor Crystal()
    {
        var s = new Sculptor();
        // Clamping keeps the lower half in the plain warning colour; the top, at 0.8, is 0.64 of
        // the way to white.
        s.Lathe([(0.005f, 0.8f), (0.4f, 0.05f), (0.005f, -0.55f)], 6, p => Lerp(warning, White, Maths.Clamp01(p.Y * 0.8f)));
        for (var i = 0; i < 3; i++)
        {
            s.Place = Matrix4x4.CreateRotationY(i * MathF.Tau / 3 + 0.4f);
            s.Tube([new(0.4f, -0.65f, 0), new(0.75f, -0.2f, 0), new(0.7f, 0.3f, 0), new(0.45f, 0.75f, 0)], 5, t => 0.13f * (1 - t), _ => paleSteel);
        }
        return s;
    }

    /// <summary>
    /// The cap has radius 0.7 against the ball's 0.68, so it lies over the ball. The gun comes out
    /// through its middle.
    /// </summary>
    public static Sculptor Eye()
    {
        var s = new Sculptor();
        s.Ball(Vector3.Zero, 0.68f, 9, paleSteel);
        s.Cap(Vector3.Zero, 0.7f, Vector3.UnitZ, 52, 14, warning, steel, rings: 3);
        Gun(s, 0, 1.15f);
        return s;
    }

    /// <summary>
    /// Two cheeks on a round base, with hubs at height 0. Between the cheeks 0.8 is free, the width
    /// of the body in Barrel, and the hubs reach 0.05 further in.
    /// </summary>
    public static Sculptor Fork()
    {
        var s = new Sculptor();
        s.Lathe([(0.005f, -0.4f), (0.6f, -0.42f), (0.62f, -0.6f)], 10, _ => steel);
        foreach (var x in new[] { -0.47f, 0.47f })
        {
            s.Box(new(x, -0.2f, 0), new(0.07f, 0.3f, 0.2f), _ => steel);
            s.Ball(new(x, 0, 0), new Vector3(0.12f, 0.24f, 0.24f), 5, 8, _ => warning);
        }
        return s;
    }

    /// <summary>
    /// A long body with two guns, one above the other. At 0.15 from the middle their muzzles, of
    /// radius 0.15, just touch.
    /// </summary>
    public static Sculptor Barrel()
    {
        var s = new Sculptor();
        s.Ball(new(0, 0, -0.1f), new Vector3(0.4f, 0.4f, 0.8f), 7, 10, _ => paleSteel);
        Gun(s, 0.15f, 1.35f);
        Gun(s, -0.15f, 1.35f);
        return s;
    }

    /// <summary>
    /// Adds a gun along +z at height y. It starts at z = 0.3, so the body must reach further than
    /// that to hide the open end. The muzzle ends at length + 0.08, and length must exceed 0.45 for
    /// the tube to run forwards.
    /// </summary>
    private static void Gun(Sculptor s, float y, float length)
    {
        s.Tube([new(0, y, 0.3f), new(0, y, length - 0.15f)], 7, _ => 0.11f, _ => steel);
        s.Ball(new(0, y, length - 0.12f), new Vector3(0.15f, 0.15f, 0.2f), 4, 7, _ => warning);
    }
}
