/// <summary>Even from start to end.</summary>
public class LinearTweenEaser : TweenEaser
{
    public override float Ease(float normalizedTime) => normalizedTime;
}
