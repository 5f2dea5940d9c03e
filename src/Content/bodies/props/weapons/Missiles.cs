/*
 * Builds projectiles directly along x, except Plunger, which is lathed around y and laid down by
 * Place. Rocket and Spear scale with the length they are given, and the others have fixed sizes.
 * Parts are sunk into one another where they meet, so that no gap shows, and those overlaps must
 * survive a change of numbers.
 */
using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props.weapons;

/// <summary>What is shot and thrown. The middle is the origin, and it flies to +x.</summary>
public static class Missiles
{
    private static readonly Matrix4x4 lying = Matrix4x4.CreateRotationZ(-MathF.PI / 2);

    /// <summary>A torpedo or rocket with four fins.</summary>
    public static Sculptor Rocket(float length, Colour body, Colour nose)
    {
        var s = new Sculptor();
        var r = length * 0.085f;
        (float x, float thick)[] line = [(-0.5f, 0), (-0.48f, 0.6f), (-0.36f, 1), (0.28f, 1), (0.40f, 0.8f), (0.5f, 0.05f)];
        // Tube's t counts points, not distance, so t * 5 gives back the index into the six entries
        // of line: 0.4 picks entry 2, full thickness. Adding an entry means changing the 5 as
        // well. Only the last two points, at t = 0.8 and 1, take the nose colour.
        s.Tube(Array.ConvertAll(line, l => new Vector3(l.x * length, 0, 0)), 9, t => r * line[(int)MathF.Round(t * 5)].thick,
            t => t > 0.65f ? nose : body);
        for (var i = 0; i < 4; i++)
        {
            // The shift comes before the turn, so each fin is moved out from the axis and then
            // swung around it, to 45, 135, 225 and 315 degrees. At 0.7 of the radius its root is
            // inside the hull.
            s.Place = Matrix4x4.CreateTranslation(-0.3f * length, r * 0.7f, 0)
                * Matrix4x4.CreateRotationX(i * MathF.PI / 2 + MathF.PI / 4);
            s.Fin(new FinShape(0.18f * length, 0.13f * length, 0.09f * length, 0.6f, 0.012f * length), 2, _ => nose);
        }
        s.Place = Matrix4x4.Identity;
        return s;
    }

    public static Sculptor Spear(float length, Colour shaft, Colour tip)
    {
        var s = new Sculptor();
        s.Tube([new(-length / 2, 0, 0), new(length * 0.4f, 0, 0)], 5, _ => length * 0.016f, _ => shaft);
        // Begins at 0.37 of the length, before the shaft ends at 0.4, so the two overlap.
        s.Spike(new(length * 0.37f, 0, 0), new(length / 2, 0, 0), Vector3.UnitY, length * 0.05f, length * 0.018f, tip, Colour.White);
        foreach (var up in new[] { 1, -1 })
            s.Leaf(Hex("E8402E"), Hex("E8402E"), new(-length * 0.38f, 0, 0), new(-length * 0.5f, up * length * 0.05f, 0), new(-length * 0.46f, 0, 0));
        return s;
    }

    public static Sculptor Snowball()
    {
        var s = new Sculptor();
        s.Ball(Vector3.Zero, new Vector3(0.22f), 6, 9, p => p.Y < -0.05f ? Hex("CFEAFF") : White);
        // Each lump's centre is at least 0.12 out, so with its radius of 0.11 it reaches 0.23 or
        // more and breaks the ball's 0.22 outline.
        for (var i = 0; i < 5; i++) s.Ball(new Vector3(MathF.Cos(i * 1.3f), MathF.Sin(i * 1.3f), MathF.Sin(i * 2.9f) * 0.6f) * 0.12f, 0.11f, 4, White);
        return s;
    }

    public static Sculptor Plunger()
    {
        var s = new Sculptor { Place = lying };
        // The profile starts at 0.3 in the centre and rises to 0.42 at the rim, which leaves the
        // cup hollow towards +x once laid down.
        s.Lathe([(0.005f, 0.3f), (0.19f, 0.42f), (0.21f, 0.4f), (0.17f, 0.27f), (0.05f, 0.18f), (0.04f, 0.12f)], 10, _ => Hex("E8402E"));
        s.Lathe([(0.035f, 0.14f), (0.035f, -0.42f), (0.005f, -0.45f)], 6, _ => Hex("E2B070"));
        return s;
    }

    public static Sculptor Quill(Colour root, Colour tip)
    {
        var s = new Sculptor();
        // Four points give t = 0, 1/3, 2/3 and 1, so the widths are 0, 0.075, 0.055 and 0: a short
        // blunt root and a long point.
        s.Tube([new(-0.3f, 0, 0), new(-0.24f, 0, 0), new(0, 0, 0), new(0.35f, 0, 0)], 6,
            t => t switch { < 0.1f => 0, < 0.5f => 0.075f, < 0.8f => 0.055f, _ => 0 }, t => Lerp(root, tip, t));
        return s;
    }

    public static Sculptor GoldSpark()
    {
        var s = new Sculptor();
        s.Ball(Vector3.Zero, 0.13f, 5, Hex("FFF3B0"));
        for (var i = 0; i < 5; i++)
        {
            var way = new Vector3(MathF.Cos(i * MathF.Tau / 5), MathF.Sin(i * MathF.Tau / 5), 0);
            // Rays start at 0.05, inside the ball of 0.13, and lie flat in the xy plane.
            s.Tube([way * 0.05f, way * 0.3f], 4, t => 0.1f * (1 - t), _ => Hex("FFC21E"));
        }
        return s;
    }
}
