/// <summary>A way to another sea.</summary>
public partial class AreaTransitionPortal : Component
{
    private static DateTime m_portalReactivationTime;
    private static int m_secondsUntilReactivation = 43200;

    /// <summary>Never further ahead than one pause, whatever the clock said when it was set.</summary>
    public static DateTime PortalReactivationTime
    {
        get => m_portalReactivationTime;
        set
        {
            var latest = Clock.LocalNow + GetCooldownTimespan();
            m_portalReactivationTime = value < latest ? value : latest;
        }
    }

    public static int SecondsUntilReactivation { get => m_secondsUntilReactivation; set => m_secondsUntilReactivation = value; }
    public static TimeSpan GetCooldownTimespan() => TimeSpan.FromSeconds(m_secondsUntilReactivation);

    private const float SecondsBeforeReentry = 5;

    private float m_waitingTimer;

    /// <summary>Whoever has just come out is not sucked in again at once.</summary>
    public void SetWaitingTime() => m_waitingTimer = SecondsBeforeReentry;

    protected override void Frame() { if (!App.paused) m_waitingTimer = MathF.Max(0, m_waitingTimer - Clock.Delta); }
}
