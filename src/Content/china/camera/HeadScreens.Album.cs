/*
 * Builds the album screen on the root it is given: the room, two page tabs, the book, the strip of
 * heads, a note for an empty page, and eight bookmarks from seven stars down to the material. The
 * order of the calls is the order of the layers, so Book comes before the strip that lies on it.
 * The card screen uses Book too, with another height.
 */
using static SharkTide.Content.china.camera.CameraParts;

namespace SharkTide.Content.china.camera;

/// <summary>The album lies open on a table: leather, thick pages, and a spiral along its upper edge.</summary>
internal static partial class HeadScreens
{
    [Template(QZMSharkCamera_ShowHeads.PATH)]
    private static void Album(Thing root)
    {
        var screen = root.Add<QZMSharkCamera_ShowHeads>();
        screen.m_btnClose = Room(root, "QZM_HOME_PHOTO_TITLE02", "123F54", "3FA0B480");
        screen.m_btnZuzevaz = Tab(root, "QZM_HOME_PHOTO_BTN04", new Vector2(-320, 466), new Vector2(280, 92), () => screen.OnButton_ChangePage(0));
        screen.m_btnHead = Tab(root, "QZM_HOME_PHOTO_BTN05", new Vector2(-20, 466), new Vector2(280, 92), () => screen.OnButton_ChangePage(1));
        Book(root, y: -66, height: 850);
        screen.m_scrollPanel = Strip(screen, y: -86, height: 800);
        screen.m_objNoHeads = Emptiness(root, "QZM_HOME_PHOTO_TIP08", -86, CameraLooks.Ink);
        (screen.m_parentBookmark, screen.m_bookmarks) = Bookmarks(root, 8, 800);
    }

    private static void Book(Thing root, float y, float height)
    {
        var book = Decor(root, CameraLooks.Leather, new Vector2(0, y), new Vector2(1860, height + 60), "Book").Thing;
        // The widest sheet goes in first: sheet 2 is 1666 wide at y -4, and sheet 0 ends on top,
        // 1630 wide at y 6.
        for (var sheet = 2; sheet >= 0; sheet--)
        {
            Decor(book, CameraLooks.Page, new Vector2(0, 6 - sheet * 5), new Vector2(StripWidth + 10 + sheet * 18, height), "Page");
        }
        for (var ring = -9; ring <= 9; ring++)
        {
            Decor(book, CameraLooks.Undeveloped, new Vector2(ring * 84, height / 2 - 22), new Vector2(26), "Hole");
            Decor(book, Skin.Knob, new Vector2(ring * 84, height / 2 + 4), new Vector2(18, 62), "Ring");
        }
    }
}
