namespace QZM;

/// <summary>So many runs that are no duels.</summary>
public sealed class TaskPlay : Task
{
    public override string TID => "2";
    public override bool fireEvent(QZMTaskEvent taskEvent) => taskEvent.gameMode == GameMode.PVE && AddUp(1);
}

/// <summary>So many coins in one run.</summary>
public sealed class TaskCoin : Task
{
    public override string TID => "3";
    public override bool fireEvent(QZMTaskEvent taskEvent) => KeepBest(taskEvent.coin);
}

/// <summary>So many points in one run.</summary>
public sealed class TaskScore : Task
{
    public override string TID => "4";
    public override bool fireEvent(QZMTaskEvent taskEvent) => KeepBest(taskEvent.score);
}

/// <summary>So many seconds in one run.</summary>
public sealed class TaskSurvive : Task
{
    public override string TID => "5";
    public override bool fireEvent(QZMTaskEvent taskEvent) => KeepBest(taskEvent.second);
}

/// <summary>So many eaten in the day.</summary>
public sealed class TaskEat : Task
{
    public override string TID => "6";
    public override bool fireEvent(QZMTaskEvent taskEvent) => AddUp(taskEvent.prey);
}

/// <summary>So many rescues in the day.</summary>
public sealed class TaskSave : Task
{
    public override string TID => "7";
    public override bool fireEvent(QZMTaskEvent taskEvent) => AddUp(taskEvent.save);
}

/// <summary>So many treasures in the day.</summary>
public sealed class TaskCollect : Task
{
    public override string TID => "8";
    public override bool fireEvent(QZMTaskEvent taskEvent) => AddUp(taskEvent.treasure);
}
