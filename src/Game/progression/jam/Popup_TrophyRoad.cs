/*
 * Fills the shared trophy road with the rewards and progress of one collecting campaign. The base
 * class gets its views, steps and way of giving through the overrides, while Setup supplies the
 * campaign and writes the icon, count and texts. Setup has to run before the road has any steps;
 * after that, Frame only keeps the countdown going.
 */
using Campaign = LiveEventCollectablesManager.LiveEventCollectables;

/// <summary>The road of an event in which things are collected.</summary>
public sealed class Popup_TrophyRoad : TrophyRoadPopup
{
    [Record]
    public sealed class RewardView : TrophyStepView
    {
        public Image m_collectableIcon = null!;
        public Thing m_infoIcon = null!;

        protected override Thing Info => m_infoIcon;

        /// <summary>
        /// Steps lie at equal distances and the index starts at 0: with an interval of 20 they ask
        /// for 20, 40 and 60.
        /// </summary>
        protected override int Requirement(int index) => Manager.CollectablesToCollectPerInterval() * (index + 1);

        public void SetIcon(Sprite sprite) => m_collectableIcon.Sprite = sprite;
    }

    [Stored] public RewardView[] m_rewardsView = [];
    [Stored] public Label m_collectablesCollectedLabel = null!, m_timeToNextCollectables = null!, m_descriptionLabel = null!;
    [Stored] public Image m_iconToCollect = null!;
    [Stored] public Thing m_morePartText = null!;

    private Campaign? m_liveEventCollectables;
    private bool m_showTimer;

    private static LiveEventCollectablesManager Manager => LiveEventCollectablesManager.Instance;

    protected override IReadOnlyList<TrophyStepView> Views => m_rewardsView;
    /// <summary>
    /// Empty until Setup has stored a campaign.
    /// </summary>
    protected override IReadOnlyList<Campaign.Reward> Steps => m_liveEventCollectables?.m_rewards ?? [];

    protected override void Give(Campaign.Reward step, Vector3 from) => Manager.GiveReward(step, from, false);

    public void Setup(Campaign liveEventCollectables, int rewardsToGive)
    {
        // Stored before SetupSteps is called, because Steps reads this field and would be empty
        // without it.
        var campaign = m_liveEventCollectables = liveEventCollectables;
        SetupSteps(rewardsToGive, campaign.m_totalItemsCollected, campaign.m_maxCollectablesToCollect);
        // If no sprite is found, the icons already in place stay.
        if (Sprites.Get(Manager.GetIconPath()) is { } icon)
        {
            m_iconToCollect.Sprite = icon;
            foreach (var view in m_rewardsView) view.SetIcon(icon);
        }
        m_collectablesCollectedLabel.Text = $"{campaign.m_totalItemsCollected}/{campaign.m_maxCollectablesToCollect}";
        // One condition decides the label, the text beside it and the updates in Frame, so a
        // hidden countdown is not recomputed.
        m_showTimer = m_timeToNextCollectables.Thing.On = m_morePartText.On = campaign.HasMoreToCome;
        ShowTimer();
        SetTitleId(campaign.m_tidTitle);
        m_descriptionLabel.Text = Localization.Get(campaign.m_tidDesc);
    }

    protected override void Frame()
    {
        base.Frame();
        ShowTimer();
    }

    private void ShowTimer() { if (m_showTimer) m_timeToNextCollectables.Text = Manager.GetTimeLeftToNextCollectables(); }
}
