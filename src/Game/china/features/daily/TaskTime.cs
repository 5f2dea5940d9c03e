namespace QZM;

/// <summary>Look in at the tasks within certain hours.</summary>
public sealed class TaskTime : Task
{
    private const string TimeFormat = ":00";

    [Stored] public int hourStart, hourEnd;

    public override string TID => "1";
    public override bool ShowProgressBar => false;
    public override bool ShowTip => true;
    public override int priority => isClaimed ? Claimed : First;
    public string TimeStart => hourStart + TimeFormat;
    public string TimeEnd => hourEnd + TimeFormat;

    public override string Description =>
        string.Format(Localization.Get(TextKey.taskDescription(TID)), TimeStart, TimeEnd, RewardAmount, TaskRewardType.Coin.LocalisedName);

    public override void doing() { }

    public override bool fireEvent(QZMTaskEvent taskEvent) =>
        taskEvent.serverTime is { Ticks: > 0, Hour: var hour } && hour >= hourStart && hour < hourEnd && setValue(total);
}
