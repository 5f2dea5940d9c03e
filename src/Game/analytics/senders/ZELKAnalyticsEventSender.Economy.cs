/// <summary>Coins, gems and money: where they come from and what they buy.</summary>
public abstract partial class ZELKAnalyticsEventSender
{
    /// <summary>
    /// Like the other hooks here it does nothing by itself: a sender overrides those it wants, and
    /// a report it leaves alone passes without effect. A new hook should have an empty body too, or
    /// every sender would need a change.
    /// </summary>
    public virtual void ReportBoughtAttribute(string? shark, string? attribute, int level, int coins, string? PostPurchaseFlag)
    { }
    public virtual void ReportBoughtItemByName(string? name, string? spenderType, string? PostPurchaseFlag) { }
    public virtual void ReportBoughtItemWithCoins(string? item_type, string? item_name, int coins, string? PostPurchaseFlag) { }
    public virtual void ReportBoughtItemWithGems(string? item_type, string? item_name, int gems, string? PostPurchaseFlag) { }
    public virtual void ReportBoughtItemWithVideoView(string? item_type, string? item_name, string? PostPurchaseFlag) { }
    public virtual void ReportBoughtSharkWithCoins(string? shark, int coins, string? PostPurchaseFlag, int percentageDiscounted, string? discountEventId)
    { }
    public virtual void ReportBoughtSharkWithGems(string? shark, int gems, string? PostPurchaseFlag, int percentageDiscounted, string? discountEventId)
    { }
    public virtual void ReportRerollPinataWithGems(int gems) { }
    public virtual void ReportCoinsCollectedRAW(string? shark, int coins, string? multiplayer, string? source, int coinBalance, int gemBalance)
    { }
    public virtual void ReportCoinsPurchased(string? package_name, int coins, int dollarPrice, string? spenderType,
        int purchaseNum, int coinBalance, int gemBalance, string? transactionID)
    { }
    public virtual void ReportConsumePurchaseSuccessful(string? productID, string? orderNo, string? country, string? device,
        string? OSVersion, string? googlePlayVer)
    { }
    public virtual void ReportConsumePurchaseFailed(string? productID, string? orderNo, string? reason, string? country,
        string? device, string? OSVersion, string? googlePlayVer)
    { }
    public virtual void ReportConsumePurchaseFailedDevError(string? productID, string? orderNo, string? reason, string? country,
        string? device, string? OSVersion, string? googlePlayVer)
    { }
    public virtual void ReportFirstPurchaseCoins(string? package_name, string? coins, int dollarPrice, string? spenderType, string? purchaseNum)
    { }
    public virtual void ReportFirstPurchaseGems(string? package_name, string? gems, int dollarPrice, string? spenderType, string? purchaseNum)
    { }
    public virtual void ReportGemsPurchased(string? package_name, int gems, int dollarPrice, string? spenderType, int purchaseNum,
        int coinBalance, int gemBalance, string? transactionID)
    { }
    public virtual void ReportCurrencyCollected(string? source, bool isPremiumCurrency, int amount, int coinBalance, int gemBalance)
    { }
    /// <summary>
    /// The source is the name of a FreeItemSource value.
    /// </summary>
    public virtual void ReportGiftedItem(string? itemName, string? source) { }
    public virtual void ReportGiftedShark(string? shark, string? source) { }
    public virtual void ReportIAPPurchased(string? transactionId, string? productIdentifier, string? currentyCode, float price)
    { }
    public virtual void ReportIAPConsumptionResult(string? result) { }
    public virtual void ReportIAPException(string? method, string? exception) { }
    public virtual void ReportIAPResult(string? package, string? result) { }
    /// <summary>
    /// Gets the SharkType name, which need not equal the name that other hooks get for the selected
    /// shark.
    /// </summary>
    public virtual void ReportSharkUnlocked(string? sharkName) { }
    public virtual void ReportSharkTotals(string? shark, int score, int time, int coins, int gems, int scoreTotal, int timeTotal,
        int coinsTotal, int gemsTotal)
    { }
    /// <summary>
    /// Comes only at the start of an unprompted way to the shop, with "UpsellUnprompted" and
    /// "Begin". Its later steps arrive through the coins or the gems hook, with the item "Unknown"
    /// and the price "0".
    /// </summary>
    public virtual void ReportUpsell(string? upsellPrefix, string? upsellSuffix) { }
    /// <summary>
    /// The suffix is "Begin", the action as given, or a text starting with "Bank" or
    /// "BankPurchase". The price comes as plain digits, the same in every language.
    /// </summary>
    public virtual void ReportUpsellWithCoins(string? upsellPrefix, string? upsellSuffix, string? item, string? coins) { }
    /// <summary>
    /// Used for each step after the beginning whose coin price is -1. If no way was begun, the gems
    /// are "-1" and the prefix and the item "UNDEFINED".
    /// </summary>
    public virtual void ReportUpsellWithGems(string? upsellPrefix, string? upsellSuffix, string? item, string? gems) { }
    /// <summary>
    /// Follows the coins or gems hook for the same step and the same sender, but not at the
    /// beginning. The bank result is empty except after a purchase attempt, and an action not yet
    /// taken is empty too.
    /// </summary>
    public virtual void ReportUpsellIAPResult(string? shark, string? channel, string? currencyType, string? upsellResult,
        string? bankAction, string? bankResult)
    { }
    /// <summary>
    /// Only the beginning of a save-me offer comes here, with multiplayer as "True" or "False". A
    /// sender that follows the whole way must override ReportUpsellWithGems as well.
    /// </summary>
    public virtual void ReportUpsellWithGemsMultiplayer(string? upsellPrefix, string? upsellSuffix, string? item, string? gems,
        string? spenderType, string? multiplayer)
    { }
    public virtual void ReportViewedItemPreview(string? itemName, string? outcome, bool completedVideo, bool boughtItem, int timesViewed)
    { }
    public virtual void ReportViewedItemPopUp(string? itemName, string? popupAction, int priceDiscount) { }
    /// <summary>
    /// The action is "Clicked" or "Purchased", from EIAPPackAction.
    /// </summary>
    public virtual void ReportIAPPackAction(string? action, string? iapProductID) { }
    public virtual void ReportSharkProgressionJump(int initialValue, int finalValue, int numberOfJumps) { }
    public virtual void ReportIAPStoreEntry(string? origin, string? tabName) { }
    /// <summary>
    /// Comes once for each item, and the items of one list share the entry counter. Positions count
    /// from 1 in the full list, and an item the shop does not know is left out: with the second of
    /// three unknown, 1 and 3 arrive. A gem price of at least 1 goes before a coin price; with
    /// neither, the currency is "other" and the amount 0.
    /// </summary>
    public virtual void ReportItemsShopEntry(int entryCounter, string? shark, int pos, string? itemName, string? currency, int amount)
    { }
    public virtual void ReportDailyRewardCollected(string? rewardsCycle, int day, int overallDay, int cycleLength,
        string? currenty, int amount, string? origin)
    { }
    /// <summary>
    /// itemType is the name of the store key without the extra key. The productId and the sourceKey
    /// may both be null, so an override must cope with that.
    /// </summary>
    public virtual void ReportIAPStoreProductAction(string? action, string? itemType, string? section, int position,
        string? productId, string? sourceKey, string? origin, int opennedCount)
    { }
    /// <summary>
    /// The number starts at 0 and rises with each task, whatever its origin, and comes back in
    /// ReportIAPTaskResult. An exception thrown here is logged and does not stop the store, but the
    /// senders after this one miss the report.
    /// </summary>
    public virtual void ReportIAPTaskStart(int retry, string? origin) { }
    /// <summary>
    /// The seconds are whole and cut off, so 3.9 gives 3. They are -1 when no start is known for
    /// the number, as when a result comes again after every sender took it. If a sender threw, the
    /// start is kept and a repeated result still has its time. Without an error message the text is
    /// "no-msg".
    /// </summary>
    public virtual void ReportIAPTaskResult(int retry, string? origin, int secondsElapsed, string? result, string? errorMessage)
    { }
    /// <summary>
    /// The action has its step in front, as in "4-StorePopup_purchased". attent is 1 after a fresh
    /// start and one more for each further start without a reset. Nothing comes while the top-up
    /// popup is switched off.
    /// </summary>
    public virtual void ReportTopUpFunnel(string? action, string? origin, int attent, string? recommendedIAP, string? purchasedIAP)
    { }
    public virtual void ReportBuySharkPopup(string? sharkType, string? entryCurrency, int coinsBalance, int gemsBalance,
        int sharkprice, string? checkboxState, string? action, bool discountActive)
    { }
    public virtual void ReportGemsExchangeCoins(string? spendCurrency, string? receiveCurrency, int spendQuantity, int receiveQuantiy)
    { }
    public virtual void ReportIncomingReward(string? rewardCode, string? rewardSku, int rewardAmount) { }
    public virtual void ReportCurrencyCollectedWithHonor(string? source, bool isPremiumCurrency, int amount, int coinBalance, int gemBalance)
    { }
    public virtual void ReportCurrencyCollectedWithStrSource(string? source, string? currency, int amount, int coinBalance, int gemBalance)
    { }
    public virtual void ReportCurrenciesSinkWithStrSource(string? sink, string? currency, int amount) { }
}
