/// <summary>Sharks that recharge offers hold back as a reward. There are no such offers here.</summary>
public partial class IAPRechargeRewards_CN
{
    public bool isLastRewardItem(SharkType shark) => false;

    public bool isLocked(SharkType shark) =>
        Deza._Instance._SharkStats.GetStats(shark) is { progress.playLocked: true } && isLastRewardItem(shark);
}
