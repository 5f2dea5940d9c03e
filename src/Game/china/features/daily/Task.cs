using Result = QZM.TaskRewardType.Result;

namespace QZM;

/// <summary>One task of the day. Its progress lives in the save, and also grows while it is locked.</summary>
public abstract class Task : Component
{
    protected const int First = 1, Claimable = 2, UnderWay = 3, Locked = 4, Claimed = 5;

    [Stored] public int total = 1;

    /// <summary>"Coins", "Gems", "Points" or the name of an item, and how many.</summary>
    [Stored] public StringInt reward = new();

    /// <summary>Locked until the player owns this shark or a larger one.</summary>
    [Stored] public SharkType sharkMin;

    private string valueKey = "", claimKey = "";

    public TaskRewardType rewardType { get; private set; } = null!;

    public abstract string TID { get; }
    public virtual string Description => string.Format(Localization.Get(TextKey.taskDescription(TID)), total);
    public virtual bool ShowProgressBar => isActive;
    public virtual bool ShowTip => false;

    /// <summary>Smaller ones stand first.</summary>
    public virtual int priority => isClaimed ? Claimed : !isActive ? Locked : isDone ? Claimable : UnderWay;

    /// <summary>For a reward that only the server can give.</summary>
    protected virtual TaskRewardType.Claimer? rewardClaimer => null;

    public int Value => QZMTool.getUserDataByKey(valueKey, 0);
    public int Total => total;
    public bool isActive => Deza._Instance._SharkStats.GetHighestOwnedShark() >= sharkMin;
    public bool isDone => Value >= total;
    public bool isClaimed => QZMTool.getUserDataByKey(claimKey, 0) > 0;
    public bool canClaim => isActive && isDone && !isClaimed;

    /// <summary>It can be claimed by a player who looks in now; a new day wipes what was done before.</summary>
    public virtual bool IsWaiting(DateTime now, bool isNewDay) => !isNewDay && canClaim;

    public string LockTip => string.Format(Localization.Get(TextKey.taskLockTip), QZMTool.sharkStats(sharkMin).LocalisedName);
    public Sprite? RewardIcon => rewardType.Icon;
    public int RewardAmount => reward.value;
    public string RewardDescription => Amounts.Times(RewardAmount);

    protected override void Wake()
    {
        (valueKey, claimKey) = ($"{DailySharkController.Section}.{TID}.v", $"{DailySharkController.Section}.{TID}.c");
        rewardType = TaskRewardType.createTaskRewardType(reward.key);
    }

    /// <summary>Tells whether its value has changed.</summary>
    public abstract bool fireEvent(QZMTaskEvent taskEvent);

    /// <summary>What its "go" button does.</summary>
    public virtual void doing() { if (CheckSharkIsFree()) QZMKidsValidate.checkAutonym(static () => BFOAPI.startGame(true)); }

    /// <summary>A shark that is away or in the pub does not swim: the main menu opens instead, and tells why.</summary>
    private static bool CheckSharkIsFree()
    {
        var sharks = Deza._Instance._SharkStats;
        var shark = sharks.CurrentStats.progress.playLocked ? sharks.lastPlayedBasicShark : sharks.currentShark;
        var isBusy = QZMManager.Instance.missionDiscovery.isExploring(BFOMissionDiscovery.ExplorerName(shark))
            || QZMSharkHomeManager.SharkIsInPub(shark);
        if (isBusy) MenuManager.Instance.backMain(shark, false);
        return !isBusy;
    }

    /// <summary>A task that is done changes no more on that day.</summary>
    public bool setValue(int value)
    {
        if (isDone) return false;
        QZMTool.setUserDataByKey(valueKey, value);
        if (isDone) QZMTracking.Instance.dailyMissionCompleted(TID);
        return true;
    }

    protected bool KeepBest(int figure) => Value < figure && setValue(figure);
    protected bool AddUp(int figure) => figure != 0 && setValue(Value + figure);

    /// <summary>Saving is left to the caller.</summary>
    public void claim(Action<Result> callback) => rewardType.add(RewardAmount, result =>
    {
        Tell(result);
        callback(result);
    }, rewardClaimer);

    private void Tell(Result result)
    {
        if (result == Result.Success) MarkClaimed();
        else if (result == Result.Fail) PopupManager.Instance.showMessage(TextKey.noNetPrevilegeCard, TextKey.pointClaimFail, null, true);
        else if (result == Result.Overflow)
        {
            var words = string.Format(Localization.Get(TextKey.propsOverflowTip), rewardType.LocalisedName);
            PopupManager.Instance.showMessage(TextKey.propsOverflow, words, null, true);
        }
    }

    private void MarkClaimed()
    {
        QZMTool.setUserDataByKey(claimKey, 1);
        QZMTipReward.show([new() { info = RewardDescription, sprite = RewardIcon }]);
        ZELKAnalytics.ReportLiveEventPrizeCollected("dailytask", DailySharkController.TrackingKeyPrefix + TID, rewardType.CurrencyType,
            RewardAmount, rewardType.VirtualGood, 0);
    }
}
