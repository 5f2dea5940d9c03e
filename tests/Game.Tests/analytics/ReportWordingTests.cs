/*
 * Checks reports whose values are worked out, looked up or remembered before a sender hears them.
 * One test walks through a table that pairs each report call with the exact text expected from it,
 * and the table shares the static state of the analytics from entry to entry. Its order is
 * therefore part of the test, and an entry moved or removed can change what later ones say. A
 * second test covers how video ads get their labels and how they are counted. Balances of 700
 * coins and 9 gems and the reef shark are the starting point.
 */
using static ZELKAnalytics;
using Currency = CurrencyManager.ECurrencyType;

namespace SharkTide.GameTests;

/// <summary>Reports that work something out before senders hear it.</summary>
public sealed class ReportWordingTests : ReportingGame
{
    /// <summary>
    /// The float nearest to 0.53 lies slightly below it, so a hundred times that is just under 53,
    /// and cutting it to a whole percentage gives the 52 seen in the reports. The coin price of 376
    /// is handed on as it stands, while the gem popup shows 60.
    /// </summary>
    private static SharkDiscountsManager.SharkDiscount Discount =>
        new() { sharkType = SharkType.mako, eventID = "sale", coinsDiscount = 0.53f, coinsWithDiscount = 376 };

    /// <summary>In this order, since some remember what came before.</summary>
    private static (Action Report, string Heard)[] Story =>
    [
        (static () => ReportBoughtItemByName("Shark Cage XL"), "ReportBoughtItemByName(shark_cage_xl, Krill, False)"),
        (static () => ReportBoughtSharkWithCoins(SharkType.mako, 376, Discount),
            "ReportBoughtSharkWithCoins(Mako, 376, False, 52, sale) ReportSharkTotals(Mako, 0, 0, 0, 0, 0, 0, 0, 0)"),
        (static () => ReportBuySharkPopup(SharkType.mako, Discount, Currency.Coins, "View"),
            "ReportBuySharkPopup(mako, Coins, 700, 9, 376, OFF, View, True)"),
        (static () => ReportBuySharkPopup(SharkType.mako, Discount, Currency.Gems, "View"),
            "ReportBuySharkPopup(mako, Gems, 700, 9, 60, OFF, View, True)"),
        (static () => ReportSharkDiscountPopup(ESharkDiscountPopupAction.Click, false, Discount, ESharkDiscountPopupPlacement.GifBox),
            "ReportSharkDiscountPopup(Click, mako, coins, 52, 376, GifBox)"),
        (static () => ReportSharkDiscountRedirection(SharkType.mako, ESharkDiscountRedirection.ShopButton, default),
            "ReportSharkDiscountRedirection(mako, ShopButton)"),
        (static () => ReportSharkDiscountRedirection(SharkType.mako, default, ESharkDiscountPopupPlacement.GifBox),
            "ReportSharkDiscountRedirection(mako, SharkDiscountPopup_GifBox)"),

        (static () => ReportUpsellAction("TopUp"), "ReportUpsellWithGems(UNDEFINED, TopUp, UNDEFINED, -1) "
            + "ReportUpsellIAPResult(Reef, UNDEFINED, Gems, TopUp, UNDEFINED, )"),
        (static () => ReportUpsellAttributeBegin("Bite", 500), "ReportUpsellWithCoins(UpsellAttribute, Begin, Bite, 500)"),
        (static () => ReportBankAction("Purchase"), "ReportUpsellWithCoins(UpsellAttribute, BankPurchase, Bite, 500) "
            + "ReportUpsellIAPResult(Reef, Attribute, Coins, , Purchase, )"),
        (static () => ReportBankPurchaseResult("Fail"), "ReportUpsellWithCoins(UpsellAttribute, BankPurchaseFail, Bite, 500) "
            + "ReportUpsellIAPResult(Reef, Attribute, Coins, , Purchase, Fail)"),

        (static () => ReportCoinsCollected(5, false, CURRENCY_SOURCES.Video),
            "ReportCurrencyCollected(Video, False, 5, 700, 9) ReportCoinsCollectedRAW(Reef, 5, False, Video, 700, 9)"),
        (static () => ReportGemsCollectedWithStrSource(5, "radio"),
            "ReportCurrencyCollectedWithStrSource(radio, Gems, 5, 700, 9)"),
        (static () => ReportSinkWithStrSource(-3, "Film", "camera"), "ReportCurrenciesSinkWithStrSource(camera, Film, -3)"),
        (static () => ReportAreaPortalEntered("Arctic"), "ReportAreaPortalEntered(Arctic, -1, 1)"),
        (static () => ReportMiscInfo(EMiscInfoKey.InstallerPackageName, null), "ReportMiscInfo(InstallerPackageName, isNull)"),
        (static () => ReportVideoViewSuccess("Duduvirada", "none", "Coins", 2),
            "ReportVideoViewSuccess(none, Coins, 2, 700, 9, RunReward)"),

        (static () => ReportATTPrePopup(EATTPopupSource.result, "deny", null),
            "ReportATTPrePopup(result, deny, noVideoAd, afterAgeGate, 1)"),
        (static () => ReportATTPrePopup(EATTPopupSource.shown, "", new("X", "", null, "V4VC", 0)),
            "ReportATTPrePopup(shown, , Rewarded, X, 2)"),
        (static () => ReportATTPrePopup(EATTPopupSource.shown, "", new("X", "", null, "Banner", 0)),
            "ReportATTPrePopup(shown, , Banner, X, 2)"),

        (static () => ReportSocialPlatformLoggin("a", 1990, "f"), "ReportSocialPlatformLoggin(a, 1990, f)"),
        (static () => ReportSocialPlatformLoggin("a", 1990, "f"), ""),
        (static () => ReportXmasGiftCollected(-5), ""),
        (static () => ReportXmasGiftCollected(2), ""),
        (static () => ReportXmasTotalGiftsCollected(true), "ReportXmasTotalGiftsCollected(2, True)"),
        (static () => ReportInvadersBattleResult(SharkInvadersManager.AI.Assassin, SharkType.tiger, default, "s", "1,2"), ""),
        (static () => ReportInvadersFlushAllBattleResults(4),
            "ReportInvadersBattleResult(Assassin, tiger, PlayerLose, 4, s, 1,2)"),
        (static () => ReportInvadersFlushAllBattleResults(4), ""),

        // Nothing to tell, or nothing true.
        (static () => ReportCoinsCollected(0, false, CURRENCY_SOURCES.Video), ""),
        (static () => ReportHonorsCollected(0, "event"), ""),
        (static () => ReportOfferPromoAction(new() { iapProductID = "unsold" }, default, default), ""),
        (static () => ReportAdsFreeOfferAction("zone", default, default), ""),
        (static () => ReportREZBoss("Heap", "Reef"), ""),
    ];

    /// <summary>
    /// Some entries build on others. An upsell is UNDEFINED until ReportUpsellAttributeBegin names
    /// Bite and 500, which the bank reports then repeat. Christmas gifts add up silently, and since
    /// -5 is ignored the total is 2. A battle result is held back until the flush supplies its 4,
    /// and a second flush finds nothing left. The same social login is told once.
    /// </summary>
    [Fact]
    public void Senders_hear_what_was_worked_out()
    {
        // The table is read once and its entries run in one game without a reset between them, so
        // a failure may come from an earlier entry.
        foreach (var (report, heard) in Story)
        {
            report();
            // Taking the record empties it, so each text covers one entry alone. An empty text
            // means that the call must stay silent, as collecting 0 coins does.
            Assert.Equal(heard, Sender.Take());
        }
    }

    /// <summary>
    /// The first two rows have no labels of their own. v4vcGems then gets fixed start labels from
    /// its place, while Video keeps the reward it was given and is told as Unknown. In the third
    /// row R and A replace both, and A also names the end.
    /// </summary>
    [Theory]
    [InlineData("v4vcGems", null, null, "gems, none, Rewarded_Video", "v4vcGems")]
    [InlineData("Video", null, null, "extra live, none, Unknown", "Video")]
    [InlineData("SaveMe", "A", "R", "R, none, A", "A")]
    public void Videos_go_by_their_own_labels_or_by_their_place(string place, string? type, string? reward, string start, string end)
    {
        (VideoAdsManager.Instance.adTracking, VideoAdsManager.Instance.rewardTracking) = (type, reward);
        // The middle call says that no ad was there. It is not counted as started, so three calls
        // give 2.
        foreach (var isThere in new[] { true, false, true }) ReportAdStart(isThere, "extra live", "none", place);
        ReportAdEnd(true, "none", place, 0);
        // The first recorded start is compared, because the list also holds the later ones. The
        // recorded texts carry the arguments without the method name.
        Assert.Equal(($"True, {start}", $"True, none, {end}, 0"), (Sender.Of("ReportAdStart")[0], Sender.Of("ReportAdEnd")[0]));
        // Two started ads in one session raise the session counter once.
        Assert.Equal((2, 1), (GameProgress.BizLogic.m_adsStartedCount, GameProgress.BizLogic.m_adsSessionsWithAnyAdShownCount));
    }
}
