/*
 * Drives the achievements, leaderboard and sign-in of a started game against simulated services
 * and checks what their callbacks receive. A test calls Start, chooses a platform or injects a
 * fault, makes its calls and lets simulated time pass with Seconds or Frames, because answers can
 * arrive later than the call. Unposted achievements wait in SocialFeatures, while delivered ones
 * show up in the games service's Kept, so comparing the two tells what was really posted.
 */
using System.Linq;
using SharkTide.Outside.common;
using SharkTide.Outside.social;

namespace SharkTide.GameTests;

public sealed class SocialTests : OnlineGame
{
    /// <summary>
    /// The two differ in their first entry only: a saved MS_Tropical is read back as
    /// MS_TROPICAL_NAME.
    /// </summary>
    private const string Saved = "MS_Tropical-MS_SURVIVAL_1_NAME", Queue = "MS_TROPICAL_NAME-MS_SURVIVAL_1_NAME";

    private static GamesService Games => Parties.Get<GamesService>();
    private static bool IsSpinning => GUIRoot.Instance.IsSpinnerEnabled();

    private static List<bool> Boot()
    {
        var answers = new List<bool>();
        SocialFeatures.Auth_InBootTime(answers.Add);
        Seconds(3);
        return answers;
    }

    [Fact]
    public void What_the_edition_cannot_post_waits_for_a_games_service()
    {
        Start();
        SocialFeatures.SetUnpostedAchievements(Saved);
        SocialFeatures.Achievements_SetAsCompleted("MS_TROPICAL_NAME");
        Assert.Equal([true], Boot());
        // Completing MS_TROPICAL_NAME adds no third entry, since the saved MS_Tropical already
        // stands for it. Boot answers true although nobody is logged in.
        Assert.Equal((Queue, false), (SocialFeatures.GetUnpostedAchievements(), SocialPlatform.InstanceForFeatures.IsLogged()));
        var account = SocialPlatform.InstanceForCloudSave;
        Assert.True(SocialPlatform.InstanceForFakePVP == null && account == SocialPlatform.InstanceForFeatures);

        SocialPlatform.CreateInstancesZELK();
        SocialFeatures.Leaderboard_UpdateScore(900);
        SocialFeatures.Achievements_SetAsCompleted("unknown");
        Assert.Equal([true], Boot());
        // With a games service the same startup call delivers both queued achievements and the
        // score of 900; only "unknown" stays behind.
        Assert.Equal(("unknown", 0, 900), (SocialFeatures.GetUnpostedAchievements(), SocialFeatures.m_unpostedScore, Games.Kept.BestScore));
        Assert.Equal(["achievement_01", "achievement_07"], Games.Kept.Completed);
    }

    [Fact]
    public void Who_has_declined_the_games_service_once_is_not_asked_at_the_next_start()
    {
        Start();
        SocialPlatform.CreateInstancesZELK();
        // The cancel is used up by one call. Were the service asked again, by the second login or
        // by Boot, no fault would stop it and a true would appear among the answers.
        Faults.Inject("games/Authenticate", "cancel", 1);
        var joined = new List<bool>();
        SocialFeatures.Auth_InBootTime(joined.Add);
        SocialPlatform.InstanceForFeatures.Login(joined.Add, silent: true);
        Frames(5);
        Assert.Equal([false, false, false], joined.Concat(Boot()));
        Assert.False(Games.IsAuthenticated);
    }

    [Theory, InlineData("none", "True 900"), InlineData("fail", "False "), InlineData("silence", "False ")]
    public void Credentials_of_the_games_service_need_a_code(string fault, string expected)
    {
        if (fault != "none") Faults.Inject("games/GetAnotherServerAuthCode", fault);
        Start();
        var told = new List<string>();
        new SocialPlatform_Google().GetCredentials((success, credentials) => told.Add($"{success} {credentials?.expiry}"), silent: true);
        Seconds(11);
        Assert.Equal([expected], told);
    }

    [Fact]
    public void Flushes_take_turns_and_all_call_back_even_when_the_platform_never_does()
    {
        Start();
        SocialPlatform.Use(new SocialPlatform_None());
        SocialFeatures.SetUnpostedAchievements(Saved);
        var ends = new List<(int Flush, int Second)>();
        var start = Clock.RealNow;
        // The time is rounded down to tens after adding a second of tolerance: 19.5 gives 20 and
        // 0.2 gives 0. The cast comes before the division, which is therefore an integer division.
        foreach (var flush in (int[])[1, 2, 3]) SocialFeatures.Achievements_FlushAll(() => ends.Add((flush, (int)(Clock.RealNow - start + 1) / 10 * 10)));
        Seconds(50);
        // The third flush is called back at once, the others in turn about 20 seconds apart, and
        // the queue survives because nothing was posted.
        Assert.Equal([(3, 0), (1, 20), (2, 40)], ends);
        Assert.Equal(Queue, SocialFeatures.GetUnpostedAchievements());
    }

    [Theory, InlineData("none"), InlineData("Authenticate"), InlineData("Authenticate", "silence"), InlineData("edition")]
    public void The_achievement_screen_catches_up_on_missions_and_its_spinner_ends_in_a_pause(string failing, string fault = "fail")
    {
        Start();
        if (failing != "edition") SocialPlatform.CreateInstancesZELK();
        Faults.Inject("games/" + failing, fault);
        var missions = Deza._Instance._MissionAchievementsManager.newMissions;
        missions[(int)SharkType.reef][0].Status = missions[(int)SharkType.ice][0].Status = MissionStatus.eCompleted;
        // Scaled time stands still from here, so the spinner can end only by something that
        // ignores the scale.
        Clock.Scale = 0;
        SocialFeatures.Achievements_OpenWindow();
        Assert.True(IsSpinning);
        Seconds(fault == "silence" ? 11 : 5);
        Assert.False(IsSpinning);
        // Two completed missions give one completed achievement, and after a failure they are not
        // left in the queue either.
        Assert.Equal((failing == "none" ? 1 : 0, ""), (Games.Kept.Completed.Count, SocialFeatures.GetUnpostedAchievements()));
    }

    [Fact]
    public void The_leaderboard_needs_a_network()
    {
        Start();
        SocialPlatform.CreateInstancesZELK();
        Faults.Inject("network", "offline", 1);
        SocialFeatures.Leaderboard_OpenWindow();
        Assert.True(Shows("MGS_ERROR_NO_INTERNET") && !IsSpinning);
        SocialFeatures.Leaderboard_OpenWindow();
        Seconds(1);
        Assert.True(IsSpinning && Notice.Current.Alive());
        Seconds(3);
        Assert.False(IsSpinning);
    }

    [Theory]
    [InlineData("none", "fail", "True 本地好友 "), InlineData("Api", "fail", "True noname "), InlineData("Init", "fail", "False  FB.Init() FAILED!")]
    [InlineData("LogIn", "nothing", "False  result is null"), InlineData("LogIn", "cancel", "False  Login Failed!")]
    [InlineData("LogIn", "fail", "False  The network has refused the login")]
    public void The_social_network_signs_in_or_says_why_not(string call, string fault, string expected)
    {
        Start();
        Faults.Inject("social/" + call, fault);
        var (network, told) = (new SocialPlatform_Facebook(), new List<string>());
        // The text joins success, user name and last error, so two spaces after False mean an
        // empty name. A failed Api call still signs in, as noname.
        network.GetCredentials((success, _) => told.Add($"{success} {network.GetUserName()} {SocialPlatform.mLastErrorMessage}"), silent: true);
        Frames(15);
        Assert.Equal([expected], told);
    }

    [Fact]
    public void The_debugging_platform_remembers_its_player_until_he_logs_out()
    {
        Start();
        var (platform, told) = (new SocialPlatform_Debug(SocialPlatform.ESocialPlatform.Weibo), new List<string?>());
        void Ask() => platform.GetCredentials((_, credentials) => told.Add(credentials?.socialID + credentials?.accessToken), silent: true);
        Ask();
        Frames(20);
        Click("B");
        // No click answers this request, so the remembered player must; after Logout the dialog
        // has to be closed by hand, which yields an empty string.
        Ask();
        platform.Logout();
        Ask();
        Frames(20);
        Click("CloseButton");
        Assert.Equal(["Weibo_BDEBUGTOKEN", "Weibo_BDEBUGTOKEN", ""], told);
    }
}
