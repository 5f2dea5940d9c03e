using TransitionFramework;

/// <summary>Moves through a clip and poses the body at once.</summary>
public class AnimationTweenOutput : TweenOutput
{
    private ClipState? m_animationState;

    public ClipPlayer Animation { get; set; } = null!;
    public string AnimationStateName { get; set; } = "";

    public override void Init(Transition transition)
    {
        base.Init(transition);
        m_animationState = Get<ClipPlayer>()!.Play(AnimationStateName);
    }

    public override void Output(float normalizedTime)
    {
        m_animationState!.NormalisedTime = normalizedTime;
        Animation.Sample();
    }
}
