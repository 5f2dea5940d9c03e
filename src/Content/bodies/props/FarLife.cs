using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props;

/// <summary>Animals that are only ever seen as shapes in the haze. They face +x.</summary>
public static class FarLife
{
    public static Sculptor Whale()
    {
        var s = new Sculptor();
        Colour back = Hex("2C4C80"), belly = Hex("A8C4DC");
        s.Loft(Sculptor.Sections(12, new(-5, 0.35f, 0.15f, 0.08f), new(-2.5f, 0.8f, -0.45f, 0.5f), new(1, 1.15f, -1.15f, 1.1f),
            new(3.8f, 0.75f, -0.85f, 0.9f), new(5, 0.05f, -0.1f, 0.05f)), 10, (_, up) => up < -0.4f ? belly : back);
        for (var side = -1; side <= 1; side += 2)
        {
            s.Leaf(back, back, new(-4.5f, 0.25f, 0), new(-5.2f, 0.25f + side * 0.7f, side * 1.2f), new(-6.2f, 0.25f + side, side * 1.7f), new(-5.6f, 0.25f, 0));
            s.Leaf(back, back * 1.1f, new(2, -0.5f, side), new(1.2f, -1.7f, side * 1.8f), new(-0.4f, -2.4f, side * 2.4f), new(0.9f, -0.6f, side));
        }
        s.Leaf(back, back, new(-1.2f, 0.85f, 0), new(-2.2f, 1.35f, 0), new(-2.2f, 0.7f, 0));
        return s;
    }

    /// <summary>Three rays that bank, so that their wings are seen from the side.</summary>
    public static Sculptor Mantas()
    {
        var s = new Sculptor();
        var back = Hex("28406C");
        for (var i = 0; i < 3; i++)
        {
            s.Place = Matrix4x4.CreateScale(1 - i * 0.18f) * Matrix4x4.CreateRotationX(0.7f + i * 0.15f)
                * Matrix4x4.CreateTranslation(2.5f - i * 2.8f, i % 2 * 2 - 1, i);
            s.Ball(Vector3.Zero, new Vector3(1, 0.2f, 0.45f), 3, 6, _ => back);
            s.Rod(new(-0.9f, 0, 0), new(-2.4f, 0.1f, 0), 0.03f, back, 3);
            for (var side = -1; side <= 1; side += 2)
            {
                s.Leaf(back, back * 1.5f, new(0, 0, 0), new(1.25f, 0, side * 0.3f), new(0.8f, 0, side * 0.45f), new(0.4f, 0.15f, side * 1.3f),
                    new(-0.4f, 0.3f, side * 2.1f), new(-0.45f, 0.1f, side * 0.9f), new(-1, 0, 0));
            }
        }
        return s;
    }

    /// <summary>Jellyfish that drift together, of two colours.</summary>
    private const int JelliesInSwarm = 5;

    private static Vector3 JellyAt(int i) => new(MathF.Sin(i * 2.4f) * 2.6f, i * 1.3f - 2.6f, MathF.Cos(i * 2.4f) * 2);

    /// <summary>The light round those of one of both colours, as cards that face the player.</summary>
    public static Mesh LightsOfJellies(int colour) => Bodies.Once("jelly lights " + (colour == 0 ? "one" : "other"), () =>
    {
        var maker = new MeshMaker();
        for (var i = colour; i < JelliesInSwarm; i += 2) maker.Card(JellyAt(i), 3.6f, 3.6f, White);
        return maker.Build("jelly lights");
    });

    public static Sculptor Jellies(Colour one, Colour other)
    {
        var s = new Sculptor();
        for (var i = 0; i < JelliesInSwarm; i++)
        {
            var tone = i % 2 == 0 ? one : other;
            s.Place = Matrix4x4.CreateScale(0.5f + 0.5f * Contour.Noise(i))
                * Matrix4x4.CreateTranslation(JellyAt(i));
            s.Lathe([(0.01f, 0.62f), (0.42f, 0.46f), (0.62f, 0.1f), (0.5f, -0.06f)], 7, at => Lerp(tone, White, MathF.Max(0, at.Y) * 0.4f));
            for (var arm = 0; arm < 4; arm++)
            {
                var x = arm * 0.24f - 0.36f;
                s.Leaf(tone, tone * 0.6f, new(x, 0, 0), new(x + 0.1f, -0.7f, 0.1f), new(x * 1.3f, -1.5f - 0.3f * (arm % 2), 0), new(x - 0.06f, -0.7f, 0.1f));
            }
        }
        return s.Sway(static p => 0.6f);
    }
}
