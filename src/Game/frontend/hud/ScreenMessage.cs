/// <summary>Writes short texts over the scene.</summary>
public sealed partial class ScreenMessage : Component
{
    public enum EPresetStyle { Info = 0, InfoBlink = 1, InfoMiddle = 2, Floating = 3, BigInfo = 4, BigInfoBlink = 5, Multiplier = 6 }

    public Colour m_defaultColor = Colour.White;
    public TextStyle? m_defaultMaterial;

    public void ShowMessage(EPresetStyle style, string message, Colour color, TextStyle? mat, Vector3 velocity, Vector3 position) { }
}
