/// <summary>Looks that many objects share.</summary>
public sealed partial class ShaderManager : Component
{
    private static Material? ms_gold, ms_ignite, ms_rock;

    // Shared, so that all that wear a look are drawn in one go.
    public static Material? goldMaterial => ms_gold ??= Look("gold", "FFC62B", 0.72f, 0.25f);
    public static Material? igniteMaterial => ms_ignite ??= Look("ignite", "FF5A1E", 0.75f, 0.55f);
    public static Material? rockMaterial => ms_rock ??= Look("rock", "8C8F9A", 1, 0);

    private static Material Look(string name, string colour, float intensity, float glow) =>
        new Material("creature", name).Keyword("TINT_ON").Set("_Tint", Colour.Hex(colour)).Set("_TintIntensity", intensity).Set("_EmissionIntensity", glow);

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
