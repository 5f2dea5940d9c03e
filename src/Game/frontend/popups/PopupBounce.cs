/// <summary>Springs open when it is first seen. This is for the eye alone: what it shows answers from its first frame.</summary>
public sealed class PopupBounce : Component
{
    private const float Seconds = 0.3f, StartScale = 0.72f, Overshoot = 2.2f;

    private float age;

    protected override void SwitchedOn() => Show();

    /// <summary>The window stands at once.</summary>
    public void Skip()
    {
        On = false;
        Thing.LocalScale = Vector3.One;
    }

    protected override void Frame()
    {
        if (age >= Seconds) return;
        age += Clock.RealDelta;
        Show();
    }

    private void Show()
    {
        var left = 1 - Maths.Clamp01(age / Seconds);
        var grown = 1 - (Overshoot + 1) * left * left * left + Overshoot * left * left;
        Thing.LocalScale = new Vector3(StartScale + (1 - StartScale) * grown);
    }
}
