/*
 * Models distant sea animals as coarse groups, each group in one Sculptor. A method sets s.Place
 * for an animal, adds its parts, and ends with Sway, whose function gives a weight for each place
 * in the finished group, not in the single animal. Jellies have a second piece, LightsOfJellies, a
 * mesh of glowing cards built apart from their bodies. JellyAt and the split into even and odd
 * numbers tie the two together and must stay the same for both.
 */
using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props;

/// <summary>Animals that are only ever seen as shapes in the haze. They face +x.</summary>
public static class FarLife
{
    private static readonly Colour back = Hex("48688C"), ray = Hex("5C80AC"), pale = Hex("F4FCFF");

    /// <summary>A whale with her calf.</summary>
    public static Sculptor Whale()
    {
        var s = new Sculptor();
        AddWhale(s, 12, 10);
        // Scaled and tilted about its own middle before it is moved, so the offset is in the
        // mother's measure. The calf gets fewer cuts because it is smaller.
        s.Place = Matrix4x4.CreateScale(0.4f) * Matrix4x4.CreateRotationZ(0.12f) * Matrix4x4.CreateTranslation(-2.6f, 2.5f, -0.8f);
        AddWhale(s, 7, 6);
        // The weight grows with the square of the way behind the middle: 0 at the mother's head,
        // about 1 at her flukes (x -7.1). The calf lies wholly behind 0, so even its nose moves a
        // little.
        return s.Sway(static p => p.X < 0 ? 0.02f * p.X * p.X : 0);
    }

    private static void AddWhale(Sculptor s, int sections, int around)
    {
        // The pale belly climbs almost to half height in front of x 1, as a throat, and keeps to
        // the underside behind it.
        s.Loft(Sculptor.Sections(sections, new(-5.8f, 0.12f, -0.08f, 0.05f), new(-4.2f, 0.34f, -0.26f, 0.2f), new(-2, 0.8f, -0.7f, 0.62f),
            new(0.8f, 1.08f, -1.25f, 1.1f), new(3.2f, 0.72f, -1.3f, 1), new(4.8f, 0.16f, -0.8f, 0.5f), new(5.3f, -0.2f, -0.4f, 0.08f)),
            around, (at, up) => up < (at.X > 1 ? 0.05f : -0.45f) ? pale : back);
        for (var side = -1; side <= 1; side += 2)
        {
            // Its first and last points lie at z 0, so the left and right fluke join in the
            // middle. The root starts inside the body, which ends at -5.8.
            s.Leaf(back, back, new(-5.5f, 0.05f, 0), new(-5.7f, 0.1f, side * 0.9f), new(-6.4f, 0.15f, side * 1.9f), new(-7.1f, 0.2f, side * 2.5f),
                new(-6.7f, 0.1f, side * 1.2f), new(-6.4f, 0.05f, 0));
            s.Leaf(back, pale, new(2.2f, -0.7f, side * 0.85f), new(1.9f, -1.5f, side * 1.5f), new(1, -2.5f, side * 2.1f), new(-0.4f, -3.4f, side * 2.6f),
                new(-0.3f, -2.8f, side * 2.2f), new(0.3f, -1.8f, side * 1.5f), new(1, -0.9f, side * 0.95f));
        }
        s.Leaf(back, back, new(-1.3f, 0.9f, 0), new(-2, 1.35f, 0), new(-2.5f, 1.4f, 0), new(-2.4f, 0.68f, 0));
    }

    /// <summary>Three rays that bank, so that their wings are seen from the side.</summary>
    public static Sculptor Mantas()
    {
        var s = new Sculptor();
        // Middles of the three: (2.5, -1, 0), (-0.3, 1, 1) and (-3.1, -1, 2). The sway below
        // measures from the same places, so both have to use this function.
        Vector3 At(int i) => new(2.5f - i * 2.8f, i % 2 * 2 - 1, i);
        for (var i = 0; i < 3; i++)
        {
            s.Place = Matrix4x4.CreateScale(1 - i * 0.18f) * Matrix4x4.CreateRotationX(0.7f + i * 0.15f) * Matrix4x4.CreateTranslation(At(i));
            // Seen from above a ray is a lozenge, and its wings rise towards their tips.
            (float X, float Wide)[] outline = [(-1, 0.1f), (-0.7f, 0.6f), (-0.45f, 1.2f), (-0.2f, 2.3f), (0.1f, 1.9f), (0.55f, 1), (1.1f, 0.35f)];
            const int around = 8;
            s.NewSurface();
            s.Sheet(outline.Length, around + 1, (r, c) =>
            {
                // The ninth column wraps to the first and closes the body. The cosine gives back
                // and belly, thinned where the outline is narrower than 1; the square of z lifts
                // the wings, by 0.79 at the widest point (2.3).
                var (sin, cos) = MathF.SinCos(c % around * MathF.Tau / around);
                var (x, z) = (outline[r].X, -outline[r].Wide * sin);
                return (new Vector3(x, 0.16f * cos * MathF.Min(1, outline[r].Wide) + 0.15f * z * z, z),
                    cos < -0.2f || MathF.Abs(sin) > 0.9f || r == outline.Length - 2 ? pale : ray);
            });
            s.Rod(new(-0.9f, 0, 0), new(-2.6f, 0.1f, 0), 0.03f, back, 3);
            for (var side = -1; side <= 1; side += 2)
                s.Leaf(back, pale, new(1, 0, side * 0.35f), new(1.5f, -0.05f, side * 0.42f), new(1.45f, -0.1f, side * 0.3f), new(1, 0, side * 0.15f));
        }
        return s.Sway(p =>
        {
            // Each place belongs to the nearest ray. Within 0.5 of its middle the body stays
            // still; 2.5 away, out on a wing, the weight is 0.4.
            var apart = float.MaxValue;
            for (var i = 0; i < 3; i++) apart = MathF.Min(apart, Vector3.Distance(p, At(i)));
            return 0.2f * MathF.Max(0, apart - 0.5f);
        });
    }

    /// <summary>Two sea turtles.</summary>
    public static Sculptor Turtles()
    {
        var s = new Sculptor();
        Colour shell = Hex("7C9880"), seam = Hex("D8E8C0"), skin = Hex("A0C0A8");
        for (var i = 0; i < 2; i++)
        {
            s.Place = Matrix4x4.CreateScale(1 - 0.35f * i) * Matrix4x4.CreateTranslation(-3.4f * i, 1.7f * i, 0.8f * i);
            // The order of the tests counts: what lies below -0.1 is belly, so the seam is left
            // with the belt from -0.1 to 0.3, the rim of the shell.
            s.Ball(Vector3.Zero, new Vector3(1.2f, 0.5f, 0.95f), 4, 9, unit => unit.Y < -0.1f ? pale : MathF.Abs(unit.Y) < 0.3f ? seam : shell);
            s.Ball(new Vector3(1.5f, 0.08f, 0), new Vector3(0.4f, 0.26f, 0.27f), 3, 4, _ => skin);
            for (var side = -1; side <= 1; side += 2)
            {
                s.Leaf(skin, seam, new(0.95f, -0.05f, side * 0.5f), new(1.05f, -0.15f, side * 1.1f), new(0.7f, -0.3f, side * 1.9f),
                    new(-0.1f, -0.45f, side * 2.5f), new(0, -0.35f, side * 1.9f), new(0.4f, -0.15f, side * 1.1f), new(0.5f, -0.05f, side * 0.7f));
                s.Leaf(skin, seam, new(-0.85f, -0.05f, side * 0.4f), new(-1.1f, -0.1f, side * 0.9f), new(-1.7f, -0.15f, side * 1.1f),
                    new(-1.4f, -0.1f, side * 0.5f));
            }
        }
        // Measured sideways from the plane z 0. The larger turtle's shell, 0.95 wide to each side,
        // hardly moves, while its front flippers reach 2.5 and get 0.4.
        return s.Sway(static p => 0.25f * MathF.Max(0, MathF.Abs(p.Z) - 0.9f));
    }

    /// <summary>Jellyfish that drift together, of two colours.</summary>
    private const int JelliesInSwarm = 5;

    /// <summary>
    /// A loose spiral: each one is 1.3 higher than the last and 2.4 radians further round, from
    /// -2.6 up to 2.6, so the third is at height 0.
    /// </summary>
    private static Vector3 JellyAt(int i) => new(MathF.Sin(i * 2.4f) * 2.6f, i * 1.3f - 2.6f, MathF.Cos(i * 2.4f) * 2);

    /// <summary>The light round those of one of both colours, as cards that face the player.</summary>
    public static Mesh LightsOfJellies(int colour) => Bodies.Once("jelly lights " + (colour == 0 ? "one" : "other"), () =>
    {
        var maker = new MeshMaker();
        // The colour is also the first index: 0 lights jellies 0, 2 and 4, and 1 lights 1 and 3,
        // as Jellies paints them. Pass only 0 or 1, since the name above tells no other values
        // apart.
        for (var i = colour; i < JelliesInSwarm; i += 2) maker.Card(JellyAt(i), 3.6f, 3.6f, White);
        return maker.Build("jelly lights");
    });

    public static Sculptor Jellies(Colour one, Colour other)
    {
        var s = new Sculptor();
        for (var i = 0; i < JelliesInSwarm; i++)
        {
            var tone = i % 2 == 0 ? one : other;
            // Scaled before it is moved, so a jelly of any size keeps its middle at JellyAt, where
            // its light hangs.
            s.Place = Matrix4x4.CreateScale(0.5f + 0.5f * Contour.Noise(i))
                * Matrix4x4.CreateTranslation(JellyAt(i));
            s.Lathe([(0.01f, 0.62f), (0.42f, 0.46f), (0.62f, 0.1f), (0.5f, -0.06f)], 7, at => Lerp(tone, White, MathF.Max(0, at.Y) * 0.4f));
            for (var arm = 0; arm < 4; arm++)
            {
                // Four arms at -0.36, -0.12, 0.12 and 0.36. They spread by 1.3 towards their tips,
                // and every other one hangs 0.3 lower.
                var x = arm * 0.24f - 0.36f;
                s.Leaf(tone, tone * 0.6f, new(x, 0, 0), new(x + 0.1f, -0.7f, 0.1f), new(x * 1.3f, -1.5f - 0.3f * (arm % 2), 0), new(x - 0.06f, -0.7f, 0.1f));
            }
        }
        // One weight for the whole swarm, bells and arms alike, unlike the other animals, whose
        // middles are held stiller than their limbs.
        return s.Sway(static p => 0.6f);
    }
}
