namespace QZM;

/// <summary>Shows how long it is until a local time, in its largest unit.</summary>
public sealed class DateTimeObserver : MonoObserver<DateTime?>
{
    [Stored, Optional("when only the end is of interest")] public Label? cooldownLabel;

    /// <summary>Beyond so many days it counts days, beyond so many hours it counts hours.</summary>
    [Stored] public float displayDaysThreshold = 1.5f, displayHoursThreshold = 1;

    /// <summary>Cleared, the label tells that the time is over.</summary>
    [Stored] public bool NeedDisableWhenCoolDownOver = true;

    /// <summary>The time is the last one to claim something.</summary>
    public bool IsToClaim { get; set; }

    /// <summary>Raised in every frame in which no time lies ahead.</summary>
    public event Action? CooldownComplete;

    private (string Form, int Count, string Text) last;

    protected override void StartObserving(DateTime? subject) { }
    protected override void StopObserving(DateTime? subject) { }

    protected override void Frame()
    {
        if (Model - Clock.LocalNow is not { Ticks: >= 0 } left) OnCooldownComplete();
        else if (cooldownLabel.Alive())
        {
            cooldownLabel.Thing.On = true;
            cooldownLabel.Text = FormatTimeSpan(left);
        }
    }

    private void OnCooldownComplete()
    {
        CooldownComplete?.Invoke();
        if (!NeedDisableWhenCoolDownOver) Write(cooldownLabel, Localization.Get(TextKey.remainingEnded));
    }

    public string FormatTimeSpan(TimeSpan span)
    {
        if (span.TotalDays > displayDaysThreshold) return Filled(IsToClaim ? TextKey.claimDays : TextKey.remainingDays, span.TotalDays);
        if (span.TotalHours > displayHoursThreshold) return Filled(IsToClaim ? TextKey.claimHours : TextKey.remainingHours, span.TotalHours);
        if (span.TotalMinutes > 1) return Filled(IsToClaim ? TextKey.claimMinutes : TextKey.remainingMinutes, span.TotalMinutes);
        return Localization.Get(IsToClaim ? TextKey.claimLastMinute : TextKey.remainingLastMinute);
    }

    /// <summary>It is asked in every frame and changes once a minute at most.</summary>
    private string Filled(string key, double units)
    {
        var (form, count) = (Localization.Get(key), (int)Math.Ceiling(units));
        if (form != last.Form || count != last.Count) last = (form, count, string.Format(form, count));
        return last.Text;
    }
}
