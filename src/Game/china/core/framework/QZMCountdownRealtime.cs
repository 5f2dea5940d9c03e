namespace QZM;

/// <summary>Makes the label of its object count down seconds, also while the game stands still. It runs once.</summary>
public class QZMCountdownRealtime : Component
{
    public event Action? CountdownComplete;

    private double endTime;
    private Label? label;

    /// <summary>How long the last countdown was.</summary>
    public int seconds { get; private set; }

    protected override void Wake() => label = Get<Label>();

    public void setCountdownTime(int countdownSeconds)
    {
        (seconds, endTime) = (countdownSeconds, Clock.SinceStart + countdownSeconds);
        Frame();
    }

    public virtual string formatString(float seconds) => TimeString.GetFormatedTimeString(seconds / 60.0);

    protected override void Frame()
    {
        var remaining = (float)(endTime - Clock.SinceStart);
        if (remaining < 0)
        {
            On = false;
            CountdownComplete?.Invoke();
            remaining = 0;
        }
        Write(label, formatString(remaining));
    }
}
