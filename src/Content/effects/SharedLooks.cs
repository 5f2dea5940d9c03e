namespace SharkTide.Content.effects;

/// <summary>What creatures look like when they are turned to gold, gems or stone, or burn.</summary>
internal static class SharedLooks
{
    [Template("Prefabs/Managers/ShaderManager")]
    private static void Build(Thing root)
    {
        var looks = root.Add<ShaderManager>();
        // Half a tint, so that eyes and stripes still show.
        looks.m_goldMaterial = Look("gold", "FFB414", 0.5f, new Colour(1.2f, 0.8f, 0.32f)).Set("_Gloss", 2.4f).Set("_EmissionIntensity", 0.05f);
        looks.m_gemMaterial = Look("gem", "C04AFF", 0.6f, new Colour(1.2f, 0.8f, 1.9f)).Set("_Gloss", 1.8f).Set("_EmissionIntensity", 0.3f)
            .Keyword("FRESNEL_ON").Set("_FresnelIntensity", 1.2f);
        looks.m_igniteMaterial = Look("ignite", "FF4A12", 0.6f, new Colour(1.6f, 0.7f, 0.4f)).Set("_EmissionIntensity", 0.5f);
        looks.m_rockMaterial = Look("rock", "7E828E", 0.82f, new Colour(0.7f, 0.7f, 0.7f)).Set("_Gloss", 0);
    }

    private static Material Look(string name, string tint, float intensity, Colour colour) =>
        new Material("creature", name).Keyword("TINT_ON").Set("_Tint", Colour.Hex(tint)).Set("_TintIntensity", intensity).Set("_Color", colour);
}
