/*
 * Checks discounts on sharks, from the record in the remote configuration to the price charged in
 * the menu. Add feeds one record straight to the manager, while the test of bad entries goes
 * through the whole configuration. Records are known by their id, and what has been seen or
 * accepted is remembered under it, so adding the same id again continues the old discount. The
 * last tests use the mako in the real menu.
 */
namespace SharkTide.GameTests;

public sealed class SharkDiscountTests : OffersGame
{
    private static SharkDiscountsManager Discounts => SharkDiscountsManager.Instance;

    /// <summary>
    /// True if the record was taken. It ends five days from now unless its fields set a shorter
    /// time.
    /// </summary>
    private static bool Add(string shark, string fields, string id = "sale") =>
        Discounts.AddSharkDiscount(Json.ReadObject($$"""{ "Shark": "{{shark}}", {{fields}} }"""), id, Clock.LocalNow.AddDays(5));

    private static void LookAtMako()
    {
        Deza._FlowManager.AttentToFocusOnShark(SharkType.mako);
        Seconds(1.5f);
    }

    [Fact]
    public void Records_are_priced_in_single_precision_or_refused()
    {
        // Round prices make the results easy to follow: 30% off 75 is 52.5 and comes out as 52,
        // and 30% off 100 is 70. A fixed price after discount goes before the percentage, and a
        // currency without a discount has the price 0.
        var tiger = Sharks.GetStats(SharkType.tiger)!;
        (tiger.cost, tiger.premiumCost) = (75, 100);
        (string Shark, string Fields, (int Coins, int Gems)? Prices)[] cases =
        [
            ("tiger", """ "HardCurrencyDiscount": 0.3, "SoftCurrencyDiscount": 0.3, "JSONVersion": 2 """, (52, 70)),
            ("tiger", """ "HardCurrencyDiscount": 0.3, "HardCurrencyPriceAfterDiscount": 1 """, (0, 1)),
            ("tiger", """ "HardCurrencyDiscount": 0.3, "JSONVersion": 3 """, null),
            ("tiger", """ "HardCurrencyDiscount": 0.3, "Disabled": true """, null),
            ("tiger", """ "HardCurrencyDiscount": 0.3, "Criteria": { "MinGameRuns": 99 } """, null),
            ("tiger", """ "HardCurrencyDiscount": 0 """, null),
            ("reef", """ "HardCurrencyDiscount": 0.3 """, null),
            ("trout", """ "HardCurrencyDiscount": 0.3 """, null),
        ];
        foreach (var (shark, fields, prices) in cases)
        {
            // The id is the same in each case, so a refused record must not be looked up, or the
            // discount of an earlier case could be taken for its result.
            var added = Add(shark, fields) ? Discounts.GetSharkDiscountIfExists(SharkStats.ParseSharkType(shark)) : null;
            // The fields stand on both sides so that a failure tells which case it was.
            Assert.Equal((fields, prices), (fields, added == null ? null : ((int, int)?)(added.coinsWithDiscount, added.gemsWithDiscount)));
        }
        // 0.29f is slightly less than 0.29, so multiplying in double precision and cutting off
        // would give 28.
        Assert.Equal("-29%", SharkDiscountsManager.SharkDiscount.Badge(0.29f));
    }

    [Fact, LogsFault("is skipped")]
    public void Bad_entries_do_not_keep_the_good_ones_out()
    {
        // The first is no record, the second takes off more than the whole price and the third has
        // text for a number. The good one stands last, so it is reached only if the others do not
        // end the loop.
        Settings.GetMasterRemoteConfig()["SharkDiscounts.Discounts"] = Json.ReadObject("""
            { "a": 5, "b": { "Shark": "tiger", "SoftCurrencyDiscount": 25 }, "c": { "Shark": "tiger", "SoftCurrencyDiscount": "half" },
              "d": { "Shark": "hammerhead", "SoftCurrencyDiscount": 0.5 } }
            """);
        Discounts.ApplyDiscountsFromRemoteConfig();
        Assert.Equal((false, true), (Discounts.HasDiscountAlive(SharkType.tiger), Discounts.HasDiscountAlive(SharkType.hammerhead)));
    }

    [Fact]
    public void A_duration_counts_from_the_first_sight_and_acceptance_is_remembered()
    {
        const string twoDays = """ "SoftCurrencyDiscount": 0.5, "Duration": "2d" """;
        Add("tiger", twoDays);
        Discounts.OnNotificationPopupAccepted("sale");
        Travel(86400);
        Add("tiger", twoDays);
        var again = Discounts.GetSharkDiscountIfExists(SharkType.tiger)!;
        // One of the two days is used up, though the record was added anew a moment ago.
        Assert.InRange(again.GetSecondsLeft(), 86398, 86400);
        Assert.True(again.notificationPopupAccepted);
        Travel(86400);
        // The expired record is refused, but the old one can still be found when expired ones are
        // asked for, until it is flushed.
        Assert.Equal((false, false, true),
            (Add("tiger", twoDays), Discounts.HasDiscountAlive(SharkType.tiger), Discounts.HasDiscountAlive(SharkType.tiger, true)));
        Discounts.FlushExpiredDiscounts();
        Assert.False(Discounts.HasDiscountAlive(SharkType.tiger, true));
    }

    [Fact]
    public void The_one_to_advertise_is_the_first_of_the_highest_priority_within_reach()
    {
        Add("hammerheadEvolved", """ "SoftCurrencyDiscount": 0.5, "Priority": 9 """);
        Add("tiger", """ "SoftCurrencyDiscount": 0.5, "Priority": 6 """, "tiger");
        Add("hammerhead", """ "SoftCurrencyDiscount": 0.5, "Priority": 6 """);
        Discounts.OnNotificationPopupShown("tiger");
        // The evolved hammerhead is passed over in spite of its priority of 9. Tiger and
        // hammerhead both have 6, and tiger came first. Having been shown does not rule it out.
        Assert.Equal(SharkType.tiger, Discounts.FindSharkWithDiscountZELK(false)!.sharkType);
        Assert.Null(Discounts.FindSharkWithDiscountZELK(true));
        Add("megalodon", """ "SoftCurrencyDiscount": 0.5, "NewUserOnly": true """);
        Assert.False(Discounts.HasDiscountAlive(SharkType.megalodon));
        // With true the search finds the record for new users, which HasDiscountAlive does not
        // count for this player.
        Assert.Equal(SharkType.megalodon, Discounts.FindSharkWithDiscountZELK(true)!.sharkType);
    }

    [Theory]
    [InlineData(true, "45")]
    [InlineData(false, "60")]
    public void The_menu_shows_what_is_charged_and_the_badges_go_with_the_purchase(bool gemsToo, string gems)
    {
        // The scene's own discount covers both currencies. This record takes 25% off the coins
        // alone, so the gems stay at the full 60 instead of 45.
        if (!gemsToo) Add("mako", """ "SoftCurrencyDiscount": 0.25 """);
        LookAtMako();
        var badge = Menu.m_sharkDiscountViewForCoins!;
        Assert.Equal(("-25%", "4天 23小时"), (badge.m_discountLabel!.Text, badge.m_TimeLeftLabel!.Text));
        Assert.Equal(("600", gems, gemsToo), (Menu.m_buttonCoinsAmount!.Text, Menu.m_buttonGemsAmount!.Text, Menu.m_sharkDiscountViewForGems!.Thing.On));
        // Without this the first click would ask for confirmation instead of buying.
        BuyingProgress.m_dontAskConfirmBuy = true;
        DoubleClick(Menu.m_buttonBuyWithCoins!.Thing);
        Frames(9);
        Assert.False(badge.Thing.On);
        KillAndLoad();
        // 2000 - 600 = 1400, so the double click was charged once, and the purchase was saved
        // without being asked to.
        Assert.Equal((1400, false), (Sharks.Currency, Sharks.GetStats(SharkType.mako)!.progress.playLocked));
    }

    [Fact]
    public void When_the_time_is_over_the_badge_goes()
    {
        LookAtMako();
        // This is the whole length of the discount, whose badge showed 4 days and 23 hours at the
        // start.
        Travel(5 * 86400);
        Frames(2);
        Assert.False(Menu.m_sharkDiscountViewForCoins!.Thing.On);
    }
}
