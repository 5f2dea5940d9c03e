/// <summary>The shop for coins and gems.</summary>
public partial class Popup_IAP_Store : UIPopup
{
    public Action? OnGemsPurchased;

    public void Setup(PopupManager.EIAPTab tab, bool showThisTabOnly, ZELKAnalytics.EIAPStoreOrigin origin) { }
}
