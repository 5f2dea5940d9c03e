/*
 * Plays the pub of the shark home through clicks, keys and a clock that moves either way, then
 * checks purse, posters and stored slots. The constructor hangs three known tasks, and some tests
 * hang others in their place. Slots and posters share an index: a test prepares
 * Home.m_pubReward[i] and then reads or clicks Posters[i]. The usual path is start button, setup,
 * BtnSetOut, wait, reward button. Several tests kill the game on the way to see what was saved.
 */
using System.Linq;
using QZM;
using Slot = QZM.QZMSharkHomeManager.SharkPubTaskReward;

namespace SharkTide.GameTests;

public sealed class SharkPubTests : HomeGame
{
    /// <summary>
    /// The order counts: on the shelf these follow the pet, so Crab Fork is tile 2 and Bicorne tile
    /// 3. One worn of the three cuts 600 seconds by 33% to 402, and all three leave nothing to wait
    /// for.
    /// </summary>
    private const string Pieces = "Belly Pouch,Crab Fork,Bicorne";

    public SharkPubTests()
    {
        Hang(0, "reef", "Baby Reef");
        Hang(1, "mako", "Baby Ice");
        Hang(2, "hammerhead", "Baby Hammerhead");
    }

    private static QZMMI_SH_SharkPub Pub => Screen.m_SH_SharkPub;
    private static QZMMI_SH_SharkPubView[] Posters => Pub.m_pubViews;
    private static InventoryManager Bag => Deza._Instance._InventoryManager;

    /// <summary>A task of ten minutes that pays 300 coins.</summary>
    private static Slot Hang(int slot, string shark, string pets = "Baby Ice", string pieces = Pieces) =>
        Home.m_pubReward[slot] = new()
        {
            mName = "替老板收酒钱", mUseShark = shark, mPets = pets, mEquipments = pieces,
            mUseSeconds = 600
        };

    private static void Own(string ids)
    {
        foreach (var id in ids.Split(',')) Bag.AddItemToInventory(id, 1, true, SharkType.reef);
    }

    /// <summary>
    /// Sends him on task 0 in whatever he owns of its items. With none owned, BtnEquipAll just
    /// shows a notice and he is away for the full 600 seconds. The pub stays open, and callers go
    /// on clicking in it.
    /// </summary>
    private static void SendReefShark()
    {
        Click("BtnPub");
        Click(Posters[0].m_obj_BtnStartTask);
        Click("BtnEquipAll");
        Click("BtnSetOut");
    }

    [Fact]
    public void A_shark_is_dressed_and_sent_and_is_missing_from_the_main_menu_until_his_reward_is_claimed()
    {
        Own("Crab Fork,Top Hat");
        Click("BtnPub");
        Click(Posters[0].m_obj_BtnStartTask);
        // He begins the setup bare, so the percentages below come from these clicks alone.
        Assert.Empty(Bag.GetEquippedItems(SharkType.reef));
        // Tile 0 is the pet, Baby Reef, which has to be bought. Buying also puts it on: no equip
        // click follows, yet the pets show 200%.
        Click(Pub.m_SP_SharkEquip.Views[0].m_buttonBuy);
        Click(PopupManager.Instance.GetCurrentPopup<Popup_BuyItem>()!.m_buyButton.Thing);
        Click(Pub.m_SP_SharkEquip.Views[2].m_buttonEquip);
        Assert.Contains("200%", Pub.m_lab_EqPets.Text);
        Assert.Contains("33%", Pub.m_lab_EqEquipments.Text);
        Click("BtnSetOut");
        // One piece of three turns 600 seconds into 402. The pet has taken 400 of 1000 coins; the
        // doubled reward, 2 × 300, later makes 1200.
        Assert.Equal((402, "200%", 600), (Home.m_pubReward[0].mUseSeconds, Posters[0].m_lab_Mul.Text, Purse.Currency));

        Press(Key.Escape);
        var menu = Assert.IsType<UIMenu_Main>(MenuManager.Instance.GetCurrentMenu);
        Assert.True(World.Find<PubTaskTip>()!.root.IsActive && !menu.m_buttonPlay!.Thing.IsActive);
        // 402 − 100 leaves 302 seconds. A little more runs off before the label is read, so the
        // pattern takes five whole minutes as well as four and fifty-odd seconds.
        Pass(TimeSpan.FromSeconds(100));
        Seconds(1.1f);
        Assert.Matches("^酒馆任务中\n(5分钟|4分钟5.秒)后归来$", World.Find<PubTaskTip>()!.words.Get<Label>()!.Text);
        Pass(TimeSpan.FromSeconds(302));
        Seconds(1.1f);
        Assert.Equal(("酒馆任务完成\n快去领奖励吧", "领取"),
            (World.Find<PubTaskTip>()!.words.Get<Label>()!.Text, World.Find<SharkPubStop>()!.m_labStop.Text));
        Click("BtnStop");
        Click(Posters[0].m_obj_BtnGetReward);
        Assert.Equal(1200, Purse.Currency);
        Kill();
        Assert.Equal((1, 0), (Home.m_currentPubCompleteNum, Home.m_pubInPorgressTaskNum));
    }

    /// <summary>
    /// With nothing owned the button is grey but still takes the click and gives its reason. Items
    /// are added while the setup is closed, and the figures are read after it is opened again.
    /// </summary>
    [Fact]
    public void Before_he_sets_out_the_player_reads_how_long_the_shark_is_away_and_a_grey_button_says_why()
    {
        string Told() => $"{Pub.m_lab_TaskTime.Text.Split('\n')[0]}, {Pub.m_btnEquipAll.LooksDisabled == false}, {Pub.m_btnUnequipAll.On}";
        Click("BtnPub");
        Click(Posters[0].m_obj_BtnStartTask);
        Assert.Equal("需要 10分钟, False, False", Told());
        Click("BtnEquipAll");
        Assert.Equal("这趟只认架上这几件，你还一件都没有", TakeNotice());
        Press(Key.Escape);
        Own("Crab Fork");
        Click(Posters[0].m_obj_BtnStartTask);
        Assert.Equal("需要 10分钟, True, False", Told());
        Click("BtnEquipAll");
        Assert.Equal("需要 6分钟42秒, True, True", Told());
        Click("BtnEquipAll");
        Assert.Equal("架上你有的都穿上了", TakeNotice());
        Press(Key.Escape);
        Own(Pieces);
        Click(Posters[0].m_obj_BtnStartTask);
        Click("BtnEquipAll");
        Assert.Equal("立即完成, True, True", Told());
    }

    /// <summary>
    /// A null button stands for leaving the setup with Escape. Task 1 wants a mako, so a reef shark
    /// in the main menu shows that the setup left the player's choice alone.
    /// </summary>
    [Theory]
    [InlineData("BtnSetOut")]
    [InlineData(null)]
    public void The_main_menu_keeps_its_shark_while_another_is_dressed_for_a_task(string? button)
    {
        Click("BtnPub");
        Click(Posters[1].m_obj_BtnStartTask);
        if (button != null) Click(button); else Press(Key.Escape);
        Press(Key.Escape);
        var menu = Assert.IsType<UIMenu_Main>(MenuManager.Instance.GetCurrentMenu);
        Assert.Equal((SharkType.reef, true), (SharksCarouselManager.Instance!.ActiveShark, menu.m_buttonPlay!.Thing.IsActive));
    }

    /// <summary>
    /// The counters start at 2 and the finished task is the third of the day, so the limit holds
    /// even before its reward is taken: video and refresh refuse and the 1000 coins stay. The claim
    /// pays a plain 300, as the pet is missing.
    /// </summary>
    [Fact]
    public void With_all_its_equipment_a_task_ends_at_once_but_only_as_often_as_the_day_allows()
    {
        Own(Pieces);
        Home.m_currentPubCompleteNum = Home.m_pubUpdatedNum = 2;
        SendReefShark();
        Assert.Equal("已完成", Posters[0].m_progress.label.Text);
        Assert.True(Posters[1].m_obj_BtnAD.Get<Button>()!.LooksDisabled);
        foreach (var button in (Thing[])[Posters[1].m_obj_BtnAD, Seen("Btn_Refresh")!])
        {
            Click(button);
            Assert.Equal(("今日次数已用完 3/3", 1000), (TakeNotice(), Purse.Currency));
        }
        Click(Posters[0].m_obj_BtnGetReward);
        Click("Btn_Close");
        Assert.Equal((1300, 2, "0", true),
            (Purse.Currency, Home.m_sharkPubLevel, Pub.m_lab_RefreshCost.Text, Pub.m_obj_AllComplete.On));
    }

    /// <summary>
    /// The kill falls between the video and the departure. What the video paid must outlast it, so
    /// poster 1 then offers its start button without a second video.
    /// </summary>
    [Fact]
    public void The_second_task_takes_a_video_and_there_is_no_third()
    {
        SendReefShark();
        WatchVideo(Posters[1].m_obj_BtnAD);
        Assert.Equal(SharkType.mako, Purse.currentShark);
        Kill();
        Click("BtnPub");
        Click(Posters[1].m_obj_BtnStartTask);
        Click("BtnSetOut");
        Assert.False(Home.isPubTaskPaid);
        Assert.Same(Posters[2].m_obj_BtnTaskUnempty, Posters[2].ShownButton);
        Pass(TimeSpan.FromSeconds(600));
        Assert.True(Posters[0].m_obj_BtnGetReward.On && Posters[1].m_obj_BtnGetReward.On && Screen.m_hintSharkPub.On);
    }

    [Fact]
    public void A_save_after_the_clock_was_set_back_begins_a_day_whose_tasks_are_seen_at_once()
    {
        SendReefShark();
        // Whole days alone would leave the time of day as it was. The half day moves it by twelve
        // hours, which the countdown below must show.
        Pass(TimeSpan.FromDays(-73.5));
        Deza.SaveGame();
        Posters[1].OnButton_StartTaskByAD();
        Frames(2);
        Assert.Equal(Home.m_pubReward.Select(static slot => slot.mName), Posters.Select(static poster => poster.m_lab_Title.Text));
        Assert.StartsWith("12:", Pub.m_lab_BotttomCountdown.Text, StringComparison.Ordinal);
    }

    /// <summary>
    /// With keys in use, the video button of task 1 is selected when the reward arrives. The
    /// selection must have moved to the reward before Enter comes, or Enter would start a video.
    /// Without keys there are two presses, and still just one claim.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Enter_takes_a_reward_that_has_come_and_starts_no_video(bool playsWithKeys)
    {
        SendReefShark();
        if (playsWithKeys)
        {
            Press(Key.Right);
            Interface.Selected = Posters[1].m_obj_BtnAD;
        }
        Pass(TimeSpan.FromSeconds(600));
        Frames(10);
        Press(Key.Enter);
        if (!playsWithKeys) Press(Key.Enter);
        Assert.Equal((1, false), (Home.m_currentPubCompleteNum, BFOAPI.isSpinnerRunning));
    }

    /// <summary>
    /// Crab Fork makes the task 402 seconds long, so a doubt of 600 outlasts it. A stopped task is
    /// neither running nor complete and gets its 600 seconds back; an ended one stays complete with
    /// 402.
    /// </summary>
    [Theory]
    [InlineData(true, 0)]
    [InlineData(false, 0)]
    [InlineData(true, 600)]
    [InlineData(false, 600)]
    public void A_task_is_stopped_unless_it_has_ended_while_the_player_was_asked(bool isInPub, int secondsOfDoubt)
    {
        Own("Crab Fork");
        SendReefShark();
        if (!isInPub) Press(Key.Escape);
        Click(isInPub ? "Btn_Stop" : "BtnStop");
        Pass(TimeSpan.FromSeconds(secondsOfDoubt));
        Click("Btn_Ok");
        var (slot, hasEnded) = (Home.m_pubReward[0], secondsOfDoubt > 0);
        Assert.Equal((hasEnded, hasEnded, hasEnded ? 402 : 600), (slot.mInProgress, slot.mComplete, slot.mUseSeconds));
        // In the main menu, stopping a task leaves the player there, while one that has ended
        // takes him to the home.
        Assert.Equal(isInPub || hasEnded, MenuManager.Instance.GetCurrentMenu is QZMMenu_SharkHome);
    }

    /// <summary>
    /// The wait has to start over from the earlier date, so that 601 seconds, one more than the
    /// task lasts, complete it. Counted from the old start it would take almost a year.
    /// </summary>
    [Fact]
    public void A_clock_that_is_put_back_holds_the_shark_for_one_task_at_most()
    {
        SendReefShark();
        Pass(TimeSpan.FromDays(-363));
        Assert.False(Home.m_pubReward[0].mComplete);
        Pass(TimeSpan.FromSeconds(601));
        Assert.True(Home.m_pubReward[0].mComplete);
    }

    /// <summary>
    /// Since hammerheadEvolved is unlocked below, a lock cannot be the reason there, and evolution
    /// has to be named instead. The last case asks for the very shark that SendReefShark has just
    /// sent.
    /// </summary>
    [Theory]
    [InlineData("tiger", false, "Root_NothaveShark")]
    [InlineData("hammerheadEvolved", false, "Root_NeedEvolution")]
    [InlineData("hammerhead", true, "Root_NeedNotEvolution")]
    [InlineData("reef", false, "Root_InPubTasked")]
    public void A_shark_that_cannot_go_is_told_why(string shark, bool isEvolved, string reason)
    {
        Hang(1, shark);
        SendReefShark();
        Purse.GetStats(SharkType.hammerheadEvolved)!.progress.playLocked = false;
        Purse.GetStats(SharkType.hammerhead)!.IsEvolved = isEvolved;
        Click(Posters[1].m_obj_BtnAD);
        Assert.Equal(reason, Assert.Single(Seen("Root_Center")!.Children, root => root.On).Name);
    }

    /// <summary>
    /// Confirmed at once, Btn_Ok calls the explorer back and the player stays in the main menu.
    /// After 900 seconds the expedition is over, so the same click keeps the explorer and opens the
    /// expeditions.
    /// </summary>
    [Theory]
    [InlineData(0, MenuManager.EMenuType.Main)]
    [InlineData(900, MenuManager.EMenuType.MenuMissionDiscovery)]
    public void An_explorer_takes_no_task_and_is_called_back_unless_he_is_done(int secondsOfDoubt, MenuManager.EMenuType ends)
    {
        var expedition = QZMManager.Instance.missionDiscovery.missions[0];
        Click("BtnPub");
        expedition.startDiscover(Now, "reef", false);
        Click(Posters[0].m_obj_BtnStartTask);
        Assert.NotNull(Seen("Root_InDiscovery"));
        Press(Key.Escape);
        Press(Key.Escape);
        Click("BtnStop");
        Pass(TimeSpan.FromSeconds(secondsOfDoubt));
        Click("Btn_Ok");
        Assert.Equal((ends, secondsOfDoubt > 0), (MenuManager.Instance.CurrentMenuType, expedition.hasExplorer));
    }

    /// <summary>
    /// Slot 0 gets locked and slot 2 is above the starting limit, so slot 1 alone counts and the
    /// price is 200. A limit of 2 brings slot 2 in: 2 × 200 = 400.
    /// </summary>
    [Fact]
    public void A_refresh_costs_200_for_each_task_that_it_replaces()
    {
        Home.m_pubReward[2].mSelfLevel = 2;
        Home.m_currentPubUpgradeConfig = new() { m_sevenPro = 100, m_dailyPubNum = 3 };
        Click("BtnPub");
        Click(Posters[0].m_tran_IsLock);
        Assert.Equal("200", Pub.m_lab_RefreshCost.Text);
        Click("Btn_RefreshLevel");
        Click("2");
        Press(Key.Escape);
        Assert.Equal("400", Pub.m_lab_RefreshCost.Text);
        Click("Btn_Refresh");
        Assert.Equal([0, 6, 6], Home.m_pubReward.Select(slot => slot.mSelfLevel));
        // Without this wait the click could be dropped as a double tap. Slot 0 is locked and the
        // others now have level 6, above the limit, so nothing is replaced or paid.
        Seconds(1);
        Click("Btn_Refresh");
        Assert.Equal((Localization.Get("QZM_HOME_BAR_TASK_TIP43"), 600), (TakeNotice(), Purse.Currency));
    }

    /// <summary>
    /// The draw is random, so 500 rounds give a repeat the chance to show. Levels return to 0 each
    /// time, because a spared slot would equal itself and fail the check.
    /// </summary>
    [Fact]
    public void A_paid_refresh_never_brings_the_task_that_hangs_there()
    {
        string[] Offers() => [.. Home.m_pubReward.Select(static slot => $"{slot.mName} {slot.mUseShark} {slot.mPets} {slot.mEquipments}")];
        for (var refreshes = 0; refreshes < 500; refreshes++)
        {
            foreach (var slot in Home.m_pubReward) slot.mSelfLevel = 0;
            var before = Offers();
            Home.RefreshPubRewardConfigs();
            Assert.All(before.Zip(Offers()), static offers => Assert.NotEqual(offers.First, offers.Second));
        }
    }

    [Fact]
    public void The_second_of_two_quick_taps_pays_for_no_more_tasks()
    {
        Purse.Currency = 5000;
        Click("BtnPub");
        var before = (Purse.Currency, int.Parse(Pub.m_lab_RefreshCost.Text));
        Interface.Selected = Seen("Btn_Refresh");
        // Each pair holds the wait after a press and the refreshes paid so far. The second press
        // follows after 9 and pays nothing; the third follows after 30 and makes it 2.
        foreach (var (wait, paid) in (ReadOnlySpan<(int, int)>)[(9, 1), (30, 1), (1, 2)])
        {
            // Tasks that no refresh would replace stay as they are.
            foreach (var slot in Home.m_pubReward) slot.mSelfLevel = 0;
            Press(Key.Enter, wait);
            Assert.Equal(before.Item1 - paid * before.Item2, Purse.Currency);
        }
    }

    [Theory]
    [InlineData("not sent")]
    [InlineData("sent")]
    [InlineData("the points' shop opens")]
    [InlineData("the game is killed")]
    public void However_a_setup_ends_the_shark_wears_what_it_wore(string end)
    {
        Own("Shark Signal Upgrade1,Crab Fork,Top Hat,Bicorne,Baby Narwhal,Baby Ball");
        Bag.SetEquipped(SharkType.reef, "Top Hat", true);
        string?[] Worn() => [.. Bag.GetEquippedItems(SharkType.reef).Select(static item => item.name), .. InventoryManager.sharkSquadOrder![0]];
        var before = Worn();
        Assert.Contains("Top Hat", before);
        Click("BtnPub");
        Click(Posters[0].m_obj_BtnStartTask);
        Click("BtnEquipAll");
        if (end == "sent") Click("BtnSetOut");
        else if (end == "not sent") Press(Key.Escape);
        else if (end != "the game is killed") MenuManager.Instance.OpenPVPPointShop(MenuManager.EMenuType.Main);
        // In the killed case the setup is still open here, so the outfit can be compared only
        // after the restart.
        if (end != "the game is killed") Assert.Equal(before, Worn());
        Assert.Equal(end == "sent", Home.m_pubReward[0].IsOccupied);
        Kill();
        Assert.Equal(before, Worn());
    }

    [Fact]
    public void The_next_day_closes_a_setup_whose_task_it_replaces()
    {
        Click("BtnPub");
        Click(Posters[0].m_obj_BtnStartTask);
        PassUntilNextDay();
        Assert.True(!Screen.m_sharkPubTask.On && Posters[0].m_obj_BtnStartTask.IsActive);
    }

    /// <summary>
    /// Draws 120 random tasks at level 15. The check waits until all items are on, because a later
    /// one could push out an earlier one that takes the same place.
    /// </summary>
    [Fact]
    public void Every_shipped_task_can_be_worn_whole()
    {
        var slot = new Slot();
        for (var i = 0; i < 120; i++)
        {
            Home.PubRandomNewItem(Home.GetSharkPubConfigByLevel(15), slot);
            var (shark, ids) = (SharkStats.ParseSharkType(slot.mUseShark), $"{slot.mPets},{slot.mEquipments}".Split(','));
            QZMMI_SP_SharkEquip.Undress(shark);
            foreach (var id in ids)
            {
                if (Bag.GetItemQuantity(id) == 0) Bag.AddItemToInventory(id, 1, false, shark);
                Bag.SetEquipped(shark, id, true);
            }
            Assert.All(ids, id => Assert.True(Bag.IsEquipped(shark, id), $"{shark}: {id}"));
        }
    }

    /// <summary>
    /// Three pets and twelve hats make 15 items for ten tiles. At the far end items 5 to 14 show:
    /// the first five tiles are reused for 10 to 14, so the order of the views is not that of the
    /// shelf.
    /// </summary>
    [Fact]
    public void Ten_tiles_show_a_longer_list_and_fewer_a_short_one()
    {
        var hats = Deza._Instance._ShopManager.m_shopItems.Where(item =>
            item.itemtype == ItemType.Accessory).Take(12).Select(item => item.id);
        Hang(0, "reef", "Baby Reef,Baby Ice,Baby Ball", string.Join(',', hats));
        Hang(1, "mako", pets: "");
        Click("BtnPub");
        var shelf = Pub.m_SP_SharkEquip;
        Click(Posters[0].m_obj_BtnStartTask);
        for (var i = 0; i < 2; i++)
        {
            Click(shelf.m_arrowRight);
            Seconds(0.5f);
            Assert.Equal((false, shelf.m_categorySprites[1]), (shelf.m_iconNextCategory.On, shelf.m_iconSameCategory.Sprite));
        }
        Assert.Equal([10, 11, 12, 13, 14, 5, 6, 7, 8, 9], shelf.Views.Select(view => view.m_shopItemIndex));
        Assert.True(shelf.m_arrowLeft.On && !shelf.m_arrowRight.On);
        Press(Key.Escape);
        Click(Posters[1].m_obj_BtnStartTask);
        Assert.Equal(Pieces.Split(','), shelf.Views.Where(view => view.Thing.On).Select(view => view.m_shopItem!.id));
        Assert.False(shelf.m_arrowLeft.On || shelf.m_iconNextCategory.On);
    }

    [Fact]
    public void Keys_begin_at_a_reward_that_waits()
    {
        (Home.m_pubReward[2].mInProgress, Home.m_pubReward[2].mComplete) = (true, true);
        Click("BtnPub");
        Press(Key.Up);
        Assert.Equal(Posters[2].m_obj_BtnGetReward, Interface.Selected);
    }

    /// <summary>
    /// The shelf has four stops, the pet and three pieces. Three steps left of Bicorne is the pet,
    /// and four steps right from there lead back to BtnSetOut. The pet makes mMulNum 2.
    /// </summary>
    [Fact]
    public void Keys_alone_dress_a_shark_and_send_him()
    {
        Own("Baby Reef");
        Click("BtnPub");
        foreach (var key in (Key[])[Key.Down, Key.Down]) Press(key);
        Interface.Selected = Posters[0].m_obj_BtnStartTask;
        Press(Key.Enter);
        Seconds(0.2f);
        Assert.Equal("BtnSetOut", Interface.Selected!.Name);
        // He enters the shelf at its near end, and finds the pet at the far one.
        Press(Key.Left);
        Assert.Equal("Bicorne", Interface.Selected!.Get<MenuEdit_ItemView>()!.m_shopItem!.id);
        for (var i = 0; i < 3; i++) Press(Key.Left);
        Press(Key.Enter);
        for (var i = 0; i < 4; i++) Press(Key.Right);
        Assert.Equal("BtnSetOut", Interface.Selected!.Name);
        Press(Key.Enter);
        Seconds(0.2f);
        Assert.Equal((2, Posters[1].ShownButton), (Home.m_pubReward[0].mMulNum, Interface.Selected));

        Press(Key.Escape);
        Assert.Equal("BtnStop", Interface.Selected.OrNone()?.Name);
        Press(Key.PageDown);
        Seconds(1);
        Assert.Equal("BtnPlay", Interface.Selected.OrNone()?.Name);
    }
}
