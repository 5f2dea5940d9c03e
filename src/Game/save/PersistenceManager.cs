/// <summary>Keeps the player's progress.</summary>
public sealed partial class PersistenceManager
{
    /// <summary>Saves stay on this computer.</summary>
    public static bool IsCloudSaveActive => false;

    /// <summary>Loads the progress and tells when it is there.</summary>
    public void InitAndLoadPersistence(Action callback) => Answers.Later(callback);

    public void SyncPersistenceWithCloudSave(Action callback) => callback();
    public bool TryShowSyncClonflictPopup() => false;
    public void SaveNow(bool uploadToCloudNOW, Action<bool>? callback) => callback?.Invoke(false);
    public string GetCloudUserId() => "local";
}
