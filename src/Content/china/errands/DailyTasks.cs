/*
 * Builds the controller of the daily tasks and, below it, one object for each record of
 * economy/daily-tasks.json. Build goes through the records in turn, Add picks the task component
 * that belongs to the kind, and Build then copies the goal, the reward and the least shark into
 * it.
 */
using QZM;
using Task = QZM.Task;

namespace SharkTide.Content.china.errands;

/// <summary>The keeper of the daily tasks, with an object for each.</summary>
internal static class DailyTasks
{
    public const string Path = "prefabs/DailySharkController";

    /// <summary>
    /// A new kind needs its own arm in Add, or the template throws as soon as a record uses it.
    /// NoticeBoard lists its emblems in this same order.
    /// </summary>
    internal enum Kind { Time, Play, Coin, Score, Survive, Eat, Save, Collect, PVP }

    /// <summary>One line of daily-tasks.json, which explains the fields.</summary>
    internal sealed class Entry
    {
        public Kind kind { get; set; }
        public int total { get; set; } = 1;
        public string reward { get; set; } = "Coins";
        public int amount { get; set; }
        public SharkType sharkMin { get; set; }
        public int hourStart { get; set; }
        public int hourEnd { get; set; }
    }

    [Template(Path)]
    private static void Build(Thing root)
    {
        root.Add<DailySharkController>();
        foreach (var entry in DataFile.Records<Entry>("economy/daily-tasks.json"))
        {
            var task = Add(new Thing(entry.kind.ToString(), root), entry.kind);
            (task.total, task.reward, task.sharkMin) = (entry.total, new() { key = entry.reward, value = entry.amount }, entry.sharkMin);
            // The hours go to TaskTime alone; in a record of another kind they are read and
            // dropped.
            if (task is TaskTime timed) (timed.hourStart, timed.hourEnd) = (entry.hourStart, entry.hourEnd);
        }
    }

    private static Task Add(Thing thing, Kind kind) => kind switch
    {
        Kind.Time => thing.Add<TaskTime>(),
        Kind.Play => thing.Add<TaskPlay>(),
        Kind.Coin => thing.Add<TaskCoin>(),
        Kind.Score => thing.Add<TaskScore>(),
        Kind.Survive => thing.Add<TaskSurvive>(),
        Kind.Eat => thing.Add<TaskEat>(),
        Kind.Save => thing.Add<TaskSave>(),
        Kind.Collect => thing.Add<TaskCollect>(),
        Kind.PVP => thing.Add<TaskPVP>(),
        _ => throw new ArgumentOutOfRangeException(nameof(kind), kind, "This daily task has no component"),
    };
}
