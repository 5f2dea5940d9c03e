/*
 * Checks how the edition's client builds, signs, sends and answers requests, and how its server
 * replies, along with the clock synchronisation and the request objects built on them. Unless a
 * LoopbackHost is set up, requests reach the embedded server and are answered after a few frames.
 * With one, the test itself must serve each request, wait for the transfer to settle and run a
 * frame before the callback is heard. Keep gathers the replies and Web.Asked the requests, so a
 * test can compare what was sent with what came back.
 */
using System.Linq;
using QZM;
using SharkTide.Outside.edition;

namespace SharkTide.GameTests;

/// <summary>The edition's client against its server, embedded and over real HTTP.</summary>
public sealed class EditionServerTests : FreshGame
{
    private readonly List<ValueMap?> replies = [];
    private readonly List<ServerRequest> asked = [];

    public EditionServerTests()
    {
        // Signatures contain the time, so the expected values in these tests hold only for this
        // fixed start, which is noon UTC.
        Date.Start = DateTime.UnixEpoch.AddSeconds(1798286400);
        Web.Asked += asked.Add;
    }

    private static QZMConnectionManager Client => QZMConnectionManager.Instance;
    private static ServerTimeManager Time => ServerTimeManager.Instance;

    private void Keep(ValueMap? request, ValueMap? response) => replies.Add(response);

    private void AskRestriction(string user = "local", string openId = "") =>
        Client.SendParamsHttpRequest(QZMProtocol.RESTRICTCHECK, ["bfo", user, openId], null, null, Keep, QZMHttpMethod.POST);

    private static LoopbackHost Host(string setting = "edition.host", string folder = "") => new(Parties.Get<EditionServer>(), setting, folder);

    /// <summary>
    /// The order matters: the reply must be written before Settle can see the transfer end, and the
    /// callback runs only in the frame after that.
    /// </summary>
    private static ServerRequest Exchange(LoopbackHost host)
    {
        var request = host.ServeNext();
        LoopbackHost.Settle();
        Frames(1);
        return request;
    }

    [Fact]
    public void Over_real_HTTP_requests_carry_their_signatures()
    {
        using var game = Host();
        OutsideSettings.Set("edition.crossPromotion", "later");
        using var promotion = Host("edition.promotionHost", "in/a/folder/");
        Client.sendHttpRequest(QZMConnectionManager.CrossPromotionServer, QZMProtocol.CROSS_PROMOTION, Keep);
        var window = Exchange(promotion);
        // This server's requests carry a time and signature and an empty body, whereas the score
        // below carries auth and no auth-sig. The folder in the host setting comes before the path
        // and is stripped again by the host.
        Assert.Equal(("1798286400", "a43568a0a43aff43", 0), (window.Header("auth-ts"), window.Header("auth-sig"), window.Body.Length));
        Assert.Equal(1798286400 + 3 * 86400, Envelope.Number(Envelope.Data(replies.Single()), "starttime"));

        QZMProtocolManager.Instance.result.request("u1", 123, 4567, Keep);
        var score = Exchange(game);
        Assert.Equal(("POST scorev2/123/u1", "01000000", "430a619b0a88f63b", null, """{"score":"4567"}"""),
            ($"{score.Method} {score.Path}", score.Header("clientVersion"), score.Header("auth"), score.Header("auth-sig"), score.Text));
    }

    [Theory]
    [InlineData("status:500")]
    [InlineData("refused")]
    [InlineData("broken")]
    [InlineData("html")]
    [InlineData("silence")]
    public void Over_real_HTTP_every_fault_calls_back_with_nothing_and_the_next_request_gets_through(string fault)
    {
        using var host = Host();
        Faults.Inject("edition/restrictcheck", fault, times: 1);
        AskRestriction();
        host.ServeNext();
        if (fault == "silence")
        {
            // The client gives up by itself between 9.9 and 10.1 seconds. The host holds this
            // reply back, so without the timeout the Settle below would never see the transfer
            // end.
            Seconds(9.9f);
            Assert.Empty(replies);
            Seconds(0.2f);
        }
        LoopbackHost.Settle();
        Frames(1);
        AskRestriction();
        Exchange(host);
        // The fault was good for one request: the first callback gets null, the second a normal
        // reply with errcode -1.
        Assert.Equal([null, -1], replies.Select(Envelope.ErrCode));
    }

    [Fact]
    public void Over_real_HTTP_replies_in_the_wrong_order_find_their_own_callbacks()
    {
        using var host = Host();
        Faults.Inject("edition/servertime", "late");
        Client.SendHttpRequest(QZMProtocol.SERVER_TIME, (_, reply) => replies.Add(Envelope.Data(reply)), "get");
        host.ServeNext();
        AskRestriction("甲 /?#", "o");
        // The slash, question mark and hash must travel escaped inside their segment; unescaped,
        // they would split the path or cut it off.
        Assert.Equal(["restrictcheck", "bfo", "甲 /?#", "o"], host.ServeNext().Segments);
        // One transfer has to stay open here, the late server time. Waiting for none would run
        // into the host's patience and fail.
        LoopbackHost.Settle(underWay: 1);
        Frames(1);
        host.SendLate();
        LoopbackHost.Settle();
        Frames(1);
        // The restriction reply was kept whole and the time reply only as its data, so their first
        // keys tell which callback got which reply.
        Assert.Equal(["errcode", "time"], replies.Select(static reply => reply!.Keys.First()));
    }

    [Fact]
    public void A_dead_host_is_named_once_and_its_paths_never()
    {
        var warnings = new List<string>();
        Log.Written += line => warnings.Add(line.Text);
        OutsideSettings.Set("edition.host", LoopbackHost.DeadAddress());
        AskRestriction("secret");
        AskRestriction("other secret");
        LoopbackHost.Settle();
        Frames(1);
        Assert.Equal([null, null], replies);
        // Two requests to the dead host leave a single warning naming the address, and the user in
        // the path must not appear in it.
        Assert.DoesNotContain("secret", Assert.Single(warnings, static text => text.Contains("127.0.0.1")));
    }

    /// <summary>
    /// No frame is run, since a request is recorded in asked while it is being sent. Null callbacks
    /// are accepted, a class without parameters sends an empty object as its body, and of these
    /// classes only the card purchase carries auth.
    /// </summary>
    [Fact]
    public void Each_request_class_has_its_path_method_body_and_auth()
    {
        var all = QZMProtocolManager.Instance;
        all.queue.request("u", "0", "c", SharkType.reef, "hat", null, 1, 2, 3);
        all.queueInfo.request(7, null);
        all.matchInfo.request("u", 123, null);
        all.claim.request("u", 123, null);
        all.point.request("u", null);
        all.pointShopInfo.request("u", null);
        new ProtocolCardInfo().request("u", "w", null);
        new ProtocolCardBuy().request("u", "t", "m", null);
        new ProtocolCardClaim().request("u", "w", null);
        Assert.Equal(
        [
            """POST queue/u/1/c/0 {"shark":"reef","equipment":"hat","avatarLevel":1,"propertyIndex":2,"propertyLevel":3}""",
            "GET queueinfo/7 {}", "GET matchinfo/u/123 {}", "POST withdraw/123/u {}", "GET pvppoint/u {}", "GET shop/u {}",
            "GET querycardinfo/u/w {}", "POST purchasecard/u/t/m {} auth", "POST withdrawcardreward/u/w {}",
        ], asked.Select(static request => $"{request.Method} {request.Path} {request.Text}{(request.Header("auth") == null ? "" : " auth")}"));
    }

    /// <summary>
    /// While a request for a path is waiting, a second one is sent too, but its callback is
    /// dropped, so b is never heard. The path is free again before the callback runs, which is why
    /// d, asked from within c, is heard.
    /// </summary>
    [Fact]
    public void Of_two_requests_on_a_path_the_first_is_called_back_and_may_ask_again()
    {
        var heard = "";
        void Ask(string name, Action? then = null) =>
            Client.SendHttpRequest(QZMProtocol.SERVER_TIME, (_, _) => { heard += name; then?.Invoke(); }, QZMHttpMethod.GET);
        Ask("a");
        Ask("b");
        Frames(3);
        Ask("c", () => Ask("d"));
        Frames(6);
        Assert.Equal(("acd", 4), (heard, asked.Count));
    }

    [Fact]
    public void All_who_wait_on_a_request_object_get_its_first_reply_unless_they_have_cancelled()
    {
        var point = QZMProtocolManager.Instance.point;
        // The fault for player a gives 1 and the one for other players 2. That c receives 1 proves
        // it was given the reply to a's request.
        Faults.Inject("edition/pvppoint/a", """body:{"data":1}""");
        Faults.Inject("edition/pvppoint", """body:{"data":2}""");
        QZMConnectionManager.ResponseCallBack cancelled = (_, _) => replies.Add(null);
        point.request("a", Keep);
        point.request("b", cancelled);
        point.request("c", Keep);
        point.cancelRequest(cancelled);
        Frames(3);
        // The object is free again after its reply, so d makes a request of its own and receives
        // 2.
        point.request("d", Keep);
        Frames(3);
        Assert.Equal([1, 1, 2], replies.Select(static reply => Envelope.Number(reply, "data")));
    }

    /// <summary>
    /// No frame runs in this test, so the null replies must come during the calls themselves. A
    /// segment of two dots would be folded away when the URL is normalised and lead to another
    /// path. A number with a fraction is not reported to the callback but thrown as an exception.
    /// </summary>
    [Fact]
    public void What_cannot_be_sent_fails_inside_the_call()
    {
        AskRestriction("..");
        Assert.Throws<InvalidCastException>(() => Client.SendParamsHttpRequest("queue", null, ["level"], [1.5f], Keep, "Post"));
        Faults.Inject("network", "offline");
        AskRestriction();
        Assert.Equal([null, null], replies);
        Assert.Empty(asked);
    }

    [Fact]
    public void The_pay_switch_holds_for_one_request_which_has_its_own_salt_and_no_auth()
    {
        // The switch is static and is cleared by the request that uses it: the first goes to the
        // pay host, the next to the usual one.
        QZMConnectionManager.getPayQuickUrl = true;
        Client.SendParamsHttpRequest("servertime", null, null, null, Keep, "Get", withAuth: true);
        AskRestriction();
        Frames(3);
        Assert.Equal(["edition.payHost", "edition.host"], asked.Select(static request => request.Host));
        Assert.Equal(["auth-ts", "auth-sig", "clientVersion"], asked[0].Headers.Keys.Where(static name => !name.StartsWith("Content")));
        // The signed text is the path with its slash, the salt and the same seconds as in auth-ts,
        // without separators. Although withAuth is true, no auth header is sent.
        Assert.Equal(QZMConnectionManager.Sign("/servertimereef51798286400"), asked[0].Header("auth-sig"));
        Assert.All(replies, static reply => Assert.True(Envelope.IsSuccess(reply)));
        // Characters outside ASCII are signed as question marks, one per UTF-16 unit: the first
        // sign takes one and the emoji, a surrogate pair, two, which makes three.
        Assert.Equal(QZMConnectionManager.Sign("a???"), QZMConnectionManager.Sign("a鲨🦈"));
    }

    /// <summary>
    /// Serve is called directly, without client or transfer. The method belongs to the route, so a
    /// POST to servertime is not found. A missing signature and one wrong in its last digit are
    /// both refused with 403, while empty segments still match.
    /// </summary>
    [Theory]
    [InlineData("GET", "nowhere", null, 404)]
    [InlineData("POST", "servertime", null, 404)]
    [InlineData("GET", "crosspromotion/bfo", null, 403)]
    [InlineData("GET", "crosspromotion/bfo", "a43568a0a43aff44", 403)]
    [InlineData("GET", "crosspromotion/bfo", "a43568a0a43aff43", 200)]
    [InlineData("POST", "restrictcheck/bfo//", null, 200)]
    public void The_server_knows_its_routes_and_signatures(string method, string path, string? signature, int status)
    {
        var headers = signature == null ? [] : new Dictionary<string, string> { ["auth-ts"] = "1798286400", ["auth-sig"] = signature };
        var request = new ServerRequest("edition.host", method, new Uri("https://x.invalid/" + path), headers, []);
        Assert.Equal(status, Parties.Get<EditionServer>().Serve(request).Status);
    }

    [Fact]
    public void The_restriction_follows_the_identity()
    {
        Parties.Get<Restrictions>().PutsOffNext = true;
        foreach (var identity in new[] { "visitor", "visitor", "restricted" })
        {
            OutsideSettings.Set("partner.identity", identity);
            AskRestriction();
            Frames(3);
        }
        // PutsOffNext affects a single request: the first visitor gets errcode 0, the second the
        // usual -1, and the restricted identity an error of its own.
        Assert.Equal(["""{"errcode":0,"data":{}}""", """{"errcode":-1,"data":{}}""", """{"err":"restricted user","errcode":1}"""],
            replies.Select(static reply => Json.Write(reply)));
    }

    [Fact]
    public void The_windows_move_with_the_date_but_the_promotion_waits_only_once()
    {
        OutsideSettings.Set("edition.crossPromotion", "later");
        Date.Zone = TimeZoneInfo.CreateCustomTimeZone("east", TimeSpan.FromHours(8), "", "");
        for (var start = 0; start < 2; start++)
        {
            Client.sendHttpRequest(QZMConnectionManager.CrossPromotionServer, QZMProtocol.CROSS_PROMOTION, Keep);
            Frames(3);
            // The date moves 20 days in each round, the last included, so the recharge window is
            // asked for 40 days after the start.
            Date.Start = Date.Start.AddDays(20);
        }
        Client.SendParamsHttpRequest(QZMProtocol.GETACCRECHARGEINFO, ["bfo"], null, null, Keep, QZMHttpMethod.GET);
        Frames(3);
        // The start set by the first request is kept: 20 days later the promotion still names the
        // same moment instead of waiting anew.
        Assert.Equal(Envelope.Data(replies[0])!["starttime"], Envelope.Data(replies[1])!["starttime"]);
        // The window is the calendar month in the zone eight hours ahead of UTC: 1801411200 is
        // local midnight on its first day, the end comes 28 days later, and the deadline is 7200
        // seconds, two hours, before the end.
        Assert.Equal("""{"event":true,"id":"202702","startTime":"1801411200","deadline":"1803823200","endTime":"1803830400"}""",
            Json.Write(Envelope.Data(replies[2])));
    }

    [Fact]
    public void The_real_name_service_keeps_the_age_and_nothing_else()
    {
        void Query() => Client.sendHttpRequest(QZMConnectionManager.RealNameServer, "getrealnameinfo_gov/bfoi-u", Keep);
        void Submit() => Client.sendHttpRequestPost(QZMConnectionManager.RealNameServer, "realnameverify_gov/bfoi-u/110000200001010019", Keep,
            new ValueMap { ["name"] = "小鲨" });
        Faults.Inject("edition/realnameverify_gov", "code:92", times: 1);
        foreach (var step in new[] { Query, Submit, Submit, Query }) { step(); Frames(3); }
        // Nothing is known at first, which gives 8. The injected 92 must store nothing; only the
        // second submission does, and the last query then returns the stored age.
        Assert.Equal([(8, null), (92, null), (-1, 26), (-1, 26)],
            replies.Select(static reply => (Envelope.ErrCode(reply), Envelope.Number(Envelope.Data(reply)!, "age"))));
        // Writes may still be pending, so they have to be finished before the file is read. It
        // holds the user and the age, but neither the name nor the submitted number.
        FileWriter.Finish();
        Assert.Equal("""{"bfoi-u":26}""", Json.Write(Json.Read(System.IO.File.ReadAllText($"{Profile}/outside/real-names.json"))));
    }

    [Theory]
    [InlineData(10, false)]
    [InlineData(10.5, true)]
    [InlineData(-11, true)]
    public void Server_time_corrects_the_clock_and_is_asked_for_again_after_a_long_pause(double secondsAway, bool asksAgain)
    {
        // The server runs one hour ahead of the local clock. That is why authTs grows by 3600
        // after init, and why the offset is 60 minutes below.
        OutsideSettings.Set("edition.clock", "2026-12-26T13:00");
        Assert.Equal((Clock.LocalNow, 1798286400), (Time.Now, Client.authTs()));
        Time.init();
        Frames(5);
        Assert.Equal((true, 1798286400 + 3600), (Time.isReady, Client.authTs()));
        Time.Thing.Tell("WindowMinimised");
        Date.Start = Date.Start.AddSeconds(secondsAway);
        Time.Thing.Tell("WindowRestored");
        Frames(1);
        // A shift of exactly 10 seconds during the pause is tolerated, while 10.5 or a step back
        // of 11 makes the time unready. Until the new answer arrives the old correction of 60
        // minutes stays in force.
        Assert.Equal((!asksAgain, 60), (Time.isReady, Math.Round((Time.Now - Clock.LocalNow).TotalMinutes)));
        Frames(3);
        Assert.True(Time.isReady);
    }

    /// <summary>
    /// Being offline counts 0 attempts because such requests never leave the client. In the other
    /// rows three have gone out within five seconds, and the next follows within the sixth once the
    /// faults are cleared.
    /// </summary>
    [Theory]
    [InlineData("edition", "no-number", 3)]
    [InlineData("edition", """body:{"data":{"time":"99999999999999999"}}""", 3)]
    [InlineData("edition", "status:500", 3)]
    [InlineData("network", "offline", 0)]
    public void Failed_synchronisations_are_repeated_quickly_at_first_and_then_every_five_seconds(string where, string fault, int attempts)
    {
        Faults.Inject(where, fault);
        Time.init();
        Seconds(5);
        Assert.Equal((false, attempts, Clock.LocalNow), (Time.isReady, asked.Count, Time.Now));
        Faults.Clear();
        Seconds(1);
        Assert.Equal((true, attempts + 1), (Time.isReady, asked.Count));
    }

    private sealed class TimeProtocol() : NetProtocol(QZMProtocol.SERVER_TIME)
    {
        protected override void sendRequest() =>
            Client.SendHttpRequest(protocol, (_, reply) => State = reply == null ? EState.Fail : EState.Success, QZMHttpMethod.GET);
    }

    /// <summary>
    /// This task ends as failed whatever the reply is, since its callback never looks at it.
    /// </summary>
    private sealed class LostTask : QZMPVPAPITaskBase
    {
        protected override void SendRequest() => Client.SendHttpRequest("nowhere", (_, _) => State = EState.Fail, QZMHttpMethod.GET);
    }

    [Fact]
    public void Routines_wait_for_requests_which_are_sent_once()
    {
        var (protocol, task) = (new TimeProtocol(), new LostTask());
        // Two routines share one protocol object and the third waits on a task yielded by an
        // array's enumerator.
        Routine[] routines = [Time.StartRoutine(protocol.running()), Time.StartRoutine(protocol.running()), Time.StartRoutine(new[] { task }.GetEnumerator())];
        Frames(2);
        Assert.DoesNotContain(routines, static routine => routine.IsDone);
        Frames(1);
        Assert.All(routines, static routine => Assert.True(routine.IsDone));
        // Three waiting routines have caused two requests: one for the shared protocol, one for
        // the task.
        Assert.Equal((2, NetProtocol.EState.Success, true), (asked.Count, protocol.State, QZMPVPAPITaskBase.IsTaskFailed(task)));
    }
}
