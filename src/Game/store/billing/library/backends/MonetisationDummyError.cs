/*
 * Lets callers' failure paths run without a store, by raising the matching event with
 * ServiceUnavailable before each request returns.
 */
using static Kelvane.Vantor.MonetisationCore.ResultState;

namespace Kelvane.Vantor.MonetisationCore.Monetisation;

/// <summary>Without a store: it starts, so that requests reach it, and fails each at once.</summary>
public sealed class MonetisationDummyError : MonetisationBase
{
    /// <summary>
    /// Has to report success: otherwise IsInitialised stays false, and MonetisationCore would drop
    /// the requests instead of letting them fail.
    /// </summary>
    public override void Initialise() => OnInitialisedHandler(InitialisationState.Success);
    /// <summary>
    /// Payloads here and below are empty but not null, so a subscriber can read them without a
    /// check.
    /// </summary>
    public override void QueryInventory(List<string> productIds) => OnInventoryReceivedHandler(ServiceUnavailable, []);
    public override void PurchaseProduct(string productId) => OnProductPurchasedHandler(ServiceUnavailable, new());
    public override void FinishPendingTransaction(string transactionId) => OnTransactionFinishedHandler(ServiceUnavailable, new());
    public override void ConsumeProduct(string transactionId) => OnProductConsumedHandler(ServiceUnavailable, new());
    public override void RestoreProducts() => OnProductsRestoredHandler(ServiceUnavailable, []);
    public override void QueryPurchaseHistory() => OnPurchaseHistoryReceivedHandler(ServiceUnavailable, []);
    public override void QueryPendingPurchases() => OnPendingPurchasesReceivedHandler(ServiceUnavailable, []);
    public override void QueryPurchases() => OnPurchasesReceivedHandler(ServiceUnavailable, []);
    /// <summary>
    /// As this stays false, EnsureAvailable in IAPProvider_GooglePlay calls Initialise again each
    /// time, and gets Success again.
    /// </summary>
    public override bool IsStoreAvailable() => false;
    public override bool IsSubscriptionSupported() => false;
    public override void EnableDebug(bool enable) { }
    public override void SetApplicationUsername(string username) { }
}
