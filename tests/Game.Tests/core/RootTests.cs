/*
 * Drives a root object with simulated input, clock jumps and window messages, and reads the
 * outcome from static queries and recorded analytics calls. Each test gets a fresh root that opens
 * no menu and has already run a frame. The recorded calls are a live list, so a test can clear it
 * and look again. Long absences are made by moving the start of the clock, short waits by running
 * frames.
 */
namespace SharkTide.GameTests;

/// <summary>What the root watches over: presses, the player's absence, his age and consent.</summary>
public sealed class RootTests : FreshGame
{
    private readonly Deza root;
    private readonly List<string> reports;

    public RootTests()
    {
        root = new Thing("Deza").Add<Deza>();
        root.OpensMenu = false;
        Frames(1);
        // The sender is registered only after the first frame, so that reports made at start-up
        // stay out of a list that is later expected to be empty.
        reports = RecordingSender.Register().Calls;
    }

    [Fact]
    public void A_second_root_leaves_the_first_alone()
    {
        var sharks = root._SharkStats;
        // The second component is gone at once, without a frame in between, and the first keeps
        // its SharkStats.
        new Thing("Deza").Add<Deza>();
        Assert.Equal((root, sharks), (Deza._Instance, World.Find<SharkStats>()));
        Assert.Single(World.FindAll<Deza>());
    }

    /// <summary>One press of "back" is heard by one listener, and the next counts only after a moment.</summary>
    [Theory]
    [InlineData(3, false)]
    [InlineData(6, true)]
    public void Back_is_heard_once(int framesUntilNext, bool counts)
    {
        void Press() { Input.Set("Cancel", true); Frames(1); }
        Press();
        // Asking uses the press up: the first call gets true, the second false within the same
        // frame.
        Assert.Equal((true, false), (Deza.IsBackButtonPressed(), Deza.IsBackButtonPressed()));
        Input.Set("Cancel", false);
        Frames(framesUntilNext - 1);
        Press();
        Assert.Equal(counts, Deza.IsBackButtonPressed());
    }

    [Fact]
    public void Clicks_that_follow_too_quickly_prolong_the_wait()
    {
        // This call is no mere query: the first lets the click through and starts the wait, the
        // second is refused.
        Assert.Equal((false, true), (Deza.ShouldIgnoreButtonClick(), Deza.ShouldIgnoreButtonClick()));
        Frames(7);
        Assert.True(Deza.IsButtonClickInProcess());
        Frames(1);
        Assert.False(Deza.ShouldIgnoreButtonClick());
    }

    [Fact]
    public void Five_minutes_without_the_player_are_told_once()
    {
        ZELKAnalytics.ReportGamePlaySessionStart();
        Deza.UserInactivityReset();
        Date.Start += TimeSpan.FromSeconds(301);
        Frames(10);
        Assert.Single(reports, static report => report == "ReportAppSessionStop(no_activity)");
        reports.Clear();
        Deza.UserInactivityReset();
        Assert.Contains("ReportGamePlaySession()", reports);
    }

    [Theory]
    [InlineData(0.4f, false, false)]
    [InlineData(60, true, false)]
    [InlineData(7200, true, true)]
    // A clock that was put back is no absence.
    [InlineData(-7200, false, false)]
    public void The_game_notices_how_long_it_was_away(float seconds, bool pauses, bool isFresh)
    {
        var began = GameProgress.BizLogic.m_AppStartedOrResumedAt;
        // A restore without a minimise before it reports nothing.
        root.Thing.Tell("WindowRestored");
        Assert.Empty(reports);
        root.Thing.Tell("WindowMinimised");
        Date.Start += TimeSpan.FromSeconds(seconds);
        root.Thing.Tell("WindowRestored");
        Assert.Equal(["EndSession()", "ReportAppSessionStop(app_closed)", "StartSession()"], reports[..3]);
        // Sixty seconds away pause the game but keep the start time; two hours also replace it.
        Assert.Equal((pauses, isFresh), (UIHudManager.AppWasPaused, began != GameProgress.BizLogic.m_AppStartedOrResumedAt));
    }

    [Fact]
    public void Consent_survives_a_restart_and_nobody_counts_as_a_child()
    {
        var ages = AgeGateManager.Instance;
        ages.InitializeAndStart();
        Assert.Equal((true, false, -1), (ages.IsAdultWithMarketingAllowed(), ages.IsAdultWithMarketingOUT(), ages.GetAge()));
        ages.OnAgeSet(12);
        ages.MarketingTickState = false;
        Assert.True(ages.IsUserAChild());
        Assert.False(ages.IsUserAChild(AgeGateManager.EngineName.StoreFeature));
        ages.SaveData();
        var next = new AgeGateManager();
        next.LoadData();
        // The age is read back as 12, yet the loaded manager does not call the user a child as the
        // first one did, so that answer cannot be derived from the age alone.
        Assert.Equal((12, false, false, true), (next.GetAge(), next.IsUserAChild(), next.IsAdultWithMarketingAllowed(), next.IsAdultWithMarketingOUT()));
    }

    [Fact]
    public void The_documents_are_there_to_be_read()
    {
        var ages = AgeGateManager.Instance;
        Assert.StartsWith("最终用户许可协议", ages.GetLegalText_EULA());
        Assert.StartsWith("使用条款", ages.GetLegalText_TermsOfUse());
        Assert.StartsWith("隐私政策", ages.GetLegalText_PrivacyPolicy());
    }
}
