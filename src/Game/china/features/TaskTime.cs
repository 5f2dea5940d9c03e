namespace QZM;

/// <summary>The daily task of playing within certain hours. Only what others show of it is available yet.</summary>
public partial class TaskTime : Component
{
    [Stored] public int hourStart, hourEnd, RewardAmount;

    public string TimeStart => FormattableString.Invariant($"{hourStart}:00");
    public string TimeEnd => FormattableString.Invariant($"{hourEnd}:00");
    public string RewardDescription => FormattableString.Invariant($"X{RewardAmount}");
}
