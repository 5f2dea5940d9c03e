/*
 * Puts the logging and debugging tools over the main menu. Build starts the menu and hangs the
 * tools on one thing, with the profiler on another. AddDebugLayer then makes the labels, panels
 * and buttons by hand and gives them to the fields of a DebugLayer. Frame turns the function keys
 * into log messages and switches the console.
 */
namespace SharkTide.Shows;

/// <summary>
/// The developers' tools over the main menu; they stay through a run. F1 logs a message, F2 a warning, F3 shows or hides the
/// console, and a click in the lower left corner opens the log.
/// </summary>
public sealed class DevToolsShow : Component
{
    private const float ConsoleTop = 300;

    [Scene("DevToolsShow")]
    public static void Build()
    {
        MenuShow.Build();
        var tools = new Thing("DevTools");
        tools.Add<DevToolsShow>();
        tools.Add<MemDump>();
        tools.Add<LogWindow>();
        AddDebugLayer(DevUi.Canvas(tools, "DebugLayer"));
        new Thing("Profiler").Add<PerformanceProfiler>().Enabled = true;
    }

    private static void AddDebugLayer(Thing canvas)
    {
        // The layer comes first because the buttons below take its methods as their actions.
        var layer = canvas.Add<DebugLayer>();
        var meter = DevUi.Box(canvas, "Meter", Side.Right.At(-10, 250), new Vector2(260, 96));
        layer.fpsCircleImage = Ui.Image(meter, Icons.Wait, new Vector2(-80, 0), new Vector2(90));
        layer.fpsCountText = Ui.Label(meter, "", 30, new Vector2(-80, 0), style: Texts.Unstyled, name: "Frames");
        layer.memoryUsageText = DevUi.Text(meter, "", 30, new Vector2(50, 0), new Vector2(140, 80), "Memory");
        layer.btnCheats = DevUi.Button(canvas, "CHEATS", Side.Right.At(-10, 160), new Vector2(260, 60), layer.OnButton_CHEATS).Thing;
        // The texts and the KILL button are children of this panel, so they show and hide together
        // with m_ingameDebug.
        var panel = layer.m_ingameDebug = DevUi.Box(canvas, "InGame", Side.Right.At(-10, -20), new Vector2(260, 420));
        // The three texts are stacked by hand: 10 to 170, 180 to 220 and 226 to 346 from the top.
        // KILL begins at 356 of 420, so a taller text would run into what follows.
        layer.m_ingamePlayerPos = DevUi.Text(panel, "", 28, Side.Top.At(0, -10), new Vector2(240, 160), "Position");
        layer.m_ingamePlayerSpeed = DevUi.Text(panel, "", 28, Side.Top.At(0, -180), new Vector2(240, 40), "Speed");
        layer.m_ingamePlayerXP = DevUi.Text(panel, "", 28, Side.Top.At(0, -226), new Vector2(240, 120), "Growth");
        DevUi.Button(panel, "KILL", Side.Bottom.At(0, 10), new Vector2(240, 54), layer.OnButton_Kill);
    }

    protected override void Frame()
    {
        var console = SimpleConsole.Instance;
        if (Input.IsDown(Key.F1)) ZELK.ZELKLogger.LogInfo($"[Show] A message in frame {Clock.FrameCount}");
        if (Input.IsDown(Key.F2)) ZELK.ZELKLogger.LogWarn($"[Alarm] A warning in frame {Clock.FrameCount}\nwith a second line");
        if (Input.IsDown(Key.F3)) console.debugActive = !console.debugActive;
        // Called in each frame, whether the console is active or not, and after the keys, so that
        // F3 counts in the same frame.
        console.OnGUI(ConsoleTop);
    }
}
