/// <summary>Sharks that recharge offers hold back as a reward. There are no such offers here.</summary>
public partial class IAPRechargeRewards_CN
{
    /// <summary>What there is, and the seconds until it begins; tests put theirs here.</summary>
    public (ActivityType type, double secondsUntilStart) Activity { get; set; }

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
