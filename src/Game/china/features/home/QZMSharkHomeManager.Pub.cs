namespace QZM;

public sealed partial class QZMSharkHomeManager
{
    private const int MostDraws = 20;

    /// <summary>Today's claims and the tasks that run or wait leave room for one more start.</summary>
    public bool HasPubTaskLeft => m_currentPubCompleteNum + m_pubInPorgressTaskNum < m_currentPubUpgradeConfig.m_dailyPubNum;

    /// <summary>A video has been watched for a second task that has not set out yet.</summary>
    public bool isPubTaskPaid;

    /// <summary>The slots; empty ones get a task first, and the occupied ones are counted.</summary>
    public List<SharkPubTaskReward> GetSharkPubReward(bool willSave)
    {
        m_pubInPorgressTaskNum = m_pubReward.FindAll(static slot => slot.mName != "" && slot.IsOccupied).Count;
        if (RedrawTasks(static slot => slot.mName == "") && willSave) Deza.SaveGame();
        return m_pubReward;
    }

    public void PubRandomNewItem(SharkPubUpgradeConfig level, SharkPubTaskReward slot)
    {
        if (DrawReward(level.Odds, m_pubTaskRewardConfig, static entry => entry.mProbability) is not { } task) return;
        var tier = task.mSelfLevel;
        slot.mName = task.mName;
        slot.mSelfLevel = tier;
        slot.mLock = slot.mInProgress = slot.mComplete = false;
        slot.mUseShark = task.mUseShark == "" ? PubGetRanUseShark(tier) : task.mUseShark;
        slot.mPets = PubGetRanPets(tier, task.maxMul - 1, slot.mUseShark);
        slot.mEquipments = PubGetRanEquipments(tier);
        slot.mUseSeconds = m_pubTaskTime[tier];
    }

    public string PubGetRanUseShark(int tier) => m_pubPetConfig[tier].Count == 0 ? "" : Dice.Pick([.. m_pubPetConfig[tier].Keys]);

    /// <summary>Different pets of this shark, joined by commas; fewer when its list is too short.</summary>
    public string PubGetRanPets(int tier, int count, string sharkName)
    {
        List<string> pool = [], pets = [];
        foreach (var name in m_pubPetConfig[tier].GetValueOrDefault(sharkName)?.m_petNames ?? [])
            pool.AddRange(m_pubPetRanWarehouseConfig.GetValueOrDefault(name) ?? [name]);
        while (pets.Count < count && pool.Count > 0)
        {
            var drawn = Dice.Int(0, pool.Count);
            pets.Add(pool[drawn]);
            pool.RemoveAt(drawn);
        }
        return string.Join(',', pets);
    }

    /// <summary>One item for each place on the shark, joined by commas.</summary>
    public string PubGetRanEquipments(int tier)
    {
        List<string> items = [];
        foreach (var part in m_pubEquipmentConfig[tier].Values)
        {
            if (part.m_equipmentNames.Length > 0) items.Add(Dice.Pick(part.m_equipmentNames));
        }
        return string.Join(',', items);
    }

    public int CalPubCanRefreshNum() => m_pubReward.FindAll(CanRefresh).Count;

    /// <summary>
    /// New tasks for the low, idle slots that are not locked; false when there is none. The caller takes the coins.
    /// </summary>
    public bool RefreshPubRewardConfigs()
    {
        if (!RedrawTasks(CanRefresh)) return false;
        Deza.SaveGame();
        return true;
    }

    /// <summary>A new task for a slot that has been claimed.</summary>
    public void RefreshNewPubRewardByIndex(int index)
    {
        m_pubInPorgressTaskNum = Math.Max(0, m_pubInPorgressTaskNum - 1);
        PubRandomNewItem(m_currentPubUpgradeConfig, m_pubReward[index]);
        Deza.SaveGame();
    }

    public void SetPubNewRefreshMaxLevel(int level)
    {
        m_pubMaxRefreshLevel = level;
        Deza.SaveGame();
    }

    /// <summary>Marks the tasks whose time is up.</summary>
    public List<SharkPubTaskReward> CalPubTaskIsComplete()
    {
        if (CompleteTasks()) Deza.SaveGame();
        return m_pubReward;
    }

    /// <summary>The task is on offer again, at its full time. The caller clears its mark and saves.</summary>
    public void PubStopTask(SharkPubTaskReward? slot)
    {
        m_pubInPorgressTaskNum = Math.Max(0, m_pubInPorgressTaskNum - 1);
        if (slot != null) slot.mUseSeconds = m_pubTaskTime[slot.mSelfLevel];
    }

    public SharkPubUpgradeConfig GetSharkPubConfigByLevel(int level) =>
        m_pubTaskUpgradeConifg[Math.Min(level, SharkPubMaxLevel) - 1];

    public void SharkPubUpgrade()
    {
        (m_sharkPubLevel, m_pubUpdatedNum) = (Math.Min(m_sharkPubLevel + 1, SharkPubMaxLevel), 0);
        m_currentPubUpgradeConfig = GetSharkPubConfigByLevel(m_sharkPubLevel);
    }

    public SharkPubTaskConf? GetPubRedwardConfig(string name) => Named(m_pubTaskRewardConfig, name);

    public void AddPubRewardComplete(SharkPubTaskReward slot)
    {
        m_currentPubCompleteNum++;
        if (CountsForLevel(slot.mSelfLevel, m_currentPubUpgradeConfig.m_updateNeedLevel)) m_pubUpdatedNum++;
    }

    /// <summary>Counts the claim and pays it.</summary>
    public void GiveRewardBYPub(SharkPubTaskReward slot, SharkPubTaskConf task, Vector3 fromPos)
    {
        AddPubRewardComplete(slot);
        var head = task.mSku.Contains(MaterialHead) ? "MaterialHead" + task.mSku.Replace(MaterialHead, "")
            : "SharkHead_" + task.mSku;
        Pay(task.mSku, task.mAmount * slot.mMulNum, fromPos, "Home_Bar", head);
    }

    /// <summary>A task that runs or waits keeps this shark busy, in both of its forms.</summary>
    public static bool SharkIsInPub(SharkType shark) => Instance.SlotOf(shark) >= 0;

    public bool SharkInPubIsComplete(SharkType shark) => SlotOf(shark) is >= 0 and var index && m_pubReward[index].mComplete;

    public TimeSpan TimeUntilBack(SharkType shark) =>
        SlotOf(shark) is >= 0 and var index ? m_pubReward[index].TimeLeft(ServerTimeManager.Instance.Now) : default;

    /// <summary>0 also for a shark without a task.</summary>
    public int FindInProgressSharkIndexBySharkType(SharkType shark) => Math.Max(0, SlotOf(shark));

    /// <summary>The pub's new day: tasks that run or wait stay.</summary>
    public void RefreshPubInfos()
    {
        m_currentPubCompleteNum = 0;
        foreach (var slot in m_pubReward)
        {
            if (slot.IsOccupied) continue;
            slot.mName = "";
            slot.mPets = "";
            slot.mEquipments = "";
            slot.mLock = false;
            slot.mUseSeconds = 0;
            slot.mMulNum = 0;
        }
    }

    private int SlotOf(SharkType shark) => m_pubReward.FindIndex(slot =>
        slot.mName != "" && slot.IsOccupied && SharkStats.ParseSharkType(slot.mUseShark) is not SharkType.none and var sent
        && SharkStats.GetBasicSharkFromEvolved(sent) == SharkStats.GetBasicSharkFromEvolved(shark));

    private bool CanRefresh(SharkPubTaskReward slot) => !slot.IsOccupied && !slot.mLock && slot.mSelfLevel < m_pubMaxRefreshLevel;

    /// <summary>Nobody pays for the task that he has already.</summary>
    private void Redraw(SharkPubTaskReward slot)
    {
        static string Offer(SharkPubTaskReward slot) => $"{slot.mName} {slot.mUseShark} {slot.mPets} {slot.mEquipments}";
        var before = Offer(slot);
        for (var draws = 0; draws < MostDraws && Offer(slot) == before; draws++) PubRandomNewItem(m_currentPubUpgradeConfig, slot);
    }

    private bool RedrawTasks(Predicate<SharkPubTaskReward> which)
    {
        var slots = m_pubReward.FindAll(which);
        foreach (var slot in slots) Redraw(slot);
        return slots.Count > 0;
    }

    /// <summary>
    /// Tells whether a task has ended since the last look. The main menu looks at every shark, and must not save each time.
    /// </summary>
    private bool CompleteTasks()
    {
        var hasEnded = false;
        foreach (var slot in m_pubReward)
        {
            if (slot.mName != "" && slot.mInProgress && !slot.mComplete && slot.IsTimeUp(Now)) hasEnded = slot.mComplete = true;
        }
        return hasEnded;
    }
}
