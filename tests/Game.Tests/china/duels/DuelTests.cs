/*
 * Plays duels through the menus against rivals who score 3,000, and checks the purse, the screens
 * and the requests afterwards. On the usual path FindRival pays the wager and stops before the
 * run, HandIn sets a score and closes the results without a swim, and Menu_PVPResult shows the
 * outcome while the reward is claimed. Faults.Inject has to come before the step whose request it
 * breaks. Kill restarts the game without a last save, so later checks see only what was written or
 * what the server knows, and OpenNewestRecord claims what is still owed.
 */
using System.IO;
using System.Linq;
using QZM;
using Screen = MenuManager.EMenuType;

namespace SharkTide.GameTests;

/// <summary>A duel from the lobby to the claim, as the player clicks through it.</summary>
public sealed class DuelTests : DuelGame
{
    private static bool HasMarker => Menu<Menu_PVP>().m_tips.On;

    /// <summary>
    /// The player starts with 1,000 coins and 50 gems. The coin wager is 100 and a victory pays
    /// 180, so 1000 - 100 + 180 = 1080; a draw returns the 100. The gem wager is 2 and a victory
    /// pays 4, which makes 52. Points depend on the wager, 5 or 10, and come with a defeat as well,
    /// but not with a draw.
    /// </summary>
    [Theory]
    [InlineData("BtnCoins", 5000, "victory", 1080, 50, 5)]
    [InlineData("BtnCoins", 3000, "draw", 1000, 50, 0)]
    [InlineData("BtnGems", 2995, "defeat", 1000, 48, 10)]
    [InlineData("BtnGems", 3005, "victory", 1000, 52, 10)]
    public void The_outcome_pays_once(string wager, int score, string banner, int coins, int gems, int points)
    {
        FindRival(wager);
        // The wager is already gone before the run begins.
        Assert.Equal(wager == "BtnCoins" ? (900, 50, 0) : (1000, 48, 0), Wallet);
        Assert.StartsWith("电脑·", Duels.currentMatchVo!.opponent.UserName);
        HandIn(score);
        var result = Menu<Menu_PVPResult>();
        Assert.Equal((true, "3,000", (coins, gems, points)), (Seen(banner).Alive(), result.m_ScoreOp.Text, Wallet));
        // The icon stands right of the middle, on the rival's side, only when the player has lost.
        Assert.Equal(banner == "defeat", result.m_ResultIconVictory.LocalPosition.X > 0);

        Kill();
        // The purse is read again after the restart, because what was not saved before it is lost.
        var before = Wallet;
        // Looking at a settled duel shows its banner again but must pay nothing.
        OpenNewestRecord();
        Assert.Equal((true, (before.Coins, before.Gems, points)), (Seen(banner).Alive(), Wallet));
    }

    /// <summary>The last stop before the run sells some, when the match already knows what both wear.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_flak_jacket_is_seen_once_and_on_its_owner_alone(bool isBoughtLate)
    {
        if (isBoughtLate) FindRival();
        Deza._Instance._InventoryManager.AddItemToInventory("Flak Jacket", 1, false, SharkType.none);
        if (!isBoughtLate) FindRival();
        HandIn(3000);
        var result = Menu<Menu_PVPResult>();
        Assert.Equal((1, 0), (Jackets(result.sharkMe), Jackets(result.sharkOp)));

        // Counts the jackets below one shark, so a jacket fitted twice shows as 2 and one on the
        // wrong side as 1 for the rival.
        static int Jackets(SharkLoader side) => side.shark!.GetAllBelow<Accessory>().Count(static worn => worn.m_isFlakJacket);
    }

    [Fact]
    public void Who_is_called_away_before_the_lobby_is_there_does_not_wait_for_it()
    {
        Duels.TryOpenPVPMenu();
        // Two frames leave the lobby still on its way, as the kept picture shows. Going back then
        // has to release the picture and the spinner.
        Frames(2);
        Assert.True(Window.KeepsPicture);
        MenuManager.Instance.backMain(SharkType.none, false);
        Seconds(1);
        Assert.Equal((false, false), (Window.KeepsPicture, BFOAPI.isSpinnerRunning));
    }

    [Fact]
    public void The_results_show_their_shark_until_the_outcome_is_there()
    {
        FindRival();
        // The score gets no reply, which holds the game in the state between the results and the
        // outcome.
        Faults.Inject("edition/scorev2", "silence");
        // The state and the popup are set by hand, so that the results appear without a run.
        Deza._FlowManager.State = FlowManager.EState.ResultsScreen;
        var results = PopupManager.Instance.GetPopup<Popup_ResultsScreen>(PopupManager.EPopupType.ResultsScreen);
        results.Setup();
        results.ShowPopup(null);
        Seconds(2);
        results.OnButtonClose();
        Seconds(2);
        Assert.True(BFOAPI.isSpinnerRunning);
        Assert.Contains(World.FindAll<Menu_Shark>(), static shark => shark.Thing.Parent is { Name: "Container" });
    }

    /// <summary>The reef shark does not duel, and the lobby shows another in its place.</summary>
    [Theory]
    [InlineData(false, SharkType.reef)]
    [InlineData(true, SharkType.hammerhead)]
    public void Leaving_the_duels_brings_back_the_shark_that_the_player_has_chosen(bool choosesAnother, SharkType shark)
    {
        MenuManager.Instance.backMain(SharkType.reef, false);
        EnterLobby();
        Assert.Equal(SharkType.mako, Purse.currentShark);
        // A step with the arrow makes the hammerhead the player's own choice, which is kept; the
        // mako that the lobby put in by itself gives way to the reef again.
        if (choosesAnother) Menu<Menu_PVP>().onArrowRight();
        Seconds(1);
        Click("ButtonBack");
        Assert.Equal((Screen.Main, shark), (Shown, SharksCarouselManager.Instance!.ActiveShark));
    }

    /// <summary>Evolved forms do not duel, and this player has no other shark.</summary>
    [Fact]
    public void An_evolved_shark_duels_in_its_first_form_and_is_evolved_again_afterwards()
    {
        // With the mako locked, the hammerhead is the one shark left for the lobby to offer.
        Purse.GetStats(SharkType.mako)!.progress.playLocked = true;
        Purse.GetStats(SharkType.hammerheadEvolved)!.progress.playLocked = false;
        MenuManager.Instance.backMain(SharkType.hammerhead, false);
        // The row is asked for the hammerhead but settles on its evolved form only after a while.
        Until(static () => SharksCarouselManager.Instance!.ActiveShark == SharkType.hammerheadEvolved);
        Seconds(3);
        FindRival();
        Assert.Equal(SharkType.hammerhead, Purse.currentShark);
        HandIn(5000);
        // The first Back leads from the result to the lobby, the second to the main menu, where
        // the evolved form returns after a delay.
        Click("ButtonBack");
        Seconds(1.5f);
        Click("ButtonBack");
        Until(static () => Purse.currentShark == SharkType.hammerheadEvolved);
        Assert.Equal(Screen.Main, Shown);
    }

    [Theory]
    [InlineData("lost")]
    [InlineData("status:500")]
    public void A_claim_without_a_reply_is_paid_once_after_a_restart(string fault)
    {
        FindRival();
        Faults.Inject("edition/withdraw", fault);
        HandIn(5000);
        Until(static () => Shows(TextKey.claimPVPFailed));
        // The wager is paid and the reward is not: 1000 - 100 = 900. The spinner has to end as
        // well, or the player could not go on.
        Assert.Equal((900, false), (Wallet.Coins, BFOAPI.isSpinnerRunning));

        Kill();
        var before = Wallet.Coins;
        // The badge depends on the list of matches, which has to arrive first.
        Seconds(1.5f);
        Assert.True(Seen("BtnPVP")!.Get<QZMPVPButton>()!.hintObj.On);
        EnterLobby();
        Assert.True(HasMarker);
        OpenNewestRecord();
        // Opening the record a second time must not add another 180.
        OpenNewestRecord();
        Assert.Equal((before + 180, 5), (Wallet.Coins, Wallet.Points));
        EnterLobby();
        Assert.False(HasMarker);
    }

    [Fact]
    public void A_reward_gets_its_badge_also_when_the_server_was_away_at_first()
    {
        static bool HasBadge() => Seen("BtnPVP")!.Get<QZMPVPButton>()!.hintObj.On;
        FindRival();
        Faults.Inject("edition/withdraw", "status:500");
        HandIn(5000);
        Until(static () => Shows(TextKey.claimPVPFailed));
        // Quit and Boot are called apart, so that the fault is in place before the new game asks
        // for its matches.
        Quit();
        // Only one request fails, so the badge can come solely from the game asking again within
        // the minute waited below.
        Faults.Inject("edition/matchlist", "status:500", 1);
        Boot();
        Seconds(3);
        Assert.False(HasBadge());
        Seconds(60);
        Assert.True(HasBadge());
    }

    /// <summary>The server pays once, and whatever the game has then not saved is gone with it.</summary>
    [Fact, LogsFault("The save was not written")]
    public void A_win_that_no_save_can_remember_waits_until_there_is_room()
    {
        FindRival();
        // A directory under the name of the temporary file makes each attempt to write the save
        // fail.
        var block = Directory.CreateDirectory(Path.Combine(Profile, "local.sav.temp.new"));
        HandIn(5000);
        Until(static () => Shows(TextKey.claimPVPFailed));
        Assert.Equal((900, false), (Wallet.Coins, BFOAPI.isSpinnerRunning));
        CloseMessage();
        // After the message about the claim, the player is also told that saving failed.
        Assert.Equal((Screen.Menu_PVP, true), (Shown, Shows("FE_CLOUDSAVE_PREEMPT_SAVE_FAILURE_MSG")));

        Kill();
        // The block goes only after the restart, so the first game had no chance to save the win;
        // now the claim can succeed.
        block.Delete();
        var before = Wallet.Coins;
        OpenNewestRecord();
        Assert.Equal((before + 180, 5), (Wallet.Coins, Wallet.Points));
    }

    /// <summary>The game forgets a score as soon as the server has it, so the server's file may not stay behind the game's.</summary>
    [Fact]
    public void A_win_that_was_handed_in_over_a_full_disk_outlives_the_game()
    {
        FindRival();
        GameLogic.playerScore = 5000;
        // The score is only kept here and not sent; entering the lobby hands it in.
        PVPUIManager.KeepScore();
        // Here the server's own file is the one that cannot be written, while the game's save
        // still works.
        var block = Directory.CreateDirectory(Path.Combine(Profile, "outside", "duels.json.new"));
        EnterLobby();
        Assert.True(HasMarker);
        block.Delete();
        // This save comes when there is room again, and is the last chance before the kill for the
        // server's file to catch up.
        Deza.SaveGame(false);

        Kill();
        // An unsent score would not be forgiven after an hour: the duel would be settled without
        // it and show no victory.
        Date.Start += TimeSpan.FromHours(1);
        var before = Wallet.Coins;
        OpenNewestRecord();
        Assert.Equal((true, before + 180), (Seen("victory").Alive(), Wallet.Coins));
    }

    /// <summary>Nobody pays for a duel that the game never let him fight, and nobody gets out of one by ending the game.</summary>
    [Theory]
    [InlineData("preparing", "draw", 100, 0)]
    [InlineData("preparing", "draw", 100, 0, -300 * 24 * 60)]
    [InlineData("swimming", "defeat", 0, 5)]
    [InlineData("giving up", "defeat", 0, 5)]
    public void A_duel_without_a_score_is_lost_only_if_it_was_fought(string end, string banner, int back, int points, int minutesLater = 10)
    {
        // A duel that stops at this screen is called off, and its wager of 100 comes back as a
        // draw. One that reached the sea, or whose score was given up, counts as a defeat with 5
        // points.
        FindRival();
        if (end == "swimming") Click("BtnPlay");
        if (end == "swimming") Until(static () => World.Find<QZMUIHud>().Alive() && Deza._FlowManager.State == FlowManager.EState.InGame, 30);
        if (end == "giving up")
        {
            // Only the first attempt to send the score is refused; accepting the message then
            // gives the duel up.
            Faults.Inject("edition/scorev2", "refused", 1);
            HandIn(5000);
            Until(static () => Shows(TextKey.uploadFail));
            Message!.OnAcceptClicked();
        }
        Frames(10);

        Kill();
        var before = Wallet.Coins;
        OpenNewestRecord();
        // Right after the restart only the duel that was never fought still waits for an outcome.
        Assert.Equal(end == "preparing", Menu<Menu_PVPResult>().m_WaitingOp.On);
        // One case turns the clock back by 300 days, which is -432,000 minutes, and the duel must
        // be settled all the same.
        Date.Start += TimeSpan.FromMinutes(minutesLater);
        OpenNewestRecord();
        Assert.Equal((true, before + back, points), (Seen(banner).Alive(), Wallet.Coins, Wallet.Points));
    }

    /// <summary>The results were never closed: the game crashed behind them or in the sea, or its window was closed there.</summary>
    [Theory]
    [InlineData("results", 1)]
    [InlineData("sea", 0)]
    [InlineData("window", 1)]
    public void A_duel_that_was_won_is_paid_after_a_restart(string end, int duelsOfTheDay)
    {
        FindRival();
        Click("BtnPlay");
        Until(static () => Deza._FlowManager.State == FlowManager.EState.InGame, 30);
        GameLogic.playerScore = 5000;
        if (end == "results") GameLogic.OnPlayerDeath();
        // The flag is set for the closed window alone; the other cases end by Kill as a crash
        // would.
        Window.WantsToClose = end == "window";
        Window.Close();
        // In the sea nothing marks the end of the run, so the score has to be kept while swimming;
        // 31 seconds give the game time to do that.
        if (end != "window") Seconds(end == "sea" ? 31 : 2);

        Kill();
        Date.Start += TimeSpan.FromHours(1);
        var before = Wallet.Coins;
        EnterLobby();
        Assert.True(HasMarker);
        OpenNewestRecord();
        Assert.Equal((true, "5,000", before + 180), (Seen("victory").Alive(), Menu<Menu_PVPResult>().m_ScoreMe.Text, Wallet.Coins));
        // Asking for the record again must leave the purse at a single reward.
        OpenNewestRecord();
        // The main menu has handed the score in, before anybody listened here.
        Assert.Equal((before + 180, 0), (Wallet.Coins, Asked.Count(static request => request.Path.Contains("scorev2"))));
        // The daily task counts the duel if the results or the closing of the window were reached,
        // but not after a crash in the sea, although that duel is paid too.
        Assert.Equal(duelsOfTheDay, QZMTool.getUserDataByKey(UserDataKey.taskValue("9"), 0));
    }

    [Theory]
    [InlineData("again", Screen.Menu_PVPResult, 1080)]
    [InlineData("give up", Screen.Menu_PVP, 900)]
    [InlineData("wait", Screen.Menu_PVPResult, 900)]
    public void A_score_whose_reply_is_lost_can_be_sent_again(string choice, Screen next, int coins)
    {
        FindRival();
        // A step with the keys before the message makes it open with a button selected, which is
        // checked below.
        Interface.Go(Vector2.UnitY);
        Faults.Inject("edition/scorev2", "lost", 1);
        HandIn(5000);
        Until(static () => Shows(TextKey.uploadFail));
        Frames(20);
        Assert.Same(Message!.m_twoButtonsCancelLabel!.Thing.Parent, Interface.Selected);
        // The buttons are not what their names suggest: Cancel sends the score again, and Accept
        // gives the duel up.
        if (choice == "again") Message!.OnCancelClicked();
        if (choice == "give up") Message!.OnAcceptClicked();
        // Without an answer the message has to give way by itself within 121 seconds, leaving the
        // result open and unpaid.
        Seconds(choice == "wait" ? 121 : 3);
        Assert.Equal((next, coins, false, false), (Shown, Wallet.Coins, BFOAPI.isSpinnerRunning, PVPUIManager.isPVP));
        EnterLobby();
        var sent = Asked.FindAll(static request => request.Path.Contains("scorev2")).ConvertAll(static request => request.Text);
        // Each choice ends in a second request. After giving up it no longer holds the 5,000, so
        // the score that was first sent cannot be counted later.
        Assert.Equal((2, choice != "give up"), (sent.Count, sent[^1].Contains("5000")));
    }

    [Fact]
    public void A_refused_fetch_keeps_the_scores_that_were_handed_in()
    {
        FindRival();
        // The fault comes after the match was found, so only the fetch that follows the score
        // fails.
        Faults.Inject("edition/matchinfo", "err");
        HandIn(5000);
        Assert.Equal((Screen.Menu_PVPResult, 5000, 3000), (Shown, Duels.currentMatchVo!.player.score, Duels.currentMatchVo.opponent.score));
    }

    [Theory]
    [InlineData("queue", "status:500")]
    [InlineData("queueinfo", "html")]
    [InlineData("queueinfo", "never-pairs")]
    [InlineData("matchinfo", "err")]
    [InlineData("matchinfo", "silence")]
    public void A_search_that_fails_costs_nothing_and_leaves_nothing(string path, string fault)
    {
        // The lobby is opened first, so that the fault hits the search and not the way in.
        EnterLobby();
        Faults.Inject("edition/" + path, fault);
        Click("BtnCoins");
        Until(static () => Shows(TextKey.matchFailMessage), 31);
        // The count has to stay the same for three seconds, which shows that the failed search no
        // longer asks the server.
        var asked = Asked.Count;
        Seconds(3);
        Assert.Equal(asked, Asked.Count);
        CloseMessage();
        // The purse is full again and the account has no match, so no record of the failed search
        // can be opened later.
        Assert.Equal((Screen.Menu_PVP, 1000, false, 0), (Shown, Wallet.Coins, PVPUIManager.isPVP, Account.Matches.Count));
    }

    [Fact]
    public void A_sharks_own_baby_does_not_swim_between_the_two()
    {
        var bag = Deza._Instance._InventoryManager;
        bag.AddItemToInventory("Baby Mako", 1, false, SharkType.mako);
        bag.SetEquipped(SharkType.mako, "Baby Mako", true);
        Purse.currentShark = SharkType.mako;
        FindRival();
        HandIn(10);
        var shark = Menu<Menu_PVPResult>().sharkMe.shark!;
        // The player's shark stands on the left, so a smaller X puts the baby on the outer side,
        // away from the rival.
        Assert.True(shark.GetBelow<Accessory>()!.Thing.Position.X < shark.Position.X);
    }

    [Fact]
    public void A_sharks_whole_squad_is_in_the_picture()
    {
        string[] squad = ["Baby Seal", "Baby Bunny", "Baby Pirate", "Baby Ball"];
        var bag = Deza._Instance._InventoryManager;
        // The three upgrades come before the babies, so that all four can be worn at once.
        for (var i = 1; i <= 3; i++) bag.AddItemToInventory("Shark Signal Upgrade" + i, 1, false, SharkType.mako);
        foreach (var baby in squad)
        {
            bag.AddItemToInventory(baby, 1, false, SharkType.mako);
            bag.SetEquipped(SharkType.mako, baby, true);
        }
        Purse.currentShark = SharkType.mako;
        FindRival();
        HandIn(10);
        var babies = Menu<Menu_PVPResult>().sharkMe.shark!.GetAllBelow<Accessory>();
        Assert.Equal(squad.Length, babies.Count);
        // Half a baby has to fit between its middle and the edge.
        Assert.All(babies, static baby => Assert.InRange(QZMSharkPosition.getSharkCamera()!.WorldToView(baby.Thing.Position).X, 0.05f, 0.5f));
    }

    [Fact]
    public void An_unknown_shark_is_a_dark_shape()
    {
        Faults.Inject("edition/matchinfo", "unknown-shark");
        FindRival();
        HandIn(10);
        var result = Menu<Menu_PVPResult>();
        // Only the rival's side falls back to the placeholder; the player's own shark is loaded as
        // usual.
        Assert.Equal((true, false, true), (result.sharkMe.shark.Alive(), result.sharkOp.shark.Alive(), result.sharkOp.placeholder!.On));
    }

    [Theory]
    [InlineData("edition/matchlist", "status:500")]
    [InlineData("edition/static", """body:{"err":"down","errcode":20}""")]
    public void A_lobby_that_cannot_be_prepared_leads_back_and_works_the_next_time(string where, string fault)
    {
        // The fault lasts for one request, so the second visit to the lobby meets a working
        // server.
        Faults.Inject(where, fault, 1);
        Duels.TryOpenPVPMenu();
        Until(static () => Shows(TextKey.serverErrorRetryLater));
        CloseMessage();
        Assert.Equal((Screen.Main, false), (Shown, BFOAPI.isSpinnerRunning));
        EnterLobby();
        // The price comes from the server's data, so seeing it proves that the second preparation
        // went through.
        Assert.Equal("100", Menu<Menu_PVP>().m_textCostAmountCoins.Text);
    }

    [Fact]
    public void The_lobby_offers_the_sharks_that_may_duel_and_gives_the_others_back()
    {
        var row = SharksCarouselManager.Instance!;
        var all = row.GetSharksCount();
        // Only one frame passes after the click, so that the wait below catches the lobby while
        // its entry still plays.
        Click(Seen("BtnPVP"), thenFrames: 1);
        Until(() => Shown == Screen.Menu_PVP && row.IsRunning);
        var lobby = Menu<Menu_PVP>();
        Assert.True(lobby.m_EnterGridAnimation.Thing.IsActive);
        Seconds(1);
        // The row is cut down to the mako and the hammerhead. The mako is first, so there is
        // nothing to its left.
        Assert.Equal((2, SharkType.mako, false, true), (row.GetSharksCount(), Purse.currentShark, lobby.arrowLeft.On, lobby.arrowRight.On));
        Click("ArrowRight");
        // Prices belong to the shark: the hammerhead costs 150 coins where the mako costs 100.
        Assert.Equal(("150", "5", false), (lobby.m_textCostAmountCoins.Text, lobby.m_textRewardAmountGems.Text, lobby.arrowRight.On));

        // One coin less than the wager has to bring up a popup instead of a search.
        Purse.Currency = 149;
        Click("BtnCoins");
        Until(static () => BFOAPI.isPopupShowing);
        Assert.Equal(Screen.Menu_PVP, Shown);
        GUIRoot.Instance.CleanPopupLayer();
        Click("ButtonBack");
        // The whole row is back, and the shark chosen in the lobby stays chosen.
        Assert.Equal((Screen.Main, all, SharkType.hammerhead), (Shown, row.GetSharksCount(), row.ActiveShark));
    }

    [Fact]
    public void A_shark_in_the_pub_or_away_has_its_own_sign_and_is_offered_no_wager()
    {
        SharkHomeModelTests.Configure();
        // The mako is set to work in the pub for 600 seconds from now.
        var task = QZMSharkHomeManager.Instance.m_pubReward[0];
        (task.mName, task.mUseShark, task.mInProgress) = ("busy", nameof(SharkType.mako), true);
        (task.mStartTime, task.mUseSeconds) = (ServerTimeManager.Instance.Now, 600);
        EnterLobby();
        Assert.Equal((false, 960), (Seen("BtnCoins").Alive(), Seen("Tip")!.Get<Area>()!.OnCanvas.Centre.X));
        Click("ArrowRight");
        Assert.True(Seen("BtnCoins").Alive());
        QZMManager.Instance.missionDiscovery.missions[0].startDiscover(ServerTimeManager.Instance.Now, nameof(SharkType.hammerhead), viaAd: false);
        // The hammerhead left while it was on show, so the test steps away and back to have its
        // sign drawn anew.
        Click("ArrowLeft");
        Click("ArrowRight");
        Assert.Equal((false, false, true), (Seen("BtnCoins").Alive(), Seen("Tip").Alive(), Seen("Away").Alive()));
        string Said() => Menu<Menu_PVP>().Thing.GetBelow<DiscoveringTip>()!.words.Get<Label>()!.Text;
        // The mako is still busy and no other shark can duel, so the text gives the time alone.
        // Once the mako is free, a second line is added.
        Assert.Matches(@"^14分钟\d+秒后归来$", Said());
        task.mInProgress = false;
        // A little more than a second passes, so that the countdown has renewed its text.
        Seconds(1.1f);
        Assert.Matches(@"^14分钟\d+秒后归来\n先换条鲨鱼玩吧$", Said());
    }

    [Fact]
    public void Supplies_are_sold_at_their_sale_price_up_to_what_can_be_carried()
    {
        FindRival();
        var (equip, bag) = (Menu<PVPEquip>(), Deza._Instance._InventoryManager);
        var tile = equip.Thing.GetAllBelow<MenuEdit_ItemView>().Find(static view => view.m_shopItem!.itemtype == ItemType.FlakJacket)!;
        var item = tile.m_shopItem!;
        // The bag is filled to one below the limit and the purse holds exactly one sale price, so
        // of the two purchases below only the first can go through.
        bag.AddItemToInventory(item.id, item.MaxCarryable - 1, false, SharkType.none);
        item.m_fakeDiscount = 0.5f;
        Deza._Instance._SharkStats.Currency = item.DiscountedPrice;
        equip.onBuy(tile);
        equip.onBuy(tile);
        Assert.Equal((0, item.MaxCarryable), (Wallet.Coins, bag.GetItemQuantity(item.id)));
        // The jacket counts for the megalodon, but the horror shark is sent without one.
        Assert.Equal((item.id, ""), (PVPUIManager.serializeEquipmentsOn(SharkType.megalodon), PVPUIManager.serializeEquipmentsOn(SharkType.horror)));
    }

    [Fact]
    public void Keys_open_the_card_of_a_supply_before_it_costs_anything()
    {
        FindRival();
        var tile = Menu<PVPEquip>().Thing.GetAllBelow<MenuEdit_ItemView>().Find(static view => view.m_shopItem!.itemtype == ItemType.FlakJacket)!;
        Press(Key.Up, 8);
        Interface.Selected = tile.m_btnUsedByJoypad.Thing;
        // The first Enter opens the card and costs nothing; the second buys at the full price and
        // leaves the card open. 900 is what the coin wager has left.
        foreach (var (key, price) in (ReadOnlySpan<(Key, int)>)[(Key.Enter, 0), (Key.Enter, tile.m_shopItem!.standardCurrencyPrice)])
        {
            Press(key, 20);
            Assert.Equal((900 - price, true), (Wallet.Coins, PopupManager.Instance.GetCurrentPopup<Popup_BuyItem>().Alive()));
        }
        // Escape closes the card, and the selection goes on to the button that starts the run.
        Press(Key.Escape, 8);
        Assert.Equal(("持有 1", "BtnPlay"), (tile.m_descriptionLabel.Text, Interface.Selected!.Name));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_countdown_starts_the_run_and_the_clock_ends_it_through_a_pause(bool leavesByEscape)
    {
        FindRival();
        // An open card holds the countdown back: 62 seconds later the game is still in the menus,
        // and it starts once the card is closed.
        Menu<PVPEquip>().onShowInfo(Menu<PVPEquip>().Thing.GetBelow<MenuEdit_ItemView>()!);
        Seconds(62);
        Assert.Equal(FlowManager.EState.InFrontEnd, Deza._FlowManager.State);
        PopupManager.Instance.GetCurrentPopup<UIPopup>()!.OnButtonClose();
        Until(static () => Deza._FlowManager.State == FlowManager.EState.InGame, 30);
        var (overlay, time) = (World.Find<QZMUIHud>()!, World.Find<UIHud>()!.m_time!);
        Frames(2);
        Assert.Equal("还差 3,000 分", overlay.standing.Text);
        (GameLogic.playerScore, GameLogic.sessionStandardCurrency) = (5000, 300);
        Frames(2);
        // The standing is the difference to the rival: 5,000 - 3,000 = 2,000.
        Assert.Equal("领先 2,000 分", overlay.standing.Text);
        (overlay.m_CoolDownObj.On, overlay.m_TextLeftTime.Text) = (true, "9");
        var camera = GameLogic.gameCamera!.NorvCamera!;
        var behind = overlay.m_CoolDownObj.Position.XY();
        // Puts a points label exactly behind the countdown's digit. The digit's place on the
        // screen is turned back into a place in the sea at the player's depth, and the watch must
        // then report nothing about the countdown.
        GameLogic.Messages!.ShowPoints(80, new Vector3(0, 0.01f, 0),
            camera.ScreenToWorld(new Vector3(behind, camera.WorldToScreen(GameLogic.player!.position).Z)));
        Frames(1);
        Assert.DoesNotContain(SharkTide.Driver.WordsWatch.FaultsNow(), static found => found.Fault.Contains("CoolDown"));
        UIHudManager.Instance!.PauseGame();
        // The duel's clock runs on through the pause: of about 180 seconds, 149 pass here and 31
        // are left.
        Seconds(149);
        Assert.Contains("5,000 分定胜负", PopupManager.Instance.GetCurrentPopup<Popup_Pause>()!.m_duelNote!.Text);
        Assert.Equal(("00:31", Colour.White), (time.Text, time.Colour));
        // With 22 more seconds gone about 9 remain, so the time turns red and the large countdown
        // shows as well.
        Seconds(22);
        Assert.Equal((true, true, "9"), (time.Colour.R > 2 * time.Colour.G, overlay.m_CoolDownObj.On, overlay.m_TextLeftTime.Text));

        // Now 149 + 22 + 9.5 = 180.5 seconds are over, so the run must have ended although the
        // pause was never closed.
        Seconds(9.5f);
        var results = PopupManager.Instance.GetCurrentPopup<Popup_ResultsScreen>()!;
        // The results are the only popup, so the pause has gone with the run.
        Assert.Equal(1, PopupManager.Instance.GetPopupsCount());
        Until(() => results.IsReadyToLeave);
        var earned = results.TotalCoins;
        if (leavesByEscape) Press(Key.Escape, 1); else results.m_nextButton!.Click();
        Until(static () => Seen("victory").Alive());
        Seconds(4);
        // 900 after the wager, 180 for the victory and the coins of the run make up the purse. The
        // counter on the screen has to agree, and the clock has to run at full speed again after
        // the pause.
        Assert.Equal((1080 + earned, 1080 + earned, 1f), (Wallet.Coins, CurrencyManager.Instance!.GetUICurrencyScript()!.Shown.coins, Clock.Scale));
    }
}
