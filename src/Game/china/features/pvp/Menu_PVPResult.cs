/*
 * Shows the outcome of one match and collects what is still owed for it. Setup puts up both sides
 * with the opponent as waiting, fetches the player's points if they are missing, and hands on to
 * checkResult. There a match still waiting stays as it is, one with nothing left to claim goes
 * straight to showResult, and an open claim is noted as pending, saved, sent and, once granted,
 * shown and paid. The pending list in PVPUIManager links these steps across restarts; Pay takes
 * the entry out.
 */
namespace QZM;

/// <summary>How a match ended. A reward that waits is claimed from the server and paid, exactly once.</summary>
public sealed class Menu_PVPResult : MenuPoint
{
    public static readonly Colour ColorDraw = Colour.Hex("AAEEFF"), ColorDefeat = Colour.Hex("C7C7DE"), ColorVictory = Colour.Hex("FFC636");

    [Stored] public ProfileInfo m_ProfileMe = null!, m_ProfileOp = null!;
    [Stored] public SharkLoader sharkMe = null!, sharkOp = null!;
    [Stored] public Thing m_WaitingOp = null!, m_HideRootIfWaitingOp = null!, bgUnderShark = null!;
    [Stored] public Thing m_ResultImageVictory = null!, m_ResultImageDefeat = null!, m_ResultImageDraw = null!;

    /// <summary>They begin as after a victory.</summary>
    [Stored] public Thing m_ResultIconVictory = null!, m_ResultIconDefeat = null!;

    [Stored] public Label m_ScoreMe = null!, m_ScoreOp = null!;
    [Stored] public QZMCurrencyUI qzmCurrencyMe = null!, qzmCurrencyOp = null!;

    private UIUnderShark behindSharks = null!;

    private static QZMPointController Points => QZMManager.Instance.pointController;
    private static PVPUIManager Claims => PVPUIManager.Instance;

    protected override void Wake()
    {
        base.Wake();
        (behindSharks = UIUnderShark.Instance).add(bgUnderShark);
    }

    protected override void Removed() { if (behindSharks.Alive()) behindSharks.delete(bgUnderShark); }

    public void Setup(QZMMatchVO match)
    {
        ShowCard(m_ProfileMe, match.player);
        ShowCard(m_ProfileOp, match.opponent);
        Duellists.ShowLeft(sharkMe, match.player);
        Duellists.ShowRight(sharkOp, match.opponent);
        (m_WaitingOp.On, m_HideRootIfWaitingOp.On) = (true, false);
        if (Points.hasPoint) { checkResult(match); return; }
        BFOAPI.isSpinnerRunning = true;
        Points.requestPoint(isTold =>
        {
            // The spinner is shared by the whole game, so it is stopped before the check for a
            // closed menu; the other order would leave it turning.
            BFOAPI.isSpinnerRunning = false;
            if (!this.Alive()) return;
            if (!isTold) { TellFailure(); return; }
            checkResult(match);
            pointAmount.updateAmount();
        });
    }

    private static void ShowCard(ProfileInfo card, QZMPlayerVO side) =>
        card.set(side.UserName, side.UserIcon, side.UserIconLevel, side.UserPropertyIndex, side.UserPropertyLevel);

    // ---- the claim

    private void checkResult(QZMMatchVO match)
    {
        if (match.status == MatchStatus.waiting) return;
        // A match already marked as claimed still counts as open while it is pending. Without an
        // open claim the figures are shown, but Pay is not reached.
        if (!Claims.hasAwaitReward(match)) { showResult(false, match); return; }
        BFOAPI.isSpinnerRunning = true;
        // Safe before it is sent: if the reply never comes, or the payment cannot be saved, the next start knows that nothing was paid.
        Claims.addPendingMatch(match);
        Deza._PersistenceManager.SaveNow(false, isSafe =>
        {
            if (isSafe) QZMProtocolManager.Instance.claim.request(QZMPVPManager.Instance.UserID, match.matchId, (_, reply) => OnClaimed(match, reply));
            else OnUnsaved();
        });
    }

    private void OnUnsaved()
    {
        BFOAPI.isSpinnerRunning = false;
        if (this.Alive()) TellFailure("FE_CLOUDSAVE_PREEMPT_SAVE_FAILURE_TITLE");
    }

    private void OnClaimed(QZMMatchVO match, ValueMap? reply)
    {
        BFOAPI.isSpinnerRunning = false;
        if (!this.Alive()) return;
        // A claim may have reached the server although its reply or its payment was lost. Asking
        // again then brings the "already withdrawn" error, which counts as granted so that the
        // pending reward can still be paid; other errors do not. Data is needed in either case,
        // since the points are read from it.
        var isGranted = Envelope.Err(reply) is not { } error || error == "reward already withdrawn:" + QZMPVPManager.Instance.UserID;
        if (!isGranted || reply?.GetValueOrDefault("data") == null) { TellFailure(); return; }
        match.hasClaimedReward = true;
        Points.parsePoint(Envelope.Data(reply), "pvppoint");
        pointAmount.updateAmount();
        showResult(true, match);
    }

    private static void TellFailure(string title = TextKey.connectionFailed) => PopupManager.Instance.showMessage(title, TextKey.claimPVPFailed,
        static _ => MenuManager.Instance.OpenPVP(), alwaysShowCloseButton: true);

    private void Pay(QZMMatchVO match, int amount, int points)
    {
        const ZELKAnalytics.CURRENCY_SOURCES source = ZELKAnalytics.CURRENCY_SOURCES.PVP;
        // The old mark holds back the money alone; the claim is still closed and the points still
        // go to tracking. The points themselves came in with the server's reply, in OnClaimed.
        if (!PVPUIManager.hasClaimedGemAndCoinOnVersion660(match.matchId))
        {
            Payout.Money(match.isPlayerCostGem, amount, source, shown: SharkStats.EAddCurrencyMode.None);
            qzmCurrencyMe.showEffect();
        }
        // Removed after the money is added and before the save, so that one save holds both the
        // fuller purse and the closed claim.
        Claims.removePendingMatch(match);
        BFOAPI.savePlayerData();
        QZMTracking.Instance.earnPoint(points);
    }

    // ---- the outcome

    private void showResult(bool isClaiming, QZMMatchVO match)
    {
        (m_WaitingOp.On, m_HideRootIfWaitingOp.On) = (false, true);
        (m_ScoreMe.Text, m_ScoreOp.Text) = (Amounts.Of(match.player.score), Amounts.Of(match.opponent.score));
        ShowOutcome(match.isWinner);
        // With isWinner 1 the player gets the reward and the opponent 0; with 0 both get their own
        // price back and no points; with -1 the player's amount is 0, yet an open claim still runs
        // through Pay to be closed.
        PVPUIManager.rewardQuantities(match, out var mine, out var theirs);
        PVPUIManager.rewardPoint(match, out var myPoints, out var theirPoints);
        qzmCurrencyOp.showQuantities(theirs, match.isOpponentCostGem, isClaiming, theirPoints);
        qzmCurrencyMe.showQuantities(mine, match.isPlayerCostGem, isClaiming, myPoints);
        if (isClaiming) Pay(match, mine, myPoints);
    }

    private void ShowOutcome(int outcome)
    {
        static Colour ColourOf(int result) => result > 0 ? ColorVictory : result < 0 ? ColorDefeat : ColorDraw;
        (m_ScoreMe.Colour, m_ScoreOp.Colour) = (ColourOf(outcome), ColourOf(-outcome));
        m_ResultImageVictory.On = outcome > 0;
        m_ResultImageDraw.On = outcome == 0;
        m_ResultImageDefeat.On = outcome < 0;
        m_ResultIconVictory.On = m_ResultIconDefeat.On = outcome != 0;
        // The layout suits a victory, so a defeat swaps the two icons. The swap starts from where
        // they stand: a second call after a defeat would put them back, so one call per menu is
        // assumed.
        if (outcome >= 0) return;
        (m_ResultIconVictory.LocalPosition, m_ResultIconDefeat.LocalPosition) = (m_ResultIconDefeat.LocalPosition, m_ResultIconVictory.LocalPosition);
    }

    public void OnGetPointClick() => OnBackButtonClicked();
    public void OnClickMatchAgain() => OnBackButtonClicked();
    public override void OnBackButtonClicked() { if (!IsMenuTouchBlocked()) MenuManager.Instance.OpenPVP(); }
}
