using TransitionFramework;

/// <summary>Moves through a clip and poses the body at once. The body keeps the last pose.</summary>
public class AnimationTweenOutput : TweenOutput
{
    private ClipState? m_animationState;

    public ClipPlayer Animation { get; set; } = null!;
    public string AnimationStateName { get; set; } = "";

    public override void Init(Transition transition)
    {
        base.Init(transition);
        m_animationState = Get<ClipPlayer>()!.Play(AnimationStateName);
        // Only the tween moves it: by itself a clip would run to its end and stop.
        if (m_animationState != null) m_animationState.Speed = 0;
    }

    public override void Output(float normalizedTime)
    {
        m_animationState!.NormalisedTime = normalizedTime;
        Animation.Sample();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // A newer tween may have taken over the clip.
        if (m_animationState == null || Thing.GetAll<AnimationTweenOutput>().Exists(o => o != this && o.m_animationState == m_animationState)) return;
        m_animationState.Speed = 1;
        m_animationState.On = false;
    }
}
