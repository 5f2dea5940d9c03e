using System.Globalization;
using System.Linq;
using QZM;
using ZELK.IAP;

/// <summary>
/// The partner's checkout as a store. What is paid and not consumed it keeps in memory only: after a restart such an order comes back
/// with the partner's list of lost ones.
/// </summary>
public sealed class QZMIAPProvider_Android : IIAPProvider
{
    private const float SecondsToConnect = 0.2f, SecondsToAnswer = 0.5f;
    private const string CurrencyCode = "qzmCurrencyCode";

    private static ILocalStoreProduct? s_Product;

    private readonly List<IIAPTransaction> m_unconsumedTransactions = [];

    /// <summary>Who waits for the payment in flight; null when there is none.</summary>
    private Action<IAPResult, IIAPTransaction?>? s_PurchaseCallback;

    /// <summary>
    /// The report of completion names no order and closes the latest. Once a payment has gone without its reply, a later reply need not
    /// be that of the latest, so nothing is reported any more: the next login closes these orders.
    /// </summary>
    private bool hasLostTrack;

    /// <summary>How long the history was when the payment in flight began.</summary>
    private int ordersBeforePayment;

    public QZMIAPProvider_Android()
    {
        QZMIABManager.Instance.purchaseSucceededEvent += onPaySuccess;
        QZMIABManager.Instance.purchaseFailedEvent += onPayFailure;
    }

    private static IAPResult Success => new(IAPResult.Code.Success);

    public string SanitiseProductIdentifier(string productIdentifier) => productIdentifier;
    public void SetUserID(string id) { }
    public void EnsureAvailable(Action<IAPResult> callback) => GetDummyResult(callback);

    private static void GetDummyResult(Action<IAPResult> callback) =>
        Deza.Wait(SecondsToConnect, () => Deza.Wait(SecondsToAnswer, () => callback(Success), true), true);

    /// <summary>The prices are the catalogue's.</summary>
    public void QueryInventory(ILocalStoreProduct[] products, Action<IAPResult, IRemoteStoreProductInfo?[]?> callback) =>
        callback(Success, Array.ConvertAll(products, PriceOf));

    private static IRemoteStoreProductInfo PriceOf(ILocalStoreProduct product)
    {
        var yuan = product.UsdPriceEstimation;
        return new RemoteStoreProductInfo(product.ProductIdentifier, StoreWords.Format("QZM_IAP_PRICE_RMB", yuan),
            yuan.ToString("N0", CultureInfo.CurrentCulture), yuan, CurrencyCode);
    }

    public void GetUnconsumedPurchases(ILocalStoreProduct[] products, Action<IAPResult, IIAPTransaction?[]?> callback) =>
        GetDummyResult(result => callback(result, [.. m_unconsumedTransactions]));

    public void ConsumePurchase(IIAPTransaction transaction, Action<IAPResult> callback)
    {
        var wasPending = m_unconsumedTransactions.RemoveAll(held => held.TransactionId == transaction.TransactionId) > 0;
        // One without an id stays open: the next list of lost orders names it.
        if (wasPending && transaction.fromMakePurchase && !hasLostTrack && !HasLocalId(transaction))
        {
            IAPCNManager.Instance.reportOrderComplete(false);
        }
        callback(wasPending ? Success : new IAPResult("no find"));
    }

    // ---- paying

    public void StartPurchase(ILocalStoreProduct product, Action<IAPResult, IIAPTransaction?> callback)
    {
        if (IsRefusedToMinor(product, callback)) return;
        if ((product as IIAPSandrel)?.generatePurchaseData() is not { } data)
        {
            callback(new IAPResult(IAPResult.Code.MissingRemoteStoreProductInfos), null);
            return;
        }
        s_Product = product;
        s_PurchaseCallback = callback;
        ordersBeforePayment = InAppPurchase.Instance.Transactions.Count;
        IAPCNManager.Instance.DoPurchase(data);
    }

    private static bool IsRefusedToMinor(ILocalStoreProduct product, Action<IAPResult, IIAPTransaction?> callback)
    {
        var verdict = World.Find<QZMKidsIAPPolicy>()?.doCheck((uint)product.UsdPriceEstimation) ?? QZMKidsIAPPolicy.IAPPolicyResult.OK;
        if (verdict == QZMKidsIAPPolicy.IAPPolicyResult.OK) return false;
        QZMTracking.Instance.iapLimit(product.AnalyticsName, product.UsdPriceEstimation, verdict.ToString());
        PopupManager.Instance.showMessage("QZM_KIDS_TITLE_IAPLIMIT", TextKey.tipIAPLimit(verdict), "Popup_QuitConfirm", _ =>
        {
            callback(new IAPResult(IAPResult.Code.UserCancelled, ""), null);
            QZMEventManager<QZMEvents>.Instance.TriggerEvent(QZMEvents.PurchaseFailed, PurchaseCallbackData.createDefault(product.ProductIdentifier));
        }, false);
        return true;
    }

    /// <summary>The player waits no longer. He may have paid all the same.</summary>
    public void userCancelled()
    {
        if (s_PurchaseCallback == null) return;
        hasLostTrack = true;
        EndPurchase(new IAPResult(IAPResult.Code.UserCancelled), null);
    }

    private bool IsInFlight(string productId) => s_PurchaseCallback != null && s_Product!.ProductIdentifier == productId;

    /// <summary>Detaches first: whoever is told may close a window that cancels.</summary>
    private void EndPurchase(IAPResult result, IIAPTransaction? transaction)
    {
        var callback = s_PurchaseCallback!;
        removeCallbacks();
        callback(result, transaction);
    }

    private void removeCallbacks() => (s_Product, s_PurchaseCallback) = (null, null);

    // ---- the partner's replies

    private void onPaySuccess(PurchaseCallbackData? purchaseCallbackData)
    {
        if (purchaseCallbackData is not { } reply) return;
        var isAwaited = IsInFlight(reply.productId);
        // An order without an id is not recognised when it is repeated. It counts only as the answer to the payment in flight.
        if (reply.orderId == null && (!isAwaited || hasLostTrack))
        {
            onPayFailure(reply.productId, PurchaseCallbackData.NoUsableReply);
            return;
        }
        var transaction = ConstructIAPTransaction(reply);
        // The list of lost orders has overtaken this reply, and has told the player. No other reply may come to end his wait.
        if (isAwaited && WasGrantedMeanwhile(transaction)) userCancelled();
        if (InAppPurchase.Instance.HasOrder(transaction.TransactionId) || !tryAddPendingTransaction(transaction)) return;
        if (isAwaited) EndPurchase(Success, transaction);
        else hasLostTrack = true;
    }

    private bool WasGrantedMeanwhile(IIAPTransaction transaction) =>
        InAppPurchase.Instance.Transactions.Skip(ordersBeforePayment).Any(granted => granted.TransactionId == transaction.TransactionId);

    private void onPayFailure(string productId, int statusCode)
    {
        if (!IsInFlight(productId)) return;
        hasLostTrack |= statusCode == PurchaseCallbackData.NoUsableReply;
        EndPurchase(new IAPResult(FormattableString.Invariant($"statusCode: {statusCode} , productID: {productId}")), null);
    }

    private bool tryAddPendingTransaction(IIAPTransaction transaction)
    {
        if (m_unconsumedTransactions.Exists(held => held.TransactionId == transaction.TransactionId)) return false;
        m_unconsumedTransactions.Add(transaction);
        return true;
    }

    public static IIAPTransaction ConstructIAPTransaction(PurchaseCallbackData purchase) =>
        new IAPTransaction(purchase.productId, GetPurchaseTransactionIdentifier(purchase));

    private static string GetPurchaseTransactionIdentifier(PurchaseCallbackData purchase) =>
        purchase.orderId ?? FormattableString.Invariant($"{LocalIdStart(purchase.productId)}{purchase.purchaseTime}");

    private static string LocalIdStart(string productId) => $"QZM{productId}_";

    /// <summary>The partner's reply named no order, so the game made up an id.</summary>
    public static bool HasLocalId(IIAPTransaction transaction) =>
        transaction.TransactionId.StartsWith(LocalIdStart(transaction.ProductIdentifier), StringComparison.Ordinal);
}
