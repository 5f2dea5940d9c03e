/*
 * Names the events of play, payment, sharing and matches that can be reported, one method for
 * each. The methods return nothing, so a caller does not learn from them whether a report arrived.
 * Amounts and names come as arguments, which leaves it to the caller to read them at the right
 * moment, before or after a balance changes.
 */
using ZELK.IAP;

namespace QZM;

/// <summary>Everything that the edition tells about what a player does.</summary>
public interface ITracker
{
    void WillingtoPay();
    void rateMeShown();
    void rateMeNO();
    void rateMeLater();
    void rateMeYES();
    void dianZan();
    void WechatStore();
    /// <summary>
    /// KelSHANorvMsgReceiver calls it when the bridge's answer is not empty.
    /// </summary>
    void WechatShare();
    /// <summary>
    /// WXShare calls it once the photo is written, before the photo is handed on; hasBonus is true
    /// when this photo has just paid gems.
    /// </summary>
    void WechatSharePhoto(bool hasBonus);
    /// <summary>
    /// Belongs to the bridge's later answer about a photo, so it can be missing after a
    /// WechatSharePhoto.
    /// </summary>
    void WechatSharePhotoOK();
    void WeiboLogin(string Context, bool success, bool followup, bool hasBonus);
    void IAPPackClick(string AnalyticsName, string context, string actionName);
    /// <summary>
    /// The product may be null, the transaction may not: an implementation has to manage with the
    /// transaction alone.
    /// </summary>
    void IAPPurchased(ILocalStoreProduct? product, IIAPTransaction transaction);
    void saveMe(int gemAmount);
    void buyShopItemWithGem(string itemName, int price);
    void buyShopItemWithCoin(string itemName, int price);
    void buySharkWithGem(SharkType sharkType, int gemAmount);
    void buySharkWithCoin(SharkType sharkType, int coinAmount);
    void buySharkAttribute(SharkType shark, string attribute, int coins);
    void beginGameLevel(SharkType shark);
    void collectedCoin(int coins, string source);
    void collectedGem(int gems, string source);
    void specialLabUnlocked();
    void survey();
    void BBS();
    void megaTicket();
    void IASPPurchase(string AnalyticsName);
    void findTreasure();
    void purchasedRandomPack(string analytics, int gems);
    void redeem(string code);
    void pvpMatchMakingSuccess();
    void earnPoint(int point);
    void spendPoint(int point, string virtualGood, string purchaseFlag);
    void entrancePointShop(string from);
    void clickBuyPointShopItem(string item);
    void clickWantPoint(string from);
    void entrancePVP(string from);
    void playerInfo(string channelName, int playerAge);
    void iapLimit(string productAnalyticsName, int price, string reason);
    void timeLimited(string reasonLimited);
    void kitOfflineExit();
    void kitOfflineRetry();
    void dailyMissionClick();
    void dailyMissionOffline();
    void dailyMissionCompleted(string dmid);
    void guestClick();
    void guestStart(int duration);
    void guestEnd(int duration);
    void sharkObtained(SharkType sharkType, string source);
    /// <summary>
    /// The count has a sign: QZMTrackerSandrel takes one above zero as a gain, and anything else as
    /// a loss. The balance in remains is passed on as it comes.
    /// </summary>
    void currencyUpdate(Currency.Type currency, int count, int remains, string source);
    /// <summary>
    /// The shark comes as a text here, not as a SharkType as in beginGameLevel or sharkObtained, so
    /// the compiler does not check the name.
    /// </summary>
    void territoryExplore(string territoryStatus, string territoryID, string sharkType, int sharkLevel, bool isSpecial,
        int exploreSeconds, string rewardTier, bool adViewed);
    void crossPromotionOpen();
    void crossPromotionInstall();
    void crossPromotionClaim();
    void crossPromotionRun();
    void authSuccess(string region, bool isFemale, int yearOfBirth, string maxShark, int maxSharkLevel);
    void authFail(string type, string maxShark, int maxSharkLevel);
    void trial(string trialType, string currentType, int amount, int currentGold, int currentGem, string maxShark,
        int maxSharkLevel, string trialShark);
    void evolutionClick(string shark, int currentGold, int currentGem, string maxShark, int maxSharkLevel);
    void economiesSink(string sink, string virtualGood, string currency, int buyNumber, int amount,
        string hasMoneyBeenSpentIngame);
}
