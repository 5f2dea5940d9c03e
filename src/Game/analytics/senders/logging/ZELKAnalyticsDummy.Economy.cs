public partial class ZELKAnalyticsDummy
{
    /// <summary>
    /// Values are handed to Note in the order of the parameters, as in the other overrides here.
    /// level and coins are both ints, so a swap would go unnoticed.
    /// </summary>
    public override void ReportBoughtAttribute(string? shark, string? attribute, int level, int coins,
        string? PostPurchaseFlag) => Note(shark, attribute, level, coins, PostPurchaseFlag);

    public override void ReportBoughtItemByName(string? name, string? spenderType, string? PostPurchaseFlag) =>
        Note(name, spenderType, PostPurchaseFlag);

    public override void ReportBoughtItemWithCoins(string? item_type, string? item_name, int coins, string? PostPurchaseFlag) =>
        Note(item_type, item_name, coins, PostPurchaseFlag);

    /// <summary>
    /// The values have the same types and order as in ReportBoughtItemWithCoins; the currency is
    /// not among them, so only the hook tells gems from coins.
    /// </summary>
    public override void ReportBoughtItemWithGems(string? item_type, string? item_name, int gems, string? PostPurchaseFlag) =>
        Note(item_type, item_name, gems, PostPurchaseFlag);

    /// <summary>
    /// No amount is passed, so the values are one fewer than for coins or gems.
    /// </summary>
    public override void ReportBoughtItemWithVideoView(string? item_type, string? item_name, string? PostPurchaseFlag) =>
        Note(item_type, item_name, PostPurchaseFlag);

    /// <summary>
    /// The price comes second and the percentage fourth, with the post-purchase flag between them.
    /// discountEventId may be null.
    /// </summary>
    public override void ReportBoughtSharkWithCoins(string? shark, int coins, string? PostPurchaseFlag, int percentageDiscounted,
        string? discountEventId) => Note(shark, coins, PostPurchaseFlag, percentageDiscounted, discountEventId);

    public override void ReportBoughtSharkWithGems(string? shark, int gems, string? PostPurchaseFlag, int percentageDiscounted,
        string? discountEventId) => Note(shark, gems, PostPurchaseFlag, percentageDiscounted, discountEventId);

    /// <summary>
    /// Five of the eight values are ints, so their place alone tells the amount, price, purchase
    /// number and balances apart.
    /// </summary>
    public override void ReportCoinsPurchased(string? package_name, int coins, int dollarPrice, string? spenderType,
        int purchaseNum, int coinBalance, int gemBalance, string? transactionID) =>
        Note(package_name, coins, dollarPrice, spenderType, purchaseNum, coinBalance, gemBalance, transactionID);

    public override void ReportConsumePurchaseSuccessful(string? productID, string? orderNo, string? country, string? device,
        string? OSVersion, string? googlePlayVer) => Note(productID, orderNo, country, device, OSVersion, googlePlayVer);

    /// <summary>
    /// The reason goes in third place, so country moves from third, where
    /// ReportConsumePurchaseSuccessful has it, to fourth.
    /// </summary>
    public override void ReportConsumePurchaseFailed(string? productID, string? orderNo, string? reason, string? country,
        string? device, string? OSVersion, string? googlePlayVer) =>
        Note(productID, orderNo, reason, country, device, OSVersion, googlePlayVer);

    /// <summary>
    /// Hands over the same seven values as ReportConsumePurchaseFailed; nothing in them marks the
    /// developer error.
    /// </summary>
    public override void ReportConsumePurchaseFailedDevError(string? productID, string? orderNo, string? reason, string? country,
        string? device, string? OSVersion, string? googlePlayVer) =>
        Note(productID, orderNo, reason, country, device, OSVersion, googlePlayVer);

    /// <summary>
    /// coins and purchaseNum are text here but ints in ReportCoinsPurchased, and neither balances
    /// nor a transaction are passed.
    /// </summary>
    public override void ReportFirstPurchaseCoins(string? package_name, string? coins, int dollarPrice, string? spenderType,
        string? purchaseNum) => Note(package_name, coins, dollarPrice, spenderType, purchaseNum);

    public override void ReportFirstPurchaseGems(string? package_name, string? gems, int dollarPrice, string? spenderType,
        string? purchaseNum) => Note(package_name, gems, dollarPrice, spenderType, purchaseNum);

    /// <summary>
    /// The coin balance still precedes the gem balance, although it is gems that were bought.
    /// </summary>
    public override void ReportGemsPurchased(string? package_name, int gems, int dollarPrice, string? spenderType,
        int purchaseNum, int coinBalance, int gemBalance, string? transactionID) =>
        Note(package_name, gems, dollarPrice, spenderType, purchaseNum, coinBalance, gemBalance, transactionID);

    /// <summary>
    /// isPremiumCurrency is what tells which currency amount counts; both balances follow, coins
    /// first.
    /// </summary>
    public override void ReportCurrencyCollected(string? source, bool isPremiumCurrency, int amount, int coinBalance,
        int gemBalance) => Note(source, isPremiumCurrency, amount, coinBalance, gemBalance);

    public override void ReportGiftedItem(string? itemName, string? source) => Note(itemName, source);

    public override void ReportGiftedShark(string? shark, string? source) => Note(shark, source);

    /// <summary>
    /// No product is passed, so this result cannot be tied to a purchase by its value alone, unlike
    /// ReportIAPResult, which leads with the package.
    /// </summary>
    public override void ReportIAPConsumptionResult(string? result) => Note(result);

    /// <summary>
    /// The exception arrives as text, so its type and stack are there only if the caller wrote them
    /// in.
    /// </summary>
    public override void ReportIAPException(string? method, string? exception) => Note(method, exception);

    public override void ReportIAPResult(string? package, string? result) => Note(package, result);

    /// <summary>
    /// Notes the name it is given, whereas ZELKAnalyticsAppsFlyer ignores it and reads the unlocked
    /// sharks from the game's state.
    /// </summary>
    public override void ReportSharkUnlocked(string? sharkName) => Note(sharkName);

    /// <summary>
    /// Four values and then their four totals follow the shark in the same order, score, time,
    /// coins, gems, so each total stands four places after its own value.
    /// </summary>
    public override void ReportSharkTotals(string? shark, int score, int time, int coins, int gems, int scoreTotal, int timeTotal,
        int coinsTotal, int gemsTotal) => Note(shark, score, time, coins, gems, scoreTotal, timeTotal, coinsTotal, gemsTotal);

    public override void ReportUpsell(string? upsellPrefix, string? upsellSuffix) => Note(upsellPrefix, upsellSuffix);

    /// <summary>
    /// The amount is text here, unlike the int in ReportBoughtItemWithCoins.
    /// </summary>
    public override void ReportUpsellWithCoins(string? upsellPrefix, string? upsellSuffix, string? item, string? coins) =>
        Note(upsellPrefix, upsellSuffix, item, coins);

    public override void ReportUpsellWithGems(string? upsellPrefix, string? upsellSuffix, string? item, string? gems) =>
        Note(upsellPrefix, upsellSuffix, item, gems);

    /// <summary>
    /// All six are nullable strings, so the compiler cannot help with their order: the upsell's
    /// result comes before the bank's action and result.
    /// </summary>
    public override void ReportUpsellIAPResult(string? shark, string? channel, string? currencyType, string? upsellResult,
        string? bankAction, string? bankResult) => Note(shark, channel, currencyType, upsellResult, bankAction, bankResult);

    /// <summary>
    /// Extends the values of ReportUpsellWithGems by two at the end; multiplayer is text, not a
    /// bool.
    /// </summary>
    public override void ReportUpsellWithGemsMultiplayer(string? upsellPrefix, string? upsellSuffix, string? item, string? gems,
        string? spenderType, string? multiplayer) => Note(upsellPrefix, upsellSuffix, item, gems, spenderType, multiplayer);

    /// <summary>
    /// The two bools are independent: a video can be completed without the item being bought.
    /// </summary>
    public override void ReportViewedItemPreview(string? itemName, string? outcome, bool completedVideo, bool boughtItem,
        int timesViewed) => Note(itemName, outcome, completedVideo, boughtItem, timesViewed);

    public override void ReportViewedItemPopUp(string? itemName, string? popupAction, int priceDiscount) =>
        Note(itemName, popupAction, priceDiscount);

    public override void ReportIAPPackAction(string? action, string? iapProductID) => Note(action, iapProductID);

    /// <summary>
    /// The initial value comes before the final one, and numberOfJumps is passed as given rather
    /// than worked out from them.
    /// </summary>
    public override void ReportSharkProgressionJump(int initialValue, int finalValue, int numberOfJumps) =>
        Note(initialValue, finalValue, numberOfJumps);

    public override void ReportIAPStoreEntry(string? origin, string? tabName) => Note(origin, tabName);

    /// <summary>
    /// The three ints are spread out: the entry count first, the position third and the amount
    /// last.
    /// </summary>
    public override void ReportItemsShopEntry(int entryCounter, string? shark, int pos, string? itemName, string? currency,
        int amount) => Note(entryCounter, shark, pos, itemName, currency, amount);

    /// <summary>
    /// day, overallDay and cycleLength are neighbouring ints, so check their order whenever a
    /// caller changes.
    /// </summary>
    public override void ReportDailyRewardCollected(string? rewardsCycle, int day, int overallDay, int cycleLength,
        string? currenty, int amount, string? origin) =>
        Note(rewardsCycle, day, overallDay, cycleLength, currenty, amount, origin);

    /// <summary>
    /// position and opennedCount are the numbers among eight values; the rest is text and may be
    /// null.
    /// </summary>
    public override void ReportIAPStoreProductAction(string? action, string? itemType, string? section, int position,
        string? productId, string? sourceKey, string? origin, int opennedCount) =>
        Note(action, itemType, section, position, productId, sourceKey, origin, opennedCount);

    public override void ReportIAPTaskStart(int retry, string? origin) => Note(retry, origin);

    /// <summary>
    /// retry and origin lead here as in ReportIAPTaskStart, which lets a result be matched with its
    /// start. errorMessage may be null.
    /// </summary>
    public override void ReportIAPTaskResult(int retry, string? origin, int secondsElapsed, string? result,
        string? errorMessage) => Note(retry, origin, secondsElapsed, result, errorMessage);

    public override void ReportTopUpFunnel(string? action, string? origin, int attent, string? recommendedIAP,
        string? purchasedIAP) => Note(action, origin, attent, recommendedIAP, purchasedIAP);

    /// <summary>
    /// Both balances precede the price, so the three ints read coins, gems, price.
    /// </summary>
    public override void ReportBuySharkPopup(string? sharkType, string? entryCurrency, int coinsBalance, int gemsBalance,
        int sharkprice, string? checkboxState, string? action, bool discountActive) =>
        Note(sharkType, entryCurrency, coinsBalance, gemsBalance, sharkprice, checkboxState, action, discountActive);

    /// <summary>
    /// Spending comes before receiving in both pairs, first the currencies and then the quantities,
    /// so the first quantity belongs to the first currency.
    /// </summary>
    public override void ReportGemsExchangeCoins(string? spendCurrency, string? receiveCurrency, int spendQuantity,
        int receiveQuantiy) => Note(spendCurrency, receiveCurrency, spendQuantity, receiveQuantiy);

    public override void ReportIncomingReward(string? rewardCode, string? rewardSku, int rewardAmount) =>
        Note(rewardCode, rewardSku, rewardAmount);
}
