using ZELK.LiveEvents;

/// <summary>Entering the menus.</summary>
public sealed partial class FlowManager
{
    /// <summary>After a match or a trial the player returns to where he had started it.</summary>
    public void LaunchFrontEnd(bool fromGamePlay) => LaunchFrontEndZELK(fromGamePlay, open =>
    {
        if (fromGamePlay && QZM.PVPUIManager.isPVP) QZM.PVPUIManager.Instance.gotoPVPFromGame();
        else if (fromGamePlay && QZM.DataVaderEdu.isTrial) QZM.DataVaderEdu.Instance.gotoVaderEduMenuFromGame();
        else open();
    });

    public void LaunchFrontEndZELK(bool fromGamePlay, Action<Action> hook)
    {
        State = EState.InFrontEnd;
        mNewFLowStateIsReady = false;
        AudioSlots.Instance.ResetAllSLots();
        Guard("SharksCarouselManager", static () => SharksCarouselManager.Instance?.LoadSharks());
        // An offer that fails must not leave a menu in which "play" does nothing.
        Guard("Menu", () => hook(() => OpenMenu(fromGamePlay)));
        // One press more than the results needed starts no other run.
        if (fromGamePlay) Interface.Calm();
        mNewFLowStateIsReady = true;
    }

    private static void OpenMenu(bool fromGamePlay)
    {
        if (RunCount == 0)
        {
            ShowPurse();
            MenuManager.Instance.OpenMenuFirstRun();
            return;
        }
        var menu = MenuManager.Instance.OpenMainMenu(SharkType.none, false);
        if (!fromGamePlay) return;
        LiveEventsManager.Instance.LogicUpdate();
        // A newcomer shall look around before anybody wants something of him.
        if (RunCount == 1 || menu.SkipPopups()) return;
        if (LiveEventCollectablesManager.Instance.TryDisplayTrophyRoad() || REZManager.Instance.TryDisplayGreenGameJam()) return;
        PopupManager.Instance.OpenUnasked(static () => OfferAfterRun());
    }

    private static void ShowPurse() => CurrencyManager.Instance.OrNone()?.ShowWallet();

    /// <summary>The first that has something to show ends the list.</summary>
    private static bool OfferAfterRun() =>
        DiscoveryPackManager.Instance.TryDislayInterstitial(true, null)
        || AdsFreeOfferPackManager.Instance.TryDislayInterstitial(true, null)
        || NewsPromoManager.Instance.TryDisplayPopup(NewsPromoManager.Zones.gameplay_to_menu,
            ZELKAnalytics.EOfferPromoOrigin.EndGameInterstitial, false, null)
        || NewsInterstitialManager.Instance.TryDisplayPopup(NewsInterstitialManager.Zones.gameplay_to_menu, false)
        || OfferDiscount(ZELKAnalytics.ESharkDiscountPopupPlacement.EndGameInterstitial, ScrollMenuTo)
        || GameInterstitialManager.Instance.GetQueue.TryDisplayNextInterstitial(false, null)
        || GameCrossPromoManager.Instance.TryDisplayCrossPromoReminderPopup()
        || DiscoveryPackManager.Instance.TryDislayInterstitial(false, null)
        || AdsFreeOfferPackManager.Instance.TryDislayInterstitial(false, null)
        || BonusEventManager.Instance.TryDisplayInterstitial(null)
        || OfferRewards();
}
