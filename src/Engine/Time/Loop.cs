namespace SharkTide.Engine;

/// <summary>One frame of the game, in the order that every behaviour may rely on. Drawing is not part of it.</summary>
public static class Loop
{
    /// <summary>Raised after the after-frame hooks, before removals: the camera and the sounds take their place here.</summary>
    public static event Action? LateWork;

    public static void Frame()
    {
        Clock.BeginFrame();
        Scenes.Advance();
        Input.Poll();
        World.RunFirstFrames();
        Interface.Advance();
        while (Clock.TakeStep())
        {
            Clock.EnterPhysics();
            Physics.BeginStep();
            World.RunPhysicsHooks();
            Physics.Step();
            Clock.LeavePhysics();
        }
        Physics.EndFrame(Clock.StepShare);
        World.RunFrames();
        Routines.Run();
        Clips.Sample();
        World.RunAfterFrames();
        LateWork?.Invoke();
        Sounds.Advance();
        World.RunRemovals();
        Stage.Remember();
    }

    /// <summary>Comes after the frame was drawn, or after <see cref="Frame"/> when nothing draws.</summary>
    public static void EndFrame() => Routines.RunEndOfFrame();

    /// <summary>Forgets everything, so that the next game in this process begins like the first.</summary>
    public static void Reset()
    {
        World.Clear(withKept: true);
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
