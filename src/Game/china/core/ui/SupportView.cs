using System.IO;
using System.Linq;

namespace QZM;

/// <summary>What somebody needs to know who wants to help the player: easy to read here, and word for word when copied.</summary>
public sealed class SupportView : Component
{
    [Stored] public Label version = null!, userID = null!, folder = null!;
    [Stored] public Button copy = null!;

    protected override void Wake()
    {
        version.Text = Version;
        userID.Text = QZMPVPManager.Instance.HasUserID ? InGroups(QZMPVPManager.Instance.UserID) : Number;
        folder.Text = Preferences.UserFolder is { } path ? Trail(path, Environment.GetFolderPath(Environment.SpecialFolder.UserProfile)) : Folder;
    }

    private static string Version => ZELKNativeBinding.GetBundleVersion() + QZMTool.VersionSuffix;

    private static string Number =>
        QZMPVPManager.Instance.HasUserID ? QZMPVPManager.Instance.UserID : Localization.Get("QZM_SUPPORT_NO_ACCOUNT");

    private static string Folder => Preferences.UserFolder ?? Localization.Get("QZM_SUPPORT_NO_FOLDER");

    public void OnCopyClicked()
    {
        Input.Clipboard = string.Join('\n', Line("QZM_SUPPORT_VERSION", Version), Line("QZM_SUPPORT_USER", Number), Line("QZM_SUPPORT_FOLDER", Folder));
        copy.Thing.GetBelow<Label>()!.Text = Localization.Get("QZM_SUPPORT_COPIED");
    }

    private static string Line(string key, string value) => $"{Localization.Get(key)}: {value}";

    /// <summary>A long number is read out, and compared, in groups of four signs.</summary>
    private static string InGroups(string number) => string.Join(" · ", number.Chunk(4).Select(static signs => new string(signs)));

    /// <summary>The way to a folder, from the player's home on. One elsewhere is known by its name.</summary>
    public static string Trail(string folder, string home)
    {
        var way = Path.GetRelativePath(home == "" ? folder : home, folder);
        var isAtHome = home != "" && !way.StartsWith("..", StringComparison.Ordinal) && !Path.IsPathRooted(way);
        return isAtHome ? string.Join(" › ", way.Split(Path.DirectorySeparatorChar).Prepend("~"))
            : "… › " + Path.GetFileName(Path.TrimEndingDirectorySeparator(folder));
    }
}
