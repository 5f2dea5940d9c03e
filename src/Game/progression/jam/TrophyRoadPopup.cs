/*
 * Runs a window with a row of rewards, for which a subclass supplies the views, the steps and the
 * way to give one. SetupSteps fills the row and remembers how many steps are due, and
 * OnButton_Collect later gives those out, so it must have run first.
 */
using Reward = LiveEventCollectablesManager.LiveEventCollectables.Reward;

/// <summary>A row of steps with a bar. Opened with steps to give, it stays until they are collected; otherwise it only shows.</summary>
public abstract class TrophyRoadPopup : UIPopup
{
    [Stored] public Slider m_progresbar = null!;
    [Stored] public Button m_buttonCollect = null!;

    protected int m_rewardsToGive;

    protected abstract IReadOnlyList<TrophyStepView> Views { get; }
    protected abstract IReadOnlyList<Reward> Steps { get; }

    /// <summary>
    /// Views without a step, or steps without a view, are left alone.
    /// </summary>
    protected int StepsShown => Math.Min(Views.Count, Steps.Count);

    protected abstract void Give(Reward step, Vector3 from);

    protected void SetupSteps(int rewardsToGive, float collected, float most)
    {
        m_rewardsToGive = rewardsToGive;
        for (var i = 0; i < StepsShown; i++)
        {
            Views[i].Setup(Steps[i], i);
            // With 3 to give and the first already given, the second and third glow.
            Views[i].ShowGlow(i < rewardsToGive && !Steps[i].mGiven);
            Views[i].SetRewarded();
        }
        if (rewardsToGive > 0) (ShowClosePopupButton, m_showDefaultButtonForConsole) = (false, m_buttonCollect.Thing);
        // What pays as it is eaten leaves nothing to collect.
        else m_buttonCollect.IsInteractable = m_buttonCollect.Thing.On = false;
        m_progresbar.Value = most > 0 ? collected / most : 0;
    }

    public void OnButton_Collect()
    {
        for (var i = 0; i < Math.Min(m_rewardsToGive, StepsShown); i++)
        {
            // Skipping given steps keeps a second press from paying twice, provided that Give sets
            // mGiven.
            if (Steps[i].mGiven) continue;
            Give(Steps[i], Views[i].m_rewardIcon.Thing.Position);
            // The tick follows mGiven, so this has to come after Give.
            Views[i].SetRewarded();
            Views[i].ShowGlow(false);
        }
        Deza.SaveGame(false);
        (m_buttonCollect.IsInteractable, ShowClosePopupButton) = (false, true);
    }

    public void ShowItemInfo(int index) => RewardFace.Explain(Views[index].GetShopItem());
}
