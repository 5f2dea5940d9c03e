/*
 * Shows the expeditions' button on the main menu with its lock, its greyed look and its badge.
 * createOn builds it from a prefab unless the model is disabled, Wake fills in the lock text and
 * finds the children, and Frame copies the model's state into the view. A press on clicked either
 * names the shark that is needed or opens the expeditions.
 */
namespace QZM;

/// <summary>Leads from the main menu to the expeditions.</summary>
public sealed class MissionDiscoveryEnter : ButtonOnMenu
{
    private const float intervalTime = 2, LockedBrightness = -0.2f;

    [Stored] public Thing lockGO = null!;

    private UIColorFX buttonFX = null!;
    private Thing tip = null!;
    /// <summary>
    /// Minus infinity lets the first Frame pass the interval test, whatever the clock says.
    /// </summary>
    private double lastTickTime = double.NegativeInfinity;
    private bool knewTime;

    private static BFOMissionDiscovery Model => QZMManager.Instance.missionDiscovery;

    public static MissionDiscoveryEnter? createOn(Thing parent, UIMenu menu) =>
        Model.isDisable ? null : doCreateOn<MissionDiscoveryEnter>(parent, menu, "prefabs/missionDiscoveryEnter");

    protected override void Wake()
    {
        var least = BFOMissionDiscovery.SharkNamed(Model.minSharkType.ToString()).LocalisedShortName;
        lockGO.GetBelow<Label>(withInactive: true)!.Text = string.Format(Localization.Get(TextKey.discoveryLockTip), least);
        buttonFX = Thing.GetBelow<UIColorFX>(withInactive: true)!;
        tip = Thing.GetBelow<NotificationGlobe>(withInactive: true)!.Thing;
    }

    protected override void Frame()
    {
        // With the server's clock, or with the shark that it takes, the button leads there at once, and the badge must not come later.
        var (knowsTime, unlocked) = (ServerTimeManager.Instance.isReady, Model.isUnlocked);
        // Refreshes once the two seconds are over, or at once when the clock's readiness has
        // changed or the lock on screen contradicts the model.
        if (Clock.RealNow - lastTickTime <= intervalTime && knowsTime == knewTime && unlocked == !lockGO.On) return;
        (lastTickTime, knewTime) = (Clock.RealNow, knowsTime);
        lockGO.On = !unlocked;
        tip.On = unlocked && Model.isTip;
        (buttonFX.saturation, buttonFX.brightness) = unlocked ? (0, 0) : (-1, LockedBrightness);
    }

    public void clicked()
    {
        if (isMenuTouchBlocked()) return;
        if (!Model.isUnlocked) QZMMenu_MainPopup.TellWhatOpens(TextKey.modeLockDesc, Model.minSharkType);
        else if (BFOMissionDiscovery.CheckServerTime()) MenuManager.Instance.openMissionDiscovery();
    }
}
