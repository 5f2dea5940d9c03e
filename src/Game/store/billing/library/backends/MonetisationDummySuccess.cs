/*
 * Answers billing requests from memory, before the call returns, so a caller has to subscribe
 * before it asks. DummyHelper makes the products and transactions. What carries over from
 * purchases is just their number, which the list requests hand to the helper.
 */
using static Kelvane.Vantor.MonetisationCore.ResultState;
using static Kelvane.Vantor.MonetisationCore.Util.DummyHelper;

namespace Kelvane.Vantor.MonetisationCore.Monetisation;

/// <summary>Without a store: every request succeeds at once.</summary>
public sealed class MonetisationDummySuccess : MonetisationBase
{
    /// <summary>
    /// The same list object is handed out on each query, so a subscriber that wants to keep a
    /// result should copy it.
    /// </summary>
    private readonly List<Product> dummyProducts = [];
    /// <summary>
    /// Purchases raise it and nothing lowers it: after two purchases and one consumption the list
    /// requests still pass 2.
    /// </summary>
    private int counter;

    public override void Initialise() => OnInitialisedHandler(InitialisationState.Success);

    public override void QueryInventory(List<string> productIds)
    {
        Refill(dummyProducts, productIds);
        OnInventoryReceivedHandler(Success, dummyProducts);
    }

    public override void PurchaseProduct(string productId)
    {
        // Counted before the event, so a subscriber that queries purchases from its handler
        // already has this one included.
        counter++;
        OnProductPurchasedHandler(Success, CreateDummyTransaction(productId, TransactionId));
    }

    /// <summary>
    /// The transaction id is the caller's, but the product is DummyHelper's ProductId, whatever was
    /// bought; ConsumeProduct does the same.
    /// </summary>
    public override void FinishPendingTransaction(string transactionId) =>
        OnTransactionFinishedHandler(Success, CreateDummyTransaction(ProductId, transactionId));

    public override void ConsumeProduct(string transactionId) =>
        OnProductConsumedHandler(Success, CreateDummyTransaction(ProductId, transactionId));

    public override void RestoreProducts() => OnProductsRestoredHandler(Success, CreateDummyTransactionList(counter));
    public override void QueryPurchaseHistory() => OnPurchaseHistoryReceivedHandler(Success, CreateDummyTransactionList(counter));
    public override void QueryPendingPurchases() => OnPendingPurchasesReceivedHandler(Success, CreateDummyTransactionList(counter));
    public override void QueryPurchases() => OnPurchasesReceivedHandler(Success, CreateDummyTransactionList(counter));
    public override bool IsStoreAvailable() => true;
    public override bool IsSubscriptionSupported() => true;
    public override void EnableDebug(bool enable) { }
    public override void SetApplicationUsername(string username) { }
}
