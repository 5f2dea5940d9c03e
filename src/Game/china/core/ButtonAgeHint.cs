namespace QZM;

/// <summary>Tells for what age the game is meant. Not available yet.</summary>
public partial class ButtonAgeHint : Component
{
    public static ButtonAgeHint? createOn(Thing parent, UIMenu menu) => null;
}
