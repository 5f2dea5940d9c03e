/*
 * Checks which log messages are forwarded to a remote service, and in what form, with a real TCP
 * listener on this computer. The constructor starts the listener before it reads the port and
 * points the settings at it. Sent runs an action, turns the game loop until no entry is under way
 * and returns what one connection brought.
 */
using System.IO;
using System.Net;
using System.Net.Sockets;
using System.Threading;

namespace SharkTide.GameTests;

public sealed class RemoteLogTests : FreshGame, IDisposable
{
    /// <summary>
    /// Port 0 lets the system pick a free one.
    /// </summary>
    private readonly TcpListener service = new(IPAddress.Loopback, 0);

    public RemoteLogTests()
    {
        service.Start();
        OutsideSettings.Set("remoteLog.host", "127.0.0.1");
        OutsideSettings.Set("remoteLog.token", "account");
        UsePort(((IPEndPoint)service.LocalEndpoint).Port);
    }

    public void Dispose() => service.Dispose();

    private static void UsePort(int port) => OutsideSettings.Set($"remoteLog.port={port}");

    /// <summary>The line that arrives; null when none does.</summary>
    private string? Sent(Action send)
    {
        send();
        // The frames run inside the condition, since sending needs the loop to turn; a minute
        // without an end fails the test.
        Assert.True(SpinWait.SpinUntil(static () => { Frames(1); return LogEntries.UnderWay == 0; }, TimeSpan.FromMinutes(1)));
        if (!service.Pending()) return null;
        // Takes one connection only, and reading ends when the sender closes it. A surplus
        // connection stays in the queue and shows up in the next call of Sent.
        using var connection = service.AcceptTcpClient();
        return new StreamReader(connection.GetStream()).ReadToEnd();
    }

    [Fact]
    [LogsFault("on purpose")]
    public void Errors_of_the_main_thread_are_forwarded_once_and_warnings_only_when_asked_for()
    {
        new Thing("first").Add<ReportExceptions>();
        // Only one of the two components may remain, or each error would be forwarded twice.
        new Thing("second").Add<ReportExceptions>();
        Assert.Single(World.FindAll<ReportExceptions>());
        Assert.Contains("\"t\":\"Error\"", Sent(static () => Log.Error("on purpose")));
        Assert.Null(Sent(static () => Log.Error("on purpose")));
        Assert.Contains("\"t\":\"Assert\"", Sent(static () => ReportExceptions.HandleLogCallback("so", "", ReportExceptions.LogType.Assert)));
        Assert.Null(Sent(static () =>
        {
            Log.Info("plain");
            Log.Warning("careful");
            var other = new Thread(static () => Log.Error("on purpose, elsewhere"));
            other.Start();
            // Waits for the thread, so that its error has been logged before Sent looks for a
            // connection.
            other.Join();
        }));

        // The setting takes effect only once LoadRemoteConfiguration has read it, which also
        // stores it as 1 in the preferences.
        RemoteConfigManager.Instance.GetMasterRemoteConfig()["Dev.LogWarnings"] = true;
        ReportExceptions.LoadRemoteConfiguration(RemoteConfigManager.Instance);
        Assert.Contains("\"t\":\"Warning\"", Sent(static () => Log.Warning("careful")));
        Assert.Equal((1, 1), (Preferences.Number("ReportExceptions.LogWarnings"), Preferences.Number("ReportExceptions.LogErrors")));
    }

    [Fact]
    public void A_line_is_plain_ascii_without_secrets()
    {
        var line = Sent(static () => LogEntries.SendLog("PRODUCTION", "Exception", "[E][IAP] 鲨 \"x\" token=abc ", "at\tA\n", "more"))!;
        Assert.StartsWith("""account {"e":"PRODUCTION","t":"Exception","c":"IAP","m":"[E][IAP] \u9ca8 \"x\" token=*** {at\tA\n}","s":""", line);
        Assert.EndsWith("\"v\":\"1.0.0.0\",\"p\":\"Android\",\"tv\":0,\"k\":\"unknown\",\"l\":\"\",\"i\":\"\",\"x\":\"more\"}\n", line);
    }

    [Fact]
    public void A_message_that_has_arrived_is_not_sent_again_for_a_day()
    {
        static void Send() => LogEntries.SendLog("Hello", "Error");
        // Nobody listens on this port. A failed attempt must not count as arrived, so the same
        // message still goes out afterwards.
        UsePort(new Uri(LoopbackHost.DeadAddress()).Port);
        Assert.Null(Sent(Send));
        UsePort(((IPEndPoint)service.LocalEndpoint).Port);
        Assert.Contains("\"m\":\"Hello|\"", Sent(static () => { Send(); Send(); }));
        // Null here also proves that the two calls before made a single connection, as a second
        // one would still be waiting.
        Assert.Null(Sent(Send));
        Assert.NotNull(Sent(static () => LogEntries.SendLog2("Hello", "other data", "Error")));
        // One second more than a day.
        Date.Start += TimeSpan.FromSeconds(86_401);
        Assert.NotNull(Sent(Send));
    }

    [Theory, InlineData("remoteLog.host"), InlineData("remoteLog.token"), InlineData("the analytics tick")]
    public void Nothing_is_sent_without(string what)
    {
        // The dot tells a setting's name from the analytics tick, which is switched off in its own
        // place.
        if (what.Contains('.')) OutsideSettings.Set(what, "");
        else AgeGateManager.Instance.AnalyticsTickState = false;
        Assert.Null(Sent(static () => LogEntries.SendLog("Hello", "Error")));
    }

    /// <summary>
    /// The tag must follow the level directly or after a space. Text in between, a tag of 23
    /// characters, an empty one or one that is not closed all give "none".
    /// </summary>
    [Theory]
    [InlineData("[E]Hello", "none"), InlineData("[W] [GameServer] timeout", "GameServer"), InlineData("[E]12345678[late]", "none")]
    [InlineData("[E][12345678901234567890123]", "none"), InlineData("[E][]", "none"), InlineData("[E][open", "none"), InlineData("|", "none")]
    public void The_category_is_the_tag_behind_the_level(string text, string category) => Assert.Equal(category, LogEntries.CategoryOf(text));
}
