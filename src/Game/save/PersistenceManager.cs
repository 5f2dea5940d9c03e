/// <summary>Keeps the player's progress.</summary>
public sealed partial class PersistenceManager
{
    /// <summary>Saves stay on this computer.</summary>
    public static bool IsCloudSaveActive => false;

    /// <summary>Loads the progress and tells when it is there. Nothing is kept yet, so everybody begins anew, with sound.</summary>
    public void InitAndLoadPersistence(Action callback) => Answers.Later(() =>
    {
        Deza._Instance._SoundPlayer.IsSoundMuted = false;
        callback();
    });

    public void SyncPersistenceWithCloudSave(Action callback) => callback();
    public bool TryShowSyncClonflictPopup() => false;
    public void SaveNow(bool uploadToCloudNOW, Action<bool>? callback) => callback?.Invoke(false);
    public string GetCloudUserId() => "local";
}
