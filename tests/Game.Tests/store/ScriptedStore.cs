/*
 * Replaces the payment partner and runs each callback before the called method returns, so
 * purchases need no network. A test calls Install, which hands the store to InAppPurchase, and
 * then steers the answers through Availability, Payment, Price and Unconsumed. Consumed shows
 * afterwards what the game has asked for.
 */
using ZELK.IAP;

namespace SharkTide.GameTests;

/// <summary>A store that answers at once, as the test says.</summary>
public sealed class ScriptedStore : IIAPProvider
{
    private int payments;

    public IAPResult.Code Availability { get; set; } = IAPResult.Code.Success;
    public IAPResult Payment { get; set; } = new(IAPResult.Code.Success);
    /// <summary>
    /// A null from here becomes a null entry at that product's place in the answer to
    /// QueryInventory.
    /// </summary>
    public Func<ILocalStoreProduct, IRemoteStoreProductInfo?> Price { get; set; } =
        static product => new RemoteStoreProductInfo(product.ProductIdentifier, $"¥{product.UsdPriceEstimation}", null, 0, "CNY");

    /// <summary>
    /// StartPurchase adds nothing here; a test that wants a lost purchase puts it in itself.
    /// </summary>
    public List<IIAPTransaction?> Unconsumed { get; } = [];

    /// <summary>The ids that it was asked to consume. It refuses "stuck".</summary>
    public List<string> Consumed { get; } = [];

    /// <summary>Takes the partner's place.</summary>
    public static ScriptedStore Install()
    {
        var store = new ScriptedStore();
        InAppPurchase.Instance.InitializeZELK(store);
        return store;
    }

    public void EnsureAvailable(Action<IAPResult> callback) => callback(new IAPResult(Availability));
    public string SanitiseProductIdentifier(string productIdentifier) => productIdentifier;
    public void SetUserID(string id) { }

    public void QueryInventory(ILocalStoreProduct[] products, Action<IAPResult, IRemoteStoreProductInfo?[]?> callback) =>
        callback(new IAPResult(IAPResult.Code.Success), Array.ConvertAll(products, product => Price(product)));

    public void GetUnconsumedPurchases(ILocalStoreProduct[] products, Action<IAPResult, IIAPTransaction?[]?> callback) =>
        callback(new IAPResult(IAPResult.Code.Success), [.. Unconsumed]);

    /// <summary>
    /// Only a success yields a transaction and raises the counter, so the ids run "payment 1",
    /// "payment 2" without gaps.
    /// </summary>
    public void StartPurchase(ILocalStoreProduct product, Action<IAPResult, IIAPTransaction?> callback) =>
        callback(Payment, Payment.IsSuccess ? new IAPTransaction(product.ProductIdentifier, $"payment {++payments}") : null);

    /// <summary>
    /// The transaction is recorded and removed before the answer, so a refused one is no longer in
    /// Unconsumed either.
    /// </summary>
    public void ConsumePurchase(IIAPTransaction transaction, Action<IAPResult> callback)
    {
        Consumed.Add(transaction.TransactionId);
        Unconsumed.Remove(transaction);
        callback(transaction.TransactionId == "stuck" ? new IAPResult("stuck") : new IAPResult(IAPResult.Code.Success));
    }
}
