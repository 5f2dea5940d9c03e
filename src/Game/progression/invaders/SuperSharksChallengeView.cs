/*
 * Draws the season's missions on a row of views, matching view and mission by index. FillAll is
 * the way in and can be called again whenever a mission has changed, since Fill sets the progress,
 * the reward and the active or claim anchor anew. FlyCoins only handles the claim's effect; its
 * caller has to apply the reward and refill the views.
 */
using static SharkInvadersManager;

/// <summary>One challenge of the season: what it asks, how far it is, and what it pays.</summary>
public class SuperSharksChallengeView : Component
{
    [Stored] public Label m_txtTarget = null!, m_txtProgress = null!, m_txtRewardAmount = null!;
    [Stored] public UIFillBarSlider m_fillProgress = null!;
    [Stored] public Thing m_anchorActive = null!, m_anchorClaim = null!;

    /// <summary>Views without a challenge are hidden.</summary>
    public static void FillAll(IReadOnlyList<SuperSharksChallengeView> views)
    {
        var missions = SharkInvadersManager.Instance.GetMissions();
        for (var i = 0; i < views.Count; i++)
        {
            views[i].Thing.On = i < missions.Length;
            if (i < missions.Length) views[i].Fill(missions[i]);
        }
    }

    /// <summary>
    /// The bar gets a share: 3 of 4 steps give 0.75. A total of 0 is divided as 1, which avoids a
    /// division by zero, while the label still shows the real total. A challenge of another kind
    /// keeps the text its label had.
    /// </summary>
    protected virtual void Fill(Mission mission)
    {
        (m_txtProgress.Text, m_fillProgress.Value) = ($"{mission.mStep}/{mission.mTotalSteps}", mission.mStep / (float)Math.Max(mission.mTotalSteps, 1));
        (m_anchorActive.On, m_anchorClaim.On) = (!mission.IsComplete, mission.IsComplete);
        m_txtRewardAmount.Text = Amounts.Of(mission.mCoinsToRerward);
        m_txtTarget.Text = mission.mChallenge switch
        {
            EChallenge.Sharkeater => string.Format(Localization.Get("TID_PVP_CHALLENGE_SHARKEATER_DESC"), mission.mTotalSteps),
            EChallenge.Nemesis => string.Format(Localization.Get("TID_PVP_CHALLENGE_NEMESIS_DESC"),
                SharkInvadersManager.Instance.GetNemesisSharkDef().GetName(), mission.mTotalSteps),
            EChallenge.Massacre =>
                string.Format(Localization.Get("TID_PVP_CHALLENGE_MASSACRE_DESC"), TitleOfStreak(mission.mTotalKillStreaks), mission.mTotalSteps),
            _ => m_txtTarget.Text,
        };
    }

    /// <summary>Lets the coins of a challenge fly to the purse; false while it is not complete.</summary>
    public bool FlyCoins(int slot)
    {
        // The slot must be a valid index of the missions, or this throws.
        if (SharkInvadersManager.Instance.GetMissions()[slot] is not { IsComplete: true } mission) return false;
        Payout.Fly(false, mission.mCoinsToRerward, m_txtRewardAmount.Thing.Position);
        return true;
    }
}
