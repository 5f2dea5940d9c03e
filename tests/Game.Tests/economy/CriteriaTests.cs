/*
 * Checks how GameProgress judges JSON conditions on the player, hands out rewards and reads gem
 * prices from remote configuration. The constructor gives each test the same player and a fixed
 * clock, and the condition rows are chosen just inside or just outside those values. Since the
 * clock source is shared, Dispose puts the system clock back after each test.
 */
namespace SharkTide.GameTests;

public sealed class CriteriaTests : GameWithManagers, IDisposable
{
    public CriteriaTests()
    {
        // A fixed moment and time zone keep the date and install-time rows independent of the
        // machine and the day.
        Clock.Source = new SteadyTime(new DateTime(2020, 5, 31, 4, 0, 0), TimeZoneInfo.FindSystemTimeZoneById("Asia/Shanghai"));
        GameProgress.BizLogic.m_firstGame = new DateTime(2020, 5, 30, 12, 0, 0);
        Own(SharkType.greatWhite, size: 5);
        (ZELKAnalytics.m_GameLoopDone, ZELKAnalytics.m_TimeSpentInGame) = (7, 3600);
        PlatformUtils.Instance.deviceType = PlatformUtils.DeviceType.high;
    }

    public void Dispose() => Clock.Source = new SystemTime();

    /// <summary>
    /// Limits are inclusive: with 7 runs and 3600 seconds played, a minimum and maximum of 7 or 1h
    /// both pass, while 61m (3660 seconds) fails. StartDate and EndDate may be the same day.
    /// Unreadable values do not share one outcome: "many" and "10x" pass, but "xs", "perhaps" and a
    /// date in another format fail. The level counts for the named shark only: with a greatWhite of
    /// size 5, level 6 fails for greatWhite but passes for tiger. A MaxInstalledTime of 0s sets no
    /// limit.
    /// </summary>
    [Theory]
    [InlineData("", true)]
    [InlineData("\"JSONVersion\": 3", true)]
    [InlineData("\"JSONVersion\": \"4\"", false)]
    [InlineData("\"JSONVersion\": \"x\"", false)]
    [InlineData("\"MinAppVersion\": \"1.0\"", true)]
    [InlineData("\"MinAppVersion\": \"1.10\"", false)]
    [InlineData("\"MinDeviceType\": \"HIGH\", \"MaxDeviceType\": \"ultra\"", true)]
    [InlineData("\"MinDeviceType\": \"ultra\"", false)]
    [InlineData("\"MaxDeviceType\": \"huge\"", false)]
    [InlineData("\"MinSharkProgression\": 88", true)]
    [InlineData("\"MinSharkProgression\": 89", false)]
    [InlineData("\"MinSharkProgression\": \"many\"", true)]
    [InlineData("\"MinGameRuns\": 7, \"MaxGameRuns\": 7", true)]
    [InlineData("\"MaxGameRuns\": 6", false)]
    [InlineData("\"MinPlayedTime\": \"1h\", \"MaxPlayedTime\": \"1h\"", true)]
    [InlineData("\"MinPlayedTime\": \"61m\"", false)]
    [InlineData("\"MinPlayedTime\": \"10x\"", true)]
    [InlineData("\"MinPlayedTime\": \"xs\"", false)]
    [InlineData("\"MinSharkOwned\": \"greatWhite\", \"MinSharkOwnedLevel\": 5", true)]
    [InlineData("\"MinSharkOwned\": \"greatWhite\", \"MinSharkOwnedLevel\": 6", false)]
    [InlineData("\"MinSharkOwned\": \"tiger\", \"MinSharkOwnedLevel\": 6", true)]
    [InlineData("\"MinSharkUnlocked\": \"megalodon\"", false)]
    [InlineData("\"MinSharkUnlocked\": \"Megalodon\"", true)]
    [InlineData("\"PayingUser\": false", true)]
    [InlineData("\"PayingUser\": \"true\"", false)]
    [InlineData("\"PayingUser\": \"perhaps\"", false)]
    [InlineData("\"StartDate\": \"2020-05-31\", \"EndDate\": \"2020-05-31\"", true)]
    [InlineData("\"StartDate\": \"2020-06-01\"", false)]
    [InlineData("\"EndDate\": \"2020-05-30\"", false)]
    [InlineData("\"StartDate\": \"30/05/2020\"", false)]
    [InlineData("\"MinInstalledTime\": \"1d\", \"MaxInstalledTime\": \"1d\"", true)]
    [InlineData("\"MinInstalledTime\": \"2d\"", false)]
    [InlineData("\"MaxInstalledTime\": \"0s\"", true)]
    [InlineData("\"HiddenFor\": \"children, nobody\"", true)]
    [InlineData("\"HiddenFor\": \"Children,adults\"", false)]
    [InlineData("\"HiddenForChildren\": true", true)]
    [InlineData("\"HiddenForChildren\": \"true\"", false)]
    [InlineData("\"IsNewUI\": true", true)]
    [InlineData("\"IsNewUI\": false", false)]
    [LogsFault("[test]", "TimeToSeconds(10x)")]
    public void Conditions_on_the_player(string json, bool apply) =>
        OtherCultures.Everywhere(() => Assert.Equal(apply, GameProgress.MeetsCriteria(Json.ReadObject($"{{{json}}}"), "[test]")));

    [Fact]
    public void What_does_not_ask_for_sharks_is_answered_before_there_are_any()
    {
        // Undoes the player from the constructor, whose 7 runs would exceed the maximum of 3. A
        // condition without sharks must not need the shark data.
        Loop.Reset();
        Assert.True(GameProgress.MeetsCriteria(Json.ReadObject("{\"MaxGameRuns\": 3}"), "[test]"));
    }

    [Fact]
    public void A_child_is_never_asked_for_money()
    {
        // The same PayingUser condition passes for the player in the table above; only the age of
        // 8 turns it down.
        AgeGateManager.Instance.OnAgeSet(8);
        Assert.False(GameProgress.MeetsCriteria(Json.ReadObject("{\"PayingUser\": false}"), "[test]"));
        Assert.False(GameProgress.MeetsCriteria(Json.ReadObject("{\"HiddenForChildren\": true}"), "[test]"));
        Assert.True(GameProgress.MustBeHiddenFor("Children"));
    }

    [Fact]
    public void Rewards_go_where_they_belong()
    {
        // The mako is given twice on purpose. Of the 8 gems, 3 are given directly and the other 5
        // replace the shark that is already owned; its count of 9 plays no part. The entry "none"
        // changes nothing.
        foreach (var (sku, count) in ((string, int)[])[("Coins", 100), ("Gems", 3), ("mako", 9), ("mako", 9), ("none", 1), ("Antidote", 2)])
        {
            GameProgress.ApplyReward(sku, count, null);
        }
        Assert.Equal((100, 8, 2), (Sharks.Currency, Sharks.PremiumCurrency, Inventory.GetItemQuantity("Antidote")));
        // Currencies do not count as owned, even with a balance, so "Gems" is false here.
        Assert.Equal((true, false, true, false),
            (GameProgress.OwnsReward("mako"), GameProgress.OwnsReward("Gems"), GameProgress.OwnsReward("Antidote"), GameProgress.OwnsReward("none")));
    }

    [Fact]
    public void Gem_prices_from_outside_keep_their_order()
    {
        // Slot 3 is written before slot 1 and slot 2 is absent. The prices must come out by slot
        // number, with the gap closed: 2, then 7.
        RemoteConfigManager.Instance.GetMasterRemoteConfig()["Biz.SaveMe.GemsSlotsCost.Slot3"] = 7L;
        RemoteConfigManager.Instance.GetMasterRemoteConfig()["Biz.SaveMe.GemsSlotsCost.Slot1"] = 2L;
        GameProgress.LoadRemoteConfiguration(RemoteConfigManager.Instance);
        Assert.Equal([2, 7], GameProgress.BizLogic.mSaveMe_GemsSlotsCost);
    }
}
