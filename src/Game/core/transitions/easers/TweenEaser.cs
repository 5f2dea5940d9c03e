/// <summary>Gives a movement its character: turns even time into eased time.</summary>
public abstract class TweenEaser : Component
{
    [Stored] private string m_name = "";

    /// <summary>The name by which the tween factory finds it.</summary>
    public string Name { get => m_name; set => m_name = value; }

    /// <summary>May leave the range 0 to 1 to overshoot.</summary>
    public abstract float Ease(float normalizedTime);
}
