/*
 * Steps through a fixed array of store windows above the main menu. Frame closes the current
 * popup, moves the index and runs the opener a moment later. Windows for a single pack are made in
 * two steps: Body shows a template for the pack, then the component on it is set up with the same
 * pack. Pack finds the product by name, so the store has to know those names.
 */
using QZM;
using ZELK.IAP;
using Popup = PopupManager.EPopupType;
using Tab = PopupManager.EIAPTab;

namespace SharkTide.Shows;

/// <summary>The store's windows over the main menu, also those that the edition never opens. N shows the next one, B the one before.</summary>
public sealed class StoreShow : Component
{
    /// <summary>
    /// The first stop opens nothing and shows the bare main menu. In stops for a pack the name is
    /// written twice, for Body and for the setup, and both must agree.
    /// </summary>
    private static readonly Action[] stops =
    [
        static () => { }, static () => Shop(Tab.Coins), static () => Shop(Tab.Gems), static () => Shop(Tab.Ads), static () => Shop(Tab.AdsFree),
        static () => PopupManager.Instance.OpenPopup<Popup_IAP_TopUp>(Popup.IAP_TopUp).Setup(true, 300),
        static () => PopupManager.Instance.OpenPopup<Popup_IAP_InProgress>(Popup.IAP_InProgress),
        static () => Body(PrefabPath.popupIAPPackCoinGem, "expand9").Get<IAPPack>()!.setup(Pack("expand9")),
        static () => Body(PrefabPath.popupIAPPackBackItems, "expand4").Get<IAPPack>()!.setup(Pack("expand4")),
        static () => Body(PrefabPath.popupIAPShopItem, "eventPack").Get<IAPPack>()!.setup(Pack("eventPack")),
        static () => Body(PrefabPath.popupSharkCoinGem, "expand2").Get<IAPPackSharkCoinGem>()!.setup(Pack("expand2")),
        static () => Body(PrefabPath.popupIAPPackShark, "holiday").Get<Popup_HolidayPack>()!.Step(Pack("holiday")),
        static () => BtnRestore.createOn(PopupManager.Instance.showMessage("FE_POPUP_IAP_TITLE", "", null, true).Content!),
        static () => GameInterstitialManager.Instance.OpenPopup_EnableCloudSave(null!, new(), static _ => { }),
        static () => GameInterstitialManager.Instance.OpenPopup_NotificationsActivationQuery(null!, new(), static _ => { }),
    ];

    /// <summary>
    /// Starts at 0, the bare menu already on screen, so the first N opens stop 1 and the first B
    /// the last one.
    /// </summary>
    private int stop;

    [Scene("StoreShow")]
    public static void Build()
    {
        MenuShow.Build();
        new Thing("Show").Add<StoreShow>();
    }

    protected override void Frame()
    {
        // N wins if both keys go down in the same frame.
        var way = Input.IsDown(Key.N) ? 1 : Input.IsDown(Key.B) ? -1 : 0;
        if (way == 0) return;
        // There may be no popup, as at the bare menu; then there is nothing to close.
        PopupManager.Instance.GetCurrentPopup<UIPopup>()?.Close(UIPopup.ECloseAction.PopupXButton, false);
        // The old window gets 0.1 seconds to go before the next opens, counted even if game time
        // stands still. The index moves at the key press, not when the window opens: with 15
        // stops, B at 0 gives 14.
        Deza.Wait(0.1f, stops[stop = (stop + way + stops.Length) % stops.Length], ignoreTimescale: true);
    }

    /// <summary>
    /// The name must belong to a pack; a product of another kind makes the cast throw.
    /// </summary>
    private static PackLocalStoreProduct Pack(string name) => (PackLocalStoreProduct)InAppPurchase.Instance.getByAnalyticsName(name)!;
    /// <summary>
    /// Returns the thing that was shown, from which the caller takes the component it sets up.
    /// </summary>
    private static Thing Body(string template, string pack) => BFOAPI.showOnPopup(template, Pack(pack).PackName, null, true);

    private static void Shop(Tab tab) =>
        PopupManager.Instance.OpenPopup<Popup_IAP_Store>(Popup.IAP).SetupZELK(tab, false, ZELKAnalytics.EIAPStoreOrigin.MenuButton);
}
