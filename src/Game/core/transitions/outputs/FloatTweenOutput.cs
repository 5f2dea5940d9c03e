using TransitionFramework;

/// <summary>Hands a number to whoever knows what to do with it.</summary>
public class FloatTweenOutput : TweenOutput
{
    public interface IFloatTweenOutputHelper
    {
        /// <summary>Asked when the tween begins.</summary>
        float GetStartValue();

        void Output(float value);
    }

    private float m_startValue;

    public float EndValue { get; set; } = 1;
    public IFloatTweenOutputHelper Helper { get; set; } = null!;

    public override void Init(Transition transition)
    {
        base.Init(transition);
        m_startValue = Helper.GetStartValue();
    }

    public override void Output(float normalizedTime) => Helper.Output((1 - normalizedTime) * m_startValue + normalizedTime * EndValue);
}
