/*
 * Passes each event on to the registered trackers without changing, checking or storing its
 * arguments. Every method wraps the tracker method of the same name in a lambda and gives it to
 * Tell, which runs it for one tracker after another before the call returns. A tracker that does
 * not override the method runs the empty body from Tracker. Events that need a filter, a balance
 * or the best shark are not handled in this way but build their arguments first. A new plain event
 * needs a virtual method in Tracker and a forwarder here.
 */
using ZELK.IAP;

namespace QZM;

/// <summary>Events that reach the trackers as they come.</summary>
public partial class QZMTracking
{
    /// <summary>
    /// The lambda names the method on Tracker, so the call is virtual and each tracker's own
    /// override answers.
    /// </summary>
    public void WillingtoPay() => Tell(t => t.WillingtoPay());
    public void rateMeShown() => Tell(t => t.rateMeShown());
    public void rateMeNO() => Tell(t => t.rateMeNO());
    public void rateMeLater() => Tell(t => t.rateMeLater());
    public void rateMeYES() => Tell(t => t.rateMeYES());
    public void dianZan() => Tell(t => t.dianZan());
    public void WechatStore() => Tell(t => t.WechatStore());
    public void WechatShare() => Tell(t => t.WechatShare());
    public void WechatSharePhoto(bool hasBonus) => Tell(t => t.WechatSharePhoto(hasBonus));
    public void WechatSharePhotoOK() => Tell(t => t.WechatSharePhotoOK());
    public void WeiboLogin(string Context, bool success, bool followup, bool hasBonus) =>
        Tell(t => t.WeiboLogin(Context, success, followup, hasBonus));
    /// <summary>
    /// The trackers use the arguments differently: QZMTrackerVYN sends all three as parameters,
    /// while QZMTrackerUmeng takes actionName as the event id and leaves out context.
    /// </summary>
    public void IAPPackClick(string AnalyticsName, string context, string actionName) =>
        Tell(t => t.IAPPackClick(AnalyticsName, context, actionName));
    /// <summary>
    /// The product may be null, and each tracker decides what that means: QZMTrackerVYN sends
    /// nothing, QZMTrackerUmeng counts the purchase without a label.
    /// </summary>
    public void IAPPurchased(ILocalStoreProduct? product, IIAPTransaction transaction) =>
        Tell(t => t.IAPPurchased(product, transaction));
    public void saveMe(int gemAmount) => Tell(t => t.saveMe(gemAmount));
    /// <summary>
    /// The currency is part of the method's name and not an argument, so the caller must choose
    /// between this and buyShopItemWithCoin.
    /// </summary>
    public void buyShopItemWithGem(string itemName, int price) => Tell(t => t.buyShopItemWithGem(itemName, price));
    public void buyShopItemWithCoin(string itemName, int price) => Tell(t => t.buyShopItemWithCoin(itemName, price));
    public void buySharkWithGem(SharkType sharkType, int gemAmount) => Tell(t => t.buySharkWithGem(sharkType, gemAmount));
    public void buySharkWithCoin(SharkType sharkType, int coinAmount) => Tell(t => t.buySharkWithCoin(sharkType, coinAmount));
    public void buySharkAttribute(SharkType shark, string attribute, int coins) =>
        Tell(t => t.buySharkAttribute(shark, attribute, coins));
    public void beginGameLevel(SharkType shark) => Tell(t => t.beginGameLevel(shark));
    public void collectedCoin(int coins, string source) => Tell(t => t.collectedCoin(coins, source));
    public void collectedGem(int gems, string source) => Tell(t => t.collectedGem(gems, source));
    public void specialLabUnlocked() => Tell(t => t.specialLabUnlocked());
    public void survey() => Tell(t => t.survey());
    public void BBS() => Tell(t => t.BBS());
    public void megaTicket() => Tell(t => t.megaTicket());
    public void IASPPurchase(string AnalyticsName) => Tell(t => t.IASPPurchase(AnalyticsName));
    public void findTreasure() => Tell(t => t.findTreasure());
    public void purchasedRandomPack(string analytics, int gems) => Tell(t => t.purchasedRandomPack(analytics, gems));
    /// <summary>
    /// The code is passed bare. The trackers put "duihuan" before it, so "AB12" is counted as
    /// "duihuanAB12".
    /// </summary>
    public void redeem(string code) => Tell(t => t.redeem(code));
    public void pvpMatchMakingSuccess() => Tell(t => t.pvpMatchMakingSuccess());
    /// <summary>
    /// An amount of 0 is passed on here, whereas earnPoint drops it.
    /// </summary>
    public void spendPoint(int point, string virtualGood, string purchaseFlag) =>
        Tell(t => t.spendPoint(point, virtualGood, purchaseFlag));
    /// <summary>
    /// The main menu passes the name of the shark in the middle of its carousel, not the name of a
    /// menu.
    /// </summary>
    public void entrancePointShop(string from) => Tell(t => t.entrancePointShop(from));
    public void clickBuyPointShopItem(string item) => Tell(t => t.clickBuyPointShopItem(item));
    public void clickWantPoint(string from) => Tell(t => t.clickWantPoint(from));
    public void entrancePVP(string from) => Tell(t => t.entrancePVP(from));
    public void playerInfo(string channelName, int playerAge) => Tell(t => t.playerInfo(channelName, playerAge));
    public void iapLimit(string productAnalyticsName, int price, string reason) =>
        Tell(t => t.iapLimit(productAnalyticsName, price, reason));
    public void timeLimited(string reasonLimited) => Tell(t => t.timeLimited(reasonLimited));
    public void kitOfflineExit() => Tell(t => t.kitOfflineExit());
    public void kitOfflineRetry() => Tell(t => t.kitOfflineRetry());
    public void dailyMissionClick() => Tell(t => t.dailyMissionClick());
    public void dailyMissionOffline() => Tell(t => t.dailyMissionOffline());
    /// <summary>
    /// Takes the bare id of the mission; QZMTrackerVYN adds "DT_" itself, so a caller that added it
    /// would double the prefix.
    /// </summary>
    public void dailyMissionCompleted(string dmid) => Tell(t => t.dailyMissionCompleted(dmid));
    public void guestClick() => Tell(t => t.guestClick());
    public void guestStart(int duration) => Tell(t => t.guestStart(duration));
    public void guestEnd(int duration) => Tell(t => t.guestEnd(duration));
    /// <summary>
    /// The enum is handed over as it is, and turning it into text is left to the tracker.
    /// </summary>
    public void sharkObtained(SharkType sharkType, string source) => Tell(t => t.sharkObtained(sharkType, source));
    public void crossPromotionOpen() => Tell(t => t.crossPromotionOpen());
    public void crossPromotionInstall() => Tell(t => t.crossPromotionInstall());
    public void crossPromotionClaim() => Tell(t => t.crossPromotionClaim());
    public void crossPromotionRun() => Tell(t => t.crossPromotionRun());
}
