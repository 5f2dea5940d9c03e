/*
 * Covers the login of a profile's automatic account: first and later starts, failed and odd
 * replies, the clash with a social account, the player's name, the storage keys and the country
 * lookup. Most tests call LogIn, which ends by recording requests, then send logins by hand with
 * Auth and unwrap the one answer with Accepted or Refused. A fault has to be injected before the
 * request it spoils. Quit keeps the profile, so a LogIn or Boot after it is a second start of the
 * same player.
 */
using System.IO;
using System.Linq;
using ZELKUsersLib;

namespace SharkTide.GameTests;

public sealed class LoginTests : OnlineGame
{
    /// <summary>
    /// Goes through the splash scene instead of LogIn's direct calls. The parentheses let Alive run
    /// even when no loader is found, which keeps the condition a plain bool. The loop gives up
    /// after 600 frames, and the assertion then fails here and not in some later check.
    /// </summary>
    private static void Boot()
    {
        Scenes.LoadNow("Splash");
        for (var i = 0; i < 600 && (World.Find<SplashLoader>()?.m_splashCanvas).Alive(); i++) Frames(1);
        Assert.False((World.Find<SplashLoader>()?.m_splashCanvas).Alive());
        Seconds(1);
    }

    /// <summary>
    /// With only the token removed, the second start finds an id without a password. LogIn itself
    /// asserts that the player is logged in, so what is left to check is that a password is stored
    /// again.
    /// </summary>
    [Fact]
    public void A_game_that_died_between_writing_its_id_and_its_password_logs_in_anew()
    {
        LogIn();
        Secrets.Remove("SocialToken");
        Quit();
        LogIn();
        Assert.NotEqual("", OwnAccount.Password);
    }

    [Fact]
    public void A_new_profile_is_logged_in_at_its_first_start_and_keeps_its_id_even_when_the_server_forgets()
    {
        // Recording has to begin before Boot, because the requests made during the start are what
        // is examined below.
        Listen();
        Boot();
        FileWriter.Finish();
        var id = Client.GetUserID();
        Assert.Matches("^[0-9a-f]{24}$", id);
        Assert.Equal((true, id, "CN"), (Client.IsLogged, Preferences.Text("ZELKID"), Preferences.Text("CountryLocator.country")));
        Assert.Equal(39, new FileInfo(Path.Combine(Profile, "device.dt")).Length);
        Assert.Equal(["_"], LastForm("Ping").Keys);
        // Requests carry the name of the address setting as their host, so this shows that a first
        // start asks neither storage, configuration nor news.
        Assert.DoesNotContain(Asked, static request => request.Host is "online.storageUrl" or "online.configUrl" or "online.newsUrl");
        Assert.DoesNotContain(OwnAccount.Password, File.ReadAllText(Path.Combine(Profile, "outside/users.json")));

        var device = Client.GetDeviceToken();
        Quit();
        // The accounts file goes only after Quit has finished the pending writes. The second start
        // must still end with the same id and device token, and the account must be accepted under
        // its old password.
        File.Delete(Path.Combine(Profile, "outside/users.json"));
        Boot();
        Assert.Equal((true, id, device), (Client.IsLogged, Client.GetUserID(), Client.GetDeviceToken()));
        Assert.Equal("Authenticated", Accepted(Auth(OwnAccount.Id, OwnAccount.Password)).authState);
    }

    /// <summary>
    /// The fault covers the whole users party without a count, so it outlasts retries. Boot also
    /// asserts that the splash goes away, and the id then reads "local".
    /// </summary>
    [Theory, InlineData("refused"), InlineData("silence"), InlineData("reason:-8"), LogsFault("[ZELK.Server]")]
    public void The_menu_opens_although_no_login_works(string fault)
    {
        Faults.Inject("users", fault);
        Boot();
        Assert.Equal((FlowManager.EState.InFrontEnd, false, "local"), (Deza._FlowManager.State, Client.IsLogged, Client.GetUserID()));
    }

    /// <summary>
    /// Each row gives the fault, the error's code, its failureReason and the start of its message.
    /// A refusal with reason -6 becomes code -7 and keeps the -6; the others leave the reason at 0.
    /// In the last row the message itself contains JSON, and the inner error wins: code 4, "told".
    /// </summary>
    [Theory, LogsFault("[ZELK.Server]")]
    [InlineData("reason:-6", -7, -6, "AuthFailed")]
    [InlineData("without:socialExpiry", -5, 0, "Missing response params: cloudCredentials,cloudCredentialsExpiry,zelkID,")]
    [InlineData("refused", -2, 0, "Connection refused")]
    [InlineData("""body:{"weather":"fine"}""", -5, 0, "(WRONG FORMAT) ")]
    [InlineData("""body:{"error":{"message":"No: {\"error\":{\"name\":\"\",\"message\":\"told\",\"code\":4}}"}}""", 4, 0, "told")]
    public void A_failed_login_says_why_and_changes_nothing(string fault, int code, int reason, string message)
    {
        LogIn();
        var id = Client.GetUserID();
        Faults.Inject("users/Auth", fault);
        var error = Refused(Auth("", ""));
        Assert.Equal((code, reason, true, id), (error.code, error.data.failureReason, Client.IsLogged, Client.GetUserID()));
        Assert.StartsWith(message, error.message);
    }

    [Fact, LogsFault("[ZELK.Server]")]
    public void A_wrong_password_is_refused_and_only_the_first_id_is_remembered()
    {
        LogIn();
        var first = Client.GetUserID();
        Assert.Equal(AuthErrorCodes.AuthFailed, Refused(Auth(OwnAccount.Id, "guess")).Reason);
        // Empty credentials create a second account, yet the ZELKID preference keeps the id of the
        // first.
        Assert.NotEqual(first, Accepted(Auth("", "")).zelkID);
        Assert.Equal(first, Preferences.Text("ZELKID"));
    }

    [Theory, InlineData("Unknown"), InlineData("Error"), InlineData("2"), InlineData("Sleepy")]
    public void A_reply_without_a_good_state_is_an_answer_but_no_login(string state)
    {
        LogIn();
        Faults.Inject("users/Auth", "state:" + state);
        // Accepted passes because the reply reaches the success callback; only IsLogged, which
        // LogIn had found true, tells that it was no login.
        Accepted(Auth(OwnAccount.Id, OwnAccount.Password));
        Assert.False(Client.IsLogged);
    }

    [Fact]
    public void A_reply_that_is_no_login_cannot_replace_the_stored_account()
    {
        LogIn();
        // A tuple of strings read now, so the comparison at the end is with the account as it was
        // before the bad reply.
        var own = OwnAccount;
        Faults.Inject("users/Auth", """
            body:{"response":{"authState":"Error","automaticID":"other","automaticPW":"other","zelkID":"z","cloudCredentials":{},
            "cloudCredentialsExpiry":0,"savePath":"","bucket":"","sessionToken":"","sessionExpiry":0,"socialExpiry":0}}
            """);
        // Takes the login that LogIn uses at the start, not a direct Auth call.
        SocialFeatures.Auth_InBootTime(null);
        Frames(10);
        Assert.Equal((false, own), (Client.IsLogged, OwnAccount));
    }

    [Theory, InlineData(true), InlineData(false), LogsFault("SocialUserAlreadyExists")]
    public void When_the_social_account_is_taken_the_player_chooses_between_the_two(bool takesSocial)
    {
        LogIn();
        // The first login with "friend" creates the social account, so that the automatic one
        // clashes with it further down.
        var (own, other) = (Client.GetUserID(), Accepted(Auth("", "", "friend")));
        Assert.Equal("NewSocialLogin", other.authState);
        // The list is still empty while the question is open. The callbacks fill this same list
        // once Answer has pressed a button, so it can be checked again afterwards.
        var answers = Auth(OwnAccount.Id, OwnAccount.Password, "friend");
        Assert.True(answers.Count == 0 && Shows("WB_ACCOUNT_EXIST"));
        Answer(takesSocial);
        var chosen = Accepted(answers);
        Assert.Equal(takesSocial ? other.zelkID : own, chosen.zelkID);
        // What the game stores of it lets it in again, and locks out no other computer.
        Accepted(Auth(chosen.automaticID!, chosen.automaticPW!));
        Accepted(Auth(other.automaticID!, other.automaticPW!));
    }

    [Fact, LogsFault("SocialUserAlreadyExists")]
    public void The_question_is_asked_once_and_half_an_upgrade_is_none()
    {
        LogIn();
        // An upgrade id with an empty password counts as no upgrade: the form names no network and
        // discards nobody.
        Accepted(Auth(OwnAccount.Id, OwnAccount.Password, "friend", ""));
        Assert.Equal(("", "False"), (LastForm("Auth")["upgradeToSocialNetwork"], LastForm("Auth")["discardAutomaticUser"]));
        // Without a count the fault also hits the login that follows the player's yes. That second
        // refusal must come back as an error and open no further popup.
        Faults.Inject("users/Auth", "reason:-8");
        var answers = Auth(OwnAccount.Id, OwnAccount.Password, "friend");
        Answer(true);
        Assert.Equal((AuthErrorCodes.SocialUserAlreadyExists, 0), (Refused(answers).Reason, PopupManager.Instance.GetPopupsCount()));
    }

    [Fact, LogsFault("[ZELK.Server]")]
    public void A_name_is_kept_for_the_next_login_when_it_fits_and_the_session_is_right()
    {
        LogIn();
        var told = new List<string?>();
        foreach (var (name, fault) in ((string, string)[])[("小白 鲨+&", "none"), (new string('鲨', 17), "none"), ("偷名字", "wrong-session")])
        {
            // The count of 1 limits the fault to this one request, so the login at the end is not
            // disturbed.
            Faults.Inject("users/MetaData", fault, 1);
            Client.UpdatePlayerProfile(name, "head1", (error, result) => told.Add(error?.GetType().Name ?? (string?)result!["alias"]));
            Frames(5);
        }
        Assert.Equal(["小白 鲨+&", "ServerInternalError", "ServerInternalError"], told);
        // Space, plus and ampersand must arrive as %20, %2b and %26, or the name would break the
        // form apart.
        Assert.StartsWith("alias=%e5%b0%8f%e7%99%bd%20%e9%b2%a8%2b%26&profileImage=head1&deviceToken=", Asked.First(r => r.Path.StartsWith('M')).Text);
        Assert.Equal("小白 鲨+&", Accepted(Auth(OwnAccount.Id, OwnAccount.Password)).alias);
    }

    [Fact]
    public void The_keys_to_the_storage_end_when_the_server_says_and_are_not_fetched_anew()
    {
        Start();
        Assert.InRange(Client.GetCachedCloudCredentials()!.GetSecondsLeftToExpire(), 86_390, 86_400);
        // At most 86,400 seconds were left, so one day takes the keys to their end.
        Date.Start += TimeSpan.FromDays(1);
        Assert.Equal("QZM use AuthZELK.", Assert.Throws<NotSupportedException>(() => Client.ObtainCloudSaveCredentials((_, _) => { }, true, false)).Message);
    }

    [Theory, LogsFault("CountryLocator: ")]
    [InlineData("profile", "zone:fr", "True FR"), InlineData("profile", "no-zone", "False DE"), InlineData("profile", "zone:", "False DE")]
    [InlineData("profile", "status:503", "False DE"), InlineData("profile", "silence", "False DE"), InlineData("network", "offline", "False DE")]
    public void Those_who_ask_for_the_country_share_one_lookup(string where, string fault, string answer)
    {
        Preferences.Set("CountryLocator.country", "DE");
        Listen();
        Faults.Inject(where, fault);
        var told = new List<string>();
        // The first caller accepts the stored country and hears "True DE". The other two want a
        // new one and share a single request: zone:fr gives both "True FR", while a failure gives
        // both "False DE", the stored value.
        foreach (var anew in (bool[])[false, true, true]) CountryLocator.Instance.FindCountry(anew, (success, country) => told.Add($"{success} {country}"));
        Seconds(11);
        Assert.Equal(["True DE", answer, answer], told);
        // Offline, no request goes out at all, hence 0.
        Assert.Equal(where == "network" ? 0 : 1, Asked.Count);
    }
}
