/// <summary>How the background of a screen is tinted.</summary>
[Unplaced("every screen is tinted alike")]
public sealed class BGFadeSettings : Component
{
    [Stored] public Colour m_tintColor = new(0, 1, 1, 1);
    [Stored] public float m_tintAlpha = 0.5f;
}
