/// <summary>Shows the gift of a code. Its opener grants it, however the window is closed.</summary>
public sealed class Popup_IncomingReward : UIPopup
{
    [Stored] public IncomingRewardView m_rewardBox = null!;
    [Stored] public Thing m_collectButton = null!;
    [Stored] public Label m_description = null!;

    /// <summary>
    /// Null until Setup has run; others may read it, but only this class sets it.
    /// </summary>
    public IncomingRewardsManager.RewardDef? m_reward { get; private set; }

    public void Setup(IncomingRewardsManager.RewardDef definition, bool alreadyGiven)
    {
        m_reward = definition;
        m_rewardBox.Setup(definition, alreadyGiven);
        m_description.Text = Localization.Get(alreadyGiven ? "FE_POPUP_INCOMINGREWARDS_GRANTED" : "FE_POPUP_INCOMINGREWARDS_SUCCESS");
        // A gift given earlier leaves only the way out by the close button. A new one keeps the
        // buttons of the layout and puts the joystick on Collect.
        if (alreadyGiven) (m_collectButton.On, ShowClosePopupButton) = (false, true);
        else ButtonSelectedForJoystick = m_collectButton;
    }

    /// <summary>
    /// Grants nothing itself: a payment added here would come on top of the opener's.
    /// </summary>
    public void OnButton_Collect() => OnButtonClose();
}
