using System.Diagnostics;

namespace SharkTide.Engine;

/// <summary>One frame of the game, in the order that every behaviour may rely on. Drawing is not part of it.</summary>
public static class Loop
{
    /// <summary>Raised after the after-frame hooks, before removals: the camera and the sounds take their place here.</summary>
    public static event Action? LateWork;

    /// <summary>
    /// Computing time spent in frames and, of it, in physics with its hooks and events, since the last fresh start.
    /// </summary>
    public static (TimeSpan Frames, TimeSpan Physics) Spent { get; private set; }

    private static readonly Queue<Action> waiting = new();
    private static bool isAtWork;

    /// <summary>
    /// Calls back when everybody has done his part of this frame; between two frames at once. By then nothing is half done that one call began and
    /// another one ends.
    /// </summary>
    public static void AfterWork(Action action)
    {
        if (isAtWork) waiting.Enqueue(action); else action();
    }

    private static void EndWork()
    {
        isAtWork = false;
        while (waiting.TryDequeue(out var action)) Do(action);
    }

    public static void Frame()
    {
        var start = Stopwatch.GetTimestamp();
        isAtWork = true;
        Clock.BeginFrame();
        Do(FileWriter.Advance);
        Do(Answers.Advance);
        Do(Scenes.Advance);
        Do(Input.Poll);
        Do(World.RunFirstFrames);
        Do(Interface.Advance);
        var physics = Stopwatch.GetTimestamp();
        while (Clock.TakeStep())
        {
            Clock.EnterPhysics();
            Do(Physics.BeginStep);
            Do(World.RunPhysicsHooks);
            Do(Physics.Step);
            Clock.LeavePhysics();
        }
        Do(static () => Physics.EndFrame(Clock.StepShare));
        var spent = Spent.Physics + Stopwatch.GetElapsedTime(physics);
        Do(World.RunFrames);
        Do(Routines.Run);
        Do(Clips.Sample);
        Do(World.RunAfterFrames);
        EndWork();
        Do(static () => LateWork?.Invoke());
        Do(Sounds.Advance);
        Do(World.RunRemovals);
        Do(Stage.Remember);
        Spent = (Spent.Frames + Stopwatch.GetElapsedTime(start), spent);
    }

    /// <summary>Hooks guard themselves; this keeps the game going when a part of the engine fails all the same.</summary>
    internal static void Do(Action part)
    {
        try { part(); }
        catch (Exception e) { Log.Exception(e, null); }
    }

    /// <summary>Comes after the frame was drawn, or after <see cref="Frame"/> when nothing draws.</summary>
    public static void EndFrame()
    {
        isAtWork = true;
        Do(Routines.RunEndOfFrame);
        EndWork();
    }

    /// <summary>Forgets everything, so that the next game in this process begins like the first.</summary>
    public static void Reset()
    {
        Spent = default;
        waiting.Clear();
        World.Clear(withKept: true);
        FileWriter.Reset();
        PluginWorker.Reset();
        Web.Reset();
        Parties.Reset();
        Plugins.Reset();
        Faults.Clear();
        OutsideSettings.Reset();
        Answers.Reset();
        Routines.Clear();
        Templates.Reset();
        Scenes.Reset();
        Physics.Reset();
        Clips.Reset();
        Stage.Reset();
        Sounds.Reset();
        Input.Reset();
        Interface.Reset();
        Clock.Reset();
        Preferences.Reset();
        Secrets.Reset();
        Display.Reported = null;
        ShaderQuality.Reset();
        Options.Tier = Options.UsualTier;
        Log.Reset();
        Dice.Seed(1);
        LateWork = null;
        Window.MayClose = null;
        Window.WantsToClose = Window.IsCalm = Window.KeepsPicture = false;
        Window.HasFocus = true;
        FreshStart.Run();
    }
}
