/*
 * Checks the main menu: which buttons a shark shows, how it is bought, how the row and the strip
 * move together, and how newly available sharks are presented. Most tests set up the progress and
 * money of the player first, then bring a shark to the middle with Show or reopen the menu with
 * OpenMainMenu, and read the result from the row, the menu and the popups. Time passes just as far
 * as the tests let it, through Frames and Seconds, so a wait decides whether a press falls into a
 * glide, into a presentation or after it.
 */
using System.Linq;
using Popup = PopupManager;

namespace SharkTide.GameTests;

public sealed class MainMenuTests : MainMenuGame
{
    /// <summary>
    /// Scrolls the row to a shark and waits until it has come to rest, so that the buttons read
    /// afterwards are those of this shark.
    /// </summary>
    private static void Show(SharkType shark)
    {
        Row.ScrollToShark(shark);
        Seconds(0.6f);
    }

    /// <summary>
    /// A missing object throws here instead of passing for one that is switched off.
    /// </summary>
    private static bool IsOn(Thing? thing) => thing!.IsActive;

    [Theory]
    [InlineData(SharkType.reef, "play", false)]
    [InlineData(SharkType.ice, "play", false)]
    [InlineData(SharkType.tiger, "prices", false)]
    [InlineData(SharkType.greatWhite, "prices", true)]
    [InlineData(SharkType.horror, "prices", true)]
    [InlineData(SharkType.megalodon, "secret", false)]
    [InlineData(SharkType.sharkeleon, "prices", true)]
    public void Each_shark_has_its_buttons(SharkType shark, string group, bool coinsAreLocked)
    {
        Show(shark);
        // Compared as one triple, so that exactly one of the three groups is on.
        Assert.Equal((group == "play", group == "prices", group == "secret"),
            (IsOn(Menu.m_buttonPlayAnchor), IsOn(Menu.m_buttonsCostBox), IsOn(Menu.m_buttonLockedAnchor)));
        if (group != "prices") return;
        Assert.Equal(coinsAreLocked, Menu.m_buttonBuyWithCoins!.LooksDisabled == true);
        // What is sold for points alone has no price in coins that something could open.
        Assert.Equal(coinsAreLocked && IsOn(Menu.m_buttonBuyWithCoins.Thing), IsOn(Menu.m_growFirst!.Thing));
    }

    /// <summary>
    /// Each ability counts up to 5 at most: 5, 7 and 1 make 5 + 5 + 1 = 11 of 15. A part that is
    /// complete is not named, so level 10 is missing from the first text and the full abilities
    /// from the second.
    /// </summary>
    [Theory]
    [InlineData(10, 5, 7, 1, "先把锤头鲨养大：能力 11/15")]
    [InlineData(8, 5, 5, 5, "先把锤头鲨养大：等级 8/10")]
    [InlineData(1, 0, 0, 0, "先把锤头鲨养大：等级 1/10 · 能力 0/15")]
    public void A_locked_shark_names_what_the_one_before_it_still_lacks(int level, int bite, int speed, int boost, string words)
    {
        Of(SharkType.tiger).buyLocked = true;
        var opener = Of(SharkType.hammerhead);
        (opener.sizeLevel, opener.biteLevel, opener.speedLevel, opener.boostLevel) = (level, bite, speed, boost);
        Show(SharkType.tiger);
        Assert.Equal(words, Menu.m_growFirst!.Text);
        // The shark before this one is the tiger, which is not owned yet, so the text asks for the
        // tiger itself and not for its growth.
        Show(SharkType.greatWhite);
        Assert.Equal("先得到虎鲨，才能用金币购买", Menu.m_growFirst.Text);
    }

    [Fact]
    public void The_button_for_upgrades_calls_while_one_is_affordable()
    {
        var call = Menu.m_sharkProgress!.Thing.GetBelow<UpgradeCall>()!;
        var price = ((int[])[0, 1, 2]).Min(static power => BuyingProgress.Instance.GetSharkUpgradeCoins(SharkType.reef, power));
        // One coin below the cheapest of the three upgrades the button must be silent, and at the
        // exact price it must call.
        foreach (var coins in (int[])[price - 1, price])
        {
            Sharks.Currency = coins;
            Frames(1);
            Assert.Equal(coins == price, call.Words.On);
        }
    }

    [Fact]
    public void A_locked_button_is_grey_and_its_lock_is_not_also_when_the_menu_comes_back()
    {
        // Locks the sharks from the mako to the zadirevo, which leaves the button for expeditions
        // locked.
        for (var shark = SharkType.mako; shark <= SharkType.zadirevo; shark++) Of(shark).playLocked = true;
        Frames(70);
        // Switches the panel off and on, because the grey has to survive a second appearance as
        // well as the first.
        Menu.m_contentSharkSelect!.On = false;
        Frames(2);
        Menu.m_contentSharkSelect.On = true;
        Frames(70);
        var expeditions = World.Find<QZM.MissionDiscoveryEnter>()!;
        Assert.Equal(-1, expeditions.Thing.FindBelow("Image_Icon")!.Get<Image>()!.Effect!.Saturation);
        // An image without an effect counts as coloured, the same as one whose saturation is 0.
        Assert.All(expeditions.lockGO.GetAllBelow<Image>(), static image => Assert.Equal(0, image.Effect?.Saturation ?? 0));
    }

    [Fact]
    public void The_row_has_ends()
    {
        (bool, bool) Arrows() => (IsOn(Menu.m_btnSharkArrowLeft), IsOn(Menu.m_btnSharkArrowRight));
        // The menu opens at the reef shark, the first in the row, so there is nothing to its left;
        // the wereshark is the last.
        Assert.Equal((false, true), Arrows());
        Show(SharkType.mako);
        Assert.Equal((true, true), Arrows());
        Show(SharkType.wereshark);
        Assert.Equal((true, false), Arrows());
    }

    /// <summary>Back from a run the menu chooses among models that have not had their first frame.</summary>
    [Fact]
    public void A_menu_that_opens_on_a_shark_of_the_laboratory_finds_it_alive()
    {
        Show(SharkType.robo);
        Row.ResetSharks();
        Row.LoadSharks();
        // Called straight after loading, before a frame has passed, so the menu meets models that
        // have not started yet.
        Menu.OnSharkChanged();
        Frames(2);
        Assert.True(Row.GetMenuShark(SharkType.robo)!.Get<SecretSharkBrain>()!.On);
    }

    [Fact]
    public void The_badge_of_an_event_does_not_stay_on_a_shark_with_an_offer()
    {
        var offer = Json.ReadObject("""{ "Shark": "tiger", "SoftCurrencyDiscount": 0.25 }""");
        SharkDiscountsManager.Instance.AddSharkDiscount(offer, "offer", Clock.LocalNow.AddDays(5));
        // Switched on by hand, so the test shows that coming to the tiger switches it off.
        Menu.m_liveEventButton!.On = true;
        Show(SharkType.tiger);
        // Also asks for the offer itself; without it the button could be off for another reason
        // and the test would prove nothing.
        Assert.Equal((SharkType.tiger, false),
            (SharkDiscountsManager.Instance.GetSharkDiscountIfExists(SharkType.tiger)?.sharkType, Menu.m_liveEventButton.On));
    }

    [Fact]
    public void A_sale_that_begins_and_ends_while_the_menu_stands_changes_the_price()
    {
        Show(SharkType.tiger);
        var regular = Menu.m_buttonCoinsAmount!.Text;
        SharkDiscountsManager.Instance.AddSharkDiscount(Json.ReadObject("{ \"Shark\": \"tiger\", \"SoftCurrencyDiscount\": 0.25 }"), "offer",
            Clock.LocalNow.AddDays(1));
        Frames(3);
        var onSale = Menu.m_buttonCoinsAmount.Text;
        // Two days on, the offer of one day is over, though the menu has not been left or
        // reloaded. The price must fall back to the text noted before the sale.
        Date.Start += TimeSpan.FromDays(2);
        Frames(3);
        Assert.Equal((regular, true), (Menu.m_buttonCoinsAmount.Text, onSale != regular));
    }

    /// <summary>The price on the card lies where that of the menu was.</summary>
    [Fact]
    public void Quick_clicks_on_a_price_open_the_card_and_buy_nothing()
    {
        Show(SharkType.tiger);
        Input.SetPointer(new Vector2(800, 280));
        // Three clicks on one spot, with four frames for each state. The first opens the card, and
        // the others fall where its own price lies.
        foreach (var isDown in (bool[])[false, true, false, true, false, true, false])
        {
            Input.Set(Key.MouseLeft, isDown);
            Frames(4);
        }
        // The player has 7350 coins and the tiger costs 6000, so a purchase by mistake would show
        // here.
        Assert.Equal((7350, true), (Sharks.Currency, Popup.Instance.GetCurrentPopup<Popup_SharkInfo>().Alive()));
    }

    [Theory]
    [InlineData("BtnCoins")]
    [InlineData("BtnInfo")]
    public void A_shark_is_bought_with_coins(string wayToItsCard)
    {
        Show(SharkType.tiger);
        // Slot 3 is the tiger's, after the reef shark, the mako and the hammerhead; its m_owned is
        // on before the purchase.
        Assert.True(Strip.Slots[3].m_owned.On);
        Click(Menu.Thing.FindBelow(wayToItsCard)!);
        var card = Popup.Instance.GetCurrentPopup<Popup_SharkInfo>()!;
        Seconds(0.5f);
        Click(card.m_coinsButton!.Thing);
        Seconds(0.5f);
        // Leaves 1350 coins, a playable tiger and no card in the way.
        Assert.Equal((7350 - 6000, false, false),
            (Sharks.Currency, Of(SharkType.tiger).playLocked, Popup.Instance.IsPopupShowing()));
        Assert.True(IsOn(Menu.m_buttonPlayAnchor));
    }

    [Fact]
    public void A_pack_brings_a_shark_into_the_row_and_the_one_in_the_middle_stays_there()
    {
        // Takes the mako out of the row, which moves the tiger from place 3 to place 2; the strip
        // is then rebuilt to match.
        Row.reloadSharks(static shark => shark != SharkType.mako);
        Strip.recreateSlots();
        Show(SharkType.tiger);
        UIMenu_Main.onSharksBought(new() { sharks = [SharkType.mako] });
        // With the mako back, the tiger is at place 3 again. The strip has to follow, and so does
        // the camera, at 3 × 30 = 90, or another shark would slide into the middle.
        Assert.Equal((SharkType.tiger, 3, 3, 90f), (Row.ActiveShark, Row.ActiveSharkIndex, Strip.CurrentIndex, Row.m_sharksCam!.Position.X));
        Assert.Equal(24, Strip.Slots.Count);
    }

    [Fact]
    public void Who_wants_no_questions_buys_at_once_but_only_what_is_open()
    {
        BuyingProgress.m_dontAskConfirmBuy = true;
        Show(SharkType.greatWhite);
        Click(Menu.m_buttonBuyWithCoins!.Thing);
        // Purchases without questions do not apply to a shark that is still locked: a message
        // comes up instead.
        Assert.True(Popup.Instance.IsPopupShowing());
        Popup.Instance.GetCurrentPopup<Popup_Message>()!.OnAcceptClicked();
        Seconds(1);
        // "Go and grow" leads to the shark before.
        Assert.Equal((SharkType.tiger, 7350), (Row.ActiveShark, Sharks.Currency));
        // The tiger is open, so this click pays without a question: 7350 - 6000 = 1350.
        Click(Menu.m_buttonBuyWithCoins!.Thing);
        Assert.Equal((false, 1350), (Of(SharkType.tiger).playLocked, Sharks.Currency));
    }

    [Fact]
    public void A_shark_that_is_only_looked_at_does_not_go_into_the_sea()
    {
        Sharks.lastPlayedBasicShark = SharkType.mako;
        Show(SharkType.tiger);
        Menu.OnButton_Play(false);
        // The run takes the shark played last, because the tiger in the middle is not owned.
        Assert.Equal((SharkType.mako, FlowManager.EState.LoadingGame), (Sharks.currentShark, Deza._FlowManager.State));
    }

    [Fact]
    public void Back_asks_before_the_game_ends()
    {
        Press(Key.Escape);
        var question = Popup.Instance.GetCurrentPopup<Popup_Message>()!;
        Assert.Contains("确定", question.m_twoButtonsAcceptLabel!.Text);
        // The question alone must not close the game, and neither may the answer "cancel" below.
        Assert.False(Window.WantsToClose);
        question.OnCancelClicked();
        Seconds(0.5f);
        Assert.Equal((false, false), (Popup.Instance.IsPopupShowing(), Window.WantsToClose));
    }

    /// <summary>
    /// The mako is the counterproof: its picture must be found in each window, which shows that the
    /// search works.
    /// </summary>
    [Theory, InlineData(SharkType.megalodon, false), InlineData(SharkType.mako, true)]
    public void No_window_over_the_menu_gives_a_secret_away(SharkType shark, bool isSeen)
    {
        Show(shark);
        foreach (var open in (Action[])[() => Press(Key.Escape), Menu.OnButton_Missions, Menu.OnButton_SharkInfo])
        {
            open();
            var window = Popup.Instance.GetCurrentPopup<UIPopup>()!;
            var picture = Atlas.GetSharkMuseum(shark);
            // A picture counts as seen in plain white alone; tinted with another colour it gives
            // nothing away.
            var seen = window.Thing.GetAllBelow<Image>().Exists(image => image.Sprite == picture && image.Colour == Colour.White);
            Assert.Equal(isSeen, seen);
            window.CloseNow(UIPopup.ECloseAction.PopupXButton);
            // Time for the window to close, so that the next one opens over the bare menu.
            Seconds(1);
        }
    }

    [Fact]
    public void Who_looks_at_the_shark_of_his_dreams_is_not_led_to_his_gems_and_back_leads_home()
    {
        Press(Key.Up);
        Show(SharkType.greatWhite);
        Frames(9);
        Assert.Equal(Menu.m_buttonBuyWithCoins!.Thing, Interface.Selected);
        // The first back returns to the player's own shark and to the play button, without a
        // window. From there the next one asks whether to end the game.
        Press(Key.GamepadEast);
        Seconds(0.6f);
        Assert.Equal((SharkType.reef, false, Menu.m_buttonPlay!.Thing), (Row.ActiveShark, Popup.Instance.IsPopupShowing(), Interface.Selected));
        Press(Key.GamepadEast);
        Assert.Contains("确定", Popup.Instance.GetCurrentPopup<Popup_Message>()!.m_twoButtonsAcceptLabel!.Text);
    }

    [Fact]
    public void Buttons_rest_while_a_window_is_open()
    {
        Menu.OnButton_SharkInfo();
        Seconds(0.5f);
        // Calls the handlers directly, so it is they who must refuse while a window is open, and
        // not merely the focus or the pointer.
        Menu.OnButton_RightArrow();
        Menu.OnButton_Play(false);
        Seconds(0.5f);
        Assert.Equal((0, FlowManager.EState.InFrontEnd), (Row.ActiveSharkIndex, Deza._FlowManager.State));
    }

    [Fact]
    public void A_row_that_comes_to_rest_behind_a_window_takes_no_keys_from_it()
    {
        // One frame after the key the row is still gliding, so it comes to rest behind the window
        // opened next.
        Press(Key.PageDown, 1);
        Popup.Instance.OpenPopup(Popup.EPopupType.Options);
        for (var i = 0; i < 60; i++)
        {
            // Looks in each frame, since a focus lost for a single frame would be missed at the
            // end. No selection at all is allowed.
            Frames(1);
            Assert.False(Interface.Selected.OrNone()?.GetAbove<UIMenu>().Alive() == true, $"in frame {i}");
        }
        // Proves that the row did arrive at the next shark, so the moment in question lay within
        // the frames watched.
        Assert.Equal((1, false), (Row.ActiveSharkIndex, Row.IsScrolling));
    }

    [Fact]
    public void Pictures_pass_several_sharks_in_one_glide()
    {
        var steps = new List<float>();
        var before = 0f;
        // Notes how far the camera has gone since the last time, counted in places of the row and
        // not in units of the scene, so uneven distances between models do not matter.
        Stage.Remembered += _ =>
        {
            var (place, eye) = (0, Row.m_sharksCam!.Position.X);
            while (XOf(place + 1) <= eye) place++;
            // The place to the left of the camera plus the share of the way to the next one:
            // between models at 60 and 90, a camera at 75 is half a place further.
            var now = place + (eye - XOf(place)) / (XOf(place + 1) - XOf(place));
            steps.Add(MathF.Abs(now - before));
            before = now;
        };
        // A click on a slot four places away, and then four quick presses back, must each make one
        // single glide.
        foreach (var way in (Action[])[() => Click(Strip.Slots[4].m_slot.Thing, 20), () => { for (var i = 0; i < 4; i++) Press(Key.PageUp, 6); Frames(20); }])
        {
            steps.Clear();
            way();
            // Fast is anything above 60% of the longest step of this glide, so the test depends on
            // no fixed speed.
            var isFast = steps.ConvertAll(step => step > 0.6f * steps.Max());
            // It takes up speed once, and it neither starts nor stops at full speed.
            var moves = steps.FindIndex(static step => step > 0);
            // Counts the changes from slow to fast. Slow, fast, fast, slow has one; slow, fast,
            // slow, fast has two, as when the row stops at a shark on its way, and fails.
            Assert.True(isFast.Zip(isFast.Skip(1)).Count(static two => !two.First && two.Second) == 1 && !isFast[moves]
                && !isFast[steps.FindLastIndex(static step => step > 0)], string.Join(' ', steps.Select(static step => $"{step:0.00}")));
        }

        static float XOf(int place) => Row.GetMenuShark(Row.GetSharkType(place))!.m_model!.Position.X;
    }

    [Fact]
    public void The_strip_leads_to_every_shark()
    {
        // A notice is no reason to wait.
        Popup.Instance.ShowNotification("!", null);
        Click(Strip.Slots[17].m_slot.Thing);
        Seconds(1);
        Assert.Equal((SharkType.ice, 17), (Row.ActiveShark, Strip.CurrentIndex));
        // The selector stays among the sharks of the laboratory, and takes the nearer place.
        var from = Strip.m_selector!.OnCanvas.Centre;
        var to = Strip.Slots[19].m_slot.OnCanvas.Centre;
        Input.SetPointer(from);
        Frames(1);
        Input.Set(Key.MouseLeft, true);
        Frames(1);
        // Drags the selector a little to the right, then far out to 200, then to 8 beyond the
        // centre of slot 19. Released there it must settle on that slot.
        foreach (var x in (float[])[from.X + 30, 200, to.X + 8]) { Input.SetPointer(new Vector2(x, from.Y)); Frames(8); }
        Input.Set(Key.MouseLeft, false);
        Seconds(0.5f);
        // Place 19 puts the camera at 19 × 30 = 570. It is rounded because the glide need not end
        // on the exact number.
        Assert.Equal((19, 19, 570f), (Row.ActiveSharkIndex, Strip.CurrentIndex, MathF.Round(Row.m_sharksCam!.Position.X)));
        Assert.True(IsOn(Menu.m_buttonsCostBox));
    }

    [Fact]
    public void Keys_alone_find_a_shark_and_start_the_run()
    {
        Press(Key.Down);
        Press(Key.Down);
        // Three to the right lead from the reef shark to the tiger and one to the left back to the
        // hammerhead, so both directions are tried.
        foreach (var key in (Key[])[Key.Right, Key.Right, Key.Right, Key.Left])
        {
            Press(key);
            Seconds(0.7f);
        }
        Assert.Equal(SharkType.hammerhead, Row.ActiveShark);
        Press(Key.Up);
        Press(Key.Enter);
        Assert.Equal((SharkType.hammerhead, FlowManager.EState.LoadingGame), (Sharks.currentShark, Deza._FlowManager.State));
    }

    [Theory]
    [InlineData(Key.Enter)]
    [InlineData(Key.GamepadSouth)]
    public void Who_goes_on_tapping_while_a_secret_comes_out_does_not_buy_it(Key key)
    {
        BuyingProgress.m_dontAskConfirmBuy = true;
        (Sharks.PremiumCurrency, Of(SharkType.greatWhite).playLocked, Of(SharkType.greatWhite).buyLocked) = (9000, false, false);
        Input.SetGamepad(key == Key.GamepadSouth);
        Seconds(2);
        MenuManager.Instance.OpenMainMenu(SharkType.reef, false);
        // The taps go on through the presentation. Questions are off and there are gems to spend,
        // so one tap that gets through would show in the 9000.
        for (var i = 0; i < 7; i++) Press(key);
        Assert.Equal((SharkType.megalodon, 9000), (Row.ActiveShark, Sharks.PremiumCurrency));
    }

    [Fact]
    public void A_secret_comes_out_once_the_shark_before_it_is_owned()
    {
        Show(SharkType.megalodon);
        Assert.Equal("得到大白鲨，它就会现身", Menu.m_secretHint!.Text);
        // A shark is owned when both locks are off; owning the great white is what lets the
        // megalodon come out.
        Of(SharkType.greatWhite).playLocked = Of(SharkType.greatWhite).buyLocked = false;
        MenuManager.Instance.OpenMainMenu(SharkType.reef, false);
        // True says that a newcomer is about to be presented; until it has arrived the interface
        // takes no input.
        Assert.True(Menu.SkipPopups());
        Assert.False(GUIRoot.Instance.InteractableUI);
        Seconds(2);
        Assert.Equal((SharkType.megalodon, SecretSharkVisibility.shark),
            (Row.ActiveShark, Sharks.GetStats(SharkType.megalodon)!.m_lastVisibility));
        Assert.True(GUIRoot.Instance.InteractableUI && IsOn(Menu.m_buttonsCostBox));
        // White means that the icon on the strip is shown openly as well.
        Assert.Equal(Colour.White, Strip.m_selectorIcon!.Colour);
        // There is time to read its name and price.
        Seconds(1);
        Assert.Equal(SharkType.megalodon, Row.ActiveShark);
        // Nobody can play with it yet, whatever he touches.
        Press(Key.Up);
        Input.SetPointer(new Vector2(900, 500));
        // Left unbought, the newcomer gives way to the player's own shark, whatever key or pointer
        // was used meanwhile.
        Seconds(6);
        Assert.Equal((SharkType.reef, true), (Row.ActiveShark, IsOn(Menu.m_buttonPlayAnchor)));
        MenuManager.Instance.OpenMainMenu(SharkType.reef, false);
        // Opened again, the menu has nothing to present: a secret comes out once.
        Assert.False(Menu.SkipPopups());
    }

    [Fact]
    public void Who_comes_back_to_play_while_a_secret_comes_out_meets_no_price()
    {
        Of(SharkType.greatWhite).playLocked = Of(SharkType.greatWhite).buyLocked = false;
        // Enough coins that a click on a price would have its effect.
        Sharks.Currency = 10_000_000;
        MenuManager.Instance.OpenMenu(MenuManager.EMenuType.MenuDailyShark);
        Seconds(2);
        Press(Key.Escape);
        var shown = new HashSet<SharkType>();
        // Clicks on until the run is loading, with a bound in case it never does.
        for (var i = 0; i < 20 && Deza._FlowManager.State == FlowManager.EState.InFrontEnd; i++)
        {
            // He hurries, with a hand that is never quite still.
            Interface.ClickAt(1080 + i % 2 * 30, 830);
            Frames(10);
            // The row may not exist yet while the menu is changing, so it is asked for before it
            // is read.
            if (SharksCarouselManager.Instance is { } row) shown.Add(row.ActiveShark);
            Assert.False(Popup.Instance.IsPopupShowing());
        }
        // Without this the test could pass although the megalodon never came out during the
        // clicks.
        Assert.Contains(SharkType.megalodon, shown);
        Assert.Equal((SharkType.reef, FlowManager.EState.LoadingGame), (Sharks.currentShark, Deza._FlowManager.State));
    }

    /// <summary>The menu has moved to a price by itself, and with purchases at once a single press would pay it.</summary>
    [Theory]
    [InlineData(SharkType.megalodon, Key.GamepadSouth)]
    [InlineData(SharkType.tiger, Key.Enter)]
    public void Who_presses_on_while_a_newcomer_is_presented_does_not_pay_for_it(SharkType newcomer, Key key)
    {
        (BuyingProgress.m_dontAskConfirmBuy, Sharks.Currency, Sharks.PremiumCurrency) = (true, 1_000_000, 10_000);
        // Two ways to a newcomer: the megalodon comes out once the great white is owned, the tiger
        // once the hammerhead is fully grown and hasBeenUnlocked is set.
        if (newcomer == SharkType.megalodon)
        {
            ZELKControllerMapper.Instance!.StopRoutines();
            ZELKControllerMapper.Instance!.LookForDevices(["Wireless Controller"], 1, static _ => false);
            Of(SharkType.greatWhite).playLocked = Of(SharkType.greatWhite).buyLocked = false;
        }
        else
        {
            var opener = Of(SharkType.hammerhead);
            (opener.sizeLevel, opener.biteLevel, opener.speedLevel, opener.boostLevel) = (10, 5, 5, 5);
            Of(newcomer).hasBeenUnlocked = true;
        }
        MenuManager.Instance.OpenMainMenu(SharkType.hammerhead, false);
        // Waits for the moment when the newcomer stands still in the middle, where its price is
        // nearest to a hasty press.
        for (var i = 0; i < 90 && (Row.ActiveShark != newcomer || Row.IsScrolling); i++) Frames(1);
        for (var i = 0; i < 5; i++) Press(key, 4);
        // The newcomer must still be in the middle, unbought, with all gems left and no window
        // open.
        Assert.Equal((newcomer, true, 10_000, false), (Row.ActiveShark, Of(newcomer).playLocked, Sharks.PremiumCurrency, Popup.Instance.IsPopupShowing()));
    }

    /// <summary>The menu stays on what the player can buy or has begun to look at, and else goes back to his own shark.</summary>
    [Theory]
    [InlineData(0, "", SharkType.hammerhead)]
    [InlineData(1_000_000, "", SharkType.tiger)]
    [InlineData(0, "looks", SharkType.tiger)]
    [InlineData(0, "buys", SharkType.tiger)]
    public void A_grown_shark_presents_the_next_one_once(int coins, string deed, SharkType inTheEnd)
    {
        (BuyingProgress.m_dontAskConfirmBuy, Sharks.PremiumCurrency) = (true, 10_000);
        Sharks.Currency = coins;
        var hammerhead = Of(SharkType.hammerhead);
        (hammerhead.sizeLevel, hammerhead.biteLevel, hammerhead.speedLevel, hammerhead.boostLevel) = (10, 5, 5, 5);
        Of(SharkType.tiger).hasBeenUnlocked = true;
        MenuManager.Instance.OpenMainMenu(SharkType.hammerhead, false);
        Seconds(2);
        // The mark is cleared as the tiger is presented, so the next opening of the menu does not
        // present it again.
        Assert.Equal((SharkType.tiger, false), (Row.ActiveShark, Of(SharkType.tiger).hasBeenUnlocked));
        if (deed == "buys") Menu.OnButton_BuyWithGems();
        Seconds(2);
        // A key pressed after the presentation counts as looking, and keeps the menu on the tiger
        // without coins.
        if (deed == "looks") Press(Key.Up);
        // Long enough for the menu to go back by itself, if it is going to.
        Seconds(6);
        Assert.Equal(inTheEnd, Row.ActiveShark);
    }

    [Fact]
    public void The_next_shark_waits_for_who_dresses_his_own()
    {
        var hammerhead = Of(SharkType.hammerhead);
        (hammerhead.sizeLevel, hammerhead.biteLevel, hammerhead.speedLevel, hammerhead.boostLevel) = (10, 5, 5, 5);
        Of(SharkType.tiger).hasBeenUnlocked = true;
        MenuManager.Instance.OpenMainMenu(SharkType.hammerhead, false);
        // Opens the shop before the tiger is presented, which then has to wait until the shop is
        // left.
        Click(Menu.m_buttonEquip!.Thing);
        Seconds(3);
        Assert.Equal(SharkType.hammerhead, Row.ActiveShark);
        Press(Key.Escape);
        Seconds(1);
        Assert.Equal(SharkType.tiger, Row.ActiveShark);
    }

    [Fact]
    public void Who_leaves_the_window_after_the_last_upgrade_sees_the_shark_that_he_can_buy_now()
    {
        Sharks.Currency = 1_000_000;
        var hammerhead = Of(SharkType.hammerhead);
        (hammerhead.sizeLevel, hammerhead.biteLevel, hammerhead.speedLevel, hammerhead.boostLevel) = (10, 5, 5, 3);
        Of(SharkType.tiger).buyLocked = true;
        MenuManager.Instance.OpenMainMenu(SharkType.hammerhead, false);
        // Boost starts at 3, so the first round brings it to 4 and nothing changes. The second
        // brings it to 5, the hammerhead is fully grown, and the tiger becomes available.
        foreach (var expected in (SharkType[])[SharkType.hammerhead, SharkType.tiger])
        {
            Seconds(2);
            Menu.OnButton_Upgrade();
            Seconds(1);
            Popup.Instance.GetCurrentPopup<Popup_BuySharkUpgrades>()!.OnBuyBoost();
            Seconds(1);
            Press(Key.Escape);
            Seconds(3);
            Assert.Equal(expected, Row.ActiveShark);
        }
    }

    [Fact]
    public void The_plus_beside_the_coins_answers_as_soon_as_a_window_has_closed()
    {
        // Puts the focus on the plus by hand, so that it should be there again once the window has
        // closed.
        Interface.IsByKeys = true;
        Interface.Selected = World.Find<UICurrency>()!.m_addButtons[0].Thing;
        Frames(2);
        Menu.OnButton_Upgrade();
        Seconds(1);
        Press(Key.Escape, 1);
        Until(static () => !Popup.Instance.IsPopupShowing());
        Frames(4);
        Press(Key.Enter, 1);
        // The shop takes a while to open, so being on its way counts as an answer too.
        Assert.True(Popup.Instance.IsPopupShowing() || Popup.Instance.IsShopComing);
    }

    /// <summary>The shop is called off by Escape, and the window from which it was to open stays.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void Escape_calls_off_a_shop_that_is_still_on_its_way(bool escapes)
    {
        // Three coins are too few for the upgrade, so pressing its button sends for the shop.
        Sharks.Currency = 3;
        Press(Key.Up);
        Menu.OnButton_Upgrade();
        Seconds(1);
        Interface.Selected = Popup.Instance.GetCurrentPopup<Popup_BuySharkUpgrades>()!.m_biteAttrib!.m_button!.Thing;
        Press(Key.Enter);
        if (escapes) Press(Key.Escape);
        Seconds(3);
        // Either way the spinner must be gone: a shop called off may not leave it turning.
        Assert.Equal((!escapes, false), (Popup.Instance.TopLayer is Popup_IAP_Store, GUIRoot.Instance.IsSpinnerEnabled()));
        Press(Key.Escape);
        // This Escape closes whatever is on top: the shop, which uncovers the upgrades, or, if the
        // shop was called off, the upgrades themselves.
        Assert.Equal(!escapes, Popup.Instance.TopLayer is Popup_BuySharkUpgrades);
    }

    [Theory, InlineData(0, SharkType.reef), InlineData(1_000_000, SharkType.ice)]
    public void From_a_special_shark_beyond_his_purse_the_player_comes_back_to_his_own(int coins, SharkType inTheEnd)
    {
        Sharks.Currency = coins;
        // The player owns the ice shark from the start, so both locks are set again to make it
        // something to buy.
        Of(SharkType.ice).buyLocked = Of(SharkType.ice).playLocked = true;
        Deza._Instance._GameStats.SetStat(GameStats.StatsType.highestScore, 200_000);
        GameInterstitialManager.Instance.Initialize();
        GameInterstitialManager.Instance.TryAddInterstitial_SpecialSharkUnlocked();
        Assert.True(GameInterstitialQueue.Instance.TryDisplayNextInterstitial(false, null));
        Seconds(1);
        Popup.Instance.GetCurrentPopup<Popup_GameInterstitial_SpecialSharkUnlocked>()!.OnButtonAcceptClicked();
        Seconds(2);
        Assert.Equal(SharkType.ice, Row.ActiveShark);
        // Without coins the menu goes back to the reef shark; with a million the ice shark is
        // within reach and stays.
        Seconds(8);
        Assert.Equal(inTheEnd, Row.ActiveShark);
    }

    [Fact]
    public void A_held_page_key_runs_along_the_row()
    {
        var first = Row.ActiveSharkIndex;
        Press(Key.PageDown, 30);
        // One press is one place; the run starts only when the key is held.
        Assert.Equal(first + 1, Row.ActiveSharkIndex);
        Input.Set(Key.PageDown, true);
        Seconds(1.5f);
        Input.Set(Key.PageDown, false);
        // Counted from the first place, so the single press above is included: the held key itself
        // has to bring 3 to 9 places in its second and a half.
        Assert.InRange(Row.ActiveSharkIndex, first + 4, first + 10);
    }
}
