/*
 * Fills a row from one match and opens that match's result on a click. Setup keeps the match for
 * OnFindClick and reads it through a record model: first opponent and outcome, then either the
 * reward that waits or the gain already taken. ShowKind picks the icon for both cases, from
 * whichever set of three it is handed.
 */
namespace QZM;

/// <summary>One row of the records. It leads to the result of its match.</summary>
public sealed class QZMPVPBattleRecordView : Component
{
    public static readonly Colour colorVictory = Colour.Hex("D39C11"), colorDraw = Colour.Hex("349EBA"), colorDefeat = Colour.Hex("958677"),
        colorWait = Colour.Hex("375B6B");

    [Stored] public Image m_imageProfileIcon = null!, bgRight = null!;
    [Stored] public Label m_textProfileName = null!;
    [Stored] public Thing m_textWaitResult = null!, m_result = null!, m_resultVictory = null!, m_resultDefeat = null!, m_resultDraw = null!;

    // What can still be claimed.
    [Stored] public Thing m_imageTopPoint = null!, m_imageTopGems = null!, m_imageTopCoins = null!, imageTopLight = null!;
    [Stored] public Thing m_textUnclaimedLabel = null!, m_resultTip = null!;

    // What was gained.
    [Stored] public Thing m_imageRewardPoint = null!, m_imageRewardGems = null!, m_imageRewardCoins = null!;
    [Stored] public Label m_textRewardAmount = null!;
    [Stored] public UILocalizePro m_textLabelReward = null!;

    private QZMMatchVO? matchInfo;

    public void Setup(QZMMatchVO vo)
    {
        var record = QZMPVPRecordModel.parse(matchInfo = vo);
        m_imageProfileIcon.Sprite = Popup_UpdateName.ProfilePicture(Popup_UpdateName.profileName(record.opponent.UserIconIndex));
        m_textProfileName.Text = record.opponent.UserName;
        (m_textWaitResult.On, m_result.On) = (!record.hasResult, record.hasResult);
        // An open match must be ruled out first, because its isWinner is -1 just like that of a
        // lost one. After that 1 gives victory, -1 defeat, and 0 falls through to the draw.
        bgRight.Colour = !record.hasResult ? colorWait : record.isWinner ? colorVictory : record.isLoser ? colorDefeat : colorDraw;
        if (!record.hasResult) return;
        m_resultVictory.On = record.isWinner;
        m_resultDefeat.On = record.isLoser;
        m_resultDraw.On = vo.isWinner == 0;
        // These marks and the amount exclude each other: what waits is hinted at, what was taken
        // is shown in figures.
        m_resultTip.On = imageTopLight.On = m_textUnclaimedLabel.On = !record.hasClaimed;
        m_textRewardAmount.Thing.On = record.hasClaimed;
        if (record.hasClaimed) ShowGain(record);
        else ShowKind(record, m_imageTopCoins, m_imageTopGems, m_imageTopPoint);
    }

    private void ShowGain(QZMPVPRecordModel record)
    {
        ShowKind(record, m_imageRewardCoins, m_imageRewardGems, m_imageRewardPoint);
        // A loser is paid in points, so his text comes from the wager's points; winner and draw
        // share the amount in gems or coins.
        m_textRewardAmount.Text = record.isLoser ? record.rewardPoint : record.rewardAmount;
        m_textLabelReward.SetKey(record.isWinner || record.isLoser ? TextKey.claimReward : TextKey.claimBack);
    }

    /// <summary>
    /// Exactly one of the three ends up on. A draw counts with the win here: a drawn gem wager
    /// lights gems, and a lost one lights points whatever was staked.
    /// </summary>
    private static void ShowKind(QZMPVPRecordModel record, Thing coins, Thing gems, Thing points)
    {
        coins.On = !record.isLoser && !record.isGemWager;
        gems.On = !record.isLoser && record.isGemWager;
        points.On = record.isLoser;
    }

    public void OnFindClick()
    {
        // Until Setup has run there is no match, and the click does nothing.
        if (matchInfo is not { } match) return;
        GUIRoot.Instance.CleanPopupLayer();
        MenuManager.Instance.OpenPVPResult(match);
    }
}
