/*
 * Opens the menus and popups of the front end as a player with keys or a gamepad would and checks
 * which button is selected, where it leads and whether its frame fits the picture. VisitAll is the
 * common path: it returns to the main menu, presses a key, opens a screen through openers or the
 * plain call, waits, and hands the screen to a callback. Callbacks collect faults instead of
 * failing at once, so one run reports all of them. Menus, popups and account are shared, so every
 * visit first clears what the last one left.
 */
using System.Linq;
using QZM;
using Popup = PopupManager.EPopupType;
using Screen = MenuManager.EMenuType;

namespace SharkTide.GameTests;

/// <summary>Whoever plays with keys or a gamepad finds a button selected on every screen, and it leads on.</summary>
public sealed partial class FirstButtonTests : DuelGame
{
    /// <summary>
    /// Selecting a way out does not count as leading on, since Enter would only close the screen
    /// again.
    /// </summary>
    private static readonly string[] waysOut = ["CloseButton", "ButtonBack"];

    /// <summary>What only remote settings would bring chooses its button when it is filled.</summary>
    private static readonly Popup[] neverOpened = [Popup.CloudSaveOrLocalSave, Popup.IncomingReward];

    /// <summary>An offer that comes by itself and costs money begins at its cross.</summary>
    private static readonly Popup[] offers = [Popup.NewsPromotion];

    /// <summary>Screens that nobody opens without more words.</summary>
    private static readonly Dictionary<Enum, Action> openers = new()
    {
        [Screen.LoadingSpinner] = static () => { },
        [Screen.Main] = static () => Menus.backMain(SharkType.none, false),
        [Screen.Menu_PVP] = EnterLobby,
        [Screen.PVPEquip] = EnterDuel,
        [Screen.Menu_PVPPointShop] = static () => Duels.TryOpenPVPShop(Screen.Main),
        [Screen.Menu_PVPProcess] = static () => { },
        [Screen.Menu_PVPResult] = static () => { EnterDuel(); HandIn(5000); },
        [Screen.MenuSelectExplorer] = static () => Menus.openSelectExplorer(QZMManager.Instance.missionDiscovery.missions[0], false),
        [Screen.MenuVaderEdu] = static () => Menus.openVaderEdu(SharkType.hammerheadEvolved),
        [Popup.BuySharkUpgrades] = static () => Popups.OpenPopup<Popup_BuySharkUpgrades>(Popup.BuySharkUpgrades).Setup(SharkType.reef),
        [Popup.BuyItem] = static () => Popups.OpenPopup<Popup_BuyItem>(Popup.BuyItem)
            .Setup(Deza._Instance._ShopManager.GetItemFromName("Bicorne")!, null, false, false),
        [Popup.DailyReward] = static () => Popups.OpenPopup<Popup_DailyReward>(Popup.DailyReward).Setup(),
        [Popup.IAP] = static () => Popups.OpenPromoOrIAP(PopupManager.EIAPTab.Coins, ZELKAnalytics.EIAPStoreOrigin.MenuButton, null),
        [Popup.MissionsView] = static () => Popups.OpenPopup<Popup_MissionsView>(Popup.MissionsView).Setup(SharkType.reef, true, true),
        [Popup.ShowControlsOrCalibration] = static () => Popup_Options.ShowControls(),
        [Popup.SharkInfo] = static () => Popups.OpenPopup<Popup_SharkInfo>(Popup.SharkInfo).SetShark(SharkType.mako, null, false, false, false),
    };

    private static MenuManager Menus => MenuManager.Instance;
    private static PopupManager Popups => PopupManager.Instance;

    [Theory, InlineData(false), InlineData(true)]
    public void Every_screen_begins_at_a_button_that_leads_on(bool hasPad)
    {
        if (hasPad) PlugIn();
        var faults = new List<string>();
        VisitAll(Look);
        Assert.Equal("", string.Join("\n", faults));

        void Look(Enum screen)
        {
            // A good first button ends the check, and an offer may begin at its cross.
            if (LeadsOn(Interface.Selected.OrNone()) || screen is Popup popup && offers.Contains(popup)) return;
            var others = GUIRoot.Instance.Thing.GetAllBelow<Button>();
            // A poor first button is a fault only if the screen has a better one to offer, so
            // screens with nothing but exits or prices pass.
            if (others.Exists(static button => button.Navigation != Navigation.None && LeadsOn(button.Thing)))
                faults.Add($"{screen} begins at {(Interface.Selected.OrNone() is { } chosen ? chosen.Name : "nothing")}");
        }
    }

    [Fact]
    public void The_frame_around_a_selected_button_is_seen_whole()
    {
        // So much a selected button grows, and so far the bright line around it reaches.
        const float growth = 1.07f, frame = 16;
        // The picture is widened by one unit, so rounding at its edge does not count as a cut.
        var picture = new Rect(0, 0, Interface.Size.X, Interface.Size.Y).Grown(1);
        var cut = new SortedSet<string>();
        VisitAll(Look);
        // The equipment panel lies inside the main menu and has no entry of its own among the
        // screens, so it is opened by hand after the round.
        Menus.backMain(SharkType.none, false).SetSubMenuPanel(UIMenu_Main.ESubPanel.SharkEquip);
        Seconds(2);
        Look(UIMenu_Main.ESubPanel.SharkEquip);
        Assert.True(cut.Count == 0, string.Join("\n", cut));

        void Look(Enum screen)
        {
            foreach (var button in GUIRoot.Instance.Thing.GetAllBelow<Button>())
            {
                if (button is not { CanUse: true, Navigation: not Navigation.None } || !IsSeen(button.Thing)) continue;
                var place = button.Get<Area>()!.OnCanvas;
                // The button grows about its centre before the frame is added: one 200 wide
                // becomes 214, and then 16 more is put around it.
                var grown = Rect.Between(place.Centre - place.Size * growth / 2, place.Centre + place.Size * growth / 2).Grown(frame);
                // A list goes on to its sides, where it moves with the selection.
                var row = button.Thing.GetAbove<Engine.ScrollView>() is { IsVertical: false } list ? list.Get<Area>()!.OnCanvas : picture;
                // On the equipment panel only buttons in sideways lists are measured.
                if (screen is UIMenu_Main.ESubPanel && row == picture) continue;
                // In a sideways list only the height can be cut, because the list moves along with
                // the selection; so the width shrinks to nothing at the list's centre.
                if (row != picture) grown = grown with { X = row.Centre.X, Width = 0 };
                if (!row.Contains(grown.Low) || !row.Contains(grown.High)) cut.Add($"{screen}: {button.Thing.Name} {grown.Low} {grown.High}");
            }
        }
    }

    [Fact]
    public void Back_from_a_full_screen_keys_go_on_at_the_button_that_had_opened_it()
    {
        Menus.backMain(SharkType.tiger, false);
        Frames(10);
        // A key press first makes the menu select buttons at all; then the button is chosen by
        // hand and opened with Enter like a player's choice.
        PressKey(Key.Up);
        Interface.Selected = Seen("BtnDailyTasks");
        PressKey(Key.Enter);
        Frames(20);
        Assert.Equal(Screen.MenuDailyShark, Shown);
        PressKey(Key.Escape);
        Frames(12);
        // Both the screen and the selection must be back: landing on the main menu's usual first
        // button would fail.
        Assert.Equal((Screen.Main, Seen("BtnDailyTasks")), (Shown, Interface.Selected));
    }

    [Theory]
    [InlineData(Screen.MenuSharkHome, "Btn_GetReward")]
    [InlineData(Screen.SharkInvaders, "BtnPlay")]
    [InlineData(Popup.IAP_TopUp, "BtnShop")]
    public void It_is_what_the_player_has_come_for_and_neither_a_tab_nor_a_price(Enum screen, string button)
    {
        PressKey(Key.Up);
        // The parameter is a plain Enum so that menus and popups can share one theory; its type
        // decides which manager opens it.
        if (screen is Screen menu) Menus.OpenMenu(menu); else Popups.OpenPopup((Popup)screen);
        Seconds(1.5f);
        Assert.Equal(button, Interface.Selected.OrNone()?.Name);
    }

    [Fact]
    public void On_the_daily_board_one_step_leads_to_the_first_task()
    {
        PressKey(Key.Up);
        Menus.OpenMenu(Screen.MenuDailyShark);
        Seconds(1.5f);
        PressKey(Key.Right);
        var tasks = GUIRoot.Instance.Thing.GetAllBelow<Button>().Where(static button => button is { CanUse: true, Thing.Name: "BtnGo" });
        // The first task is the leftmost usable BtnGo, found by its place on the canvas and not by
        // its order in the tree.
        Assert.Equal(tasks.MinBy(static button => button.Get<Area>()!.OnCanvas.X)!.Thing, Interface.Selected);
    }

    [Theory]
    [InlineData(Screen.Menu_PVP), InlineData(Screen.Menu_PVPPointShop), InlineData(Screen.Menu_PVPResult), InlineData(Screen.MenuDailyShark)]
    public void Who_only_goes_on_pressing_enter_neither_pays_nor_puts_to_sea(Screen screen)
    {
        Account.Points = 1100;
        PressKey(Key.Up);
        // Screens that need preparation come from openers; the others, such as the daily board,
        // are simply opened.
        openers.GetValueOrDefault(screen, () => Menus.OpenMenu(screen))();
        Seconds(1.5f);
        // The wallet is read only after opening, since the result screen's opener plays a whole
        // duel first and the comparison is about the Enter presses alone.
        var before = Wallet;
        for (var i = 0; i < 3; i++)
        {
            // Three presses with two seconds between them follow a player who keeps confirming,
            // through whatever screens the first press opens.
            PressKey(Key.Enter);
            Seconds(2);
        }
        Assert.Equal((before, FlowManager.EState.InFrontEnd), (Wallet, Deza._FlowManager.State));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void The_card_of_a_locked_shark_begins_at_the_price_that_was_pressed(bool isForGems)
    {
        Menus.backMain(SharkType.none, false);
        PressKey(Key.Up);
        var card = Popups.OpenPopup<Popup_SharkInfo>(Popup.SharkInfo);
        // The same flag tells the card which price was pressed and the check which button to
        // expect.
        card.SetShark(SharkType.greatWhite, null, true, isForGems, false);
        Frames(10);
        Assert.Equal((isForGems ? card.m_gemsButton : card.m_coinsButton)!.Thing, Interface.Selected);
    }

    /// <summary>
    /// Goes through all menus except None and all popups except neverOpened, then through the
    /// invaders screen three more times, once for each tab. The kill is added before those extra
    /// visits so that there is more to select.
    /// </summary>
    private static void VisitAll(Action<Enum> look)
    {
        foreach (var menu in Enum.GetValues<Screen>()) if (menu != Screen.None) Visit(menu, () => Menus.OpenMenu(menu));
        foreach (var popup in Enum.GetValues<Popup>().Except(neverOpened)) Visit(popup, () => Popups.OpenPopup(popup));
        // One screen with three tabs, and more to select for who has fought.
        SharkInvadersManager.Instance.GetKills().Add(new() { mUserWins = 1 });
        for (var tab = 0; tab < 3; tab++)
        {
            // The tab has to be set before the screen opens, as the visit itself chooses none.
            QZMModeSelectPage.m_index = tab;
            Visit(Screen.SharkInvaders, static () => Menus.OpenMenu(Screen.SharkInvaders));
        }

        void Visit(Enum screen, Action open)
        {
            // The order matters: popups and spinner go first, then the main menu comes up, and the
            // key press before opening lets the new screen choose its button. After a second and a
            // half the selection is judged.
            GUIRoot.Instance.CleanPopupLayer();
            GUIRoot.Instance.SetSpinner(false);
            Menus.backMain(SharkType.none, false);
            Frames(10);
            PressKey(Key.Up);
            // An entry in openers wins over the given call. Keys compare by enum type as well as
            // value, so a menu and a popup with the same number do not collide. For the two empty
            // entries the callback sees the main menu.
            openers.GetValueOrDefault(screen, open)();
            Seconds(1.5f);
            look(screen);
        }
    }

    /// <summary>
    /// The button must be usable, free of charge, visible and no exit; a missing selection fails at
    /// the first condition, so the later ones never meet null.
    /// </summary>
    private static bool LeadsOn(Thing? button) => button.OrNone()?.Get<Control>() is { CanUse: true, IsCostly: false }
        && IsSeen(button!) && !waysOut.Contains(button!.Name) && !button.Has<SuperSharksEntry>();

    /// <summary>
    /// Starts from the lobby, steps right once and confirms, then waits for the equipment screen
    /// instead of counting frames.
    /// </summary>
    private static void EnterDuel()
    {
        EnterLobby();
        PressKey(Key.Right);
        PressKey(Key.Enter);
        Until(static () => Shown == Screen.PVPEquip);
    }

    private static void PlugIn()
    {
        // The mapper's own routines stop first, so that they do not run on beside the device list
        // given here.
        ZELKControllerMapper.Instance!.StopRoutines();
        ZELKControllerMapper.Instance!.LookForDevices(["Wireless Controller"], 1, static _ => false);
    }

    /// <summary>
    /// The key is down for exactly one frame, which makes it a single press; the eight frames after
    /// it give the menu time to answer.
    /// </summary>
    private static void PressKey(Key key)
    {
        Input.Set(key, true);
        Frames(1);
        Input.Set(key, false);
        Frames(8);
    }
}
