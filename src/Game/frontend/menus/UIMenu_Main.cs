/// <summary>The menu with all sharks.</summary>
public partial class UIMenu_Main : UIMenu
{
    public enum ESubPanel { None, SharkNavigator, SharkEquip }

    public void Setup(SharkType sharkType, bool isSharkDiscount) { }
    /// <summary>
    /// The answer is fixed: it does not depend on what Setup was given.
    /// </summary>
    public ESubPanel GetSubPanel() => ESubPanel.SharkNavigator;
    public bool SkipPopups() => false;
    public void OnTryScrollToShark(SharkType shark) { }
}
