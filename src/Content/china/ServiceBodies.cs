using QZM;
using SharkTide.Content.frontend;
using SharkTide.Content.menu;
using SharkTide.Content.pictures;

namespace SharkTide.Content.china;

/// <summary>What the small buttons below the purse show.</summary>
internal static class ServiceBodies
{
    private const float SupportWidth = 1300;

    [Template(PrefabPath.popupPrivacyPolicy)]
    private static void Privacy(Thing root)
    {
        var size = root.Add<Area>().Size = new Vector2(1560, 660);
        // The reef of the window stands below the last line.
        var text = root.Add<PrivacyView>().text = MessageBodies.Text(root, Side.Top.At(0, 0), size - new Vector2(40, 100));
        text.TextSize = 32;
        text.Align = Side.Left;
        text.LineSpacing = 1.16f;
    }

    [Template(PrefabPath.support)]
    private static void Support(Thing root)
    {
        root.Add<Area>().Size = new Vector2(SupportWidth, 520);
        Frames.Text(root, "QZM_SUPPORT_HINT", 38, Side.Top.At(0, 0), new Vector2(SupportWidth, 60), Texts.Small);
        var sea = Ui.Panel(root, ItemTile.Water, Side.TopLeft.At(0, -76), new Vector2(336, 328), "Sea").Thing;
        Ui.Image(sea, ItemTile.Rays, default, new Vector2(336, 328), "Light").Alpha = 0.7f;
        Ui.Image(sea, SharkPictures.Portrait(SharkType.reef), new Vector2(0, 34), new Vector2(290), "Shark");
        Ui.Image(sea, EditionPictures.Fault, new Vector2(76, -82), new Vector2(132), "LifeBelt");
        var view = root.Add<SupportView>();
        view.version = Fact(root, "QZM_SUPPORT_VERSION", -76);
        view.userID = Fact(root, "QZM_SUPPORT_USER", -188);
        view.folder = Fact(root, "QZM_SUPPORT_FOLDER", -300);
    }

    private static Label Fact(Thing root, string key, float y)
    {
        const float Width = SupportWidth - 360;
        var row = Ui.Panel(root, Skin.Paper, Side.TopRight.At(0, y), new Vector2(Width, 104), "Fact").Thing;
        Frames.Text(row, key, 36, Side.Left.At(28, 0), new Vector2(170, 60), Texts.Golden).Align = Side.Left;
        var value = MessageBodies.Text(row, Side.Right.At(-24, 0), new Vector2(Width - 246, 92), "Value");
        (value.TextSize, value.Style, value.Align, value.IsRich) = (30, Texts.Dark, Side.Left, false);
        return value;
    }
}
