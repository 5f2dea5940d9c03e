using QZM;
using static QZMMenu_HegemonyRoad;
using Reward = LiveEventCollectablesManager.LiveEventCollectables.Reward;

/// <summary>The road of an invaders' season: five steps of honor, at a level that the player's best shark decides once a season.</summary>
public sealed partial class REZManager
{
    private const int StepsOfRoad = 5;
    private const string LevelKey = "INVCURRENTREWARDINDEXKEY", ReachedKey = "INVREACHEDSTEPSKEY";

    /// <summary>The level, from 1.</summary>
    public int CurrentRewadIndex
    {
        get
        {
            if (mCurrentRewadIndex == 0) mCurrentRewadIndex = QZMTool.getUserDataByKey(LevelKey, 0);
            if (mCurrentRewadIndex < 1 || Enabled && mCurrentRewadIndex > Math.Max(InvaderSharkTypes.Count, 1)) ChooseLevel();
            return mCurrentRewadIndex;
        }
        set => mCurrentRewadIndex = value;
    }

    private string Level => "Level" + CurrentRewadIndex;

    /// <summary>The store's name of this season's pass.</summary>
    public string PassProductId
    {
        get
        {
            var passes = SharkInvadersManager.Instance.mProductId;
            return passes[Math.Min(CurrentRewadIndex, passes.Length) - 1];
        }
    }

    /// <summary>Of any level: a payment may end when the player has a better shark and another season.</summary>
    public static bool HoldsPass => Array.Exists(SharkInvadersManager.Instance.mProductId, RoadProducts.HoldsMarker);

    public static bool TakePass() => Array.FindAll(SharkInvadersManager.Instance.mProductId, RoadProducts.TakeMarker).Length > 0;

    private void ChooseLevel()
    {
        var best = Deza._Instance._SharkStats.GetHighestOwnedShark();
        mCurrentRewadIndex = Math.Max(InvaderSharkTypes.FindLastIndex(least => least <= best), 0) + 1;
        QZMTool.setUserDataByKey(LevelKey, mCurrentRewadIndex);
        Deza.SaveGame(false);
    }

    public int[] GetInvaderHonors() => InvaderHonors.GetValueOrDefault(Level) ?? [];
    public int GetCurrentNeedHonor(int index) => GetInvaderHonors() is var honors && index < honors.Length ? honors[index] : 0;
    public List<Reward> GetInvaderRewards() => mInvaderRewards.GetValueOrDefault(Level) ?? [];
    public List<Reward> GetInvaderIapRewards() => mInvaderIapRewards.GetValueOrDefault(Level) ?? [];

    /// <summary>How many steps are reached, or 0 when all of those have been given.</summary>
    public int GetInvaderRewardIndex(int allHonor) => StepsToOffer(GetInvaderRewards(), StepsOfHonor(allHonor));

    public int GetInvaderIAPRewardIndex(int allHonor) => StepsToOffer(GetInvaderIapRewards(), StepsOfHonor(allHonor));

    public int GetMaxInvaderRewardIndex() =>
        StepsOfHonor(QZMTool.getUserDataByKey(INV_ADDITIVEHONOR_KEY, 0) + SharkInvadersManager.Instance.GetTotalKillsAmount());

    /// <summary>A lost fight lowers the honor, but takes back no step.</summary>
    private int StepsOfHonor(int allHonor) =>
        Math.Max(Array.FindAll(GetInvaderHonors(), needed => allHonor >= needed).Length, QZMTool.getUserDataByKey(ReachedKey, 0));

    public void KeepReachedSteps() => QZMTool.setUserDataByKey(ReachedKey, GetMaxInvaderRewardIndex());

    /// <summary>From 0 to 1, so that the bar stands at a step just when that is reached.</summary>
    public float GetCurentInvaderRewardPorgress(int allHonor)
    {
        var honors = GetInvaderHonors();
        var next = Array.FindIndex(honors, needed => needed > allHonor);
        if (next < 0) return honors.Length > 0 ? 1 : 0;
        var previous = next > 0 ? honors[next - 1] : 0;
        var (from, to) = (m_rewardsHonorToCollect[next], m_rewardsHonorToCollect[next + 1]);
        return Maths.Clamp01(from + (allHonor - previous) / (float)(honors[next] - previous) * (to - from));
    }

    public void GiveRewardBYInvader(Reward reward, Vector3 pos, bool normalReward, ref int coinAmount, ref int gemAmount) =>
        LiveEventCollectablesManager.Instance.GiveRewardBYInvader(reward, pos, normalReward, ref coinAmount, ref gemAmount);

    public void GiveGemsBYGetHonorPanel(int gemNum, Vector3 pos, GetHonorPanelType getHonorPanelType, int honorNum) =>
        LiveEventCollectablesManager.Instance.GiveGemsBYGetHonorPanel(gemNum, pos, getHonorPanelType, honorNum);

    /// <summary>All steps are open again, and what was bought for the last season must be bought anew.</summary>
    public void CreateNewSeason()
    {
        PayLastSeason();
        ClearAllInvaderRewardStat();
        QZMTool.setUserDataByKey(INV_ADDITIVEHONOR_KEY, 0);
        QZMTool.setUserDataByKey(ReachedKey, 0);
        foreach (var key in (string[])[INV_GETHONOR_LEFT_KEY, INV_GETHONOR_CENTER_KEY, INV_GETHONOR_RIGHT_KEY]) QZMTool.setUserDataByKey(key, false);
        ChooseLevel();
        RoadProducts.TakeMarker(PassProductId);
        foreach (var pack in SharkInvadersManager.Instance.mGetHonorPanelProductId.Values) RoadProducts.TakeMarker(pack);
        Deza.SaveGame(false);
    }

    public void ClearAllInvaderRewardStat()
    {
        foreach (var track in (List<Reward>[])[.. mInvaderRewards.Values, .. mInvaderIapRewards.Values])
        {
            foreach (var step in track) step.mGiven = false;
        }
    }
}
