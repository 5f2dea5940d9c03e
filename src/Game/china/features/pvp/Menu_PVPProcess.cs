/*
 * Runs the search for a duel. Setup fills in the stakes and the player's own side, starts the
 * countdown and sends the request through QZMPVPMatching, which answers by OnMatched or OnFailed.
 * A match takes the fee, saves, marks the coming run as a duel and, after a short show of both
 * sharks, opens the equipment screen; a failure leads back to the duel menu. The end of the
 * countdown asks for a cancel and leaves the screen as it is.
 */
using static QZM.QZMPopupMessage;
using static QZM.QZMSharkCameraManager;

namespace QZM;

/// <summary>Looks for an opponent, and takes the fee when there is one. Only the server or the countdown ends the search.</summary>
public sealed class Menu_PVPProcess : UIMenu
{
    public const int MATCHING_TIMEOUT = 30;

    private const float SecondsFacing = 3, SecondsOfClash = 0.5f, ClashFrom = 500;

    [Stored] public QZMCountdownRealtime countdownRealtime = null!;
    [Stored] public ProfileInfo profileMe = null!, profileOp = null!;
    [Stored] public SharkLoader sharkMe = null!, sharkOp = null!;

    /// <summary>The search, and what lies behind both sharks after it.</summary>
    [Stored] public Thing m_pvpCenter = null!, m_matchComplete = null!;

    [Stored] public Thing m_imageGemsIcon = null!, m_imageCoinsIcon = null!;
    [Stored] public Label m_textRewardAmount = null!, m_textPointRewardAmount = null!;
    [Stored] public Image m_ImageVSLeftBlue = null!, m_ImageVSRightRed = null!;

    private UIUnderShark behindSharks = null!;

    private static QZMPVPManager Duels => QZMPVPManager.Instance;

    protected override void Wake()
    {
        countdownRealtime.CountdownComplete += onCountdownCompleted;
        (behindSharks = UIUnderShark.Instance).add(m_matchComplete);
        CurrencyManager.Instance.OrNone()?.HideUICurrency();
    }

    protected override void Removed()
    {
        countdownRealtime.CountdownComplete -= onCountdownCompleted;
        // Wake lent m_matchComplete to the shared layer under the sharks, so it is taken back
        // here; the layer itself may already be gone when a scene is torn down.
        if (behindSharks.Alive()) behindSharks.delete(m_matchComplete);
    }

    public void Setup(bool isGems, QZMPvpSharkConfig pvpSharkConfig)
    {
        m_pvpCenter.On = true;
        m_matchComplete.On = false;
        m_imageGemsIcon.On = isGems;
        m_imageCoinsIcon.On = !isGems;
        m_textRewardAmount.Text = Amounts.Of(pvpSharkConfig.Reward(isGems));
        m_textPointRewardAmount.Text = Amounts.Of(pvpSharkConfig.Points(isGems));
        var me = Duels.playerVo!;
        // After name and icon come icon level, property index and property level, as ShowCard in
        // Menu_PVPResult passes them; here they are fixed, whatever the profile holds.
        profileMe.set(me.UserName, me.UserIcon, -1, 0, -1);
        profileOp.reset();
        Duellists.ShowOwn(sharkMe, me.sharkType);
        countdownRealtime.setCountdownTime(MATCHING_TIMEOUT);
        Search(isGems, pvpSharkConfig);
    }

    private void Search(bool isGems, QZMPvpSharkConfig wager)
    {
        var heads = QZMSharkCameraManager.Instance;
        var property = heads.userPropertyIndex;
        // A property index below 1 sends -1 as its level; otherwise the level sent is one lower
        // than the highest: index 2 with highest level 3 sends 2.
        Get<QZMPVPMatching>()!.startMatchingRequest(isGems, wager.sharkClass, wager.sharkType, OnMatched, OnFailed,
            heads.HighestLevel((AllHeadNameCate)heads.userIconIndex), property,
            property < 1 ? -1 : heads.HighestLevel((AllHeadNameCate)property) - 1);
    }

    private void onCountdownCompleted() => Get<QZMPVPMatching>()?.cancelMatching();

    private void MatchComplete() => (m_pvpCenter.On, m_matchComplete.On) = (false, true);

    private void OnMatched(QZMPlayerVO player, QZMPlayerVO opponent)
    {
        MatchComplete();
        // Taken before the save that follows, so the saved purse is already without the fee.
        TakeFee(Duels.currentMatchVo!);
        Deza.SaveGame(false);
        PVPUIManager.isPVP = true;
        profileOp.set(opponent.UserName, opponent.UserIcon, -1, 0, -1);
        Duellists.ShowRight(sharkOp, opponent);
        PlayVSAnimation();
        StartRoutine(Wait3SecAfterMatchSucess(() => MenuManager.Instance.openPVPEquip(player.sharkType)));
        QZMTracking.Instance.pvpMatchMakingSuccess();
    }

    private static void TakeFee(QZMMatchVO match)
    {
        const ZELKAnalytics.CURRENCY_SOURCES source = ZELKAnalytics.CURRENCY_SOURCES.PVP;
        // Currency and shark come from the match, not from Setup. A shark without a config has
        // price 0, so nothing is deducted.
        var shark = match.player.sharkType;
        if (match.isPlayerCostGem) Currency.addGems(-PVPUIManager.priceGems(shark), source, SharkStats.EAddCurrencyMode.Animated);
        else Currency.addCoins(-PVPUIManager.priceCoins(shark), source, SharkStats.EAddCurrencyMode.Animated);
    }

    private void PlayVSAnimation()
    {
        Clash(m_ImageVSLeftBlue.Thing, -ClashFrom);
        Clash(m_ImageVSRightRed.Thing, ClashFrom);
    }

    /// <summary>
    /// Both positions are read before the tween begins, so a half ends where the layout put it: one
    /// resting at x = 100 with from = -500 starts at -400.
    /// </summary>
    private static void Clash(Thing half, float from) => Tween.Begin(half, half.LocalPosition + new Vector3(from, 0, 0), half.LocalPosition,
        SecondsOfClash, Tween.TweenType.LocalPosition, Tween.TweenEffect.Accelerate);

    private static IEnumerator Wait3SecAfterMatchSucess(Action action)
    {
        yield return Wait.Seconds(SecondsFacing);
        action();
    }

    private void OnFailed()
    {
        MatchComplete();
        show(TextKey.matchFailTitle, TextKey.matchFailMessage, ContentIconType.Insular, TextKey.retryLater, TitleIconType.Warning,
            alwaysShowCloseButton: false, static _ => MenuManager.Instance.OpenPVP()).ClosesByBack();
    }
}
