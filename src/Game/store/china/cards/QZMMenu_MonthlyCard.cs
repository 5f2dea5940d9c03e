/*
 * Brings both cards into line with the server and the store before the player can buy or claim.
 * FirstFrame draws the cards with their buttons hidden and starts PrepareDataThenShow, which
 * refreshes the cards, lets the store consolidate its purchases, pays owed claims, sends
 * unrecorded payments through RecordPayments and then sets the cards up again. If the server or
 * the store fails on the way, the content is switched off and a message leads back to the main
 * menu.
 */
using ZELK.IAP;
using static QZM.QZMPopupMessage;

namespace QZM;

/// <summary>The week card and the month card. They have buttons only when server and store agree on what the player has.</summary>
public sealed class QZMMenu_MonthlyCard : Menu
{
    private const int weeklyCoinsDailyAmout = 1500, weeklyGemsDailyAmout = 15, weeklySalePercent = 1438;
    private const int monthlyCoinsDailyAmout = 1800, monthlyGemsDailyAmout = 16, monthlySalePercent = 1867;

    [Stored] public CardUI weekly = null!, monthly = null!;
    [Stored] public Thing contentObj = null!;

    /// <summary>
    /// RecordPayments reports failure here, since an iterator cannot have ref or out parameters;
    /// PrepareDataThenShow reads it after each card.
    /// </summary>
    private bool isUnreachable;

    private static CardManager Cards => CardManager.Instance;

    protected override void FirstFrame()
    {
        SetUpCards();
        weekly.HideButtons();
        monthly.HideButtons();
        contentObj.On = true;
        StartRoutine(PrepareDataThenShow());
    }

    public IEnumerator PrepareDataThenShow()
    {
        BFOAPI.isSpinnerRunning = true;
        yield return Cards.Refresh();
        if (Cards.isFail) { yield return TellUnreachable(); yield break; }
        IAPResult? store = null;
        // The answer comes through a callback, so the loop below waits frame by frame until store
        // is set.
        PopupManager.Instance.ConsolidateIAPsWithPopup(result => store = result);
        while (store == null) yield return null;
        if (!store.IsSuccess) { TellStoreFailed(store); yield break; }
        // Before any new card: that would hide what the days left tell.
        weekly.PayOwedClaim();
        monthly.PayOwedClaim();
        yield return RecordPayments(weekly);
        if (!isUnreachable) yield return RecordPayments(monthly);
        if (isUnreachable) { yield return TellUnreachable(); yield break; }
        // The refreshes and the payments may have changed the cards since FirstFrame drew them.
        SetUpCards();
        BFOAPI.isSpinnerRunning = false;
        Button[] buttons = [weekly.btnClaim, monthly.btnClaim, weekly.pass, monthly.pass];
        // The order of the array is the order of preference: claims before purchases, and the back
        // button if none can be used.
        ButtonSelectedForJoystick = Array.Find(buttons, static button => button.CanUse)?.Thing ?? Thing.FindBelow("ButtonBack");
    }

    private void SetUpCards()
    {
        weekly.setup(weeklyCoinsDailyAmout, weeklyGemsDailyAmout, weeklySalePercent, Cards.cardWeekly);
        monthly.setup(monthlyCoinsDailyAmout, monthlyGemsDailyAmout, monthlySalePercent, Cards.cardMonthly);
    }

    /// <summary>A card may be paid and not held: the game ended, the order came late, or the player gave up.</summary>
    private IEnumerator RecordPayments(CardUI view)
    {
        var (card, hasChanged) = (view.card, false);
        foreach (var payment in card.Unrecorded(view.productID))
        {
            // Reset for each payment, or the wait below would end at once on the answer to the one
            // before.
            bool? isRecorded = null;
            card.requestBuy(payment, isTaken => isRecorded = isTaken);
            while (isRecorded == null) yield return null;
            hasChanged |= isRecorded.Value;
            // One that the server refuses must not lock the player out for ever.
            if (isUnreachable = card.WasBuyUnanswered) yield break;
        }
        // Without a payment taken, the data from the first refresh still holds. One taken among
        // several is enough, as |= keeps true.
        if (!hasChanged) yield break;
        yield return Cards.Refresh();
        isUnreachable = Cards.isFail;
    }

    private IEnumerator TellUnreachable()
    {
        BFOAPI.isSpinnerRunning = contentObj.On = false;
        yield return QZMTipReward.WaitUntilRead();
        show(TextKey.noNetPrevilegeCard, TextKey.busyPrevilegeCard, ContentIconType.Insular, TextKey.confirm, TitleIconType.Warning, false, Leave)
            .ClosesByBack();
    }

    private void TellStoreFailed(IAPResult result)
    {
        BFOAPI.isSpinnerRunning = contentObj.On = false;
        var popup = PopupManager.Instance.showMessage("FE_POPUP_STORE_FAILED", "", TextKey.confirm, Leave, false);
        popup.SetMessage(result.GetLocalizedErrorMessage());
        popup.ClosesByBack();
    }

    /// <summary>
    /// Ignores how the popup was closed, so every way out of a failure message ends in the main
    /// menu.
    /// </summary>
    private static void Leave(UIPopup.ECloseAction action) => MenuManager.Instance.backMain(SharkType.none, false);

    public void OnBuyWeeklyButtonClick() { if (!IsMenuTouchBlocked()) weekly.buy(); }
    public void OnBuyMonthlyButtonClick() { if (!IsMenuTouchBlocked()) monthly.buy(); }
    public void OnWeeklyClaimButtonClick() { if (!IsMenuTouchBlocked()) weekly.claimReward(); }
    public void OnMonthlyClaimButtonClick() { if (!IsMenuTouchBlocked()) monthly.claimReward(); }

    public override void OnBackButtonClicked() { if (!IsMenuTouchBlocked()) MenuManager.Instance.backMain(SharkType.none, false); }
}
