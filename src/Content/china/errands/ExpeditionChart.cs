/*
 * Builds the expeditions' tile and busy sign for the main menu, and the screen with a row of
 * postcards. Screen lets Strip make the row and its arrows, and Card fills the room that comes
 * back; the finished view becomes the menu's itemPrefab. Each postcard has a common part and three
 * faces, for locked, main and reward, which lie over one another and are handed to the view as
 * separate roots. AwaySign is shared with ExplorerMenu, which puts it where its send button
 * stands.
 */
using QZM;
using SharkTide.Content.frontend;
using SharkTide.Content.menu;
using SharkTide.Content.pictures;
using static SharkTide.Content.china.errands.ErrandParts;

namespace SharkTide.Content.china.errands;

/// <summary>The expeditions: postcards pinned to a sea chart, and what the main menu shows of them.</summary>
internal static class ExpeditionChart
{
    /// <summary>
    /// Common height of what stands at the foot of a postcard. The card is 730 high and a button
    /// 92, so 365 - 289 - 46 = 30 stay free below it.
    /// </summary>
    private const float ButtonY = -289;

    /// <summary>
    /// The room is larger than the postcard of 388 by 730 in it, which leaves 420 - 388 = 32
    /// between neighbours without any spacing in the strip.
    /// </summary>
    private static readonly Vector2 room = new(420, 810), buttonSize = new(320, 92), counterSize = new(290, 66);

    [Template("prefabs/missionDiscoveryEnter")]
    private static void Entry(Thing root)
    {
        var place = MenuPlaces.Discovery;
        place.Put(root);
        var entry = root.Add<MissionDiscoveryEnter>();
        var tile = MenuEntries.Tile(root, new MenuPlace(default, place.Size), MenuIcons.Compass, "QZM_DISCMISSIONS_ICON", MenuEntries.Teal,
            entry.clicked, "BtnDiscovery");
        // Lets the tile be greyed while it is locked.
        tile.Thing.Add<UIColorFX>();
        // On the left: the right corner lies beside the mark of the duels.
        var badge = Ui.Area(root, "Badge", new Vector2(20 - place.Size.X / 2, place.Size.Y / 2 - 14), new Vector2(10)).Thing;
        badge.Add<NotificationGlobe>();
        badge.On = false;
        // The padlock starts switched off, like the badge, so a fresh entry looks open and without
        // news.
        entry.lockGO = MenuEntries.Padlock(tile.Thing).Locked;
        // Colours of its own, or the lock would turn grey with the tile.
        entry.lockGO.Add<UIColorFX>();
        entry.lockGO.On = false;
    }

    /// <summary>
    /// Reuses AwaySign and then makes its second line taller. Only the sign is switched off at the
    /// end; the root with DiscoveringTip stays on.
    /// </summary>
    [Template("prefabs/DiscoveringTip")]
    private static void Tip(Thing root)
    {
        MenuPlaces.BusyTip.Put(root);
        var tip = root.Add<DiscoveringTip>();
        var sign = tip.root = AwaySign(root, default, MenuPlaces.BusyTip.Size);
        // The order counts: AwaySign makes the headline first and the words second. Another
        // localised text put before them there would end up in the wrong field here.
        var texts = sign.Thing.GetAllBelow<UILocalizePro>(withInactive: true);
        (tip.headline, tip.words) = (texts[0], texts[1]);
        // When it comes back, and what to do until then.
        texts[0].Get<Area>()!.Offset += new Vector2(0, 14);
        (texts[1].Get<Area>()!.Offset, texts[1].Get<Area>()!.Size) = (new Vector2(58, -36), new Vector2(310, 78));
        texts[1].Get<Label>()!.Wraps = true;
        sign.Thing.On = false;
    }

    /// <summary>
    /// The size is the caller's, but the offsets inside are fixed. The words reach 58 + 155 = 213
    /// to the right of the middle, so a sign narrower than 426 would let them stick out.
    /// </summary>
    public static Area AwaySign(Thing parent, Spot at, Vector2 size)
    {
        var sign = Ui.Panel(parent, Skin.Paper, at, size, "Away");
        Ui.Image(sign.Thing, MenuIcons.Compass, Side.Left.At(30, 0), new Vector2(112));
        Frames.Text(sign.Thing, TextKey.discovering, 56, new Vector2(58, 24), new Vector2(300, 72), Ink);
        Frames.Text(sign.Thing, "QZM_DISCMISSIONS_AWAY", 28, new Vector2(58, -38), new Vector2(310, 42), Texts.Dark);
        return sign.Area;
    }

    [Template("UIPrefabs/Menus/MenuMissionDiscovery")]
    private static void Screen(Thing root)
    {
        root.Add<Area>().Stretch();
        // Added before the strip, which needs its onLeft and onRight for the arrows.
        var menu = root.Add<MenuMissionDiscovery>();
        Ui.Image(root, ErrandPictures.Chart, default, Interface.Size, "Chart");
        var cartouche = Ui.Panel(root, Skin.Paper, Side.TopLeft.At(180, -34), new Vector2(460, 108), "Cartouche").Thing;
        Ui.Image(cartouche, MenuIcons.Compass, Side.Left.At(24, 0), new Vector2(80));
        Frames.Text(cartouche, "QZM_DISCMISSIONS_TITLE", 60, new Vector2(42, 0), new Vector2(320, 80), Ink);
        // Four rooms are seen at once, so the window is 4 * 420 = 1680 wide.
        menu.itemPrefab = Card(Strip(root, -20, room, 4, menu.onLeft, menu.onRight));
        menu.spinner = Waiting(root);
    }

    /// <summary>
    /// What stays the same on each face, such as name, pictures and progress, is built straight on
    /// the card; the rest goes below one of the three roots. Both pictures begin without a sprite,
    /// and the view holds the list of places.
    /// </summary>
    private static ViewMissionDiscovery Card(Thing place)
    {
        var view = place.Add<ViewMissionDiscovery>();
        var card = Ui.Panel(place, Sheet, new Vector2(0, -4), new Vector2(388, 730), "Postcard").Thing;
        Ui.Image(card, ErrandPictures.Pin, new Vector2(0, 372), new Vector2(64), "Pin");
        view.title = Frames.Text(card, "QZM_DISCMISSIONS_TITLE", 42, new Vector2(0, 306), new Vector2(356, 58), Ink, "Name").Get<UILocalizePro>()!;
        (view.placeImage, view.places) = (Ui.Image(card, null, new Vector2(0, 152), new Vector2(360, 240), "Place"), ErrandPictures.Places);
        view.sharkImage = Ui.Image(card, null, new Vector2(0, 146), new Vector2(220, 140), "Shark");
        view.sharkImage.KeepsShape = true;
        view.progress = EditionWidgets.Progress(card, new Vector2(0, -2), new Vector2(360, 48));
        // The root is stored in the view and passed on in one step. The three roots fill the whole
        // card, so offsets on the faces are counted from the same middle as those on the card.
        AddLockFace(view, view.rootLock = Ui.Full(card, "Locked").Thing);
        AddMainFace(view, view.rootMain = Ui.Full(card, "Main").Thing);
        AddRewardFace(view, view.rootReward = Ui.Full(card, "Reward").Thing);
        return view;
    }

    private static void AddLockFace(ViewMissionDiscovery view, Thing face)
    {
        // Has the offset and size of the place picture on the card, so it veils exactly that; keep
        // the two in step.
        Ui.Image(face, null, new Vector2(0, 152), new Vector2(360, 240), "Fog").Colour = Colour.Hex("30405870");
        Ui.Image(face, Icons.Lock, new Vector2(0, 140), new Vector2(120));
        Frames.Text(face, "QZM_DISCMISSIONS_MAY_FIND", 30, new Vector2(0, -10), new Vector2(340, 44), Texts.Dark);
        view.coins = Ui.Counter(face, Icons.Coin, "", new Vector2(4, -80), counterSize with { X = 350 }, "Coins");
        view.gems = Ui.Counter(face, Icons.Gem, "", new Vector2(4, -162), counterSize with { X = 350 }, "Gems");
        // Stands where the other faces have their button, and tells in words what opens the place.
        var patch = Ui.Panel(face, Patch, new Vector2(0, ButtonY), new Vector2(350, 104), "Unlock").Thing;
        view.unlockTip = Words(patch, 32, default, new Vector2(326, 92), "Text");
    }

    private static void AddMainFace(ViewMissionDiscovery view, Thing face)
    {
        view.infoCoins = Ui.Counter(face, Icons.Coin, "", new Vector2(8, 58), new Vector2(226, 44), "Coins");
        view.infoBase = Note(face, -78, null, view.showRewardInfo, "Base");
        view.infoSpecial = Note(face, -174, Icons.Gem, view.showRewardInfo, "Special");
        view.best = Ui.Panel(face, Skin.Gold, new Vector2(-98, 246), new Vector2(156, 46), "Best").Thing;
        Frames.Text(view.best, "QZM_DISCMISSIONS_BEST", 28, default, new Vector2(140, 40));
        var mark = Ui.Panel(face, Skin.Back.Round, new Vector2(166, 0), new Vector2(44), "InfoTip");
        // Neither the disc nor its sign takes touches, so the mark doesn't catch a press meant for
        // what lies under it.
        Ui.Image(mark.Thing, Icons.Info, new Vector2(0, 3), new Vector2(28)).IsTouchable = mark.IsTouchable = false;
        view.infoTip = mark.Area;
        // Choose button, video button and stamp share this one spot, so they are meant to take
        // turns; two at once would cover each other.
        var at = new Vector2(0, ButtonY);
        var select = Frames.Button(face, "QZM_DISCMISSIONS_CHOOSE", Skin.Go, at, buttonSize, view.selectShark, "BtnSelect");
        (view.btnSelect, select.IsMain) = (select.Thing, true);
        view.btnSelectAd = Frames.Button(face, ErrandPictures.Video, "QZM_DISCMISSIONS_VIDEO", MenuEntries.Violet, at, buttonSize,
            view.selectSharkAd, "BtnSelectAd").Thing;
        var stamp = Ui.Panel(face, Skin.Pill, at, buttonSize with { Y = 84 }, "Stamp").Thing;
        view.disableLabel = Frames.Text(stamp, TextKey.discovering, 36, default, new Vector2(290, 60)).Get<UILocalizePro>()!;
    }

    /// <summary>A few words that can be pressed for the whole story.</summary>
    private static Label Note(Thing face, float y, Sprite? icon, Action press, string name)
    {
        // The patch is itself the button, so a press anywhere on it counts, and its disabled look
        // is turned off.
        var patch = Ui.Panel(face, Patch, new Vector2(0, y), new Vector2(360, 88), name).Thing;
        var button = patch.Add<Button>();
        button.LooksDisabled = false;
        button.Clicked += press;
        // Without an icon the words may use 310 of the 360. With one they start at 12 - 128 =
        // -116, which is 6 to the right of the icon's edge at -180 + 10 + 48 = -122.
        if (icon == null) return Words(patch, 28, new Vector2(-10, 0), new Vector2(310, 82), "Text");
        Ui.Image(patch, icon, Side.Left.At(10, 0), new Vector2(48)).IsTouchable = false;
        return Words(patch, 28, new Vector2(12, 0), new Vector2(256, 82), "Text");
    }

    private static void AddRewardFace(ViewMissionDiscovery view, Thing face)
    {
        view.rewardCoins = Ui.Counter(face, Icons.Coin, "", new Vector2(8, -84), counterSize, "Coins");
        view.rewardGems = Ui.Counter(face, Icons.Gem, "", new Vector2(8, -168), counterSize, "Gems");
        // Lies at the height of the gems, as it is said in their stead when there is no special
        // reward.
        view.rewardNoSpecial = Frames.Text(face, "QZM_DISCMISSIONS_NO_SPECIAL", 28, new Vector2(0, -168), new Vector2(350, 60), Texts.Dark);
        var claim = Frames.Button(face, "QZM_SHARKDAILY_CLAIM", Skin.Buy, new Vector2(0, ButtonY), buttonSize, view.claim, "BtnClaim");
        (view.btnClaim, claim.IsMain) = (claim.Thing, true);
    }
}
