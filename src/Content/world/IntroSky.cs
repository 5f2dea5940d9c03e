using SharkTide.Content.world.ways;

namespace SharkTide.Content.world;

/// <summary>The sky out of which the shark falls in the opening shot.</summary>
public static class IntroSky
{
    public const string Path = "Prefabs/Effects/PF_SharkFallSky";

    /// <summary>A sun straight above, with a wreath of clouds.</summary>
    [Template(Path)]
    private static void Build(Thing root) => Whirls.Card(root, "Sky", new Vector3(0, -60, 0), 130, Whirls.Round("intro sky", 256, static (r, angle) =>
    {
        var at = new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * r;
        var sky = Colour.Lerp(Colour.Hex("FFFBE0"), Colour.Hex("2E8FE0"), MathF.Sqrt(Maths.Between(0.05f, 0.6f + 0.05f * MathF.Sin(14 * angle), r)));
        var cloud = 0.7f * Roughness.At(at.X * 6 + 20, at.Y * 6 + 20) + 0.3f * Roughness.At(at.X * 19 + 40, at.Y * 19 + 40);
        return Colour.Lerp(sky, Colour.White, Maths.Between(0.52f, 0.7f, cloud) * Maths.Between(0.15f, 0.35f, r));
    })).Thing.LocalAngles = new Vector3(90, 0, 0);
}
