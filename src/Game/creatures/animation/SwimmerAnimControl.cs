/// <summary>Bathers: they swim, wade and walk, idle on the beach, and do all of it faster when a shark comes.</summary>
public class SwimmerAnimControl : AnimControl
{
    private static readonly AnimID[] m_idleAnims = [AnimID.custom0, AnimID.custom1, AnimID.custom2];

    public bool panic { get; set; }
    public bool playingPanicIdle => m_startedAnim0 == AnimID.custom2;

    /// <summary>Not while a pose is left over from a rest, or the running from a flight.</summary>
    public bool showsWayOfMoving => m_state == State.swim && (panic || m_startedAnim0 != AnimID.run);

    private AnimID SwimClip => panic ? AnimID.panicSwim : AnimID.swim;

    public override void PlaySwim(float fastSwimBlend) => PlayFrom(AnimID.wade, AnimID.transitionWadeToSwim, SwimClip);
    public override void PlayWade() => PlayFrom(AnimID.swim, AnimID.transitionSwimToWade, AnimID.wade);
    public void PlayWalk() => PlayFrom(AnimID.wade, AnimID.transitionWadeToWalk, AnimID.walk);

    /// <summary>There is a way over from one clip; from any other it changes at once.</summary>
    private void PlayFrom(AnimID from, AnimID way, AnimID to)
    {
        if (m_startedAnim0 == from) PlayTransitionToLoop(State.swim, way, to, false);
        else PlaySimpleLoop(State.swim, to);
    }

    public void PlayBeachIdle(int idleIndex)
    {
        var clip = m_idleAnims[idleIndex];
        if (m_startedAnim0 != clip) PlaySimpleLoop(State.idle, clip);
    }

    public void UpdatePanic()
    {
        if (m_state != State.swim) return;
        if (m_startedAnim0 == (panic ? AnimID.swim : AnimID.panicSwim)) PlaySimpleLoop(State.swim, SwimClip);
        var rate = m_startedAnim0 switch
        {
            AnimID.walk => panic ? 3 : 1.5f,
            AnimID.wade => panic ? 2 : 1,
            _ => 1,
        };
        if (panic && m_startedAnim0 == AnimID.walk && IsAnimAvailable(AnimID.run))
        {
            PlaySimpleLoop(State.swim, AnimID.run);
            rate = 1.5f;
        }
        SetLocalRateScale(rate);
    }

    /// <summary>1 where the water carries the body, 0 where the ground does.</summary>
    public float GetGroundOrWaterHeightBlend() => m_startedAnim0 switch
    {
        AnimID.swim or AnimID.panicSwim => 1,
        AnimID.transitionSwimToWade => 1 - Progress,
        AnimID.transitionWadeToSwim => Progress,
        _ => 0,
    };

    private float Progress => ClipOf(m_startedAnim0)?.NormalisedTime ?? 0;
}
