/*
 * Watches videos at the radio of the shark home, claims what they earn and checks daily count,
 * level, refresh and the marks on the home button. A test usually fixes the rewards with Open,
 * then goes through BtnAD, the video and BtnGetReward for a slot. Videos watched, rewards waiting
 * and claims counted are separate things here, and many tests place a kill, a new day or a quick
 * tap between them.
 */
using System.Linq;
using QZM;

namespace SharkTide.GameTests;

public sealed class SharkRadioTests : HomeGame
{
    private static QZMMI_SH_SharkRadio Radio => Screen.m_SH_SharkRadio;

    /// <summary>
    /// Rewards are placed before the home opens, each with the level its configuration gives it.
    /// Slots beyond the given names keep what was drawn, so Open() alone leaves all three to
    /// chance.
    /// </summary>
    private static void Open(params string[] rewards)
    {
        for (var i = 0; i < rewards.Length; i++)
            Home.m_sharkReward[i] = new() { mName = rewards[i], mSelfLevel = Home.GetRadioRedwardConfig(rewards[i])!.mSelfLevel };
        Click("BtnHome");
    }

    private static void Claim(int slot)
    {
        Click(Radio[slot].BtnGetReward);
        ReadReward();
    }

    private static bool IsGrey(Thing button) => button.Get<Button>()!.LooksDisabled == true;

    [Fact]
    public void Three_videos_pay_their_rewards_and_raise_the_level_and_a_fourth_waits_for_the_next_day()
    {
        Open("渔夫的钱袋", "贝壳点歌台", "鲭鲨专访");
        var reports = RecordingSender.Register();
        WatchVideo(Radio[0].BtnAD);
        WatchVideo(Radio[1].BtnAD);
        Click(Radio[0].BtnGetReward);
        Assert.True(Screen.m_hintSharkRadio.On);
        // Two videos are watched and one reward is claimed, so one video is left. After the third
        // video the buttons turn grey although two rewards still wait: the limit follows the
        // videos, not the claims.
        Assert.False(IsGrey(Radio[2].BtnAD));
        WatchVideo(Radio[2].BtnAD);
        Assert.True(IsGrey(Radio[0].BtnAD));
        Click(Radio[0].BtnAD);
        Assert.Equal("今日次数已用完 3/3", TakeNotice());
        Click(Radio[1].BtnGetReward);
        Click(Radio[2].BtnGetReward);
        Assert.Equal("鲭鲨\n头像X1", ReadReward());

        Assert.Equal((1400, 102, 2), (Purse.Currency, Purse.PremiumCurrency, Home.m_sharkRadioLevel));
        Assert.Equal(1, QZMSharkCameraManager.Instance.m_headBagData[0]["mako"].m_Num);
        Assert.StartsWith("Radio2", Assert.Single(reports.Of("ReportNewsPopupAction")));
        Assert.Matches("^60% .*56%", Seen("Root_Center")!.Children[0].Children[2].Get<Label>()!.Text);
        Click("Btn_Close");
        Assert.True(Radio.m_obj_AllComplete.On && !Radio.m_btnCanRefresh && !Screen.m_hintSharkRadio.On);

        PassUntilNextDay();
        Assert.False(IsGrey(Radio[0].BtnAD));
        Assert.Equal("今日已领取 0/3", Radio.m_lab_GetedRadioNum.Text);
        Assert.StartsWith("23:59:", Radio.m_lab_BotttomCountdown.Text);
        Assert.All(Home.m_sharkReward, slot => Assert.NotEqual("", slot.mName));
    }

    [Fact]
    public void A_negative_says_what_it_is_for_where_it_is_offered()
    {
        Open("漂来的底片", "鲭鲨专访", "渔夫的钱袋");
        Assert.Equal([true, false, false], new[] { 0, 1, 2 }.Select(static slot => Radio[slot].HeadRewardFrame.Thing.Child("Use")!.IsActive));
        Assert.True(IsSeen(Radio[0].HeadRewardFrame.Thing.Child("Use")!));
    }

    /// <summary>
    /// The second video starts today and ends after midnight. Both earned rewards must stay in
    /// their slots while the new day counts from 0/3, even if the game is killed and three more
    /// days go by.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_a_video_has_earned_outlasts_the_day_also_when_that_ends_during_the_video(bool isClosed)
    {
        Open("渔夫的钱袋", "贝壳点歌台", "鲭鲨专访");
        WatchVideo(Radio[0].BtnAD);
        Click(Radio[1].BtnAD);
        PassUntilNextDay();
        Seconds(5.5f);
        if (isClosed)
        {
            Date.Start = Date.Start.AddDays(3);
            Kill();
            Frames(2);
            Click("BtnHome");
        }
        Assert.Equal(["渔夫的钱袋", "贝壳点歌台"], Home.m_sharkReward.Where(static slot => slot.mComplete).Select(static slot => slot.mName));
        Assert.Equal("今日已领取 0/3", Radio.m_lab_GetedRadioNum.Text);
    }

    /// <summary>
    /// The two rewards left from yesterday are claimed first, and the count must stay at 0/3. Three
    /// more videos then have to be possible, and the third uses up the day. Were the old claims
    /// counted, the first loop would already have spent two of the three.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Rewards_of_yesterday_take_no_video_from_today(bool isClosed)
    {
        Open("渔夫的钱袋", "贝壳点歌台", "鲭鲨专访");
        WatchVideo(Radio[0].BtnAD);
        Click(Radio[1].BtnAD);
        PassUntilNextDay();
        Seconds(5.5f);
        if (isClosed)
        {
            // The clock of the next start does not know how long this one has lasted.
            Date.Start = Date.Start.AddMinutes(1);
            Kill();
            VideoAdsManager.Instance.Initialize();
            Frames(2);
            Click("BtnHome");
        }
        // No level comes between.
        Home.m_currentRadioConfig = new() { m_onePro = 100, m_dailyRadioNum = 3, m_updateNeedNum = 9 };
        foreach (var slot in (int[])[0, 1]) Claim(slot);
        Assert.Equal("今日已领取 0/3", Radio.m_lab_GetedRadioNum.Text);
        foreach (var slot in (int[])[0, 1, 0])
        {
            WatchVideo(Radio[slot].BtnAD);
            Claim(slot);
        }
        Assert.Equal((3, false), (Home.m_currentRadioCompleteNum, Home.HasRadioVideoLeft));
    }

    [Fact]
    public void A_video_that_is_left_early_changes_nothing()
    {
        Open();
        Press(Key.Up);
        Click(Radio[0].BtnAD);
        // A tap too many does not close it.
        foreach (var key in (Key[])[Key.Enter, Key.Space, Key.Enter]) Press(key);
        Choose("提前关闭");
        Assert.Equal("看完整段视频才能领取奖励哦。", World.Find<QZMTipText>()!.Thing.GetBelow<Label>()!.Text);
        Assert.False(Home.m_sharkReward[0].mComplete || BFOAPI.isSpinnerRunning);
    }

    [Fact]
    public void A_second_quick_tap_does_not_close_the_video_that_the_first_has_started()
    {
        Open();
        Press(Key.Up);
        Interface.Selected = Radio[0].BtnAD;
        for (var i = 0; i < 2; i++) Press(Key.Enter);
        Assert.True(SharkTide.Outside.common.Sheet.Current.Alive());
    }

    /// <summary>
    /// Two rewards wait, and four presses a second apart go on past what the claims need. Once the
    /// last reward is taken, none of them may land on a video button. Up then selects the video
    /// button again, so keys remain usable.
    /// </summary>
    [Fact]
    public void The_press_after_the_last_claim_starts_no_video()
    {
        Open("渔夫的钱袋", "贝壳点歌台");
        foreach (var slot in (int[])[0, 1]) WatchVideo(Radio[slot].BtnAD);
        Press(Key.Up);
        for (var press = 0; press < 4; press++)
        {
            Press(Key.Enter);
            Seconds(1);
        }
        Assert.Equal((2, false), (Home.m_currentRadioCompleteNum, SharkTide.Outside.common.Sheet.Current.Alive()));
        Press(Key.Up);
        Assert.Equal(Radio[0].BtnAD, Interface.Selected);
    }

    /// <summary>
    /// With each probability at 0 no new reward can be drawn, so the slot shows neither button
    /// after the claim. The claim must have been saved all the same: after the kill there is one
    /// head, one claim counted and nothing left to take.
    /// </summary>
    [Fact]
    public void A_claim_whose_next_draw_finds_nothing_is_not_paid_again_after_a_kill()
    {
        Open("鲭鲨专访");
        WatchVideo(Radio[0].BtnAD);
        foreach (var reward in Home.m_sharkRewardConfig.SelectMany(tier => tier.Values)) reward.mProbability = 0;
        Click(Radio[0].BtnGetReward);
        Assert.False(Radio[0].BtnGetReward.On || Radio[0].BtnAD.On);
        Kill();
        Assert.Equal((1, 1), (QZMSharkCameraManager.Instance.m_headBagData[0]["mako"].m_Num, Home.m_currentRadioCompleteNum));
        Assert.False(Home.m_sharkReward[0].mComplete);
    }

    /// <summary>
    /// The refresh passes over slot 0 because it is locked, slot 1 at first because of its level
    /// and then because it is earned, and slot 2 because of its level. When no slot is left it
    /// gives a notice instead. The final levels 0, 4, 5 show that slot 1 alone was drawn anew;
    /// m_fivePro gives level 4, as levels count from 0.
    /// </summary>
    [Fact]
    public void The_refresh_spares_locked_earned_and_high_rewards_and_rests_for_two_hours_at_most()
    {
        Open("浪花零钱", "渔夫的钱袋", "黄金时段");
        Home.m_currentRadioConfig = new() { m_fivePro = 100, m_dailyRadioNum = 3 };
        Click(Radio[0].IsLock);
        Click("Btn_Refresh");
        Assert.Equal(Localization.Get("QZM_HOME_RADIO_TIP_DESC20"), TakeNotice());

        Click("Btn_RefreshLevel");
        Click("1");
        Press(Key.Escape);
        Home.m_sharkReward[1].mComplete = true;
        Click("Btn_Refresh");
        Assert.Equal(Localization.Get("QZM_HOME_RADIO_TIP_DESC20"), TakeNotice());
        Home.m_sharkReward[1].mComplete = false;
        Click("Btn_Refresh");
        Assert.Equal([0, 4, 5], Home.m_sharkReward.Select(slot => slot.mSelfLevel));
        // A clock set back by a year must not lengthen the rest beyond two hours. 2:00:00 less
        // 0:54:56 is 1:05:04, shown as 1:5:3 because a moment has passed. The next 1:05:04
        // completes the two hours.
        Pass(TimeSpan.FromDays(-365));
        Pass(new TimeSpan(0, 54, 56));
        Assert.Equal((false, "1:5:3"), (Radio.m_btnCanRefresh, Radio.m_lab_RefreshBtnLabel.Text));
        Pass(new TimeSpan(1, 5, 4));
        Assert.True(Radio.m_btnCanRefresh);
    }

    [Fact]
    public void A_reward_marks_the_home_after_a_restart_and_when_a_task_ends_behind_the_menu()
    {
        static bool IsMarked() => Seen("BtnHome")!.Get<QZMHomeButton>()!.hintObj.On;
        Open();
        WatchVideo(Radio[0].BtnAD);
        Kill();
        Frames(2);
        Assert.True(IsMarked());
        // Clears the radio's reward, so that the next mark can come from the pub alone. Its task
        // runs out while the main menu is open, and the home button has to notice without a visit.
        Home.m_sharkReward[0].mComplete = false;
        (Home.m_pubReward[1].mInProgress, Home.m_pubReward[1].mStartTime) = (true, Now);
        Frames(2);
        Assert.False(IsMarked());
        Pass(TimeSpan.FromSeconds(Home.m_pubReward[1].mUseSeconds));
        Assert.True(IsMarked());
    }

    [Fact]
    public void The_home_is_shut_without_a_large_shark_and_new_until_its_first_visit()
    {
        var (hammerhead, button) = (Purse.GetStats(SharkType.hammerhead)!.progress, Seen("BtnHome")!.Get<QZMHomeButton>()!);
        hammerhead.playLocked = true;
        foreach (var entry in (string[])["BtnHome", "BtnPub"])
        {
            Click(entry);
            Assert.Equal("获得锤头鲨后开放", TakeNotice());
        }
        Assert.True(button.locked.On);
        hammerhead.playLocked = false;
        Frames(1);
        Assert.True(button.newHintObj.On && !button.locked.On);
        Click("BtnHome");
        // The arrow turns from the radio to the camera. Leaving and coming back must open the
        // camera again, so the home remembers its last tab.
        Click(Screen.btnRight.Thing);
        Press(Key.Escape);
        Assert.False(Seen("BtnHome")!.Get<QZMHomeButton>()!.newHintObj.On);
        Click("BtnHome");
        Assert.True(Screen.m_SH_SharkCamera.Thing.On && !Radio.Thing.On && !Screen.m_objBtnDesc.On);
    }
}
