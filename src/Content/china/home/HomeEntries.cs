/*
 * Builds what the shark home and its pub show on the main menu: the home tile, the pub's entry,
 * the stop button and the sign for a shark on a task. HomeTile is called with a panel and a
 * handler, while the other three are templates that place their own root through MenuPlaces. The
 * tile and the pub's entry are painted in the greys of Skin.Cannot and get their colours from the
 * ramp that Colouring makes.
 */
using QZM;
using SharkTide.Content.frontend;
using SharkTide.Content.menu;
using SharkTide.Content.pictures;
using static SharkTide.Content.china.home.HomeParts;

namespace SharkTide.Content.china.home;

/// <summary>What the home and its pub put on the main menu.</summary>
internal static class HomeEntries
{
    /// <summary>Painted grey; its colour comes with the shark that opens it.</summary>
    public static Button HomeTile(Thing panel, Action handler)
    {
        // The skin must be Skin.Cannot, because the ramp below is laid out for its greys.
        var button = MenuEntries.Tile(panel, MenuPlaces.Home, MenuIcons.Home, "QZM_MENU_HOME", Skin.Cannot, handler, "BtnHome");
        var home = button.Add<QZMHomeButton>();
        (home.m_allHeadSprites, home.m_allHeadFrameSprites) = (HeadPictures.Heads, HeadPictures.Frames);
        (home.m_allStarSprites, home.m_allHeadLevelSprites) = (HeadPictures.Stars, HeadPictures.Levels);
        (home.btnMode, home.colorFX) = (button, Colouring(button.Thing, "0A7379", "14A9A6", "7CF2DA"));
        (home.locked, home.tip) = MenuEntries.Padlock(button.Thing);
        home.hintObj = Hint(button.Thing, new Vector2(58, 60));
        home.newHintObj = Ui.Panel(button.Thing, Skin.Danger, new Vector2(-14, 68), new Vector2(76, 48), "New").Thing;
        Frames.Text(home.newHintObj, "FE_EQUIP_NEW", 26, new Vector2(0, 4), new Vector2(62, 36), Skin.Danger.Text);
        (home.newHintObj.LocalAngles, home.newHintObj.On) = (new Vector3(0, 0, 12), false);
        return button;
    }

    [Template("prefabs/sharkPubEnter")]
    private static void Enter(Thing root)
    {
        var room = MenuPlaces.PubEnter.Put(root);
        var enter = root.Add<SharkPubEnter>();
        var button = MenuEntries.Round(root, new MenuPlace(default, room.Size), MenuIcons.Mug, "QZM_HOME_TAB_PUB", enter.onClick, "BtnPub").Thing;
        // Only the disc is repainted, found by the name that MenuEntries.Round gives it; without
        // that child the next line fails.
        var disc = button.Child("Disc")!;
        disc.Get<Image>()!.Skin = Skin.Cannot.Round;
        enter.colorFX = Colouring(disc, "123F74", "16528F", "3C9BD8");
        (enter.locked, enter.tip) = MenuEntries.PadlockOnRound(button);
    }

    [Template("prefabs/sharkPubStop")]
    private static void Stop(Thing root)
    {
        var room = MenuPlaces.PubStop.Put(root);
        var stop = root.Add<SharkPubStop>();
        var button = Ui.Button(root, " ", Skin.Go, default, room.Size, stop.onClick, "BtnStop");
        // The label belongs to the button and is looked up, so StopButton's component can change
        // the words later.
        stop.m_labStop = button.Thing.GetBelow<Label>(withInactive: true)!;
        stop.m_labStop.TextSize = 56;
        // Switches off the whole root, component included. In Tip below only the note is off, and
        // the root with PubTaskTip stays on.
        root.On = false;
    }

    [Template("prefabs/PubTaskTip")]
    private static void Tip(Thing root)
    {
        var room = MenuPlaces.BusyTip.Put(root);
        var tip = root.Add<PubTaskTip>();
        var note = tip.root = Ui.Panel(root, Skin.Paper, default, room.Size, "Tip").Thing;
        Decor(note, MenuIcons.Mug, new Vector2(-156, 0), new Vector2(112));
        var words = Frames.Text(note, "QZM_HOME_BAR_ON_TASK", 36, new Vector2(66, 0), new Vector2(326, 130), Inked);
        (tip.words, words.Wraps) = (words.Get<UILocalizePro>()!, true);
        note.On = false;
    }

    /// <summary>
    /// Turns the three greys of <see cref="Skin.Cannot"/> into these colours, while it is switched on. White stays white.
    /// </summary>
    private static UIColorFX Colouring(Thing face, string lip, string bottom, string top)
    {
        var (dark, middle, light) = (Colour.Hex(lip), Colour.Hex(bottom), Colour.Hex(top));
        var colouring = face.Add<UIColorFX>();
        // A strip 64 wide that is read by brightness, dark on the left. The lip colour stands at
        // 0.44, the bottom at 0.59, the top at 0.82 and white at 0.98, with a blend between each
        // two: 0.705 is halfway from 0.59 to 0.82 and gives half bottom, half top. If the greys of
        // the skin change, these numbers must follow.
        colouring.colorRamp = Picture.Paint(64, 1, (x, _) => x < 0.59f ? Colour.Lerp(dark, middle, Maths.Between(0.44f, 0.59f, x))
            : x < 0.82f ? Colour.Lerp(middle, light, Maths.Between(0.59f, 0.82f, x))
            : Colour.Lerp(light, Colour.White, Maths.Between(0.82f, 0.98f, x)));
        return colouring;
    }
}
