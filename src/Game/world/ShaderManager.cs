/// <summary>Looks that many objects share.</summary>
public sealed partial class ShaderManager : Component
{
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
