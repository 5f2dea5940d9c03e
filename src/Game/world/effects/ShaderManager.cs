/// <summary>
/// Looks that many objects share, so that all who wear one are drawn together: gold, gem, fire and stone. It also keeps the slow clock
/// of the shaders.
/// </summary>
public sealed class ShaderManager : Component
{
    /// <summary>The clock of the shaders goes round once in 100 seconds.</summary>
    private const float ClockSpeed = 0.01f;

    [Stored] public Material? m_goldMaterial, m_gemMaterial, m_igniteMaterial, m_rockMaterial;

    private Material? m_goldMaterialInstance, m_gemMaterialInstance, m_igniteMaterialInstance, m_rockMaterialInstance;
    private readonly Dictionary<(Material, float), Material> m_behind = [];
    private float m_unitTime;

    /// <summary>The one copy that everybody gets, made on first use. Nobody may change it.</summary>
    public static Material? goldMaterial => App.shaderManager.OrNone()?.Gold;
    public static Material? gemMaterial => App.shaderManager.OrNone()?.Gem;
    public static Material? igniteMaterial => App.shaderManager.OrNone()?.Ignite;
    public static Material? rockMaterial => App.shaderManager.OrNone()?.Rock;

    private Material? Gold => m_goldMaterialInstance ??= m_goldMaterial?.OwnCopy();
    private Material? Gem => m_gemMaterialInstance ??= m_gemMaterial?.OwnCopy();
    private Material? Ignite => m_igniteMaterialInstance ??= m_igniteMaterial?.OwnCopy();
    private Material? Rock => m_rockMaterialInstance ??= m_rockMaterial?.OwnCopy();

    /// <summary>The shared look as fits what is worn now: who stood behind the player's shark still does, or would cover it.</summary>
    public static Material InPlaceOf(Material? worn, Material look) =>
        worn != null && worn.HasKeyword("BEHIND") && App.shaderManager.OrNone() is { } manager ? manager.Behind(look, worn.GetNumber("_Behind")) : look;

    private Material Behind(Material look, float far)
    {
        if (!m_behind.TryGetValue((look, far), out var own)) m_behind[(look, far)] = own = look.OwnCopy().Keyword("BEHIND").Set("_Behind", far);
        return own;
    }

    protected override void Frame()
    {
        m_unitTime += Clock.Delta * ClockSpeed;
        if (m_unitTime > 1) m_unitTime--;
        Stage.Globals.Set("_UnitTime", m_unitTime);
    }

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
