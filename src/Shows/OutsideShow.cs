/*
 * Offers two scenes for trying out the plug-ins, both on the water that Backdrop paints. Panels
 * puts two text fields and a row of buttons on that canvas, and what is typed or answered ends up
 * in one label. Debugging adds two ready components and leaves the rest to them.
 */
using ZELK.Plugins.DeepLink;
using ZELK.Plugins.Native.Sharing;

namespace SharkTide.Shows;

/// <summary>The phone's plug-ins with their panels, and the text field.</summary>
public static class OutsideShow
{
    [Scene("OutsideShow")]
    public static void Panels()
    {
        var canvas = Backdrop();
        var said = Ui.Label(canvas, "", 48, new Vector2(0, -400), new Vector2(1600, 70));
        // Typed text lands here, so markup is off and a typed tag shows as plain characters.
        said.IsRich = false;
        Ui.Field(canvas, "请输入名字", 12, new Vector2(-420, 380), new Vector2(700, 110)).Submitted += text => said.Text = text;
        Ui.Field(canvas, "请输入兑换码", 0, new Vector2(420, 380), new Vector2(700, 110)).Submitted += text => said.Text = text;
        (string Text, Action Act)[] offers =
        [
            ("消息框", () => ZELKNativeReceiver.Instance.ShowMessageBoxWithButtonsAndCallback("照片已保存", "要再拍一张吗？", "好", "不了", isOk => said.Text = $"{isOk}")),
            ("分享", () => NativeSharing.Instance.ShareImage("看看我的鲨鱼！", Window.Copy(0, 0, 1920, 1080), isShared => said.Text = $"{isShared}")),
            ("商店", static () => DeepLinkBinding.OpenAppStore("market://details?id=local.sharktide.ew")),
            ("链接", static () => ZELKNativeBinding.OpenLink("links.rate")),
        ];
        for (var i = 0; i < offers.Length; i++)
        {
            // For four offers the middle index is 1.5, so x runs -600, -200, 200, 600, with 40
            // between buttons 360 wide. A fifth offer needs 2 instead.
            Ui.Button(canvas, offers[i].Text, Skin.Go, new Vector2((i - 1.5f) * 400, 0), new Vector2(360, 130), offers[i].Act);
        }
    }

    /// <summary>The developers' panel for deep links; the toolkit's answers go to the log.</summary>
    [Scene("PluginShow")]
    public static void Debugging()
    {
        Backdrop();
        new Thing("DeepLinkUI").Add<DeepLinkUI>();
        new Thing("KelmobileToolkitTest").Add<KelmobileToolkitTest>();
    }

    private static Thing Backdrop()
    {
        var canvas = Ui.Canvas("Backdrop", -1);
        Ui.Full(canvas, "Water").Add<Image>().Colour = Colour.Hex("1479B8");
        return canvas;
    }
}
