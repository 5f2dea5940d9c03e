/*
 * Checks the shark and shop data against rules the game relies on, then the loader's handling of
 * bad data. The catalogue tests walk every loaded shark or item and pass its name or id as the
 * assertion message, so a failure names the entry. The loader tests listen to Log.Written, because
 * a faulty field is reported there while loading goes on.
 */
using System.Linq;

namespace SharkTide.GameTests;

/// <summary>What a designer wrote: whole, and without values that a run cannot bear.</summary>
public sealed class CatalogueTests : GameWithManagers
{
    [Fact]
    public void Every_entry_of_the_data_is_understood()
    {
        var complaints = new List<string>();
        void Hear(LogLine line) { if (line.Kind >= LogKind.Error) complaints.Add(line.Text); }
        // Log.Written outlives the test, so the handler is removed in the finally block; otherwise
        // it would go on collecting lines from later tests.
        Log.Written += Hear;
        try
        {
            // A record with broken syntax is left out on loading, so the count catches a lost
            // shark.
            Assert.Equal(SharkStats.numPlayerSharkTypes, SharkTable.Load().Count);
            Assert.True(Settings_ShopItems.Load().mShopItems.Length > 70);
            // Fills a throwaway object, since only the complaints raised on the way matter.
            DataFile.Fill("economy/player.json", new SharkStats());
            foreach (var item in Shop.m_shopItems) if (item.PrefabResourcePath != null) Assert.NotNull(ShopManager.GetAccessoryPrefab(item));
        }
        finally { Log.Written -= Hear; }
        Assert.Empty(complaints);
    }

    [Fact]
    public void Every_shark_can_be_played_and_bought()
    {
        foreach (var shark in Sharks.AllStats)
        {
            var name = shark.sharkType.ToString();
            // Growth needs one positive step per size level: 10 for a basic shark, 20 for an
            // evolved one.
            Assert.True(shark.growthPerLevel.Length == (shark.isEvolution ? 20 : 10) && shark.growthPerLevel.All(g => g > 0), name);
            // The steps are shares of the whole growth and must add up to 1; the tolerance absorbs
            // float rounding.
            Assert.True(MathF.Abs(shark.growthPerLevel.Sum() - 1) < 1e-4f, name);
            // Comparing the costs with their sorted copy lets neighbours be equal but never fall.
            Assert.True(shark.costPerLevel.Length == (shark.isEvolution ? 10 : 5) && shark.costPerLevel.SequenceEqual(shark.costPerLevel.Order()), name);
            Assert.True(shark.costPerLevel[0] > 0 && shark.goldRushPointsBarrier > 0 && shark.healthDrainMultiplierMin >= 1, name);
            Assert.True(shark.sizeMetresMin is >= 1 and < 11 && shark.sizeMetresMax > shark.sizeMetresMin && shark.boostTimeMin > 1, name);
            Assert.True(shark.healthMax >= shark.healthMin && shark.speedMax > shark.speedMin && shark.bitePowerMax <= 1, name);
            Assert.True(shark.eatIconsName.Length is 0 or 2, name);
            Assert.True(shark.gameplayType >= 0 && shark.spawnPointType is >= SharkType.reef and <= SharkType.megalodon, name);
            // The menu announces gems while coins are taken when both prices stand there for an evolved form.
            Assert.True(shark.sharkType == SharkType.reef || shark.premiumCost > 0 && (!shark.isEvolution || shark.cost == 0), name);
            Assert.True(Localization.Has(shark.name) && Localization.Has(shark.shortName) && Localization.Has(shark.description)
                && Localization.Has(shark.panelDescription), name);
            Assert.Equal(shark.isEvolution, SharkStats.IsEvolvedShark(shark.sharkType));
            // The link must hold both ways: the base shark named by an evolved form has to name
            // that form in return.
            if (shark.isEvolution) Assert.Equal(shark.sharkType, Sharks.GetStats(shark.baseSharkType)!.evolvedSharkType);
        }
        // Compares as a sequence, so the basic sharks must also stand in the same order in both
        // lists.
        Assert.Equal(SharkStats.basicTypes, Sharks.m_basicSharksOrder.Where(s => !SharkStats.IsEvolvedShark(s)));
        Assert.Equal(22, Sharks.m_basicSharksOrder.Distinct().Count());
        foreach (var evolved in Sharks.m_basicSharksOrder.Where(SharkStats.IsEvolvedShark))
        {
            // An evolved form has to stand directly behind its basic shark, hence the index minus
            // one.
            Assert.Equal(SharkStats.GetBasicSharkFromEvolved(evolved), Sharks.m_basicSharksOrder[SharkStats.indexOfBasicSharksOrder(evolved) - 1]);
        }
    }

    [Fact]
    public void Every_item_has_a_price_a_place_and_its_words()
    {
        foreach (var item in Shop.m_shopItems)
        {
            // A pack has its price in the store, some things cost pearls, and a sibling game gives its pet.
            var isSold = !item.removeFromSale && !item.liveEventOnly && !UIMenu_Main_SharkEquip.IsDiscoveryPack(item.id)
                && item.m_category != Category.Packs && !UIMenu_Main_SharkEquip.shopItemPIDs.ContainsKey(item.id)
                && !QZM.QZMPointShopManager.Instance.isItem(item.id) && !item.IsCrossPromoItem;
            // A price is demanded only of items that are really sold for coins or gems; the
            // exceptions above may have 0.
            Assert.True(item.itemtype != ItemType.eInvalid && (!isSold || item.DiscountedPrice > 0), item.id);
            Assert.True(item.IsMarker || item.itemtype == ItemType.Consumable || ShopManager.GetShopItemCategory(item) != Category.Unassigned
                || item.itemtype is ItemType.Antidote or ItemType.FlakJacket, item.id);
            Assert.True(Localization.Has(item.NameLocalisationKey) && Localization.Has(item.DescriptionLocalisationKey), item.id);
            Assert.True(!item.IsLockable || Localization.Has(item.UnlockItemDescriptionLocalisationKey), item.id);
            // A baby shark or a skin belongs to one shark, so it must name it.
            Assert.True(item.itemtype is not (ItemType.BabyShark or ItemType.Skin) || item.sharkExclusivityID != SharkType.none, item.id);
            // An empty string means that no other item has to be bought first; otherwise the id
            // must exist.
            Assert.True(item.lockedUntilPurchasedItem == "" || Shop.GetItemFromName(item.lockedUntilPurchasedItem) != null, item.id);
            var value = ShopManager.GetGameplayEffectsForShopItem(item)?.GetItemValue();
            // A description containing {0} needs a gameplay value to put there.
            Assert.True(!item.LocalisedDescription.Contains("{0}") || !string.IsNullOrEmpty(value), item.id);
        }
    }

    /// <summary>A shark that never grew by a level would end the loading of every save.</summary>
    [Fact]
    [LogsFault("has no growthPerLevel")]
    public void A_shark_without_sizes_gets_some()
    {
        var shark = new SharkStats.Stats { growthPerLevel = [] };
        // An empty array is replaced by steps that again add up to 1, compared here to three
        // decimals.
        SharkTable.Complete(shark);
        Assert.Equal(1, shark.growthPerLevel.Sum(), 3);
    }

    [Fact]
    [LogsFault("items, line")]
    public void A_wrong_entry_names_its_place_and_harms_nothing_else()
    {
        var complaints = new List<string>();
        void Hear(LogLine line) => complaints.Add(line.Text);
        Log.Written += Hear;
        // Damage has two sizes. In A each wrong value is dropped alone and the field keeps its
        // default, so the price is 0; B has a doubled comma, which breaks its syntax and costs the
        // whole record. C, after the remark, must still load in full.
        var items = DataFile.Read<ShopManager.ShopItem>("items", """
            [
              { "id": "A", "standardCurrencyPrice": "ten", "itemtype": "Hat",
                "colour": 3, "dontUseWithSharks": ["reef", "roof"] },
              { "id": "B", "standardCurrencyPrice": 7,, },
              // a remark
              { "id": "C", "standardCurrencyPrice": 9, "platformFlags": { "EnableOnAllPlatforms": false } }
            ]
            """);
        Log.Written -= Hear;
        Assert.Equal(["A", "C"], items.Select(item => item.id));
        Assert.Equal((0, 9, false), (items[0].standardCurrencyPrice, items[1].standardCurrencyPrice, items[1].platformFlags.EnableOnAllPlatforms));
        Assert.Collection(complaints,
            text => Assert.StartsWith("items, line 2, standardCurrencyPrice: \"ten\" is no whole number", text),
            text => Assert.StartsWith("items, line 2, itemtype: \"Hat\" is none of", text),
            text => Assert.StartsWith("items, line 3, colour: there is no such field", text),
            text => Assert.StartsWith("items, line 3, dontUseWithSharks[1]: \"roof\" is none of", text),
            text => Assert.StartsWith("items, line 4: this record is left out", text));
    }
}
