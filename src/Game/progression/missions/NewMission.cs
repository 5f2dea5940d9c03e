using ZELK.EventSystem;
using ZELK.MissionSystem;
using Node = ZELK.MissionSystem.EventCriteria.Criteria;

public enum MissionStatus { eUnavailable, eAvailable, eActive, eCompleted }

/// <summary>One goal of one shark. While it is active it hears what happens in the run, and it pays once, when it is reached.</summary>
public abstract class NewMission : Component, IEventListener<MissionEventBase>
{
    public enum RewardType { eCoins, eGems }

    /// <summary>Keys of its texts. The name is also the id of its achievement.</summary>
    [Stored] public string Name = "", Description = "";

    /// <summary>Key of what the run says when it is done; empty for silence.</summary>
    [Stored] public string ReportComplete = "";

    [Stored] public int rewardAmount;
    [Stored] public RewardType rewardType;
    [Stored] public bool restartOnCompletion;
    [Stored] public Sfx m_SfxCompletion = Sfx.sfx_Illegal;
    [Stored, Optional("every event counts")] public Node? m_eventCriteria;
    [Stored, Optional("nothing wipes its progress")] public Node? m_resetCriteria;

    public bool IsSuperMission { get; set; }

    /// <summary>Setting it neither subscribes nor resets: that is for the save.</summary>
    public MissionStatus Status { get; set; }

    public Node? EventCriteria => m_eventCriteria;
    public virtual string LocalisedName => Localization.Get(Name);
    public virtual string LocalisedDescription => Localization.Get(Description);
    public string LocalisedReportComplete => ReportComplete == "" ? "" : Localization.Get(ReportComplete);

    private static MissionAchievementsManager Sets => Deza._Instance._MissionAchievementsManager;

    protected override void Wake() => On = false;
    protected override void Removed() => MissionEventManager.Instance.RemoveListener(this);

    public string GetAchievementID() => Name;

    public float GetPercentageOfCompletionNormalized() => Status switch
    {
        MissionStatus.eActive => GetActivePercentageOfCompletionNormalized(),
        MissionStatus.eCompleted => 1,
        _ => 0,
    };

    public abstract float GetActivePercentageOfCompletionNormalized();
    public virtual bool HasToSetCompleted() => false;
    public virtual void ResetMission() { }

    /// <summary>A frame of a run in which it is active.</summary>
    public virtual void PrefabUpdate() { }

    protected abstract void EventPassed(MissionEventBase eb);
    protected abstract string FormatForCriteria(string localisedText);

    /// <summary>One event may wipe the progress and then be its first unit.</summary>
    public virtual void EventFired(MissionEventBase eb)
    {
        // The sea lives on behind the results, where a reward could no longer be paid.
        if (GameLogic.IsGameOver) return;
        if (m_resetCriteria != null && m_resetCriteria.Meets(eb)) ResetMission();
        if (m_eventCriteria == null || m_eventCriteria.Meets(eb)) EventPassed(eb);
    }

    // ---- its status

    public void SetUnavailable() => Rest(MissionStatus.eUnavailable);
    public void SetAvailable() => Rest(MissionStatus.eAvailable);

    public void SetActive()
    {
        Status = MissionStatus.eActive;
        ResetMission();
        On = true;
        MissionEventManager.Instance.AddListener(this);
    }

    private void Rest(MissionStatus status)
    {
        (Status, On) = (status, false);
        MissionEventManager.Instance.RemoveListener(this);
    }

    public void SetComplete()
    {
        Rest(MissionStatus.eCompleted);
        if (restartOnCompletion) ResetMission();
        Pay();
        if (LocalisedReportComplete != "" && !App.paused && MissionAchievementsManager.IsInRun) Announce();
        Sets.OnMissionSuccess(this);
    }

    private void Pay()
    {
        if (!Enum.IsDefined(rewardType))
        {
            ZELK.ZELKLogger.LogError($"Cannot reward mission:{Thing.Name} becuase invalid reward type used: {rewardType}");
            return;
        }
        var (coins, gems) = rewardType == RewardType.eCoins ? (rewardAmount, 0) : (0, rewardAmount);
        if (!MissionAchievementsManager.IsInRun || GameLogic.player is not { } shark) { AddToRun(coins, gems); return; }
        // The dying earn nothing by themselves, but a mission is done only once.
        if (shark.isDead) AddToRun(coins, gems);
        else shark.AwardPointsHealthBoostCoinsGemsGrowth(0, 0, 0, coins, gems, 0);
        if (rewardType == RewardType.eCoins) CoinsDealer.Instance.InstantiateCoins(shark.position, coins);
        else CoinsDealer.Instance.InstantiateDiamonds(shark.position, gems);
    }

    private static void AddToRun(int coins, int gems)
    {
        GameLogic.sessionStandardCurrency += coins;
        GameLogic.sessionPremiumCurrency += gems;
        if (UIHudManager.Instance is not { } hud) return;
        if (coins > 0) hud.AddGold(coins);
        if (gems > 0) hud.AddGems(gems);
    }

    private void Announce()
    {
        if (GameLogic.Messages.OrNone() is { } messages)
        {
            // A bare title would read on from whatever stands above it.
            var name = string.Format(Localization.Get("INGAME_MISSION_NAME"), FormatForCriteria(LocalisedReportComplete));
            messages.ShowAtOnce(ScreenMessage.EPresetStyle.BigInfo, name,
                messages.m_missionColor, messages.m_missionMaterial);
            var set = Sets.SetOf(Sets.currentShark);
            string Count(int done) => string.Format(Localization.Get("INGAME_MISSION_COMPLETE"), done, set.Length);
            var done = Sets.GetNumMissionsComplete(false, set);
            // Two counts at once would be read as two things: the new one takes the place of the old.
            messages.TakeBack(Count(done - 1));
            messages.ShowAtOnce(ScreenMessage.EPresetStyle.InfoBlink, Count(done),
                IsSuperMission ? messages.m_multiplierColor : messages.m_missionColor,
                IsSuperMission ? messages.m_multiplierMaterial : messages.m_missionMaterial);
        }
        if (m_SfxCompletion != Sfx.sfx_Illegal) MissionAchievementsManager.PlayAtShark(m_SfxCompletion);
    }
}
