using static SharkInvadersManager;

/// <summary>A challenge on the road's screen: it has a title, a pile of coins and a way into the sea as well.</summary>
public sealed class QZMMI_OverlordTaskView : SuperSharksChallengeView
{
    [Stored] public Button m_btnPlay = null!;
    [Stored] public Label m_labTitle = null!;
    [Stored] public Image m_imgReward = null!;

    protected override void Fill(Mission mission)
    {
        base.Fill(mission);
        m_imgReward.Sprite = Atlas.GetCurrencyIconByAmount(mission.mCoinsToRerward, CurrencyManager.ECurrencyType.Coins);
        m_labTitle.Text = mission.mChallenge switch
        {
            EChallenge.Sharkeater => Localization.Get("TID_PVP_CHALLENGE_SHARKEATER_TITLE"),
            EChallenge.Nemesis => Localization.Get("TID_PVP_CHALLENGE_NEMESIS_TITLE"),
            EChallenge.Massacre => Localization.Get("TID_PVP_CHALLENGE_MASSACRE_TITLE"),
            _ => m_labTitle.Text,
        };
    }
}
