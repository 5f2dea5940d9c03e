/*
 * Brings the player to the coin and gem shop, or to a smaller top-up window, after the store has
 * been asked for purchases that were paid for but not handed out. OpenIAP and OpenIAPTopUp first
 * call AwaitShop, which turns the spinner on and listens for "back", and then go through
 * Consolidate, which turns the spinner off and chooses between an error message, a quiet return to
 * the caller and the window itself. isShopDeclined carries a "back" from the HearBack routine to
 * that choice. tryOpenIAP goes without this listening.
 */
using System.Text;
using ZELK.IAP;
using static ZELKAnalytics;
using CloseHandler = System.Action<UIPopup.ECloseAction>;

/// <summary>The way into the shop: what was paid for earlier is handed out first.</summary>
public sealed partial class PopupManager
{
    private const float SecondsBeforeShop = 0.3f;

    public bool mPopupTopUpEnabled { get; private set; }

    public void ApplyRemoteConfig(RemoteConfigManager provider) =>
        mPopupTopUpEnabled = provider.GetVariableBoolean("Popups.PopupTopUp.Enabled", mPopupTopUpEnabled);

    /// <summary>Hands out what was paid for and had not arrived, and tells the player. The callback always comes.</summary>
    public void ConsolidateIAPsWithPopup(Action<IAPResult> callback) => InAppPurchase.Instance.ConsolidatePurchases((result, granted) =>
    {
        // With nothing to tell, the callback runs at once and the spinner stays as it was; turning
        // it off is left to the callback.
        if (!result.IsSuccess || granted is null or []) { callback(result); return; }
        var message = new StringBuilder(Localization.Get("MGS_ERROR_UNCLAIMED_DESC")).Append("\n\n");
        // A comma follows all titles but the last, which gets the blank line: two packs A and B
        // give "A, B" and then the closing text.
        for (var i = 0; i < granted.Length; i++) message.Append(granted[i].GetPackTitle()).Append(i < granted.Length - 1 ? ", " : "\n\n");
        message.Append(Localization.Get("MGS_ERROR_UNCLAIMED_DESC_GOOGLE"));
        // The message needs the spinner off, and that also ends HearBack at its next check, so a
        // "back" pressed on the message does not decline the shop. What SetSpinner returns tells
        // whether to resume the wait afterwards.
        var wasWaiting = GUIRoot.Instance.SetSpinner(false);
        OpenShowMessage(Localization.Get("MGS_ERROR_UNCLAIMED_TITLE"), message.ToString(), _ =>
        {
            if (wasWaiting) GoOnWaiting();
            callback(result);
        });
    });

    private static void GoOnWaiting()
    {
        GUIRoot.Instance.SetSpinner(true);
        if (CurrencyManager.Instance.OrNone() is not { } purse) return;
        purse.SetCurrency(Deza._Instance._SharkStats.Currency, CurrencyManager.ECurrencyType.Coins);
        purse.SetCurrency(Deza._Instance._SharkStats.PremiumCurrency, CurrencyManager.ECurrencyType.Gems);
    }

    /// <summary>Who lacks something sees only the tab that sells it.</summary>
    public void OpenIAP(EIAPTab tab, EIAPStoreOrigin origin, CloseHandler? callback) => OpenIAP(tab, origin, callback, amountNeeded: 0);

    /// <summary>The shop is on its way. "Back" belongs to it then, not to the screens below.</summary>
    public bool IsShopComing { get; private set; }

    private bool isShopDeclined;

    /// <summary>Who presses "back" before the shop is there does not want it any more.</summary>
    private void AwaitShop()
    {
        GUIRoot.Instance.SetSpinner(true);
        // Cleared per request, or a "back" from an earlier wait would decline this one.
        isShopDeclined = false;
        // A HearBack that still runs listens for the new request too, so no second one is started.
        if (!IsShopComing) Deza._Instance.StartRoutine(HearBack());
    }

    private IEnumerator HearBack()
    {
        // The loop lives as long as the spinner, which therefore has to be on before the routine
        // starts.
        for (IsShopComing = true; GUIRoot.Instance.IsSpinnerEnabled();)
        {
            // A press is kept with |=, since Consolidate may read it many frames later.
            isShopDeclined |= Input.IsDown("Cancel") || Input.IsDown("Back");
            yield return null;
        }
        IsShopComing = false;
    }

    private void OpenIAP(EIAPTab tab, EIAPStoreOrigin origin, CloseHandler? callback, int amountNeeded)
    {
        var onlyThisTab = origin is EIAPStoreOrigin.TopUpButton or EIAPStoreOrigin.SaveMeButton;
        AwaitShop();
        // Unscaled time lets the wait end while the game clock stands still. The callback goes
        // both to Consolidate and to the store, but one request takes just one of these ways.
        Deza.Wait(SecondsBeforeShop, () => Consolidate(EIAPTaskOrigin.open_store, callback, () =>
        {
            var store = OpenStore(tab, onlyThisTab, origin, callback);
            if (amountNeeded > 0) store.TellMissing(amountNeeded);
        }), ignoreTimescale: true);
    }

    private Popup_IAP_Store OpenStore(EIAPTab tab, bool onlyThisTab, EIAPStoreOrigin origin, CloseHandler? callback)
    {
        var store = GetPopup<Popup_IAP_Store>(EPopupType.IAP);
        store.ShowPopup(callback);
        store.Setup(tab, onlyThisTab, origin);
        store.ShowClosePopupButton = true;
        GameProgress.BizLogic.m_storeVisits++;
        ReportIAPStoreEntry(origin, tab == EIAPTab.Gems ? "Gems" : "Coins");
        return store;
    }

    /// <summary>Goes on when the store answers well, and else tells why not.</summary>
    private void Consolidate(EIAPTaskOrigin task, CloseHandler? withoutShop, Action goOn)
    {
        var retry = ReportIAPTaskStart(task);
        ConsolidateIAPsWithPopup(result =>
        {
            ReportIAPTaskResult(task, result, retry);
            GUIRoot.Instance.SetSpinner(false);
            // Failure is looked at first, so a player who pressed "back" still gets the error. A
            // declined shop reaches the caller as PopupXButton, as if it had been opened and
            // closed.
            if (!result.IsSuccess) TellStoreFailed(result, withoutShop);
            else if (isShopDeclined) withoutShop?.Invoke(UIPopup.ECloseAction.PopupXButton);
            else goOn();
        });
    }

    private void TellStoreFailed(IAPResult result, CloseHandler? callback) =>
        OpenShowMessage(Localization.Get("FE_POPUP_STORE_FAILED"), result.GetLocalizedErrorMessage() ?? "", callback);

    /// <summary>A promotion comes first, if there is one.</summary>
    public void OpenPromoOrIAP(EIAPTab tab, EIAPStoreOrigin origin, CloseHandler? callback)
    {
        void Open() => OpenIAP(tab, origin, callback);
        if (!NewsPromoManager.Instance.TryDisplayPopup(NewsPromoManager.Zones.currency_shop, EOfferPromoOrigin.OpenningCurrencyShop, false, Open)) Open();
    }

    /// <summary>The player lacks coins or gems.</summary>
    public void OpenIAPTopUp(bool isGem, int amountNeeded, EIAPStoreOrigin origin, ETopUpOrigin topUpOrigin, CloseHandler? callback)
    {
        var tab = isGem ? EIAPTab.Gems : EIAPTab.Coins;
        // With the top-up window switched off, the full shop opens instead and is told the missing
        // amount.
        if (!mPopupTopUpEnabled) { OpenIAP(tab, origin, callback, amountNeeded); return; }
        AwaitShop();
        Consolidate(EIAPTaskOrigin.open_topUp, callback, () =>
        {
            var popup = GetPopup<Popup_IAP_TopUp>(EPopupType.IAP_TopUp);
            popup.Setup(isGem, amountNeeded);
            var recommended = popup.RecommendedProduct;
            popup.ShowPopup(action => TopUpClosed(action, recommended, tab, origin, topUpOrigin, callback));
            ReportTopUpFunnel(ETopUpAction.TopUpPopup_viewed, topUpOrigin, recommended, "none");
        });
    }

    private void TopUpClosed(UIPopup.ECloseAction action, string recommended, EIAPTab tab, EIAPStoreOrigin origin, ETopUpOrigin topUpOrigin,
        CloseHandler? callback)
    {
        // CancelButton here leads on to the full shop: the caller hears nothing yet and gets the
        // store's closing action later. No amount is passed on, so TellMissing is not called.
        if (action == UIPopup.ECloseAction.CancelButton)
        {
            OpenIAP(tab, origin, storeAction =>
            {
                var isBought = storeAction == UIPopup.ECloseAction.AcceptButton;
                ReportTopUpFunnel(isBought ? ETopUpAction.StorePopup_purchased : ETopUpAction.StorePopup_closed, topUpOrigin, recommended,
                    isBought ? InAppPurchase.mLastIapDone : "none");
                callback?.Invoke(storeAction);
            });
            ReportTopUpFunnel(ETopUpAction.StorePopup_viewed, topUpOrigin, recommended, "none");
            return;
        }
        var isAccepted = action == UIPopup.ECloseAction.AcceptButton;
        ReportTopUpFunnel(isAccepted ? ETopUpAction.TopUpPopup_purchased : ETopUpAction.TopUpPopup_closed, topUpOrigin, recommended,
            isAccepted ? InAppPurchase.mLastIapDone : "none");
        callback?.Invoke(action);
    }

    /// <summary>Shows something that sells, once the store has answered.</summary>
    public void tryOpenIAP(Action toShow)
    {
        GUIRoot.Instance.SetSpinner(true);
        ConsolidateIAPsWithPopup(result =>
        {
            GUIRoot.Instance.SetSpinner(false);
            if (result.IsSuccess) toShow();
            else TellStoreFailed(result, null);
        });
    }
}
