/// <summary>Glides a strip sideways to a place: a third of what is left in every frame.</summary>
public sealed class EasedScroll
{
    private const float Parts = 3, LeastFirstStep = 10, LeastStep = 3, MostSeconds = 1.5f;

    private float mAutoScroll_targetX, mAutoScroll_Timer;
    private bool mAutoScroll_running;

    public bool IsRunning => mAutoScroll_running;

    /// <summary>A place that is very near moves nothing.</summary>
    public void To(Area content, float targetX)
    {
        if (MathF.Abs(targetX - content.Offset.X) / Parts <= LeastFirstStep) return;
        mAutoScroll_targetX = targetX;
        mAutoScroll_running = true;
        mAutoScroll_Timer = 0;
    }

    public void Stop() => mAutoScroll_running = false;

    /// <summary>Call it in every frame; true when the strip has moved.</summary>
    public bool Step(ScrollView strip)
    {
        if (!mAutoScroll_running) return false;
        if (strip.IsPressed)
        {
            // A click only holds the strip on its way; a drag takes it elsewhere.
            mAutoScroll_running = !Interface.Pointer.IsDragging;
            return false;
        }
        var at = strip.Content!.Offset;
        var step = (mAutoScroll_targetX - at.X) / Parts;
        mAutoScroll_running = MathF.Abs(step) >= LeastStep && mAutoScroll_Timer <= MostSeconds;
        (strip.Content.Offset, strip.Velocity) = (at with { X = mAutoScroll_running ? at.X + step : mAutoScroll_targetX }, Vector2.Zero);
        mAutoScroll_Timer += Clock.Delta;
        return step != 0;
    }
}
