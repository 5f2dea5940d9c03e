using System.Globalization;
using System.IO;

namespace SharkTide.Outside.partner;

/// <summary>The running application, which hosts the partner's software and knows the screen.</summary>
[Plugin(Plugins.ActivityName)]
public sealed class Activity
{
    private const string ApplicationId = "shark-tide";

    public void init() { }
    public int getMobileType() => -1;
    public string getChannelName() => "local";
    public string getChannelID() => Login.Channel;
    public string getVersion() => "1.0.0.0";
    public string? getDeviceInfo() => null;
    public string? getDeviceInfoDetails() => null;
    public bool enableMusic() => false;
    public bool enableMoreGameInterfaces() => false;

    public bool hasNotchInScreen() => false;
    public int getNotchPixelSize_width() => 0;
    public int getNotchPixelSize_height() => 0;

    /// <summary>The game asks the question in its own words.</summary>
    public void QuitGame() => Plugins.Send(Replies.Receiver, "AskToQuitCallback", "", frames: 1);

    /// <summary>Fault: "status:1", the answer for a check that has failed.</summary>
    public void editNickName(string name)
    {
        const StringSplitOptions Tidy = StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries;
        var isForbidden = Array.Exists(TextAsset.Load("qzmTextSensitive")?.Text.Split('\n', Tidy) ?? [], name.Contains);
        Replies.Send("editNickName", "checkWordCallback", (Replies.Injected("editNickName", "status") ?? (isForbidden ? "2" : "0")) + name);
    }

    public void submitRankScore(string score, string level) =>
        Replies.Send("submitRankScore", "SubmitRankScoreCallback", new ValueMap { ["status"] = "0", ["reset"] = "1000", ["desc"] = "成功" });

    /// <summary>Empty without a profile. Pictures of the same second are numbered, so that none takes the place of another.</summary>
    public string getPicFileName()
    {
        if (Preferences.InUserFolder("photos") is not { } album) return "";
        var time = Clock.LocalNow.ToString("yyyyMMddHHmmss", CultureInfo.InvariantCulture);
        lastPicture = (time, time == lastPicture.Time ? lastPicture.Number + 1 : 1);
        // The game moves the picture into a folder of its own. If that cannot be made, the game hears of it when it writes.
        try { Directory.CreateDirectory(Path.Combine(album, "Android", "data", ApplicationId)); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { Log.Warning("No album: " + e.Message); }
        return $"{album.Replace(Path.DirectorySeparatorChar, '/')}/shark_{time}{(lastPicture.Number > 1 ? "_" + lastPicture.Number : "")}.png";
    }

    private (string Time, int Number) lastPicture;

    // This partner has no such pages, lists or albums.
    public void selectRankList() { }
    public void selectRankTopNN() { }
    public void editPhone(string phone) { }
    public void OpenWebsite(string url) { }
    public void goGameCenter() { }
    public void saveToAlbum(byte[] data) { }
    public void showInDCIM(string fileName) { }
    public void showDebugToast(string text) { }
    public void ShowMessageBoxWithButtons(string title, string message, string ok, string cancel, int id) { }
    public void ShowMessageBoxWithButtons_MI(string title, string message, string ok, string cancel, int id) { }
}
