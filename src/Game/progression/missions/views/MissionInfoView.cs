/// <summary>One mission as a row.</summary>
public sealed class MissionInfoView : Component
{
    /// <summary>
    /// Shown in place of the reward while an ordinary mission is closed.
    /// </summary>
    public const string MISSIONS_REWARD_LOCKED = "???";

    [Stored] public Colour m_missionColorLocked = Colour.White, m_missionColorInProgress = Colour.White;
    [Stored] public Colour m_missionColorSuper = Colour.White, m_missionColorFinished = Colour.White;
    [Stored] public Label m_title = null!, m_percentage = null!, m_description = null!, m_rewardTitle = null!, m_rewardAmount = null!;
    [Stored] public Thing m_coin = null!, m_gem = null!, m_tick = null!;

    /// <summary>The medal at its beginning: what it shows while the mission is open or closed, and the ring that fills in a run.</summary>
    [Stored] public Image m_emblem = null!, m_ring = null!;

    public NewMission? m_mission { get; private set; }

    /// <summary>
    /// The order matters. The texts go in first because ShowLocked overwrites some of them, and the
    /// tick must be set before ShowOpen, which reads it. Nothing here follows the mission
    /// afterwards, so a change in its status or progress needs another call.
    /// </summary>
    public void SetupMission(NewMission mission)
    {
        m_mission = mission;
        m_title.Text = mission.LocalisedName;
        m_description.Text = mission.LocalisedDescription;
        // Emptied so that a row used again keeps no old number; the emblem below also takes an
        // empty text as its sign to appear.
        m_percentage.Text = "";
        m_rewardAmount.Text = Amounts.Of(mission.rewardAmount);
        m_coin.On = mission.rewardType == NewMission.RewardType.eCoins;
        m_gem.On = mission.rewardType == NewMission.RewardType.eGems;
        m_tick.On = mission.Status == MissionStatus.eCompleted;
        if (mission.Status == MissionStatus.eUnavailable) ShowLocked(mission);
        else ShowOpen(mission);
        // The emblem appears only when neither the tick nor a percentage does.
        m_emblem.Thing.On = !m_tick.On && m_percentage.Text == "";
        // A closed super mission shows the lock, not the crown.
        m_emblem.Sprite = mission.Status == MissionStatus.eUnavailable ? Icons.Lock : mission.IsSuperMission ? Icons.Crown : Icons.Fin;
        // The ring is full for a finished mission and shows the share reached for one in a run.
        m_ring.Filled = m_emblem.Thing.On ? 0 : mission.GetPercentageOfCompletionNormalized();
    }

    private void ShowOpen(NewMission mission)
    {
        // The super colour wins even over the finished one.
        var colour = mission.IsSuperMission ? m_missionColorSuper : m_tick.On ? m_missionColorFinished : m_missionColorInProgress;
        m_title.Colour = m_description.Colour = m_rewardTitle.Colour = m_rewardAmount.Colour = m_percentage.Colour = colour;
        if (m_tick.On || !MissionAchievementsManager.IsInRun) return;
        // P0 takes a share from 0 to 1, so 0.25 is told as 25 percent. A mission that is available
        // but not active shows 0.
        m_percentage.Text = mission.GetPercentageOfCompletionNormalized().ToString("P0", Localization.CurrentCultureInfo);
    }

    private void ShowLocked(NewMission mission)
    {
        m_title.Colour = m_rewardTitle.Colour = m_rewardAmount.Colour = m_missionColorLocked;
        // The description keeps the colour of an open mission while the rest of the row is drawn
        // as locked.
        m_description.Colour = mission.IsSuperMission ? m_missionColorSuper : m_missionColorInProgress;
        m_description.Text = Localization.Get(mission.IsSuperMission ? "FE_STATS_MISSIONS_DESCRIPTION_SUPERMISSION"
            : "FE_STATS_MISSIONS_DESCRIPTION_LOCKED");
        // A super mission lets its reward be seen even while it is closed.
        if (!mission.IsSuperMission) m_rewardAmount.Text = MISSIONS_REWARD_LOCKED;
    }
}
