/// <summary>The parts of a shop's tab, for a screen that draws them itself.</summary>
[Unplaced("the shop's tabs draw their parts themselves")]
public sealed class IAPTabView : Component
{
    [Stored] public Thing m_streakRoot = null!;
    [Stored] public Image m_backgroundImage = null!;
}
