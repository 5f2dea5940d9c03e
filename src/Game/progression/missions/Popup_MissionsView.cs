/// <summary>The missions of one shark.</summary>
public partial class Popup_MissionsView : UIPopup
{
    public void Setup(SharkType sharkType, bool showInfoButton, bool showAchievementsButton) { }
}
