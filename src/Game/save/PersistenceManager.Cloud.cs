/// <summary>Saves stay on this computer: what others ask about a cloud has a fixed answer.</summary>
public sealed partial class PersistenceManager
{
    public enum ECloudState
    {
        Disabled, AwaittingToEnable, Login, Downloading, LoginOrDownloadFailed, SyncWithDownloadedCloudFailed, Uploading, UploadFailed, SyncOk,
        AppUpdateRequired,
    }

    /// <summary>Networks that this player has ever signed in to.</summary>
    public static bool mSocialPlatform_GooglePlay_linked, mSocialPlatform_Facebook_linked, mSocialPlatform_AppleSignIn_linked;

    private SocialPlatform.ESocialPlatform mLastCloudSyncPlatformName;

    public static bool IsCloudSaveActive => false;
    public static bool IsAvailableForThisPlatform => false;
    public static bool IsAvailableForThisPlatformZELK => !PlatformUtils.Instance.IsConsole;

    public ECloudState GetCloudState() => ECloudState.Disabled;
    public bool IsWaittingToUploadCloudSave() => false;
    public bool TryShowSyncClonflictPopup() => false;
    public SocialPlatform.ESocialPlatform GetSocialPlatformPreviouslyUsed() => mLastCloudSyncPlatformName;
    public void ProccessCloudSaveButtonClicked() { }
    public void EnableCloudSave() { }
    public void SyncPersistenceWithCloudSave(Action callback) => callback();
}
