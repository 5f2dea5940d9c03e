namespace QZM;

/// <summary>One expedition, as far as the trackers read it. Setting out is not available yet.</summary>
public partial class MissionData
{
    public string explorer = "", titleKey = "";
    public bool matchSpecialCondition, isAd;
    public DateTime startTime;

    public TimeSpan duration(DateTime now) => now - startTime;
    public bool hasCompleted(DateTime now) => false;
    public void stopDiscover() => explorer = "";
}
