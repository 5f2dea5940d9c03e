/// <summary>Offers a pack for newcomers. Not available yet.</summary>
public partial class Popup_DiscoveryPack : UIPopup
{
    public void Setup(DiscoveryPackManager.DiscoveryPack pack, ZELKAnalytics.EIAPOrigin origin) { }
}
