using QZM;
using SharkTide.Content.frontend;

namespace SharkTide.Content.china;

/// <summary>What the small buttons below the purse show.</summary>
internal static class ServiceBodies
{
    private const float SupportWidth = 1100;

    [Template(PrefabPath.popupPrivacyPolicy)]
    private static void Privacy(Thing root)
    {
        var size = root.Add<Area>().Size = new Vector2(1560, 560);
        var text = root.Add<PrivacyView>().text = MessageBodies.Text(root, default, size - new Vector2(40, 0));
        text.TextSize = 32;
        text.Align = Side.Left;
        text.LineSpacing = 1.16f;
    }

    [Template(PrefabPath.support)]
    private static void Support(Thing root)
    {
        root.Add<Area>().Size = new Vector2(SupportWidth, 450);
        Frames.Text(root, "QZM_SUPPORT_HINT", 38, new Vector2(0, 180), new Vector2(SupportWidth, 70), Texts.Small);
        var view = root.Add<SupportView>();
        view.version = Fact(root, "QZM_SUPPORT_VERSION", 80, 84);
        view.userID = Fact(root, "QZM_SUPPORT_USER", -18, 84);
        view.folder = Fact(root, "QZM_SUPPORT_FOLDER", -138, 128);
    }

    private static Label Fact(Thing root, string key, float y, float height)
    {
        var row = Ui.Panel(root, Skin.Box, new Vector2(0, y), new Vector2(SupportWidth, height), "Fact").Thing;
        Frames.Text(row, key, 36, Side.Left.At(30, 0), new Vector2(230, 60), Texts.Golden).Align = Side.Left;
        var value = MessageBodies.Text(row, Side.Right.At(-30, 0), new Vector2(SupportWidth - 300, height - 14), "Value");
        value.TextSize = 34;
        value.Align = Side.Left;
        value.IsRich = false;
        return value;
    }
}
