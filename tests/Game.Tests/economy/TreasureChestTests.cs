/*
 * Swims a shark to the daily treasure chest and checks the hints on the way, the opening, the
 * payout and the release. Opening and paying are two steps: the chest first holds the shark, and
 * some time later it pays and opens a window that pauses the game. Several tests step in between
 * the two. Whether a reward is due depends on the day last collected and on the clock, so tests
 * move Date.Start or set that day themselves. In a duel the chest pays without holding or pausing.
 */
using SharkTide.Driver;

namespace SharkTide.GameTests;

public sealed class TreasureChestTests : WorldGame
{
    /// <summary>
    /// Fetched anew on each use, so after the game is reset and started again it reads the new
    /// game's purse and not the old one's.
    /// </summary>
    private static SharkStats Purse => Deza._Instance._SharkStats;

    /// <summary>
    /// Leaves the shark held in front of the open chest, before anything is paid. Callers can
    /// therefore still read the old balance or change the conditions of the payout.
    /// </summary>
    private static void OpenChest()
    {
        Run("reef");
        Put(-90, -27);
        Until(static () => TreasureChest.m_Instance!.WasOpened, 1);
        Assert.False(Shark.SharkCanMove);
    }

    [Theory]
    [InlineData("hammerhead", "每日宝箱在左边的海底等你！")]
    [InlineData("tiger", "每日宝箱在左边的海底等你！")]
    [InlineData("greatWhite", "每日宝箱在左边的海底等你！")]
    [InlineData("zadirevo", "每日宝箱在右边的海底等你！")]
    public void It_lies_within_half_a_minute_of_every_start_and_whoever_returns_is_told_where(string shark, string words)
    {
        Run(shark);
        ZELKAnalytics.m_GameLoopCount = 2;
        Until(() => GameLogic.Messages!.Thing.GetAllBelow<TextPreset>().Exists(text => text.Label!.Text == words), 8);
        var chest = TreasureChest.m_Instance!;
        // Distance over speed gives the seconds of a straight swim. The lower limit keeps the
        // chest from lying right at the start.
        Assert.InRange((chest.Thing.Position - Shark.position).XY().Length() / App.sharkStats.sharkSpeed, 1, 30);
        // As soon as it is seen, the chest says so itself.
        static bool Speaks() => GameLogic.Messages!.Thing.GetAllBelow<TextPreset>()
            .Exists(static text => text.IsActive() && text.Label!.Text == Localization.Get("IG_CHEST_HERE"));
        // From 14 above the chest says nothing for half a second; from 8 to the side and 4 above
        // it must speak within one. Only at 2 above does it open.
        Put(chest.Thing.Position.X + 3, chest.Thing.Position.Y + 14);
        Assert.False(Within(0.5f, Speaks));
        Put(chest.Thing.Position.X + 8, chest.Thing.Position.Y + 4);
        Until(Speaks, 1);
        Put(chest.Thing.Position.X, chest.Thing.Position.Y + 2);
        Until(static () => TreasureChest.m_Instance!.WasOpened, 1);
    }

    [Fact]
    public void It_pays_once_saves_and_lets_the_shark_go()
    {
        Interface.IsByKeys = true;
        OpenChest();
        // Read while the chest is already open, which also proves that opening alone pays nothing:
        // the 100 must arrive by the time the window pauses the game, 1.7 seconds later.
        var before = Purse.Currency;
        Assert.Equal(1.7f, Until(static () => App.paused), 0.1f);
        Assert.Equal(before + 100, Purse.Currency);
        // He is still sprinting.
        for (var i = 0; i < 3; i++) Press(Key.Space, 8);
        Assert.True(App.paused);
        Frames(60);
        // The counter on screen shows the purse plus the coins of the current run, which are kept
        // apart. A reward counted in both would show 100 too many.
        Assert.Equal(Purse.Currency + GameLogic.sessionStandardCurrency, UIHudManager.Instance!.Thing.GetBelow<UICurrency>()!.Shown.coins);
        Press(Key.Escape);
        Assert.Equal(0.5f, Until(static () => Shark.SharkCanMove), 0.1f);
        Assert.Null(GameLogic.gameCamera!.OverrideDesiredPosition);
        // On the next day a reward is due again, but the shark still lies beside the chest in the
        // same run and must not be caught a second time.
        Date.Start = Date.Start.AddDays(1);
        Seconds(2);
        AssertSwims();

        // Saving must be complete before the reset, or the second game could start from an older
        // state.
        FileWriter.Finish();
        Loop.Reset();
        // Back to the day of the payout, with the same clock and profile for the new game. The
        // chest must then stay shut and the purse keep its 100, which only the saved state can
        // bring about.
        Date.Start = Date.Start.AddDays(-1);
        (Clock.Source, Preferences.UserFolder) = (Date, Profile);
        Run("reef");
        Put(-90, -27);
        Frames(10);
        Assert.Equal((before + 100, false), (Purse.Currency, TreasureChest.m_Instance!.WasOpened));
    }

    [Theory]
    [InlineData("reef")]
    [InlineData("greatWhite")]
    [InlineData("megalodon")]
    public void The_map_shows_it_where_it_lies_clear_of_other_signs_until_it_has_paid(string shark)
    {
        Run(shark, "BasicMap");
        ZELKAnalytics.m_GameLoopCount = 2;
        var chest = TreasureChest.m_Instance!.Thing.Position;
        Press(Key.M);
        Frames(5);
        var sign = World.Find("PF_MapObject_TreasureChest")!;
        Assert.Equal(chest.X, sign.GetBelow<MeshView>()!.Thing.Position.X, 0.1f);
        // The single | binds tighter than &&, so both name prefixes are tested for signs other
        // than the chest's own. Each must lie at least 50 away, so that none covers it.
        Assert.All(World.FindAll<MapObjectResizer>()
            .FindAll(other => other.Thing != sign && other.Thing.Name.StartsWith("Marker_") | other.Thing.Name.StartsWith("PF_")),
            other => Assert.InRange(Vector3.Distance(other.Thing.Position, sign.Position), 50, 9999));
        Press(Key.M);

        // Marks today's reward as collected without opening the chest. The map is opened anew
        // because its signs are looked for after that change.
        GameProgress.BizLogic.m_dailyRewardLastCollected = Clock.LocalNow.Date;
        Press(Key.M);
        Frames(5);
        Assert.Null(World.Find("PF_MapObject_TreasureChest"));
        Press(Key.M);
        Seconds(6);
        Put(chest.X, chest.Y + 4);
        Until(static () => GameLogic.Messages!.Thing.GetAllBelow<TextPreset>()
            .Exists(static text => text.IsActive() && text.Label!.Text == "今天的宝箱已打开，明天再来！"), 1);
    }

    [Fact]
    public void A_reward_that_is_no_longer_due_does_not_hold_the_shark()
    {
        OpenChest();
        var before = Purse.Currency;
        // Falls between opening and paying. The chest must notice that nothing is due any more and
        // let go of the shark, with no coins and no window.
        GameProgress.BizLogic.m_dailyRewardLastCollected = Clock.LocalNow.Date;
        Until(static () => Shark.SharkCanMove, 3);
        Assert.Equal((before, 0), (Purse.Currency, PopupManager.Instance.GetPopupsCount()));
    }

    [Fact]
    public void A_weak_computer_counts_it_once_as_well()
    {
        OpenChest();
        // Set after the opening and before the payout, so the reward itself runs under the low
        // setting. The sum on screen must be the same as on a strong machine.
        PlatformUtils.Instance.deviceType = PlatformUtils.DeviceType.low;
        Until(static () => App.paused);
        Frames(60);
        Assert.Equal(Purse.Currency + GameLogic.sessionStandardCurrency, UIHudManager.Instance!.Thing.GetBelow<UICurrency>()!.Shown.coins);
    }

    /// <summary>
    /// Compares only the beginning, so it finds the hint whichever side it names. The label must be
    /// active, since hidden ones keep their text.
    /// </summary>
    private static bool IsCalled() => GameLogic.Messages!.Thing.GetAllBelow<TextPreset>()
        .Exists(static text => text.IsActive() && text.Label!.Text.StartsWith("每日宝箱在"));

    [Fact]
    public void It_calls_from_afar_once_a_day()
    {
        // The days add up: the first two runs share a date and the third is one day later. Only
        // the first run of a date may call.
        foreach (var (days, calls) in new[] { (0, true), (0, false), (1, true) })
        {
            Date.Start = Date.Start.AddDays(days);
            Run("mako");
            ZELKAnalytics.m_GameLoopCount = 2;
            var hasCalled = false;
            for (var i = 0; i < 20; i++)
            {
                Seconds(0.5f);
                // Refilled so that the shark does not starve while the test only waits.
                Shark.healthPower = Shark.healthPowerMax;
                hasCalled |= IsCalled();
            }
            Assert.Equal(calls, hasCalled);
        }
    }

    [Fact]
    public void Nobody_is_called_from_a_far_sea_but_on_the_way_back()
    {
        Run("mako");
        ZELKAnalytics.m_GameLoopCount = 2;
        GameCommands.Area("AlienWorld", Frames);
        for (var i = 0; i < 16; i++)
        {
            Seconds(0.5f);
            Shark.healthPower = Shark.healthPowerMax;
            Assert.False(IsCalled());
        }
        // Eight seconds in the far sea brought no hint; back on the main map it must come within
        // the same time. The silence must not have used up the day's call.
        GameCommands.Area("MainMap", Frames);
        Until(IsCalled, 8);
    }

    [Fact]
    public void It_does_not_hold_who_passes_through_a_portal()
    {
        Run("ruroru");
        var chest = TreasureChest.m_Instance!;
        Put(chest.Thing.Position.X, chest.Thing.Position.Y + 3);
        // The shark is close enough to the chest to open it, but the journey has priority. If the
        // chest held it now, the two would fight over its movement.
        PortalController.Instance!.OpenPortal();
        Assert.True(PortalController.IsTravelling);
        Until(static () => !PortalController.IsTravelling);
        Assert.False(chest.WasOpened);
        AssertSwims();
    }

    /// <summary>The clock of a duel does not wait for windows.</summary>
    [Fact]
    public void In_a_duel_it_pays_in_passing()
    {
        Run("mako");
        QZM.PVPUIManager.isPVP = true;
        Put(-90, -27);
        Until(static () => TreasureChest.m_Instance!.WasOpened, 1);
        // Taken after the opening, so both the coins and the way swum are measured from the moment
        // the shark would otherwise be held.
        var (before, from) = (Purse.Currency, Shark.position);
        Steer(1, 0);
        for (var frame = 0; frame < 90; frame++)
        {
            Frames(1);
            Assert.Equal((false, true, 0), (App.paused, Shark.SharkCanMove, PopupManager.Instance.GetPopupsCount()));
        }
        Assert.True(Shark.position.X > from.X + 10 && GameLogic.gameCamera!.OverrideDesiredPosition == null, $"from {from} to {Shark.position}");
        Assert.Equal(before + 100, Purse.Currency);
        Assert.Contains(GameLogic.Messages!.Thing.GetAllBelow<TextPreset>(), static text => text.IsActive() && text.Label!.Text == "每日宝箱：100 金币到手！");
    }
}
