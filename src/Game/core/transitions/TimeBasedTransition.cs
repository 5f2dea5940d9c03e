/*
 * Moves NormalizedTime between 0 and 1 by the ticks of a TweenClock. OnBegan joins the clock; each
 * tick advances the time, calls UpdateTween for derived classes and then checks whether an end was
 * reached. Depending on the playback mode that finishes the transition, restarts the pass or turns
 * it round. Finish and Interrupt both go through CleanUp, which leaves the clock.
 */
namespace TransitionFramework;

/// <summary>Runs from 0 to 1 (or back) on a clock. By itself it is a wait.</summary>
public class TimeBasedTransition : Transition
{
    /// <summary>Once and Reverse end by themselves; the others go on until they are interrupted.</summary>
    public enum PlaybackMode { Once = 0, Cycle = 1, Ping = 2, Pong = 3, Reverse = 4 }

    private readonly TweenClock m_clock;
    private readonly Action<float> tick;
    private float m_duration = 1;
    private float m_iDuration = 1;
    private bool m_paused;

    public TimeBasedTransition(TweenClock clock, float duration, PlaybackMode playbackMode)
    {
        m_clock = clock;
        tick = HandleClockTicked;
        Duration = duration;
        CurrentPlaybackMode = playbackMode;
    }

    /// <summary>How far it has come, 0 to 1.</summary>
    public float NormalizedTime { get; set; }

    /// <summary>Seconds of the clock for one pass.</summary>
    public float Duration
    {
        get => m_duration;
        // With 2 seconds the inverse is 0.5, and a tick of 0.1 moves the time by 0.05. A new
        // duration changes the speed from the next tick and keeps the time reached.
        set { m_duration = value; m_iDuration = 1 / value; }
    }

    public PlaybackMode CurrentPlaybackMode { get; set; }

    private bool RunsBackwards => CurrentPlaybackMode is PlaybackMode.Pong or PlaybackMode.Reverse;

    public void Pause()
    {
        // The flag keeps a second Pause from removing a listener that is gone, and a second Resume
        // from adding it twice, which would double the speed.
        if (!m_paused) m_clock.Ticked -= tick;
        m_paused = true;
    }

    public void Resume()
    {
        if (m_paused) m_clock.Ticked += tick;
        m_paused = false;
    }

    public override string ToString() => $"Duration: {Duration}, Normalized Time: {NormalizedTime}";

    protected override void OnBegan()
    {
        base.OnBegan();
        m_clock.Ticked += tick;
        if (Duration > 0)
        {
            NormalizedTime = RunsBackwards ? 1 : 0;
            return;
        }
        // Without a positive duration there is a single update, at 1, and the end comes within
        // Begin.
        NormalizedTime = 1;
        UpdateTween();
        Finish();
    }

    protected override void OnCleanedUp()
    {
        try { m_clock.Ticked -= tick; }
        catch (Exception e) { Debug.LogException(e); }
    }

    protected virtual void UpdateTween() { }

    private void HandleClockTicked(float delta)
    {
        if (IsCleanedUp) Debug.LogWarning("Tick listener cleaned up, but HandleClockTicked still called.");
        var step = m_iDuration * delta;
        NormalizedTime = Maths.Clamp01(RunsBackwards ? NormalizedTime - step : NormalizedTime + step);
        UpdateTween();
        // Clamping lands exactly on the ends: 0.95 + 0.1 becomes 1. The update came first, so
        // derived classes have seen the end value before Finish.
        if (NormalizedTime == 1) ReachedEnd();
        else if (NormalizedTime == 0) ReachedStart();
    }

    private void ReachedEnd()
    {
        switch (CurrentPlaybackMode)
        {
            case PlaybackMode.Once: Finish(); break;
            case PlaybackMode.Cycle: NormalizedTime = 0; break;
            // Ping and Pong take turns, so there and back takes two durations.
            case PlaybackMode.Ping: CurrentPlaybackMode = PlaybackMode.Pong; break;
        }
    }

    private void ReachedStart()
    {
        switch (CurrentPlaybackMode)
        {
            case PlaybackMode.Reverse: Finish(); break;
            case PlaybackMode.Pong: CurrentPlaybackMode = PlaybackMode.Ping; break;
        }
    }
}
