/*
 * Plays a video for the player and multiplies the coins of the run if it succeeds. OnButton_PlayAd
 * puts up the spinner and AfterVideo takes it down whatever the result. On success the total and
 * the purse change first; MultiplyCoinsAfterAd then only counts the label up, so a skip that stops
 * it loses no coins.
 */
using Outcome = ZELKAnalytics.EMultiplyEarnedCoinsResult;
using Result = ZELK.Ads.AdResultType;

/// <summary>A video can multiply the coins. This edition never offers one.</summary>
public partial class Popup_ResultsScreen
{
    public void OnButton_PlayAd()
    {
        if (Deza.ShouldIgnoreButtonClick()) return;
        GUIRoot.Instance.SetSpinner(true);
        VideoAdsManager.Instance.ShowAd(AdLocationName.Duduvirada, AfterVideo);
    }

    private void AfterVideo(ZELK.Ads.AdResult result)
    {
        GUIRoot.Instance.SetSpinner(false);
        if (result.Type == Result.Success)
        {
            MultiplyCoinsResult = Outcome.VideoAdShown;
            var before = m_totalCoinsCollected;
            m_totalCoinsCollected *= GameProgress.BizLogic.mEndGameVideoAdMultiplier;
            // Only the difference is paid, as the first part is in the purse already: 1000 coins
            // at a multiplier of 2 bring 1000 more.
            Payout.Money(false, m_totalCoinsCollected - before, shown: SharkStats.EAddCurrencyMode.None);
            ShowVideoOffer(false);
            m_multiplyCoroutine = StartRoutine(MultiplyCoinsAfterAd(before));
            Deza.SaveGame();
            return;
        }
        MultiplyCoinsResult = result.Type == Result.Cancelled ? Outcome.VideoAdIgnored : Outcome.VideoAdFailedToPlay;
        if (result.Type == Result.Cancelled) return;
        if (m_sharkProgress.Alive()) m_sharkProgress.ShowShark(false);
        // The popup may be gone when the message closes, so it is checked again.
        PopupManager.Instance.OpenShowMessage_PlayVideoAdFailed(() => { if (m_sharkProgress.Alive()) m_sharkProgress.ShowShark(true); });
    }

    public IEnumerator MultiplyCoinsAfterAd(int before)
    {
        yield return CountCoins(before, m_totalCoinsCollected);
        m_multiplyCoroutine = null;
    }
}
