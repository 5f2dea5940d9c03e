using System.Linq;
using SharkTide.Driver;
using SharkTide.Outside.events;
using SharkTide.Outside.publisher;
using SharkTide.Outside.studio;
using ZELK.LiveEvents;
using ZELK.Server;
using ZELKUsersLib;

namespace SharkTide.GameTests;

/// <summary>Every request against every way in which a server fails, over real HTTP.</summary>
[LogsFault("[ZELK.Server]", "[GameServer]", "[RemoteConfig]", "[LiveEvents]", "CountryLocator: ", "ParseXML")]
public sealed class ServerFaultTests : OnlineGame
{
    private const string Common = "refused silence status:503 status:404 status:304 status:403";
    private const string Bodies = Common + " empty html broken", Studio = Bodies + " maintenance";

    private readonly List<string> secrets = [];
    private LiveEvent? contest;

    private static ZELKServer.CloudSaveCredentials Keys => Client.GetCachedCloudCredentials()!;

    /// <summary>Sends one request, and tells whether its caller has got what he wanted.</summary>
    private void Ask(string operation, Action<bool> told)
    {
        switch (operation)
        {
            case "ping": Client.Ping(told); break;
            case "login": Client.auth("AUTOMATIC", OwnAccount.Id, OwnAccount.Password, 0, _ => told(true), _ => told(false), true, null, null, null); break;
            case "name": Client.UpdatePlayerProfile("小鲨", "", (error, _) => told(error == null)); break;
            case "library": AuthManagerNorv.Instance().Authenticate(new("Android", "2", "Automatic", "", "", 0), reply => told(!reply.HasError())); break;
            case "events": Client.LiveEvents_DownloadLiveEvents(events => told(events.Count > 0 && Client.ErrorGetRunningEventsCommand == null)); break;
            case "time": Client.LiveEvents_GetServerTimeOffset((success, _) => told(success)); break;
            case "score": Client.LiveEvents_SubmitScore($$"""{"{{contest!.EventId}}":375}""", "小鲨", told); break;
            case "prizes": Client.LiveEvents_RequestOutstandingReward("{}", (success, _) => told(success)); break;
            case "board": Client.LiveEvents_RequestLeaderboardEntries(contest!, (success, rows) => told(success && rows!.Length > 0)); break;
            case "country": CountryLocator.Instance.FindCountry(true, (success, _) => told(success)); break;
            case "config": CoroutineUtils.StartOnRoot(RemoteConfigManager.Instance.DownloadRemoteConfig(told)); break;
            case "news": KelvaneNewsManager.Instance.LoadFeed("Promotion", (texts, _, _) => told(texts is { Length: > 0 })); break;
            case "upload": new S3Request().UploadFile(Keys.mPath, Keys.mCredentials, [1, 2, 3], error => told(error == null)); break;
            case "download": new S3Request().DownloadFile(Keys.mPath, Keys.mCredentials, (error, _) => told(error == null)); break;
        }
    }

    [Theory]
    [InlineData("ping", "users", Studio + " without:Pong")]
    [InlineData("login", "users", Studio + " without:zelkID without:cloudCredentials reason:-6 reason:-8")]
    [InlineData("name", "users", Studio + " without:alias wrong-session")]
    [InlineData("library", "users", Studio + " reason:-6 reason:-8")]
    [InlineData("events", "events", Studio + " without:runningEvents")]
    [InlineData("time", "events", Studio + """ without:dateTime body:{"response":{"dateTime":"x","unixTimestamp":1.5}}""")]
    [InlineData("score", "events", Studio + """ without:success body:{"response":{"success":"perhaps"}}""")]
    [InlineData("prizes", "events", Studio + """ without:rewardData body:{"response":{"rewardData":7}}""")]
    [InlineData("board", "events", Studio + """ without:leaderboard body:{"response":{"leaderboard":[{"zelkID":"a","name":"b","score":1,"percentile":1}]}}""")]
    [InlineData("country", "profile", Common + " empty html no-zone")]
    [InlineData("config", "config", Bodies + " changed-byte")]
    [InlineData("news", "news", Bodies)]
    [InlineData("upload", "storage", Common + " forbidden:AccessDenied forbidden:InvalidSecurity forbidden:SlowDown")]
    [InlineData("download", "storage", Common + " forbidden:AccessDenied forbidden:InvalidSecurity forbidden:SlowDown")]
    public void The_caller_is_answered_once_and_no_secret_is_logged(string operation, string party, string faults)
    {
        Server server = party switch
        {
            "users" => Parties.Get<UsersService>(),
            "events" => Parties.Get<EventsService>(),
            "profile" => Parties.Get<ProfileService>(),
            "config" => Parties.Get<ConfigEndpoint>(),
            "news" => Parties.Get<NewsFeed>(),
            _ => Parties.Get<StorageService>(),
        };
        var host = new LoopbackHost(server, $"online.{party}Url");
        using (host)
        {
            Begin(party == "users" ? host : null);
            foreach (var fault in faults.Split(' '))
            {
                Faults.Inject(party, fault, 1);
                Assert.Equal($"{fault}: False", $"{fault}: {Outcome(operation, host, isSilent: fault == "silence")}");
            }
            Assert.Equal("True", Outcome(operation, host));
        }
        // Nobody listens any more.
        Assert.Equal("False", Outcome(operation, null));
        Assert.False(GUIRoot.Instance.IsSpinnerEnabled() || PopupManager.Instance.IsPopupShowing());
        Assert.DoesNotContain(Logged, line => secrets.Exists(line.Contains) || line.Contains("Signature=") && !line.Contains("Signature=***"));
    }

    /// <summary>A game without a menu, which asks nothing by itself once it has logged in.</summary>
    private void Begin(LoopbackHost? users)
    {
        Listen();
        Client.Init();
        new Thing("Deza").Add<Deza>().OpensMenu = false;
        Frames(1);
        users?.ServeNext();
        LoopbackHost.Settle();
        Frames(10);
        Assert.True(Client.IsLogged);
        secrets.AddRange([OwnAccount.Password, Keys.mCredentials["SecretAccessKey"], Keys.mCredentials["SessionToken"], Client.GetDeviceToken()]);
        AuthManagerNorv.Instance().Initialize(ZELKServer.AUTHENTICATOR_URL, "sample");
        Parties.Get<ConfigEndpoint>().Document = new() { ["Biz"] = 1 };
        Parties.Get<StorageService>().Write(Keys.mPath, [1]);
        var asked = new ServerRequest("", "POST", new Uri("https://events.invalid/BFY/GetRunningEvents"),
            new Dictionary<string, string> { ["X-ZELK-game"] = "game" }, []);
        var running = Command.Classify(new HTTPResponse { GetResponseCode = 200, GetData = Parties.Get<EventsService>().Serve(asked).Body }).Result!;
        contest = ((List<object?>)running["runningEvents"]!).Cast<ValueMap>().Select(LiveEvent.Parse).First(static found => !found!.IsDBUpdate);
    }

    private string Outcome(string operation, LoopbackHost? host, bool isSilent = false)
    {
        Date.Start += TimeSpan.FromMinutes(6);
        var answers = new List<bool>();
        Ask(operation, answers.Add);
        host?.ServeNext();
        if (isSilent) Seconds(31);
        LoopbackHost.Settle();
        Frames(5);
        return string.Join(' ', answers);
    }

    [Fact, LogsFault("[E]")]
    public void Spoilt_replies_break_nothing() => Assert.Empty(ReplyChecks.Feed(600, seed: 1));
}
