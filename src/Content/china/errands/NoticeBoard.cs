/*
 * Builds the main menu's button for the daily tasks and the screen with a strip of notes, one for
 * each task. Screen makes the menu, gets the first card's room from Strip and lets Note fill it as
 * the itemPrefab. Note builds the parts that stay the same, and AddFoot stacks the possible
 * endings of a note in one spot, where the view can show the one that fits.
 */
using QZM;
using SharkTide.Content.frontend;
using SharkTide.Content.menu;
using SharkTide.Content.pictures;
using static SharkTide.Content.china.errands.ErrandParts;

namespace SharkTide.Content.china.errands;

/// <summary>The daily tasks: notes on the harbour's board, and the button that leads there.</summary>
internal static class NoticeBoard
{
    /// <summary>
    /// Five rooms of 332 make a window 1660 wide; a note takes 300 of each, so 32 stay between two.
    /// The foot is counted from the middle of a note.
    /// </summary>
    private static readonly Vector2 room = new(332, 720), foot = new(0, -246), footSize = new(256, 96);

    private static readonly Skin plank = new()
    {
        Top = Colour.Hex("A86C34"), Bottom = Colour.Hex("74441C"), Rim = Colour.Hex("4C2C14"), RimWidth = 6, Radius = 16,
    };

    /// <summary>
    /// The radius of 200 is more than half of the window's 170, so no straight edge is left and the
    /// panel looks round.
    /// </summary>
    private static readonly Skin porthole = new()
    {
        Top = Colour.Hex("8CE4F8"), Bottom = Colour.Hex("2888D0"), Rim = Colour.Hex("D8A040"), RimWidth = 10, Radius = 200, Shadow = 0.25f
    };

    [Template("prefabs/dailySharkMission")]
    private static void Entry(Thing root)
    {
        var place = MenuPlaces.DailyShark;
        place.Put(root);
        var entry = root.Add<DailySharkMissionButton>();
        // Makes one face of the button. Two are laid on the same spot, one for use with a
        // connection and one without, each with its own handler.
        Thing Face(Action press, string name) =>
            MenuEntries.Round(root, new MenuPlace(default, place.Size), MenuIcons.Calendar, TextKey.dailyShark, press, name).Thing;
        (entry.enableGO, entry.netGO) = (Face(entry.clicked, "BtnDailyTasks"), Face(entry.clickedNetUnreachable, "BtnDailyTasksOffline"));
        // The icon is found by the name that MenuEntries.Round gives it. If that name changes, the
        // lookup finds nothing and the template fails here.
        entry.netGO.FindBelow("Image_Icon")!.Get<Image>()!.Colour = Colour.Hex("98A4B0");
        Ui.Image(entry.netGO, EditionPictures.NetNotReachable, new Vector2(32, -6), new Vector2(52)).IsTouchable = false;
        // The entry starts as if there were a connection; both faces at once would lie on top of
        // each other.
        entry.netGO.On = false;
        entry.tipGO = Templates.Make("UIPrefabs/Notifications/NotificationGlobe", under: root)!;
        // Clear of the countdown on the next button.
        (entry.tipGO.LocalPosition, entry.tipGO.On) = (new Vector3(32, 46, 0), false);
    }

    [Template("UIPrefabs/Menus/MenuDailyShark")]
    private static void Screen(Thing root)
    {
        root.Add<Area>().Stretch();
        var menu = root.Add<MenuDailyShark>();
        Ui.Image(root, ErrandPictures.Board, Side.Bottom.At(0, 0), new Vector2(1800, 900), "Board");
        var sign = Ui.Panel(root, plank, Side.TopLeft.At(190, -50), new Vector2(800, 140), "Sign").Thing;
        sign.LocalAngles = new Vector3(0, 0, 1.5f);
        Ui.Image(sign, MenuIcons.Calendar, Side.Left.At(28, 2), new Vector2(100));
        Frames.Text(sign, TextKey.dailyShark, 66, new Vector2(-110, 0), new Vector2(300, 90), Texts.Golden);
        Frames.Text(sign, "QZM_SHARKDAILY_RESET", 30, new Vector2(216, -2), new Vector2(320, 92), Texts.Small);
        // The note is given the menu too, because its buttons call the menu with the view they
        // belong to.
        menu.itemPrefab = Note(Strip(root, -66, room, 5, menu.onLeft, menu.onRight), menu);
        var chest = Ui.Panel(root, Skin.Pill, Side.Bottom.At(0, 66), new Vector2(1180, 64), "Chest").Thing;
        Ui.Image(chest, Icons.Gift, Side.Left.At(18, 0), new Vector2(56)).IsTouchable = false;
        // DailyChestNote holds the label, which begins empty.
        chest.Add<DailyChestNote>().text = Ui.Label(chest, "", 32, new Vector2(30, 0), new Vector2(1060, 50), Texts.Plain, "Text");
        menu.spinner = Waiting(root);
    }

    /// <summary>
    /// Fills the room with one note and gives back its view. The emblem and the reward's icon have
    /// no sprite yet, as they depend on the task.
    /// </summary>
    private static DailySharkItemView Note(Thing place, MenuDailyShark menu)
    {
        var view = place.Add<DailySharkItemView>();
        var note = Ui.Panel(place, Sheet, new Vector2(0, -6), new Vector2(300, 640), "Note").Thing;
        Ui.Image(note, ErrandPictures.Pin, new Vector2(0, 324), new Vector2(60), "Pin");
        var window = Ui.Panel(note, porthole, new Vector2(0, 196), new Vector2(170), "Porthole").Thing;
        view.emblem = Ui.Image(window, null, default, new Vector2(108), "Emblem");
        // Nine pictures in the order of DailyTasks.Kind, from Time at 0 to PVP at 8; Eat is 5
        // there and the fish is 5 here. A kind added or moved in one list must be added or moved
        // in the other.
        view.emblems = [Icons.Clock, Icons.Fin, Icons.Coin, MenuIcons.Trophy, Icons.Shield, Icons.Fish, Icons.Heart, Icons.Map, MenuIcons.Duel];
        view.description = Words(note, 32, new Vector2(0, 36), new Vector2(268, 136), "Description");
        view.progress = EditionWidgets.Progress(note, new Vector2(0, -60), new Vector2(260, 44));
        var reward = Ui.Panel(note, Patch, new Vector2(0, -140), new Vector2(260, 88), "Reward").Thing;
        view.icon = Ui.Image(reward, null, new Vector2(-82, 0), new Vector2(72), "Icon");
        view.amount = Ui.Label(reward, "", 46, new Vector2(38, 0), new Vector2(164, 60), Ink, "Amount");
        AddFoot(view, note, menu);
        return view;
    }

    /// <summary>
    /// Claim, go, later, claimed and locked lie on the same foot. They stand for different states
    /// of one task, so just one of them should be seen at a time.
    /// </summary>
    private static void AddFoot(DailySharkItemView view, Thing note, MenuDailyShark menu)
    {
        var claim = Frames.Button(note, "QZM_SHARKDAILY_CLAIM", Skin.Buy, foot, footSize, () => menu.onClaim(view), "BtnClaim");
        (view.claim, claim.IsMain) = (claim.Thing, true);
        view.goDoing = Frames.Button(note, "QZM_SHARKDAILY_GO", Skin.Go, foot, footSize, () => menu.onGoDoing(view), "BtnGo").Thing;
        view.goDoing.Get<Button>()!.IsCostly = true;
        view.incomplete = Frames.Text(note, "QZM_SHARKDAILY_LATER", 34, foot, footSize, Texts.Dark).Thing;
        view.claimed = Ui.Panel(note, Skin.GreenPill, foot, new Vector2(240, 76), "Claimed").Thing;
        view.claimed.LocalAngles = new Vector3(0, 0, 7);
        Ui.Image(view.claimed, Icons.Tick, Side.Left.At(18, 0), new Vector2(52));
        Frames.Text(view.claimed, "QZM_SHARKDAILY_CLAIMED", 36, new Vector2(26, 0), new Vector2(150, 52));
        // Wider than the buttons, to hold a lock and a sentence: 272 of the note's 300. The lock
        // ends at -136 + 16 + 52 = -68 and the words start at 28 - 92 = -64.
        var locked = Ui.Panel(note, Skin.Pill, foot, footSize with { X = 272 }, "Locked").Thing;
        Ui.Image(locked, Icons.Lock, Side.Left.At(16, 0), new Vector2(52));
        view.lockTip = Ui.Label(locked, "", 28, new Vector2(28, 0), new Vector2(184, 80), Texts.Plain, "Text");
        // A longer condition breaks into lines and shrinks from 28, but not below 24, where it
        // would be hard to read.
        view.lockTip.Wraps = view.lockTip.Fits = true;
        view.lockTip.LeastSize = 24;
    }
}
