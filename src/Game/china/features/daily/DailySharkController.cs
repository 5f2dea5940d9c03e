using System.Globalization;

namespace QZM;

/// <summary>The tasks of the day. They hear of every run, and begin anew at five in the morning by the server's clock.</summary>
public sealed class DailySharkController : Component
{
    public const string TrackingKeyPrefix = "DT_", Section = "qzm.task";

    private const string DayKey = Section + ".k";
    private const int FirstHour = 5;

    private Task[] tasks = [];

    public Task[] Tasks => tasks;
    public bool isActive => ServerTimeManager.Instance.isReady;

    /// <summary>Whoever looks in now finds a reward.</summary>
    public bool hasRewardClaim
    {
        get
        {
            if (!isActive) return false;
            var now = ServerTimeManager.Instance.Now;
            var isNewDay = IsOver;
            return Array.Exists(tasks, task => task.IsWaiting(now, isNewDay));
        }
    }

    /// <summary>The day to which the stored progress belongs.</summary>
    public static string StoredDay => QZMTool.getUserDataByKey(DayKey, "");

    protected override void Wake() => tasks = [.. Thing.GetAllBelow<Task>()];

    /// <summary>A task whose reward does not exist has said so when it woke.</summary>
    protected override void FirstFrame() => tasks = Array.FindAll(tasks, static task => task.rewardType != null);

    public static string getKey(DateTime dt) => dt.AddHours(-FirstHour).ToString("yyyyMMdd", CultureInfo.InvariantCulture);

    /// <summary>Tasks and rewards end with their day, as the board says beside them.</summary>
    public static DateTime EndOfDay(DateTime now) => now.AddHours(-FirstHour).Date.AddDays(1).AddHours(FirstHour);

    /// <summary>A clock that is set back ends no day.</summary>
    public static bool IsOver => string.CompareOrdinal(getKey(ServerTimeManager.Instance.Now), StoredDay) > 0;

    /// <summary>Begins a new day if one is due, and tells whether it did.</summary>
    public bool checkToResetTask()
    {
        var now = ServerTimeManager.Instance.Now;
        var isOver = IsOver;
        // After a clock that was far ahead the present day goes on with what has been done, or none would begin for long.
        if (!isOver && string.CompareOrdinal(getKey(now.AddDays(1)), StoredDay) >= 0) return false;
        if (isOver) QZMTool.resetUserDataDictionaryByKey(Section);
        QZMTool.setUserDataByKey(DayKey, getKey(now));
        return isOver;
    }

    public void fireGameOver(int coin, int score, int second, int prey, int save, int treasure, GameMode gameMode)
    {
        var run = new QZMTaskEvent { coin = coin, score = score, second = second, prey = prey, save = save, treasure = treasure, gameMode = gameMode };
        if (isActive && checkToResetTask() | doFire(run)) Deza.SaveGame(false);
    }

    /// <summary>The player looks in. Tells whether there is something new to save.</summary>
    public bool fireCheckToResetTask() => isActive && checkToResetTask() | doFire(new QZMTaskEvent { serverTime = ServerTimeManager.Instance.Now });

    private bool doFire(QZMTaskEvent taskEvent)
    {
        var hasChanged = false;
        foreach (var task in tasks) hasChanged |= task.fireEvent(taskEvent);
        return hasChanged;
    }

    /// <summary>What can be claimed comes before what is under way, locked, or claimed.</summary>
    public void rebuildTasks()
    {
        for (var i = 0; i < tasks.Length - 1; i++)
        {
            for (var j = i + 1; j < tasks.Length; j++) if (tasks[j].priority < tasks[i].priority) (tasks[i], tasks[j]) = (tasks[j], tasks[i]);
        }
    }
}
