using System.Diagnostics;

namespace SharkTide.Engine;

/// <summary>One frame of the game, in the order that every behaviour may rely on. Drawing is not part of it.</summary>
public static class Loop
{
    /// <summary>Raised after the after-frame hooks, before removals: the camera and the sounds take their place here.</summary>
    public static event Action? LateWork;

    /// <summary>Computing time spent in frames and, of it, in physics with its hooks and events, since the last fresh start.</summary>
    public static (TimeSpan Frames, TimeSpan Physics) Spent { get; private set; }

    public static void Frame()
    {
        var start = Stopwatch.GetTimestamp();
        Clock.BeginFrame();
        FileWriter.Advance();
        Answers.Advance();
        Scenes.Advance();
        Input.Poll();
        World.RunFirstFrames();
        Interface.Advance();
        var physics = Stopwatch.GetTimestamp();
        while (Clock.TakeStep())
        {
            Clock.EnterPhysics();
            Physics.BeginStep();
            World.RunPhysicsHooks();
            Physics.Step();
            Clock.LeavePhysics();
        }
        Physics.EndFrame(Clock.StepShare);
        var spent = Spent.Physics + Stopwatch.GetElapsedTime(physics);
        World.RunFrames();
        Routines.Run();
        Clips.Sample();
        World.RunAfterFrames();
        LateWork?.Invoke();
        Sounds.Advance();
        World.RunRemovals();
        Stage.Remember();
        Spent = (Spent.Frames + Stopwatch.GetElapsedTime(start), spent);
    }

    /// <summary>Comes after the frame was drawn, or after <see cref="Frame"/> when nothing draws.</summary>
    public static void EndFrame() => Routines.RunEndOfFrame();

    /// <summary>Forgets everything, so that the next game in this process begins like the first.</summary>
    public static void Reset()
    {
        Spent = default;
        World.Clear(withKept: true);
        FileWriter.Reset();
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
        Log.Reset();
        Dice.Seed(1);
        LateWork = null;
        FreshStart.Run();
    }
}
