/*
 * Joins a clock-driven time, an easer and an output component. On each update the easer turns the
 * normalized time into the eased one, which is handed to the output. Transition and output end
 * together: cleaning up destroys the output, and an output destroyed from elsewhere interrupts the
 * transition.
 */
namespace TransitionFramework;

/// <summary>Writes its eased time to an output: the movement that is seen. The output leaves with it.</summary>
public class TweenTransition : TimeBasedTransition
{
    private readonly TweenEaser m_tweenEaser;
    private readonly TweenOutput m_tweenOutput;
    private readonly EventHandler<TweenOutput.DestroyedEventArgs> outputDestroyed;

    public TweenTransition(TweenClock clock, float duration, TweenEaser easer, TweenOutput output, PlaybackMode playbackMode)
        : base(clock, duration, playbackMode)
    {
        m_tweenEaser = easer;
        m_tweenOutput = output;
        outputDestroyed = HandleOutputDestroyed;
    }

    /// <summary>The time last handed to the output.</summary>
    public float EasedTime { get; private set; }

    public override string ToString() =>
        $"Duration: {Duration}, Normalized Time: {NormalizedTime}, Output: {m_tweenOutput}, Easer: {m_tweenEaser}";

    protected override void OnBegan()
    {
        // This comes before base.OnBegan, which with a duration of 0 already updates the output
        // and finishes.
        if (m_tweenOutput.Alive())
        {
            m_tweenOutput.Destroyed += outputDestroyed;
            m_tweenOutput.Init(this);
            m_tweenOutput.DestroyConflictingTweenOutputs();
        }
        base.OnBegan();
    }

    protected override void UpdateTween()
    {
        EasedTime = m_tweenEaser.Ease(NormalizedTime);
        // A failing output is logged and the time runs on, so the transition can still finish and
        // a group waiting for it goes on.
        try { m_tweenOutput.Output(EasedTime); }
        catch (Exception e)
        {
            Debug.LogError("Exception caught from TweenOutput:");
            Debug.LogException(e);
        }
    }

    protected override void OnCleanedUp()
    {
        base.OnCleanedUp();
        // Detached first, or destroying the output here would come back as an interruption.
        m_tweenOutput.Destroyed -= outputDestroyed;
        m_tweenOutput.Destroy();
    }

    private void HandleOutputDestroyed(object? output, TweenOutput.DestroyedEventArgs e)
    {
        m_tweenOutput.Destroyed -= outputDestroyed;
        Interrupt();
    }
}
