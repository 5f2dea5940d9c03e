/// <summary>Looks that many objects share.</summary>
public sealed partial class ShaderManager : Component
{
    private static Material? ms_gold, ms_ignite, ms_rock;

    // Shared, so that all that wear a look are drawn in one go. Half a tint, so that eyes and stripes still show.
    public static Material? goldMaterial => ms_gold ??= Look("gold", "FFC21A", 0.58f, new Colour(1.9f, 1.2f, 0.45f)).Set("_Gloss", 1.6f).Set("_EmissionIntensity", 0.25f);
    public static Material? igniteMaterial => ms_ignite ??= Look("ignite", "FF4A12", 0.6f, new Colour(1.6f, 0.7f, 0.4f)).Set("_EmissionIntensity", 0.5f);
    public static Material? rockMaterial => ms_rock ??= Look("rock", "7E828E", 0.82f, new Colour(0.7f, 0.7f, 0.7f)).Set("_Gloss", 0);

    private static Material Look(string name, string tint, float intensity, Colour colour) =>
        new Material("creature", name).Keyword("TINT_ON").Set("_Tint", Colour.Hex(tint)).Set("_TintIntensity", intensity).Set("_Color", colour);

    /// <summary>The see-through twin of a shader, or null.</summary>
    public static string? GetAlphaVariant(string shader)
    {
        var variant = shader + "_Alpha";
        if (Shaders.Exists(variant)) return variant;
        ZELK.ZELKLogger.LogError("No Alpha variant found for: " + shader);
        return null;
    }

    /// <summary>True when the material can fade as it is.</summary>
    public static bool IsAlphaVariant([NotNullWhen(true)] Material? material) =>
        material != null && (material.Has("_Alpha") || material.Shader.Contains("_Alpha"));
}
