/// <summary>Writes short texts over the scene.</summary>
public sealed partial class ScreenMessage : Component
{
    public enum EPresetStyle { Info = 0, InfoBlink = 1, InfoMiddle = 2, Floating = 3, BigInfo = 4, BigInfoBlink = 5, Multiplier = 6 }

    public Colour m_defaultColor = Colour.White, m_multiplierColor = Colour.White, m_waterColor = Colour.White;
    public Colour m_dangerColor = Colour.White, m_explodeColor = Colour.White;
    public TextStyle? m_defaultMaterial, m_multiplierMaterial, m_pointsMaterial, m_waterMaterial, m_dangerMaterial, m_explodeMaterial, m_ghoulRushMaterial;

    public void ShowBigGoldRush(string text, TextStyle? mat) { }
    public void HideBigGoldRush() { }

    public Colour GetPointsColor(int points) => m_defaultColor;
    public void DesactivateAllTexts() { }
    public void ShowMessage(EPresetStyle style, string message, Colour color, TextStyle? mat) => ShowMessage(style, message, color, mat, default, default);

    public void ShowMessage(EPresetStyle style, string message, Colour color, TextStyle? mat, Vector3 velocity, Vector3 position) { }
}
