/*
 * Holds what the billing back-ends share: the answer events, the initialised flag and the methods
 * that raise those events. C# lets only the declaring class raise an event, so a derived back-end
 * answers by calling the matching handler method or by subscribing it to its own source.
 * MonetisationCore listens to the events and reads the flag before it passes a request on.
 */
using Transactions = System.Collections.Generic.List<Kelvane.Vantor.MonetisationCore.Transaction>;

namespace Kelvane.Vantor.MonetisationCore.Monetisation;

/// <summary>A billing back-end, with the events through which it answers. It overrides every request.</summary>
public abstract class MonetisationBase : IDisposable, IMonetisation
{
    internal event InitialisationHandler? OnInitialised;
    internal event InventoryHandler? OnInventoryReceived;
    internal event ProductPurchaseHandler? OnProductPurchased;
    internal event FinishTransactionHandler? OnTransactionFinished;
    internal event ConsumeProductHandler? OnProductConsumed;
    internal event RestoreProductsHandler? OnProductsRestored;
    internal event PurchaseHistoryHandler? OnPurchaseHistoryReceived;
    internal event PendingPurchasesHandler? OnPendingPurchasesReceived;
    internal event PurchasesHandler? OnPurchasesReceived;

    /// <summary>
    /// True after a successful initialisation; a later failed one or Dispose sets it back to false.
    /// </summary>
    internal bool IsInitialised { get; private set; }

    /// <summary>
    /// An override must call this, or MonetisationCore goes on passing requests to a closed
    /// back-end.
    /// </summary>
    public virtual void Dispose() => IsInitialised = false;

    /// <summary>
    /// These are virtual, not abstract, so a back-end that leaves one out still compiles and throws
    /// when that request is made.
    /// </summary>
    public virtual void Initialise() => throw new NotImplementedException();
    public virtual void QueryInventory(List<string> productIds) => throw new NotImplementedException();
    public virtual void PurchaseProduct(string productId) => throw new NotImplementedException();
    public virtual void FinishPendingTransaction(string transactionId) => throw new NotImplementedException();
    public virtual void ConsumeProduct(string transactionId) => throw new NotImplementedException();
    public virtual void RestoreProducts() => throw new NotImplementedException();
    public virtual bool IsStoreAvailable() => throw new NotImplementedException();
    public virtual bool IsSubscriptionSupported() => throw new NotImplementedException();
    public virtual void QueryPurchaseHistory() => throw new NotImplementedException();
    public virtual void QueryPendingPurchases() => throw new NotImplementedException();
    public virtual void QueryPurchases() => throw new NotImplementedException();
    public virtual void EnableDebug(bool enable) => throw new NotImplementedException();
    public virtual void SetApplicationUsername(string username) => throw new NotImplementedException();

    internal void OnInitialisedHandler(InitialisationState state)
    {
        // The flag is set before the event is raised, so a subscriber may make requests from
        // inside its handler. IAPProvider_GooglePlay does so with the user name, which would be
        // dropped in the reverse order.
        IsInitialised = state == InitialisationState.Success;
        OnInitialised?.Invoke(state);
    }

    /// <summary>
    /// These match the handler delegates, which lets MonetisationGoogle subscribe them directly to
    /// its listener's events. An answer without a subscriber is lost; nothing is kept for later.
    /// </summary>
    internal void OnInventoryReceivedHandler(ResultState state, List<Product> products) => OnInventoryReceived?.Invoke(state, products);
    internal void OnProductPurchasedHandler(ResultState state, Transaction one) => OnProductPurchased?.Invoke(state, one);
    internal void OnTransactionFinishedHandler(ResultState state, Transaction one) => OnTransactionFinished?.Invoke(state, one);
    internal void OnProductConsumedHandler(ResultState state, Transaction one) => OnProductConsumed?.Invoke(state, one);
    internal void OnProductsRestoredHandler(ResultState state, Transactions all) => OnProductsRestored?.Invoke(state, all);
    internal void OnPurchaseHistoryReceivedHandler(ResultState state, Transactions all) => OnPurchaseHistoryReceived?.Invoke(state, all);
    internal void OnPendingPurchasesReceivedHandler(ResultState state, Transactions all) => OnPendingPurchasesReceived?.Invoke(state, all);
    internal void OnPurchasesReceivedHandler(ResultState state, Transactions all) => OnPurchasesReceived?.Invoke(state, all);
}
