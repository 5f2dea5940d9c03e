using SharkTide.Content.frontend;
using SharkTide.Content.pictures;
using static SharkTide.Content.china.camera.CameraParts;

namespace SharkTide.Content.china.camera;

/// <summary>The three full screens of the shark camera. This part has what they share: the top of the screen and the strip.</summary>
internal static partial class HeadScreens
{
    private const float StripWidth = 1620, ArrowX = 886, BookmarkWidth = 100;

    /// <summary>By stars, from the material up: the colours of the photographer's cloths.</summary>
    private static readonly string[] ribbonColours = ["A8946F", "2FAECB", "3BA968", "3F7FE0", "9558DC", "EE6A98", "F2802A", "E8A400"];

    /// <summary>A wall with a light on it, the way back, and the title. Gives back the button that closes.</summary>
    private static Button Room(Thing root, string titleKey, string wall, string light)
    {
        root.Add<Area>().Stretch();
        Ui.Veil(root, name: "Wall").Colour = Colour.Hex(wall);
        Decor(root, CameraLooks.Light, new Vector2(0, 330), new Vector2(2600, 1500), light);
        Frames.Text(root, titleKey, 64, Side.TopLeft.At(170, -28), new Vector2(290, 90), Texts.Headline, "Title").Align = Side.Left;
        return Ui.IconButton(root, Icons.Return, Skin.Back, Side.TopLeft.At(36, -20), 106, name: "Btn_Close");
    }

    /// <summary>Gives back the object that holds the strip and its arrows.</summary>
    private static Thing Strip<TRecord, TView>(HeadListScreen<TRecord, TView> screen, float y, float height, float margin = 0)
        where TRecord : class where TView : HeadItemView<TRecord>
    {
        var size = new Vector2(StripWidth, height);
        var panel = Ui.Area(screen.Thing, "List", new Vector2(0, y), size).Thing;
        var entry = Ui.Area(panel, "Entry", default, size).Thing;
        entry.Add<Button>().Moves = false;
        screen.m_btnToCaptureJoypad = entry.Add<ButtonListener>();

        // The margin leaves room for the ring around a head that stands at the very end.
        var seen = Ui.Area(entry, "Seen", default, size + new Vector2(2 * margin, 0)).Thing;
        seen.Add<Mask>();
        var window = Ui.Image(seen, null, default, size, "Scroll");
        window.Colour = Colour.Clear;
        screen.m_scrollViewContent = Ui.Area(window.Thing, "Content", Side.Left.At(), size);
        var scroll = screen.m_scrollRect = window.Thing.Add<ScrollView>();
        scroll.HasRoomForRing = true;
        scroll.Content = screen.m_scrollViewContent;
        scroll.IsHorizontal = true;
        scroll.IsVertical = false;
        screen.m_scrollRectPos = window.Thing.Add<ScrollRectPosition>();
        screen.m_scrollRectPos.m_itemsGameObjectRoot = screen.m_scrollViewContent.Thing;

        screen.m_arrowLeft = Arrow(panel, Icons.Left, -ArrowX, screen.OnButton_PreviousCategory);
        screen.m_arrowRight = Arrow(panel, Icons.Right, ArrowX, screen.OnButton_NextCategory);
        return panel;
    }

    /// <summary>Keys need no arrows: the strip follows the selection.</summary>
    private static Thing Arrow(Thing panel, Sprite icon, float x, Action turn)
    {
        var arrow = Ui.IconButton(panel, icon, Skin.Back, new Vector2(x, 0), 104, turn);
        arrow.Navigation = Navigation.None;
        return arrow.Thing;
    }

    /// <summary>Silk ribbons, from seven stars down; the eighth is for the material.</summary>
    private static (Thing Holder, Area[] Bookmarks) Bookmarks(Thing root, int count, float height)
    {
        var holder = Ui.Area(root, "Bookmarks").Thing;
        holder.On = false;
        var bookmarks = new Area[count];
        for (var i = 0; i < count; i++)
        {
            var stars = ribbonColours.Length - 1 - i;
            bookmarks[i] = Ui.Area(holder, "Bookmark", Side.Left.At(), new Vector2(BookmarkWidth, height));
            var ribbon = Decor(bookmarks[i].Thing, CameraLooks.Ribbon, Side.Top.At(), new Vector2(76, 110 + Math.Max(stars, 1) * 52), ribbonColours[stars]);
            for (var star = 0; star < stars; star++) Decor(ribbon.Thing, Icons.Star, Side.Top.At(0, -44 - star * 52), new Vector2(52));
            if (stars == 0) Decor(ribbon.Thing, HeadPictures.Heads[^1], Side.Top.At(0, -44), new Vector2(60));
        }
        return (holder, bookmarks);
    }

    private static Thing Emptiness(Thing root, string key, float y, TextStyle style)
    {
        var note = Ui.Area(root, "Empty", new Vector2(0, y)).Thing;
        Decor(note, CameraLooks.Camera, new Vector2(0, 90), new Vector2(200));
        Frames.Text(note, key, 42, new Vector2(0, -90), new Vector2(1200, 130), style);
        return note;
    }
}
