/// <summary>The parts of a shop's tab, for a screen that draws them itself.</summary>
public sealed class IAPTabView : Component
{
    [Stored] public Thing m_streakRoot = null!;
    [Stored] public Image m_backgroundImage = null!;
}
