/*
 * Drives the ad manager and the offer wall against a scripted ad library and compares the answers
 * that come back. Start loads one fixed configuration and lets time pass for loading; Show or
 * OpenWall makes a request whose callback adds a line to a shared list, and After moves the clock
 * and empties that list. Faults are injected before the step that they are to spoil. The offer
 * wall tests also switch the wall on through age and remote configuration, which has to be
 * repeated after a restart.
 */
using SharkTide.Outside.mediation;
using ZELK.Ads;
using ZELK.Ads.Location;
using ZELK.Ads.Providers;

namespace SharkTide.GameTests;

/// <summary>Ads and the offer wall, through the scripted library.</summary>
public sealed class AdManagerTests : StoreGame
{
    /// <summary>
    /// Each text is the result's type, a space and its message, as Hear joins them, and is compared
    /// letter for letter.
    /// </summary>
    private const string Played = "Success Playback was success", NotLoaded = "Error (IS) Load TimeOut... No videoAd available";
    private const string Broken = "Error (IS) Playback attent failed with TimeOut";
    private const string Nobody = "Error No providers returned CanShowAds with success.";
    private const string TooEarly = "Failure No AdTier found for player. Probably too early to show Ads.";
    private const string Ids = """ "IDs": {"google": {"phone": "p", "tablet": "t"}} """;

    /// <summary>
    /// The two dollar signs keep single braces as JSON and insert only what stands in double ones.
    /// The tier has controls but no filters, so whether an ad may come depends on sessions and time
    /// alone.
    /// </summary>
    private const string Document = $$"""
        {"AdConfiguration": {
          "Providers": [{"Name": "Dummy", "Settings": 0}, {"Name": "IronSource", "Settings": {"AppIds": {"google": "ignored"} } }],
          "Locations": [{"Name": "gems", "Type": "V4VC", "Reward": "gems", {{Ids}} }, {"Name": "banner", "Type": "Banner", {{Ids}} },
            {"Name": "end", "Type": "Interstitial", "Timeout": "20", {{Ids}} }],
          "Tiers": [{"Name": "all", "Control": {"SessionsBetweenTwoAds": ">=2", "TimeBetweenTwoAds": ">=10"} }] } }
        """;

    private readonly AdManager ads;
    private readonly List<string> answers = [];
    private readonly RecordingSender reports;

    public AdManagerTests() => (ads, reports) = (new AdManager(), RecordingSender.Register());

    private static AdLibrary Library => Parties.Get<AdLibrary>();
    private static OfferWallManager Wall => OfferWallManager.Instance;

    /// <summary>
    /// The default of 9 seconds is enough for the first ads to load; tests that pass 0 look only at
    /// what happens at once.
    /// </summary>
    private void Start(float seconds = 9)
    {
        ads.UpdateConfiguration(Document, null);
        Seconds(seconds);
    }

    /// <summary>
    /// Place and provider are dropped, which is why the dummy provider's test can pass null for the
    /// place.
    /// </summary>
    private void Hear(AdLocation? place, AdProvider? provider, AdResult result) => answers.Add($"{result.Type} {result.Message}");

    /// <summary>All answers since the last time.</summary>
    private string After(float seconds)
    {
        // Time moves before the list is read and emptied, so each answer is seen once, and one
        // that came twice would show as two, joined by a bar.
        Seconds(seconds);
        var heard = string.Join(" | ", answers);
        answers.Clear();
        return heard;
    }

    private string Show(string place, float seconds = 7, bool isForced = false)
    {
        ads.ShowAd(place, Hear, isForced);
        return After(seconds);
    }

    [Fact]
    public void A_rewarded_video_needs_no_tier_outlasts_the_time_out_and_is_loaded_again()
    {
        Start();
        ads.StartSession(true);
        // The interstitial counts as ready although its tier would still refuse it: this question
        // does not look at the tier.
        Assert.Equal((true, true, false), (ads.CanShowAdNow("gems"), ads.CanShowAdNow("end"), ads.CanShowAdNow("banner")));
        // At 5.5 seconds the video is past the 5 seconds after which a silent one is given up, yet
        // it goes on, because it has started.
        Assert.Equal(("", true), (Show("gems", 5.5f), Library.IsPaused));
        Assert.Contains("already in process", Show("gems", 0));
        // The count of sessions stays at 1, since a rewarded video does not start it anew as an
        // interstitial does.
        Assert.Equal((Played, false, 1), (After(1), ads.CanShowAdNow("gems"), ads.SessionSinceAdPlayed));
        Assert.Equal("True, IronSource, gems, 6", reports.Of("ReportAdEnd")[^1]);
        Assert.Equal(("", true), (After(7), ads.CanShowAdNow("gems")));
    }

    /// <summary>
    /// The number is when the answer is due. For 5 the test looks at 4.85, at 5.2 and at 11.2
    /// seconds: nothing, the error, and no second answer.
    /// </summary>
    [Theory]
    [InlineData("ads/show", "silence", 5, Broken)]
    [InlineData("ads/show", "fail", 0.2f, Broken)]
    [InlineData("ads/load", "never", 1, NotLoaded)]
    public void A_video_that_does_not_come_is_answered_once_and_in_time(string where, string what, float seconds, string expected)
    {
        // Must come before Start, because loading already begins there.
        Faults.Inject(where, what);
        Start();
        Assert.Equal(("", expected, ""), (Show("gems", seconds - 0.15f), After(0.35f), After(6)));
    }

    [Fact]
    public void Other_ads_wait_for_the_tier_unless_forced_and_only_a_success_starts_the_count_anew()
    {
        // 11 seconds satisfy the tier's rule of ten, so only the number of sessions can refuse the
        // first request.
        Start(11);
        // Three starts in a row count as one session; a new one counts only after a false has
        // ended the last.
        foreach (var start in (bool[])[true, true, true]) ads.StartSession(start);
        Assert.Equal((TooEarly, 1), (Show("end", 0), ads.SessionSinceAdPlayed));
        Faults.Inject("ads/show", "fail", 1);
        // Forcing passes over the tier, and the failed playback leaves the count at 1, so one more
        // session is enough for the next request.
        Assert.Equal((Broken, 1), (Show("end", 1, isForced: true), ads.SessionSinceAdPlayed));
        foreach (var start in (bool[])[false, true]) ads.StartSession(start);
        Assert.Equal((Played, 0), (Show("end", 15), ads.SessionSinceAdPlayed));
        // The count is back at two, as it was when the ad was allowed, so here it is the time
        // since the last ad that refuses.
        foreach (var start in (bool[])[false, true, false, true]) ads.StartSession(start);
        Assert.Equal(TooEarly, Show("end", 0));
    }

    [Fact]
    public void An_interstitial_that_does_not_load_is_asked_for_again_after_a_minute()
    {
        // Only two loads are swallowed. At 62 seconds the new attempt has had too little time to
        // finish; nine more are enough.
        Faults.Inject("ads/load", "never", 2);
        Start(62);
        Assert.False(ads.CanShowAdNow("end"));
        Seconds(9);
        Assert.True(ads.CanShowAdNow("end"));
    }

    [Theory]
    [InlineData("weak device", "gems", Nobody)]
    [InlineData("offline", "gems", Nobody)]
    [InlineData("not allowed", "gems", Nobody)]
    [InlineData("", "banner", Nobody)]
    [InlineData("", "nowhere", "Error ShowAd: Invalid ad location passed nowhere")]
    public void What_nobody_can_show_is_refused_at_once(string why, string place, string expected)
    {
        if (why == "weak device") PlatformUtils.Instance.deviceType = PlatformUtils.DeviceType.low;
        if (why == "offline") Faults.Inject("network", "offline");
        // An empty list allows no provider, while null sets no limit.
        ads.UpdateConfiguration(Document, why == "not allowed" ? [] : null);
        // Forced, so that the tier cannot be the reason for the refusal.
        Assert.Equal(expected, Show(place, 0, isForced: true));
        // A refusal at a known place is reported, but a place that does not exist leaves no such
        // report.
        Assert.Equal(expected == Nobody, reports.Of("ReportAdStart").Exists(static call => call.Contains("NoAdProviderAvailalbe")));
        ads.IsAdAllowed(place, Hear);
        Assert.Equal(expected.Replace("ShowAd:", "IsAdAllowed:"), After(0));
    }

    [Theory]
    [InlineData(12, "False", true)]
    [InlineData(30, "True", false)]
    public void The_library_is_started_once_and_told_of_children(int age, string consent, bool isChild)
    {
        // The age has to be known before Start, which passes it on to the library. For an adult
        // the child entry is missing altogether, not set to false.
        AgeGateManager.Instance.OnAgeSet(age);
        Start(0);
        // The key changes between two starts, and the library still holding the earlier one shows
        // that it was not started again.
        OutsideSettings.Set("ads.applicationKey", "12345678");
        Start(0);
        Assert.Equal(("00000000", consent, isChild), (Library.Told["key"], Library.Told["consent"], Library.Told.ContainsKey("is_child_directed")));
    }

    [Fact, LogsFault("ADS:Cannot update providers")]
    public void A_broken_provider_ends_the_list_and_the_dummy_plays_in_real_time()
    {
        var providers = new AdProviderManager(ads);
        // Works only while this exact text stands in Document; otherwise nothing is removed and
        // the provider is not broken. The sound provider after the broken one is not created
        // either.
        providers.UpdateConfiguration(Document.Replace(", \"Settings\": 0", ""), null);
        Assert.Empty(providers.Providers);
        providers.Providers.Add(new AdProviderDummy());
        // Game time stands still, yet the dummy answers between 1.4 and 1.6 seconds, so it must
        // count real time.
        Clock.Scale = 0;
        providers.ShowAd(new AdLocation("a", "", null, "Banner", 0), (provider, result) => Hear(null, provider, result));
        Assert.Equal(("", "Success Success"), (After(1.4f), After(0.2f)));
    }

    // ---- the offer wall

    private static void SwitchWallOn()
    {
        AgeGateManager.Instance.OnAgeSet(30);
        // MinAppTime is in minutes: 3 means that the wall opens from 180 seconds of play. The
        // values take effect only when applied.
        RemoteConfigManager.Instance.GetMasterRemoteConfig()["OfferWall"] = new ValueMap { ["Enabled"] = true, ["MinAppTime"] = 3 };
        Deza._FlowManager.ApplyRemoteConfigZELK();
    }

    private string OpenWall(float seconds)
    {
        Wall.Show(wasShown => answers.Add(wasShown.ToString()));
        return After(seconds);
    }

    [Fact]
    public void Credits_outlive_the_game_and_are_paid_once_before_the_wall_opens()
    {
        Library.Credit(5);
        Start(1);
        Frames(5);
        Restart();
        SwitchWallOn();
        Start(1);
        Library.Credit(10);
        var gems = Purse.PremiumCurrency;
        // The wall pays on request, 5 from before the restart and 10 from after it, and then waits
        // for the message to be accepted before it opens and answers.
        Assert.Equal(("", gems + 15), (OpenWall(3), Purse.PremiumCurrency));
        var popup = PopupManager.Instance.GetCurrentPopup<Popup_Message>()!;
        Assert.Contains(popup.Thing.GetAllBelow<Label>(), static label => label.Text.Contains("5 + 10"));
        popup.OnAcceptClicked();
        Assert.Equal("True", After(7));

        Restart();
        SwitchWallOn();
        Start(1);
        // The gems have not risen again after another restart, and with nothing to pay there is no
        // message in the way.
        Assert.Equal(("True", gems + 15), (OpenWall(9), Purse.PremiumCurrency));
    }

    [Theory, LogsFault("OnRewardUser parsing failed")]
    [InlineData("unavailable", "NotAvailable")]
    [InlineData("fail", "Available")]
    public void A_wall_that_does_not_open_says_so_and_odd_credits_pay_nothing(string fault, string report)
    {
        SwitchWallOn();
        Start(1);
        Faults.Inject("ads/wall", fault);
        // Zero and a text are both turned away before they reach the saved list of rewards.
        foreach (var credits in (object[])[0, "many"]) Wall.OnRewardUser(new ValueMap { ["credits"] = credits });
        Assert.Equal(("False", report), (OpenWall(0.3f), reports.Of("ReportOfferWall")[0]));
        Assert.Equal("""{"Rewards":[]}""", Json.Write(OfferWallManager.Save()));
    }

    [Fact]
    public void The_wall_is_for_adults_who_have_played_for_a_while()
    {
        Assert.Equal("False", OpenWall(0));
        SwitchWallOn();
        ZELKAnalytics.m_TimeSpentInGame = 179;
        Assert.False(Wall.CanShowButton());
        ZELKAnalytics.m_TimeSpentInGame = 180;
        Assert.True(Wall.CanShowButton());
        AgeGateManager.Instance.OnAgeSet(12);
        Assert.Equal((false, "False"), (Wall.CanShowButton(), OpenWall(0)));
    }
}
