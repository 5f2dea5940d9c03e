using System.Diagnostics;
using Raylib_cs;

namespace SharkTide.Engine;

/// <summary>The game's window: runs the frames that are due, then draws once.</summary>
public static class Window
{
    private const int MostFramesAtOnce = 3;

    public static bool IsOpen { get; private set; }

    /// <summary>Ends <see cref="Run"/> after this frame.</summary>
    public static bool WantsToClose { get; set; }

    public static void Open(string title, int width = 1280, int height = 720)
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.VSyncHint);
        Raylib.InitWindow(width, height, title);
        Raylib.SetExitKey(KeyboardKey.Null);
        IsOpen = true;
    }

    /// <summary>Plays until the window is closed.</summary>
    public static void Run()
    {
        var watch = Stopwatch.StartNew();
        double due = Clock.FrameSeconds;
        while (!WantsToClose && !Raylib.WindowShouldClose())
        {
            due += watch.Elapsed.TotalSeconds;
            watch.Restart();
            for (var i = 0; i < MostFramesAtOnce && due >= Clock.FrameSeconds; i++)
            {
                Loop.Frame();
                due -= Clock.FrameSeconds;
            }
            due = Math.Min(due, Clock.FrameSeconds);
            Draw((float)(due / Clock.FrameSeconds));
            Loop.EndFrame();
        }
        Close();
    }

    /// <summary>Draws the picture that lies this far (0 to 1) between the last two frames.</summary>
    public static void Draw(float between)
    {
        Raylib.BeginDrawing();
        Raylib.ClearBackground(Color.Black);
        Stage.Draw(between);
        Interface.Draw();
        Raylib.EndDrawing();
        Input.Sample();
    }

    public static void Close()
    {
        if (!IsOpen) return;
        World.TellAll(static c => c.GameClosing());
        IsOpen = false;
        Raylib.CloseWindow();
    }
}
