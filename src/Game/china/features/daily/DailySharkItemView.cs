/*
 * Copies the state of one task into labels, pictures and buttons, and hands clicks on to that
 * task; nothing here refreshes by itself, so setup must run again whenever the task changes.
 */
using System.Globalization;

namespace QZM;

/// <summary>One daily task as a note.</summary>
public sealed class DailySharkItemView : Component
{
    [Stored] public ProgressBar progress = null!;
    [Stored] public Label description = null!, amount = null!, lockTip = null!;
    [Stored] public Image icon = null!, emblem = null!;

    /// <summary>At most one of these is shown at its foot.</summary>
    [Stored] public Thing claim = null!, goDoing = null!, claimed = null!, incomplete = null!;

    /// <summary>A picture for each kind of task, by its id from 1.</summary>
    [Stored] public Sprite[] emblems = [];

    public Task taskMode { get; private set; } = null!;

    public void setup(Task task)
    {
        taskMode = task;
        progress.Thing.On = task.ShowProgressBar;
        progress.formater = static (done, total) => $"{done:N0}/{total:N0}";
        if (task.ShowProgressBar) (progress.Total, progress.Progress) = (task.Total, task.Value);
        description.Text = task.Description;
        icon.Sprite = task.RewardIcon;
        amount.Text = task.RewardDescription;
        // Ids count from 1 and the array from 0: task "9" takes emblems[8], so the pictures must
        // stand in the order of the ids.
        emblem.Sprite = emblems[int.Parse(task.TID, CultureInfo.InvariantCulture) - 1];
        var isUnderWay = task.isActive && !task.isDone;
        claim.On = task.canClaim;
        // The four conditions exclude each other. A locked task shows none of them, even if it is
        // done, and shows the lock tip instead.
        claimed.On = task is { isActive: true, isDone: true, isClaimed: true };
        (goDoing.On, incomplete.On) = (isUnderWay && !task.ShowTip, isUnderWay && task.ShowTip);
        (lockTip.Thing.Parent!.On, lockTip.Text) = (!task.isActive, task.LockTip);
    }

    public void claimReward(Action<TaskRewardType.Result> callback) => taskMode.claim(callback);
    public void onGoDoing() => taskMode.doing();
}
