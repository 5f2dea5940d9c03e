/*
 * Builds the four kinds of tile that the strips are filled with: heads in the catalogue, the
 * player's own heads, heads and bonuses to choose from, and copies on the film. Each template
 * starts with Tile, which sets the size and adds the view and a button, then draws from back to
 * front and stores the parts in the view's fields. The small helpers Sign, Badge, Count and Banner
 * make the marks on top. Only the last two templates connect the button to the view's click
 * handler.
 */
using SharkTide.Content.frontend;
using static SharkTide.Content.china.camera.CameraParts;

namespace SharkTide.Content.china.camera;

/// <summary>The heads on the strips. They are so wide that a screen's few views always reach from edge to edge.</summary>
internal static class HeadTiles
{
    /// <summary>
    /// Completes the template paths, so a change here moves the four tiles together.
    /// </summary>
    private const string Folder = "UIPrefabs/Nested/";

    /// <summary>Every tile is a button, so that keys can walk along the strip.</summary>
    private static (T View, Button Button) Tile<T>(Thing root, float width, float height) where T : Component, new()
    {
        root.Add<Area>().Pin(Side.Left).Size = new Vector2(width, height);
        // A clear image draws nothing but gives the button its full area to be touched on.
        root.Add<Image>().Colour = Colour.Clear;
        return (root.Add<T>(), root.Add<Button>());
    }

    /// <summary>
    /// Gives back the object and not the image, since the views keep these marks as things to
    /// switch on and off.
    /// </summary>
    private static Thing Sign(Thing parent, Sprite icon, Spot at, float edge) => Decor(parent, icon, at, new Vector2(edge)).Thing;

    /// <summary>
    /// The icon takes 0.66 of the disc, so about 42 of the usual 64, and sits 3 above the middle.
    /// </summary>
    private static Thing Badge(Thing parent, Skin skin, Sprite icon, Vector2 at, float edge = 64)
    {
        var badge = Decor(parent, skin.Round, at, new Vector2(edge), "Badge").Thing;
        Sign(badge, icon, new Vector2(0, 3), edge * 0.66f);
        return badge;
    }

    /// <summary>
    /// Gives back the label inside the pill; the pill is its parent and stays visible when the text
    /// is empty.
    /// </summary>
    private static Label Count(Thing root, Vector2 at) =>
        Blank(Decor(root, Skin.Pill, at, new Vector2(104, 48), "Count").Thing, 32, default, new Vector2(88, 44));

    [Template(Folder + "Nested_camerahead_zuzevaz_scroll")]
    private static void InCatalogue(Thing root)
    {
        var (view, _) = Tile<QZMMI_CameraHead_HeadItem>(root, 264, 340);
        Decor(root, CameraLooks.Print, default, new Vector2(240, 334), "Print");
        (view.m_AnchorObject3D, view.m_AnchorObject3DFrame) = HeadViews.Head(root, new Vector2(0, 48), 192);
        (view.m_fxObject3D, view.m_fxchorObject3DFrame) = (view.m_AnchorObject3D.Add<UIColorFX>(), view.m_AnchorObject3DFrame.Add<UIColorFX>());
        // It comes after the head and is larger, 216 against 192, so it covers the photo. At 0.45
        // alpha the photo still shows through.
        view.m_objNotGeted = Decor(root, CameraLooks.Print, new Vector2(0, 48), new Vector2(216), "NotCollected").Thing;
        view.m_objNotGeted.Get<Image>()!.Alpha = 0.45f;
        Sign(view.m_objNotGeted, Icons.Question, new Vector2(66, -62), 70);
        view.m_headName = Blank(root, 30, new Vector2(0, -80), new Vector2(224, 40), CameraLooks.Ink);
        view.m_headProperty = Bonus(root, new Vector2(0, -130), new Vector2(224, 48));
    }

    /// <summary>
    /// Uses the same view class as the catalogue but fills fewer fields: m_objNotGeted, the
    /// effects, m_headName and m_headProperty stay unset here, as m_labName does there.
    /// </summary>
    [Template(Folder + "Nested_camerahead_head_scroll")]
    private static void Owned(Thing root)
    {
        var (view, _) = Tile<QZMMI_CameraHead_HeadItem>(root, 240, 220);
        Decor(root, CameraLooks.Print, default, new Vector2(212), "Print");
        Sign(root, CameraLooks.Corners, default, 212);
        (view.m_AnchorObject3D, view.m_AnchorObject3DFrame) = HeadViews.Head(root, default, 172);
        view.m_labName = Count(root, new Vector2(0, -84));
    }

    [Template(Folder + "Nested_cameraupgrade_sethead_scroll")]
    private static void ToChoose(Thing root)
    {
        var (view, button) = Tile<QZMMI_CameraSetHead_Item>(root, 264, 226);
        button.Clicked += view.OnButton_Click;

        // The tile has two full sides in the same place, one for the photo and one for the bonus.
        // Neither is switched off here, and the variable is used again for the second.
        var side = view.m_rootHead = Ui.Full(root, "Root_Head").Thing;
        // The ray is 236 wide behind a print of 208, so 14 of light shows on each side.
        view.m_objRayHead = Decor(side, CameraLooks.Glow, default, new Vector2(236), "Ray").Thing;
        Decor(side, CameraLooks.Print, default, new Vector2(208), "Print");
        Sign(side, CameraLooks.Corners, default, 208);
        (view.m_AnchorObject3D, view.m_AnchorObject3DFrame) = HeadViews.Head(side, default, 172);
        (view.m_fxObject3D, view.m_fxchorObject3DFrame) = (view.m_AnchorObject3D.Add<UIColorFX>(), view.m_AnchorObject3DFrame.Add<UIColorFX>());
        view.m_objHeadLock = Sign(side, Icons.Lock, new Vector2(66, -62), 70);
        view.m_objChooseHead = Badge(side, Skin.Buy, Icons.Tick, new Vector2(78, -74));

        // The back of the photo, with what is written on it.
        side = view.m_rootProperty = Ui.Full(root, "Root_Property").Thing;
        view.m_objRayProperty = Decor(side, CameraLooks.Glow, default, new Vector2(262, 236), "Ray").Thing;
        Decor(side, CameraLooks.Print, default, new Vector2(238, 208), "Print");
        view.m_labTtitle = Blank(side, 32, new Vector2(0, 44), new Vector2(224, 56), CameraLooks.Ink);
        view.m_labProperty = Bonus(side, new Vector2(0, -46), new Vector2(224, 56));
        // The lock lies over the bonus, since it is added later at nearly the same spot.
        view.m_objPropertyLock = Sign(side, Icons.Lock, new Vector2(0, -44), 70);
        view.m_objChooseProperty = Badge(side, Skin.Buy, Icons.Tick, new Vector2(100, 92), 56);
    }

    [Template(Folder + "Nested_cameraupgrade_show_scroll")]
    private static void OnFilm(Thing root)
    {
        var (view, button) = Tile<QZMMI_CameraUpgrade_Item>(root, 240, 226);
        button.Clicked += view.OnButton_Click;
        // Small enough to leave the ring around a selected neighbour in sight.
        Decor(root, (Sprite?)null, new Vector2(0, 4), new Vector2(196), "1C1412", "Exposure");
        (view.m_AnchorObject3D, view.m_AnchorObject3DFrame) = HeadViews.Head(root, new Vector2(0, 4), 184);
        view.m_labName = Count(root, new Vector2(0, -86));

        // Both badges share this corner, so the second would hide the first if both were on. At 64
        // wide they reach to 112 and 108, just inside the tile's 120 and 113.
        var corner = new Vector2(80, 76);
        view.m_objHint = Badge(root, Skin.Buy, Icons.Up, corner);
        view.m_objCanUse = Badge(root, Skin.Back, Icons.Plus, corner);
        // The lock, the tick and the banners hang on this one object, so switching it off clears
        // the middle of the tile and leaves the corner badges alone.
        var marks = view.m_objCenter = Ui.Full(root, "Marks").Thing;
        view.m_objLock = Sign(marks, Icons.Lock, default, 84);
        view.m_objUseChoose = Badge(marks, Skin.Buy, Icons.Tick, default, 96);
        view.m_objMaxLevel = Banner(marks, Skin.Violet, "QZM_HOME_PHOTO_TIP19");
        view.m_objChoosed = Banner(marks, Skin.Gold, "QZM_HOME_PHOTO_TIP36");
    }

    /// <summary>
    /// The place is fixed, so of two banners on the same tile the later one covers the other.
    /// </summary>
    private static Thing Banner(Thing marks, Skin skin, string key)
    {
        var banner = Decor(marks, skin, new Vector2(0, -30), new Vector2(190, 50), "Banner").Thing;
        Frames.Text(banner, key, 30, default, new Vector2(170, 44));
        return banner;
    }
}
