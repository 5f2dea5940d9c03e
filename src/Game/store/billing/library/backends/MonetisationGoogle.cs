/*
 * Drives the store's billing plug-in through native calls and brings its answers back as the
 * events of MonetisationBase. Initialise makes a listener, ties its events to the base class's
 * handlers, gives it to the plug-in as a proxy and then starts the plug-in. Store requests are
 * calls on that object, and their answers come through the listener, which moves them to the main
 * thread. Dispose undoes the ties.
 */
using Kelvane.Vantor.MonetisationCore.Util;

namespace Kelvane.Vantor.MonetisationCore.Monetisation;

/// <summary>Talks to the store's billing plug-in. Before it is initialised requests do nothing.</summary>
public sealed class MonetisationGoogle : MonetisationBase
{
    /// <summary>
    /// Looked up as text at run time, like the method names given to Call, so the compiler does not
    /// notice a mismatch with the plug-in.
    /// </summary>
    private const string PluginName = "com.kelvane.vantor.monetisationcore.Monetisation";

    /// <summary>
    /// Kept so that Dispose can detach from the listener that Initialise made; null until then.
    /// </summary>
    private MonetisationGoogleEvents? monetisationEvents;
    private Plugin? monetisation;

    /// <summary>Every call makes a new plug-in object. It throws where there is no plug-in.</summary>
    public override void Initialise()
    {
        var activity = Plugins.Get(Plugins.ActivityName);
        var events = monetisationEvents = new MonetisationGoogleEvents();
        // The ties are made before the plug-in gets the listener, so that its first answer already
        // has somewhere to go.
        events.OnInitialised += OnInitialisedHandler;
        events.OnInventoryReceived += OnInventoryReceivedHandler;
        events.OnProductPurchased += OnProductPurchasedHandler;
        events.OnTransactionFinished += OnTransactionFinishedHandler;
        events.OnProductConsumed += OnProductConsumedHandler;
        events.OnPurchaseHistoryReceived += OnPurchaseHistoryReceivedHandler;
        events.OnPendingPurchasesReceived += OnPendingPurchasesReceivedHandler;
        events.OnPurchasesReceived += OnPurchasesReceivedHandler;
        monetisation = Plugins.Get(PluginName).Call<Plugin>("create", Plugins.Proxy(MonetisationGoogleEvents.InterfaceName, events), false);
        monetisation.Call("NativeInitialise", activity);
        // An earlier EnableDebug found no plug-in object and did nothing, so the flag is sent now.
        EnableDebug(LogHelper.IsDebugEnabled);
    }

    public override void Dispose()
    {
        // Clears the initialised flag first, so MonetisationCore stops passing requests before the
        // plug-in is closed.
        base.Dispose();
        monetisation?.Call("NativeFinalise");
        if (monetisationEvents is not { } events) return;
        // The listener looks up its subscribers when the main thread gets to an answer, so
        // detaching also silences answers still on their way there.
        events.OnInitialised -= OnInitialisedHandler;
        events.OnInventoryReceived -= OnInventoryReceivedHandler;
        events.OnProductPurchased -= OnProductPurchasedHandler;
        events.OnTransactionFinished -= OnTransactionFinishedHandler;
        events.OnProductConsumed -= OnProductConsumedHandler;
        events.OnPurchaseHistoryReceived -= OnPurchaseHistoryReceivedHandler;
        events.OnPendingPurchasesReceived -= OnPendingPurchasesReceivedHandler;
        events.OnPurchasesReceived -= OnPurchasesReceivedHandler;
    }

    public override void QueryInventory(List<string> productIds) => monetisation?.Call("NativeQueryInventory", productIds.ToJavaArray());
    public override void PurchaseProduct(string productId) => monetisation?.Call("NativePurchaseProduct", productId);
    public override void FinishPendingTransaction(string transactionId) => monetisation?.Call("NativeAcknowledgePurchase", transactionId);
    /// <summary>
    /// The value must be what the plug-in consumes by; IAPProvider_GooglePlay passes the
    /// transaction's Token, despite the parameter's name.
    /// </summary>
    public override void ConsumeProduct(string transactionId) => monetisation?.Call("NativeConsumePurchase", transactionId);
    public override void QueryPurchaseHistory() => monetisation?.Call("NativeQueryPurchaseHistory");
    public override void QueryPendingPurchases() => monetisation?.Call("NativeQueryPendingPurchases");
    public override void QueryPurchases() => monetisation?.Call("NativeQueryPurchases");
    public override void EnableDebug(bool enable) => monetisation?.Call("NativeEnableDebug", enable);
    public override bool IsStoreAvailable() => monetisation?.Call<bool>("NativeIsStoreAvailable") ?? false;
    public override bool IsSubscriptionSupported() => monetisation?.Call<bool>("NativeIsSubscriptionSupported") ?? false;

    // ---- This store neither restores nor knows names.

    public override void RestoreProducts() => OnProductsRestoredHandler(ResultState.DeveloperError, []);
    /// <summary>
    /// Must stay overridden though it does nothing: IAPProvider_GooglePlay calls it after a
    /// successful initialisation, and the base version throws.
    /// </summary>
    public override void SetApplicationUsername(string username) { }
}
