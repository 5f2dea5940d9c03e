/*
 * Feeds spoiled server replies to the game's own request code and reports callbacks that are
 * missing or doubled, exceptions in the log, and a purse that has changed. Feed works in rounds:
 * Begin starts a fresh game and gathers one good reply for each reader, Mutations spoils them, and
 * Round injects each as a fault at the reader's place and sends the request. Readers, good
 * replies, bodies and counts of answers are tied together by index alone, so their order must stay
 * the same within a run.
 */
using System.IO;
using System.Linq;
using SharkTide.Outside.events;
using SharkTide.Outside.publisher;
using SharkTide.Outside.studio;
using SharkTide.Shows;
using ZELK.LiveEvents;
using ZELKUsersLib;

namespace SharkTide.Driver;

/// <summary>What the game has to survive from its servers: replies and documents that are wrong in every way.</summary>
public static class ReplyChecks
{
    /// <summary>One kind of request and whatever reads its reply.</summary>
    /// <param name="Place">Where faults strike it; no two readers share one.</param>
    /// <param name="Good">A reply that is right. Without one it is what the counterpart answers.</param>
    /// <param name="Ask">Sends the request, and calls back when the game's own callback comes.</param>
    /// <param name="Seal">Makes a changed reply pass its check sum again.</param>
    private sealed record Reader(string Place, string? Good, Action<Action> Ask, Func<string, string>? Seal = null);

    /// <summary>
    /// Begin puts these amounts into the purse, and Round compares with them.
    /// </summary>
    private const int Coins = 12345, Gems = 67, FramesForAnswer = 6;

    private const string NewsPlace = "news/ingame/Shark%20Tide/Mobile%20Android/en-GB/";
    private const string Prize = """{"m_percentile":0.5,"coinsRewardAmount":700,"gemsRewardAmount":3,"itemRewardId":"","spriteID":"coins 3","m_key":"Tier1"}""";
    private const string Row = """{"zelkID":"a1","name":"小鲨","score":375,"position":53,"percentile":0.53}""";

    private const string Document = """
        {"Biz":{"SaveMe":{"MaxTotalSaves":3},"Override-Config":{"Criteria":{"MaxGameRuns":9},"SaveMe":{"MaxTotalSaves":5}},
          "AB-Tests":{"One":{"Enabled":true,"Groups":"a,b","GroupDefinitions":{"a":{"SaveMe":{"SecondsToWait":4}},"b":{}}}}},
         "Portals":{"Custom-Config":{"Criteria":{"MinAppVersion":"1.0"},"VolcanoIsland":{"PortalTime":2.5}}},
         "ForceAppUpdate":{"MinAppVersionAllowed":"0.9.1","MinOSVersion":"21","UpdateAppVersions":"0.8,0.7","ExcludedDeviceModels":"x,y"},
         "AB-Test":{"Enabled":true,"Experiment":"Two","Groups":"a,b","Targeting-Criteria":{},"GroupDefinitions":{"a":{"X":1},"b":{"X":{"Y":2}}}}}
        """;

    private static ZELKServer Client => ZELKServer.Instance;

    /// <summary>
    /// Builds new readers at each call, so Feed asks once and passes them on. Promotion and
    /// Interstitial are sealed after they are spoiled, so the damage gets past the check sum to the
    /// parser; Markup is sealed before, so there the sealed document itself is damaged.
    /// </summary>
    private static Reader[] Readers =>
    [
        new("users/Ping", null, static done => Client.Ping(_ => done())),
        new("users/Auth", null, static done => Client.auth("AUTOMATIC", "", "", 0, _ => done(), _ => done(), true, null, null, null)),
        new("users/SAMPLE/Auth", null, static done => AuthManagerNorv.Instance().Authenticate(new("Android", "1", "Automatic", "", "", 0), _ => done())),
        new("users/MetaData", """{"error":{"name":"UserError","message":"{\"error\":{\"name\":\"x\",\"data\":{\"failureReason\":-6}}}"}}""",
            static done => Client.UpdatePlayerProfile("小鲨", "", (_, _) => done())),
        new("events/BFY/GetServerTime", null, static done => Client.LiveEvents_GetServerTimeOffset((_, _) => done())),
        new("events/BFY/GetRunningEvents", null, static done => Client.LiveEvents_DownloadLiveEvents(events =>
        {
            // Called before the parsing, so that an event that cannot be parsed shows up as an
            // exception and not as a missing answer too.
            done();
            foreach (var payload in events) LiveEvent.Parse(payload);
        })),
        new("events/BFY/Submit", """{"response":"{\"success\":true}"}""", static done => Client.LiveEvents_SubmitScore("{}", "", _ => done())),
        new("events/BFY/ClaimEventRewards",
            """{"response":{"rewardData":{"e":{"score":375,"position":53,"totalEntries":100,"DailyEventRewardData":""" + Prize + "}}}}",
            static done => Client.LiveEvents_RequestOutstandingReward("{}", (_, _) => done())),
        new("events/BFY/GetLeaderboard", """{"response":{"leaderboard":[""" + Row + "," + Row + "]}}",
            static done => Client.LiveEvents_RequestLeaderboardEntries(new LiveEvent(), (_, _) => done())),
        new(NewsPlace + "Promotion", Module("Promotion"), static done => AskNews("Promotion", done), NewsFeed.Document),
        new(NewsPlace + "Interstitial", Module("Interstitial"), static done => AskNews("Interstitial", done), NewsFeed.Document),
        new(NewsPlace + "Markup", NewsFeed.Document(Module("Promotion")), static done => AskNews("Markup", done)),
        new("config", Json.Write(Json.ReadObject(Document).Concat(Json.ReadObject(NewsShow.Settings)).ToDictionary()),
            static done => CoroutineUtils.StartOnRoot(RemoteConfigManager.Instance.DownloadRemoteConfig(isGood =>
        {
            done();
            if (isGood) ApplyDocument();
        })), static text => Json.ObjectIn(text) is { } document ? System.Text.Encoding.UTF8.GetString(ConfigEndpoint.Sealed(document)) : text),
    ];

    private static string Module(string name) => Json.Write(Parties.Get<NewsFeed>().Modules[name]);

    /// <summary>
    /// Loads a module and makes its manager read each text, since the callback alone would not
    /// touch the content. No texts at all count as an empty list.
    /// </summary>
    private static void AskNews(string module, Action done) => KelvaneNewsManager.Instance.LoadFeed(module, (texts, start, end) =>
    {
        done();
        var (promos, pages) = (NewsPromoManager.Instance, NewsInterstitialManager.Instance);
        // Or an entry that is loaded already would be skipped unread.
        promos.m_currentPromos.Clear();
        pages.m_currentNews.Clear();
        foreach (var text in texts ?? []) if (module == "Interstitial") pages.ParseJson(text, start, end); else promos.ParseJson(text, start, end);
        promos.UpdateAllPromoStates();
        pages.UpdateAllNewsStates();
    });

    /// <summary>
    /// Makes the game use the document it has just downloaded, so that wrong values meet the code
    /// that reads them and not only the parser.
    /// </summary>
    private static void ApplyDocument()
    {
        RemoteConfigManager.Instance.PopulateWithCachedOrDownloadedConfig();
        Deza._FlowManager.ApplyRemoteConfigZELK();
        ForceAppUpdate.IsAppUpdateRequired();
    }

    /// <summary>Each caller must be called back exactly once, nothing may throw, and the purse must stay as it is.</summary>
    public static IReadOnlyList<string> Feed(int times, int seed)
    {
        var (faults, thrown) = (new List<string>(), new List<string>());
        // Other kinds of log lines are ignored. Of the stack only the first call with a line
        // number is kept, which is enough to find the place.
        void Hear(LogLine line) { if (line.Kind == LogKind.Exception) thrown.Add($"{line.Text} {line.Stack.Split('\n').FirstOrDefault(IsOurs)}"); }
        var (output, errors) = (Console.Out, Console.Error);
        Console.SetOut(TextWriter.Null);
        Console.SetError(TextWriter.Null);
        Log.Faulted += Hear;
        try
        {
            var (random, readers) = (new Random(seed), Readers);
            // Each round sends one reply to each reader, and the last round is played in full:
            // with 13 readers, 100 times make 8 rounds and 104 replies. With 0 nothing is played.
            for (var (round, good) = (0, Array.Empty<string>()); round * readers.Length < times; round++)
            {
                // Experiments run once in a game, so now and then there is a new one.
                if (round % 50 == 0) good = Begin(readers);
                // Spoiled first and sealed afterwards; the other way round the check sum would
                // turn the reply away before anything reads it.
                var bodies = readers.Select((reader, i) => (reader.Seal ?? (static text => text))(Mutations.Of(good[i], random))).ToArray();
                // Round is lazy, and Concat runs it to its end before it looks at the exceptions,
                // so those thrown in this round are already there. Those from Begin are counted
                // with the round that follows it.
                faults.AddRange(Round(readers, bodies).Concat(thrown).Select(fault => $"round {round} of seed {seed}: {fault}"));
                thrown.Clear();
            }
        }
        finally
        {
            // The log and the console outlive this call, so both are put back even if a round
            // throws.
            Log.Faulted -= Hear;
            Console.SetOut(output);
            Console.SetError(errors);
        }
        return faults;
    }

    /// <summary>
    /// Calls into code without debug information carry no line number.
    /// </summary>
    private static bool IsOurs(string call) => call.Contains(":line ");

    /// <summary>A game without a profile, and a good reply for each reader.</summary>
    private static string[] Begin(Reader[] readers)
    {
        // Comes first, since the clock, the preferences and the game below belong to the new run.
        Loop.Reset();
        (Clock.Source, Preferences.UserFolder) = (new SteadyTime(new DateTime(2026, 12, 26, 4, 0, 0)), null);
        // Or the edition would log in by itself.
        Preferences.Set("ZELKID", "somebody");
        new Thing("Deza").Add<Deza>().OpensMenu = false;
        (Deza._Instance._SharkStats.Currency, Deza._Instance._SharkStats.PremiumCurrency) = (Coins, Gems);
        Client.Init();
        NewsShow.SupplyProducts();
        AuthManagerNorv.Instance().Initialize(ZELKServer.AUTHENTICATOR_URL, "sample");
        ServerRequest? asked = null;
        // Remembers the latest request only, so each reader's request has to go out within Ask,
        // before the next reader's turn.
        Web.Asked += request => asked = request;
        var good = Array.ConvertAll(readers, reader =>
        {
            if (reader.Good != null) return reader.Good;
            reader.Ask(static () => { });
            // Readers without a good reply of their own must have a place under users or events,
            // since only these two counterparts are asked here.
            Server server = reader.Place.StartsWith("users", StringComparison.Ordinal) ? Parties.Get<UsersService>() : Parties.Get<EventsService>();
            return System.Text.Encoding.UTF8.GetString(server.Serve(asked!).Body);
        });
        // Lets the unspoiled answers to these requests arrive now, where nobody counts them, and
        // not in the first round.
        Play(FramesForAnswer);
        return good;
    }

    private static IEnumerable<string> Round(Reader[] readers, string[] bodies)
    {
        // Past every cooldown.
        ((SteadyTime)Clock.Source).Start += TimeSpan.FromMinutes(6);
        // Raised by the callbacks while the frames are played, so it is read only after that.
        var answers = new int[readers.Length];
        foreach (var (i, reader) in readers.Index())
        {
            // The fault must be in place before the request goes out. It strikes once, so it is
            // used up by this reader's request.
            Faults.Inject(reader.Place, "body:" + bodies[i], 1);
            reader.Ask(() => answers[i]++);
        }
        // The requests of a round are under way together, so a reply can also disturb another
        // reader's state.
        Play(FramesForAnswer);
        // 0 is a caller who waits for ever, 2 or more one who is served twice.
        for (var i = 0; i < readers.Length; i++) if (answers[i] != 1) yield return $"{readers[i].Place} answered {answers[i]} times to {bodies[i]}";
        // Only Begin fills the purse again, so one change is reported in each round until the next
        // new game.
        if (Deza._Instance._SharkStats is not { Currency: Coins, PremiumCurrency: Gems }) yield return "the purse has changed";
    }

    private static void Play(int frames)
    {
        for (var i = 0; i < frames; i++)
        {
            Loop.Frame();
            Loop.EndFrame();
        }
    }
}
