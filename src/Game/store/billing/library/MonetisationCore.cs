/*
 * Puts one front over a billing back-end: requests go down to it, and its answers come back up as
 * events of the same names. The constructor ties a forwarding lambda to each back-end event, so
 * subscribers never deal with the back-end itself. Requests pass through Ready, which yields the
 * back-end only after a successful initialisation; Initialise, EnableDebug and Dispose go round
 * that gate. Subscribe before asking, because some back-ends answer before the request returns.
 */
using Kelvane.Vantor.MonetisationCore.Monetisation;
using Kelvane.Vantor.MonetisationCore.Util;

namespace Kelvane.Vantor.MonetisationCore;

/// <summary>
/// The one way into the billing library. Initialise it and wait for the answer: until then requests are dropped in silence.
/// Every subscriber of an event hears every answer.
/// </summary>
public sealed class MonetisationCore : IDisposable
{
    /// <summary>
    /// Owned by this object even when it was handed in: Dispose disposes of it.
    /// </summary>
    private readonly MonetisationBase monetisation;
    private readonly LogHelper log = new(typeof(MonetisationCore));

    /// <summary>A player's build always talks to the store, whatever the mode.</summary>
    public MonetisationCore(SimulationMode simulationMode) : this(new MonetisationGoogle()) { }

    /// <summary>For tests and shows, with a back-end that needs no store.</summary>
    public MonetisationCore(MonetisationBase backEnd)
    {
        monetisation = backEnd;
        // The lambdas read the event when an answer comes, so later subscribers are heard. Passing
        // the event's delegate itself would fix the null it holds at this moment.
        backEnd.OnInitialised += state => OnInitialised?.Invoke(state);
        backEnd.OnInventoryReceived += (state, products) => OnInventoryReceived?.Invoke(state, products);
        backEnd.OnProductPurchased += (state, transaction) => OnProductPurchased?.Invoke(state, transaction);
        backEnd.OnTransactionFinished += (state, transaction) => OnTransactionFinished?.Invoke(state, transaction);
        backEnd.OnProductConsumed += (state, transaction) => OnProductConsumed?.Invoke(state, transaction);
        backEnd.OnProductsRestored += (state, list) => OnProductsRestored?.Invoke(state, list);
        backEnd.OnPurchaseHistoryReceived += (state, list) => OnPurchaseHistoryReceived?.Invoke(state, list);
        backEnd.OnPendingPurchasesReceived += (state, list) => OnPendingPurchasesReceived?.Invoke(state, list);
        backEnd.OnPurchasesReceived += (state, list) => OnPurchasesReceived?.Invoke(state, list);
    }

    public event InitialisationHandler? OnInitialised;
    public event InventoryHandler? OnInventoryReceived;
    public event ProductPurchaseHandler? OnProductPurchased;
    public event FinishTransactionHandler? OnTransactionFinished;
    public event ConsumeProductHandler? OnProductConsumed;
    public event RestoreProductsHandler? OnProductsRestored;
    public event PurchaseHistoryHandler? OnPurchaseHistoryReceived;
    public event PendingPurchasesHandler? OnPendingPurchasesReceived;
    public event PurchasesHandler? OnPurchasesReceived;

    /// <summary>
    /// Checked anew for each request. When it is null the call after "?." is skipped, and the
    /// caller gets neither an event nor an exception.
    /// </summary>
    private MonetisationBase? Ready => IsInitialized() ? monetisation : null;

    /// <summary>
    /// Does not use Ready, which would keep the back-end from ever being initialised.
    /// </summary>
    public void Initialise() => monetisation.Initialise();

    /// <summary>
    /// Asking has a side effect: a "no" also sends a warning to the log helper, and so does any
    /// request made through Ready too early.
    /// </summary>
    public bool IsInitialized()
    {
        if (!monetisation.IsInitialised) log.Warn("Monetisation Core not initialised yet! Call Initialise() first and wait for the callback.");
        return monetisation.IsInitialised;
    }

    public void QueryInventory(List<string> productIds) => Ready?.QueryInventory(productIds);
    public void PurchaseProduct(string productId) => Ready?.PurchaseProduct(productId);
    public void FinishPendingTransaction(string transactionId) => Ready?.FinishPendingTransaction(transactionId);
    public void ConsumeProduct(string transactionId) => Ready?.ConsumeProduct(transactionId);
    public void RestoreProducts() => Ready?.RestoreProducts();
    public void QueryPurchaseHistory() => Ready?.QueryPurchaseHistory();
    public void QueryPendingPurchases() => Ready?.QueryPendingPurchases();
    public void QueryPurchases() => Ready?.QueryPurchases();
    public void SetApplicationUsername(string username) => Ready?.SetApplicationUsername(username);
    /// <summary>
    /// False can mean that the library is not initialised yet or that the back-end reports no
    /// store.
    /// </summary>
    public bool IsStoreAvailable() => Ready?.IsStoreAvailable() ?? false;
    public bool IsSubscriptionSupported() => Ready?.IsSubscriptionSupported() ?? false;

    public void EnableDebug(bool enable)
    {
        // The flag is static, so it holds for the whole library. It also outlives a call made too
        // early: MonetisationGoogle reads it again once its plug-in exists.
        LogHelper.IsDebugEnabled = enable;
        monetisation.EnableDebug(enable);
    }

    public void Dispose()
    {
        // Subscribers are let go before the back-end closes, so an answer that still arrives is
        // forwarded to nobody. Disposing the back-end then resets its initialised flag, and later
        // requests are dropped.
        OnInitialised = null;
        OnInventoryReceived = null;
        OnProductPurchased = null;
        OnTransactionFinished = null;
        OnProductConsumed = null;
        OnProductsRestored = null;
        OnPurchaseHistoryReceived = null;
        OnPendingPurchasesReceived = null;
        OnPurchasesReceived = null;
        monetisation.Dispose();
    }
}
