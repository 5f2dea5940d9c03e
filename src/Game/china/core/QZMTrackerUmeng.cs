namespace QZM;

/// <summary>Counts for the mobile analytics. Not available yet.</summary>
public partial class QZMTrackerUmeng
{
    public partial class QZMZELKAnalyticsUmeng : ZELKAnalyticsEventSender;
}
