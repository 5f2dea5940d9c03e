/*
 * Drives the shop, the packs and the payment popups through clicks and keys and checks the purse,
 * the popups and the partner's ledger afterwards. The constructor lets the partner accept payments
 * without asking; tests of failed or unanswered payments change that for themselves. Most tests
 * open a screen, press its button with Use, which also waits for the store's answer, and compare
 * Purse and Top. Top, Store and Tiles are looked up on each use, so they follow whichever popup is
 * current. The amounts expected all start from the purse of the player named below.
 */
using System.Linq;
using QZM;
using SharkTide.Driver;
using SharkTide.Outside.common;
using SharkTide.Outside.partner;
using ZELK.IAP;
using Tab = PopupManager.EIAPTab;

namespace SharkTide.GameTests;

/// <summary>The shop and the packs, used as a player does. He has 2,000 coins and 500 gems.</summary>
public sealed class StoreScreenTests : ShopGame
{
    public StoreScreenTests()
    {
        OutsideSettings.Set("partner.checkout", "pay");
        Seconds(0.5f);
    }

    /// <summary>
    /// Null when no popup is open, which many tests use as proof that a purchase has closed all its
    /// windows.
    /// </summary>
    private static UIPopup? Top => PopupManager.Instance.GetCurrentPopup<UIPopup>();
    private static Popup_IAP_Store Store => PopupManager.Instance.GetCurrentPopup<Popup_IAP_Store>()!;
    private static List<UIIAPInfoView> Tiles => Store.Thing.GetAllBelow<UIIAPInfoView>();
    /// <summary>
    /// The ledger counts in fen, a hundredth of a yuan: a pack for ¥18 adds 1800.
    /// </summary>
    private static int PaidFen => Parties.Get<Ledger>().Orders.Sum(order => order.Fen);

    /// <summary>Clicks, and waits for the store.</summary>
    private static void Use(Thing button)
    {
        Click(button);
        Seconds(2);
    }

    private static void OpenStore(Tab tab, ZELKAnalytics.EIAPStoreOrigin origin = default)
    {
        PopupManager.Instance.OpenIAP(tab, origin, null);
        Seconds(2.2f);
    }

    /// <summary>As if more packs were sold than the shelf has room for.</summary>
    private static void OpenNarrowStore()
    {
        OpenStore(Tab.Coins);
        var shelf = Store.m_coinsScroll.Get<Area>()!;
        // Room for four tiles and a bit of the fifth, while six are sold, so the row has to
        // scroll. The frames after it let the layout follow.
        shelf.Size = shelf.Size with { X = 4.2f * Tiles[0].Get<Area>()!.Width };
        Frames(2);
    }

    /// <summary>
    /// A tile with neither mark gives an empty string; one with both gives them joined, as
    /// "+30%最划算".
    /// </summary>
    private static string Badges(UIIAPInfoView tile) => (tile.m_priceDiscount.On ? tile.m_discountLabel.Text : "")
        + (tile.m_bestValue.On ? tile.m_bestValue.GetBelow<Label>()!.Text : "");

    [Fact]
    public void A_payment_that_is_never_answered_can_be_left_and_arrives_later()
    {
        // The partner swallows this one request without an answer, so only the game's own patience
        // can end the wait.
        Faults.Inject("partner/doPay", "silence", 1);
        var pack = InAppPurchase.Instance.Products.OfType<CurrencyLocalStoreProduct>().First(product => product.IsGems);
        var results = new List<BuyingProgress.Result>();
        BuyingProgress.Instance.BuyIAP(pack, results.Add);
        // One second before the patience runs out there must be no way to leave; two seconds later
        // the close button is there.
        Seconds(PartnerPatience.Seconds - 1);
        Assert.Null(Seen("CloseButton"));
        Seconds(2);
        Use(Seen("CloseButton")!);
        Assert.Equal((null, BuyingProgress.Result.Cancelled), (Top, results.Single()));

        // The news of it stops a run, which would go on unseen.
        Deza._FlowManager.State = FlowManager.EState.InGame;
        // The order was paid although the player left, so asking the partner again brings the
        // gems. The run must stay paused until the message is closed.
        IAPCNManager.Instance.SpreadsInquire();
        Seconds(1);
        Assert.Equal((500 + pack.Amount, true), (Currency.gems, App.paused));
        Press(Key.Escape);
        Assert.Equal((null, false), (Top, App.paused));
    }

    [Fact]
    public void The_plus_opens_the_shop_whose_rows_turn_round_after_a_purchase()
    {
        string[] badges = ["", "+5%", "+10%最受欢迎", "+15%", "+20%", "+30%最划算"];
        CurrencyManager.Instance!.OnButton_AddCurrencyCoins();
        Seconds(2.2f);
        Assert.Equal(badges, Tiles.Select(Badges));
        Assert.Equal((null, null, "3,000", "¥6"), (Seen("TabVideos"), Seen("TabNoAds"), Tiles[0].m_amountLabel.Text, Tiles[0].m_priceLabel.Text));
        Click(Seen("TabGems")!);
        // The second pack of gems brings 190 for ¥18: 500 becomes 690 and the ledger shows 1800
        // fen.
        Use(Tiles[1].m_button.Thing);
        Assert.Equal(((2000, 690), 1800), (Purse, PaidFen));
        Press(Key.Escape);
        OpenStore(Tab.Gems);
        // After a purchase the same six tiles stand in reverse, with the largest pack first.
        Assert.Equal(badges.Reverse(), Tiles.Select(Badges));
    }

    [Fact]
    public void Arrows_and_keys_reach_the_last_pack()
    {
        OpenStore(Tab.Coins);
        Assert.Equal((false, false), (Store.m_arrowLeft.On, Store.m_arrowRight.On));
        Press(Key.Escape);
        OpenNarrowStore();
        Assert.Equal((false, true), (Store.m_arrowLeft.On, Store.m_arrowRight.On));
        for (var i = 0; i < 2; i++) Click(Store.m_arrowRight);
        Assert.Equal((true, false), (Store.m_arrowLeft.On, Store.m_arrowRight.On));
        Press(Key.Escape);
        OpenNarrowStore();
        // The first key only selects the tab. The next goes into the row, and Left leads back out
        // of it to the tab.
        Press(Key.Right);
        Assert.Equal("TabCoins", Interface.Selected!.Name);
        Press(Key.Right);
        Press(Key.Left);
        Assert.Equal("TabCoins", Interface.Selected!.Name);
        // Four presses from the tab reach the fourth pack, which still fits on the shelf, so
        // nothing may have scrolled.
        for (var i = 0; i < 4; i++) Press(Key.Right);
        Assert.False(Store.m_arrowLeft.On);
        // Seven presses in all for six packs: the last one must stay on the last pack, which Enter
        // then buys.
        for (var i = 0; i < 3; i++) Press(Key.Right);
        Assert.False(Store.m_arrowRight.On);
        Press(Key.Enter);
        Seconds(2);
        Assert.Equal(215_000, Purse.Coins);
    }

    [Fact]
    public void Arrow_keys_leave_the_row_for_what_is_near_and_never_for_packs_out_of_sight()
    {
        OpenNarrowStore();
        Press(Key.Right);
        // The starter pack stands outside the row. Right from it must not jump to a pack that is
        // scrolled out of sight, so the selection stays.
        Interface.Selected = World.Find<IAPPackStarterItem>()!.price.Thing.Parent;
        var pack = Interface.Selected;
        Press(Key.Right);
        Assert.Equal(pack, Interface.Selected);
        Interface.Selected = Seen("TabCoins");
        // Six presses go to the last pack and scroll the row, so the first packs are hidden when
        // Up is pressed.
        for (var i = 0; i < 6; i++) Press(Key.Right);
        Assert.True(Store.m_arrowLeft.On);
        Press(Key.Up);
        Assert.Equal("CloseButton", Interface.Selected!.Name);
        Press(Key.Right);
        Assert.Equal("CloseButton", Interface.Selected!.Name);
        Interface.Selected = Seen("TabCoins");
        Press(Key.Down);
        Assert.Equal("TabGems", Interface.Selected!.Name);
    }

    [Fact]
    public void Who_lacks_gems_sees_only_those_and_goes_on_with_his_purchase()
    {
        Sharks.PremiumCurrency = 0;
        // Starts as null so that an answer that never comes differs from a refusal.
        bool? canPay = null;
        BuyingProgress.Instance.UpsellWithGems(50, default, answer => canPay = answer);
        Seconds(2.2f);
        Assert.Null(Seen("TabCoins"));
        Use(Tiles[0].m_button.Thing);
        Assert.Equal((true, null), (canPay, Top));
    }

    [Fact]
    public void Coins_for_gems_lead_to_the_gems_and_back()
    {
        // With this case the coin tiles cost gems and not money. It must be set before the table
        // is loaded in the next line.
        RemoteConfigManager.Instance.GetMasterRemoteConfig()["GemsToCoins.ABTestCase"] = 0;
        UIIAPInfoView.Exchange.LoadRemoteConfiguration(RemoteConfigManager.Instance);
        Sharks.PremiumCurrency = 0;
        OpenStore(Tab.Coins);
        // With no gems the tile only brings a notification, and clicking that leads to the packs
        // of gems.
        Click(Tiles[0].m_button.Thing);
        Click(PopupManager.Instance.Notification!.Thing);
        // Buying the 190 gems also completes the exchange that was begun: the purse has the coins
        // of the first tile, and its cost is taken from the 190.
        Use(Tiles[1].m_button.Thing);
        Assert.Equal((2000 + UIIAPInfoView.Exchange.GetCoinsValue(0), 190 - UIIAPInfoView.Exchange.GetGemsCost(0)), Purse);
    }

    /// <summary>
    /// The player has 500 gems. For 690 he lacks 190, which one pack meets exactly; for 691 he
    /// lacks 191 and needs the 330. At 400 he lacks nothing and gets the smallest; no pack covers
    /// 99,999, so the largest is offered.
    /// </summary>
    [Theory]
    [InlineData(400, "60")]
    [InlineData(690, "190")]
    [InlineData(691, "330")]
    [InlineData(99_999, "4260")]
    public void The_top_up_recommends_the_smallest_pack_that_is_enough(int needed, string amount)
    {
        var popup = PopupManager.Instance.OpenPopup<Popup_IAP_TopUp>(PopupManager.EPopupType.IAP_TopUp);
        popup.Setup(true, needed);
        Assert.Equal(amount, popup.m_iapPackAmount.Text);
        Frames(12);
        Use(Seen("BtnBuy")!);
        Assert.Equal(((500 + int.Parse(amount)).ToString(), null), (Purse.Gems.ToString(), Top));
    }

    [Theory, LogsFault("Make-Purchase... FAILED")]
    [InlineData("ask", "QZM_PAYCANCEL_TIP")]
    [InlineData("fail", "QZM_PAYFAIL_TIP")]
    public void A_payment_that_is_not_made_says_so_and_changes_nothing(string checkout, string key)
    {
        OutsideSettings.Set("partner.checkout", checkout);
        OpenStore(Tab.Gems);
        Use(Tiles[0].m_button.Thing);
        // Only "ask" brings up a sheet to cancel; with "fail" there is none, and this line does
        // nothing.
        Sheet.Current.OrNone()?.Choose("取消");
        Frames(10);
        Assert.Equal(Localization.Get(key), ((Popup_IAP_InProgress)Top!).m_actionLabel.Text);
        Press(Key.Escape);
        // The shop must still be open beneath the message, so that the player can try again.
        Assert.Equal((true, (2000, 500)), (Store.Alive(), Purse));
    }

    [Fact]
    public void A_gift_box_announces_what_it_pays_back_and_leaves_the_shelf_with_the_next_opening()
    {
        // Eight in the bag beforehand leave too little room for the box's contents, so a part is
        // paid back: 450 coins, which make 2450 of the 2000.
        Bag.AddItemToInventory("Antidote", 8, false, SharkType.none);
        Open();
        var (box, before) = (Tile("GIFT_BOX_20"), Places());
        Use(box.m_buttonBuy);
        var view = Top!.Thing.GetBelow<IAPPackBackItems>()!;
        Assert.EndsWith("，装不下的部分返还 450 金币", view.description.Text);
        Assert.Equal(["750 金币", "1,000 金币", "100 宝石", "120 宝石"], view.Thing.GetAllBelow<UIGoodsItemBack>().Select(row => row.cost.Text));
        Use(Seen("BtnBuy")!);
        Assert.Equal((2450, null, "已拥有"), (Purse.Coins, Top, box.m_equipedLabel.Text));
        // The sold box keeps its place while the panel is open, so nothing shifts under the
        // player's finger; only reopening the panel removes it.
        Assert.Equal(before, Places());
        // Asking for details of a box already owned must open no popup.
        box.OnButton_ShowInfo();
        Assert.Null(Top);
        Menu.OnTryCloseEquipPanel();
        Open();
        Assert.DoesNotContain(Item("GIFT_BOX_20"), Shop.Items);
    }

    [Fact]
    public void The_full_upgrade_is_bought_from_the_window_of_upgrades_and_its_button_goes()
    {
        PopupManager.Instance.OpenPopup<Popup_BuySharkUpgrades>(PopupManager.EPopupType.BuySharkUpgrades).Setup(SharkType.reef);
        Frames(12);
        Use(Seen("BtnFull")!);
        Assert.Equal("¥1", Top!.Thing.GetBelow<Popup_QZMSharkUpgrade>()!.priceLabel.Text);
        Use(Seen("Accept")!);
        // The single purchase lifts the shark to level 5 for ¥1, which is 100 fen, and the button
        // that offered it is gone.
        Assert.Equal((5, 100, null), (Of(SharkType.reef).boostLevel, PaidFen, Seen("BtnFull")));
    }

    [Fact]
    public void Packs_come_to_the_menu_one_by_one_over_the_first_runs()
    {
        var arranger = World.Find<QZMPackButtonsController>()!;
        int Shown() => Array.FindAll(arranger.buttons, static button => button.On).Length;
        Assert.InRange(Shown(), 3, 4);
        // The count of runs goes down here, so buttons must also vanish again: 3 runs show two
        // packs, 2 show one and 1 shows none.
        foreach (var runs in (int[])[3, 2, 1])
        {
            ZELKAnalytics.m_GameLoopCount = runs;
            Frames(1);
            Assert.Equal(runs - 1, Shown());
        }
        // Whoever has paid sees them all, also those that had no place until now.
        ZELKAnalytics.m_TotalPurchaseCount = 1;
        Frames(1);
        Assert.NotNull(Seen("BtnHolidayPack"));
    }

    [Fact]
    public void The_holiday_pack_brings_its_shark_and_the_next_button_moves_up()
    {
        // Noted before the purchase, since the button is gone afterwards and the dino pack's must
        // stand at this very place.
        var place = Seen("BtnHolidayPack")!.LocalPosition;
        Use(Seen("BtnHolidayPack")!);
        Use(Seen("BtnBuy")!);
        Assert.Equal((false, null, null, place), (Of(SharkType.greatWhite).playLocked, Top, Seen("BtnHolidayPack"), Seen("BtnDinoPack")!.LocalPosition));
    }

    [Fact]
    public void A_locked_shark_is_offered_in_its_pack()
    {
        // The shark cannot be bought singly, yet its pack must unlock it and add 5,000 coins and
        // 60 gems.
        Of(SharkType.tiger).buyLocked = true;
        Row.ScrollToShark(SharkType.tiger);
        Seconds(1.5f);
        Use(Seen("GiftShark")!);
        Use(Seen("BtnBuy")!);
        Assert.Equal((false, (7000, 560), null), (Of(SharkType.tiger).playLocked, Purse, Seen("GiftShark")));
    }

    [Fact]
    public void The_dino_screen_lists_what_was_bought_and_sells_it_once()
    {
        Use(Seen("BtnDinoPack")!);
        // Kept from before the purchase: the screen stays open, and the same button must then
        // refuse a second sale.
        var buy = Seen("BtnBuy")!;
        Use(buy);
        Assert.Equal(["恐龙鲨", Item("Baby Dino").LocalisedName, Item("Bicorne").LocalisedName, "金币x12,000"],
            GUIRoot.Instance.Thing.GetAllBelow<QZMTipItemView>().Select(row => row.description.Text));
        Assert.False(buy.Get<Button>()!.IsInteractable);
    }

    [Theory]
    [InlineData(Localization.Chinese, "金币 ×12,000")]
    [InlineData("English", "Coins ×12,000")]
    public void What_a_pack_has_brought_can_be_read(string language, string sum)
    {
        Localization.instance.Load(TextTables.Load(language)!);
        Use(Seen("BtnDinoPack")!);
        Use(Seen("BtnBuy")!);
        var (letters, text) = (new List<Letter>(), GUIRoot.Instance.Thing.GetAllBelow<QZMTipItemView>()[^1].description.Text);
        // Reads the raw text into the letters that are drawn, so the sum is compared as the player
        // sees it, without markup.
        RichText.Read(text, 48, isRich: true, letters, []);
        Assert.Equal(sum, string.Concat(letters.Select(static letter => (char)letter.Code)));
        Assert.Empty(WordsWatch.FaultsNow());
    }

    [Fact]
    public void The_starter_banner_sells_only_to_whoever_lacks_its_shark()
    {
        Of(SharkType.mako).playLocked = false;
        OpenStore(Tab.Coins);
        Assert.Null(Seen("StarterPack"));
        Press(Key.Escape);
        // The shop is opened anew for each state of the shark, since the banner is judged on
        // opening. Buying from it adds 1,000 coins and closes the shop.
        Of(SharkType.mako).playLocked = true;
        OpenStore(Tab.Coins);
        Use(Seen("BtnBuy")!);
        Assert.Equal((false, 3000, false), (Of(SharkType.mako).playLocked, Purse.Coins, Store.Alive()));
    }
}
