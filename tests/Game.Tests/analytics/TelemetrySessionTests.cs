/*
 * Takes the telemetry through simulated launches in one profile and checks which events reach its
 * log, in what order, and what stays behind in the two cache files. Launch resets the loop,
 * removes the old log and starts the providers; Send raises events, Seconds gives the session time
 * to form, and Quit closes the game and finishes the writes. Launch leaves the caches alone, so
 * whatever a later launch logs was either raised in it or saved by an earlier one.
 */
using System.IO;
using System.Linq;
using static SharkTide.GameTests.TelemetryFile;

namespace SharkTide.GameTests;

/// <summary>The telemetry's session, its queue and its two caches, from launch to launch.</summary>
public sealed class TelemetrySessionTests : FreshGame
{
    private const string Start = "game.start player.start";

    /// <summary>
    /// Not emptied between launches, so a count covers the whole test so far.
    /// </summary>
    private readonly List<string> errors = [];

    /// <summary>
    /// Holds events that were raised but found no session; it is gone once they have been sent.
    /// </summary>
    private static string Unsent => System.IO.Path.Combine(Profile, "qzmevcache");
    private static string Undelivered => System.IO.Path.Combine(Profile, "evcache");

    /// <summary>
    /// A fault strikes as often as times says: with 1 the first attempt fails and the next can
    /// succeed.
    /// </summary>
    private void Launch(string where = "", string fault = "", int times = int.MaxValue)
    {
        // Has to come before the reset, so that the new launch reads what the last one set.
        Preferences.Flush();
        Loop.Reset();
        (Clock.Source, Preferences.UserFolder) = (Date, Profile);
        // Only the log goes, so that Names() tells what this launch alone delivered.
        if (File.Exists(TelemetryFile.Path)) File.Delete(TelemetryFile.Path);
        Log.Written += line => { if (line.Kind >= LogKind.Error) errors.Add(line.Text); };
        if (fault != "") Faults.Inject(where, fault, times);
        new Thing("Deza").Add<Deza>().OpensMenu = false;
        Deza._PersistenceManager.InitAndLoadPersistence(static () => { });
        Frames(5);
        ZELKAnalytics.AddProvidersZELK(true);
        ZELKAnalytics.InitAndRunProviders();
    }

    private static void Send(params string[] names) { foreach (var name in names) ZELKAnalyticsVYN.sendEvent(name, new() { ["n"] = 1 }); }

    private static void Quit()
    {
        Deza._Instance.Thing.Tell("GameClosing");
        FileWriter.Finish();
    }

    /// <summary>
    /// Events raised before the session wait in order, while "c", raised after it, is in the log
    /// without another second passing.
    /// </summary>
    [Fact]
    public void Events_wait_for_the_session_and_then_go_at_once()
    {
        Launch();
        Send("a", "b");
        ZELKAnalytics.ReportPlayerInfo(false);
        Assert.Empty(Events());
        Seconds(4);
        ZELKAnalyticsVYN.sendEvent("c", null);
        Assert.Equal(Start + " a b c", Names());
        Assert.Equal("CNLaunch", Events()[0].Of("subVersion"));
        Assert.NotEqual("", QZM.AutonymManager.Instance.sessionID);
        Assert.Equal(1, Preferences.Number("VYN.MarketingIdStep"));
        var (id, installed) = (VYNManager.VYNProfileID, Events()[0].Of("installDate"));
        Quit();
        Assert.False(File.Exists(Unsent));

        // On another day a newly made install date would differ, so equality below shows that the
        // first one was kept.
        Date.Start += TimeSpan.FromDays(1);
        Launch();
        Assert.Equal((36, id), (id.Length, VYNManager.VYNProfileID));
        Preferences.Set("vynProfileIdHistory", "older");
        ZELKNativeBinding.AdvertisingId = "ad";
        ZELKAnalytics.ReportPlayerInfo(false);
        Seconds(4);
        // Of two reports, one before the session and one after it, only a single player.info may
        // come.
        ZELKAnalytics.ReportPlayerInfo(false);
        Seconds(1);
        Assert.Equal(installed, Events()[0].Of("installDate"));
        Assert.Equal("ad", Assert.Single(Events("player.info")).Of("acq_marketing_id"));
        Assert.Equal($"VYNProfileIdHistory older,{id}", Assert.Single(Events("General.MiscInfo")).Of("key", "value"));
    }

    /// <summary>
    /// The two waits enclose the second attempt. With 5 seconds to fail, nothing has been sent at
    /// 25 seconds and everything has at 40; a start that never answers takes 65, so the checks fall
    /// at 85 and 100.
    /// </summary>
    [Theory]
    [LogsFault("[VYN]")]
    [InlineData("refused", 5, "configuration failed!")]
    [InlineData("fails", 5, "FAILED: The session could not be created")]
    [InlineData("neither", 5, "TIMEOUT")]
    [InlineData("never", 65, "TIMEOUT")]
    public void A_failed_start_is_tried_again_half_a_minute_later(string fault, int seconds, string error)
    {
        Launch("telemetry", fault, 1);
        Send("a");
        Seconds(seconds + 20);
        Assert.Contains(error, Assert.Single(errors));
        Assert.Empty(Events());
        Seconds(15);
        Assert.Equal(Start + " a", Names());
    }

    [Fact]
    [LogsFault("[VYN]")]
    public void Nothing_is_tried_offline_and_a_library_that_throws_is_asked_again()
    {
        Launch("network", "offline");
        Plugins.Replace("kelservices", null);
        // An attempt would log an error here, because the library is already replaced, so an empty
        // list shows that none was made.
        Seconds(20);
        Assert.Empty(errors);
        Faults.Clear();
        // Attempts half a minute apart fit three times into 80 seconds, as at 10, 40 and 70.
        Seconds(80);
        Assert.Equal(3, errors.Count(static error => error.Contains("Session start: FAILED")));
    }

    /// <summary>
    /// Both launches without a session add their event and the mobile.stop of their closing to the
    /// cache. The third sends its own events first and then the saved ones, oldest first, so
    /// "first" stands at index 3 with its data intact.
    /// </summary>
    [Fact]
    [LogsFault("[VYN]")]
    public void Launches_without_a_session_leave_their_events_to_the_next()
    {
        foreach (var name in new[] { "first", "second" })
        {
            Launch("telemetry", "fails");
            Send(name);
            Seconds(4);
            Quit();
        }
        Launch();
        Send("third");
        Seconds(4);
        Assert.Equal(Start + " third first mobile.stop second mobile.stop", Names());
        Assert.Equal(("first {'n':1}", false), (Events()[3].ToString(), File.Exists(Unsent)));
    }

    /// <summary>
    /// The second launch raises ten events more than may wait, and closing adds mobile.stop. That
    /// makes eleven too many, so e0 to e10 are dropped along with all that the first launch saved,
    /// and e11 is the oldest left. The 2 in the count are the new launch's game.start and
    /// player.start.
    /// </summary>
    [Fact]
    public void Queue_and_cache_keep_the_newest_events()
    {
        Launch();
        Send("oldest");
        Quit();
        Launch();
        for (var i = 0; i < ZELKAnalyticsVYN.MostWaitingEvents + 10; i++) Send($"e{i}");
        Quit();
        Launch();
        Seconds(4);
        var events = Events();
        Assert.Equal((2 + ZELKAnalyticsVYN.MostWaitingEvents, "e11", "mobile.stop"), (events.Count, events[2].Name, events[^1].Name));
    }

    /// <summary>
    /// The cache is an array of texts, each an object in itself with a name in e and data in o.
    /// Entries that are no text, are torn, lack o or have an empty name are dropped; one whose data
    /// cannot be read keeps its name.
    /// </summary>
    [Theory]
    [InlineData("", "")]
    [InlineData("{}", "")]
    [InlineData("""["{\"e\":\"torn""", "")]
    [InlineData("""[7, "{", "{\"e\":\"half\"}", "{\"e\":\"\",\"o\":\"{}\"}", "{\"e\":\"bare\",\"o\":\"[\"}", "{\"e\":\"whole\",\"o\":\"{}\"}"]""",
        " bare whole")]
    public void A_damaged_cache_loses_only_what_is_damaged(string text, string saved)
    {
        File.WriteAllText(Unsent, text);
        File.WriteAllText(Undelivered, text);
        Launch();
        Seconds(4);
        Assert.Equal(Start + saved, Names());
        Assert.False(File.Exists(Unsent) || File.Exists(Undelivered));
    }

    /// <summary>
    /// Each save must keep what earlier ones stored, and a save that fails must not lose it. The
    /// next launch fails once, which must leave the cache in place until the second attempt
    /// delivers it. The undeclared event does not come back.
    /// </summary>
    [Fact]
    [LogsFault("[VYN]")]
    public void What_was_not_delivered_is_kept_by_a_save_and_arrives_once()
    {
        Launch("telemetry", "held");
        Seconds(4);
        Send("game.cs", "undeclared");
        Deza.SaveGame();
        Seconds(1);
        Send("game.cp");
        Deza.SaveGame();
        Seconds(1);
        Faults.Inject("telemetry", "pop-fails");
        Deza.SaveGame();
        Seconds(1);
        Assert.Contains("Store unsent events: FAILED", Assert.Single(errors));

        Launch("telemetry", "fails", 1);
        Seconds(4);
        Assert.True(File.Exists(Undelivered));
        Seconds(35);
        Assert.Equal(Start + " player.start game.cs game.cp", Names());
        Assert.False(File.Exists(Undelivered));
    }

    [Fact]
    [LogsFault("A file was not written")]
    public void A_disk_that_takes_nothing_costs_no_coin_and_is_told_once()
    {
        // A folder standing where a file should go makes every write to that path fail.
        foreach (var file in new[] { TelemetryFile.Path, Unsent, Undelivered }) Directory.CreateDirectory(file);
        Launch();
        Seconds(4);
        var sharks = Deza._Instance._SharkStats;
        for (var i = 0; i < 20; i++) sharks.AddToSharkStats(10, 1, 0);
        var purse = (sharks.Currency, sharks.PremiumCurrency);
        Faults.Inject("telemetry", "held");
        Send("game.cs");
        Deza.SaveGame();
        Seconds(1);
        Assert.Single(errors);

        Launch();
        Quit();
        // Twenty bites of 10 coins earn at least 200, and the purse must be the same after a new
        // launch although the telemetry could write nothing.
        Assert.True(purse.Currency >= 200);
        Assert.Equal(purse, (Deza._Instance._SharkStats.Currency, Deza._Instance._SharkStats.PremiumCurrency));
    }

    [Fact]
    public void The_log_never_grows_beyond_two_files()
    {
        Launch();
        Seconds(4);
        // Some 7 million bytes are written, more than three files of the permitted size could
        // hold, so older lines must have been discarded.
        for (var i = 0; i < 70; i++) ZELKAnalyticsVYN.sendEvent("long", new() { ["text"] = new string('x', 100_000) });
        FileWriter.Finish();
        var files = new FileInfo(TelemetryFile.Path).Directory!.GetFiles("telemetry*.jsonl");
        Assert.Equal(2, files.Length);
        Assert.All(files, static file => Assert.InRange(file.Length, 1, 2_200_000));
    }
}
