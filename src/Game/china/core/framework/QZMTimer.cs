namespace QZM;

/// <summary>Makes the label of its object count down to a local time.</summary>
public sealed class QZMTimer : Component
{
    /// <summary>Raised in every frame after the end.</summary>
    public event Action? OnTimeOver;

    private Label? label;

    public DateTime endTime { get; set; }

    protected override void FirstFrame() => label = Get<Label>();

    protected override void Frame()
    {
        var now = Clock.LocalNow;
        if (now <= endTime) Write(label, LiveEventIconView.FormatTimeSpan(endTime - now));
        else OnTimeOver?.Invoke();
    }
}
