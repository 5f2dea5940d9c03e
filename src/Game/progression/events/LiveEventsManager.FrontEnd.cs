/*
 * Opens the info and leaderboard popups for the current event, finds the shop pack that a running
 * event sells, and holds back a run when the event wants an accessory. Both popups first go
 * through ShownOrOfferUpdate, which yields no event and shows an update message when the bundle
 * version is too low. The leaderboard appears at once with a spinner, and ShowBoard completes it
 * when the entries arrive. The pack methods all start from liveEventModelWithIAP.
 */
using QZM;

namespace ZELK.LiveEvents;

/// <summary>The windows of the shown event, and what it asks of the shop and of the play button.</summary>
public sealed partial class LiveEventsManager
{
    private const string PackKey = "QZM.iap";

    private static PopupManager Popups => PopupManager.Instance;

    /// <summary>
    /// A null event fails the pattern, so true also promises a non-null argument.
    /// </summary>
    public bool ShouldShowLiveEventButton([NotNullWhen(true)] LiveEvent? liveEvent) =>
        liveEvent is { DisableClientUpdateButton: false, MeetsMinimumDeviceTypeRequirement: true, Ended: false };

    public bool ShouldDisplayLiveEventPrizesPopup(LiveEvent liveEvent) => liveEvent is { MeetsDisplayRequirements: true, ViewedPrizes: false };

    public void OpenLiveEventInfoPopup(bool showLeaderboardButton, string source_forMetrics)
    {
        if (ShownOrOfferUpdate() is not { } shown) return;
        Popups.OpenPopup<Popup_LiveEventInfo>(PopupManager.EPopupType.LiveEventInfo).ShowLeaderboardButton = showLeaderboardButton;
        ZELKAnalytics.ReportViewedLiveEventInfo(shown.EventId, source_forMetrics);
    }

    public void OpenLeaderboardsPopup(bool showLiveEventInfoButton, Action? callBack)
    {
        if (ShownOrOfferUpdate() is not { } shown) return;
        var popup = Popups.GetPopup<Popup_LiveEventLeaderboard>(PopupManager.EPopupType.LiveEventLeaderboard);
        popup.m_titleTextID = shown.GetLocalisedLeaderboardTitle();
        popup.SetTitle(popup.m_titleTextID);
        popup.SetPopupSpinner(true);
        popup.ShowPopup(_ => callBack?.Invoke());
        popup.ShowViewPrizesButton = false;
        // Comes after the popup's other steps because cached entries call back before this method
        // returns: a spinner or hidden button set later would undo what ShowBoard sets.
        RequestLeaderboardEntries(shown, (success, entries) => ShowBoard(popup, shown, success ? entries : null, showLiveEventInfoButton));
        ZELKAnalytics.ReportViewedLiveEventLeaderboard(shown.EventId);
    }

    private static void ShowBoard(Popup_LiveEventLeaderboard popup, LiveEvent shown, Leaderboard.Entry[]? entries, bool leadsToPrizes)
    {
        // The player may close the popup before the answer arrives, and then neither the board nor
        // the error should appear.
        if (!popup.Alive() || popup.State is UIPopup.EState.Closing or UIPopup.EState.Over) return;
        if (entries == null)
        {
            // Without entries there is nothing to put in place of the spinner, so a message takes
            // over from the whole popup.
            popup.CloseNow(UIPopup.ECloseAction.PopupXButton);
            Popups.OpenShowMessage(shown.GetLocalisedLeaderboardTitle(), Localization.Get("FB_GET_LEADERBOARDS_ERROR"), null);
            return;
        }
        popup.SetPopupSpinner(false);
        popup.Setup(shown.Ended, entries);
        popup.ShowViewPrizesButton = leadsToPrizes;
    }

    private LiveEvent? ShownOrOfferUpdate()
    {
        // Having no event at all also passes this test and returns null, so the update popup
        // appears only for an event that exists and fails the version requirement.
        if (CurrentLiveEvent is not { MeetsMinimumBundleVersionRequirement: false }) return CurrentLiveEvent;
        ShowDontMeetsRequirementsPopup();
        return null;
    }

    public void ShowDontMeetsRequirementsPopup() => Popups.showMessage("FE_CLOUDSAVE_UPGRADE_THIS_DEVICE_TITLE", "FE_EVENT_UPDATE_DESC",
        "FE_CLOUDSAVE_UPGRADE_THIS_DEVICE_OK", "MSG_CONGRATZ_NO", static action =>
        {
            if (action == UIPopup.ECloseAction.AcceptButton) Deza.OpenStoreToInstallBFO();
        }, alwaysShowCloseButton: false);

    // ---- the pack that an event sells

    /// <summary>The shown event, when it can be played now.</summary>
    public LiveEvent? getActiveCurrentEvent() =>
        CurrentLiveEvent is { Ended: false, MeetsMinimumBundleVersionRequirement: true, MeetsMinimumDeviceTypeRequirement: true } shown ? shown : null;

    /// <summary>
    /// The playable current event comes first, whether or not it has a pack. Only when there is
    /// none does the search take the config event with the key that began last.
    /// </summary>
    public LiveEvent? liveEventModelWithIAP => getActiveCurrentEvent() ?? m_configEvents.Find(static running => running.HasVariable(PackKey));

    /// <summary>
    /// An empty name, or a product that is not a PackLocalStoreProduct, gives null.
    /// </summary>
    public PackLocalStoreProduct? needPurchasePackViaLiveEventConfig() => liveEventModelWithIAP?.GetVariableString(PackKey) is { Length: > 0 } name
        ? IAP.InAppPurchase.Instance.getByAnalyticsName(name) as PackLocalStoreProduct : null;

    /// <summary>Until when, on the player's clock, an event sells this pack; the first of all dates when none does.</summary>
    public DateTime clientTimeEndDateTime(string? analyticsName) =>
        !string.IsNullOrEmpty(analyticsName) && liveEventModelWithIAP is { } selling && selling.GetVariableString(PackKey) == analyticsName
            ? ServerTimeToClientTime(selling.EndDate) : DateTime.MinValue;

    /// <summary>The shark that is to swim may have to wear something first; then the player is asked, and this is true.</summary>
    public bool checkBeforeGameStart(SharkType swimmer, Action<string> gotoEquip, Action startGame)
    {
        // A special shark wears nothing: whatever the player bought for it would be in vain.
        if (SharkStats.IsNoveltyShark(swimmer) || getActiveCurrentEvent() is not { HasAccessoryRequirement: true } shown
            || shown.IsRequiredAccessoryWornBy(swimmer)) return false;
        var text = string.Format(Localization.Get(TextKey.liveEventTip), shown.NameKey, shown.GetLocalisedRequiredAccessory());
        // Accepting leads to the equipment and cancelling starts the run; any other way of closing
        // does neither.
        Popups.showMessage(TextKey.tip, text, TextKey.gotoEquip, TextKey.startDirectly, action =>
        {
            if (action == UIPopup.ECloseAction.AcceptButton) gotoEquip(shown.RequiredAccessory);
            else if (action == UIPopup.ECloseAction.CancelButton) startGame();
        }, alwaysShowCloseButton: true);
        return true;
    }
}
