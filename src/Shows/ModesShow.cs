using Popup = PopupManager.EPopupType;

namespace SharkTide.Shows;

/// <summary>
/// The screens of the clean-up and of the invaders for a player in the middle of both, also those that this edition never opens:
/// PageDown, PageUp.
/// </summary>
public sealed class ModesShow : Component
{
    private static readonly Action[] stops =
    [
        static () => MenuManager.Instance.OpenMenuSharkInvaders(),
        static () => REZManager.Instance.OpenPopupGreenGameJam(ZELKAnalytics.EGGJPopupOrigin.mainMenu, 0),
        static () => REZManager.Instance.OpenPopupGreenGameJam(ZELKAnalytics.EGGJPopupOrigin.endRun, 3),
        OpenOwnMenu,
        static () => Popups.OpenPopup(Popup.SharkInvadersChallengesInfo),
        static () => Popups.OpenPopup(Popup.SharkInvadersSeasonReward),
        static () => Popups.OpenPopup<Popup_SharkInvadersSeasonOver>(Popup.SharkInvadersSeasonOver).Setup(27, 25, 1000, 3),
        static () => Popups.OpenPopup(Popup.SharkInvadersConfig),
    ];

    private int at = -1;

    private static PopupManager Popups => PopupManager.Instance;
    private static SharkInvadersManager Season => SharkInvadersManager.Instance;

    [Scene("ModesShow")]
    public static void Build()
    {
        MenuShow.Build();
        new Thing("Tour").Add<ModesShow>();
    }

    /// <summary>The edition's list of screens does not know it.</summary>
    public static void OpenOwnMenu()
    {
        MenuManager.Instance.CloseMenu();
        MenuManager.Instance.CurrentMenuType = MenuManager.EMenuType.SharkInvaders;
        MenuManager.Instance.GetCurrentMenu = GUIRoot.Instance.SetMenuLayer(Templates.Get("UIPrefabs/Menus/Menu_sharkInvaders")!, true).Get<UIMenu>();
    }

    /// <summary>What a real start does behind its loading screen.</summary>
    public static void StartManagers()
    {
        ZELKServer.Instance.Init();
        // Only the game's own events: the week's contest would open its window over the show.
        Faults.Inject("events/BFY/GetRunningEvents", "without:runningEvents");
        ZELK.LiveEvents.LiveEventsManager.Instance.Initialize();
    }

    protected override void FirstFrame() => StartManagers();

    private static void Pretend()
    {
        Season.CreateNewSeason();
        for (var i = 0; i < 9; i++) Season.GetKills().Add(new() { mDefIndex = i * 4, mUserWins = i * 3 % 5, mUserLose = i % 3 == 0 ? 1 : 0 });
        var missions = Season.GetMissions();
        (missions[0].mStep, missions[1].mStep) = (3, missions[1].mTotalSteps);
        REZManager.Instance.OnGarbageCollected(null, 230);
        Stage.Globals.Set("_Saturation", 0);
    }

    protected override void Frame()
    {
        var way = Input.IsDown(Key.PageDown) ? 1 : Input.IsDown(Key.PageUp) ? -1 : 0;
        if (way == 0) return;
        if (at < 0) Pretend();
        at = (at + way + stops.Length) % stops.Length;
        GUIRoot.Instance.CleanPopupLayer();
        stops[at]();
    }
}
