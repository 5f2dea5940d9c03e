/*
 * Holds the missions of each shark and takes them through unavailable, available, active and
 * completed. Wake builds the table, SetMissionsSystemEnabled begins and ends a run, and Frame
 * fills free places and updates what is active. OnMissionSuccess takes a finished mission off the
 * active list and opens the last one when the others are complete. The two lists only mirror the
 * statuses of the current shark's missions, so UpdateActiveMissionsList has to run after a status
 * changes.
 */
using ZELK.MissionSystem;
using Source = ZELKAnalytics.CURRENCY_SOURCES;

/// <summary>The missions of all sharks. In a run up to eight of the shark's own are active; its last one waits for all the others.</summary>
public sealed class MissionAchievementsManager : Component
{
    public const int maxMissionsPerShark = 9, maxMissionsAtATime = 8;

    /// <summary>The missions of one shark, in the order in which the save knows them.</summary>
    [Record]
    public sealed class MissionSet
    {
        public SharkType shark;
        public NewMission[] missions = [];
    }

    /// <summary>As the template brings them, one for each shark that is no evolved form. Emptied into the table at waking.</summary>
    [Stored] public List<MissionSet> m_sets = [];

    /// <summary>The missions of each shark, by its number. An evolved form has the very same ones as its base.</summary>
    public readonly NewMission[][] newMissions = new NewMission[SharkStats.numPlayerSharkTypes][];

    public readonly List<NewMission> currentSharkActiveMissionsList = [];

    /// <summary>The active ones, then the completed ones.</summary>
    public readonly List<NewMission> currentSharkUnlockedMissionsList = [];

    private bool m_missionsEnabled;


    /// <summary>
    /// During a run the shark comes from the run's own stats, if they are alive, and otherwise from
    /// the global ones.
    /// </summary>
    public SharkType currentShark => (IsInRun && App.sharkStats.Alive() ? App.sharkStats : Deza._Instance._SharkStats).currentShark;

    public static bool IsInRun => Deza._Instance.Alive() && Deza._FlowManager.State == FlowManager.EState.InGame;

    protected override void Wake()
    {
        for (var i = 0; i < newMissions.Length; i++)
        {
            // Base and evolved form get the same array, so status and progress are shared between
            // them.
            var owner = SharkStats.GetBasicSharkFromEvolved((SharkType)i);
            var set = newMissions[i] = m_sets.Find(it => it.shark == owner)?.missions ?? [];
            // The last place makes a mission the super mission: in a set of nine it is index 8.
            // Changing the order of a set therefore changes which one waits.
            for (var j = 0; j < set.Length; j++) set[j].IsSuperMission = j == set.Length - 1;
        }
        m_sets.Clear();
    }

    /// <summary>Empty for a shark without missions.</summary>
    public NewMission[] SetOf(SharkType shark) => (uint)shark < newMissions.Length ? newMissions[(int)shark] : [];

    public bool HasMissions(SharkType shark) => SetOf(shark).Length > 0;

    public int GetNumMissionsComplete(bool standardOnly, NewMission[]? missions)
    {
        var complete = 0;
        // The last mission is left out if only standard ones count. For null the comparison is
        // false, so the result is 0.
        for (var i = 0; i < missions?.Length - (standardOnly ? 1 : 0); i++) if (missions![i].Status == MissionStatus.eCompleted) complete++;
        return complete;
    }

    /// <summary>A set that two forms share counts twice.</summary>
    public int GetTotalNumCompleteMissions()
    {
        var complete = 0;
        foreach (var set in newMissions) complete += GetNumMissionsComplete(false, set);
        return complete;
    }

    public float GetCompletionPercentageNormalized(SharkType shark)
    {
        var sum = 0f;
        foreach (var mission in SetOf(shark)) sum += mission.GetPercentageOfCompletionNormalized();
        // Shares of 1, 1, 0.5 and 0 give 0.625. A shark without missions gets 0, as the divisor is
        // at least 1.
        return sum / Math.Max(1, SetOf(shark).Length);
    }

    // ---- a run

    /// <summary>Progress never carries from one run to the next.</summary>
    public void SetMissionsSystemEnabled(bool on)
    {
        // A repeated call does nothing, so a run is neither begun nor reset twice.
        if (on == m_missionsEnabled) return;
        m_missionsEnabled = on;
        if (on)
        {
            UpdateActiveMissionsList();
            foreach (var mission in currentSharkActiveMissionsList) mission.SetActive();
            return;
        }
        // Only missions still on the active list lose their progress; completed ones are no longer
        // on it and keep their status.
        foreach (var mission in currentSharkActiveMissionsList)
        {
            mission.SetAvailable();
            mission.ResetMission();
        }
        currentSharkActiveMissionsList.Clear();
        currentSharkUnlockedMissionsList.Clear();
    }

    public void UpdateActiveMissionsList()
    {
        // For a shark without missions the lists stay as they are.
        if (!HasMissions(currentShark)) return;
        currentSharkActiveMissionsList.Clear();
        currentSharkUnlockedMissionsList.Clear();
        foreach (var mission in SetOf(currentShark))
        {
            if (mission.Status == MissionStatus.eActive) currentSharkActiveMissionsList.Add(mission);
            else if (mission.Status == MissionStatus.eCompleted) currentSharkUnlockedMissionsList.Add(mission);
        }
        // Putting the active ones in front afterwards gives the order of the second list, whatever
        // the order in the set.
        currentSharkUnlockedMissionsList.InsertRange(0, currentSharkActiveMissionsList);
    }

    protected override void Frame()
    {
        if (App.paused || !IsInRun) return;
        foreach (var mission in SetOf(currentShark))
        {
            // The checks build on each other, so a mission can become available, active and
            // updated in the same frame. The super mission is left out here, since only
            // UnlockSuperMission may open it.
            if (mission is { Status: MissionStatus.eUnavailable, IsSuperMission: false }) mission.SetAvailable();
            if (mission.Status == MissionStatus.eAvailable && currentSharkActiveMissionsList.Count < maxMissionsAtATime)
            {
                mission.SetActive();
                // The count must be right before the next mission in this loop is tested, or more
                // than eight could become active.
                UpdateActiveMissionsList();
            }
            if (mission.Status == MissionStatus.eActive) mission.PrefabUpdate();
        }
    }

    // ---- success

    public void OnMissionSuccess(NewMission m)
    {
        currentSharkActiveMissionsList.Remove(m);
        // The lists are rebuilt by status, so the mission has to be marked as completed before
        // this method is called for it to appear among the unlocked ones.
        UpdateActiveMissionsList();
        if (ShouldUnlockSuperMission()) UnlockSuperMission();
        if (Achievements.AreEarnedBy(currentShark)) SocialFeatures.Achievements_SetAsCompleted(m.GetAchievementID());
        ZELKAnalytics.ReportMissionCompleted(m.Thing.Name);
        if (m.rewardType == NewMission.RewardType.eGems) ZELKAnalytics.ReportGemsCollected(m.rewardAmount, false, Source.Mission);
        else if (m.rewardType == NewMission.RewardType.eCoins) ZELKAnalytics.ReportCoinsCollected(m.rewardAmount, false, Source.Mission);
    }

    /// <summary>
    /// The last mission must still be unavailable, which keeps it from being opened again. In a set
    /// of nine, eight others have to be complete.
    /// </summary>
    public bool ShouldUnlockSuperMission() =>
        SetOf(currentShark) is [.., { Status: MissionStatus.eUnavailable }] set && GetNumMissionsComplete(true, set) == set.Length - 1;

    public void UnlockSuperMission()
    {
        if (SetOf(currentShark) is not [.., var last]) return;
        // It becomes available only; Frame makes it active when there is a free place.
        last.SetAvailable();
        ZELKAnalytics.ReportMissionFound(last.Thing.Name);
        if (UIHudManager.Instance is { } hud) hud.SetMissionButtonPulse(true);
        if (GameLogic.Messages.OrNone() is { } messages)
        {
            messages.ShowAtOnce(ScreenMessage.EPresetStyle.InfoBlink, Localization.Get("IG_TEXTPULSE_SUPERMISSION"),
                messages.m_multiplierColor, messages.m_multiplierMaterial);
        }
        PlayAtShark(Sfx.sfx_MissionShell);
        // A count collected before the opening may already meet the target, and no further event
        // is then needed.
        if (last is EventSumMission { m_hasToCheckSuperMissionWhenUnlocked: true } && last.HasToSetCompleted()) last.SetComplete();
    }

    public static void PlayAtShark(Sfx sound)
    {
        if (App.soundPlayer.Alive() && GameLogic.player is { } shark) App.soundPlayer.PlaySoundEffectAtPos(sound, shark.position);
    }
}
