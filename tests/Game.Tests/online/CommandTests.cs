/*
 * Checks how the online commands send their forms, read the replies and keep secrets out of the
 * log. Most tests inject a reply or a failure for an address, run a command, let frames pass so
 * that the callback arrives, and then look at the result and at the form that was sent. The
 * injection has to come before the request it is meant for. Time matters too: tests move
 * Date.Start to get past a waiting time or to turn the clock back. Classification, percentages and
 * masking are pure functions and are called directly.
 */
using System.Text;
using ZELK.LiveEvents;
using ZELK.Server;

namespace SharkTide.GameTests;

public sealed class CommandTests : OnlineGame
{
    /// <summary>
    /// Wraps the result in the "response" member that Command.Classify looks for, so callers write
    /// just the inner JSON.
    /// </summary>
    private static void Answers(string place, string result) => Faults.Inject("events/BFY/" + place, $$"""body:{"response":{{result}}}""", 1);

    /// <summary>
    /// An expected error reads as code, whether it is innocuous, and message; a success reads as
    /// the keys of the result. An empty error object does not spoil a response, and a response may
    /// itself be JSON in a string. A named error wins over maintenance (-3), and the maintenance
    /// key counts even when its value is null (-7).
    /// </summary>
    [Theory]
    [InlineData(200, """{"response":{"a":1},"error":{}}""", "a")]
    [InlineData(201, """{"response":"{\"b\":1}"}""", "b")]
    [InlineData(200, """{"response":5}""", """-5 False (WRONG RESPONSE FORMAT) {"response":5}""")]
    [InlineData(200, "[1]", "-5 False (NOT JSON) [1]")]
    [InlineData(200, """{"response":"\ud800"}""", """-5 False (NOT JSON) {"response":"\ud800"}""")]
    [InlineData(200, "", "-5 False (EMPTY RESPONSE)")]
    [InlineData(200, """{"error":{"name":"N","message":7},"maintenance":1}""", "-3 False Error occured on server")]
    [InlineData(200, """{"error":"broken"}""", """-5 False (WRONG FORMAT) {"error":"broken"}""")]
    [InlineData(200, """{"maintenance":null}""", "-7 True Server maintenance in progress")]
    [InlineData(503, "", "-2 True Status code: 503"), InlineData(404, "", "-4 True Status code: 404"), InlineData(304, "", "-1 False Status code: 304")]
    public void A_reply_is_a_result_or_one_kind_of_error(int status, string body, string expected)
    {
        var (error, result) = Command.Classify(new HTTPResponse { GetResponseCode = status, GetData = Encoding.UTF8.GetBytes(body) });
        Assert.Equal(expected, error == null ? string.Join(',', result!.Keys) : $"{error.ErrorCode} {Error.IsInnocuousError(error)} {error.Message}");
    }

    [Fact, LogsFault("Status code: 500")]
    public void A_cooldown_holds_after_a_failure_too_and_a_form_with_a_hole_is_not_sent()
    {
        Listen();
        var (command, told) = (new Command("Ping", "/Ping", ZELKServer.AUTHENTICATOR_URL, Command.Type.Normal, 5, 300), new List<string?>());
        void Run(string? value) => Commander.Instance.RunCommand(command, new() { ["a"] = value }, (error, _) => told.Add(error?.ToString()));
        Faults.Inject("users", "status:500", 1);
        // A null value is refused before sending, while the empty string in the next call is a
        // valid value and goes out. That call meets the injected status 500.
        Run(null);
        Run("");
        Frames(15);
        Run("");
        // The failed request started the 300 seconds, of which 299.5 were left after 15 frames.
        // This jump covers them, so the next call goes through.
        Date.Start += TimeSpan.FromSeconds(300);
        Run("");
        Frames(5);
        // The clock has run a month ahead until now.
        Date.Start -= TimeSpan.FromDays(30);
        // The clock now stands long before the last request. The command must run all the same, or
        // a clock set back would lock it for a month.
        Run("");
        Frames(5);
        Assert.Equal("-6:ZELK.Server.InvalidArgumentsError, MSG:A parameter was null: a", told[0]);
        Assert.StartsWith("-12:ZELK.Server.CooldownError, MSG:00:04:59.5", told[2]);
        // Five calls give five answers but three requests: the null value and the call during the
        // cooldown were not sent.
        Assert.Equal((5, null, null, 3), (told.Count, told[3], told[4], Asked.Count));
    }

    [Fact]
    public void A_score_names_its_player_only_after_a_login()
    {
        LogIn();
        // The array just counts two rounds: the first is logged in, and the Logout at its end
        // makes the second anonymous.
        foreach (var _ in (int[])[1, 2])
        {
            Date.Start += TimeSpan.FromMinutes(6);
            Answers("Submit", """{"success":"TRUE"}""");
            // Assert.True is itself the callback, so the text "TRUE" in the reply has to be read
            // as success.
            Client.LiveEvents_SubmitScore("{}", "小鲨", Assert.True);
            Frames(5);
            var (form, isLogged) = (LastForm("Submit"), Client.IsLogged);
            Assert.Equal("platform version network eventScoreData name deviceToken zelkID " + (isLogged ? "sessionToken socialID _" : "_"),
                string.Join(' ', form.Keys));
            Assert.Equal(isLogged ? Client.GetUserID() : "local", form["zelkID"]);
            Client.Logout();
        }
    }

    [Fact, LogsFault("Missing parameters: DailyEventRewardData", "Missing parameters: position", "Failed to parse 'position'")]
    public void What_is_incomplete_is_skipped_and_the_rest_arrives()
    {
        Client.Init();
        var prize = Payloads.Prize(0.5, 700);
        // Prize a lacks its reward data and b its position, so c alone arrives, with its score
        // read from the text "375". In the leaderboard below, the bare 7 and the row without a
        // position drop out in the same way.
        Answers("ClaimEventRewards", $$"""
            {"rewardData":{"a":{},"b":{"DailyEventRewardData":{{prize}},"score":1,"totalEntries":9},
              "c":{"DailyEventRewardData":{{prize}},"score":"375","position":53,"totalEntries":100} } }
            """);
        Answers("GetLeaderboard", """
            {"leaderboard":[7,{"zelkID":"a","name":"A","score":9,"percentile":0.5},{"zelkID":"b","name":"B","score":8,"position":2,"percentile":0.07}]}
            """);
        // The date cannot be read, so the offset has to come from the timestamp, which is given as
        // text and lies 60 seconds back.
        Answers("GetServerTime", $$"""{"dateTime":"x","unixTimestamp":"{{Clock.UnixNow - 60}}"}""");
        Listen();
        (LiveEventsManager.OutstandingReward[]? Prizes, Leaderboard.Entry[]? Rows, TimeSpan Offset) got = default;
        Client.LiveEvents_RequestOutstandingReward("{}", (_, prizes) => got.Prizes = prizes);
        Client.LiveEvents_RequestLeaderboardEntries(new LiveEvent(), (_, rows) => got.Rows = rows);
        Client.LiveEvents_GetServerTimeOffset((_, offset) => got.Offset = offset);
        Frames(5);
        Assert.True(got.Prizes is [{ LiveEventID: "c", Score: 375, Position: 53, TotalEntries: 100, RewardTier: 0 }]);
        Assert.True(got.Rows is [{ Name: "B", Rank: 2, Percentile: 7 }]);
        Assert.Equal("-1", LastForm("GetLeaderboard")["score"]);
        // The offset is local time minus server time. Taking the zone's share away leaves the 60
        // seconds, and the cast drops fractions of a second.
        Assert.Equal(60, (int)(got.Offset - Clock.Source.Zone.GetUtcOffset(Clock.UtcNow)).TotalSeconds);
    }

    /// <summary>
    /// Shares are rounded up to whole percent, with 1 as the least: 0.004 gives 1 and 0.071 gives
    /// 8. In floating point 0.07 * 100 comes out slightly above 7, so a bare ceiling would give 8
    /// where 7 is wanted.
    /// </summary>
    [Theory, InlineData(0, 1), InlineData(0.004, 1), InlineData(0.07, 7), InlineData(0.071, 8), InlineData(1, 100)]
    public void A_share_becomes_whole_percent(double share, float percent) => Assert.Equal(percent,
        Leaderboard.Entry.Parse(null, new() { ["zelkID"] = "a", ["name"] = "", ["score"] = 1L, ["position"] = 1L, ["percentile"] = share })!.Percentile);

    [Theory]
    [InlineData("""{"automaticPW":"a b","alias":"x","sessionToken" : "c\/d"}""", """{"automaticPW":"***","alias":"x","sessionToken" : "***"}""")]
    [InlineData("""{"response":"{\"SecretAccessKey\":\"k+/=\",\"SessionToken\":\"cut of""",
        """{"response":"{\"SecretAccessKey\":\"***\",\"SessionToken\":\"***""")]
    [InlineData("/save?AWSAccessKeyId=k&Signature=s%2b&Expires=5 next", "/save?AWSAccessKeyId=***&Signature=***&Expires=5 next")]
    [InlineData("<p>credentials=%7b%22accessToken%22%3a%22abc%22%7d&game=x", "<p>credentials=%7b%22accessToken%22%3a%22***&game=x")]
    [InlineData("""{"response":"{\u0022automaticPW\u0022:\u0022abc\u0022"}""", """{"response":"{\u0022automaticPW\u0022:\u0022***"}""")]
    [InlineData("{&quot;sessionToken&quot;: &quot;abc&quot;}", "{&quot;sessionToken&quot;: &quot;***&quot;}")]
    [InlineData("<Code>No</Code><SignatureProvided>s+=</SignatureProvided>", "<Code>No</Code><SignatureProvided>***</SignatureProvided>")]
    public void Secrets_are_masked(string text, string masked) => Assert.Equal(masked, Redaction.Mask(text));

    [Fact]
    public void The_library_allows_one_request_more_than_its_limit_and_tells_silence_from_refusal()
    {
        var (library, codes) = (ZELKUsersLib.AuthManagerNorv.Instance(), new List<int>());
        void Ask() => library.Authenticate(new("Android", "2", "Automatic", "", "", 0), reply => codes.Add(reply.error?.code ?? 0));
        Ask();
        library.Initialize(ZELKServer.AUTHENTICATOR_URL, "sample", 2);
        Faults.Inject("users", "silence", 1);
        Faults.Inject("users", "refused", 1);
        for (var i = 0; i < 4; i++) Ask();
        Seconds(11);
        // The first call comes before Initialize and gets -200. Of the four after it, three go out
        // under a limit of 2 and the fourth is turned away at once with -201, ahead of the three
        // replies. Silence and refusal must end in two different codes.
        Assert.Equal([-200, -201, 0, -12, -11], codes);
    }

    [Fact]
    public void The_sample_screen_leads_through_an_upgrade_to_an_account_that_exists()
    {
        Start();
        Listen();
        var screen = Templates.Make("UIPrefabs/Debug/UsersSample", under: Interface.Top)!;
        string Text(string name) => screen.FindBelow(name)!.Get<Label>()!.Text;
        void Press(string name)
        {
            var at = screen.FindBelow(name)!.Get<Area>()!.OnCanvas.Centre;
            // The canvas and ClickAt count the height from opposite edges, so y is mirrored before
            // the click.
            Interface.ClickAt(at.X, Interface.Size.Y - at.Y);
            Frames(15);
        }
        foreach (var button in (string[])["Init", "SocialAuth"]) Press(button);
        var social = Text("TextZELKID");
        Assert.StartsWith("UserType = WEIBO ZELKID = ", social);
        Press("UpgradeAutoToExistingSocialAccount");
        Assert.StartsWith("UserType = AUTOMATIC", Text("TextZELKID"));
        Press("ButtonPickSocial");
        // Picking the social account must lead back to the very account seen before the upgrade,
        // so the whole text is compared, ID included.
        Assert.Equal(social, Text("TextZELKID"));
        Press("UpdatePlayerProfile");
        Assert.StartsWith("Update alias response :: Error = none :: Nickname = nickname_", Text("TextMessage"));
        // Reads the session token from the form that was really sent and looks for it in each
        // captured log line.
        Assert.DoesNotContain(Logged, line => line.Contains(LastForm("InGameProfile")["sessionToken"]));
    }
}
