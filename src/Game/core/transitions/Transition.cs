namespace TransitionFramework;

/// <summary>
/// Something that runs over time: a movement, a wait, a group of such. It is begun once, by its creator or by the group
/// that holds it, and ends at most once, finished or interrupted.
/// </summary>
public abstract partial class Transition
{
    private bool m_cleanedUp;

    /// <summary>Raised with the transition as sender. When it has ended, it has let go of clock and output before.</summary>
    public event EventHandler<TransitionEventArgs>? Began, Interrupted, Finished;

    /// <summary>Free for the creator.</summary>
    public object? UserData { get; set; }

    /// <summary>Lower ones run earlier when several transitions answer one change.</summary>
    public int Priority { get; set; }

    /// <summary>The group that holds this transition.</summary>
    public Transition? Parent { get; set; }

    public bool IsBegan { get; set; }
    public bool IsInterrupted { get; set; }
    public bool IsFinished { get; set; }

    protected bool IsCleanedUp => m_cleanedUp;

    public void Begin() { IsBegan = true; OnBegan(); }

    public void Interrupt() { IsInterrupted = true; OnInterrupted(); }

    public void Finish() { IsFinished = true; OnFinished(); }

    public void CleanUp() { m_cleanedUp = true; OnCleanedUp(); }

    protected virtual void OnBegan() => Began?.Invoke(this, new TransitionEventArgs());

    protected virtual void OnInterrupted()
    {
        CleanUp();
        Interrupted?.Invoke(this, new TransitionEventArgs());
    }

    protected virtual void OnFinished()
    {
        CleanUp();
        Finished?.Invoke(this, new TransitionEventArgs());
    }

    protected virtual void OnCleanedUp() { }
}
