/*
 * Carries the game's requests about payments, the player, advertisements, statistics and the
 * device to methods of the hosting application, which are found by name. IAPCNManager creates an
 * instance on first use if no other implementation was set; the constructor fetches the
 * application, and later calls reach it through Activity. The price lookup and the product id are
 * answered within the class, and two of the message boxes go to ZELKNativeBinding instead. Answers
 * that take time do not return here but arrive at QZMNorvPlayerReceiver.
 */
using static System.Globalization.CultureInfo;

/// <summary>Turns every operation into one call on the running application. What fails there reaches the caller.</summary>
public sealed class NativeImplementation_Android : INativeImplementation
{
    private const string ApplicationId = "shark-tide";
    private const int FenInYuan = 100;

    /// <summary>
    /// Static, so all instances share it, and each new instance fetches it again.
    /// </summary>
    private static Plugin? m_ChineNative;

    /// <summary>
    /// Holds the id from the latest DoPurchase or SetPurchaseProductID. Nothing here empties it
    /// when a payment ends; that is left to a caller, who passes an empty id to
    /// SetPurchaseProductID.
    /// </summary>
    private string m_prchaseProductID = "";

    public NativeImplementation_Android() => m_ChineNative = Plugins.Activity;

    /// <summary>
    /// A missing application does not stop the constructor. It shows at the first call that needs
    /// it, as this exception rather than a null reference.
    /// </summary>
    private static Plugin Activity => m_ChineNative ?? throw new InvalidOperationException("No application hosts the partner");

    public void DoPurchase(PurchaseData? productData)
    {
        // Without a product nothing is sent, and the id of an earlier payment stays as it was.
        if (productData == null)
        {
            Debug.LogWarning("Don't find current product data, please sure request and try.");
            return;
        }
        // Stored before the call, so that the product is already known when an answer comes in.
        m_prchaseProductID = productData.productID;
        // The price crosses as text in hundredths of a yuan: 6 yuan become "600". The invariant
        // culture keeps the player's regional number format out of it.
        Activity.Call("doPay", productData.productCode, productData.productName, productData.productDesc,
            (productData.productPrice * FenInYuan).ToString(InvariantCulture), productData.productID, false);
    }

    /// <summary>
    /// Moves the proposed file into the game's own data folder beneath the proposed directory.
    /// "/sdcard/a.png" splits at its last slash into "/sdcard" and "/a.png" and becomes
    /// "/sdcard/Android/data/shark-tide/a.png". A proposal without any slash gives the empty
    /// string, which tells the caller that nothing may be written.
    /// </summary>
    public string GetPicFileName()
    {
        var proposed = Activity.Call<string>("getPicFileName");
        var slash = proposed.LastIndexOf('/');
        return slash < 0 ? "" : $"{proposed[..slash]}/Android/data/{ApplicationId}{proposed[slash..]}";
    }

    /// <summary>
    /// Only a phone shows the box. Elsewhere the title and message go to the log, and no answer
    /// with msg_id follows from here, so a caller must not wait for one there.
    /// </summary>
    public void ShowMessageBoxWithButtons_NOSHARESDK(string title, string message, string ok_button, string cancel_button, int msg_id)
    {
        if (Plugins.IsPhone) Activity.Call("ShowMessageBoxWithButtons", title, message, ok_button, cancel_button, msg_id);
        else Debug.Log($"ShowMessageBoxWithButtons: {title} - {message}");
    }

    // ---- the partner itself

    public void initSDK() => Activity.Call("init");
    public int GetMobileType() => Activity.Call<int>("getMobileType");
    public string GetChannelName() => Activity.Call<string>("getChannelName");
    public string getChannelID() => Activity.Call<string>("getChannelID");
    public void QuitGame() => Activity.Call("QuitGame");
    /// <summary>
    /// The application spells its method OpenWebsite. These names are plain strings, so the
    /// compiler does not notice when one of them is mistyped or renamed on one side only.
    /// </summary>
    public void OpenWebSite(string url) => Activity.Call("OpenWebsite", url);
    public void GoGameCenter() => Activity.Call("goGameCenter");
    public bool EnableMoreGameInterfaces() => Activity.Call<bool>("enableMoreGameInterfaces");
    public bool EnableMusic() => Activity.Call<bool>("enableMusic");

    // ---- paying

    public void SetPurchaseProductID(string productID) => m_prchaseProductID = productID;
    public string GetPurchaseProductID() => m_prchaseProductID;
    public void reportOrderComplete(bool isReissue) => Activity.Call("reportOrderComplete", isReissue);
    public void GiftExchange(string giftExchangeCode) => Activity.Call("giftExchange", giftExchangeCode, "", false);
    /// <summary>
    /// The application is not asked: the result is null for every product, and callers need a price
    /// from elsewhere.
    /// </summary>
    public string? GetItemPrice(string productID, bool addYUAN) => null;
    public void SpreadsInquire() => Activity.Call("spreadsInquire", "ReissueOrder", false);
    public void GetOrderInfo(string stratTime, string endTime) => Activity.Call("getOrderInfo", stratTime, endTime);

    // ---- the player

    public void EditNickName(string name) => Activity.Call("editNickName", name);
    public void SubmitRankScore(string score, string level) => Activity.Call("submitRankScore", score, level);
    public void SelectRankList() => Activity.Call("selectRankList");
    public void EditPhone(string phone) => Activity.Call("editPhone", phone);
    public void SelectRankTopNN() => Activity.Call("selectRankTopNN");

    // ---- advertisements

    public void ShowInsertAD() => Activity.Call("showInsertAD", 1);
    public void ShowVideoAD() => Activity.Call("showVideoAD", 2);

    // ---- counting

    public void UMStart(string names) => Activity.Call("UMStart", names);
    public void UMEnd(string names) => Activity.Call("UMEnd", names);
    public void UMUse(string names, int value, double d) => Activity.Call("UMUse", names, value, d);
    public void UMEvent(string names) => Activity.Call("UMEvent", names);
    /// <summary>
    /// The map crosses as JSON text, as it does in the other calls that take a ValueMap.
    /// </summary>
    public void UMEvent(string names, ValueMap dic) => Activity.Call("UMEvent", names, Json.Write(dic));
    public void UMEvent(string names, string label) => Activity.Call("UUMEvent", names, label);
    public void UMEvent(string names, ValueMap dic, int value) => Activity.Call("UMEvent", names, Json.Write(dic), value);
    public void UUMEvent(string names) => Activity.Call("UMEvent", names);
    public void UMPay(double moneys, double amounts) => Activity.Call("UMPay", moneys, amounts);
    public void UMPay(double moneys, string item, int amounts) => Activity.Call("UMPay", moneys, item, amounts);
    public void UMPay(double moneys, string item, int number, double paice) =>
        Activity.Call("UMPay", moneys, item, number, paice);
    public void UMBuy(string names, int value, double amounts) => Activity.Call("UMBuy", names, value, amounts);
    public void SendLog(int actid, string actName, ValueMap dic) => Activity.Call("SendLog", actid, actName, Json.Write(dic));
    public void SendLogMoney(int inout, int keyid, int num, int count, string details) =>
        Activity.Call("SendLogMoney", inout, keyid, num, count, details);
    public void sendGameInfoLog(string logID, string logKey, ValueMap logValues) =>
        Activity.Call("sendGameInfoLog", logID, logKey, Json.Write(logValues));

    // ---- the device

    public bool HasNotchInScreen() => Activity.Call<bool>("hasNotchInScreen");
    public int GetNotchPixelSize_width() => Activity.Call<int>("getNotchPixelSize_width");
    public int GetNotchPixelSize_height() => Activity.Call<int>("getNotchPixelSize_height");
    /// <summary>
    /// The application may answer null here and in the detailed variant, so callers have to check.
    /// </summary>
    public string? GetDeviceInfo() => Activity.Call<string?>("getDeviceInfo");
    public string? GetDeviceInfoDetails() => Activity.Call<string?>("getDeviceInfoDetails");
    public string GetVersion() => Activity.Call<string>("getVersion");
    public void SaveToAlbum(byte[] data) => Activity.Call("saveToAlbum", data);
    public void ShowInDCIM(string fileName) => Activity.Call("showInDCIM", fileName);

    // ---- messages

    public void ShowDebugToast(string str) => Activity.Call("showDebugToast", str);
    /// <summary>
    /// This box and the next one bypass Activity, so its check for a hosting application does not
    /// apply to them.
    /// </summary>
    public void ShowMessageBox(string title, string message, int msg_id) =>
        ZELKNativeBinding.ShowMessageBox(title, message, msg_id);
    public void ShowMessageBoxWithButtons(string title, string message, string btn_OK, string btn_Cancel, int msgID) =>
        ZELKNativeBinding.ShowMessageBoxWithButtons(title, message, btn_OK, btn_Cancel, msgID);
    /// <summary>
    /// Unlike the NOSHARESDK variant, this one calls the application without asking whether it runs
    /// on a phone, so it throws where no application hosts the game.
    /// </summary>
    public void ShowMessageBoxWithButtons_MI(string title, string message, string ok_button, string cancel_button, int msg_id) =>
        Activity.Call("ShowMessageBoxWithButtons_MI", title, message, ok_button, cancel_button, msg_id);
}
