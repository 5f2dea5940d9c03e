/*
 * Builds the parts of the main menu that surround Play: equip, modes, evolving, the badges of
 * events and the round buttons along the sides. The methods take the UIMenu_Main, whose fields
 * they fill and whose handlers they bind, and the Thing that the parts hang on. AddSides calls the
 * helpers for the sides, among them AddOffers from the other half of this class. Where a view
 * decides about its own button, the view sits on a separate Thing, so that the button can be off
 * while the view stays on. Some groups share their places with widgets of the edition.
 */
using SharkTide.Content.frontend;
using SharkTide.Content.pictures;

namespace SharkTide.Content.menu;

/// <summary>What stands beside Play and along the two sides.</summary>
internal static partial class MainMenu
{
    /// <summary>The edition moves the equip button and its globe by this much.</summary>
    private static readonly Vector2 equipMoved = new(580, 368), globeMoved = new(130, 0);

    private static void AddEquip(UIMenu_Main menu, Thing select)
    {
        // The group stands at the place for duels, where the edition puts its own tile.
        var group = menu.m_buttonEquipAnchor = MenuPlaces.Pvp.Make(select, "Equip").Thing;
        var place = MenuPlaces.Equip;
        // The edition's shift is taken off beforehand, so that adding (580, 368) later brings the
        // button to place.Offset. Change equipMoved only together with that shift.
        var button = menu.m_buttonEquip = Ui.Button(group, "", Skin.Buy, place.Offset - equipMoved, place.Size, menu.OnButton_Edit, "BtnEquip");
        button.Thing.LocalAngles = new Vector3(0, 0, MenuEntries.EquipTurned);
        var text = Frames.Text(button.Thing, "FE_MENU_EQUIP", 42, new Vector2(50, 2), new Vector2(110, 60), Skin.Buy.Text, "Text");
        // Scaling enlarges text and box together: size 42 looks like 54.6, and the box of 110 by
        // 60 covers 143 by 78.
        text.Thing.LocalScale = new Vector3(1.3f);
        // Starts from the upper right corner, goes 22 inwards, and takes off the 130 by which the
        // globe is moved later.
        Ui.Area(button.Thing, "AnchorNotification", place.Size / 2 - new Vector2(22) - globeMoved, new Vector2(10));
    }

    /// <summary>The edition puts its home button into the middle of this group, and its mode button into the clean-up's.</summary>
    private static void AddModes(UIMenu_Main menu, Thing select)
    {
        var group = MenuPlaces.Home.Make(select, "Modes").Thing;
        // In restates a place relative to the group around it. The outer step sets this group
        // within Modes, and the tile below is then placed within its own group.
        var rez = menu.m_rezPlayButton = MenuPlaces.Mode.In(MenuPlaces.Home).Make(group, "PlayREZ").Thing;
        MenuEntries.Tile(rez, MenuPlaces.Mode.In(MenuPlaces.Mode), Icons.Drop, "FE_MENU_CLEAN_UP", MenuEntries.Teal,
            () => menu.OnButton_Play(true), "BtnPlayREZ");
    }

    private static void AddEvolving(UIMenu_Main menu, Thing select)
    {
        // Badge and event anchor hang on this group and not on the button, so they do not depend
        // on the button being shown.
        var group = menu.m_buttonEvolveAnchor = MenuPlaces.Evolve.Make(select, "Evolve").Thing;
        var button = menu.m_buttonEvolve = Ui.Button(group, "", MenuEntries.Violet, default, MenuPlaces.Evolve.Size,
            menu.OnButton_Evolve, "BtnEvolve");
        Frames.Text(button.Thing, "FE_MENU_EVOLVE", 46, new Vector2(0, 32), new Vector2(260, 56), MenuEntries.Violet.Text);
        (menu.m_evolveCoins, menu.m_evolvePriceCoins) = EvolvePrice(button.Thing, Icons.Coin);
        (menu.m_evolveGems, menu.m_evolvePriceGems) = EvolvePrice(button.Thing, Icons.Gem);
        menu.m_sharkDiscountViewEvolved = MenuEntries.DiscountBadge(group, new Vector2(130, 92));
        Ui.Area(group, "LiveEventEvolveAnchor", new Vector2(0, 130), new Vector2(10));
        // The switch goes onto select and not into the group, so hiding the group leaves it alone.
        AddLookSwitch(menu, select);
    }

    /// <summary>
    /// The counter comes back as its label, whose parent is the whole counter. Returning both lets
    /// the menu hide a currency and set its amount. Coins and gems use the same spot on the button.
    /// </summary>
    private static (Thing, Label) EvolvePrice(Thing button, Sprite icon)
    {
        var amount = Ui.Counter(button, icon, "", new Vector2(0, -26), new Vector2(220, 50), icon.Name);
        return (amount.Thing.Parent!, amount);
    }

    private static void AddLookSwitch(UIMenu_Main menu, Thing select)
    {
        var place = MenuPlaces.EvolvedLook;
        var look = menu.m_evolvedLook = Ui.Button(select, "", MenuEntries.Violet, place.Offset, place.Size, menu.OnEvolvedLook_Switch, "EvolvedLook").Thing;
        Ui.Image(look, MenuIcons.Evolve, new Vector2(-96, 4), new Vector2(80));
        Frames.Text(look, "FE_MENU_EVOLVED_LOOK", 38, new Vector2(44, 34), new Vector2(180, 48), MenuEntries.Violet.Text);
        var (at, size) = (new Vector2(44, -22), new Vector2(124, 56));
        // The two pills lie on each other, one for off with its knob at -33 and one for on at 33.
        // The knob's outer edge is at 59, which leaves 3 to the end of the pill at 62.
        Ui.Panel(Ui.Panel(look, Skin.Pill, at, size, "BgSwitchOff").Thing, Skin.Cannot.Round, new Vector2(-33, 0), new Vector2(52));
        Ui.Panel(Ui.Panel(look, Skin.GreenPill, at, size, "BgSwitchOn").Thing, Skin.Knob, new Vector2(33, 0), new Vector2(52));
    }

    /// <summary>The badge hangs on whatever starts the event's shark; the hint points at the switch between the two forms.</summary>
    private static void AddEventBadges(UIMenu_Main menu, Thing select)
    {
        // Made at the default place, since the badge has no fixed one of its own; the hint gets
        // its place at once.
        var badge = Ui.IconButton(select, MenuIcons.Trophy, Skin.Danger, default, 88, menu.OnButton_LiveEvents, "LiveEventBadge");
        var hint = Ui.IconButton(select, MenuIcons.Trophy, Skin.Danger, MenuPlaces.EvolvedLook.Centre + new Vector2(136, 70), 76,
            menu.OnButton_LiveEvents, "LiveEventOtherForm");
        (menu.m_liveEventButton, menu.m_liveEventButtonUnevolveSwitch) = (badge.Thing, hint.Thing);
        // Kept out of navigation, so that a badge which comes and goes does not change the way
        // that keys take through the menu.
        badge.Navigation = hint.Navigation = Navigation.None;
        badge.Thing.On = hint.Thing.On = false;
    }

    // ---- the sides

    private static void AddSides(UIMenu_Main menu, Thing select)
    {
        MenuEntries.Round(select, MenuPlaces.Missions, MenuIcons.Missions, "FE_MENU_MISSIONS", menu.OnButton_Missions, "BtnMissions");
        AddEventButton(menu, select);
        menu.m_rezEventButton = MenuEntries.Round(select, MenuPlaces.RezEvent, Icons.Drop, "FE_MENU_CLEAN_UP", menu.OnButton_REZPopup, "BtnREZEvent").Thing;
        var photos = MenuPlaces.Photo.Make(select, "Photo").Thing;
        // The row sets out whatever is put into the group, so a further button here needs no place
        // worked out by hand.
        Ui.Arrange<Row>(photos);
        menu.m_buttonPhoto = MenuEntries.Round(photos, MenuPlaces.Photo, Icons.Camera, "FE_MENU_PHOTO", menu.OnButton_Photo, "BtnPhoto").Thing;
        AddOffers(menu, select);
        AddPromotion(menu, select);
        AddDailyReward(menu, select);
        AddCountdowns(menu, select);
    }

    private static void AddPromotion(UIMenu_Main menu, Thing select)
    {
        // The view sits on a Thing that stays on, while the button below it starts switched off.
        // On the button itself, it would be switched off along with it.
        var view = menu.m_newpromoView = Ui.Full(select, "News").Thing.Add<NewPromoButtonView>();
        var button = MenuEntries.Round(view.Thing, MenuPlaces.News, Icons.Bag, "FE_MENU_PROMOTION", view.OnButtonPressed, "BtnPromotion");
        (view.m_button, view.mTimerLabel, button.Thing.On) = (button.Thing, MenuEntries.Countdown(button), false);
    }

    private static void AddDailyReward(UIMenu_Main menu, Thing select)
    {
        var group = Ui.Area(select, "Daily", Side.Top.At(MenuPlaces.DailyGroup.Centre.X), Vector2.Zero).Thing;
        var button = MenuEntries.Round(group, MenuPlaces.DailyReward, Icons.Gift, "FE_MENU_DAILY", menu.OnButton_DailyReward, "BtnDailyReward");
        (menu.m_dailyRewardButton, menu.m_dailyTimerLabel) = (button.Thing, MenuEntries.Countdown(button));
        menu.m_dailyBubblesActive = Ui.Image(button.Thing, Icons.Star, new Vector2(-44, 46), new Vector2(38), "BubblesActive").Thing;
        menu.m_dailyBubblesInactive = Ui.Image(button.Thing, Icons.Bubble, new Vector2(-48, 20), new Vector2(30), "BubblesInactive").Thing;
        // Rocks the button between -7 and 7 degrees from the start and without end. The countdown
        // and the bubbles are its children and turn with it.
        var wiggle = menu.m_dailyRewardTween = button.Thing.Add<Tween>();
        (wiggle.m_tweentype, wiggle.m_tweenEffect) = (Tween.TweenType.Rotation, Tween.TweenEffect.PingPong);
        (wiggle.m_from, wiggle.m_to) = (new Vector3(0, 0, -7), new Vector3(0, 0, 7));
        wiggle.m_tweenDuration = 0.5f;
        wiggle.m_loop = wiggle.m_playOnAwake = true;
    }

    private static void AddCountdowns(UIMenu_Main menu, Thing select)
    {
        var season = MenuEntries.Round(select, MenuPlaces.SuperSharks, Icons.Crown, "FE_MENU_SEASON", menu.OnButton_FakePVPLeaderboards, "BtnSuperSharks");
        (menu.m_superSharksButton, menu.m_superSharksTimeLeft) = (season.Thing, MenuEntries.Countdown(season));
        // The anchor may be missing: without the mark of certainty used at other lookups, the
        // field can be null.
        menu.m_superSharksNotificationAnchor = season.Thing.FindBelow("AnchorNotification");
        // The season starts hidden, whereas the promotion below is left on.
        season.Thing.On = false;
        var promotion = MenuEntries.Round(select, MenuPlaces.XPromo, Icons.Star, "FE_MENU_XPROMO", menu.OnButton_Xpromo, "BtnXPromo");
        (menu.m_xPromoButton, menu.m_xPromoTimeLeft) = (promotion.Thing, MenuEntries.Countdown(promotion));
    }

    private static void AddEventButton(UIMenu_Main menu, Thing select)
    {
        var button = MenuEntries.Round(select, MenuPlaces.LiveEvents, MenuIcons.Trophy, "FE_MENU_EVENT", menu.OnButton_LiveEvents, "BtnLiveEvents");
        // The button is a child of select and not of this view, so each can be switched without
        // the other.
        var view = Ui.Full(select, "LiveEvents").Thing.Add<LiveEventIconView>();
        (view.m_liveEventButtonGO, view.m_timeLeftLabel) = (button.Thing, MenuEntries.Countdown(button, "TimeLeft"));
        (view.m_icon, view.m_buttonLabel) = (button.Thing.Child("Image_Icon")!.Get<Image>()!, button.Thing.Child("Caption")!.Get<Label>()!);
        // Renamed only after the label was found under its old name; the other way round, the
        // lookup for "Caption" would find nothing.
        view.m_buttonLabel.Thing.Name = "TxtName";
        // The localizer would put the fixed text for FE_MENU_EVENT back over a name that the view
        // sets, so it goes at once.
        view.m_buttonLabel.Get<UILocalizePro>()!.RemoveNow();
    }
}
