/*
 * Buys products, redeems gift packages and restores old records, then checks what reached the
 * purse, the inventory and the sharks. Lookups, the recharge total and the faults of a catalogue
 * are tested beside them. Amounts are mostly compared with those read before the purchase, so the
 * tests do not hang on what a new game starts with.
 */
using System.Linq;
using QZM;
using ZELK.IAP;

namespace SharkTide.GameTests;

/// <summary>What the products grant, and how they are found.</summary>
public sealed class ProductTests : StoreGame
{
    private static PackLocalStoreProduct Pack(string name) => (PackLocalStoreProduct)Product(name);
    private static ShopManager.ShopItem Item(string id) => Deza._Instance._ShopManager.GetItemFromName(id)!;
    private static SharkStats.SharkProgress Of(SharkType shark) => Purse.GetStats(shark)!.progress;

    [Fact]
    public void A_pack_grants_all_that_its_title_lists()
    {
        var coins = Purse.Currency;
        // The pack is worth buying before the purchase and no longer afterwards, when its contents
        // are owned.
        Assert.True(Pack("dino").Goods.needPurchase);
        Buy("dino");
        Assert.Equal($"恐龙鲨, {Item("Baby Dino").LocalisedName}, {Item("Bicorne").LocalisedName}, 12,000 金币", Pack("dino").GetPackTitle());
        Assert.Equal((false, true, true, coins + 12000, false),
            (Of(SharkType.dino).playLocked, Item("Baby Dino").IsPurchased, Item("Bicorne").IsPurchased, Purse.Currency, Pack("dino").Goods.needPurchase));
        // Its clothes are the new shark's, whoever is in the middle of the menu.
        Assert.All((string[])["Baby Dino", "Bicorne"], static id => Assert.True(Deza._Instance._InventoryManager.IsEquipped(SharkType.dino, id)));
    }

    [Fact]
    public void What_cannot_be_carried_is_paid_back()
    {
        // Eight of the ten that can be carried. The first pack fills the rest and pays 450 coins
        // for what is over; the second finds it full and pays 750 coins and 220 gems.
        Inventory.AddItemToInventory("Antidote", 8, false, SharkType.none);
        var (coins, gems) = (Purse.Currency, Purse.PremiumCurrency);
        Buy("expand4");
        Assert.Equal((coins + 450, gems, 10), (Purse.Currency, Purse.PremiumCurrency, Inventory.GetItemQuantity("Antidote")));
        Buy("expand4");
        Assert.Equal((coins + 450 + 750, gems + 100 + 120), (Purse.Currency, Purse.PremiumCurrency));
    }

    [Fact]
    public void The_full_upgrade_lowers_no_level()
    {
        var reef = Of(SharkType.reef);
        (reef.biteLevel, reef.speedLevel) = (7, 2);
        Buy(Store.getOneKeyFull(SharkType.reef)!.AnalyticsName);
        // Speed and boost rise to 5, while bite keeps its 7. Simply setting all three to 5 would
        // take away two levels.
        Assert.Equal((7, 5, 5, 100), (reef.biteLevel, reef.speedLevel, reef.boostLevel, Orders[0].Fen));
        Assert.Null(Store.getOneKeyFull(SharkType.ice));
    }

    /// <summary>
    /// Names are matched with their case, so "Welcome" finds nothing. A gift must also leave the
    /// store believing that nothing was ever bought.
    /// </summary>
    [Theory]
    [InlineData("welcome", 1000, 10)]
    [InlineData("gems50", 0, 50)]
    [InlineData("Welcome", 0, 0)]
    [InlineData("", 0, 0)]
    public void A_gift_package_is_no_purchase(string package, int coins, int gems)
    {
        var before = (Purse.Currency, Purse.PremiumCurrency);
        Assert.Equal(gems > 0, Store.redeem(package) != null);
        Assert.Equal((coins, gems, true), (Purse.Currency - before.Currency, Purse.PremiumCurrency - before.PremiumCurrency, Store.isNeverPurchased()));
    }

    [Fact]
    public void The_partner_finds_legacy_packs_too_and_nothing_by_an_empty_id()
    {
        var legacy = SettingsManager.Instance.SettingsIAP.PacksLegacy[0];
        // Legacy packs are found by the partner's prop id but not by product id. An empty prop id
        // gives null, whereas an empty product id throws.
        Assert.Same(legacy, Store.getByPropID(legacy.SandrelSettings.PropID));
        Assert.Null(Store.GetByProductId(legacy.ProductIdentifier));
        Assert.Null(Store.getByPropID(""));
        Assert.Throws<ArgumentNullException>("productId", () => Store.GetByProductId(""));
    }

    [Fact]
    public void The_recharge_total_counts_what_was_bought_within_the_campaign()
    {
        // The purchase of gems1 is moved to two days earlier, before the campaign, and expand9 is
        // excluded by its flag. That leaves 30 for gems3 and 15 for expand3.
        Date.Start = Date.Start.AddDays(-2);
        Buy("gems1");
        Date.Start = Date.Start.AddDays(2);
        Pack("expand9").needCountTowardsRecharge = false;
        foreach (var name in (string[])["gems3", "expand3", "expand9"]) Buy(name);
        Assert.Equal(30 + 15, Store.GetRechargeCount());
    }

    [Fact]
    public void The_edition_puts_its_items_first_and_changes_the_others()
    {
        Assert.Equal("ExchangeBox", Deza._Instance._ShopManager.m_shopItems[0].id);
        Assert.Equal((80, false, true), (Item("Baby Horror").premiumCurrencyPrice, Item("Baby Horror").markAsNew, Item("Venetian Mask").markAsNew));
        Assert.False(Item("Baby Gloomhop").removeFromSale);
    }

    [Fact]
    public void A_wrong_catalogue_is_named()
    {
        // A separate catalogue, so that the faults planted here do not reach the running store.
        // The prop id 101 already belongs to another pack, which makes it a duplicate.
        var catalogue = new QZMSettingsIAP();
        (catalogue.Packs[0].description, catalogue.Packs[0].sandrel.propID) = ("NOPE", "101");
        catalogue.Packs[0].goods.shopItemIaps = [new() { id = "Anvil" }];
        Assert.Equal(["the text \"NOPE\" is missing", "the prop id \"101\" stands there twice", Prefix + "expand1: the shop has no item \"Anvil\""],
            catalogue.Faults());
    }

    [Fact]
    public void Records_of_another_save_are_granted_again()
    {
        var (coins, gems) = (Purse.Currency, Purse.PremiumCurrency);
        ReconcilableIAP[] records =
        [
            new(ReconcilableIAP.EType.PurchaseReconcilableData, "a", 0, 80, SharkType.reef, new() { ["Tie"] = 1 }, new() { ["oneKeyFull"] = 1 }, null),
            new(ReconcilableIAP.EType.PurchasePromoOfferReconcilableData, "b", 0, 0, SharkType.none, null,
                new() { ["tiger"] = 1, ["Coins"] = 500, ["Tie"] = 1 }, null),
            new(ReconcilableIAP.EType.AdsFreeOfferReconcilableData, "c", 0, 0, SharkType.none, null, null, "adsFreeOffer1"),
        ];
        // The records go through JSON and back, so restoring works on what can be read from a
        // stored text and not on the objects made above.
        var message = ReconcilableRestorer.RestoreAll([.. records.Select(record => new ReconcilableIAP(Json.ReadObject(Json.Write(record.Serialize()))!))]);
        // The tie is in two records but is listed once, and the full upgrade appears under the
        // name of its shark.
        Assert.Equal($"80 宝石, 500 金币, 礁鲨, {Item("Tie").LocalisedName}, 虎鲨, 去除广告", message.Split('\n')[1]);
        Assert.Equal((coins + 500, gems + 80, 5, false, true),
            (Purse.Currency, Purse.PremiumCurrency, Of(SharkType.reef).speedLevel, Of(SharkType.tiger).playLocked, GameProgress.BizLogic.IsAdsFree));
        // Three records count as purchases, one of them as a promotion. The 500 coins came among a
        // promotion's goods and not as a record's own coins, so the coin total stays 0.
        Assert.Equal((3, 80, 0, 1), (ZELKAnalytics.m_TotalPurchaseCount, ZELKAnalytics.m_TotalGemsPurchased, ZELKAnalytics.m_TotalCoinsPurchased,
            ZELKAnalytics.m_TotalPromoPurchaseCount));
        // Fields that are missing or cannot be read fall back to Unknown, "undefined" and 0 and do
        // not throw, so one odd record need not stop the others.
        var strange = new ReconcilableIAP(new ValueMap { ["Type"] = "2", ["NumCoins"] = "many" });
        Assert.Equal((ReconcilableIAP.EType.Unknown, "undefined", 0), (strange.Type, strange.TransactionId, strange.Coins));
    }
}
