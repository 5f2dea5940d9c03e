using System.Globalization;

/// <summary>Sharks that recharge offers hold back as a reward. There are no such offers here.</summary>
[Record]
public partial class IAPRechargeRewards_CN
{
    /// <summary>What there is, and the seconds until it begins; tests put theirs here.</summary>
    public (ActivityType type, double secondsUntilStart) Activity { get; set; }

    public bool enableRecharge => Activity.type == ActivityType.Running;

    /// <summary>Unix seconds after which payments count no more.</summary>
    public string endTime => QZM.QZMManager.Instance.rechargeEndTime.ToString(CultureInfo.InvariantCulture);

    public string GetStartTime() => Day(QZM.QZMManager.Instance.rechargeStartTime);
    public string GetEndTime() => Day(QZM.QZMManager.Instance.rechargeEndTime);

    private static string Day(long seconds) => DateTimeUlti.GetDateTime(seconds).ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);

    public void PlatformConfiguration() { }
    public bool needUpdate() => false;

    public ActivityType getRechargeActivityType(out double secondsUntilStart)
    {
        secondsUntilStart = Activity.secondsUntilStart;
        return Activity.type;
    }

    public bool isLastRewardItem(SharkType shark) => false;

    public bool isLocked(SharkType shark) =>
        Deza._Instance._SharkStats.GetStats(shark) is { progress.playLocked: true } && isLastRewardItem(shark);
}
