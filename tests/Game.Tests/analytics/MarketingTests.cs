using Kelvane.Vantor.AppTrackingTransparency;
using static Kelvane.Vantor.AppTrackingTransparency.AppTrackingTransparencyStatus;
using Zone = AppTrackingTransparencyManager.EZone;

namespace SharkTide.GameTests;

/// <summary>The attribution sender and the question about tracking, neither of which this edition starts.</summary>
public sealed class MarketingTests : ReportingGame
{
    private sealed class Permission : ITrackingPermission
    {
        public AppTrackingTransparencyStatus Status { get; set; }

        /// <summary>
        /// Answers later, as a dialog would, and stores the status before it tells the caller.
        /// </summary>
        public void Request(Action<AppTrackingTransparencyStatus> answer) => Answers.Later(() => answer(Status = Authorized));
    }

    /// <summary>
    /// Empties the list as it reads, so that each check sees only the calls since the last one.
    /// Double quotes become single ones to keep the expected texts legible.
    /// </summary>
    private static string Attributed()
    {
        var calls = ((LocalAttribution)AppsFlyerManager.Sdk).Calls;
        var text = string.Join(' ', calls).Replace('"', '\'');
        calls.Clear();
        return text;
    }

    [Fact]
    public void Milestones_go_out_once_and_wait_for_consent()
    {
        var sender = new ZELKAnalyticsAppsFlyer();
        sender.InitAnalytics("me");
        Assert.Equal("user:me app:com.zelk.BrinefangOrigins start af_app_launch", Attributed());
        (ZELKAnalytics.m_GameLoopCount, AgeGateManager.Instance.MarketingTickState) = (3, false);
        Own(SharkType.mako);
        sender.ReportSharkUnlocked("mako");
        sender.ReportIAPPurchased("", "", "CNY", 6);
        // What is reported without consent is dropped, not kept for later: the purchase of 6 never
        // turns up below.
        Assert.Equal("", Attributed());

        AgeGateManager.Instance.MarketingTickState = true;
        // The same four reports are made twice. The second round lacks the tutorial, the second
        // shark, the first ad and the first purchase, which go out once; of the two ad ends only
        // one counts as shown.
        foreach (var expected in new[]
        {
            "af_tutorial_completion af_2_shark_unlocked af_first_ad_shown af_ad_shown currency:CNY af_first_purchase af_purchase{'af_revenue':'4.99','af_currency':'CNY'}",
            "af_ad_shown currency:CNY af_purchase{'af_revenue':'4.99','af_currency':'CNY'}",
        })
        {
            sender.ReportSharkUnlocked("mako");
            sender.ReportAdEnd(false, "", "", 0);
            sender.ReportAdEnd(true, "", "", 0);
            sender.ReportIAPPurchased("", "", "CNY", 4.99f);
            Assert.Equal(expected, Attributed());
            // The second round starts from what was saved, so the milestones already sent must
            // survive Save and Load.
            ZELKAnalyticsAppsFlyer.Load(ZELKAnalyticsAppsFlyer.Save());
        }
    }

    [Fact]
    public void Somebody_who_has_played_before_is_never_attributed()
    {
        // Loaded before the sender starts, and with a value that is neither true nor false: even
        // so nothing may go out.
        ZELKAnalyticsAppsFlyer.Load(new() { ["EnabledForThisUser"] = "perhaps" });
        ZELKAnalytics.m_GameLoopCount = 1;
        var sender = new ZELKAnalyticsAppsFlyer();
        sender.InitAnalytics("me");
        sender.ReportAdEnd(true, "", "", 0);
        Assert.Equal("", Attributed());
    }

    [Fact]
    public void Settings_from_outside_switch_off_what_they_name_and_nothing_else()
    {
        var settings = RemoteConfigManager.Instance.GetMasterRemoteConfig();
        (settings["AppsFlyer.Enabled"], settings["Dev.LogAsserts"]) = (false, false);
        // The settings take effect only here, so the sender has to be started afterwards.
        Deza._FlowManager.ApplyRemoteConfigZELK();
        new ZELKAnalyticsAppsFlyer().InitAnalytics("me");
        Assert.Equal("", Attributed());
        // With 1 as the fallback, the 0 can only come from a stored setting. LogErrors was not
        // named and stays at 1.
        Assert.Equal((0, 1), (Preferences.Number("ReportExceptions.LogAsserts", 1), Preferences.Number("ReportExceptions.LogErrors")));
    }

    private void Ask(string flow, Zone zone)
    {
        RemoteConfigManager.Instance.GetMasterRemoteConfig()["AppTrackingTransparency.Flow"] = flow;
        Deza._FlowManager.ApplyRemoteConfigZELK();
        // "on" marks the moment when the game may continue; it is expected in all cases, whether
        // anybody was asked or not.
        AppTrackingTransparencyManager.Instance.CheckForAdsTracking(zone, null, () => Sender.Calls.Add("on"));
        // Gives the delayed answer time to arrive.
        Seconds(1);
    }

    /// <summary>
    /// Cuts out what the cases do not vary, so that ReportPlayerInfo(True) reads PlayerInfo(True).
    /// Take clears the list.
    /// </summary>
    private string Heard() => Sender.Take().Replace(", noVideoAd, afterAgeGate", "").Replace("Report", "");

    /// <summary>
    /// Only the last case asks: the flow names the zone, the status is still open and marketing is
    /// allowed. Its flow is in small letters, so case does not matter.
    /// </summary>
    [Theory]
    [InlineData("unknown", Zone.AfterVideoAd, NotDetermined, true, "on")]
    [InlineData("unknown", Zone.AfterAgeGate, NotDetermined, false, "on")]
    [InlineData("unknown", Zone.AfterAgeGate, Restricted, true, "on")]
    [InlineData("aftervideoad", Zone.AfterVideoAd, NotDetermined, true, "ATTPopup(shown, ) ATTPopup(result, Authorized) on PlayerInfo(True)")]
    public void The_system_asks_only_at_its_moment_and_who_may_be_asked(string flow, Zone zone, AppTrackingTransparencyStatus status,
        bool allowsMarketing, string heard)
    {
        AppTrackingTransparency.Platform = new Permission { Status = status };
        AgeGateManager.Instance.MarketingTickState = allowsMarketing;
        Ask(flow, zone);
        Assert.Equal(heard, Heard());
    }

    [Theory]
    [InlineData("CancelButton", "ATTPrePopup(result, deny, 1) on")]
    [InlineData("AcceptButton", "ATTPrePopup(result, accept, 1) ATTPopup(shown, ) ATTPopup(result, Authorized) on PlayerInfo(True)")]
    public void The_game_explains_first_and_only_once(string button, string heard)
    {
        AppTrackingTransparency.Platform = new Permission();
        Ask("AfterVideoAdWithPrePopup", Zone.AfterVideoAd);
        // The game stays paused and "on" has not come while the popup waits for a button.
        Assert.Equal(("ATTPrePopup(shown, , 1)", true), (Heard(), App.paused));
        PopupManager.Instance.GetCurrentPopup<Popup_AdsTargeted>()!.Thing.FindBelow(button)!.Get<Button>()!.Click();
        Seconds(1);
        Assert.Equal((heard, false), (Heard(), App.paused));
        // After CancelButton the system was never asked and its status is unchanged, so the game
        // itself must remember that it has explained.
        Ask("AfterVideoAdWithPrePopup", Zone.AfterVideoAd);
        Assert.Equal("on", Heard());
    }
}
