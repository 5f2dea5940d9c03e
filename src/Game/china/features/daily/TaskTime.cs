/*
 * A task that is done at one stroke: a look at the board within its hours sets the whole total,
 * and the reward stays claimable after they end.
 */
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
    public string TimeStart => Hour(hourStart);
    public string TimeEnd => Hour(hourEnd);

    public static string Hour(int hour) => hour + TimeFormat;

    public override string Description =>
        string.Format(Localization.Get(TextKey.taskDescription(TID)), TimeStart, TimeEnd, RewardAmount, TaskRewardType.Coin.LocalisedName);

    public override void doing() { }

    /// <summary>
    /// On a new day an old claim no longer counts, though the save still holds it.
    /// </summary>
    public override bool IsWaiting(DateTime now, bool isNewDay) =>
        base.IsWaiting(now, isNewDay) || isActive && (isNewDay || !isClaimed) && IsItsHour(now);

    /// <summary>
    /// From 11 to 13, 12:59 counts and 13:00 does not.
    /// </summary>
    private bool IsItsHour(DateTime now) => now.Hour >= hourStart && now.Hour < hourEnd;

    /// <summary>
    /// Events of runs leave serverTime at zero ticks and are passed over.
    /// </summary>
    public override bool fireEvent(QZMTaskEvent taskEvent) =>
        taskEvent.serverTime.Ticks > 0 && IsItsHour(taskEvent.serverTime) && setValue(total);
}
