/*
 * Attaches manager components to the roots of three templates and fills in their fields. Each
 * method is tied to a path by its Template attribute and works on the root it is handed. They
 * share no state, so none depends on another having run.
 */
using QZM;
using SharkTide.Content.pictures;

namespace SharkTide.Content.china;

/// <summary>The edition's managers that need more than their component.</summary>
internal static class EditionSingletons
{
    /// <summary>After the camera of the menu's sea, and before that of its sharks.</summary>
    private const float UnderSharkDepth = 0.5f;

    [Template("singleton/QZMManager")]
    private static void Manager(Thing root) => root.Add<QZMManager>().dailySharkControllerPrefab = Templates.Get(errands.DailyTasks.Path)!;

    [Template("singleton/QZMSprite")]
    private static void Pictures(Thing root)
    {
        var all = root.Add<QZMSprite>();
        all.point = EditionPictures.Pearl;
        all.apple = EditionPictures.Account;
        all.sharkLevelUp = EditionPictures.LevelUp;
        // Sizes count from 0 while the fields count from 1, so coin1 takes Coins(0) and coin6
        // takes Coins(5).
        static Sprite Coins(int size) => Atlas.GetChestOfCoins(size)!;
        static Sprite Gems(int size) => Atlas.GetChestOfGems(size)!;
        (all.coin1, all.coin2, all.coin3, all.coin4, all.coin5, all.coin6) = (Coins(0), Coins(1), Coins(2), Coins(3), Coins(4), Coins(5));
        (all.gem1, all.gem2, all.gem3, all.gem4, all.gem5, all.gem6) = (Gems(0), Gems(1), Gems(2), Gems(3), Gems(4), Gems(5));
    }

    [Template("singleton/UIUnderShark")]
    private static void UnderShark(Thing root)
    {
        var under = root.Add<UIUnderShark>();
        var camera = under.cameraUI = new Thing("Camera", root).Add<Camera>();
        camera.Depth = UnderSharkDepth;
        // Clearing nothing keeps what earlier cameras drew, and the zero mask below selects no
        // layer.
        camera.Clearing = Clearing.Nothing;
        camera.LayerMask = 0;
        under.canvas = new Thing("Canvas", root);
        under.canvas.Add<Canvas>().Camera = camera;
    }
}
