namespace SharkTide.Engine;

/// <summary>Something of the game's own that a routine can yield, and that says itself when the wait is over.</summary>
public abstract class Awaitable : Wait
{
    public abstract bool keepWaiting { get; }

    internal sealed override bool IsOver => !keepWaiting;
}
