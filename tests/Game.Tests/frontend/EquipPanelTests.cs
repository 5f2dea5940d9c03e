/*
 * Tests the shop panel where a shark's items are bought, worn, upgraded and browsed. Most tests
 * open the panel through the helpers of ShopGame, act on a tile or on the question window, and
 * compare the purse, the bag and the labels. Others move the strip of tiles frame by frame with a
 * pretended mouse, wheel, keys or pad. The strip reuses a few tile views for a longer list of
 * items, so a view must be asked anew for its item after a move. Several tests rest on the
 * starting purse of 2,000 coins and 500 gems.
 */
using System.Linq;

namespace SharkTide.GameTests;

public sealed class EquipPanelTests : ShopGame
{
    private static string[] Listed => [.. Shop.Items.Select(static item => item.id)];
    /// <summary>
    /// The part that moves within the strip. Its Offset.X falls as the strip goes on to later
    /// groups and rises above 0 when it is pulled past its beginning.
    /// </summary>
    private static Area Wares => Shop.m_scrollRect.Content!;

    [Fact]
    public void Of_two_hats_the_second_is_worn_until_all_comes_off()
    {
        Open();
        // It is bought, but not worn.
        Buy("Basic Map");
        Assert.False(Shop.m_removeAllButton.On);
        Buy("Bicorne");
        Buy("Carnival Hat");
        // The shark's model is asked, not the bag: both hats are owned, but only the one bought
        // last may hang on it.
        Assert.Equal(["Carnival Hat"], Row.GetMenuShark(SharkType.reef)!.Thing.GetAllBelow<Accessory>().Select(static a => a.m_shopItemId));
        Click(Tile("Bicorne").m_buttonEquip);
        // The label now offers to take the hat off, since it is the one being worn.
        Assert.Equal((true, false, "卸下"), (Wears("Bicorne"), Wears("Carnival Hat"), Tile("Bicorne").m_buttonEquipLabel.Text));
        Click(Shop.m_removeAllButton);
        // Taking everything off asks first, and nothing is removed until that is accepted.
        PopupManager.Instance.GetCurrentPopup<Popup_Message>()!.OnAcceptClicked();
        Frames(4);
        Assert.Equal((false, false), (Wears("Bicorne"), Shop.m_removeAllButton.On));
        Assert.Empty(Row.GetMenuShark(SharkType.reef)!.Thing.GetAllBelow<Accessory>());
    }

    [Fact]
    public void The_card_of_a_locked_item_tells_what_has_to_come_first()
    {
        PopupManager.Instance.OpenPopup<Popup_BuyItem>(PopupManager.EPopupType.BuyItem).Setup(Item("Shark Signal Upgrade2"), null, false, false);
        Assert.Equal("可以同时带上 3 只跟班，鲨鱼自己的宝宝不占名额。\n先买下鲨鱼信号 I。", Question.m_description.Text);
    }

    /// <summary>
    /// The map is locked however many gems there are. The Bicorne is open but costs 150 gems, and
    /// there are 10.
    /// </summary>
    [Theory]
    [InlineData("Zuzir Uziduriz Map", 100_000)]
    [InlineData("Bicorne", 10)]
    public void Nothing_locked_or_too_dear_is_sold_whoever_says_yes(string id, int gems)
    {
        Sharks.PremiumCurrency = gems;
        Open();
        Shop.OnButton_Buy(Tile(id));
        // The question is closed as accepted without its button being clicked, so the refusal has
        // to come from the sale itself.
        Question.Close(UIPopup.ECloseAction.AcceptButton, false);
        Frames(4);
        Assert.Equal((0, (2000, gems)), (Bag.GetItemQuantity(id), Purse));
    }

    [Fact]
    public void What_lay_open_in_the_shop_is_no_longer_news()
    {
        var before = Shop.GetItemsNewCount(SharkType.reef);
        Open();
        // Read after Open, so opening the panel alone must leave the marks. Two groups are needed,
        // one to look at and one to move on to.
        var marked = Shop.Items.Where(UIMenu_Main_SharkEquip.ShopItemIsNew).Select(ShopManager.GetShopItemCategory).Distinct().ToArray();
        Assert.True(before > 0 && marked.Length > 1);
        Shop.OnButton_CategoryBar((int)marked[0]);
        Shop.OnButton_CategoryBar((int)marked[1]);
        Assert.DoesNotContain(marked[0], Shop.Items.Where(UIMenu_Main_SharkEquip.ShopItemIsNew).Select(ShopManager.GetShopItemCategory));
        foreach (var category in marked) Shop.OnButton_CategoryBar((int)category);
        // Once each marked group has been shown and the panel closed, no news may be left to
        // count.
        Menu.OnTryCloseEquipPanel();
        Assert.Equal(0, Shop.GetItemsNewCount(SharkType.reef));
    }

    [Fact]
    public void A_paid_shark_brings_its_news_to_the_button_at_once()
    {
        // The label is searched for even while it is hidden, so its text can be read before there
        // is any news.
        string Shown() => Menu.m_buttonEquip!.Thing.FindBelow("AnchorNotification")!.GetBelow<Label>(withInactive: true)!.Text;
        Seconds(1);
        var before = Shown();
        QZM.QZMTool.UnlockShark(QZM.PVPUIManager.minSharkType, "");
        Frames(2);
        var after = Shown();
        Assert.NotEqual(before, after);
        // The panel is never opened here: the number has to follow the unlocking by itself, within
        // two frames.
        Assert.Equal(Amounts.Of(Shop.GetItemsNewCount(SharkType.reef)), after);
    }

    /// <summary>One thing opens others, one is sold for points elsewhere.</summary>
    [Theory]
    [InlineData("Basic Map", true)]
    [InlineData("Baby Hushblade", false)]
    public void The_number_on_the_shops_button_follows_what_is_new_in_it(string id, bool isForCoins)
    {
        static int Number() => int.Parse(Menu.m_buttonEquip!.Thing.FindBelow("AnchorNotification")!.GetBelow<Label>(withInactive: true)!.Text);
        // Things for points are for those who may duel.
        QZM.QZMTool.UnlockShark(QZM.PVPUIManager.minSharkType, "");
        Sharks.Currency = 100_000;
        Open();
        var before = Number();
        // The map is really bought and brings new items with it. For the other, asking to buy is
        // enough to change the number.
        if (isForCoins) Buy(id); else Shop.OnButton_Buy(Tile(id));
        Assert.NotEqual(before, Number());
        Assert.Equal(Shop.Items.Count(UIMenu_Main_SharkEquip.ShopItemIsNew), Number());
    }

    [Theory]
    [InlineData(false, Key.Left, Key.Right, Key.Up, Key.Down, Key.Enter, Key.Escape)]
    [InlineData(true, Key.GamepadLeft, Key.GamepadRight, Key.GamepadUp, Key.GamepadDown, Key.GamepadSouth, Key.GamepadEast)]
    public void Buttons_alone_find_an_item_and_buy_it(bool hasPad, Key left, Key right, Key up, Key down, Key yes, Key back)
    {
        if (hasPad)
        {
            // The mapper's own search is stopped, so that the list of devices given here is not
            // replaced by what it finds.
            ZELKControllerMapper.Instance!.StopRoutines();
            ZELKControllerMapper.Instance!.LookForDevices(["Wireless Controller"], 1, static _ => false);
        }
        string Chosen() => Interface.Selected!.Get<MenuEdit_ItemView>()!.m_shopItem!.id;
        // Whoever comes from the mouse is first shown where he is.
        if (!hasPad) Press(left);
        // These lead to the shop's button, open the shop and go down to the groups, where right
        // moves from one to the next.
        foreach (var key in (Key[])[left, yes, down]) Press(key);
        // Nine steps at most, so a group that is never reached fails the test below instead of
        // hanging it.
        for (var i = 0; i < 9 && Shop.CurrentCategory != Category.Belly; i++)
        {
            // A thumb stays on a key for longer than a frame, and means one group.
            var next = Shop.CalcNextCategory(Shop.CurrentCategory);
            Input.Set(right, true);
            // Held for six frames, the key may still move on by one group only, which the
            // comparison with next proves.
            Frames(6);
            Press(right);
            Assert.Equal(next, Shop.CurrentCategory);
        }
        Seconds(1);
        // Up leads back from the groups to the tiles; right and left then end on the first item of
        // the group.
        foreach (var key in (Key[])[up, right, left]) Press(key);
        Assert.Equal("Belly Pouch", Chosen());
        // The second of two quick taps buys nothing, and one too many does not take off what was bought.
        foreach (var key in (Key[])[yes, yes]) Press(key, 4);
        Assert.False(Wears("Belly Pouch"));
        // Long enough for the next tap to count as meant and not as part of the last pair.
        Seconds(0.4f);
        foreach (var key in (Key[])[yes, yes]) Press(key);
        // The first tap paid the 2,000 coins and the item was put on. The second did not take it
        // off again.
        Assert.Equal((0, true, "Belly Pouch"), (Purse.Coins, Wears("Belly Pouch"), Chosen()));
        Seconds(0.4f);
        Press(yes);
        Press(back);
        // After a pause the same key does take it off. Back then closes the shop and leaves the
        // selection on the button that opened it.
        Assert.Equal((false, Menu.m_buttonEquip!.Thing), (Wears("Belly Pouch"), Interface.Selected));
    }

    [Fact]
    public void Who_buys_on_a_moving_tile_gets_what_he_was_asked_for()
    {
        Open();
        var tile = Tile("Bicorne");
        // The strip sets off for another group before the tile is pressed, so the tile is given to
        // another item while the question is open.
        Shop.OnButton_CategoryBar((int)Category.Misc);
        tile.OnButton_Buy();
        Seconds(1);
        Assert.NotEqual("Bicorne", tile.m_shopItem!.id);
        Click(Question.m_buyButton.Thing);
        Assert.Equal((2000, 350), Purse);
        // The purchase must hold on to the item that was asked about, for 150 of 500 gems, and not
        // read it from the tile again.
        Assert.Equal(["Bicorne"], Bag.TheInventory.GetAllItems().Select(static item => item.name));
    }

    private static void PointAtStrip()
    {
        Input.SetPointer(Shop.m_scrollRect.Get<Area>()!.OnCanvas.Centre);
        Frames(1);
    }

    /// <summary>Moves on in each frame.</summary>
    private static void Mouse(bool isDown, int frames, float way = 0)
    {
        // The way is in pixels per frame: 5 frames at -160 pull by 800 to the left. With isDown
        // false the pointer only moves.
        Input.Set(Key.MouseLeft, isDown);
        for (var i = 0; i < frames; i++)
        {
            Input.SetPointer(Input.Pointer + new Vector2(way, 0));
            Frames(1);
        }
    }

    [Theory]
    [InlineData("pulled")]
    [InlineData("wheeled")]
    [InlineData("sent to a group while it follows the wheel")]
    public void A_strip_that_glides_waits_for_the_press_on_one_of_its_tiles(string how)
    {
        Open();
        Tile("Bicorne");
        PointAtStrip();
        Mouse(how == "pulled", 5, way: -160);
        if (how != "pulled") Input.TurnWheel(-16);
        Mouse(false, 1);
        var isSent = how.StartsWith("sent", StringComparison.Ordinal);
        if (isSent) Shop.OnButton_CategoryBar((int)Category.Neck);
        Mouse(false, 2);
        // Noted just before the press, while the strip still glides. The question that opens must
        // be about this very item, so the strip may not slip on under the press.
        var seen = Interface.At(Input.Pointer)!.Thing.GetAbove<MenuEdit_ItemView>()!.m_shopItem!;
        Mouse(true, 4);
        Mouse(false, 8);
        Assert.Equal(seen.LocalisedName, Question.m_itemName.Text);
        if (!isSent) return;
        Press(Key.Escape);
        Seconds(1);
        // The press only held up the way to the group: once the window is closed, the strip
        // arrives there after all.
        Assert.Equal(Shop.CalcCategoryScrollX(Category.Neck), Wares.Offset.X);
        // Whoever pulls it leaves it elsewhere.
        Shop.OnButton_CategoryBar((int)Category.Skins);
        Mouse(true, 5, way: -30);
        var held = Wares.Offset.X;
        // Held still for ten frames and then let go, the strip must stay. The pull has put an end
        // to the glide towards the skins.
        Mouse(true, 10);
        Mouse(false, 20);
        Assert.Equal(held, Wares.Offset.X);
    }

    [Fact]
    public void A_strip_that_springs_back_is_taken_up_where_it_is()
    {
        Open();
        PointAtStrip();
        // Pulls the strip 800 pixels to the right from its very beginning, so that it hangs past
        // its edge and springs back when let go.
        Mouse(true, 5, way: 160);
        Mouse(false, 2);
        Mouse(true, 3);
        var at = Wares.Offset.X;
        // More than 50 pixels past the edge, so the second press caught the strip on its way back.
        Assert.True(at > 50);
        Assert.Equal(Shop.CalcFirstCategory(), Shop.CurrentCategory);
        Mouse(true, 3, way: 10);
        // Three frames of 10 pixels may move it by 30 at most. A jump to the edge or to the first
        // pull would leave this range.
        Assert.InRange(Wares.Offset.X, at, at + 30);
    }

    [Fact]
    public void The_strip_has_no_gap_in_any_frame_of_a_glide_from_end_to_end()
    {
        Open();
        foreach (var category in (Category[])[Category.Misc, Category.Skins])
        {
            Shop.OnButton_CategoryBar((int)category);
            // The glide has to be over within these 22 frames, as the check after the loop expects
            // the strip at its goal.
            for (var frame = 0; frame < 22; frame++)
            {
                Frames(1);
                var tiles = Shop.Views.OrderBy(static view => view.m_shopItemIndex).ToArray();
                // Sorted by index, the ten views must show ten items in a row, with none missing
                // or doubled.
                Assert.Equal(Shop.Items.Skip(tiles[0].m_shopItemIndex).Take(10), tiles.Select(static view => view.m_shopItem));
                // A bookmark of 90 pixels may stay free at either end, with half a pixel for
                // rounding. On the right, 390.5 is the tile's 300 plus that margin, measured
                // against a width of 1920.
                Assert.True(tiles[0].Thing.Position.X <= 90.5f && tiles[^1].Thing.Position.X + 390.5f >= 1920, $"frame {frame}");
            }
            Assert.Equal((category, Shop.CalcCategoryScrollX(category)), (Shop.CurrentCategory, Wares.Offset.X));
        }
        // Put straight to its end, the strip must name the last group and hide the arrow that
        // leads further.
        Shop.m_scrollRect.Part = Vector2.One;
        Assert.Equal((Category.Misc, false, true), (Shop.CurrentCategory, Shop.m_arrowRight.On, Shop.m_arrowLeft.On));
    }

    [Fact, LogsFault("no m_category")]
    public void A_short_list_hides_tiles_and_groups_and_an_item_of_no_group_is_left_out()
    {
        // An item of no group cannot be placed, so it is left out of the list and logged as a
        // fault, which the attribute above allows.
        Item("Antidote").m_category = Category.Unassigned;
        Deza._Instance._ShopManager.m_shopItems.RemoveAll(static item => item.id.Contains("Box", StringComparison.OrdinalIgnoreCase));
        foreach (var item in Deza._Instance._ShopManager.m_shopItems) item.removeFromSale = item.id is not ("Tie" or "Antidote" or "Bicorne");
        Open();
        Shop.OnButton_NextCategory();
        Seconds(0.5f);
        Assert.Equal(["Bicorne", "Tie"], Shop.Views.Where(static view => view.Thing.On).Select(static view => view.m_shopItem!.id));
        // Two tiles of 300 and a margin of 90 on both sides make 780. That is less than the
        // screen, so the strip stays at 0 although the next group was asked for.
        Assert.Equal((2, 780f, 0f), (Shop.m_categoriesBar.Count(static tab => tab.Thing.On), Wares.Width, Wares.Offset.X));
        Item("Shamrock").removeFromSale = false;
        Shop.RebuildShopItems();
        // The tile that was hidden is used again for the third item, and the fault has still been
        // logged only once.
        Assert.Equal((3, 1), (Shop.Views.Count(static view => view.Thing.On), Log.ErrorCount));
    }

    /// <summary>
    /// The lists need not be complete: what is offered must be there and what is withheld must not.
    /// The Antidote, for one, is offered to the reef shark but not to the other two.
    /// </summary>
    [Theory]
    [InlineData(SharkType.reef, "Commando,Baby Reef,Antidote,Flak Jacket,Treasure Map", "Mission Map,Sharkinator,Baby Mako,Punk Wig,Ribbon,Blood Bath")]
    [InlineData(SharkType.megalodon, "Flak Jacket", "Antidote,Commando")]
    [InlineData(SharkType.moby, "Bicorne", "Antidote,Flak Jacket")]
    public void Each_shark_is_offered_what_suits_it(SharkType shark, string offered, string withheld)
    {
        Shop.OpenEquipPanel(shark);
        Assert.Empty(offered.Split(',').Except(Listed));
        Assert.Empty(withheld.Split(',').Intersect(Listed));
    }

    [Fact]
    public void An_upgrade_is_paid_and_takes_the_place_of_its_base()
    {
        const string plain = "Belly Armour", better = "Diving Armour";
        Sharks.Currency = 30000;
        Open();
        Assert.DoesNotContain(better, Listed);
        Buy(plain);
        Click(Tile(plain).m_buttonUpgrade);
        Click(Question.m_buyButton.Thing);
        // Both prices together are 28,000 of the 30,000 coins. The base leaves the list with the
        // sale; the better one is looked for after the rebuild.
        Assert.Equal((2000, true, false), (Purse.Coins, Wears(better), Listed.Contains(plain)));
        Shop.RebuildShopItems();
        Assert.Equal((true, false), (Listed.Contains(better), Listed.Contains(plain)));
    }

    /// <summary>
    /// With 49 missions the wreath costs 200 of the 500 gems; from the fiftieth on it costs
    /// nothing.
    /// </summary>
    [Theory]
    [InlineData(49, 300)]
    [InlineData(50, 500)]
    public void The_wreath_is_free_for_who_completed_fifty_missions(int missions, int gems)
    {
        // Those that share their missions with no evolved form: each counts once.
        foreach (var shark in (SharkType[])[SharkType.reef, SharkType.mako, SharkType.greatWhite, SharkType.megalodon, SharkType.alien, SharkType.moby])
        {
            foreach (var mission in Missions.SetOf(shark))
            {
                // The total is asked before each mission, so the loops run on but complete no more
                // than the number wanted.
                if (Missions.GetTotalNumCompleteMissions() < missions) mission.Status = MissionStatus.eCompleted;
            }
        }
        Open();
        Buy("Laurel Wreath");
        Assert.Equal((missions, gems, true), (Missions.GetTotalNumCompleteMissions(), Purse.Gems, Wears("Laurel Wreath")));
    }

    private static MissionAchievementsManager Missions => Deza._Instance._MissionAchievementsManager;

    [Fact]
    public void A_map_opens_others_which_are_new_until_they_are_looked_at()
    {
        // The number of new items on the tab of this group, or null when the tab carries none.
        string? Globe() => Shop.m_categoriesBar[(int)Category.Misc].Thing.FindBelow("Number")?.Get<Label>()!.Text;
        // Takes away a mark that would otherwise mix with the news the map brings.
        Item("Shark Signal Upgrade1").markAsNew = false;
        Open();
        foreach (var locked in new[] { "Treasure Map", "Titanic Ticket" })
            Assert.Equal(("未解锁", false), (Tile(locked).m_equipedLabel.Text, Tile(locked).m_buttonBuy.On));
        var (map, before) = (Tile("Basic Map"), Places());
        Buy("Basic Map");
        Assert.Equal(("已拥有", "2"), (map.m_equipedLabel.Text, Globe()));
        // Buying must not shift the tiles under the player's hand, even though it opens others.
        Assert.Equal(before, Places());
        var shown = Menu.m_buttonEquip!.Thing.FindBelow("AnchorNotification")!.GetBelow<Label>(withInactive: true)!.Text;
        Assert.Equal(Amounts.Of(Shop.GetItemsNewCount(SharkType.reef)), shown);
        // Looking at the first leaves one, looking at the second takes the number away, and a
        // second look at the first must not count below that.
        foreach (var (id, left) in ((string, string?)[])[("Treasure Map", "1"), ("Zuzir Uziduriz Map", null), ("Treasure Map", null)])
        {
            Click(Tile(id).m_buttonBuy);
            Press(Key.Escape);
            Assert.Equal((left, false), (Globe(), Tile(id).m_newTag.On));
        }
    }

    [Fact]
    public void Ten_antidotes_are_bought_one_by_one()
    {
        // Ten at 150 come to 1,500 and leave 150, enough for one more. So the eleventh click is
        // stopped by the limit and not by the purse.
        Sharks.Currency = 1650;
        Open();
        Click(Tile("Antidote").m_buttonBuy);
        for (var i = 0; i < 11; i++) Click(Question.m_buyButton.Thing);
        Assert.Equal(("X10", false, "已达上限", 150),
            (Question.m_itemsAmountLabel.Text, Question.m_buyButton.CanUse, Question.m_description.Text, Purse.Coins));
        Press(Key.Escape);
        // At the limit the grey button opens no window and only gives a notice.
        Click(Tile("Antidote").m_buttonBuyGray);
        Assert.Equal((0, "已达上限"), (PopupManager.Instance.GetPopupsCount(), PopupManager.Instance.Notification!.Message));
    }

    /// <summary>
    /// A discount of 0.2 brings 2,000 down to 1,600. With 1,599 the button offers to top up, with
    /// 1,600 to buy, and for an item already owned both button and price are hidden.
    /// </summary>
    [Theory]
    [InlineData(1599, false, "补足余额")]
    [InlineData(1600, false, "购买")]
    [InlineData(1600, true, null)]
    public void The_window_sells_only_to_who_can_pay_and_does_not_own(int coins, bool isOwned, string? button)
    {
        (Sharks.Currency, Item("Belly Pouch").m_fakeDiscount) = (coins, 0.2f);
        if (isOwned) Bag.AddItemToInventory("Belly Pouch", 1, false, SharkType.none);
        Open();
        Click(Tile("Belly Pouch").m_itemIcon.Thing);
        Assert.Equal((button, isOwned ? null : "1,600"),
            (Question.m_buyButton.Thing.On ? Question.m_buyButtonLabel.Text : null, Question.m_priceLabel.Thing.IsActive ? Question.m_priceLabel.Text : null));
        if (button != null) Click(Question.m_buyButton.Thing);
        Seconds(1);
        // Only the button that says buy may take the coins. After the one that offers a top-up,
        // the purse is as it was.
        Assert.Equal(button == "购买" ? (0, true) : (coins, isOwned), (Purse.Coins, Item("Belly Pouch").IsPurchased));
    }

    [Fact]
    public void A_free_item_does_not_keep_the_words_of_the_one_before()
    {
        Item("Tie").premiumCurrencyPrice = 0;
        Open();
        var tile = Tile("Tie");
        // Leaves foreign words on the label, as a reused tile might carry them. UpdateButton has
        // to write its own over them and hide both prices.
        tile.showFreeLabel("???");
        tile.UpdateButton(null);
        Assert.Equal(("免费", false, false), (tile.m_freeLabel.Text, tile.m_costGems.On, tile.m_costGold.On));
    }

    /// <summary>Pictures between two frames show the strip up to a tile further back.</summary>
    [Fact]
    public void A_fast_glide_leaves_no_gap_behind_it()
    {
        const float tile = 300, bookmark = 90;
        Open();
        // Four groups on without a frame between them, so that the strip glides far and fast.
        for (var i = 0; i < 4; i++) Shop.OnButton_NextCategory();
        for (var i = 0; i < 20; i++)
        {
            var before = Wares.Offset.X;
            Frames(1);
            // Adds the way gone in this frame, at most one tile, to the left edge of the first
            // tile. After 120 pixels that tile must begin at -30 or further left, or a picture
            // between the frames would show a gap. The lower bound keeps tiles from trailing more
            // than two widths behind.
            Assert.InRange(Shop.Views.Min(static view => view.Get<Area>()!.OnCanvas.X) + MathF.Min(before - Wares.Offset.X, tile), -2 * tile, bookmark);
        }
    }
}
