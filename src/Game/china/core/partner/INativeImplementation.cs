/// <summary>What the partner's software does for the game. Answers come later, to <see cref="QZMNorvPlayerReceiver"/>.</summary>
public interface INativeImplementation
{
    // ---- the partner itself

    void initSDK();
    int GetMobileType();
    string GetChannelName();

    /// <summary>The shop that this copy came from.</summary>
    string getChannelID();

    /// <summary>Asks the player, and ends the game if he agrees.</summary>
    void QuitGame();
    void OpenWebSite(string url);
    void GoGameCenter();
    bool EnableMoreGameInterfaces();
    bool EnableMusic();

    // ---- paying

    void SetPurchaseProductID(string productID);

    /// <summary>The product of the payment in flight; empty when there is none.</summary>
    string GetPurchaseProductID();
    void DoPurchase(PurchaseData? productData);

    /// <summary>The goods of the latest payment, or of all lost orders, are safe in the save.</summary>
    void reportOrderComplete(bool isReissue);
    void GiftExchange(string giftExchangeCode);
    string? GetItemPrice(string productID, bool addYUAN);

    /// <summary>Asks for orders that were paid and never completed.</summary>
    void SpreadsInquire();

    /// <summary>Asks for the orders between two days; their total comes over the edition's bus.</summary>
    void GetOrderInfo(string stratTime, string endTime);

    // ---- the player

    /// <summary>Has a name checked; the verdict comes over the edition's bus.</summary>
    void EditNickName(string name);
    void SubmitRankScore(string score, string level);
    void SelectRankList();
    void EditPhone(string phone);
    void SelectRankTopNN();

    // ---- advertisements

    void ShowInsertAD();
    void ShowVideoAD();

    // ---- counting

    /// <summary>Tells the partner that a level of this name begins.</summary>
    void UMStart(string names);
    void UMEnd(string names);
    void UMUse(string names, int value, double d);
    void UMEvent(string names);
    void UMEvent(string names, ValueMap dic);
    void UMEvent(string names, string label);
    void UMEvent(string names, ValueMap dic, int value);
    void UUMEvent(string names);
    void UMPay(double moneys, double amounts);
    void UMPay(double moneys, string item, int amounts);
    void UMPay(double moneys, string item, int number, double paice);
    void UMBuy(string names, int value, double amounts);
    void SendLog(int actid, string actName, ValueMap dic);
    void SendLogMoney(int inout, int keyid, int num, int count, string details);
    void sendGameInfoLog(string logID, string logKey, ValueMap logValues);

    // ---- the device

    bool HasNotchInScreen();
    int GetNotchPixelSize_width();
    int GetNotchPixelSize_height();
    string? GetDeviceInfo();
    string? GetDeviceInfoDetails();
    string GetVersion();
    void SaveToAlbum(byte[] data);

    /// <summary>Where the next photo goes; empty when nothing may be written.</summary>
    string GetPicFileName();
    void ShowInDCIM(string fileName);

    // ---- messages

    void ShowDebugToast(string str);
    void ShowMessageBox(string title, string message, int msg_id);
    void ShowMessageBoxWithButtons(string title, string message, string btn_OK, string btn_Cancel, int msgID);
    void ShowMessageBoxWithButtons_MI(string title, string message, string ok_button, string cancel_button, int msg_id);
    void ShowMessageBoxWithButtons_NOSHARESDK(string title, string message, string ok_button, string cancel_button, int msg_id);
}
