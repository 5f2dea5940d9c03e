namespace Kelvane.Vantor.MonetisationCore.Monetisation;

/// <summary>What a billing back-end is asked. Requests are answered once, by an event.</summary>
public interface IMonetisation
{
    void Initialise();
    void QueryInventory(List<string> productIds);
    void PurchaseProduct(string productId);

    /// <summary>Acknowledges a purchase without consuming it.</summary>
    void FinishPendingTransaction(string transactionId);

    void ConsumeProduct(string transactionId);
    void RestoreProducts();
    bool IsStoreAvailable();
    bool IsSubscriptionSupported();
    void QueryPurchaseHistory();
    void QueryPendingPurchases();
    void QueryPurchases();
    void EnableDebug(bool enable);
    void SetApplicationUsername(string username);
}
