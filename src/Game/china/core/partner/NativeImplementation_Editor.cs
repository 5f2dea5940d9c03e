/*
 * Answers the game's partner calls inside the process, with made-up data instead of a device
 * plug-in. Methods that owe a reply call the receiver's callbacks directly, so the whole reaction
 * runs before the call returns, and the receiver must have woken first. The replies use the same
 * JSON and code formats that the receiver parses, so a change of format there has to be matched
 * here. Calls without a reply do nothing or return fixed values. The state kept between calls is
 * the product being paid and a toggle that withholds payment replies.
 */
using System.IO;
using QZM;
using static System.Globalization.CultureInfo;

/// <summary>The bridge for developers, which answers by itself and at once. It gives goods away, so the game never installs it.</summary>
public sealed class NativeImplementation_Editor : INativeImplementation
{
    /// <summary>
    /// A gift code that begins with these five characters is accepted, and what follows is taken as
    /// the package id: "00000abc" redeems "abc".
    /// </summary>
    private const string GoodCode = "00000";

    /// <summary>
    /// Product ids reported as paid but not delivered. The position of an entry becomes the end of
    /// its order id, so reordering the list pairs known order ids with other products.
    /// </summary>
    private static readonly int[] lostProps = [1, 8, 74, 19, 25, 65, 23];

    private string m_prchaseProductID = "";
    /// <summary>
    /// Starts true so that the first flip makes it false: with noPayCallback active, the first
    /// purchase is answered, the second is not, the third is again.
    /// </summary>
    private bool fake = true;

    private static QZMNorvPlayerReceiver Receiver => QZMNorvPlayerReceiver.Instance;

    public bool ShowMoreGame() => false;
    public string? GetPicFileName(string fileName) => null;

    /// <summary>
    /// Replies before it returns, except when noPayCallback withholds the answer. A null product is
    /// reported as failed with an empty product id, which makes the receiver fall back to the
    /// product in flight.
    /// </summary>
    public void DoPurchase(PurchaseData? productData)
    {
        if (productData == null)
        {
            Receiver.PurchaseFailedCallback(Reply("-1", ""));
            return;
        }
        // Stored before the reply goes out, because the callback runs inside this call and whoever
        // asks for the product meanwhile must get this one.
        m_prchaseProductID = productData.productID;
        if (ChannelFeatureManager.isActive(ChannelFeature.noPayCallback))
        {
            fake = !fake;
            // Leaves the payment open with its product still stored, just as a partner that never
            // answers would.
            if (fake) return;
        }
        Receiver.PurchaseSucceededCallback(Reply("0", productData.productID));
    }

    /// <summary>
    /// Builds the payment reply under the keys that the receiver reads. The order id is the clock's
    /// tick count, so a later purchase gets another id.
    /// </summary>
    private static string Reply(string status, string productID) => Json.Write(new ValueMap
    {
        ["statusCode"] = status,
        ["orderID"] = Clock.LocalNow.Ticks.ToString(InvariantCulture),
        ["customizID"] = productID,
    });

    /// <summary>
    /// Whatever follows the first five characters decides the reply. After "00000" it is the
    /// package id; after anything else it is the error code, so "1111121188" is refused with
    /// "21188", a key of SandrelErrorCodeData.
    /// </summary>
    public void GiftExchange(string giftExchangeCode)
    {
        var rest = giftExchangeCode[GoodCode.Length..];
        if (giftExchangeCode.StartsWith(GoodCode, StringComparison.Ordinal)) Receiver.GiftExchangeSucceededCallback(rest);
        else Receiver.GiftExchangeFailedCallback(rest);
    }

    public void SpreadsInquire()
    {
        var orders = new List<object?>();
        // The count is read before the entry is added, so the ids end in 0, 1, 2 and so on:
        // product 1 gets the order ending in 0, product 8 the one ending in 1. The ids are the
        // same on each call, so orders that are already held come back as known ones.
        foreach (var prop in lostProps) orders.Add(new ValueMap { ["orderId"] = $"2026010100000000000000{orders.Count}", ["propId"] = prop });
        Receiver.SpreadsInquireCallback(Json.Write(orders));
    }

    public void GetOrderInfo(string stratTime, string endTime)
    {
        // An order list placed in the user folder goes through the receiver's real parsing and
        // summing. Without it the store's own count is sent as the same event, so listeners get a
        // total either way. Both times are ignored.
        if (Preferences.InUserFolder("orderFile.json") is { } file && File.Exists(file)) Receiver.GetOrderInfoCallback(File.ReadAllText(file));
        else QZMEventManager<QZMEvents>.Instance.TriggerEvent(QZMEvents.UpdateTotalRechargeCount, ZELK.IAP.InAppPurchase.Instance.GetRechargeCount());
    }

    public void ShowMessageBoxWithButtons_NOSHARESDK(string title, string message, string ok_button, string cancel_button, int msg_id)
    {
        if (!Plugins.IsPhone) Debug.Log($"ShowMessageBoxWithButtons_NOSHARESDK: {title} - {message}");
    }

    // ---- the partner itself

    public void initSDK() { }
    public int GetMobileType() => -1;
    public string GetChannelName() => "development";
    public string getChannelID() => "2355352752498529";
    public void QuitGame() { }
    public void OpenWebSite(string url) { }
    public void GoGameCenter() { }
    public bool EnableMoreGameInterfaces() => false;
    public bool EnableMusic() => false;

    // ---- paying

    public void SetPurchaseProductID(string productID) => m_prchaseProductID = productID;
    public string GetPurchaseProductID() => m_prchaseProductID;
    public void reportOrderComplete(bool isReissue) { }
    public string? GetItemPrice(string productID, bool addYUAN) => null;

    // ---- the player

    public void EditNickName(string name) => Receiver.checkWordCallback("0" + name);
    /// <summary>
    /// Status "0" is what makes the receiver store the score as submitted.
    /// </summary>
    public void SubmitRankScore(string score, string level) =>
        Receiver.SubmitRankScoreCallback("""{"status":"0","reset":"1000","desc":"成功"}""");
    public void SelectRankList() { }
    public void EditPhone(string phone) { }
    public void SelectRankTopNN() { }

    // ---- advertisements

    public void ShowInsertAD() { }
    /// <summary>
    /// "2" is the receiver's code for a video watched with success, so the result arrives at once
    /// without any video.
    /// </summary>
    public void ShowVideoAD() => Receiver.ShowVideoADCallback("2");

    // ---- counting

    public void UMStart(string names) { }
    public void UMEnd(string names) { }
    public void UMUse(string names, int value, double d) { }
    public void UMEvent(string names) { }
    public void UMEvent(string names, ValueMap dic) { }
    public void UMEvent(string names, string label) { }
    public void UMEvent(string names, ValueMap dic, int value) { }
    public void UUMEvent(string names) { }
    public void UMPay(double moneys, double amounts) { }
    public void UMPay(double moneys, string item, int amounts) { }
    public void UMPay(double moneys, string item, int number, double paice) { }
    public void UMBuy(string names, int value, double amounts) { }
    public void SendLog(int actid, string actName, ValueMap dic) { }
    public void SendLogMoney(int inout, int keyid, int num, int count, string details) { }
    public void sendGameInfoLog(string logID, string logKey, ValueMap logValues) { }

    // ---- the device

    public bool HasNotchInScreen() => false;
    public int GetNotchPixelSize_width() => 0;
    public int GetNotchPixelSize_height() => 200;
    public string? GetDeviceInfo() => null;
    public string? GetDeviceInfoDetails() => null;
    public string GetVersion() => ZELKNativeBinding.GetBundleVersion();
    public void SaveToAlbum(byte[] data) { }
    public string GetPicFileName() => Preferences.InUserFolder("phone.png") ?? "";
    public void ShowInDCIM(string fileName) { }

    // ---- messages

    public void ShowDebugToast(string str) { }
    public void ShowMessageBox(string title, string message, int msg_id) { }
    public void ShowMessageBoxWithButtons(string title, string message, string btn_OK, string btn_Cancel, int msgID) { }
    public void ShowMessageBoxWithButtons_MI(string title, string message, string ok_button, string cancel_button, int msg_id) { }
}
