/*
 * Turns the billing library's shared events into one callback per request. A request method stores
 * its callback, subscribes a private handler to the matching event and then calls the library; the
 * handler detaches itself, translates the answer and invokes the callback. EnsureAvailable has to
 * succeed first, since the library drops requests until it is initialised. GetUnconsumedPurchases
 * also feeds the set of pending product ids, whose yes or no is kept in a preference so that
 * HasPendingPurchases can answer after a restart.
 */
using Kelvane.Vantor.MonetisationCore;
using Code = ZELK.IAP.IAPResult.Code;

namespace ZELK.IAP;

/// <summary>
/// Buys through a store's billing, one request of each kind at a time. This edition buys from the partner instead, and only asks
/// <see cref="HasPendingPurchases"/>.
/// </summary>
public sealed partial class IAPProvider_GooglePlay : IIAPProvider
{
    /// <summary>
    /// Track casts the transaction's purchase state to this enum, so the order of the names
    /// matters: 0 is unspecified, 1 purchased, 2 pending.
    /// </summary>
    public enum GooglePurchaseState { UNSPECIFIED_STATE, PURCHASED, PENDING }

    private const long MicrosPerCurrencyUnit = 1_000_000;
    private const string PendingKey = "IAP.hasPendingPurchases", Prefix = "new.";

    /// <summary>
    /// Product ids, shared by all instances so that the static HasPendingPurchases can read them. A
    /// change must be followed by NotePending, or the stored flag disagrees with the set.
    /// </summary>
    private static HashSet<string> mSkusInPendingState = [];

    private readonly MonetisationCore monetisation;
    private bool mPendingTransactionsLoaded, consumeFromMakePurchase;
    private string purchasingProductId = "";
    /// <summary>
    /// One slot for each kind of request: a second request before the answer would overwrite the
    /// first callback.
    /// </summary>
    private Action<IAPResult>? mCallbackOnInitialised, mCallbackOnProductConsumed;
    private Action<IAPResult, IRemoteStoreProductInfo?[]?>? mInventoryCallback;
    private Action<IAPResult, IIAPTransaction?[]?>? mCallbackOnPurchasesReceived;
    private Action<IAPResult, IIAPTransaction?>? mCallbackOnProductPurchased;
    private Action<Transaction?>? mCallbackOnCheckForPendingTransaction;

    public IAPProvider_GooglePlay() : this(new MonetisationCore(SimulationMode.AlwaysSuccessOnEditor)) { }

    public IAPProvider_GooglePlay(MonetisationCore library)
    {
        monetisation = library;
        monetisation.EnableDebug(false);
    }

    /// <summary>Something may have been paid for and has not arrived yet; the next start knows it too.</summary>
    public static bool HasPendingPurchases() => mSkusInPendingState.Count > 0 || Preferences.Number(PendingKey) != 0;

    /// <summary>
    /// Running it on its own result changes nothing: "Coins" and "new.Coins" both give "new.coins",
    /// and so does "new.coins".
    /// </summary>
    public string SanitiseProductIdentifier(string productIdentifier) =>
        (productIdentifier.StartsWith(Prefix, StringComparison.Ordinal) ? productIdentifier : Prefix + productIdentifier).ToLowerInvariant();

    public void SetUserID(string id) { }

    public void EnsureAvailable(Action<IAPResult> callback)
    {
        // Before initialisation the library answers false here, so the first call goes on to
        // Initialise. Once the store is available the callback runs before this method returns.
        if (monetisation.IsStoreAvailable()) { callback(new IAPResult(Code.Success)); return; }
        mCallbackOnInitialised = callback;
        // Subscribed before the call, because a back-end may answer inside Initialise, as the
        // dummy ones do.
        monetisation.OnInitialised += OnInitialised;
        monetisation.Initialise();
    }

    private void OnInitialised(InitialisationState state)
    {
        monetisation.OnInitialised -= OnInitialised;
        if (state != InitialisationState.Success)
        {
            mCallbackOnInitialised?.Invoke(new IAPResult(Code.InitializationFailed, "InitializationFailed"));
            return;
        }
        // The name can be set only now, since the library drops it until initialised. A profile id
        // wins: 42 gives "VYNID:42"; without one the analytics GUID is used.
        var profile = VYNManager.VYNProfileID;
        monetisation.SetApplicationUsername(string.IsNullOrEmpty(profile) ? "GUID:" + ZELKAnalytics.m_UserGUID : "VYNID:" + profile);
        mCallbackOnInitialised?.Invoke(new IAPResult(Code.Success));
    }

    public void QueryInventory(ILocalStoreProduct[] products, Action<IAPResult, IRemoteStoreProductInfo?[]?> callback)
    {
        mInventoryCallback = callback;
        monetisation.OnInventoryReceived += OnInventoryReceived;
        monetisation.QueryInventory([.. Array.ConvertAll(products, static product => product.ProductIdentifier)]);
    }

    private void OnInventoryReceived(ResultState state, List<Product> products)
    {
        monetisation.OnInventoryReceived -= OnInventoryReceived;
        // A null list means failure; a success without products gives an empty list.
        mInventoryCallback?.Invoke(ResultOf(state), state == ResultState.Success ? [.. products.ConvertAll(InfoOf)] : null);
    }

    /// <summary>
    /// The cast comes before the division to keep the fraction: 4,990,000 micros become 4.99, where
    /// whole-number division would give 4.
    /// </summary>
    private static RemoteStoreProductInfo InfoOf(Product product) => new(product.ProductId ?? "", product.Price ?? "", null,
        (decimal)product.Google.PriceAmountMicros / MicrosPerCurrencyUnit, product.PriceCurrencyCode ?? "");

    public void GetUnconsumedPurchases(ILocalStoreProduct[] products, Action<IAPResult, IIAPTransaction?[]?> callback)
    {
        mCallbackOnPurchasesReceived = callback;
        monetisation.OnPurchasesReceived += OnPurchasesReceived;
        monetisation.QueryPurchases();
    }

    private void OnPurchasesReceived(ResultState state, List<Transaction> transactions)
    {
        monetisation.OnPurchasesReceived -= OnPurchasesReceived;
        if (state != ResultState.Success) { mCallbackOnPurchasesReceived?.Invoke(ResultOf(state), null); return; }
        if (!mPendingTransactionsLoaded)
        {
            // The first successful answer replaces what an earlier run left behind. NotePending is
            // called here because an empty transaction list would never reach Track, and the old
            // flag would stay at 1.
            mSkusInPendingState.Clear();
            NotePending();
        }
        mPendingTransactionsLoaded = true;
        var paid = new List<IIAPTransaction>();
        // Track runs for its side effect too: with one paid and one pending purchase, the caller
        // gets the paid one and the other is marked as pending.
        foreach (var transaction in transactions) if (Track(transaction) == Code.Success) paid.Add(Build(transaction));
        mCallbackOnPurchasesReceived?.Invoke(ResultOf(state), [.. paid]);
    }

    public void ConsumePurchase(IIAPTransaction transaction, Action<IAPResult> callback)
    {
        (mCallbackOnProductConsumed, consumeFromMakePurchase) = (callback, transaction.fromMakePurchase);
        monetisation.OnProductConsumed += OnProductConsumed;
        monetisation.ConsumeProduct(transaction.Token);
    }

    private void OnProductConsumed(ResultState state, Transaction? transaction)
    {
        monetisation.OnProductConsumed -= OnProductConsumed;
        // The callback may begin the next consumption.
        var road = consumeFromMakePurchase ? "fromPurchase" : "fromUnConsumed";
        mCallbackOnProductConsumed?.Invoke(ResultOf(state));
        if (state != ResultState.Success) Diagnose($"OnConsumed({road})Failed: {state}", transaction, transaction?.ProductId);
    }

    /// <summary>
    /// A failure has no code of its own here and passes on the state's name as text, such as
    /// "ServiceUnavailable".
    /// </summary>
    private static IAPResult ResultOf(ResultState state) => state == ResultState.Success ? new(Code.Success) : new(state.ToString());

    /// <summary>
    /// Without an order id one is composed from product and purchase time, so the same purchase
    /// gets the same id each time: "new.coins" at 1700 gives "SANDBOX_new.coins_1700".
    /// </summary>
    private static IAPTransaction Build(Transaction made) => new(made.ProductId ?? "",
        string.IsNullOrEmpty(made.Google.OrderId) ? $"SANDBOX_{made.ProductId}_{made.PurchaseTime}" : made.Google.OrderId, made.TransactionId ?? "");

    // ---- what may be pending

    /// <summary>Notes whether a purchase is paid or pending, and gives the code for that; none when it is neither.</summary>
    private static Code? Track(Transaction? transaction)
    {
        // A null transaction gives a null state, which the next test rejects; that is why the
        // later null-forgiving access holds.
        var state = (GooglePurchaseState?)transaction?.Google.PurchaseState;
        if (state is not (GooglePurchaseState.PURCHASED or GooglePurchaseState.PENDING)) return null;
        SetPending(transaction!.ProductId ?? "", state == GooglePurchaseState.PENDING);
        return state == GooglePurchaseState.PENDING ? Code.InPendingState : Code.Success;
    }

    private static void SetPending(string productId, bool isPending)
    {
        if (isPending) mSkusInPendingState.Add(productId);
        else mSkusInPendingState.Remove(productId);
        NotePending();
    }

    /// <summary>
    /// Stores just 1 or 0, not the product ids, so after a restart the set is empty until purchases
    /// are queried.
    /// </summary>
    private static void NotePending()
    {
        Preferences.Set(PendingKey, mSkusInPendingState.Count > 0 ? 1 : 0);
        Preferences.Flush();
    }
}
