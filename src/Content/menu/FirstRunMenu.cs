/*
 * Builds the first menu of a new player on a bare root: a logo, a large play button, options and
 * the cloud icon, with the handlers taken from the UIMenu_FirstRun component added before them.
 */
using SharkTide.Content.frontend;

namespace SharkTide.Content.menu;

/// <summary>What a new player sees: the name of the game, a shark, and the way into the sea.</summary>
internal static class FirstRunMenu
{
    [Template("UIPrefabs/Menus/Menu_firstRun")]
    private static void Build(Thing root)
    {
        root.Add<Area>().Stretch();
        var menu = root.Add<UIMenu_FirstRun>();
        var logo = Ui.Image(root, null, Side.TopLeft.At(44, -40), new Vector2(640, 330), "Logo");
        logo.KeepsShape = true;
        logo.IsTouchable = false;
        // The image is made without a sprite and gets only a name here, so the picture is left to
        // the localizer.
        logo.Thing.Add<UIImageLocalizer>().m_imageName = "Logo";
        var play = Frames.Button(root, "FE_MENU_PLAY", Skin.Go, new Vector2(0, -350), new Vector2(580, 196), menu.OnButton_Play, "BtnPlay");
        play.Thing.GetBelow<Label>(withInactive: true)!.TextSize = 116;
        menu.m_playButtonGO = play.Thing;
        menu.m_optionsButtonGO = Ui.IconButton(root, Icons.Gear, Skin.Back, Side.BottomLeft.At(36, 36), 110,
            menu.OnButton_Options, "BtnOptions").Thing;
        CloudIcon.Build(root, Side.BottomLeft.At(170, 41), CloudSaveIconView.EPlace.None, menu.OnButton_CloudSave);
    }
}
