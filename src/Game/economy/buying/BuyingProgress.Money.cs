/*
 * Takes a purchase from the buy button to the caller's answer. BuyIAP leads to CheckRestrict,
 * which asks the server about the player and only on a clean reply goes on to BuyIAPZELK. That
 * opens the progress window, waits briefly and calls the store, whose result Finish turns into a
 * sound, a closed or changed window and one Result for the callback. What a failed purchase says
 * is left to a handler passed along the way, so each caller of BuyIAPZELK can choose its own
 * words.
 */
using ZELK.IAP;

/// <summary>Purchases with money: first the question whether this player may pay, then the store.</summary>
public partial class BuyingProgress
{
    private const float SecondsBeforeStoreOpens = 0.4f;
    private const string PaymentCancelled = "statusCode: 103 , productID:";

    public void BuyIAP(ILocalStoreProduct product, Action<Result>? callback) =>
        BuyIAP(product, ZELKAnalytics.EIAPOrigin.QZM, callback);
    public void BuyIAP(ILocalStoreProduct product, ZELKAnalytics.EIAPOrigin origin, Action<Result>? callback) =>
        CheckRestrict(product, origin, callback);
    public void QGIOS_Createorder(ILocalStoreProduct product, ZELKAnalytics.EIAPOrigin origin, Action<Result>? callback) { }

    /// <summary>A player who may not pay gets a notice and no answer.</summary>
    public void CheckRestrict(ILocalStoreProduct product, ZELKAnalytics.EIAPOrigin origin, Action<Result>? callback)
    {
        // The spinner covers the time until the server replies; the reply handler takes it down
        // first, whatever the answer.
        GUIRoot.Instance.SetSpinner(true);
        string[] player = ["bfo", QZM.QZMPVPManager.Instance.UserID, QZM.SandrelLogin.openidStr];
        QZMConnectionManager.Instance.SendParamsHttpRequest(QZMProtocol.RESTRICTCHECK, player, null, null, (_, reply) =>
        {
            GUIRoot.Instance.SetSpinner(false);
            var error = QZM.Envelope.Err(reply);
            // Both must hold: no error text and the code for success. Otherwise the store isn't
            // reached and the callback stays silent, so a caller must not wait for it to unlock
            // anything.
            if (error == null && QZM.Envelope.ErrCode(reply) == QZM.Envelope.Fine)
            {
                BuyIAPZELK(product, origin, callback, TellFailure);
            }
            else Notify(error is "restricted user" ? "QZM_ACCOUNTBAND_DESC01" : "QZM_ACCOUNTBAND_DESC03");
        }, QZMHttpMethod.POST);
    }

    private static void Notify(string key) => PopupManager.Instance.ShowNotification(Localization.Get(key), null);

    /// <summary>
    /// Fits the onFailure parameter but leaves the usual handler uncalled, so the store's own error
    /// message isn't shown here.
    /// </summary>
    private static void TellFailure(Action<Popup_IAP_InProgress, IAPResult> usual, Popup_IAP_InProgress popup, IAPResult result)
    {
        // A cancelled payment can also arrive as a general failure, known only by how its internal
        // message begins. No message counts as a failure.
        var isCancelled = result.InternalErrorMessage?.StartsWith(PaymentCancelled, StringComparison.Ordinal) == true;
        popup.SetIAPActionLabel(isCancelled ? "QZM_PAYCANCEL_TIP" : "QZM_PAYFAIL_TIP");
        popup.showActionLabelOnly();
    }

    /// <summary>
    /// onFailure gets the usual handler as its first argument and may call it or replace it. It
    /// runs only for results that are neither success, pending nor cancelled by the user.
    /// </summary>
    public void BuyIAPZELK(ILocalStoreProduct product, ZELKAnalytics.EIAPOrigin origin, Action<Result>? callback,
        Action<Action<Popup_IAP_InProgress, IAPResult>, Popup_IAP_InProgress, IAPResult> onFailure)
    {
        var popup = PopupManager.Instance.OpenPopup<Popup_IAP_InProgress>(PopupManager.EPopupType.IAP_InProgress);
        popup.AwaitPartner();
        // Runs on real time, so the store opens even while the game's clock is stopped.
        Deza.Wait(SecondsBeforeStoreOpens, () =>
        {
            // The value from the start report goes into the result report, which ties the two
            // together.
            var retry = ZELKAnalytics.ReportIAPTaskStart(ZELKAnalytics.EIAPTaskOrigin.make_purchase);
            InAppPurchase.Instance.MakePurchase(product, origin, result =>
            {
                ZELKAnalytics.ReportIAPTaskResult(ZELKAnalytics.EIAPTaskOrigin.make_purchase, result, retry);
                Finish(product, popup, result, callback, onFailure);
            });
        }, ignoreTimescale: true);
    }

    private static void Finish(ILocalStoreProduct product, Popup_IAP_InProgress popup, IAPResult result, Action<Result>? callback,
        Action<Action<Popup_IAP_InProgress, IAPResult>, Popup_IAP_InProgress, IAPResult> onFailure)
    {
        switch (result.MyCode)
        {
            // Pending is neither bought nor cancelled. The callback hears of it only when the
            // message is dismissed, and the return keeps it from also getting Cancelled below.
            case IAPResult.Code.InPendingState:
                popup.Close(UIPopup.ECloseAction.PopupXButton, false);
                PopupManager.Instance.OpenShowMessage(Localization.Get("FE_POPUP_APPSTORE_NAME"),
                    Localization.Get("FE_POPUP_GOOGLEPLAY_CASH_DESC"),
                    _ => callback?.Invoke(Result.PendingPurchase));
                return;
            case IAPResult.Code.Success:
                PlayPurchaseSound(product);
                popup.Close(UIPopup.ECloseAction.AcceptButton, false);
                break;
            case IAPResult.Code.UserCancelled:
                popup.Close(UIPopup.ECloseAction.CancelButton, false);
                break;
            // The window stays open to show the error and gets a close button, yet the callback is
            // told Cancelled at once, without waiting for it to close.
            default:
                onFailure(TellUsualFailure, popup, result);
                popup.SetPopupIconType(UIPopup.ETypeIcon.error);
                popup.ShowClosePopupButton = true;
                break;
        }
        callback?.Invoke(result.IsSuccess ? Result.Purchased : Result.Cancelled);
    }

    private static void TellUsualFailure(Popup_IAP_InProgress popup, IAPResult result)
    {
        popup.SetIAPActionLabel("FE_POPUP_STORE_FAILED");
        popup.SetIAPMessageLabel(result.GetLocalizedErrorMessage() ?? "");
    }

    private static void PlayPurchaseSound(ILocalStoreProduct product)
    {
        var sounds = Deza._Instance._SoundPlayer;
        if (sounds.Alive()) sounds.PlaySoundEffectAtPos(product.SoundToPlayOnPurchase, Vector3.Zero, true);
    }
}
