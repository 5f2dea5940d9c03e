/*
 * Checks the gate between the menu and a run: who is let in, what a visitor may do before
 * registering, what registering pays, and how failures of the network or the partner are answered.
 * A test sets the partner's behaviour through settings or injected faults, and this has to happen
 * before Start, because the check begins with the game. It then answers windows with Click and the
 * partner's sheet with Choose. Results are read from Gate, the save, the purse and the window's
 * wish to close. Restart carries the saved state into a new session.
 */
using QZM;
using SharkTide.Outside.common;

namespace SharkTide.GameTests;

public sealed class GateTests : PartnerGame
{
    private const string Skin = "Skin GreatWhite Tidewatch";

    /// <summary>
    /// Counts how often the gate let a run begin. It belongs to the test and not to the game, so it
    /// survives Restart.
    /// </summary>
    private int runs;

    private void Play()
    {
        // The callback runs when the gate lets the player through; otherwise a question appears,
        // and the frames below give it time to open.
        QZMKidsValidate.checkAutonym(() => runs++);
        Frames(20);
    }

    [Theory]
    [InlineData(Key.Enter)]
    [InlineData(Key.GamepadSouth)]
    public void A_newcomer_who_keeps_pressing_meets_no_question_and_gets_into_the_sea(Key key)
    {
        Scenes.LoadNow("Splash");
        var (picture, busyFrames) = (World.Find<SplashLoader>()!.m_splashCanvas!, 0);
        // The flow manager does not exist during the first frames; the null then differs from
        // InGame and the loop goes on.
        for (var frame = 0; Deza._FlowManager?.State != FlowManager.EState.InGame; frame++)
        {
            Assert.True(frame < 600, "The run did not begin");
            // Down for one frame and up for three, so that each round is a new press.
            Input.Set(key, frame % 4 == 0);
            Frames(1);
            if (!Deza._Instance.Alive()) continue;
            Assert.Null(Message);
            // The check may not finish while the first picture stands. Afterwards it may take 1 to
            // 15 frames, at most half a second, in which the player's presses must do no harm.
            if (picture.Alive()) Assert.False(Gate.isValidated);
            else if (!Gate.isValidated) busyFrames++;
        }
        Assert.InRange(busyFrames, 1, 15);
        Assert.Equal((true, true, 30), (Gate.isValidated, Gate.isAdult, Gate.age));
    }

    [Theory]
    [InlineData(Key.Enter)]
    [InlineData(Key.MouseLeft)]
    public void Play_is_pressed_once_also_while_the_first_picture_fades(Key key)
    {
        Scenes.LoadNow("Splash");
        var picture = World.Find<SplashLoader>()!.m_imgBackground!;
        // Waits until the picture is half transparent; the bound of 600 frames keeps a picture
        // that never fades from hanging the test.
        for (var i = 0; i < 600 && picture.Colour.A > 0.5f; i++) Frames(1);
        Input.SetPointer(Seen("BtnPlay")!.Get<Area>()!.OnCanvas.Centre);
        Frames(1);
        Press(key, 150);
        Assert.Equal(FlowManager.EState.InGame, Deza._FlowManager.State);
    }

    [Fact]
    public void The_first_screen_pays_the_reward_too_and_its_run_is_still_the_reef_sharks()
    {
        Scenes.LoadNow("MainMenu");
        Frames(90);
        Assert.NotNull(Seen("Age"));
        foreach (var button in (string[])["BtnAutonymReward", "GateAccept", "Veil", "Accept"]) Click(button);
        Seconds(1);
        // The reward's skin is for another shark, yet the row must stay on the reef shark, and the
        // run below must start with it.
        Assert.Equal(SharkType.reef, SharksCarouselManager.Instance!.ActiveShark);
        Click("BtnPlay");
        Assert.Equal((200, SharkType.reef), (Purse.Currency, Purse.currentShark));
        Assert.NotEqual(FlowManager.EState.InFrontEnd, Deza._FlowManager.State);
    }

    [Fact]
    public void A_visitor_has_one_hour_and_then_registers_or_leaves()
    {
        // Time played before the visit must not count: the hour runs from the value kept in
        // qzm.guest.t, not from zero.
        Preferences.SetFloat("QZMGameTime", 500);
        Start("partner.identity=visitor");
        Assert.False(BFOAPI.isSpinnerRunning || BFOAPI.isPopupShowing);
        Play();
        Assert.Equal((false, true, null), (Message!.ShowClosePopupButton, Shows(TextKey.notAutonymTipWithoutReward), Seen("Reward")));
        Click("GateCancel");
        Assert.Equal((1, true), (runs, QZMTool.getUserDataByKey("qzm.guest.s", false)));
        // The start of the visit has to be in the save before the restarts below, which read it
        // back.
        Deza.SaveGame();

        void ComeBackAfter(float seconds)
        {
            // Sets the played time to the start of the visit plus the given seconds, which spares
            // the test from playing an hour.
            Preferences.SetFloat("QZMGameTime", QZMTool.getUserDataByKey("qzm.guest.t", 0f) + seconds);
            Preferences.Flush();
            Restart("partner.identity=visitor");
        }
        // Two seconds short of the 3600 that a visitor has; the two seconds played below use them
        // up, and the choice to go on as a visitor disappears.
        ComeBackAfter(3598);
        Assert.False(QZMKidsValidate.checkGuestTimeOver());
        Seconds(2);
        Play();
        Assert.Null(Seen("GateCancel"));
        Click("CloseButton");
        Assert.True(QZMKidsValidate.checkGuestTimeOver());
        Frames(20);
        Click("GateAccept");
        Choose("成年人");
        // Registering lifts the limit but does not start a run by itself, so the count stays at 1.
        Assert.Equal((1, true, false), (runs, QZMTool.getUserDataByKey("qzm.guest.e", false), QZMKidsValidate.checkGuestTimeOver()));
    }

    [Theory]
    [InlineData("BtnPlay")]
    [InlineData("BtnDailyTasks", "BtnGo")]
    [InlineData("", "BtnTrialGem")]
    public void Every_way_into_the_sea_first_asks_a_visitor_for_his_name(params string[] way)
    {
        Start("partner.identity=visitor");
        // Enough gems to pay for a trial. That 100 are left at the end shows that the question
        // comes before the charge.
        Purse.PremiumCurrency = 100;
        foreach (var button in way)
        {
            // The last way has no button in the menu to start from, so the window is opened
            // through the manager.
            if (button == "") MenuManager.Instance.openVaderEdu(SharkType.hammerheadEvolved); else Seen(button)!.Get<Button>()!.Click();
            Seconds(1);
        }
        Assert.Equal((true, 100, FlowManager.EState.InFrontEnd), (Shows(TextKey.notAutonymTipWithoutReward), Purse.PremiumCurrency, Deza._FlowManager.State));
    }

    [Fact]
    public void Registering_pays_its_reward_once()
    {
        Start("partner.identity=ask");
        var (coins, items) = (Purse.Currency, Deza._Instance._InventoryManager);
        Play();
        // With this identity there is no way in as a visitor: the window can be closed, but it
        // offers no GateCancel.
        Assert.Equal((0, null, true), (runs, Seen("GateCancel"), Message!.ShowClosePopupButton));
        Click("GateAccept");
        Choose("取消");
        // Refusing the sheet leaves the player unregistered, but the spinner must be gone so that
        // he can try again.
        Assert.False(Gate.isValidated || BFOAPI.isSpinnerRunning);

        Click("BtnAutonymReward");
        Click("GateAccept");
        Choose("成年人");
        // Known, but not yet taken.
        Assert.Equal((coins, true, null), (Purse.Currency, Seen("Waiting").Alive(), Seen("Taken")));
        Click("BtnAutonymReward");
        Click("GateAccept");
        // The second round through the same button pays: 200 coins, two Antidotes and the skin,
        // already worn.
        Assert.Equal((coins + 200, 2, true), (Purse.Currency, items.GetItemQuantity("Antidote"), items.IsEquipped(SharkType.greatWhite, Skin)));
        Click("Veil");
        Click("Accept");
        Seconds(3);
        var (row, menu) = (SharksCarouselManager.Instance!, (UIMenu_Main)MenuManager.Instance.GetCurrentMenu!);
        // Row and navigator keep separate indices, and both must have arrived at the shark of the
        // reward.
        Assert.Equal((SharkType.greatWhite, row.ActiveSharkIndex), (row.ActiveShark, menu.m_sharkNavigator!.CurrentIndex));
        // Pressed once more, the button answers with a hint in place of the reward.
        Click("BtnAutonymReward");
        Assert.True(Shows("QZM_REALNAME_REWARD_SHARKSKIN_HINT"));

        Restart("partner.identity=ask");
        Assert.True(Gate.isValidated && Deza._Instance._InventoryManager.HasBoughtItem(Skin));
        Assert.False(AutonymRewardBtn.canShow(SharkType.reef));
    }

    [Fact]
    public void An_owner_is_led_to_his_shark_in_the_new_skin()
    {
        Start();
        var items = Deza._Instance._InventoryManager;
        QZMTool.UnlockShark(SharkType.greatWhite, "");
        foreach (var button in (string[])["BtnAutonymReward", "GateAccept", "Veil"]) Click(button);
        // Someone who already owns the shark is not dressed without being asked: the skin goes on
        // with Accept. In the test above, where the shark was not owned, it was on before that.
        Assert.False(items.IsEquipped(SharkType.greatWhite, Skin));
        Click("Accept");
        Seconds(3);
        Assert.Equal((SharkType.greatWhite, true), (SharksCarouselManager.Instance!.ActiveShark, items.IsEquipped(SharkType.greatWhite, Skin)));
    }

    [Fact]
    public void A_channel_that_forces_registration_asks_again()
    {
        Start("partner.identity=ask", "partner.channel=2567662358369864");
        Choose("取消");
        // In this channel a refusal is no way out. The spinner stays because the check is still
        // open, and the next answer ends the game.
        Assert.True(BFOAPI.isSpinnerRunning);
        Choose("退出游戏");
        Assert.True(Window.WantsToClose);
        Assert.Null(Seen("BtnAutonymReward"));
    }

    /// <summary>
    /// Three kinds of failure: an HTTP error, an error code alone, and an error code with a
    /// message. They all have to lead to the same question.
    /// </summary>
    [Theory]
    [InlineData("status:500")]
    [InlineData("body:{\"errcode\":4}")]
    [InlineData("body:{\"err\":\"busy\",\"errcode\":-1}")]
    public void A_check_that_fails_can_be_tried_again(string fault)
    {
        Faults.Inject("edition/restrictcheck", fault, 1);
        Start();
        Assert.True(Shows(TextKey.accountbanddesc2) && !Gate.isValidated);
        Frames(10);
        // The first retry fails too, for another reason. It must bring the question back and clear
        // the spinner, or the player would be stuck.
        Faults.Inject("network", "offline");
        Click("AcceptButton");
        Assert.True(Shows(TextKey.accountbanddesc2) && !BFOAPI.isSpinnerRunning);
        Faults.Clear();
        Click("AcceptButton");
        Assert.True(Gate.isValidated && !BFOAPI.isSpinnerRunning && !BFOAPI.isPopupShowing);
    }

    [Fact]
    public void A_restricted_account_can_only_leave()
    {
        Start("partner.identity=restricted");
        // Escape stays held for the 20 frames and must not get rid of the message.
        Input.Set(Key.Escape, true);
        Frames(20);
        Assert.True(Shows(TextKey.accountbanddesc1));
        Click("Accept");
        Assert.True(Window.WantsToClose && !Gate.isValidated);
    }

    [Theory]
    [InlineData("8550041923737959", "GateAccept", true)]
    [InlineData("8550041923737959", "GateCancel", false)]
    [InlineData("2567662358369864", "AcceptButton", true)]
    public void Without_a_network_one_tries_again_or_leaves(string channel, string button, bool getsIn)
    {
        Faults.Inject("network", "offline");
        Start("partner.channel=" + channel);
        Frames(20);
        Assert.True(Shows(TextKey.noNetKid));
        // The network is back before the button is pressed, so a retry can succeed and the row
        // with GateCancel proves a real choice to leave.
        Faults.Clear();
        Frames(10);
        Click(button);
        // Exactly one of the two may happen: whoever gets in must not have closed the game, and
        // the other way round.
        Assert.Equal((getsIn, !getsIn), (Gate.isValidated, Window.WantsToClose));
    }

    [Theory]
    [InlineData("kidsPolicyLogin", "empty-id")]
    [InlineData("kidsPolicyGetIdCardInfo", "done")]
    public void A_login_that_is_given_up_leaves_the_player_in_the_menu(string call, string fault)
    {
        Faults.Inject("partner/" + call, fault);
        Start();
        // No spinner and no sheet may be left over, since either would keep the player from using
        // the menu.
        Assert.False(Gate.isValidated || BFOAPI.isSpinnerRunning || Sheet.Current.Alive());
    }

    [Theory]
    [InlineData("kidsPolicyLogin")]
    [InlineData("kidsPolicyGetIdCardInfo")]
    public void A_partner_that_never_answers_can_be_asked_again(string call)
    {
        // The silence holds for one call. The retry below is answered without clearing the fault.
        Faults.Inject("partner/" + call, "silence", 1);
        Start();
        Seconds(PartnerPatience.Seconds + 1);
        Assert.True(Shows(TextKey.noNetKid) && !BFOAPI.isSpinnerRunning);
        Click("GateAccept");
        Assert.True(Gate.isValidated);
    }

    [Fact]
    public void A_partner_that_answers_late_takes_the_question_away()
    {
        // The answer comes two seconds after the patience ends. One second after it the question
        // is up; at three seconds the answer has arrived, and it must both validate the player and
        // remove the question.
        Faults.Inject("partner/kidsPolicyLogin", $"late:{PartnerPatience.Seconds + 2}", 1);
        Start();
        Seconds(PartnerPatience.Seconds + 1);
        Assert.True(Shows(TextKey.noNetKid));
        Seconds(2);
        Assert.True(Gate.isValidated && !BFOAPI.isPopupShowing && !Window.WantsToClose);
    }

    /// <summary>The game has ended between the payment and the goods.</summary>
    [Theory]
    [InlineData("adult")]
    [InlineData("visitor")]
    public void What_was_paid_for_comes_to_everybody_but_not_before_his_first_run(string identity)
    {
        // The order lies in the partner's ledger before the game starts, as a payment whose goods
        // were not handed over.
        Parties.Get<SharkTide.Outside.partner.Ledger>().Orders.Add(new()
        {
            Id = "20260818054140157889948",
            PropId = "107",
            ProductId = "com.zelk.BrinefangOrigins.gems1",
        });
        OutsideSettings.Set("partner.identity", identity);
        Scenes.LoadNow("MainMenu");
        Seconds(5);
        // Five seconds in the menu deliver nothing. Once the counters below tell of a finished
        // run, the 60 gems follow within two seconds.
        var before = Currency.gems;
        (ZELKAnalytics.m_GameLoopCount, ZELKAnalytics.m_GameLoopDone) = (1, 1);
        Seconds(2);
        Assert.Equal((5, 65), (before, Currency.gems));
    }

    [Fact]
    public void The_player_may_take_his_time_over_the_partners_sheet()
    {
        Start("partner.identity=ask", "partner.channel=2567662358369864");
        Seconds(PartnerPatience.Seconds + 1);
        // The patience limits the partner's silence, not the player's thinking: while the sheet is
        // open, no message about the network may appear over it.
        Assert.True(Sheet.Current.Alive() && !Message.Alive());
    }

    /// <summary>
    /// The fields are registered, adult and age. In 1;x;16 the unreadable middle field falls back
    /// to adult while the age is still read. In 0;0;9 the player is not registered, so the other
    /// two fields are not taken and 30 stands.
    /// </summary>
    [Theory]
    [InlineData("1;0;15", true, false, 15)]
    [InlineData("0;0;9", false, true, 30)]
    [InlineData("1;x;16", true, true, 16)]
    [InlineData("", true, true, 30)]
    public void What_the_partner_tells_is_read_field_by_field(string text, bool isRegistered, bool isAdult, int age)
    {
        Start();
        var (login, called) = (Gate.Get<SandrelLogin>()!, "");
        login.login(() => called += "first", true);
        // A new login replaces the waiting callback of the one before, so the single answer calls
        // just the second.
        login.login(() => called += "second", true);
        login.onFetchInfoCallback(text);
        Assert.Equal((isRegistered, isAdult, age, "second"), (Gate.isValidated, Gate.isAdult, Gate.age, called));
    }
}
