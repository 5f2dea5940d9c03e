namespace SharkTide.Content.bodies.props;

/// <summary>Flat shapes of light that face the player; their colours are all in their corners.</summary>
public static class Glows
{
    /// <summary>Covers what is behind it, so that it keeps its colour before bright water too.</summary>
    public static Material Paint => Bodies.Once("painted light", static () => new Material("picture", "painted light"));

    /// <summary>A ball of radius 1 with a hot heart and a sharp, bright rim.</summary>
    public static Mesh Shell(Colour tone)
    {
        var hot = Colour.Lerp(tone, Colour.White, 0.75f);
        (float, Colour)[] rings =
        [
            (0, hot), (0.16f, hot.WithAlpha(0.9f)), (0.3f, Colour.Lerp(tone, Colour.White, 0.4f).WithAlpha(0.55f)), (0.46f, hot.WithAlpha(0.04f)),
            (0.83f, hot.WithAlpha(0.08f)), (0.9f, tone.WithAlpha(0.9f)), (0.97f, hot), (1, hot.WithAlpha(0)),
        ];
        return Disc(rings, 56, Vector3.Zero, Vector3.One, "blast shell");
    }

    /// <summary>A drawn-out spark along x with a white core.</summary>
    public static Mesh Streak(float from, float to, float width, Colour tone) =>
        Disc([(0, Colour.White), (0.3f, Colour.White), (0.55f, tone), (1, tone.WithAlpha(0))], 16,
            new Vector3((from + to) / 2, 0, 0), new Vector3((to - from) / 2, width, 1), "streak");

    private static Mesh Disc((float Radius, Colour Colour)[] rings, int around, Vector3 middle, Vector3 half, string name)
    {
        var maker = new MeshMaker();
        foreach (var (radius, colour) in rings)
        {
            for (var i = 0; i < around; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / around);
                maker.Corner(middle + new Vector3(cos, sin, 0) * half * radius, colour);
            }
        }
        for (var inner = 0; inner < maker.CornerCount - around; inner++)
        {
            var next = inner - inner % around + (inner + 1) % around;
            maker.Quad(inner, inner + around, next + around, next);
        }
        var mesh = maker.Build(name);
        mesh.KeepsShape = true;
        return mesh;
    }
}
