/// <summary>One cycle of daily rewards.</summary>
[Record]
public sealed class Settings_DailyReward
{
    private const string File = "economy/daily-rewards.json";
    private const int Tables = 2, LeastDays = 2, CoinsOfMissingDay = 100;

    public List<DailyRewardManager.Reward> mRewards = [];

    /// <summary>The usual cycle and that of seven days. One that is too short for the window is logged and filled up.</summary>
    public static Settings_DailyReward[] Load()
    {
        var tables = DataFile.Records<Settings_DailyReward>(File);
        for (var i = 0; i < Tables; i++)
        {
            if (i == tables.Count) tables.Add(new Settings_DailyReward());
            var days = tables[i].mRewards;
            if (days.Count < LeastDays) ZELK.ZELKLogger.LogError($"data/{File}, table {i + 1}, mRewards: fewer than {LeastDays} days");
            while (days.Count < LeastDays) days.Add(new DailyRewardManager.Reward { amount = CoinsOfMissingDay });
        }
        return [.. tables];
    }
}
