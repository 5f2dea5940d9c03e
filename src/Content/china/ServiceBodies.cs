/*
 * Fills two service windows, the privacy policy and the support sheet. In both, a view component
 * on the root receives empty labels from MessageBodies.Text to fill, while captions and pictures
 * are fixed here. Helper paints the decoration beside the policy, and Fact builds one row of the
 * support sheet and returns the label for its value.
 */
using QZM;
using SharkTide.Content.frontend;
using SharkTide.Content.menu;
using SharkTide.Content.pictures;

namespace SharkTide.Content.china;

/// <summary>What the small buttons below the purse show.</summary>
internal static class ServiceBodies
{
    private const float SupportWidth = 960, FactHeight = 122;

    /// <summary>
    /// Shapes are painted in the order given, so the bands cover lid and box, and the lock covers
    /// the bands. The keyhole's arc ends at 50.1 and not at 50, because an SVG arc that ends where
    /// it starts draws nothing.
    /// </summary>
    private static readonly Sprite chest = Drawn.Picture("save chest",
        new("M10 46Q10 16 34 16H66Q90 16 90 46Z", "#E09A50", "#9A5A20"), new("M10 46H90V86H10Z", "#C98340", "#7A4316"),
        new("M22 18H32V86H22ZM68 18H78V86H68ZM10 42H90V51H10Z", "#FFE08A", "#D89A1E"), new("M42 38H58V62H42Z", "#FFF0B0", "#E0A01E"),
        new("M50 46A4 4 0 1 0 50.1 46Z", "#5A3410"));

    [Template(PrefabPath.popupPrivacyPolicy)]
    private static void Privacy(Thing root)
    {
        root.Add<Area>().Size = new Vector2(1600, 690);
        // The reef of the window stands below the last line.
        var text = root.Add<PrivacyView>().text = MessageBodies.Text(root, Side.TopLeft.At(0, 0), new Vector2(1230, 564));
        // Replaces the 44 that Text sets. Its lower limit of 24 stays, so a long policy can shrink
        // only a little.
        text.TextSize = 30;
        text.Align = Side.Left;
        text.LineSpacing = 1.12f;
        // The panel is 344 wide and the text 1230, which leaves 26 of the 1600 between them.
        Helper(root, Side.TopRight.At(0, -20), Icons.Shield);
    }

    [Template(PrefabPath.support)]
    private static void Support(Thing root)
    {
        root.Add<Area>().Size = new Vector2(SupportWidth, 590);
        Frames.Text(root, "QZM_SUPPORT_HINT", 38, Side.Top.At(0, 0), new Vector2(SupportWidth, 60), Texts.Small);
        var view = root.Add<SupportView>();
        // Rows follow every 132 units, 122 for the row and 10 for the gap. The last ends at 458
        // and the button starts at 590 - 108 = 482, so a fourth row needs a taller root.
        view.version = Fact(root, Icons.Fin, "QZM_SUPPORT_VERSION", -72);
        view.userID = Fact(root, EditionPictures.Account, "QZM_SUPPORT_USER", -204);
        view.folder = Fact(root, chest, "QZM_SUPPORT_FOLDER", -336);
        view.copy = Frames.Button(root, "QZM_SUPPORT_COPY", Skin.Go, Side.Bottom.At(0, 0), new Vector2(380, 108), view.OnCopyClicked);
    }

    /// <summary>A shark in bright water with what it brings.</summary>
    private static void Helper(Thing root, Spot at, Sprite thing)
    {
        var size = new Vector2(344, 500);
        var sea = Ui.Panel(root, ItemTile.Water, at, size, "Sea").Thing;
        Ui.Image(sea, ItemTile.Rays, default, size, "Light").Alpha = 0.7f;
        Ui.Image(sea, SharkPictures.Portrait(SharkType.reef), new Vector2(-6, 84), new Vector2(330), "Shark");
        Ui.Image(sea, thing, new Vector2(44, -132), new Vector2(190), "Thing");
    }

    /// <summary>A picture in a porthole, what it stands for, and below that what there is to know.</summary>
    private static Label Fact(Thing root, Sprite picture, string key, float y)
    {
        var row = Ui.Panel(root, Skin.Paper, Side.Top.At(0, y), new Vector2(SupportWidth, FactHeight), "Fact").Thing;
        var porthole = Ui.Panel(row, ItemTile.Water, Side.Left.At(14, 0), new Vector2(FactHeight - 24), "Porthole").Thing;
        Ui.Image(porthole, picture, default, new Vector2(FactHeight - 48));
        var size = new Vector2(SupportWidth - FactHeight - 40, FactHeight / 2);
        Frames.Text(row, key, 34, Side.TopLeft.At(FactHeight + 12, -8), size, Texts.Golden).Align = Side.Left;
        // Rich text is turned off for the value, so an id or a folder path with signs that look
        // like markup appears as it stands.
        var value = MessageBodies.Text(row, Side.BottomLeft.At(FactHeight + 12, 10), size, "Value");
        (value.TextSize, value.Style, value.Align, value.IsRich) = (36, Texts.Dark, Side.Left, false);
        return value;
    }
}
