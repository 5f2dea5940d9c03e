/// <summary>Men who cut off fins: calm, alert when a shark leaps, in panic when it gets near.</summary>
public class SharkFinnerAnimControl : AnimControl
{
    /// <summary>He works on a dead shark while he has nothing else to do.</summary>
    [Stored] public bool m_hackSharkCarcassIdle;

    public bool alertMode { get; private set; }
    public bool playingPanicLoop => m_state == State.hitReact;

    public void PlayIdleNormal()
    {
        if (m_hackSharkCarcassIdle) PlaySimpleLoop(State.idle, AnimID.custom2);
        else PlayIdle();
        RandomizeFrame();
        alertMode = false;
    }

    public void PlayIdleAlert(bool playTransition)
    {
        if (playTransition) PlayTransitionToLoop(State.idle, AnimID.custom0, AnimID.custom1, false);
        else PlaySimpleLoop(State.idle, AnimID.custom1);
        alertMode = true;
    }

    public void PlayPanicLoop() => PlaySimpleLoop(State.hitReact, AnimID.custom0);
    public void RequestStopAnim() => StopAnim();
    public float GetCurrentAnimNormalizedTime() => ClipOf(m_startedAnim0)?.NormalisedTime ?? 0;
}
