/*
 * Checks the shop and the inventory: prices, locks, quantities, what a shark wears, which babies
 * swim along, the order of the shelves and the texts for effects. Most tests put items into the
 * inventory through Give and then ask Inventory or Item what came of it. Who puts a gift on
 * depends on the shark shown in the menu, so tests set that one first where it matters. What goes
 * into a run depends on Sharks.currentShark instead, and PrepareAccessoryRefsForNewGame has to run
 * after it is set and before the in-game references are read.
 */
using System.Linq;

namespace SharkTide.GameTests;

public sealed class ShopTests : GameWithManagers
{
    /// <summary>
    /// Looks the item up anew on each call, so it also finds the current object after the shop was
    /// rebuilt. The name must exist, since the null check is waived.
    /// </summary>
    private static ShopManager.ShopItem Item(string name) => Shop.GetItemFromName(name)!;

    /// <summary>
    /// Asks for the item to be worn at once and names no shark, so the inventory picks the wearer
    /// itself. A negative count takes items away.
    /// </summary>
    private static void Give(string name, int count = 1) => Inventory.AddItemToInventory(name, count, true, SharkType.none);

    /// <summary>
    /// Coins and gems are added up before the discount: 7 + 5 with none gives 12. 10 less a quarter
    /// is 7.5, which rounds to 8. The discount is held between 0 and 1, so 1.5 makes the item free
    /// and -1 leaves the full 100.
    /// </summary>
    [Theory]
    [InlineData(0, 50, 0.3f, 35)]
    [InlineData(10, 0, 0.25f, 8)]
    [InlineData(0, 100, 0.3f, 70)]
    [InlineData(7, 5, 0, 12)]
    [InlineData(100, 0, 1.5f, 0)]
    [InlineData(100, 0, -1, 100)]
    public void Discounts_round_and_never_pay_the_buyer(int coins, int gems, float discount, int price) =>
        Assert.Equal(price, new ShopManager.ShopItem { standardCurrencyPrice = coins, premiumCurrencyPrice = gems, m_fakeDiscount = discount }.DiscountedPrice);

    /// <summary>
    /// The flag for showing a locked item helps the reef shark but not the alien, who does not see
    /// it at all. Without the flag the reef shark does not see it either. Both the owner and its
    /// evolved form may use the item.
    /// </summary>
    [Theory]
    [InlineData(SharkType.tiger, true, SharkType.reef, ShopManager.ShopItem.LockState.lockedVisible)]
    [InlineData(SharkType.tiger, true, SharkType.alien, ShopManager.ShopItem.LockState.lockedInvisible)]
    [InlineData(SharkType.tiger, false, SharkType.reef, ShopManager.ShopItem.LockState.lockedInvisible)]
    [InlineData(SharkType.tiger, false, SharkType.tiger, ShopManager.ShopItem.LockState.unlocked)]
    [InlineData(SharkType.tiger, false, SharkType.tigerEvolved, ShopManager.ShopItem.LockState.unlocked)]
    public void An_item_made_for_one_shark(SharkType owner, bool isShown, SharkType current, ShopManager.ShopItem.LockState state)
    {
        Sharks.currentShark = current;
        var item = new ShopManager.ShopItem
        {
            id = "x", sharkExclusivityID = owner, vaderEdulvedExclusiveID = SharkType.tigerEvolved, visibleWhileLockedByShark = isShown
        };
        Assert.Equal(state, item.IsLocked);
    }

    [Fact]
    public void Locks_open_with_what_they_ask_for()
    {
        Assert.Equal(ShopManager.ShopItem.LockState.lockedVisible, Item("Treasure Map").IsLocked);
        Assert.Equal(ShopManager.ShopItem.LockState.lockedVisible, Item("Zuzir Uziduriz Map").IsLocked);
        Assert.Equal(ShopManager.ShopItem.LockState.lockedVisible, Item("Titanic Ticket").IsLocked);
        // The lower-case name still finds the item. This one map opens both of the others, but not
        // Baby Pyro, which waits for the hammerhead.
        Give("basic map");
        Assert.Equal(ShopManager.ShopItem.LockState.unlocked, Item("Treasure Map").IsLocked);
        Assert.Equal(ShopManager.ShopItem.LockState.unlocked, Item("Zuzir Uziduriz Map").IsLocked);
        Assert.Equal(ShopManager.ShopItem.LockState.lockedVisible, Item("Baby Pyro").IsLocked);
        Own(SharkType.hammerhead);
        Assert.Equal(ShopManager.ShopItem.LockState.unlocked, Item("Baby Pyro").IsLocked);
        Assert.Equal(ShopManager.ShopItem.LockState.unlocked, Item("Titanic Ticket").IsLocked);
    }

    [Fact]
    [LogsFault("Nothing we know")]
    public void Quantities_stay_between_nothing_and_the_most()
    {
        Give("Antidote", 9);
        // 9 + 5 would be 14 but stops at 10, the most one may have. The different spelling counts
        // towards the same entry.
        Give("antidote", 5);
        Assert.Equal((10, true), (Inventory.GetItemQuantity("ANTIDOTE"), Item("Antidote").IsMaxPurchased));
        // Taking more than there is removes the entry instead of leaving zero or a negative count,
        // and taking from an item never owned creates none.
        Give("Antidote", -50);
        Give("Flak Jacket", -1);
        Assert.Equal((null, null), (Inventory.TheInventory.FindItemByName("Antidote"), Inventory.TheInventory.FindItemByName("Flak Jacket")));
        // A name the shop does not know logs a fault and does not throw, so the test goes on.
        // After that, "Vortex" counts as a purchase of Vortex250.
        Give("Nothing we know");
        Give("Vortex");
        Assert.True(Inventory.HasBoughtItem("Vortex250"));
    }

    [Fact]
    public void One_hat_at_a_time()
    {
        Inventory.SetCurrentMenuShark(SharkType.reef);
        Give("Bicorne");
        Give("Tie");
        Give("Carnival Hat");
        // The second hat pushed out the first because both use the same place; the tie sits
        // elsewhere and stays.
        Assert.Equal(["Tie", "Carnival Hat"], Inventory.GetEquippedItems(SharkType.reef).Select(i => i.name));
        Inventory.SetEquipped(SharkType.ghost, "Bicorne", true);
        Assert.Empty(Inventory.GetEquippedItems(SharkType.ghost));
        Inventory.PrepareAccessoryRefsForNewGame();
        Assert.Equal(["PF_Tie", "PF_CarnivalHat"], Inventory.GetInGameAccessoryRefs().Select(t => t.Name));
        // The prefab carries the shop's name for the item, which leads back from a worn thing to
        // its entry.
        Assert.Equal("Tie", Inventory.GetInGameAccessoryRefs()[0].Get<Accessory>()!.m_shopItemId);
    }

    /// <summary>The player looks at one that is not his, at one that wears nothing, and, while a lost order is handed out at the start, at none.</summary>
    [Theory]
    [InlineData(SharkType.none, false)]
    [InlineData(SharkType.mako, false)]
    [InlineData(SharkType.narwhal, true)]
    public void A_gift_is_worn_by_the_last_swimmer_when_the_shark_in_the_menu_cannot(SharkType shown, bool isOwned)
    {
        if (isOwned) Own(shown);
        Inventory.SetCurrentMenuShark(shown);
        Give("Bicorne");
        Give("Baby Reef");
        // Nobody has swum yet in this new profile, so the fallback is the reef shark.
        Assert.True(Inventory.IsEquipped(SharkType.reef, "Bicorne") && Inventory.IsEquipped(SharkType.reef, "Baby Reef"));
    }

    [Fact]
    public void A_gift_takes_nothing_off_a_shark_that_nobody_sees()
    {
        Own(SharkType.greatWhite);
        Inventory.SetCurrentMenuShark(SharkType.reef);
        string[] kept = ["Skin GreatWhite Scarfin", "Bicorne", "Baby Robo"], gifts = ["Skin GreatWhite Tidewatch", "Carnival Hat", "Baby Ball"];
        // The skin belongs to the great white and goes to it although the menu shows the reef
        // shark, who gets the hat and the baby.
        foreach (var item in kept) Give(item);
        // It is not his, so gifts look for the reef shark.
        Inventory.SetCurrentMenuShark(SharkType.mako);
        foreach (var item in gifts) Give(item);
        // The hat and baby among the gifts were not put on because those places were taken. The
        // tie finds its place free, so it is worn.
        Give("Tie");
        Assert.Equal(["Skin GreatWhite Scarfin"], Inventory.GetEquippedItems(SharkType.greatWhite).Select(static item => item.name));
        Assert.Equal(["Bicorne", "Baby Robo", "Tie"], Inventory.GetEquippedItems(SharkType.reef).Select(static item => item.name));
        Assert.Equal(["Baby Robo"], InventoryManager.sharkSquadOrder![0]);
    }

    [Fact]
    public void A_full_squad_gives_up_its_babies_in_turn()
    {
        Inventory.SetCurrentMenuShark(SharkType.reef);
        // The first upgrade makes room for two babies. Later ones replace earlier ones place by
        // place, so Ball and Ice have become Robo and Bunny in the end.
        Give("Shark Signal Upgrade1");
        foreach (var baby in (string[])["Baby Ball", "Baby Ice", "Baby Robo", "Baby Bunny"]) Give(baby);
        foreach (var baby in (string[])["Baby Robo", "Baby Bunny"]) Inventory.SetEquipped(SharkType.reef, baby, true);
        Assert.Equal(["Baby Robo", "Baby Bunny"], InventoryManager.sharkSquadOrder![0]);
        Give("Shark Signal Upgrade2");
        Inventory.SetEquipped(SharkType.reef, "Baby Ball", true);
        Assert.Equal(3, Inventory.GetNumSecondaryBabiesEquipped(SharkType.reef));
        Inventory.SetEquipped(SharkType.reef, "Baby Robo", false);
        // Taking off the first baby leaves a null in its place, so the others keep theirs and the
        // turn order holds. Code that reads the list must expect such gaps; the references for a
        // run skip them, hence two.
        Assert.Equal([null, "Baby Bunny", "Baby Ball"], InventoryManager.sharkSquadOrder[0]);
        Inventory.PrepareAccessoryRefsForNewGame();
        Assert.Equal(2, Inventory.GetInGameBabySharksRefs().Count);
    }

    [Theory]
    [InlineData(SharkType.greatWhite, true, true)]
    [InlineData(SharkType.megalodon, true, false)]
    [InlineData(SharkType.robo, false, false)]
    [InlineData(SharkType.zadirevo, false, false)]
    public void Who_carries_jackets_and_antidotes(SharkType shark, bool jacket, bool antidote)
    {
        Give("Antidote");
        Give("Flak Jacket");
        // The inventory holds both items in all four rows; only the shark about to swim decides
        // what is carried. Preparing the references before this line would give the answer for
        // another shark.
        Sharks.currentShark = shark;
        Inventory.PrepareAccessoryRefsForNewGame();
        var names = Inventory.GetInGameAccessoryRefs().Select(t => t.Name).ToList();
        Assert.Equal((jacket, antidote), (names.Contains("PF_FlakJacket"), names.Contains("PF_Antidote")));
    }

    [Fact]
    public void A_sharks_own_baby_comes_along_with_both_of_its_forms()
    {
        Own(SharkType.tiger);
        Inventory.SetCurrentMenuShark(SharkType.tiger);
        Give("Baby Tiger");
        // Giving the baby with the tiger in the menu dresses both forms. Each keeps its own
        // setting afterwards, as the next test shows by taking it off one.
        Assert.True(Inventory.IsEquipped(SharkType.tiger, "Baby Tiger") && Inventory.IsEquipped(SharkType.tigerEvolved, "Baby Tiger"));
        foreach (var (shark, comes) in ((SharkType, bool)[])[(SharkType.tiger, true), (SharkType.tigerEvolved, true), (SharkType.reef, false)])
        {
            Sharks.currentShark = shark;
            Inventory.PrepareAccessoryRefsForNewGame();
            // The stats take the baby over from the prepared references, so this comes after the
            // preparation. For the reef shark, swimming last, it must also clear the tiger's baby.
            Sharks.RefreshCurrentSharkStats();
            Assert.Equal(comes ? "PF_BabyTiger" : null, Sharks.PrimaryBabyPrefab.OrNone()?.Name);
        }
    }

    [Fact]
    public void A_baby_comes_along_with_the_form_that_wears_it()
    {
        Own(SharkType.tiger);
        Inventory.SetCurrentMenuShark(SharkType.tiger);
        Give("Baby Tiger");
        // Takes the baby off the tiger alone. The evolved form still wears it, so the two forms
        // must be looked up separately for a run.
        Inventory.Toggle(SharkType.tiger, Item("Baby Tiger"));
        foreach (var (shark, comes) in ((SharkType, bool)[])[(SharkType.tiger, false), (SharkType.tigerEvolved, true)])
        {
            Sharks.currentShark = shark;
            Inventory.PrepareAccessoryRefsForNewGame();
            Sharks.RefreshCurrentSharkStats();
            Assert.Equal(comes, Sharks.PrimaryBabyPrefab.Alive());
        }
    }

    [Fact]
    public void All_who_wear_an_item_wear_its_upgrade()
    {
        Give("Belly Armour");
        foreach (var shark in (SharkType[])[SharkType.reef, SharkType.alien]) Inventory.SetEquipped(shark, "Belly Armour", true);
        Inventory.SetCurrentMenuShark(SharkType.reef);
        // The upgrade replaces the old armour on both wearers, though only the reef shark is in
        // the menu. Otherwise the alien would go on wearing the lesser one.
        Give("Diving Armour");
        foreach (var shark in (SharkType[])[SharkType.reef, SharkType.alien])
            Assert.Equal(["Diving Armour"], Inventory.GetEquippedItems(shark).Select(i => i.name));
    }

    [Fact]
    public void The_shelves_begin_with_what_can_be_bought()
    {
        // Ten is the most one may have, so the Antidote can no longer be bought and moves to the
        // very end. The Bicorne is merely owned and comes after the Tie, which is not.
        Give("Antidote", 10);
        Give("Bicorne");
        Payloads.Show(Payloads.Contest(more: """ "remoteConfig": { "QZM": { "iap": "eventPack" } } """));
        Shop.RebuildShop(false);
        // A list of its own, so the second rebuild below does not change the order being compared.
        var names = Shop.m_shopItems.ConvertAll(item => item.id);
        Assert.Equal("Talisman", names[0]);
        Assert.False(Item("Talisman").liveEventOnly);
        Assert.True(names.IndexOf("Tie") < names.IndexOf("Bicorne") && names.IndexOf("Bicorne") < names.IndexOf("Baby Mako")
            && names.IndexOf("Baby Mako") < names.IndexOf("Treasure Map"));
        Assert.Equal("Antidote", names[^1]);
        // The same contest without the pack for QZM: after a rebuild the Talisman is reserved for
        // live events again. The rebuild must neither lose an item nor list one twice.
        Payloads.Show(Payloads.Contest());
        Shop.RebuildShop(false);
        Assert.True(Item("Talisman").liveEventOnly);
        Assert.Equal(names.Count, Shop.m_shopItems.Distinct().Count());
    }

    /// <summary>
    /// A drain of -20 reads as a gain of +20%, and the multiplier 0.15 as 15%, while gold is
    /// already in percent. The value is the bare number, or the whole text where there is none. The
    /// zoom adds no words, yet it supplies the 20 beside the suction.
    /// </summary>
    [Theory]
    [InlineData("{\"m_gold\": 10}", "金币<color=#ffd23f>+10%</color>", "10")]
    [InlineData("{\"m_healthDrain\": -20, \"m_stunPrey\": true}", "耐饿<color=#ffd23f>+20%</color>, 击晕猎物", "20")]
    [InlineData("{\"m_fireImmunity\": true, \"m_explosionImmunity\": true, \"m_iceImmunity\": true}", "免疫火焰和爆炸", "免疫火焰和爆炸")]
    [InlineData("{\"m_cameraZoomOutMultiplier\": 20, \"m_extraEffect\": \"GAMEPLAY_EFFECT_SUCTION\"}", "吸入猎物", "20")]
    [InlineData("{\"m_growthMultiplier\": 0.15}", "成长<color=#ffd23f>+15%</color>", "15")]
    [InlineData("{}", "", "")]
    public void Effects_are_described(string json, string text, string value)
    {
        var effects = DataFile.Read<Accessory.GameplayEffects>("test", json)[0];
        Assert.Equal((text, value, text == ""), (effects.GetItemText(), effects.GetItemValue(), effects.IsAllZero()));
        var total = new Accessory.GameplayEffects();
        // The total starts empty, so after adding one set it must equal that set. Reset makes the
        // same object usable for the next sum.
        effects.AddTo(total);
        Assert.Equal(effects.m_gold, total.m_gold);
        total.Reset();
        Assert.True(total.IsAllZero());
    }
}
