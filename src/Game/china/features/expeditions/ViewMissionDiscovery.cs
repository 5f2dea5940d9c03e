/*
 * Draws one expedition and handles the presses on its buttons. setUp binds the card to its data
 * and must run first; after that, refresh is given the time and the kind of free seat and picks
 * the face through showClaim or showMain. Both of these return early while their face is already
 * up, so a face is built once and refreshMain has to take the main one down before it can be
 * rebuilt. Sending a shark goes through selectShark, or through a video and AfterVideo, and claim
 * hands the reward to the model and refreshes the whole menu.
 */
using Seat = QZM.DiscoveryMissonData.SeatType;

namespace QZM;

/// <summary>One expedition as a card with three faces: locked, ready or under way, and back with its reward.</summary>
public sealed class ViewMissionDiscovery : Component
{
    private const string Tracked = "exploring";

    [Stored] public UILocalizePro title = null!, disableLabel = null!;
    [Stored] public Thing rootReward = null!, rootLock = null!, rootMain = null!, btnSelect = null!, btnSelectAd = null!;
    [Stored] public Thing btnClaim = null!;
    [Stored] public Label coins = null!, gems = null!, unlockTip = null!;
    [Stored] public Label infoBase = null!, infoSpecial = null!, infoCoins = null!;
    [Stored] public Label rewardCoins = null!, rewardGems = null!, rewardNoSpecial = null!;

    /// <summary>The mark on whichever of the two texts leads to the long story.</summary>
    [Stored] public Area infoTip = null!;
    [Stored] public Image sharkImage = null!, placeImage = null!;

    /// <summary>Says why the picture shows another shark than the one that the card names first.</summary>
    [Stored] public Thing best = null!;
    [Stored] public ProgressBar progress = null!;

    /// <summary>Views of the places, by the expeditions' ids from 1.</summary>
    [Stored] public Sprite[] places = [];

    private MenuMissionDiscovery menu = null!;
    private bool wasLocked;

    public MissionData mission { get; private set; } = null!;

    /// <summary>What there is to do with it at the moment, if anything.</summary>
    public Thing? MainButton => Array.Find([btnClaim, btnSelect, btnSelectAd], static button => button.IsActive);

    private static BFOMissionDiscovery Model => QZMManager.Instance.missionDiscovery;

    /// <summary>
    /// The lock follows the shark named by unlockCondition: while that one cannot be played,
    /// neither can the expedition.
    /// </summary>
    public bool isLocked => BFOMissionDiscovery.SharkNamed(mission.unlockCondition).progress.playLocked;

    private static string WithShark(string key, string shark) =>
        string.Format(Localization.Get(key), BFOMissionDiscovery.SharkNamed(shark).LocalisedShortName);

    public void setUp(MissionData data, MenuMissionDiscovery menuDiscovery)
    {
        (mission, menu) = (data, menuDiscovery);
        title.SetKey(mission.titleKey);
        // Id 1 takes index 0, and larger ids wrap around: with 4 places, id 5 shows index 0 again.
        // The array must not be empty.
        placeImage.Sprite = places[(uint)(mission.id - 1) % places.Length];
        rootReward.On = rootMain.On = false;
        // The lock is read once and kept. A shark that is unlocked later changes this card only at
        // the next setUp, because refresh returns while wasLocked is set.
        rootLock.On = wasLocked = isLocked;
        sharkImage.Thing.On = progress.Thing.On = !wasLocked;
        coins.Text = infoCoins.Text = mission.baseRewardFormatRange;
        gems.Text = mission.specialRewardFormatRange ?? "";
        // An expedition without a special reward has an empty text here, and the whole box around
        // the gems goes with it.
        gems.Thing.Parent!.On = gems.Text != "";
        unlockTip.Text = WithShark(TextKey.unlockTip, mission.unlockCondition);
        (progress.formater, progress.Total) = (progressFormater, mission.totalSeconds);
    }

    public void refresh(DateTime now, Seat seatType)
    {
        if (wasLocked) return;
        // Completion is tested before the bar is moved, so a finished expedition goes straight to
        // its reward and never shows a time left below zero.
        if (mission.hasExplorer && mission.hasCompleted(now)) { showClaim(); return; }
        // Only whole seconds count, and a start that lies ahead of the clock reads as 0. After 90
        // of 3600 seconds the bar stands at 90 and its text gives the remaining 3510.
        if (mission.hasExplorer) progress.Progress = MathF.Max(0, (int)mission.duration(now).TotalSeconds);
        showMain(seatType);
    }

    /// <summary>
    /// Turning rootMain off also reopens the guard in showMain, so the next call builds the face
    /// anew.
    /// </summary>
    public void refreshMain() => rootMain.On = disableLabel.Thing.Parent!.On = btnSelect.On = btnSelectAd.On = false;

    public void showMain(Seat seatType)
    {
        // A change of seat or explorer is not seen while this face is up; call refreshMain first
        // to have it drawn.
        if (rootMain.On) return;
        refreshMain();
        (rootMain.On, rootReward.On) = (true, false);
        ShowShark();
        ShowConditions();
        if (mission.hasExplorer) { showDisableLabel(TextKey.discovering); return; }
        // At 0 the formatter shows the full length of the trip, without the words for a shark that
        // is on its way.
        progress.Progress = 0;
        // The first case that fits wins: no sends left, then a seat that costs nothing more, then
        // one that costs a video. With the noAd feature active, an unpaid ad seat falls through to
        // the full queue.
        if (mission.isMax) showDisableLabel(TextKey.discoveryNoSeat);
        else if (seatType == Seat.common || seatType == Seat.ad && Model.isSeatPaid) btnSelect.On = true;
        else if (seatType == Seat.ad && !ChannelFeatureManager.isActive(ChannelFeature.noAd)) btnSelectAd.On = true;
        else showDisableLabel(TextKey.discoveryQueueFull);
    }

    private void ShowShark() => sharkImage.Sprite = Atlas.GetSharkMuseum(BFOMissionDiscovery.SharkNamed(mission.conditionShow).sharkType);

    private void ShowConditions()
    {
        var hasSpecial = mission.specialCondition != "";
        infoBase.Text = WithShark(mission.descriptionKey, mission.baseCondition);
        // The button around the base text works only when there is no special condition; otherwise
        // the special text takes over, and infoTip moves to its row below.
        infoBase.Thing.Parent!.Get<Button>()!.IsInteractable = !hasSpecial;
        infoSpecial.Thing.Parent!.On = hasSpecial;
        // The picture needs explaining only as long as a shark can still be chosen, so the note
        // goes once one is sent.
        best.On = hasSpecial && !mission.hasExplorer;
        best.GetBelow<UILocalizePro>(withInactive: true)!.SetKey(
            BFOMissionDiscovery.SharkNamed(mission.specialCondition).progress.playLocked ? "QZM_DISCMISSIONS_NOT_OWNED" : "QZM_DISCMISSIONS_BEST");
        infoTip.setPos(y: (hasSpecial ? infoSpecial : infoBase).Thing.Parent!.Get<Area>()!.Offset.Y);
        if (!hasSpecial) return;
        // Before the start the text names the wanted shark; afterwards it tells whether the one
        // that was sent matches.
        infoSpecial.Text = WithShark(!mission.hasExplorer ? TextKey.discoverySpecial
            : mission.matchSpecialCondition ? TextKey.discoverySpecialMatch : TextKey.discoverySpecialUnmatch, mission.specialCondition);
    }

    public void showDisableLabel(string textKey)
    {
        disableLabel.Thing.Parent!.On = true;
        disableLabel.SetKey(textKey);
    }

    public void showClaim()
    {
        if (rootReward.On) return;
        (rootReward.On, rootMain.On) = (true, false);
        ShowShark();
        // Setting the bar to the very value that setUp gave as its total makes the formatter's
        // equality test hold, which brings up the text for a completed trip.
        progress.Progress = mission.totalSeconds;
        rewardCoins.Text = Amounts.Of(mission.rewardBase.amount);
        var special = mission.rewardSpecial;
        // Gems and the note about missing them exclude each other, and both stay hidden when the
        // expedition has no special reward.
        rewardGems.Thing.Parent!.On = special != null && mission.matchSpecialCondition;
        rewardNoSpecial.Thing.On = special != null && !mission.matchSpecialCondition;
        if (special != null) rewardGems.Text = Amounts.Of(special.amount);
    }

    public string progressFormater(float progress, float total)
    {
        if (progress == total) return Localization.Get(TextKey.discoveryComplete);
        var left = QZMTool.formatTimeSpan(TimeSpan.FromSeconds(total - progress));
        return mission.hasExplorer ? string.Format(Localization.Get(TextKey.xBack), left) : left;
    }

    // ---- its buttons

    public void claim()
    {
        if (menu.IsMenuTouchBlocked()) return;
        menu.latest = mission;
        Model.claim(mission);
        menu.refreshAll();
    }

    public void selectShark()
    {
        if (!menu.IsMenuTouchBlocked()) MenuManager.Instance.openSelectExplorer(mission, Model.hasSeatType == Seat.ad);
    }

    public void selectSharkAd()
    {
        if (menu.IsMenuTouchBlocked()) return;
        // Asked before the video, so that nobody watches one while both named sharks are busy. One
        // free shark is enough.
        if (!BFOMissionDiscovery.IsFree(mission.baseCondition) && !BFOMissionDiscovery.IsFree(mission.specialCondition))
        {
            BFOAPI.showNotification(WithShark("QZM_DISCMISSIONS_BUSY", mission.baseCondition));
            return;
        }
        BFOAPI.isSpinnerRunning = true;
        VideoAdsManager.Instance.ShowAd(AdLocationName.v4vcCoins, AfterVideo, false, Tracked, Tracked);
    }

    private void AfterVideo(ZELK.Ads.AdResult result)
    {
        // Comes before the result is examined, because an aborted video has to release the spinner
        // too.
        BFOAPI.isSpinnerRunning = false;
        if (!VideoAdsManager.IsWatched(result)) return;
        // The paid seat is saved before the choice opens. A player who leaves without choosing
        // finds btnSelect on the card, not a second video.
        Model.isSeatPaid = true;
        BFOAPI.savePlayerData();
        MenuManager.Instance.openSelectExplorer(mission, true);
    }

    public void showRewardInfo()
    {
        if (menu.IsMenuTouchBlocked()) return;
        PopupManager.Instance.showMessage(TextKey.discoveryTip, mission.hintKey, "WX_CONFIRM", null, false).ClosesByBack();
    }
}
