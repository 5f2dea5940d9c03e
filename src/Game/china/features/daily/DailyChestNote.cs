namespace QZM;

/// <summary>A line about the chest on the sea floor: which day it pays, and that a missed day begins anew.</summary>
public sealed class DailyChestNote : Component
{
    [Stored] public Label text = null!;

    protected override void FirstFrame()
    {
        var chest = DailyRewardManager.Instance;
        var key = chest.CalcDailyRewardDaysPassed() >= 1 ? "QZM_SHARKDAILY_CHEST_WAITS" : "QZM_SHARKDAILY_CHEST_OPENED";
        text.Text = string.Format(Localization.Get(key), chest.CalcDayToReward());
    }
}
