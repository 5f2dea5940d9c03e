/*
 * Checks the offer to revive a dead shark: its rising price, whose gems pay, when it is withheld,
 * how long it waits, and which key presses count as an answer. Offer opens the panel through the
 * HUD, and its callback adds each answer to a list; Panel is the object that the tests click and
 * inspect. Other tests let the shark die instead, by setting its health to zero. The number of
 * answers matters as much as their content, because an offer must be answered once, whether by
 * payment, by running out or by being refused at once.
 */
namespace SharkTide.GameTests;

/// <summary>What it costs to go on after death.</summary>
public sealed class SaveMeTests : HudGame
{
    /// <summary>
    /// Stays empty while an offer is open. The second value tells a rescue by video from one by
    /// gems.
    /// </summary>
    private readonly List<(bool Saved, bool ByVideo)> answers = [];

    /// <summary>A channel without videos: only gems save the shark.</summary>
    public SaveMeTests() => QZM.Channel.type = QZM.ChannelType.official;

    private SharkDeath Panel => Hud.m_saveMe!.Get<SharkDeath>()!;

    private void Offer() => Hud.ShowSaveMe(3, (saved, byVideo) => answers.Add((saved, byVideo)));

    [Fact]
    public void Each_rescue_of_a_run_costs_more_until_there_is_none()
    {
        Sharks.PremiumCurrency = 30;
        var left = new List<int>();
        for (var death = 1; death <= 7; death++)
        {
            Offer();
            // The seventh death brings no panel and is answered with a refusal at once, so only
            // six purchases are noted.
            if (!Panel.Thing.On) continue;
            Frames(12);
            Panel.OnClickBuyWithGems();
            // A second click is too late.
            Panel.OnClickBuyWithGems();
            left.Add(Sharks.PremiumCurrency);
        }
        // The prices are the steps between the figures: from 30 gems 1, 1, 2, 3, 5 and 10 are
        // paid, which leaves 8.
        Assert.Equal([29, 28, 26, 23, 18, 8], left);
        Assert.Equal((7, (false, false), (true, false)), (answers.Count, answers[^1], answers[0]));
    }

    [Fact]
    public void The_edge_of_the_screen_never_cuts_the_offer()
    {
        Offer();
        // Runs until the offer ends by itself, one frame of a thirtieth of a second at a time. The
        // foot of the background may lie under the screen's edge only while the panel is off or
        // its buttons are all but invisible.
        for (var seconds = 0f; answers.Count == 0; seconds += 1 / 30f)
        {
            Frames(1);
            var back = Panel.Thing.Child("Back")!.Get<Area>()!.OnCanvas;
            Assert.True(!Panel.Thing.On || Panel.m_buttons!.Opacity < 0.05f || back.Y >= 0, $"After {seconds:0.0} seconds its foot is at {back.Y}");
        }
    }

    [Theory]
    [InlineData(3, 1, 3, 0, 1)]
    [InlineData(1, 5, 3, 0, 3)]
    [InlineData(0, 5, 3, 0, 2)]
    public void Gems_of_the_run_go_first(int ofRun, int ofPurse, int price, int ofRunLeft, int ofPurseLeft)
    {
        // A list with one entry makes the given price that of the first rescue. With 1 gem from
        // the run, 5 in the purse and a price of 3, the run gives 1 and the purse 2, which leaves
        // 0 and 3.
        GameProgress.BizLogic.mSaveMe_GemsSlotsCost = [price];
        (GameLogic.sessionPremiumCurrency, Sharks.PremiumCurrency) = (ofRun, ofPurse);
        Offer();
        Panel.OnClickBuyWithGems();
        Assert.Equal((ofRunLeft, ofPurseLeft, 1), (GameLogic.sessionPremiumCurrency, Sharks.PremiumCurrency, answers.Count));
    }

    [Theory]
    [InlineData(20, true)]
    [InlineData(11, false)]
    public void The_last_seconds_of_a_duel_are_not_for_sale(int left, bool offers)
    {
        SwimInDuel(left);
        Offer();
        // A refused offer shows no panel but is answered at once, so the caller is not left
        // waiting.
        Assert.Equal((offers, offers ? 0 : 1), (Panel.Thing.On, answers.Count));
    }

    private void SwimInDuel(int left)
    {
        // God mode keeps the shark alive while the duel runs down to the wanted number of seconds.
        QZM.PVPUIManager.isPVP = Shark.IsGodMode = true;
        QZM.QZMUIHud.createOnMenu(null, null);
        Seconds(QZM.QZMPVPManager.secondsInGame - left);
    }

    [Fact]
    public void Who_comes_from_the_shop_in_the_last_seconds_of_a_duel_keeps_his_gems()
    {
        SwimInDuel(20);
        (GameLogic.sessionPremiumCurrency, Sharks.PremiumCurrency) = (0, 0);
        Offer();
        Seconds(1);
        Panel.OnClickBuyWithGems();
        // One second before the click and ten in the shop leave about 9 of the 20 seconds, fewer
        // than the 11 at which an offer is refused. So the offer must be withdrawn on return, and
        // the 5 new gems must stay.
        Seconds(10);
        Sharks.PremiumCurrency = 5;
        Popups.GetCurrentPopup<UIPopup>()!.OnButtonClose();
        Frames(3);
        Assert.Equal((false, 5, (false, false)), (Panel.Thing.On, Sharks.PremiumCurrency, Assert.Single(answers)));
    }

    [Fact]
    public void A_worn_life_is_free_and_keeps_the_price()
    {
        GameLogic.accessoryEffects.m_freeContinues = 1;
        var gems = Sharks.PremiumCurrency;
        Offer();
        Assert.Equal("免费复活", Panel.m_gemsButtonLabel!.Text);
        Panel.OnClickBuyWithGems();
        // The free life is used up but not counted as a rescue with gems, so the next offer still
        // asks the first price of 1.
        Assert.Equal((gems, 0, 0), (Sharks.PremiumCurrency, GameLogic.accessoryEffects.m_freeContinues, GameLogic.mNumSaveMeDoneWithGems));
        Offer();
        Assert.Equal("1", Panel.m_gemsAmountLabel!.Text);
    }

    /// <summary>One button of the gamepad sprints and confirms.</summary>
    [Fact]
    public void Who_dies_sprinting_buys_nothing_by_accident()
    {
        var gems = Sharks.PremiumCurrency;
        Input.IsScripted = true;
        Offer();
        Interface.Selected = Panel.m_gemsButton;
        // Ten quick presses, then an eleventh that is left held down, since only jab 10 keeps the
        // button set. Neither the presses nor the 0.7 seconds of holding may buy.
        for (var jab = 0; jab < 11; jab++)
        {
            Input.Set(Key.GamepadSouth, true);
            Frames(2);
            Input.Set(Key.GamepadSouth, jab == 10);
            Frames(2);
        }
        Seconds(0.7f);
        Assert.Equal((gems, 0), (Sharks.PremiumCurrency, answers.Count));
        // After a release, a new press counts as an answer and pays 1 gem.
        Input.Set(Key.GamepadSouth, false);
        Frames(2);
        Input.Set(Key.GamepadSouth, true);
        Frames(2);
        Assert.Equal((gems - 1, 1), (Sharks.PremiumCurrency, answers.Count));
    }

    /// <summary>Whoever begins to tap when the shark is dead wants it back, and so does who has paused for a moment.</summary>
    [Theory, InlineData(true, false, 0), InlineData(true, true, 1), InlineData(false, false, 1)]
    public void Who_has_tapped_on_since_the_shark_lived_has_not_answered(bool hasSprinted, bool pauses, int rescues)
    {
        // Wait is either one tap of the sprint button or four idle frames, and it also fills the
        // time until the panel comes. Tapping without a break since before death lets the offer
        // run out; a break of twelve frames, or taps that begin only after death, make the next
        // one a purchase.
        Input.IsScripted = true;
        void Wait() { if (hasSprinted) Press(Key.GamepadSouth, 3); else Frames(4); }
        Wait();
        Shark.healthPower = 0;
        while (!Panel.Thing.On) Wait();
        for (var left = pauses ? 14 : 0; left > 0; left--) Wait();
        if (pauses) Frames(12);
        while (Panel.Thing.On) Press(Key.GamepadSouth, 3);
        Assert.Equal(rescues, GameLogic.mNumSaveMeDoneWithGems);
    }

    /// <summary>Nobody loses a shark because a battery is empty.</summary>
    [Fact]
    public void The_offer_waits_for_who_has_lost_his_gamepad()
    {
        Input.IsScripted = true;
        GameInput.CurrentControlMethod = ControlMethod.joystick;
        Input.SetGamepad(true);
        Shark.healthPower = 0;
        Until(() => Panel.Thing.On);
        Input.SetGamepad(false);
        // Ten seconds are more than the offer lasts otherwise, so a panel still open shows that
        // its time stands still without the gamepad. Enter on the keyboard can still accept it.
        Seconds(10);
        Assert.True(Panel.Thing.On);
        Press(Key.Enter, 15);
        Assert.Equal(1, GameLogic.mNumSaveMeDoneWithGems);
    }

    /// <summary>Enter never sprints: one press is enough, whenever it comes and whatever else is being tapped. Space pays nothing.</summary>
    [Theory, InlineData(Key.Enter, 0.1f, 1), InlineData(Key.Enter, 0.5f, 1), InlineData(Key.Enter, 2, 1), InlineData(Key.Space, 2, 0)]
    public void Who_presses_enter_once_is_heard(Key key, float after, int rescues)
    {
        var gems = Sharks.PremiumCurrency;
        Input.IsScripted = true;
        Offer();
        // Each round is one tap of Space over three frames, a tenth of a second, so the key under
        // test comes after about that much tapping. In the last row Space itself is that key and
        // must not pay.
        for (var left = after; left > 0; left -= 0.1f)
        {
            Input.Set(Key.Space, true);
            Frames(1);
            Input.Set(Key.Space, false);
            Frames(2);
        }
        Press(key, 2);
        Seconds(0.5f);
        Assert.Equal((gems - rescues, rescues), (Sharks.PremiumCurrency, answers.Count));
    }

    /// <summary>Also for who has steered with the mouse: there are three seconds.</summary>
    [Fact]
    public void The_first_arrow_leads_from_the_gems_to_the_video_and_none_to_the_buttons_of_the_run()
    {
        QZM.Channel.type = QZM.ChannelType.oppo;
        Offer();
        Assert.Equal((Panel.m_gemsButton, true), (Interface.Selected, Interface.IsByKeys));
        Seconds(0.5f);
        Input.SetPointer(new Vector2(300, 300));
        Frames(2);
        // The first key moves from the gems to the video, and the other three find nothing further
        // to select. The key hint has to move along and sit on the selected button.
        foreach (var key in (Key[])[Key.Right, Key.Up, Key.Right, Key.Down])
        {
            Press(key, 2);
            Assert.Equal(Panel.m_saveMeVideoButton, Interface.Selected);
            Assert.True(Panel.m_key!.Thing.IsActive);
            Assert.Equal(Panel.m_saveMeVideoButton, Panel.m_key.Thing.GetAbove<Button>()!.Thing);
        }
        // Offline there is no video button, so the same arrow leaves the selection on the gems.
        Faults.Inject("network", "offline");
        Offer();
        Seconds(0.5f);
        Press(Key.Right, 2);
        Assert.Equal((false, Panel.m_gemsButton), (Panel.mAdsButtonShown, Interface.Selected));
    }

    [Fact]
    public void The_offer_runs_out_but_not_while_nobody_can_see_it()
    {
        Shark.healthPower = 0;
        Frames(2);
        // Taken shortly after death and compared at the end: waiting for the answer must not add
        // to the game time.
        var lived = GameLogic.GameTime;
        for (var i = 0; i < 300 && !Panel.Thing.On; i++) Frames(1);
        // Five seconds of pause and five without focus must not use up the offer. Only the 2
        // seconds after them count, and the 3 that follow bring it to its end.
        App.AddToPauseStack(this);
        Seconds(5);
        App.RemoveFromPauseStack(this);
        Hud.Thing.Tell("WindowFocus", false);
        Seconds(5);
        Hud.Thing.Tell("WindowFocus", true);
        Seconds(2);
        Assert.Equal((true, false), (Panel.Thing.On, GameLogic.IsGameOver));
        Seconds(3);
        Assert.Equal((false, true, lived), (Panel.Thing.On, GameLogic.IsGameOver, GameLogic.GameTime));
        var gems = Sharks.PremiumCurrency;
        // A click after the end must neither take gems nor revive the shark.
        Panel.OnClickBuyWithGems();
        Assert.Equal((gems, true), (Sharks.PremiumCurrency, Shark.isDead));
    }

    [Fact]
    public void An_offer_with_a_video_shows_its_price_also_after_one_without()
    {
        QZM.Channel.type = QZM.ChannelType.oppo;
        // The first offer has no video button and the second has one. The panel serves both, so
        // the arrangement of the first must not remain, or the two buttons would overlap.
        Faults.Inject("network", "offline");
        Offer();
        Panel.OnClickBuyWithGems();
        Faults.Clear();
        Offer();
        Frames(1);
        var (gems, video) = (Panel.m_gemsButton!.Get<Engine.Area>()!.OnCanvas, Panel.m_saveMeVideoButton!.Get<Engine.Area>()!.OnCanvas);
        Assert.True(Panel.mAdsButtonShown && !gems.Touches(video), $"{gems} {video}");
    }

    /// <summary>The shop comes up, the player leaves it again, and the offer is still there.</summary>
    [Fact]
    public void Who_lacks_gems_may_visit_the_shop()
    {
        (GameLogic.sessionPremiumCurrency, Sharks.PremiumCurrency) = (0, 0);
        Offer();
        Seconds(1);
        Panel.OnClickBuyWithGems();
        Assert.True(App.paused);
        // Waits up to 90 frames for the shop to come up, so a shop that never does fails at the
        // next line instead of hanging.
        for (var i = 0; i < 90 && Popups.GetPopupsCount() == 0; i++) Frames(1);
        Popups.GetCurrentPopup<UIPopup>()!.OnButtonClose();
        Frames(3);
        Assert.Equal((false, true, true, 0), (App.paused, Panel.Thing.On, Panel.m_buttons!.IsTouchable, answers.Count));

        Panel.OnClickBuyWithGems();
        for (var i = 0; i < 90 && Popups.GetPopupsCount() == 0; i++) Frames(1);
        // Now gems arrive while the shop is open. Closing it completes the purchase without
        // another click: 2 - 1 leaves 1 gem and a single answer.
        Sharks.PremiumCurrency = 2;
        Popups.GetCurrentPopup<UIPopup>()!.OnButtonClose();
        Frames(3);
        Assert.Equal((false, 1, (true, false)), (App.paused, Sharks.PremiumCurrency, Assert.Single(answers)));
    }
}
