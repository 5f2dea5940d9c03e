namespace QZM;

/// <summary>Writes the partner's logs. Not available yet.</summary>
public partial class QZMTrackerSandrel
{
    public partial class QZMZELKAnalyticsSandrel : ZELKAnalyticsEventSender;
}
