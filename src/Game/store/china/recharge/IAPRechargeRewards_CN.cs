using QZM;
using static System.Globalization.CultureInfo;

/// <summary>The tiers of the campaign that rewards those who pay, and the rules that read its window.</summary>
[Record]
public sealed partial class IAPRechargeRewards_CN
{
    private const string DayForm = "yyyy-MM-dd", HourForm = "yyyy/M/d/H";

    /// <summary>As the menu shows them; the last one is the top reward.</summary>
    public RechargeRewardInfo[] m_iapRechargeRewardsList = [];

    public RechargeRewardInfo[] iapRechargeRewardsList => m_iapRechargeRewardsList;

    /// <summary>Unix seconds at which the campaign begins, stops counting, and closes; "0" until they are known.</summary>
    public string startTime => Edition.rechargeStartTime.ToString(InvariantCulture);
    public string endTime => Edition.rechargeEndTime.ToString(InvariantCulture);
    public string closeTime => Edition.rechargeCloseTime.ToString(InvariantCulture);

    public bool enableRecharge => getRechargeActivityType(out _) == ActivityType.Running;

    /// <summary>The player has paid for a tier and does not have it yet. The marks of an earlier campaign count no more.</summary>
    public bool HasReward => enableRecharge && !needUpdate && Array.Exists(m_iapRechargeRewardsList, static tier =>
        Edition.totalRechargeCount >= tier.rechargeCount
        && (!tier.isClaimed || QZMTool.getUserDataByKey(UserDataKey.rechargeID, 0) != Edition.rechargeID));

    /// <summary>The next end is that of claiming: a reward waits, or payments count no more.</summary>
    public bool IsToClaim => HasReward || ServerSeconds >= Edition.rechargeEndTime;

    /// <summary>When payments count no more, or when the last reward must have been taken.</summary>
    public long NextEnd => IsToClaim ? Edition.rechargeCloseTime : Edition.rechargeEndTime;

    /// <summary>This version of the game is too old to take part.</summary>
    public bool needUpdate => Edition.rechargeMinVersion != "";

    public string localDateTimeStartSandrel => localDateTime(startTime).ToString(DayForm, InvariantCulture);
    public string localDateTimeEndSandrel => localDateTimeEnd(endTime).ToString(DayForm, InvariantCulture);
    public string localDateTimeEndUI => localDateTime(endTime).ToString(HourForm, InvariantCulture);
    public string localDateTimeCloseUI => localDateTime(closeTime).ToString(HourForm, InvariantCulture);

    private static QZMManager Edition => QZMManager.Instance;

    public string GetStartTime() => localDateTimeStartSandrel;
    public string GetEndTime() => localDateTimeEndSandrel;
    public DateTime localDateTime(string timestamp) => DateTimeUlti.GetDateTime(timestamp);
    public DateTime localDateTimeEnd(string timestamp) => localDateTime(timestamp);

    public void PlatformConfiguration() { foreach (var tier in m_iapRechargeRewardsList) tier.activePlatformID = tier.rewardsID; }

    /// <summary>By the server's clock. The offset is the seconds until a campaign that is still to come.</summary>
    public ActivityType getRechargeActivityType(out long timestampOffset)
    {
        timestampOffset = 0;
        if (!ServerTimeManager.Instance.isReady || Edition.rechargeStartTime < 1) return ActivityType.NOData;
        var now = ServerSeconds;
        if (now < Edition.rechargeStartTime)
        {
            timestampOffset = Edition.rechargeStartTime - now;
            return ActivityType.ComingSoon;
        }
        if (Edition.rechargeCloseTime < 1) return ActivityType.NOData;
        return now <= Edition.rechargeCloseTime ? ActivityType.Running : ActivityType.Over;
    }

    /// <summary>The server's time in Unix seconds.</summary>
    public static long ServerSeconds => (long)(ServerTimeManager.Instance.UtcNow - DateTime.UnixEpoch).TotalSeconds;

    /// <summary>Whether a payment at these Unix seconds counts for the campaign.</summary>
    public bool canCumulate(long purchasedTime) => purchasedTime >= Edition.rechargeStartTime && purchasedTime < Edition.rechargeEndTime;

    /// <summary>The index counts from the end: 1 is the top reward.</summary>
    public bool isLastRewardItem(SharkType sharkType, int index) => index >= 1 && index <= m_iapRechargeRewardsList.Length
        && m_iapRechargeRewardsList[^index] is { itemType: RechargeItemType.SharkType } tier && tier.itemKey == sharkType.ToString();

    /// <summary>Only the campaign gives this shark, and the player does not have it yet.</summary>
    public bool isLocked(SharkType sharkType) =>
        isLastRewardItem(sharkType, 1) && Deza._Instance._SharkStats.GetStats(sharkType) is { progress.playLocked: true };
}
