namespace ZELK.IAP;

/// <summary>A store that takes money. It answers every request exactly once, on the main thread, perhaps before the call returns.</summary>
public interface IIAPProvider
{
    void EnsureAvailable(Action<IAPResult> callback);

    /// <summary>At most one record for each product, in any order; null after a failure.</summary>
    void QueryInventory(ILocalStoreProduct[] products, Action<IAPResult, IRemoteStoreProductInfo?[]?> callback);

    /// <summary>Payments that were not consumed, perhaps also those for other products; null after a failure.</summary>
    void GetUnconsumedPurchases(ILocalStoreProduct[] products, Action<IAPResult, IIAPTransaction?[]?> callback);

    void StartPurchase(ILocalStoreProduct product, Action<IAPResult, IIAPTransaction?> callback);

    /// <summary>Tells the store that the goods of a payment are safe.</summary>
    void ConsumePurchase(IIAPTransaction transaction, Action<IAPResult> callback);

    /// <summary>The identifier as this store writes it. Applied twice it gives the same.</summary>
    string SanitiseProductIdentifier(string productIdentifier);

    void SetUserID(string id);
}
