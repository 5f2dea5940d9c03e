/*
 * Builds turret pieces as separate models, each in a Sculptor of its own. Tower stands on y and
 * runs below zero, while the other pieces are built around the origin. Eye and Barrel share Gun,
 * which adds a barrel and muzzle to the Sculptor it is handed and relies on the caller's body to
 * hide the barrel's open start.
 */
using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props.weapons;

/// <summary>The parts of turrets, whose guns point to +z.</summary>
public static class Guns
{
    private static readonly Colour steel = Hex("4E4A86"), paleSteel = Hex("B4B8E8"), warning = Hex("FF2A5A");

    /// <summary>It reaches into the ground, for slopes, and leans back, so that its foot stays behind the cut through that ground.</summary>
    public static Sculptor Tower()
    {
        // The warp pushes points towards +z, more the further they are from the axis. At full
        // strength the push is at least the distance from the axis plus 0.05, so nothing there
        // falls below z = 0.05: a foot point at z = -1.2 moves by 1.25. Lowering the 0.4 would let
        // the foot cross zero.
        var s = new Sculptor
        {
            Warp = static p => p + Vector3.UnitZ * (MathF.Max(0, p.WithY(0).Length() - 0.35f) + 0.4f) * Maths.SmoothStep(0, 1, Maths.Between(2.4f, 0.6f, p.Y))
        };
        s.Lathe([(0.005f, 2.85f), (0.55f, 2.8f), (0.6f, 2.6f), (0.3f, 2.4f), (0.36f, 1.1f), (0.85f, 0.5f), (1.05f, 0.1f), (1.2f, -2.2f)], 10,
            p => p.Y > 2.5f || p.Y < 0.3f ? paleSteel : steel);
        foreach (var y in new[] { 1.3f, 1.7f, 2.1f }) s.Band(0.35f, y, 0.07f, warning);
        for (var i = 0; i < 4; i++)
        {
            var way = new Vector3(MathF.Cos(i * MathF.PI / 2 + 0.5f), 0, MathF.Sin(i * MathF.PI / 2 + 0.5f));
            s.Tube([way * 0.3f + Vector3.UnitY, way * 1.25f + Vector3.UnitY * 0.85f, way * 1.6f - Vector3.UnitY * 0.6f], 5,
                t => 0.17f - 0.09f * t, _ => paleSteel);
        }
        return s;
    }

    public static Sculptor Crystal()
    {
        var s = new Sculptor();
        s.Lathe([(0.005f, 0.8f), (0.4f, 0.05f), (0.005f, -0.55f)], 6, p => Lerp(warning, White, Maths.Clamp01(p.Y * 0.8f)));
        for (var i = 0; i < 3; i++)
        {
            // Turns each claw a third of a circle further about y, so one list of points serves
            // all three.
            s.Place = Matrix4x4.CreateRotationY(i * MathF.Tau / 3 + 0.4f);
            s.Tube([new(0.4f, -0.65f, 0), new(0.75f, -0.2f, 0), new(0.7f, 0.3f, 0), new(0.45f, 0.75f, 0)], 5, t => 0.13f * (1 - t), _ => paleSteel);
        }
        return s;
    }

    public static Sculptor Eye()
    {
        var s = new Sculptor();
        s.Ball(Vector3.Zero, 0.68f, 9, paleSteel);
        // The radius is slightly more than the ball's 0.68, so that the cap lies over it and is
        // not swallowed.
        s.Cap(Vector3.Zero, 0.7f, Vector3.UnitZ, 52, 14, warning, steel, rings: 3);
        Gun(s, 0, 1.15f);
        return s;
    }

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

    public static Sculptor Barrel()
    {
        var s = new Sculptor();
        s.Ball(new(0, 0, -0.1f), new Vector3(0.4f, 0.4f, 0.8f), 7, 10, _ => paleSteel);
        // The muzzles have a radius of 0.15, so at y = 0.15 and -0.15 they just touch; moving the
        // guns closer makes them overlap.
        Gun(s, 0.15f, 1.35f);
        Gun(s, -0.15f, 1.35f);
        return s;
    }

    private static void Gun(Sculptor s, float y, float length)
    {
        // Starts at z = 0.3, inside the bodies of both callers. The muzzle reaches 0.08 beyond the
        // given length: 1.35 ends at 1.43.
        s.Tube([new(0, y, 0.3f), new(0, y, length - 0.15f)], 7, _ => 0.11f, _ => steel);
        s.Ball(new(0, y, length - 0.12f), new Vector3(0.15f, 0.15f, 0.2f), 4, 7, _ => warning);
    }
}
