/*
 * Gives each event an empty virtual body, so that a tracker overrides only what its service wants.
 * QZMTracking holds its trackers under this type and calls the methods in turn, with values that
 * are ready to send. Since no method is abstract, a new event can be added without touching the
 * existing trackers. The signature must then agree with the overrides and with the call in
 * QZMTracking.
 */
using ZELK.IAP;

namespace QZM;

/// <summary>Hears every event and does nothing; a tracker overrides those that it reports.</summary>
public abstract class Tracker : ITracker
{
    /// <summary>
    /// Both QZMTrackerUmeng and QZMTrackerVYN send these names, so a change here alters what both
    /// report.
    /// </summary>
    public const string DailyTask = "DailyTask", DailyTaskOffline = "DailyTask_Offline", TouristModeClick = "TouristModeClick";

    public virtual void WillingtoPay() { }
    public virtual void rateMeShown() { }
    public virtual void rateMeNO() { }
    public virtual void rateMeLater() { }
    public virtual void rateMeYES() { }
    public virtual void dianZan() { }
    public virtual void WechatStore() { }
    public virtual void WechatShare() { }
    public virtual void WechatSharePhoto(bool hasBonus) { }
    public virtual void WechatSharePhotoOK() { }
    public virtual void WeiboLogin(string Context, bool success, bool followup, bool hasBonus) { }
    public virtual void IAPPackClick(string AnalyticsName, string context, string actionName) { }
    /// <summary>
    /// An override must expect a null product.
    /// </summary>
    public virtual void IAPPurchased(ILocalStoreProduct? product, IIAPTransaction transaction) { }
    public virtual void saveMe(int gemAmount) { }
    public virtual void buyShopItemWithGem(string itemName, int price) { }
    public virtual void buyShopItemWithCoin(string itemName, int price) { }
    public virtual void buySharkWithGem(SharkType sharkType, int gemAmount) { }
    public virtual void buySharkWithCoin(SharkType sharkType, int coinAmount) { }
    public virtual void buySharkAttribute(SharkType shark, string attribute, int coins) { }
    public virtual void beginGameLevel(SharkType shark) { }
    public virtual void collectedCoin(int coins, string source) { }
    public virtual void collectedGem(int gems, string source) { }
    public virtual void specialLabUnlocked() { }
    public virtual void survey() { }
    public virtual void BBS() { }
    public virtual void megaTicket() { }
    public virtual void IASPPurchase(string AnalyticsName) { }
    public virtual void findTreasure() { }
    public virtual void purchasedRandomPack(string analytics, int gems) { }
    public virtual void redeem(string code) { }
    public virtual void pvpMatchMakingSuccess() { }
    /// <summary>
    /// Through QZMTracking the amount is never 0.
    /// </summary>
    public virtual void earnPoint(int point) { }
    public virtual void spendPoint(int point, string virtualGood, string purchaseFlag) { }
    public virtual void entrancePointShop(string from) { }
    public virtual void clickBuyPointShopItem(string item) { }
    public virtual void clickWantPoint(string from) { }
    public virtual void entrancePVP(string from) { }
    public virtual void playerInfo(string channelName, int playerAge) { }
    public virtual void iapLimit(string productAnalyticsName, int price, string reason) { }
    public virtual void timeLimited(string reasonLimited) { }
    public virtual void kitOfflineExit() { }
    public virtual void kitOfflineRetry() { }
    public virtual void dailyMissionClick() { }
    public virtual void dailyMissionOffline() { }
    /// <summary>
    /// The id comes without a prefix.
    /// </summary>
    public virtual void dailyMissionCompleted(string dmid) { }
    public virtual void guestClick() { }
    /// <summary>
    /// The end comes as a separate call with its own duration; nothing here links the two.
    /// </summary>
    public virtual void guestStart(int duration) { }
    public virtual void guestEnd(int duration) { }
    public virtual void sharkObtained(SharkType sharkType, string source) { }
    /// <summary>
    /// A loss has a negative count. QZMTracking reads remains from the purse when it reports and
    /// does not compute it from count, and source is the name of a CURRENCY_SOURCES value.
    /// </summary>
    public virtual void currencyUpdate(Currency.Type currency, int count, int remains, string source) { }
    /// <summary>
    /// The shark comes as text and its level as a number worked out by QZMTracking. For a mission
    /// still under way, exploreSeconds is 0 and rewardTier is empty.
    /// </summary>
    public virtual void territoryExplore(string territoryStatus, string territoryID, string sharkType, int sharkLevel,
        bool isSpecial, int exploreSeconds, string rewardTier, bool adViewed)
    { }
    public virtual void crossPromotionOpen() { }
    public virtual void crossPromotionInstall() { }
    public virtual void crossPromotionClaim() { }
    public virtual void crossPromotionRun() { }
    /// <summary>
    /// The last two values describe the best basic shark the player owns, or the reef shark if he
    /// owns none. QZMTracking adds them; its own caller does not pass them.
    /// </summary>
    public virtual void authSuccess(string region, bool isFemale, int yearOfBirth, string maxShark, int maxSharkLevel) { }
    public virtual void authFail(string type, string maxShark, int maxSharkLevel) { }
    /// <summary>
    /// The two sharks differ: maxShark is the best one owned, trialShark the one named by the
    /// caller.
    /// </summary>
    public virtual void trial(string trialType, string currentType, int amount, int currentGold, int currentGem,
        string maxShark, int maxSharkLevel, string trialShark)
    { }
    /// <summary>
    /// The balances are those at the time of the report, read by QZMTracking, whereas trial gets
    /// them from its caller.
    /// </summary>
    public virtual void evolutionClick(string shark, int currentGold, int currentGem, string maxShark, int maxSharkLevel) { }
    /// <summary>
    /// The last argument is the text "True" or "False", not a bool, and tells whether the player
    /// has ever spent money.
    /// </summary>
    public virtual void economiesSink(string sink, string virtualGood, string currency, int buyNumber, int amount,
        string hasMoneyBeenSpentIngame)
    { }
}
