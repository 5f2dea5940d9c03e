/*
 * Checks the developer tools: the log list and its window, the console, the debug layer, the
 * profiler and the size count for textures. The log list and the size count are called directly.
 * The others are built on an object or come with the DevToolsShow scene, and the tests step frames
 * before reading their labels, since what is shown is refreshed as frames pass.
 */
using System.Linq;

namespace SharkTide.GameTests;

public sealed class DevToolTests : FreshGame
{
    /// <summary>
    /// An entry has a headline and two lines of trace, so it fills three lines while traces are
    /// shown.
    /// </summary>
    private static LogEntry Entry(string name, LogKind kind = LogKind.Info) => new([name], [name + " at one", name + " at two"], 0, kind);
    private static string Top(LogViewing.Log log) => log.GetVisibleLines().First().text;

    [Fact]
    public void The_line_at_the_top_of_the_log_stays_when_others_come_and_go()
    {
        var log = new LogViewing.Log(2);
        foreach (var entry in (LogEntry[])[Entry("a"), Entry("b", LogKind.Warning), Entry("c"), Entry("d")]) log.Add(entry);
        log.SetFirstVisible(6);
        log.Add(Entry("e"));
        log.Add(Entry("f", LogKind.Exception));
        Assert.Equal((12, "b"), (log.first, Top(log)));
        log.SetFilter(true, true, true, true, stacktraces: false, "");
        Assert.Equal((6, "b"), (log.lines, Top(log)));
        // The entry at the top is itself filtered out here, so the view has to settle on its
        // neighbours.
        log.SetFilter(true, warnings: false, true, true, false, "");
        Assert.Equal(["c", "a"], log.GetVisibleLines().Select(static line => line.text));
        // The search ignores case and also looks into traces that are hidden at the moment, which
        // is how it finds e.
        log.SetFilter(true, true, true, true, false, "E AT TWO");
        Assert.Equal((1, "e"), (log.lines, Top(log)));
        // The dump disregards the filter: f is in it with its trace, although the search leaves
        // only e in view.
        Assert.StartsWith("f\nf at one\nf at two\nMessage: e\n", log.GetDump());

        for (var i = 0; i < 1000; i++) log.Add(Entry("later"));
        // The log has dropped e and all before it. What stays is 1000 entries of three lines, and
        // the last line break adds one empty piece to the split.
        Assert.Equal((0, 3001), (log.lines, log.GetDump().Split('\n').Length));
    }

    [Fact]
    [LogsFault("on purpose")]
    public void A_warning_leaves_the_window_small_and_an_error_of_any_thread_opens_it()
    {
        var tools = new Thing("Tools");
        tools.Add<LogWindow>();
        Log.Warning("early");
        Frames(2);
        Assert.False(tools.FindBelow("Window")!.On);
        var worker = new System.Threading.Thread(static () => Log.Exception(new InvalidOperationException("on purpose"), null));
        worker.Start();
        // Joined before the frames run, so the exception is certainly logged when the window next
        // looks.
        worker.Join();
        Frames(2);
        Assert.Equal(["InvalidOperationException: on purpose", "early"], Lines());
        tools.FindBelow("Wrn")!.Get<Toggle>()!.Submit();
        Frames(1);
        Assert.Single(Lines());

        // Labels without text are left out, as they are rows that show no entry at the moment.
        IEnumerable<string> Lines() => tools.FindBelow("View")!.GetAllBelow<Label>().Select(static row => row.Text).Where(static t => t != "");
    }

    [Fact]
    public void The_console_follows_its_newest_rows_and_sorts_them_into_channels()
    {
        Scenes.LoadNow("DevToolsShow");
        Frames(20);
        // The word in brackets names the channel. A single row goes to Rare, so it can be told
        // apart from the other 49.
        for (var i = 0; i < 50; i++) SimpleConsole.Instance.Log($"[{(i == 7 ? "Rare" : "Common")}] {i}");
        Press(Key.F3);
        var console = World.Find(nameof(SimpleConsole))!;
        var rows = console.FindBelow("Rows")!.Get<Label>()!;
        Assert.EndsWith("[Common] 49", rows.Text);
        Press(Key.Up);
        Assert.EndsWith("[Common] 48", rows.Text);
        Press(Key.End);
        console.FindBelow("CHANNELS")!.Get<Button>()!.Click();
        Frames(1);
        console.FindBelow("Rare")!.Get<Button>()!.Click();
        Press(Key.Delete);
        Assert.Equal("[Rare] 7", rows.Text);
        Press(Key.Delete);
        Assert.Equal("", rows.Text);
    }

    [Fact]
    public void The_debug_layer_counts_frames_and_offers_cheats_only_on_the_bare_menu()
    {
        Scenes.LoadNow("DevToolsShow");
        Frames(20);
        Plugins.IsPhone = false;
        // Long enough for the counter to finish a full second, which holds 30 frames here.
        Seconds(1.5f);
        var layer = World.Find<DebugLayer>()!;
        Assert.InRange(int.Parse(layer.fpsCountText.Text), 29, 30);
        Assert.Matches(@"^[1-9]\d*\.\d\d\n[1-9]\d*\.\d\d$", layer.memoryUsageText.Text);
        Assert.Equal((true, false), (layer.btnCheats.On, layer.m_ingameDebug.On));
        PopupManager.Instance.OpenPopup(PopupManager.EPopupType.Options);
        Frames(1);
        Assert.False(layer.btnCheats.On);
    }

    [Fact]
    [LogsFault("non-zero callStack")]
    public void The_profiler_measures_the_outermost_span_and_forgives_an_open_one()
    {
        var profiler = new Thing("Profiler").Add<PerformanceProfiler>();
        var buffer = profiler.GetPerformanceGraph("Ours").AddSampleBuffer(Colour.White);
        // The outer span covers 2 + 1 + 1 = 4 frames, which gives the 4 / 30 seconds expected
        // below. The inner span of one frame must neither end it nor replace its time.
        buffer.BeginSample();
        Frames(2);
        buffer.BeginSample();
        Frames(1);
        buffer.EndSample();
        Frames(1);
        buffer.EndSample();
        Assert.Equal(0, PerformanceProfiler.CurrentSampleBufferIndex);
        profiler.Enabled = true;
        Frames(1);
        Assert.Equal(4.0 / 30, buffer.SampleTimes[0], 3);
        Assert.Equal(230, profiler.Thing.FindBelow("Ours")!.Get<Area>()!.OnCanvas.X);
        // Left open across a frame on purpose: the profiler logs the fault named above and closes
        // the span itself.
        buffer.BeginSample();
        Frames(1);
        Assert.False(buffer.IsActive);
    }

    /// <summary>
    /// Sixteen pixels of four bytes make 64. The smaller versions of 2 x 2 and 1 x 1 pixels add 16
    /// and 4, which makes 84.
    /// </summary>
    [Theory]
    [InlineData(true, 84)]
    [InlineData(false, 64)]
    public void A_picture_counts_with_its_smaller_versions(bool hasThem, int bytes) =>
        Assert.Equal(bytes, MemDump.CalculateTextureSizeBytes(Picture.Paint(4, 4, static (_, _) => Colour.White, repeats: hasThem)));
}
