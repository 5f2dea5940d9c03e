/// <summary>Lets a window spring open. This is for the eye alone: the window answers from its first frame.</summary>
public sealed class PopupBounce : Component
{
    private const float Seconds = 0.3f, StartScale = 0.72f, Overshoot = 2.2f;

    private float age;

    protected override void SwitchedOn()
    {
        age = 0;
        Show();
    }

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
