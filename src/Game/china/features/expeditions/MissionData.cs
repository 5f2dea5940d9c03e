namespace QZM;

/// <summary>One expedition: whom it wants, how long it takes and what it pays. Sharks are named as their base forms.</summary>
public sealed class MissionData
{
    private const string formaterRange = "{0}~{1}";

    public int id, dailyMax, time;
    public string unlockConditions = "", title = "", desc = "", hint = "", baseRewardConditions = "";
    public string[] specialRewardConditions = [];
    public RewardData[] baseReward = [], specialReward = [];

    private readonly DataDiscover state = new();

    public string titleKey => title;
    public string descriptionKey => desc;
    public string hintKey => hint;
    public int totalSeconds => time;
    public string unlockCondition => unlockConditions;
    public string baseCondition => baseRewardConditions;

    /// <summary>The special shark that is asked for at present; empty when it has none.</summary>
    public string specialCondition => specialRewardConditions.Length == 0 ? "" : At(specialRewardConditions, state.SpecialConditionIndex);

    /// <summary>The shark to picture.</summary>
    public string conditionShow => hasExplorer ? explorer : specialCondition != "" ? specialCondition : baseCondition;

    public string explorer => state.Explorer;
    public bool hasExplorer => explorer != "";
    public bool isAd => state.IsAd;
    public bool isMax => dailyMax >= 1 && state.DiscoveredCount >= dailyMax;

    /// <summary>Any of the special sharks earns the special reward, not only the one that is asked for.</summary>
    public bool matchSpecialCondition => Array.IndexOf(specialRewardConditions, explorer) >= 0;

    public RewardData rewardBase => At(baseReward, state.rewardBase(() => randomIndex(baseReward)));
    public RewardData? rewardSpecial => specialReward.Length == 0 ? null : At(specialReward, state.rewardSpecial(() => randomIndex(specialReward)));
    public string baseRewardFormatRange => Range(baseReward);
    public string? specialRewardFormatRange => specialReward.Length == 0 ? null : Range(specialReward);

    public bool isExploring(string explorer) => explorer == this.explorer;
    public bool isBaseExplorer(string explorer) => explorer == baseRewardConditions;
    public bool isSpecialExplorer(string explorer) => specialRewardConditions.Length > 0 && explorer == specialCondition;

    public TimeSpan duration(DateTime now) => state.duration(now);
    public bool hasCompleted(DateTime now) => duration(now).TotalSeconds >= time;

    public void startDiscover(DateTime now, string explorer, bool viaAd) => state.startDiscover(now, explorer, viaAd);
    public void stopDiscover() => state.stopDiscover();
    public void onClaimed() => state.onClaimed(generateSpecialConditionIndex);
    public void reset() => state.reset(generateSpecialConditionIndex);
    public ValueMap save() => state.save();
    public void load(ValueMap data) => state.load(data);

    private int generateSpecialConditionIndex() => Dice.Int(0, specialRewardConditions.Length);

    private static int randomIndex(RewardData[] data)
    {
        var (draw, sum) = (Dice.Int(1, 101), 0f);
        for (var i = 0; i < data.Length; i++) if (draw <= (sum += data[i].rate * 100)) return i;
        return 0;
    }

    /// <summary>A saved index may be from a time when the list was longer.</summary>
    private static T At<T>(T[] list, int index) => list[(uint)index < list.Length ? index : 0];

    private static string Range(RewardData[] rewards)
    {
        var (least, most) = (int.MaxValue, int.MinValue);
        foreach (var reward in rewards) (least, most) = (Math.Min(least, reward.amount), Math.Max(most, reward.amount));
        return string.Format(formaterRange, Amounts.Of(least), Amounts.Of(most));
    }
}
