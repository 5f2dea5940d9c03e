/// <summary>Events of the store and the shop.</summary>
public sealed partial class ZELKAnalyticsVYN
{
    // ---- money

    public override void ReportCoinsPurchased(string? package_name, int coins, int dollarPrice, string? spenderType,
        int purchaseNum, int coinBalance, int gemBalance, string? transactionID) =>
        ReportPurchase("Coins", coins, package_name, dollarPrice, spenderType, purchaseNum, coinBalance, gemBalance, transactionID);

    /// <summary>
    /// Differs from the coin report only in the label and in what the amount counts: 500 gems
    /// become CurrencyIssued "Gems" with Amount 500.
    /// </summary>
    public override void ReportGemsPurchased(string? package_name, int gems, int dollarPrice, string? spenderType,
        int purchaseNum, int coinBalance, int gemBalance, string? transactionID) =>
        ReportPurchase("Gems", gems, package_name, dollarPrice, spenderType, purchaseNum, coinBalance, gemBalance, transactionID);

    /// <summary>
    /// Shared by both currencies so that their events keep the same keys. The result is fixed to
    /// "Succeeded", so call it only once a purchase has gone through. The balances are the
    /// caller's, and the caller decides whether they already include the purchase.
    /// </summary>
    private void ReportPurchase(string currency, int amount, string? package, int dollarPrice, string? spenderType,
        int purchaseNum, int coinBalance, int gemBalance, string? transactionID) => Report("Monetisation.IAP.PurchasedIAP", () => new()
        {
            ["SpenderType"] = spenderType,
            ["IAPResult"] = "Succeeded",
            ["IAP"] = package,
            ["DollarPrice"] = dollarPrice,
            ["PurchaseNumber"] = purchaseNum,
            ["CurrencyIssued"] = currency,
            ["Amount"] = amount,
            ["CoinsBalance"] = coinBalance,
            ["GemsBalance"] = gemBalance,
            ["TransactionID"] = transactionID,
        });

    /// <summary>
    /// One event serves every stage of the funnel, told apart by action. The keys are sent exactly
    /// as spelt, so renaming one starts a new column for whoever reads the events.
    /// </summary>
    public override void ReportTopUpFunnel(string? action, string? origin, int attent, string? recommendedIAP,
        string? purchasedIAP) => Report("player.topUpFunnel", () => new()
        {
            ["action"] = action,
            ["origin"] = origin,
            ["attent"] = attent,
            ["recommented_itemID"] = recommendedIAP,
            ["purchased_itemID"] = purchasedIAP,
        });

    /// <summary>
    /// The event name says click whatever happened; what the player did is in ActionName. The
    /// product id travels as AnalyticsName.
    /// </summary>
    public override void ReportIAPPackAction(string? action, string? iapProductID) =>
        Report("monetisation.iappack.click", () => new()
        {
            ["Context"] = "Shop",
            ["AnalyticsName"] = iapProductID,
            ["ActionName"] = action,
        });

    /// <summary>
    /// The parameter upsellResult is sent as UpsellAction, while bankAction and bankResult keep
    /// their names; mind this when matching a call to its event.
    /// </summary>
    public override void ReportUpsellIAPResult(string? shark, string? channel, string? currencyType, string? upsellResult,
        string? bankAction, string? bankResult) => Report("Monetisation.Upsell.UpsellFunnel", () => new()
        {
            ["Shark"] = shark,
            ["Channel"] = channel,
            ["Currency"] = currencyType,
            ["UpsellAction"] = upsellResult,
            ["BankAction"] = bankAction,
            ["BankResult"] = bankResult,
        });

    /// <summary>
    /// The start time is cut to whole seconds, 12.9 becoming 12, and is read now, so waiting in the
    /// queue does not shift it. Retry and origin are what link this event to its result.
    /// </summary>
    public override void ReportIAPTaskStart(int retry, string? origin) => Report("Tech.IapTask.Start", () => new()
    {
        ["retry"] = retry,
        ["origin"] = origin,
        ["secondsSinceStartup"] = (int)Clock.SinceStart,
    });

    /// <summary>
    /// Holds two different times: secondsSinceStartup is read here, at the result, while
    /// secondsElapsed is the caller's own measure of the task. Pass the same retry and origin as at
    /// the start, or the pair cannot be matched.
    /// </summary>
    public override void ReportIAPTaskResult(int retry, string? origin, int secondsElapsed, string? result,
        string? errorMessage) => Report("Tech.IapTask.Result", () => new()
        {
            ["retry"] = retry,
            ["origin"] = origin,
            ["secondsSinceStartup"] = (int)Clock.SinceStart,
            ["result"] = result,
            ["errorMessage"] = errorMessage,
            ["secondsElapsed"] = secondsElapsed,
        });

    // ---- shelves and items

    public override void ReportIAPStoreEntry(string? origin, string? tabName) =>
        Report("General.IapStoreEntry", () => new() { ["origin"] = origin, ["tab"] = tabName });

    /// <summary>
    /// An empty or missing sourceKey or productId is replaced by itemType, so an item of type
    /// "gems" without a product id is sent with itemID "gems"; if itemType is missing too, the
    /// value stays missing. The entrance id joins the profile id and the count, "abc" and 3 giving
    /// "abc_3", so actions of one visit share it only while the caller passes the same count.
    /// Balances are read live here, unlike those in the purchase events.
    /// </summary>
    public override void ReportIAPStoreProductAction(string? action, string? itemType, string? section, int position,
        string? productId, string? sourceKey, string? origin, int opennedCount) => Report("General.IapStore.Product", () => new()
        {
            ["action"] = action,
            ["itemType"] = itemType,
            ["section"] = section,
            ["position"] = position,
            ["sourceKey"] = Or(sourceKey, itemType),
            ["itemID"] = Or(productId, itemType),
            ["shopEntrance_ID"] = $"{VYNManager.VYNProfileID}_{Digits(opennedCount)}",
            ["origin"] = origin,
            ["GemsBalance"] = Sharks.PremiumCurrency,
            ["CoinsBalance"] = Sharks.Currency,
            ["MaxSharkProgression"] = MaxProgression,
        });

    /// <summary>
    /// The entry counter is kept by the caller, and pos is sent under the longer key position.
    /// </summary>
    public override void ReportItemsShopEntry(int entryCounter, string? shark, int pos, string? itemName, string? currency,
        int amount) => Report("General.ItemShopEntry", () => new()
        {
            ["entryCounter"] = entryCounter,
            ["shark"] = shark,
            ["position"] = pos,
            ["virtualGood"] = itemName,
            ["currency"] = currency,
            ["amount"] = amount,
        });

    public override void ReportConsumableUsed(string? item_name) =>
        Report("Economies.VirtualGoods.UsedItem", () => new() { ["Item"] = item_name });

    public override void ReportViewedItemPreview(string? itemName, string? outcome, bool completedVideo, bool boughtItem,
        int timesViewed) => Report("Economies.VirtualGoods.ViewedItemPreview", () => new()
        {
            ["Item"] = itemName,
            ["VideoOutcome"] = outcome,
            ["ItemBought"] = boughtItem,
            ["TimesViewed"] = timesViewed,
        });

    /// <summary>
    /// The discount goes out under Sales and the player's choice under Result; Outcome is sent
    /// empty for every popup.
    /// </summary>
    public override void ReportViewedItemPopUp(string? itemName, string? popupAction, int priceDiscount) =>
        Report("Economies.VirtualGoods.ViewedItem", () => new()
        {
            ["Item"] = itemName,
            ["Result"] = popupAction,
            ["Sales"] = priceDiscount,
            ["Outcome"] = "",
        });

    // ---- sharks and the exchange

    public override void ReportBuySharkPopup(string? sharkType, string? entryCurrency, int coinsBalance, int gemsBalance,
        int sharkprice, string? checkboxState, string? action, bool discountActive) =>
        Report("General.SharkConfirmationPopUp", () => new()
        {
            ["shark"] = sharkType,
            ["entryCurrency"] = entryCurrency,
            ["coinsBalance"] = coinsBalance,
            ["gemsBalance"] = gemsBalance,
            ["sharkPrice"] = sharkprice,
            ["checkBoxState"] = checkboxState,
            ["action"] = action,
            ["discountActive"] = discountActive,
            ["MaxSharkProgression"] = MaxProgression,
        });

    /// <summary>
    /// The shark named under lastSharkOwned is the highest one owned, not the one bought most
    /// recently. It is read from the live stats at the call, while both quantities come from the
    /// caller.
    /// </summary>
    public override void ReportGemsExchangeCoins(string? spendCurrency, string? receiveCurrency, int spendQuantity,
        int receiveQuantiy) => Report("general.currencyExchange", () => new()
        {
            ["spendCurrency"] = spendCurrency,
            ["receiveCurrency"] = receiveCurrency,
            ["spendQuantity"] = spendQuantity,
            ["receiveQuantity"] = receiveQuantiy,
            ["lastSharkOwned"] = Sharks.GetHighestOwnedShark().ToString(),
            ["MaxSharkProgression"] = MaxProgression,
        });

    public override void ReportSharkDiscountRedirection(string? shark, string? placement) =>
        Report("gameplay.SharkDiscountRedirection", () => new()
        {
            ["shark"] = shark,
            ["placement"] = placement,
            ["MaxSharkProgression"] = MaxProgression,
        });

    /// <summary>
    /// The guard here is not a repeat of the one inside Report. Digits(MaxProgression) is an
    /// argument, worked out before the inner method starts, so without this guard a failure there
    /// would reach the game. A failure inside the map is caught further in and logged once.
    /// </summary>
    public override void ReportSharkDiscountPopup(string? action, string? shark, string? currencyWithDiscount,
        int percentageDiscounted, int priceDiscounted, string? placement) => Guard(DiscountPopup, () =>
        ReportSharkDiscountPopupZELK(action, shark, currencyWithDiscount, percentageDiscounted, priceDiscounted, placement,
            "Placement", Digits(MaxProgression)));

    /// <summary>
    /// The caller chooses the key for the placement, and the same value is also sent as zone: from
    /// the hook above, a placement "shop" fills both Placement and zone. Choose a key that the map
    /// does not use already, or two entries compete for one name. playerProgress is the caller's
    /// text, while MaxSharkProgression is read here as a number, so a progression of 12 arrives
    /// from that hook as "12" and as 12.
    /// </summary>
    public void ReportSharkDiscountPopupZELK(string? action, string? shark, string? currencyWithDiscount, int percentageDiscounted,
        int priceDiscounted, string? placement, string keyPlacement, string playerProgress) => Report(DiscountPopup, () => new()
        {
            ["action"] = action,
            ["shark"] = shark,
            ["coinsBalance"] = Sharks.Currency,
            ["gemsBalance"] = Sharks.PremiumCurrency,
            ["currencyWithDiscount"] = currencyWithDiscount,
            ["percentageDiscounted"] = percentageDiscounted,
            ["priceDiscounted"] = priceDiscounted,
            [keyPlacement] = placement,
            ["playerProgress"] = playerProgress,
            ["MaxSharkProgression"] = MaxProgression,
            ["zone"] = placement,
        });
}
