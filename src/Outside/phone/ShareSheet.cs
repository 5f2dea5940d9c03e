/*
 * Shows a sheet for a text or picture and, when the player saves, writes the bytes under a new
 * name. Create comes first, as it names the object that later hears "true" or "false"; the Share
 * methods then lead through Offer to Keep or a cancel. "true" means that the file was written
 * without a fault.
 */
using System.IO;
using System.Text;

namespace SharkTide.Outside.phone;

/// <summary>The system's share sheet. Sharing keeps a copy in outside/shared, and sends it nowhere.</summary>
[Plugin("com.zelk.nativesharingandroid.NativeSharingAndroid")]
public sealed class ShareSheet
{
    private const float PreviewHeight = 340;
    private const string Where = "保存后可在存档文件夹的 outside/shared 中找到。";

    private string receiver = "";

    public ShareSheet Create(Plugin? activity, string supportObject)
    {
        receiver = supportObject;
        return this;
    }

    public void ShareText(string text) => Offer(text, Encoding.UTF8.GetBytes(text), ".txt", 0);
    public void ShareURL(string url) => ShareText(url);
    public void ShareImage(string file) => ShareImageWithText("", file);

    public void ShareImageWithText(string description, string file)
    {
        var png = File.ReadAllBytes(file);
        var picture = Picture.Decode(png);
        // A file that cannot be decoded still gets a sheet, without a preview, and its bytes can
        // be saved.
        var sheet = Offer(description, png, ".png", picture == null ? 0 : PreviewHeight);
        if (picture == null) return;
        // Fits the picture into the width and 300 units of height: 1000 by 600 on a stage 800 wide
        // is scaled by 0.5 to 500 by 300. The frame adds 28, which stays within 340.
        var size = new Vector2(picture.Width, picture.Height) * MathF.Min(sheet.Stage.Width / picture.Width, (PreviewHeight - 40) / picture.Height);
        var frame = Ui.Panel(sheet.Stage.Thing, Skin.Paper, default, size + new Vector2(28));
        Ui.Image(frame.Thing, Sprite.From(picture, size.X, size.Y, "Preview"));
    }

    private Sheet Offer(string text, byte[] content, string ending, float previewHeight) =>
        Sheet.Show("分享", text == "" ? Where : $"{text}\n{Where}", previewHeight,
            new Choice("保存", () => Keep(content, ending)), Choice.WayOut("取消", () => Answer(false)));

    private void Keep(byte[] content, string ending)
    {
        // The time to the second and four random digits make a clash of two quick saves unlikely.
        var name = FormattableString.Invariant($"share_{Clock.LocalNow:yyyyMMddHHmmss}_{Dice.NewId().ToString()[..4]}{ending}");
        if (OutsideFolder.File(Path.Combine("shared", name)) is { } file) FileWriter.Write(file, content, fault => Answer(fault == null));
        else Answer(false);
    }

    private void Answer(bool isShared) => Plugins.Send(receiver, "OnShareCompletedEvent", isShared ? "true" : "false");
}
