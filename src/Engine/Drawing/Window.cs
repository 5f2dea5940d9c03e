using System.Diagnostics;
using System.Threading;
using Raylib_cs;

namespace SharkTide.Engine;

/// <summary>The game's window: runs the frames that are due, then draws once.</summary>
public static partial class Window
{
    internal const int MostFramesAtOnce = 3;
    private const int MillisecondsOfRest = 50;

    /// <summary>So long the last picture may stay while a scene or menu changes, and what has just opened puts itself in order.</summary>
    private const int MostFramesToWait = 10;

    /// <summary>No frame takes so long.</summary>
    private const double SecondsOfSleep = 10;

    private static (double Measured, DateTime Date) lastLook;
    private static bool isMinimised, hasFocus = true, isAskedToClose;
    private static string? shotPath;

    /// <summary>So long the last picture waited for a shader: that is no fault of the scene.</summary>
    private static TimeSpan preparing;

    public static bool IsOpen { get; private set; }

    /// <summary>Ends <see cref="Run"/> after this frame.</summary>
    public static bool WantsToClose { get; set; }

    /// <summary>Off while the player is at another program. Scripts send him there and back.</summary>
    public static bool HasFocus
    {
        get => hasFocus;
        set
        {
            if (value == hasFocus) return;
            hasFocus = value;
            World.TellAll(value ? static c => c.WindowFocus(true) : static c => c.WindowFocus(false));
        }
    }

    /// <summary>
    /// Asked when the player closes the window. With false it stays open, and whoever said so tells him why. An end that the game or the
    /// system wants is not asked about.
    /// </summary>
    public static Func<bool>? MayClose { get; set; }

    /// <summary>Nobody does anything, and only the scenery moves: fewer pictures are enough.</summary>
    public static bool IsCalm { get; set; }

    /// <summary>What was seen is gone, and what comes is not there yet: the last picture stays, unless that takes long.</summary>
    public static bool KeepsPicture { get; set; }

    /// <summary>How many pictures were shown in the last full second.</summary>
    public static int PicturesPerSecond { get; private set; }

    /// <summary>Pictures shown since the window opened.</summary>
    public static int PictureCount { get; private set; }

    /// <summary>Width and height of the window's inside in real pixels.</summary>
    public static (int Width, int Height) Size => (Raylib.GetRenderWidth(), Raylib.GetRenderHeight());

    /// <summary>
    /// The largest 16:9 rectangle inside the window, in pixels from the lower left corner. Scene and canvas fill it; the
    /// bars beside it stay black.
    /// </summary>
    public static (int X, int Y, int Width, int Height) Picture
    {
        get
        {
            var (width, height) = Size;
            var w = Math.Min(width, (int)MathF.Round(height * Camera.ScreenAspect));
            var h = Math.Min(height, (int)MathF.Round(width / Camera.ScreenAspect));
            return ((width - w) / 2, (height - h) / 2, w, h);
        }
    }

    public static void Open(string title, int width = 1280, int height = 720)
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        // Without the last flag the library itself waits for as long as the window is minimised, and nobody can close it.
        Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.VSyncHint | ConfigFlags.AlwaysRunWindow);
        InputMethod.Hide(true);
        using (ScreenProbe.Reach())
        using (new DriverProbe()) Raylib.InitWindow(width, height, title);
        InputMethod.Hide(false);
        if (!Raylib.IsWindowReady()) throw DriverProbe.Refusal();
        ScreenLoss.Heed(Finish);
        WindowManager.Meet();
        FitScreen(width, height);
        Raylib.SetExitKey(KeyboardKey.Null);
        Gl.Load();
        SessionEnd.Heed(Finish);
        IsOpen = true;
    }

    /// <summary>Plays until the window is closed.</summary>
    public static void Run()
    {
        var watch = Stopwatch.StartNew();
        var second = Stopwatch.StartNew();
        var picture = Stopwatch.StartNew();
        var (pictures, unseen, waited) = (0, 0, 0);
        double due = Clock.FrameSeconds;
        lastLook = (Clock.Measured, Clock.UtcNow);
        while (!WantsToClose && !IsClosedByPlayer())
        {
            Listen();
            if (isMinimised)
            {
                Rest();
                watch.Restart();
                picture.Restart();
                continue;
            }
            due += watch.Elapsed.TotalSeconds;
            watch.Restart();
            var frames = 0;
            for (; frames < MostFramesAtOnce && due >= Clock.FrameSeconds; frames++)
            {
                Loop.Frame();
                due -= Clock.FrameSeconds;
            }
            due = Math.Min(due, Clock.FrameSeconds);
            unseen += frames;
            var isReady = Interface.IsReady && !KeepsPicture;
            waited = isReady ? 0 : waited + frames;
            if (unseen < FramesBetweenPictures || !isReady && waited <= MostFramesToWait)
            {
                if (frames > 0) Skip();
                else Thread.Sleep(Math.Max(0, (int)((Clock.FrameSeconds - due) * 1000)));
                continue;
            }
            unseen = 0;
            Draw(Gl.IsSoftware ? 1 : (float)(due / Clock.FrameSeconds));
            Fineness.Heed((picture.Elapsed - preparing).TotalSeconds, Gl.IsSoftware ? (watch.Elapsed - preparing).TotalSeconds : CardTime.Take());
            Loop.EndFrame();
            Clock.PictureSeconds = (float)picture.Elapsed.TotalSeconds;
            picture.Restart();
            pictures++;
            PictureCount++;
            if (second.ElapsedMilliseconds < 1000) continue;
            (PicturesPerSecond, pictures) = (pictures, 0);
            FollowScreen();
            KeepShape();
            AnswerKnock();
            second.Restart();
        }
        Close();
    }

    /// <summary>The library forgets a click on the window's button when it looks again, which it does more than once for each picture.</summary>
    private static void HearClosing() => isAskedToClose |= Raylib.WindowShouldClose();

    private static bool IsClosedByPlayer()
    {
        if (!isAskedToClose) return false;
        isAskedToClose = false;
        if (MayClose?.Invoke() != false) return true;
        if (isMinimised) Raylib.RestoreWindow();
        return false;
    }

    /// <summary>
    /// Without a graphics card every picture costs the game's own time: one a frame is enough, and it shows the newest state.
    /// </summary>
    private static int FramesBetweenPictures => (Gl.IsSoftware ? 1 : 0) + (IsCalm ? 1 : 0);

    /// <summary>A frame goes by without a picture, but not without its end and what the player does.</summary>
    private static void Skip()
    {
        Loop.EndFrame();
        Gather();
    }

    /// <summary>
    /// Of a second button the mouse only tells whether it is down now. On a slow machine a press may begin and end within one picture,
    /// so it is asked more than once for each.
    /// </summary>
    private static void Gather()
    {
        Raylib.PollInputEvents();
        HearClosing();
        Input.Sample();
    }

    /// <summary>Nobody sees or hears a minimised game: it stands still, and only listens for the end of that or its own.</summary>
    private static void Rest()
    {
        Sounds.Hold();
        Thread.Sleep(MillisecondsOfRest);
        Raylib.PollInputEvents();
        HearClosing();
        AnswerKnock();
    }

    /// <summary>Who starts the game a second time, and sees nothing come, wants this window.</summary>
    private static void AnswerKnock()
    {
        if (!ProfileLock.HasKnocked()) return;
        if (isMinimised) Raylib.RestoreWindow();
        Raylib.SetWindowFocused();
    }

    /// <summary>Draws the picture that lies this far (0 to 1) between the last two frames.</summary>
    public static void Draw(float between)
    {
        Raylib.BeginDrawing();
        Raylib.ClearBackground(Color.Black);
        var start = Stopwatch.GetTimestamp();
        Loop.Do(Stage.Prepare);
        preparing = Stopwatch.GetElapsedTime(start);
        CardTime.Begin();
        try { Stage.Draw(between); }
        catch (Exception e) { Log.Exception(e, null); }
        Loop.Do(Interface.Draw);
        CardTime.End();
        Gather();
        if (shotPath != null) { Capture().Save(shotPath); shotPath = null; }
        Raylib.EndDrawing();
        HearClosing();
        Input.Sample();
    }

    /// <summary>Saves the next picture, canvas and all, as a PNG file.</summary>
    public static void Shot(string path) => shotPath = path;

    /// <summary>Ends the game, also one without a window that wants to close: everybody is told, and all files are written.</summary>
    public static void Close()
    {
        if (!IsOpen && !WantsToClose) return;
        KeepShape();
        Finish();
        if (!IsOpen) return;
        IsOpen = false;
        shotPath = null;
        Interface.Forget();
        Gl.Forget();
        Shaders.Forget();
        Surfaces.Forget();
        WindowManager.Leave();
        Raylib.CloseWindow();
    }

    private static void Finish()
    {
        World.TellAll(static c => c.GameClosing());
        FileWriter.Finish();
    }

    /// <summary>Passes on what happens to the window.</summary>
    private static void Listen()
    {
        if (Input.TakeShortcut()) ToggleFullscreen();
        if (HasSlept() && !isMinimised) FallAsleep();
        if (isMinimised != Raylib.IsWindowMinimized())
        {
            isMinimised = !isMinimised;
            World.TellAll(isMinimised ? static c => c.WindowMinimised() : static c => c.WindowRestored());
        }
        HasFocus = Raylib.IsWindowFocused();
    }

    /// <summary>In some systems only the date goes on while they sleep, in others all clocks do.</summary>
    private static bool HasSlept()
    {
        var before = lastLook;
        lastLook = (Clock.Measured, Clock.UtcNow);
        var seconds = lastLook.Measured - before.Measured;
        if (seconds >= SecondsOfSleep) Clock.LeaveOut(seconds);
        return seconds >= SecondsOfSleep || (lastLook.Date - before.Date).TotalSeconds >= SecondsOfSleep;
    }

    /// <summary>Nobody has seen the game meanwhile: that is the same as a minimised window, which is brought back right after this.</summary>
    private static void FallAsleep()
    {
        isMinimised = true;
        World.TellAll(static c => c.WindowMinimised());
        Loop.Frame();
        Loop.EndFrame();
    }

    /// <summary>
    /// A copy of a part of the screen as it looks now: canvas units from the lower left corner. Its size is that of the
    /// part in real pixels; without a window it is black and has as many pixels as units.
    /// </summary>
    public static Engine.Picture Copy(float x, float y, float width, float height, bool withCanvas = true)
    {
        if (!IsOpen) return Engine.Picture.FromPixels((int)width, (int)height, new byte[(int)width * (int)height * 4]);
        Stage.Draw(1, isWhole: true);
        if (withCanvas) Interface.Draw();
        var (left, bottom, pixels, _) = Picture;
        var scale = pixels / Camera.ScreenWidth;
        return Capture(left + (int)(x * scale), bottom + (int)(y * scale), Math.Max(1, (int)(width * scale)),
            Math.Max(1, (int)(height * scale)));
    }

    private static Engine.Picture Capture() => Capture(Picture.X, Picture.Y, Picture.Width, Picture.Height);

    private static unsafe Engine.Picture Capture(int x, int y, int width, int height)
    {
        Rlgl.DrawRenderBatchActive();
        var rows = new byte[width * height * 4];
        fixed (byte* p = rows) Gl.ReadPixels(x, y, width, height, Gl.Rgba, Gl.UnsignedByte, p);
        var row = width * 4;
        var upright = new byte[rows.Length];
        for (var i = 0; i < height; i++) Array.Copy(rows, i * row, upright, (height - 1 - i) * row, row);
        for (var i = 3; i < upright.Length; i += 4) upright[i] = 255;
        return Engine.Picture.FromPixels(width, height, upright);
    }
}
