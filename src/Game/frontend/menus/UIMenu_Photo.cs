/// <summary>Takes a picture of the shark.</summary>
public partial class UIMenu_Photo : UIMenu
{
    /// <summary>The screen it was opened from, and goes back to.</summary>
    public MenuManager.EMenuType m_lastMenuType;
}
