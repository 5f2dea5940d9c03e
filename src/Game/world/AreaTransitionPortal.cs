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
}
