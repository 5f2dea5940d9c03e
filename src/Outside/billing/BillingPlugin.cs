using Purchase = SharkTide.Outside.billing.BillingStore.Purchase;

namespace SharkTide.Outside.billing;

/// <summary>
/// One connection to the <see cref="BillingStore"/>; it answers from another thread. Faults at "billing/" and the listener's name:
/// "code:N" and "payload:TEXT" take the place of the request's work. At "billing/purchase": "pending".
/// </summary>
public sealed class BillingPlugin(BillingStore store, Plugin listener)
{
    private const int Fine = 0, AlreadyOwned = 7, NotOwned = 8, Purchased = 1, Pending = 2;
    private const string Message = "scripted";

    private bool isConnected;

    private List<Purchase> Held => store.Purchases.FindAll(static purchase => !purchase.IsConsumed);

    public bool NativeIsStoreAvailable() => isConnected;
    public bool NativeIsSubscriptionSupported() => false;
    public void NativeEnableDebug(bool isOn) { }
    public void NativeFinalise() => isConnected = false;

    public void NativeInitialise(Plugin activity)
    {
        var code = Injected("OnInitialisedListener")?.Code ?? Fine;
        isConnected = code == Fine;
        CallBack("OnInitialisedListener", code, Message);
    }

    public void NativeQueryInventory(string[] skus) =>
        Answer("OnInventoryReceivedListener", () => (Fine, Json.Write(Array.ConvertAll(skus, Product))));

    public void NativePurchaseProduct(string sku) => Answer("OnProductPurchasedListener", () =>
        Held.Exists(purchase => purchase.Sku == sku) ? (AlreadyOwned, "") : List([store.Sell(sku, Faults.Strikes("billing/purchase", "pending"))]));

    public void NativeAcknowledgePurchase(string token) =>
        Answer("OnTransactionFinishedListener", () => Change(token, static purchase => purchase.IsAcknowledged = true));

    public void NativeConsumePurchase(string token)
    {
        var (code, payload) = Injected("OnProductConsumedListener") ?? Change(token, static purchase => purchase.IsConsumed = true);
        CallBack("OnProductConsumedListener", code, Message, token, payload);
    }

    public void NativeQueryPurchases() => Answer("OnPurchasesListener", () => List(Held));
    public void NativeQueryPurchaseHistory() => Answer("OnPurchaseHistoryListener", () => List(store.Purchases));

    public void NativeQueryPendingPurchases() =>
        Answer("OnPendingPurchasesListener", () => List(Held.FindAll(static purchase => purchase.IsPending)));

    private (int, string) Change(string token, Action<Purchase> change)
    {
        if (Held.Find(purchase => purchase.Token == token && !purchase.IsPending) is not { } paid) return (NotOwned, "");
        store.Change(() => change(paid));
        return (Fine, Json.Write(Record(paid)));
    }

    private void Answer(string name, Func<(int Code, string Payload)> work)
    {
        var (code, payload) = Injected(name) ?? work();
        CallBack(name, code, Message, payload);
    }

    private static (int Code, string Payload)? Injected(string name) => Faults.Take("billing/" + name, "code", "payload")?.Split(':', 2) switch
    {
        ["code", var code] => (int.Parse(code), ""),
        ["payload", var payload] => (Fine, payload),
        _ => null,
    };

    private void CallBack(string name, params object?[] arguments) => PluginWorker.Start(() =>
    {
        PluginWorker.AwaitFrames();
        listener.CallUnheard(name, arguments);
    });

    private static (int, string) List(List<Purchase> purchases) => (Fine, Json.Write(purchases.ConvertAll(Record)));

    private static ValueMap Product(string sku)
    {
        var yuan = OutsideSettings.Number("billing.price");
        return new() { ["sku"] = sku, ["price"] = $"¥{yuan}", ["priceAmountMicros"] = yuan * 1_000_000L, ["priceCurrencyCode"] = "CNY" };
    }

    private static ValueMap Record(Purchase purchase)
    {
        var record = new ValueMap
        {
            ["sku"] = purchase.Sku,
            ["orderId"] = purchase.OrderId,
            ["purchaseToken"] = purchase.Token,
            ["purchaseTime"] = purchase.Time,
            ["purchaseState"] = purchase.IsPending ? Pending : Purchased,
            ["acknowledged"] = purchase.IsAcknowledged,
        };
        record["originalJson"] = Json.Write(record);
        return record;
    }
}
