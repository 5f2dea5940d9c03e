using QZM;
using SharkTide.Content.frontend;
using SharkTide.Content.menu;
using SharkTide.Content.pictures;

namespace SharkTide.Content.china;

/// <summary>What the small buttons below the purse show.</summary>
internal static class ServiceBodies
{
    private const float SupportWidth = 960;

    [Template(PrefabPath.popupPrivacyPolicy)]
    private static void Privacy(Thing root)
    {
        root.Add<Area>().Size = new Vector2(1600, 690);
        // The reef of the window stands below the last line.
        var text = root.Add<PrivacyView>().text = MessageBodies.Text(root, Side.TopLeft.At(0, 0), new Vector2(1230, 564));
        text.TextSize = 30;
        text.Align = Side.Left;
        text.LineSpacing = 1.12f;
        Helper(root, Side.TopRight.At(0, -20), Icons.Shield);
    }

    [Template(PrefabPath.support)]
    private static void Support(Thing root)
    {
        root.Add<Area>().Size = new Vector2(SupportWidth, 500);
        Frames.Text(root, "QZM_SUPPORT_HINT", 38, Side.Top.At(0, 0), new Vector2(SupportWidth, 60), Texts.Small);
        var view = root.Add<SupportView>();
        view.version = Fact(root, "QZM_SUPPORT_VERSION", -76);
        view.userID = Fact(root, "QZM_SUPPORT_USER", -188);
        view.folder = Fact(root, "QZM_SUPPORT_FOLDER", -300);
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

    private static Label Fact(Thing root, string key, float y)
    {
        var row = Ui.Panel(root, Skin.Paper, Side.TopRight.At(0, y), new Vector2(SupportWidth, 104), "Fact").Thing;
        Frames.Text(row, key, 36, Side.Left.At(28, 0), new Vector2(170, 60), Texts.Golden).Align = Side.Left;
        var value = MessageBodies.Text(row, Side.Right.At(-24, 0), new Vector2(SupportWidth - 246, 92), "Value");
        (value.TextSize, value.Style, value.Align, value.IsRich) = (30, Texts.Dark, Side.Left, false);
        return value;
    }
}
