namespace QZM;

/// <summary>What somebody needs to know who wants to help the player.</summary>
public sealed class SupportView : Component
{
    [Stored] public Label version = null!, userID = null!, folder = null!;

    protected override void Wake()
    {
        version.Text = ZELKNativeBinding.GetBundleVersion() + QZMTool.VersionSuffix;
        userID.Text = QZMPVPManager.Instance.HasUserID ? QZMPVPManager.Instance.UserID : Localization.Get("QZM_SUPPORT_NO_ACCOUNT");
        folder.Text = Preferences.UserFolder ?? Localization.Get("QZM_SUPPORT_NO_FOLDER");
    }
}
