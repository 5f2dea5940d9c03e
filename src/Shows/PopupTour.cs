/*
 * Builds a list of named stops from two enums plus four extra windows, then steps through it by
 * key or timer. Wake fills the list, taking a prepared opener where the table has one and the
 * manager's plain open call otherwise. Frame turns keys and elapsed time into a step, and Go does
 * the step: it clears what the last stop left, returns to the main menu and runs the next opener.
 * MenuShow has to be built before the tour is added, because the openers reach the menus through
 * their managers' instances.
 */
using QZM;
using ZELK.LiveEvents;
using Menu = MenuManager.EMenuType;
using Popup = PopupManager.EPopupType;

namespace SharkTide.Shows;

/// <summary>
/// Opens the menus and windows in turn, as a player who has come half the way meets them: PageDown and PageUp, or T for a walk by itself.
/// </summary>
public sealed class PopupTour : Component
{
    /// <summary>
    /// Seconds that must have passed since the last step before the walk takes another.
    /// </summary>
    private const float SecondsOfAStop = 1.2f;

    /// <summary>Screens that are empty until they are told what to show, or that send away the sharks behind them.</summary>
    private static readonly Dictionary<Enum, Action> openers = new()
    {
        [Menu.Main] = static () => { },
        [Menu.Photo] = static () => Menus.OpenPhotoMenu(Menu.Main),
        [Menu.Menu_RechargePackage] = static () => Menus.OpenRechargePackage(),
        [Menu.Menu_PVP] = static () => Menus.OpenPVP(),
        [Menu.PVPEquip] = static () =>
        {
            // The camera is put back before the screen opens, so it doesn't start from where an
            // earlier screen left it.
            QZMSharkPosition.resetSharkCameraPosition();
            Menus.openPVPEquip(SharkType.reef);
        },
        [Menu.Menu_PVPPointShop] = static () => QZMPVPManager.Instance.TryOpenPVPShop(Menu.Main),
        [Menu.Menu_PVPResult] = static () => Menus.OpenPVPResult(DuelShow.Match(SharkType.reef)),
        [Menu.QZMMenu_MonthlyCard] = static () => Menus.OpenPrivilegeCard(),
        [Menu.QZMMenuDino] = static () =>
        {
            // The window needs a pack, and this one is borrowed from a button already in the
            // interface. The button may be switched off, hence the search through inactive things
            // too; there must be one, with its pack set.
            var button = GUIRoot.Instance.Thing.GetBelow<QZMIAPShark>(withInactive: true)!;
            Menus.openMenuDino()!.setup(button.pack!);
        },
        [Menu.MenuDailyShark] = static () => Menus.openDailyShark(),
        [Menu.MenuMissionDiscovery] = static () => Menus.openMissionDiscovery(),
        [Menu.MenuSelectExplorer] = static () => Menus.openSelectExplorer(QZMManager.Instance.missionDiscovery.missions[0], false),
        [Menu.MenuCrossPromotion] = static () => Menus.openCrossPromotion(),
        [Menu.MenuVaderEdu] = static () => Menus.openVaderEdu(SharkType.hammerheadEvolved),
        [Popup.DailyReward] = static () => Popups.OpenPopup<Popup_DailyReward>(Popup.DailyReward).Setup(),
        [Popup.MissionsView] = static () => Popups.OpenPopup<Popup_MissionsView>(Popup.MissionsView).Setup(SharkType.reef, true, true),
        [Popup.MessagePopup] = static () => Popups.OpenShowMessage_PlayVideoAdFailedZELK(null, null, null),
        [Popup.LegalText] = static () => LegalDocuments.ShowInWindow("FE_AGE_GATE_BUTTON_TERMS", AgeGateManager.Instance.GetLegalText_TermsOfUse()),
        [Popup.ShowControlsOrCalibration] = static () => Popup_Options.ShowControls(),
        [Popup.LiveEventInfo] = static () => LiveEventsManager.Instance.OpenLiveEventInfoPopup(true, ""),
        [Popup.LiveEventLeaderboard] = static () => LiveEventsManager.Instance.OpenLeaderboardsPopup(true, null),
        [Popup.IAP] = static () => Popups.OpenPromoOrIAP(PopupManager.EIAPTab.Coins, ZELKAnalytics.EIAPStoreOrigin.MenuButton, null),
        [Popup.SharkInfo] = static () => Popups.OpenPopup<Popup_SharkInfo>(Popup.SharkInfo).SetShark(SharkType.mako, null, false, false, false),
        [Popup.SharkDiscountInfo] = static () => OffersShow.ShowDiscount(SharkType.tiger),
        [Popup.GameInterstitial_EnableCloudSave] = static () => Popups
            .OpenPopup<Popup_GameInterstitial_EnableCloudSave>(Popup.GameInterstitial_EnableCloudSave)
            .SetEnableCloudSaveMessage(string.Format(Localization.Get("FE_CLOUDSAVE_ENABLE_CLOUD_SAVE_MESSAGE"),
                Localization.Get("FE_CLOUDSAVE_ENABLE_CLOUD_SAVE_LOGIN_GOOGLEPLUS"))),
        [Popup.GameInterstitial_SpecialSharkUnlocked] = static () => Popups
            .OpenPopup<Popup_GameInterstitial_SpecialSharkUnlocked>(Popup.GameInterstitial_SpecialSharkUnlocked).Setup(SharkType.ice),
        [Popup.BuyItem] = static () => Popups.OpenPopup<Popup_BuyItem>(Popup.BuyItem)
            .Setup(Deza._Instance._ShopManager.GetItemFromName("Bicorne")!, null, false, false),
        [Popup.BuySharkUpgrades] = static () => Popups.OpenPopup<Popup_BuySharkUpgrades>(Popup.BuySharkUpgrades).Setup(SharkType.reef),
    };

    /// <summary>
    /// Only their occasion has something to put into them: a run, a match, a prize. NewsShow, OffersShow, StoreShow, AdsShow, CloudShow, ModesShow and
    /// SettingsShow bring most of them.
    /// </summary>
    private static readonly HashSet<Enum> leftOut =
    [
        Menu.None, Menu.Menu_PVPProcess, Popup.ResultsScreen, Popup.CloudSaveLogin, Popup.CloudSaveOrLocalSave, Popup.LiveEventReward,
        Popup.NewsInterstitial, Popup.NewsPromotion, Popup.DiscoveryPack, Popup.AdsFreeOffer, Popup.GrowthWeekendInterstitial,
        Popup.SharkInvadersSeasonOver, Popup.Xpromo, Popup.XpromoReward, Popup.TrophyRoad, Popup.TrophyRoad_REZ, Popup.IncomingReward, Popup.IAP_TopUp, Popup.DebugAskUserToLogin,
    ];

    /// <summary>
    /// Filled once in Wake and only read afterwards; the position in it is the number that Go logs.
    /// </summary>
    private readonly List<(string Name, Action Open)> stops = [];
    /// <summary>
    /// Starts before the first stop, so the first PageDown gives (-1 + 1 + count) % count = 0.
    /// </summary>
    private int at = -1;
    /// <summary>
    /// T flips it; the keys for single steps work in either state.
    /// </summary>
    private bool walks;
    /// <summary>
    /// Seconds since the last step. It also grows while the walk is off, so pressing T after a
    /// longer look moves on in the same frame.
    /// </summary>
    private float waited;

    private static MenuManager Menus => MenuManager.Instance;
    private static PopupManager Popups => PopupManager.Instance;

    [Scene("PopupTour")]
    public static void Build()
    {
        // The interface comes first and the tour is added to it.
        MenuShow.Build();
        new Thing("Tour").Add<PopupTour>();
    }

    protected override void Wake()
    {
        // Enum.GetValues gives the values in numeric order, so the menus come by number, followed
        // by the popups and then the four extras.
        foreach (var menu in Enum.GetValues<Menu>())
        {
            // The table's keys are boxed enums, which are equal only if type and value both match,
            // so a menu and a popup with the same number don't collide. A value without an entry
            // gets a lambda that holds its own loop variable, so a new enum member joins the tour
            // unasked.
            if (!leftOut.Contains(menu)) stops.Add((menu.ToString(), openers.GetValueOrDefault(menu, () => Menus.OpenMenu(menu))));
        }
        foreach (var popup in Enum.GetValues<Popup>())
        {
            if (!leftOut.Contains(popup)) stops.Add((popup.ToString(), openers.GetValueOrDefault(popup, () => Popups.OpenPopup(popup))));
        }
        // These four are variants of general windows with no enum value of their own, so they are
        // added by hand.
        stops.Add(("two buttons", static () =>
            Popups.showMessage("IG_POPUP_QUIT", "IG_POPUP_QUIT_DESC", "IG_POPUP_QUIT_YES", "IG_POPUP_QUIT_NO", null, true)));
        stops.Add(("picture", static () => QZMPopupMessage.show("QZM_RECHARGE_VERSIONLOW_TITLE", "QZM_RECHARGE_VERSIONLOW_CONTENT",
            QZMPopupMessage.ContentIconType.Insular)));
        stops.Add(("notice", static () => Popups.ShowNotification(Localization.Get("FE_RECHARGE_BTN_TIP00"), null)));
        // The spinner is no popup and isn't cleared with them; Go switches it off at the next
        // step.
        stops.Add(("busy", static () => GUIRoot.Instance.SetSpinner(true)));
    }

    /// <summary>What a real start does behind its loading screen.</summary>
    protected override void FirstFrame()
    {
        // The server is started before the live events, and both before Frame can reach the stops
        // that open live event windows.
        ZELKServer.Instance.Init();
        LiveEventsManager.Instance.Initialize();
    }

    protected override void Frame()
    {
        if (Input.IsDown(Key.T)) walks = !walks;
        waited += Clock.RealDelta;
        // && binds tighter than ||, so PageDown steps at once and the time counts only while the
        // walk is on.
        if (Input.IsDown(Key.PageDown) || walks && waited > SecondsOfAStop) Go(1);
        if (Input.IsDown(Key.PageUp)) Go(-1);
    }

    /// <summary>
    /// The way is 1 or -1. The order matters: clear first, then go to the main menu, then open.
    /// </summary>
    private void Go(int way)
    {
        // A step by hand also restarts the wait, so a walking tour leaves the new stop its full
        // time.
        waited = 0;
        // Adding the count keeps the left side of % from going negative: from stop 0 a step back
        // gives count - 1, the last one.
        at = (at + way + stops.Count) % stops.Count;
        GUIRoot.Instance.SetSpinner(false);
        GUIRoot.Instance.CleanPopupLayer();
        // The main menu's own opener is empty because this call has already done its work.
        GoToMain();
        // Logged before opening, so that an exception in the log follows the name of the stop that
        // threw it.
        Log.Info($"{at} {stops[at].Name}");
        // An opener that throws is logged and the tour goes on; the position has already moved, so
        // the next key leads past it.
        try { stops[at].Open(); }
        catch (Exception e) { Log.Exception(e, this); }
    }

    /// <summary>From there all of them open. Screens that are not left by their own button leave the row of sharks as they need it.</summary>
    private static void GoToMain()
    {
        // Nothing to leave when the main menu is current, as after a stop that only opened a
        // popup.
        if (Menus.CurrentMenuType == Menu.Main) return;
        Menu_PVP.backMenuMain();
        // The carousel may not exist, in which case this is skipped.
        SharksCarouselManager.Instance?.ActivateSharks(SharkType.none, true);
    }
}
