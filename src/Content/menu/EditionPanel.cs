/*
 * Builds three prefabs from bare root Things: the edition's part of the main menu, a hopping globe
 * with an exclamation mark, and a tip with a second label below its text. Build puts a
 * QZMMenu_MainPopup on the root first, then passes it to four helpers, which hand its methods to
 * buttons as handlers and store widgets in its fields. Widgets that must not show at once go
 * through Hidden and stay switched off until something turns them on through those fields. Globe
 * and UnlockTip share nothing with the menu.
 */
using QZM;
using SharkTide.Content.frontend;
using SharkTide.Content.frontend.store;
using SharkTide.Content.pictures;

namespace SharkTide.Content.menu;

/// <summary>What the edition adds to the main menu.</summary>
internal static class EditionPanel
{
    [Template(PrefabPath.mainMenu)]
    private static void Build(Thing root)
    {
        root.Add<Area>().Stretch();
        // The popup has to exist before the widgets do, because the helpers below bind its methods
        // and fill its fields.
        var panel = root.Add<QZMMenu_MainPopup>();
        panel.equipGraphic = MenuEntries.EquipTag(root);
        // Read from the graphic set one line above, so these two lines cannot change places.
        panel.equip = panel.equipGraphic.Area;
        panel.photoShareIcon = MenuPlaces.Photo.Make(root, "PhotoShareIcon");
        panel.gamePromot = MenuPlaces.XPromo.Make(root, "GamePromot");
        AddWaysToPlay(root, panel);
        AddOffers(root, panel);
        AddOffersOfAShark(root, panel);
        AddServices(root, panel);
    }

    private static void AddWaysToPlay(Thing root, QZMMenu_MainPopup panel)
    {
        china.duels.DuelWidgets.Entry(MenuEntries.Tile(root, MenuPlaces.Pvp, MenuIcons.Duel, TextKey.pvp, Skin.Danger, panel.OnPVPButtonClick, "BtnPVP").Thing);
        china.modes.ModePage.FitButton(MenuEntries.Tile(root, MenuPlaces.Mode, MenuIcons.Flag, "QZM_MENU_MODE", Skin.Cannot,
            panel.OnModeButtonClick, "BtnMode").Thing);
        china.home.HomeEntries.HomeTile(root, panel.OnSharkRadioButtonClick);
    }

    private static void AddOffers(Thing root, QZMMenu_MainPopup panel)
    {
        CardMenu.AddReminder(MenuEntries.Offer(root, MenuPlaces.Card, MenuIcons.Card, "QZM_MENU_CARD", panel.OnCardButtonClick, "BtnCard").Thing);
        // Kept in a variable, since the countdown, the crown and the reminder all need the same
        // button after it is made.
        var recharge = MenuEntries.Offer(root, MenuPlaces.Packs[0], EditionPictures.Recharge, "QZM_MENU_RECHARGE",
            panel.OnRechargePackButtonClick, "rechargPackageBtn");
        var countdown = MenuEntries.Countdown(recharge);
        countdown.Add<DateTimeObserver>().cooldownLabel = countdown;
        // The points of its crown would stand on the countdown.
        var crown = recharge.Thing.FindBelow("Image_Icon")!.Get<Area>()!;
        (crown.Offset, crown.Size) = (new Vector2(0, 9), new Vector2(58));
        // Only the button's own Thing is switched off; the variable still holds it for the
        // reminder and the pack buttons below.
        panel.m_btnRechargePack = Hidden(recharge);
        panel.rechargeReminder = CardMenu.Reminder(recharge.Thing, hasCountdown: true);
        PackButtons.AddTo(panel, recharge.Thing, WeekendPack.Button(panel));
    }

    /// <summary>The menu shows these for the sharks that they belong to.</summary>
    private static void AddOffersOfAShark(Thing root, QZMMenu_MainPopup panel)
    {
        panel.pvpPoint = Hidden(MenuEntries.Wide(root, MenuPlaces.PvpPoint, EditionPictures.Pearl, "QZM_MENU_FOR_POINTS",
            MenuEntries.Violet, panel.pvpPointClick, "PvpPoint"));
        panel.giftShark = Hidden(MenuEntries.Wide(root, MenuPlaces.GiftShark, Icons.Gift, "QZM_MENU_GIFT_SHARK", Skin.Buy,
            panel.onGiftSharkClick, "GiftShark"));
        panel.btnGetSharkViaRecharge = Hidden(MenuEntries.Wide(root, MenuPlaces.ViaRecharge, EditionPictures.Recharge,
            "QZM_MENU_VIA_RECHARGE", Skin.Buy, panel.onGetSharkViaRechargeClcik, "BtnGetSharkViaRecharge"));
    }

    private static void AddServices(Thing root, QZMMenu_MainPopup panel)
    {
        // The grid component goes into the popup's field and its Thing becomes the parent, so the
        // small buttons land in the grid and not on the root.
        var grid = (panel.m_rightGrid = MenuEntries.RightGrid(root)).Thing;
        panel.m_btnCustomerService = MenuEntries.Small(grid, TextKey.support, panel.OnCustomerServiceButtonClick, "BtnService").Thing;
        panel.m_btnParent = MenuEntries.Small(grid, "QZM_MENU_PARENTS", panel.OnParentButtonClick, "BtnParent").Thing;
        MenuEntries.Small(grid, TextKey.privacyPolicy, panel.OnPrivacyButtonClick, "BtnPrivacy");
        panel.btnAppleSign = Hidden(Ui.IconButton(grid, EditionPictures.Account, Skin.Back, default, 48, panel.appleSignIn, "BtnSignIn"));
        panel.btnAppleSign.Add<QZMDisableGBOnAndroid>();
    }

    /// <summary>
    /// Switches the button off and hands back its Thing, so that a caller can make, hide and store
    /// it in one expression.
    /// </summary>
    private static Thing Hidden(Button button)
    {
        button.Thing.On = false;
        return button.Thing;
    }

    /// <summary>A short hop in every second, so that the eye finds it.</summary>
    private static readonly Curve hop = Curve.Straight((0, 0), (0.06f, 9), (0.13f, 13), (0.2f, 9), (0.26f, 0), (0.34f, 5), (0.42f, 0), (1, 0));

    [Template("UIPrefabs/Notifications/NotificationGlobe")]
    private static void Globe(Thing root)
    {
        root.Add<Area>().Size = new Vector2(56);
        var hopping = Ui.Area(root, "Hopping", default, new Vector2(56)).Thing;
        // The curve moves this inner Thing and not the root, so the globe's own place stays free
        // for whoever sets it. Its points are time and height: up to 13 at 0.13, down at 0.26, a
        // second hop of 5 at 0.34, then rest from 0.42 to 1.
        hopping.Add<TweenTricks>().m_localYPositionCurve = hop;
        Ui.Panel(hopping, Skin.Danger.Round, default, new Vector2(56), "Globe").IsTouchable = false;
        Ui.Label(hopping, "!", 34, new Vector2(0, 2), new Vector2(50, 44), Texts.Plain, "Number").Fits = true;
    }

    [Template(PrefabPath.popupSharkBuyUnlockTip)]
    private static void UnlockTip(Thing root)
    {
        // The height of 340 holds the text of 260 at the top and the label of 64 at the bottom,
        // with 16 left between them.
        root.Add<Area>().Size = new Vector2(800, 340);
        Frames.Text(root, "FE_MENU_UNLOCK_TIP", 44, Side.Top.At(), new Vector2(800, 260)).Wraps = true;
        Ui.Label(root, "", 44, Side.Bottom.At(), new Vector2(800, 64), Texts.Golden, "Missing").Fits = true;
    }
}
