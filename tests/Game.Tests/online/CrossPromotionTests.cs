/*
 * Checks the promotion of sibling games: a calendar of daily rewards, rewards brought by links, a
 * pet given for an installed game, and a banner. Apply puts the sample settings, with one piece of
 * text exchanged if wanted, into the master configuration and hands them to the managers. After
 * that, tests travel in time, press buttons, deliver links or install a game, and compare money,
 * counters and windows. What has been given is remembered partly in the save and partly in the
 * preferences, so several tests reload or apply again to see that nothing is paid twice.
 */
using SharkTide.Outside.phone;
using SharkTide.Shows;

namespace SharkTide.GameTests;

public sealed class CrossPromotionTests : NewsGame
{
    private const int Day = 86_400;
    private const string Pet = "Baby Wyrmling";

    private static XpromoManager Calendar => XpromoManager.Instance;
    private static GameCrossPromoManager Pets => GameCrossPromoManager.Instance;

    /// <summary>
    /// Replace changes each place where the old text occurs. The defaults exchange "show" for
    /// itself and so leave the settings as they are.
    /// </summary>
    private static void Apply(string old = "show", string changed = "show")
    {
        RemoteConfigManager.Instance.GetMasterRemoteConfig().Data = Json.ReadObject(NewsShow.Settings.Replace(old, changed));
        Deza._FlowManager.ApplyRemoteConfigZELK();
    }

    private static Popup_Xpromo OpenCalendar()
    {
        var popup = PopupManager.Instance.OpenPopup<Popup_Xpromo>(PopupManager.EPopupType.Xpromo);
        popup.Setup();
        Frames(2);
        return popup;
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Each_day_pays_once_and_an_owned_shark_becomes_gems(bool pressesCollect)
    {
        // Owning the mako beforehand is what turns the later shark reward into 30 gems.
        Purse.GetStats(SharkType.mako)!.progress.playLocked = false;
        Apply();
        foreach (var text in (string[])["领取", "安装伙伴游戏"])
        {
            Assert.Equal(text, OpenCalendar().m_buttonLabel.Text);
            Press(Window<Popup_Xpromo>()!.m_collectButton);
            CloseWindow();
            // Applies the settings again after the window has closed, so the checks also show that
            // the day's state survives a new configuration.
            Apply();
            Assert.Equal(((500, 0), Calendar.GetLastDayRewarded()), (Money, Calendar.CalcDayToReward()));
            Travel(Day);
        }
        Calendar.OnDeepLinkReceived("ew", 1, "A", "link");
        Press(OpenCalendar().m_collectButton);
        // The reward must arrive whether the player presses collect or merely closes the window,
        // so both ways share the same expectations.
        if (pressesCollect) Press(Window<Popup_XpromoReward>()!.m_collectButton);
        CloseWindow();
        // The gems belong to day 3 of the calendar. The link for day 1 must not be used up by
        // them, so it still counts as not given.
        Assert.Equal(((500, 30), 3, false), (Money, Calendar.GetLastDayRewarded(), Calendar.IsIncomingRewardAlreadyGiven(1)));
        Press(Window<Popup_Xpromo>()!.m_arrowLeft);
        Assert.Equal("安装伙伴游戏", Window<Popup_Xpromo>()!.m_buttonLabel.Text);
    }

    [Fact]
    public void A_pad_that_looks_at_the_later_days_and_comes_back_collects_today()
    {
        Input.SetGamepad(true);
        Until(static () => UIJoystickLayer.HasJoypad);
        Apply();
        OpenCalendar();
        // Three steps right and two left have to end on today again, where the last key collects
        // its 500 coins. Each key is held for one frame and followed by 40 frames of rest.
        foreach (var key in (Key[])[Key.GamepadRight, Key.GamepadRight, Key.GamepadRight, Key.GamepadLeft, Key.GamepadLeft, Key.GamepadSouth])
        {
            Input.Set(key, true);
            Frames(1);
            Input.Set(key, false);
            Frames(40);
        }
        Assert.Equal((500, 0), Money);
    }

    /// <summary>
    /// Each case spoils one thing: the form of a date, a day number, the length of the cycle or the
    /// calendar's name. The calendar must then be unavailable and log a fault, not throw.
    /// </summary>
    [Theory, LogsFault("[Xpromo]")]
    [InlineData("2020-01-01", "14/11/2023")]
    [InlineData("\"day\": 3", "\"day\": 2")]
    [InlineData("\"CycleSize\": 3", "\"CycleSize\": 2000000000")]
    [InlineData("\"show\"", "\"\"")]
    public void A_faulty_calendar_is_not_offered(string old, string changed)
    {
        Apply(old, changed);
        Assert.False(Calendar.IsAvailable());
    }

    [Fact]
    public void Saved_days_outlast_a_save_without_settings_and_let_a_player_go_on_after_recruiting()
    {
        // Moves a date from 2036 to 2021, which closes the calendar to a player without progress.
        // With two days loaded from a save the same settings leave it open.
        Apply("2036-01-01", "2021-01-01");
        Assert.False(Calendar.IsAvailable());
        Calendar.Load(new() { ["show.dailyCounter"] = 2 });
        Calendar.Load(Calendar.Save());
        Apply("2036-01-01", "2021-01-01");
        Assert.Equal((2, true), (Calendar.GetLastDayRewarded(), Calendar.IsAvailable()));
        // Progress is stored under the calendar's name, so a renamed calendar starts again from 0.
        Apply("\"show\"", "\"next\"");
        Assert.Equal(0, Calendar.GetLastDayRewarded());
    }

    [Fact]
    public void A_link_brings_only_what_is_defined_and_only_once()
    {
        Apply();
        bool Arrives(int day)
        {
            Calendar.OnDeepLinkReceived("ew", day, "A", null);
            return Calendar.TryDisplayIncomingRewardPopup();
        }
        // The tuple is evaluated from left to right: the undefined day 9 is refused first, and
        // this must not block day 2 after it.
        Assert.Equal((false, true), (Arrives(9), Arrives(2)));
        Press(Window<Popup_XpromoReward>()!.m_collectButton);
        // A second press on the same button must not pay again; the total stays at 700.
        Press(Window<Popup_XpromoReward>()!.m_collectButton);
        CloseWindow();
        Assert.Equal(((700, 0), false, false), (Money, Arrives(2), PopupManager.Instance.IsPopupShowing()));
        // The game ended when the save was written, and the preferences were not.
        Preferences.Remove("xPromo.exp.show.day");
        // With the preference gone, the save alone has to remember that day 2 was given.
        Calendar.Load(Calendar.Save());
        Apply();
        Assert.False(Arrives(2));
    }

    [Fact]
    public void The_pet_is_advertised_twice_and_given_once_for_the_sibling()
    {
        Assert.False(Pets.IsCrossPromoActive(Pet));
        // The saved time is the largest value a long can hold. It must not put the reminder off
        // for good, which the 16 minutes below prove.
        Pets.Load(new() { ["Emberwyrm.PopupAvailableFileTimeUtc"] = "9223372036854775807" });
        Apply();
        // The minutes add up from one step to the next: the first reminder falls between 14 and 16
        // minutes, the second between 119 and 121 after it, and no third has come 999 minutes
        // later.
        foreach (var (minutes, isDue) in ((int, bool)[])[(14, false), (2, true), (119, false), (2, true), (999, false)])
        {
            Travel(minutes * 60);
            Assert.Equal(isDue, Pets.TryDisplayCrossPromoReminderPopup());
            if (isDue) CloseWindow();
        }
        Assert.False(Pets.TryAwardCrossPromo(Pet)!.mUserHasBeenAwarded);
        Parties.Get<InstalledApps>().Install("com.zelk.Emberwyrm");
        Travel(11);
        Reports.Take();
        Pets.TryAwardCrossPromo(Pet);
        // The second try must give nothing, so the inventory holds one pet.
        Pets.TryAwardCrossPromo(Pet);
        Assert.Matches("^[^,]*, LocalRewardReceived.*Awarded, False.*Shop, False$", string.Join(' ', Reports.Of("ReportGameCrossPromoAction")));
        Assert.Equal(1, Inventory.GetItemQuantity(Pet));
    }

    [Theory]
    [InlineData("show", "show", true)]
    [InlineData("\"MaxSessions\": 2", "\"MaxSessions\": 1", false)]
    [InlineData("\"MaxSessions\": 2", "\"CountriesAllowed\": \"GB,US\"", false)]
    public void The_banner_keeps_to_its_limits_and_goes_when_its_game_is_there(string old, string changed, bool isShown)
    {
        const string game = "BrinefangExpanse";
        ZELKAnalytics.m_GameLoopCount = 1;
        NewGamePromo.SetPersistentInt(game, "sessions", 1);
        Apply(old, changed);
        var banner = NewsShow.Banner();
        // One session is already on record. A banner that is shown raises it to 2, while one held
        // back by its limits leaves a count that reads 0.
        Assert.Equal((false, isShown, isShown ? 2 : 0), (banner.Thing.On, banner.m_root.On, NewGamePromo.GetPersistentInt(game, "sessions")));
        Parties.Get<InstalledApps>().Install("com.zelk." + game);
        banner.Watch(2.6f);
        // Once the advertised game is installed, watching hides the banner and counts one
        // installation, but just for a banner that had been shown.
        Assert.Equal((false, isShown ? 1 : 0), (banner.m_root.On, NewGamePromo.GetPersistentInt(game, "installations")));
    }
}
