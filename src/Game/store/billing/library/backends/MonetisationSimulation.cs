/*
 * Answers billing requests without contacting a store. Each request opens a box through the
 * SimulationController and returns at once; the handler inherited from the base class runs later,
 * when the tester picks a state. Initialise asks for an InitialisationState, while the other
 * requests go through Ask for a ResultState, with AskForList adding made-up transactions. The
 * dummy data goes along whichever state is picked.
 */
using Kelvane.Vantor.MonetisationCore.Simulation;
using static Kelvane.Vantor.MonetisationCore.Util.DummyHelper;

namespace Kelvane.Vantor.MonetisationCore.Monetisation;

/// <summary>Without a store: a tester chooses how each request ends.</summary>
public sealed class MonetisationSimulation : MonetisationBase
{
    private readonly SimulationController simulationController = new();
    /// <summary>
    /// Refilled by each QueryInventory and handed to the handler as this same list, not as a copy.
    /// </summary>
    private readonly List<Product> dummyProducts = [];
    /// <summary>
    /// Counts the calls of PurchaseProduct, however they end, and sets the length of the lists:
    /// after two calls they hold dummy-transaction-0 and dummy-transaction-1.
    /// </summary>
    private int counter;

    public override void Initialise() =>
        simulationController.ShowPopUp<InitialisationState>(OnInitialisedHandler, "Initialise - InitialisationState");

    public override void QueryInventory(List<string> productIds)
    {
        Refill(dummyProducts, productIds);
        Ask(nameof(QueryInventory), state => OnInventoryReceivedHandler(state, dummyProducts));
    }

    public override void PurchaseProduct(string productId)
    {
        counter++;
        Ask(nameof(PurchaseProduct), state => OnProductPurchasedHandler(state, CreateDummyTransaction(productId, TransactionId)));
    }

    public override void FinishPendingTransaction(string transactionId) =>
        Ask(nameof(FinishPendingTransaction), state => OnTransactionFinishedHandler(state, CreateDummyTransaction(ProductId, transactionId)));

    public override void ConsumeProduct(string transactionId) =>
        Ask(nameof(ConsumeProduct), state => OnProductConsumedHandler(state, CreateDummyTransaction(ProductId, transactionId)));

    public override void RestoreProducts() => AskForList("RestoreProduct", OnProductsRestoredHandler);
    public override void QueryPurchaseHistory() => AskForList(nameof(QueryPurchaseHistory), OnPurchaseHistoryReceivedHandler);
    public override void QueryPendingPurchases() => AskForList(nameof(QueryPendingPurchases), OnPendingPurchasesReceivedHandler);
    public override void QueryPurchases() => AskForList(nameof(QueryPurchases), OnPurchasesReceivedHandler);
    public override bool IsStoreAvailable() => true;
    public override bool IsSubscriptionSupported() => true;
    public override void EnableDebug(bool enable) { }
    public override void SetApplicationUsername(string username) { }

    private void Ask(string request, Action<ResultState> answer) => simulationController.ShowPopUp(answer, request + " - ResultState");

    /// <summary>
    /// The list is built when the tester answers, so a purchase begun while the box is open counts
    /// as well.
    /// </summary>
    private void AskForList(string request, Action<ResultState, List<Transaction>> answer) =>
        Ask(request, state => answer(state, CreateDummyTransactionList(counter)));
}
