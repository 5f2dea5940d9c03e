/*
 * Leads a press on the event button to the right window and hangs the event's badge in the menu. A
 * press goes through showTip, which either hands on to OpenEvent or puts up a tip whose accept
 * button opens the event's info instead; OpenEvent then chooses between campaign and contest.
 * ShowLiveEvent is called last in OnSharkChangedZELK, since it reads which button groups are
 * visible to find the badge's place.
 */
using ZELK.LiveEvents;

/// <summary>The badge of the running event.</summary>
public partial class UIMenu_Main
{
    /// <summary>Under the price, unless a discount is already there.</summary>
    private const float BesidePrice = -26;

    public void OnButton_LiveEvents() => OnButton_LiveEventsZELK(showTip);

    /// <summary>
    /// The wrapper gets OpenEvent as a continuation and decides whether it runs; while touch is
    /// blocked, not even the wrapper is called.
    /// </summary>
    private void OnButton_LiveEventsZELK(Action<Action> around) { if (!IsMenuTouchBlocked()) around(OpenEvent); }

    /// <summary>A campaign and the contest of its week share the button: behind the campaign's window comes the contest's.</summary>
    private static void OpenEvent()
    {
        if (LiveEventCollectablesManager.Instance.IsActive())
        {
            LiveEventCollectablesManager.Instance.OpenPopupTrophyRoad(ZELKAnalytics.ETrophyRoadPopupSource.mainMenu, 0);
            // The callback needs the window to be open already. If the current popup is not a
            // Popup_TrophyRoad, nothing is attached and the contest does not follow.
            PopupManager.Instance.GetCurrentPopup<Popup_TrophyRoad>()?.SetOnCloseCallback(static _ => OpenContest());
            Report(ZELKAnalytics.EUIButton.trophyRoad_button);
        }
        else OpenContest();
    }

    private static void OpenContest()
    {
        if (LiveEventsManager.Instance.CurrentLiveEvent is not { } running) return;
        // A score of 0 opens the event's info, 1 or more the leaderboards.
        if (running.ScoreToPost < 1) LiveEventsManager.Instance.OpenLiveEventInfoPopup(true, "MainMenuButton");
        else LiveEventsManager.Instance.OpenLeaderboardsPopup(true, null);
        Report(ZELKAnalytics.EUIButton.liveevents_icon);
    }

    /// <summary>An event may bring an explanation of its own; only one that the game itself knows is shown.</summary>
    private void showTip(Action otherwise)
    {
        var running = LiveEventsManager.Instance.CurrentLiveEvent;
        var tip = running?.GetVariableString("QZM.tip") ?? "";
        // With the variable at "reef", say, the template is "liveEventTip/reef". Without an event,
        // a variable or such a template the press goes on to otherwise.
        if (running == null || tip == "" || Templates.Get("liveEventTip/" + tip) is not { } template) { otherwise(); return; }
        var popup = PopupManager.Instance.showMessage(running.NameKey, "", "FE_EVENT_VIEW_PRIZES", static action =>
        {
            if (action == UIPopup.ECloseAction.AcceptButton)
                LiveEventsManager.Instance.OpenLiveEventInfoPopup(true, "MainMenuButton");
        }, alwaysShowCloseButton: true);
        if (popup.Content is not { } content) return;
        var shown = Templates.Make(template, under: content);
        if (shown.FindBelow("title") is { } title) popup.showBehindTitle(title);
        for (var i = 1; i <= 4; i++) setinfo(shown, running, i);
    }

    private static void setinfo(Thing tip, LiveEvent running, int number)
    {
        var text = running.GetVariableString("QZM.info" + number);
        if (text != "" && tip.FindBelow("info" + number)?.Get<Label>() is { } label) label.Text = text;
    }

    /// <summary>The badge hangs on the button that starts the event's shark.</summary>
    private void ShowLiveEvent(LiveEvent? running)
    {
        // Both start hidden, so a return without a match, or an anchor that HangBadge cannot find,
        // leaves no badge from the shark before.
        Show(m_liveEventButton, false);
        Show(m_liveEventButtonUnevolveSwitch, false);
        if (running == null || running.RequiredShark == SharkType.none) return;
        if (running.RequiredShark == m_currentShark)
        {
            if (IsShown(m_buttonPlayAnchor)) HangBadge(m_buttonPlayAnchor, "LiveEventPlayAnchor", 0);
            else if (IsShown(m_buttonsCostBox)) HangBadgeAtPrice();
            else Show(m_liveEventButton, true);
        }
        else if (running.RequiredShark == m_currentSharkStats.evolvedSharkType)
        {
            if (IsShown(m_buttonEvolveAnchor))
            {
                var hasDiscount = IsShown(m_buttonEvolveAnchor!.FindBelow("Discount"));
                HangBadge(m_buttonEvolveAnchor, "LiveEventEvolveAnchor", hasDiscount ? 0 : BesidePrice);
            }
            else if (IsShown(m_buttonsCostBox)) HangBadgeAtPrice();
            else Show(m_liveEventButtonUnevolveSwitch, true);
        }
        else if (running.RequiredShark == m_currentSharkStats.baseSharkType) Show(m_liveEventButtonUnevolveSwitch, true);
    }

    private void HangBadgeAtPrice()
    {
        // Only the gem button is searched for a discount: with one the badge sits at 0, without
        // one at -26.
        var hasDiscount = m_buttonBuyWithGems.Alive() && IsShown(m_buttonBuyWithGems.Thing.FindBelow("Discount"));
        HangBadge(m_buttonsCostBox, "LiveEventAnchor", hasDiscount ? 0 : BesidePrice);
    }

    private void HangBadge(Thing? group, string anchor, float y)
    {
        if (!m_liveEventButton.Alive() || group.OrNone()?.FindBelow(anchor) is not { } place) return;
        // The edition hides all that the evolve group held, this anchor too.
        place.On = true;
        // One badge object serves all the anchors and keeps its last offset, so y is written on
        // each move, 0 included.
        m_liveEventButton.SetParent(place, keepWorldPose: false);
        m_liveEventButton.On = true;
        if (m_liveEventButton.Get<Area>() is { } area) area.Offset = new Vector2(0, y);
    }
}
