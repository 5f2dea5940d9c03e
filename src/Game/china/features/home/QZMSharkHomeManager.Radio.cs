namespace QZM;

public sealed partial class QZMSharkHomeManager
{
    private const int SecondsBetweenRadioRefreshes = 7200;

    /// <summary>Today's claims and today's rewards that wait leave room for one more video.</summary>
    public bool HasRadioVideoLeft =>
        m_currentRadioCompleteNum + m_sharkReward.FindAll(static slot => slot is { mComplete: true, IsFromBefore: false }).Count
            < m_currentRadioConfig.m_dailyRadioNum;

    /// <summary>The slots; empty ones get a reward first.</summary>
    public List<SharkRadioReward> GetSharkRadioReward()
    {
        if (Redraw(static slot => slot.mName == "")) Deza.SaveGame();
        return m_sharkReward;
    }

    /// <summary>New rewards for the low slots that are neither locked nor earned; false when there is none.</summary>
    public bool RefreshRadioReardConfigs()
    {
        if (!Redraw(slot => !slot.mLock && !slot.mComplete && slot.mSelfLevel < m_radioMaxRefreshLevel)) return false;
        m_radioBtnRefreshCountdown = Now.AddSeconds(SecondsBetweenRadioRefreshes);
        Deza.SaveGame();
        return true;
    }

    /// <summary>Zero or less when the refresh is free. Where the clock has been put back since, it rests its whole time at most.</summary>
    public TimeSpan TimeUntilRadioRefresh()
    {
        var latest = Now.AddSeconds(SecondsBetweenRadioRefreshes);
        if (m_radioBtnRefreshCountdown > latest) m_radioBtnRefreshCountdown = latest;
        return m_radioBtnRefreshCountdown - Now;
    }

    public void RefreshNewRadioRewardByIndex(int index)
    {
        DrawRadioReward(m_sharkReward[index]);
        Deza.SaveGame();
    }

    public void SetNewRefreshMaxLevel(int level)
    {
        m_radioMaxRefreshLevel = level;
        Deza.SaveGame();
    }

    public SharkRadioConfig GetSharkRadioConfigByLevel(int level) => m_sharkConfig[Math.Min(level, SharkRadioMaxLevel) - 1];

    public void SharkRadioUpgrade()
    {
        (m_sharkRadioLevel, m_radioUpdatedNum) = (Math.Min(m_sharkRadioLevel + 1, SharkRadioMaxLevel), 0);
        m_currentRadioConfig = GetSharkRadioConfigByLevel(m_sharkRadioLevel);
    }

    public SharkRadioRewardConfig? GetRadioRedwardConfig(string name) => Named(m_sharkRewardConfig, name);

    public SharkRadioReward? GetRadioRewardByIndex(int index) =>
        index >= 0 && index < m_sharkReward.Count ? m_sharkReward[index] : null;

    public void AddRadioRewardComplete(SharkRadioRewardConfig reward, bool isFromBefore = false)
    {
        if (!isFromBefore) m_currentRadioCompleteNum++;
        if (CountsForLevel(reward.mSelfLevel, m_currentRadioConfig.m_updateNeedLevel)) m_radioUpdatedNum++;
    }

    /// <summary>Counts the claim and pays it.</summary>
    public void GiveRewardBYRadio(SharkRadioRewardConfig reward, Vector3 fromPos, bool isFromBefore = false)
    {
        AddRadioRewardComplete(reward, isFromBefore);
        Pay(reward.mSku, reward.mAmount, fromPos, "Radio", reward.mSku);
    }

    /// <summary>The radio's new day: only a reward that was earned stays.</summary>
    public void RefreshRadioInfos()
    {
        m_currentRadioCompleteNum = 0;
        var earned = m_sharkReward;
        m_sharkReward = [new(), new(), new()];
        for (var i = 0; i < earned.Count; i++)
        {
            if (!earned[i].mComplete) continue;
            earned[i].IsFromBefore = true;
            m_sharkReward[i] = earned[i];
        }
    }

    /// <summary>The video for this reward was watched, which began on the given day. A new one may have hung another reward there meanwhile.</summary>
    public void CompleteRadioReward(int index, SharkRadioRewardConfig chosen, DateTime day)
    {
        if (GetRadioRewardByIndex(index) is not { } slot) return;
        (slot.mName, slot.mSelfLevel, slot.mComplete, slot.IsFromBefore) = (chosen.mName, chosen.mSelfLevel, true, day < DayBegan);
        Deza.SaveGame();
    }

    private bool Redraw(Predicate<SharkRadioReward> which)
    {
        var slots = m_sharkReward.FindAll(which);
        slots.ForEach(DrawRadioReward);
        return slots.Count > 0;
    }

    private void DrawRadioReward(SharkRadioReward slot)
    {
        if (DrawReward(m_currentRadioConfig.Odds, m_sharkRewardConfig, static entry => entry.mProbability) is not { } reward) return;
        slot.mName = reward.mName;
        slot.mSelfLevel = reward.mSelfLevel;
        slot.mComplete = slot.mLock = slot.IsFromBefore = false;
    }
}
