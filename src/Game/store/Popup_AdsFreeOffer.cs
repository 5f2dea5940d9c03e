/// <summary>Tells of the offer to play without ads. Not available yet.</summary>
public partial class Popup_AdsFreeOffer : UIPopup
{
    public void Setup(AdsFreeOfferPackManager.AdsFreeOffer adsFree, ZELKAnalytics.EIAPOrigin origin, bool showBuyButton) { }
}
