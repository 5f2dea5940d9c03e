using QZM;
using ZELK.IAP;
using static System.Globalization.CultureInfo;

/// <summary>The replies about money.</summary>
public sealed partial class QZMNorvPlayerReceiver
{
    private const int FenInYuan = 100;

    private IOrderBook? orders;

    /// <summary>The store, unless another is put here.</summary>
    public IOrderBook Orders { get => orders ?? InAppPurchase.Instance; set => orders = value; }

    public void PurchaseSucceededCallback(string? jsonData) => OnPayment(nameof(PurchaseSucceededCallback), jsonData, claimsSuccess: true);
    public void PurchaseFailedCallback(string? jsonData) => OnPayment(nameof(PurchaseFailedCallback), jsonData, claimsSuccess: false);

    private static void OnPayment(string message, string? jsonData, bool claimsSuccess)
    {
        var inFlight = IAPCNManager.Instance.GetPurchaseProductID();
        // A reply that cannot be read still ends the payment, or the player would wait for ever. The order comes back as a lost one.
        var data = ReadPayment(message, jsonData, inFlight) ?? (inFlight == "" ? null : PurchaseCallbackData.Unreadable(inFlight));
        if (data == null) return;
        if (data.productId == inFlight) IAPCNManager.Instance.SetPurchaseProductID("");
        var isPaid = claimsSuccess && data.statusCode == PurchaseCallbackData.Paid;
        try
        {
            Bus.TriggerEvent(isPaid ? QZMEvents.PurchaseSuccessful : QZMEvents.PurchaseFailed, data);
            ZELKAnalytics.ReportBankPurchaseResult(isPaid ? "Success" : "Fail");
        }
        catch (Exception e) { LogCaught(message, jsonData, e); }
    }

    private static PurchaseCallbackData? ReadPayment(string message, string? jsonData, string inFlight)
    {
        if (Json.In(jsonData) is not ValueMap reply)
        {
            Debug.LogError(string.IsNullOrEmpty(jsonData) ? $"{message} jsonData is null." : $"{message} sandrel is null. JsonData : {jsonData}");
            return null;
        }
        // A late reply belongs to the product that it names, not to the one being paid now.
        try { return new PurchaseCallbackData(reply, reply.GetValueOrDefault("customizID") is string { Length: > 0 } named ? named : inFlight); }
        catch (Exception e) when (e is KeyNotFoundException or FormatException or OverflowException)
        {
            LogCaught(message, jsonData, e);
            return null;
        }
    }

    private static void LogCaught(string message, string? jsonData, Exception e) =>
        Debug.LogError($"{message} catch Error. JsonData : {jsonData} , Error Msg : {e.Message}");

    /// <summary>Adds up what was paid within the recharge window.</summary>
    public void GetOrderInfoCallback(string? jsonData)
    {
        var listed = (Json.In(jsonData) as ValueMap)?.GetValueOrDefault("result") as List<object?> ?? [];
        Debug.Log($"GetOrderInfo : {listed.Count} orders");
        var total = 0;
        foreach (var order in listed) total += YuanOf(order as ValueMap);
        Debug.Log("totalRechargeCount :: " + total);
        Bus.TriggerEvent(QZMEvents.UpdateTotalRechargeCount, total);
    }

    private int YuanOf(ValueMap? order) =>
        long.TryParse(order?.GetValueOrDefault("timeStamp") as string, InvariantCulture, out var time)
        && QZMApp.Instance.qzmIAPRechargeReward.canCumulate(time)
        && order!.GetValueOrDefault("propid") is string prop && Orders.NeedCountTowardsRecharge(prop)
        && int.TryParse(order!.GetValueOrDefault("actualcost") as string, InvariantCulture, out var fen) ? fen / FenInYuan : 0;

    /// <summary>Hands out what was paid for and never arrived.</summary>
    public void SpreadsInquireCallback(string? jsonData)
    {
        if (Json.In(jsonData) is not List<object?> lost) return;
        var (titles, held) = ("", 0);
        foreach (var entry in lost)
        {
            // One without an id could not be told from itself at the next login.
            if (Envelope.Text(entry as ValueMap, "orderId") is not { Length: > 0 } id) continue;
            if (Envelope.Text(entry as ValueMap, "propId") is not { } prop) continue;
            titles += Reissue(id, prop);
            if (Orders.HasOrder(id)) held++;
        }
        if (held == 0) return;
        Deza._PersistenceManager.SaveNow(false, isSafe =>
        {
            // The report names no order and closes all that were listed.
            if (isSafe && held == lost.Count) IAPCNManager.Instance.reportOrderComplete(true);
            if (titles == "") return;
            PopupManager.Instance.OpenShowMessage(Localization.Get(TextKey.reissueT), Localization.Get(TextKey.reissueC) + titles, null).ComeUnasked();
        });
    }

    /// <summary>What the player is told of it; empty when nothing was granted.</summary>
    private string Reissue(string orderId, string propId)
    {
        try
        {
            if (Orders.getByPropID(propId) is not { } product) return "";
            var reply = new ValueMap { ["statusCode"] = 0, ["orderID"] = orderId, ["customizID"] = product.ProductIdentifier };
            var isNew = Orders.reissue(product, new PurchaseCallbackData(reply, product.ProductIdentifier));
            return isNew ? Localization.Get(TextKey.comma) + product.GetPackTitle() : "";
        }
        catch (Exception e)
        {
            Debug.LogError($"A lost order of the product {propId} was not handed out: {e.Message}");
            return "";
        }
    }
}
