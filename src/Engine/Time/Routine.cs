namespace SharkTide.Engine;

/// <summary>What a routine waits for when it yields one of these; null waits for the next frame.</summary>
public abstract class Wait
{
    /// <summary>Scaled seconds; 0 still waits a frame.</summary>
    public static Wait Seconds(float seconds) => new Until(Clock.Now + seconds, false);

    /// <summary>Seconds that go on while the game is paused.</summary>
    public static Wait RealSeconds(float seconds) => new Until(Clock.RealNow + seconds, true);

    /// <summary>Goes on after this frame was drawn.</summary>
    public static readonly Wait EndOfFrame = new EndOfFrameWait();

    internal abstract bool IsOver { get; }

    private sealed class Until(double when, bool real) : Wait
    {
        internal override bool IsOver => (real ? Clock.RealNow : Clock.Now) >= when - 1e-6;
    }

    private sealed class EndOfFrameWait : Wait
    {
        internal override bool IsOver => true;
    }
}

/// <summary>Work that goes on over several frames, such as the loading of a scene. A routine may yield it.</summary>
public class Loading
{
    public float Progress { get; internal set; }
    public bool IsDone { get; internal set; }
    public event Action? Done;

    internal void Finish()
    {
        Progress = 1;
        IsDone = true;
        try { Done?.Invoke(); }
        catch (Exception e) { Log.Exception(e, null); }
    }
}

/// <summary>
/// A method that goes on over several frames. It may yield null, a <see cref="Wait"/>, another routine, an IEnumerator or
/// a <see cref="Loading"/>.
/// </summary>
public sealed class Routine
{
    private const int MostStepsAtOnce = 1000;

    private readonly Stack<IEnumerator> steps = new(1);
    private object? waitingFor;
    private Routine? follower;
    private int frame = -1;
    private bool isStepping;

    internal Component Owner { get; }
    public bool IsDone { get; private set; }
    internal bool WaitsForEndOfFrame => ReferenceEquals(waitingFor, Wait.EndOfFrame);

    internal Routine(Component owner, IEnumerator first)
    {
        Owner = owner;
        steps.Push(first);
    }

    public void Stop() => IsDone = true;

    internal void Advance()
    {
        if (IsDone || isStepping || IsWaiting()) return;
        isStepping = true;
        try { StepOn(); }
        catch (Exception e)
        {
            IsDone = true;
            Log.Exception(e, Owner);
        }
        isStepping = false;
        if (IsDone && follower is { } next) next.Advance();
    }

    private void StepOn()
    {
        waitingFor = null;
        frame = Clock.FrameCount;
        // Somebody who loops without ever waiting goes on in the next frame.
        for (var i = 0; i < MostStepsAtOnce && !IsDone; i++)
        {
            if (!steps.Peek().MoveNext())
            {
                steps.Pop();
                if (steps.Count == 0) IsDone = true;
                continue;
            }
            switch (steps.Peek().Current)
            {
                case IEnumerator inner: steps.Push(inner); continue;
                case Routine { IsDone: true }: continue;
                case Routine other: other.follower = this; waitingFor = other; break;
                case var it: waitingFor = it; break;
            }
            return;
        }
    }

    /// <summary>
    /// Whatever it waits for takes at least until the next frame, except the end of this one and other routines.
    /// </summary>
    private bool IsWaiting() => waitingFor switch
    {
        Routine routine => !routine.IsDone,
        _ when WaitsForEndOfFrame => false,
        _ when frame == Clock.FrameCount => true,
        Wait wait => !wait.IsOver,
        Loading loading => !loading.IsDone,
        _ => false,
    };
}
