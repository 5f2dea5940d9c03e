using Kelvane.Vantor.MonetisationCore.Monetisation;
using ZELK.IAP;
using Origin = ZELKAnalytics.EIAPOrigin;
using Popup = PopupManager.EPopupType;

namespace SharkTide.Shows;

/// <summary>
/// What the edition never starts: the pack that frees from ads, sold by the scripted store, the offer wall's payout, the boxes of
/// the billing simulation, and the word about tracking. N shows the next one, B the one before.
/// </summary>
public sealed class AdsShow : Component
{
    private static readonly Action[] stops =
    [
        static () => { }, static () => Offer(Origin.EndGameInterstitial, true), static () => Offer(Origin.IAP_ShopPopup, false),
        static () => PopupManager.Instance.OpenPopup<Popup_IAP_Store>(Popup.IAP)
            .SetupZELK(PopupManager.EIAPTab.AdsFree, false, ZELKAnalytics.EIAPStoreOrigin.MenuButton),
        PayOffers, static () => new MonetisationSimulation().Initialise(), static () => new MonetisationSimulation().QueryPurchases(),
        static () => PopupManager.Instance.OpenPopup<Popup_AdsTargeted>(Popup.AdsTargeted),
    ];

    private int stop;

    private static AdsFreeOfferPackManager AdsFree => AdsFreeOfferPackManager.Instance;

    [Scene("AdsShow")]
    public static void Build()
    {
        MenuShow.Build();
        new Thing("Show").Add<AdsShow>();
    }

    /// <summary>The menu's own questions to the store come first.</summary>
    protected override void FirstFrame() => Deza.Wait(1, static () =>
    {
        RemoteConfigManager.Instance.GetMasterRemoteConfig()["AdsFreeOffer"] = Json.Read("""{"Enabled": true, "ABTestType": 1}""");
        InAppPurchase.Instance.InitializeZELK(new IAPProvider_GooglePlay());
        AdsFree.LoadRemoteConfiguration(RemoteConfigManager.Instance);
        AdsFree.Initialize();
        InAppPurchase.Instance.EnsureReady(static _ => { });
    });

    protected override void Frame()
    {
        var way = Input.IsDown(Key.N) ? 1 : Input.IsDown(Key.B) ? -1 : 0;
        if (way == 0) return;
        PopupManager.Instance.GetCurrentPopup<UIPopup>()?.Close(UIPopup.ECloseAction.PopupXButton, false);
        Deza.Wait(0.1f, stops[stop = (stop + way + stops.Length) % stops.Length], ignoreTimescale: true);
    }

    private static void Offer(Origin origin, bool showBuyButton)
    {
        if (AdsFree.GetAdsFreeOfferProduct() is not { } offer) return;
        PopupManager.Instance.OpenPopup<Popup_AdsFreeOffer>(Popup.AdsFreeOffer).Setup(offer, origin, showBuyButton);
    }

    private static void PayOffers()
    {
        foreach (var gems in (int[])[5, 10]) OfferWallManager.Instance.OnRewardUser(new() { ["credits"] = gems });
        OfferWallManager.Instance.ShowAndGivePendingRewards(static () => { });
    }
}
