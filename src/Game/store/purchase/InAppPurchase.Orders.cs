using System.Globalization;
using System.Linq;
using QZM;

namespace ZELK.IAP;

/// <summary>What the edition asks of catalogue and history. Nothing here waits for a running purchase, and nothing saves.</summary>
public sealed partial class InAppPurchase : IOrderBook
{
    private static QZMSettingsIAP Edition => SettingsManager.Instance.SettingsIAP;

    public ILocalStoreProduct? getByAnalyticsName(string analyticsName) =>
        string.IsNullOrEmpty(analyticsName) ? null : Products.FirstOrDefault(product => product.AnalyticsName == analyticsName);

    public OneKeyFullLocalStoreProduct? getOneKeyFull(SharkType shark) =>
        Products.OfType<OneKeyFullLocalStoreProduct>().FirstOrDefault(product => product.Shark == shark);

    /// <summary>Also finds packs that are sold no more.</summary>
    public ILocalStoreProduct? getByPropID(string id) =>
        Products.Concat(Edition.PacksLegacy).FirstOrDefault(product => product is IIAPSandrel sold && sold.canReissue(id));

    public PurchaseData? getPurchaseDataByProdID(string id) => Products.OfType<IIAPSandrel>()
        .Select(static product => product.generatePurchaseData()).FirstOrDefault(data => data?.productID == id);

    /// <summary>Grants the product of a gift package, and gives it; null when there is none. The caller saves.</summary>
    public ILocalStoreProduct? redeem(string redeemCode)
    {
        bool Redeems(ILocalStoreProduct product) => product is IIAPSandrel gift && gift.redeem(redeemCode);
        if (Products.FirstOrDefault(Redeems) is not { } sold) return Edition.PacksRedeemOnly.Concat(Edition.PacksLegacy).FirstOrDefault(Redeems);
        QZMTracking.Instance.redeem(redeemCode);
        return sold;
    }

    public bool reissue(ILocalStoreProduct localStoreProduct, PurchaseCallbackData prod)
    {
        // The partner lists an order until it hears of its completion, so one that is known is no fault.
        var transaction = QZMIAPProvider_Android.ConstructIAPTransaction(prod);
        if (HasOrder(transaction.TransactionId) || NameEarlierGrant(transaction)) return false;
        if (!FinalisePurchase(NewsPromoManager.CheckIfPromoProduct(localStoreProduct)!, transaction)) return false;
        if (localStoreProduct is CurrencyLocalStoreProduct pack) pack.ShowBalance();
        return true;
    }

    /// <summary>Each grant under a made-up id has left one order of its product open. True when this is such an order.</summary>
    private bool NameEarlierGrant(IIAPTransaction order)
    {
        var unnamed = Transactions.OfType<IAPTransaction>()
            .FirstOrDefault(granted => granted.ProductIdentifier == order.ProductIdentifier && QZMIAPProvider_Android.HasLocalId(granted));
        if (unnamed != null) unnamed.TransactionId = order.TransactionId;
        return unnamed != null;
    }

    /// <summary>Gives up waiting for the payment in flight.</summary>
    public void userCancelled() => (mProvider as QZMIAPProvider_Android)?.userCancelled();

    public bool HasOrder(string orderId) => Transactions.Any(transaction => transaction.TransactionId == orderId);
    public bool isPurchased(string? pid) => !string.IsNullOrEmpty(pid) && Transactions.Any(transaction => transaction.ProductIdentifier == pid);
    public bool isNeverPurchased() => Transactions.Count == 0;

    public bool NeedCountTowardsRecharge(ILocalStoreProduct? product) =>
        product is CurrencyLocalStoreProduct or LocalStoreProduct { NeedCountTowardsRecharge: true };

    public bool NeedCountTowardsRecharge(string propId) => NeedCountTowardsRecharge(getByPropID(propId));

    /// <summary>The yuan that the history holds of the running recharge campaign.</summary>
    public int GetRechargeCount() => Transactions.Where(CountsForRecharge).Sum(static transaction => (int)Noted(transaction, "DollarPrice"));

    private bool CountsForRecharge(IIAPTransaction transaction) => !string.IsNullOrEmpty(transaction.ProductIdentifier)
        && QZMApp.Instance.qzmIAPRechargeReward.canCumulate(Noted(transaction, "PurchasedTime"))
        && NeedCountTowardsRecharge(GetByProductId(transaction.ProductIdentifier));

    private static long Noted(IIAPTransaction transaction, string key) =>
        long.TryParse(transaction.PrePurchaseData?.GetValueOrDefault(key), CultureInfo.InvariantCulture, out var number) ? number : 0;
}
