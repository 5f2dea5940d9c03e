/*
 * Builds weapon models in code, each call returning a new Sculptor. Mine is the shared base:
 * Bauble and SpaceMine call it first and add their own parts to what it returns, while DepthCharge
 * starts from an empty Sculptor. Place stays in force until it is set again, so it must be set
 * before the parts it should turn.
 */
using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props.weapons;

/// <summary>What waits in the water until something touches it. The middle is the origin.</summary>
public static class Explosives
{
    private static readonly Colour steel = Hex("4E4A86");

    /// <summary>
    /// Carries +y to +x, so a shape lathed around y comes to lie along x.
    /// </summary>
    private static readonly Matrix4x4 lying = Matrix4x4.CreateRotationZ(-MathF.PI / 2);

    /// <summary>A ball with horns and a warning band.</summary>
    public static Sculptor Mine(float radius, Colour shell, Colour band, Colour horn, int horns)
    {
        var s = new Sculptor();
        var outline = new Section[10];
        for (var i = 0; i < 10; i++)
        {
            var a = i * MathF.PI / 9; var r = MathF.Max(0.002f, radius * MathF.Sin(a));
            outline[i] = new Section(-radius * MathF.Cos(a), r, -r, r);
        }
        s.Place = Matrix4x4.CreateRotationZ(MathF.PI / 2);
        s.Patchwork(outline, 12, (p, _) => (MathF.Abs(p.X) < radius * 0.2f ? band : shell).WithAlpha(0.9f));
        s.Place = Matrix4x4.Identity;
        for (var i = 0; i < horns; i++)
        {
            // Equal steps in the cosine spread the horns evenly over the ball, and 2.4 radians,
            // about the golden angle, keeps neighbours out of line. With 12 horns the first stands
            // 0.41 radians from the top, which leaves the pole free for Bauble's cap.
            var down = MathF.Acos(1 - 2 * (i + 0.5f) / horns);
            var way = new Vector3(MathF.Sin(down) * MathF.Cos(i * 2.4f), MathF.Cos(down), MathF.Sin(down) * MathF.Sin(i * 2.4f));
            // The point at 1.22 is doubled so that the width jumps there from 0.07 to 0.11, a
            // collar instead of a cone.
            s.Tube([way * radius * 0.95f, way * radius * 1.22f, way * radius * 1.22f, way * radius * 1.34f, way * radius * 1.36f], 5,
                t => radius * t switch { < 0.3f => 0.07f, < 0.6f => 0.11f, < 0.8f => 0.10f, _ => 0 }, t => t < 0.4f ? shell * 0.7f : horn);
        }
        return s;
    }

    /// <summary>A Christmas ball that is not to be trusted: icicles for horns.</summary>
    public static Sculptor Bauble()
    {
        var s = Explosives.Mine(0.65f, Hex("E8283C"), White, Hex("BFF2FF"), 12);
        s.Lathe([(0.005f, 0.82f), (0.15f, 0.81f), (0.17f, 0.6f)], 8, _ => Hex("FFC83A"));
        s.Tube([new(-0.08f, 0.8f, 0), new(-0.11f, 0.94f, 0), new(0, 1.03f, 0), new(0.11f, 0.94f, 0), new(0.08f, 0.8f, 0)], 4, _ => 0.025f, _ => Hex("FFC83A"));
        return s;
    }

    public static Sculptor SpaceMine()
    {
        var s = Explosives.Mine(0.75f, steel, Hex("FF5AD2"), Hex("FF8AE2"), 10);
        s.Place = Matrix4x4.CreateRotationZ(0.35f);
        // The profile ends where it began, which closes the ring. Its inner edge of 1.1 clears the
        // horn tips at 0.75 * 1.36 = 1.02.
        s.Lathe([(1.1f, 0), (1.2f, 0.05f), (1.3f, 0), (1.2f, -0.05f), (1.1f, 0)], 18, _ => Hex("5AF0FF"));
        return s;
    }

    public static Sculptor DepthCharge()
    {
        var s = new Sculptor { Place = lying };
        s.Lathe([(0.005f, 0.44f), (0.27f, 0.43f), (0.31f, 0.38f), (0.31f, -0.38f), (0.27f, -0.43f), (0.005f, -0.44f)], 12, _ => Hex("3E5A4A"));
        foreach (var y in new[] { -0.26f, 0.26f }) s.Band(0.31f, y, 0.06f, Hex("FFC21E"));
        s.Band(0.31f, 0, 0.04f, Hex("E8402E"));
        s.Ball(new(0, 0.46f, 0), 0.09f, 4, Hex("FF4A2E"));
        return s;
    }
}
