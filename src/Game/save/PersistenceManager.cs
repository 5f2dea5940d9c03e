using System.Globalization;

/// <summary>
/// Owns the player's one save: finds a readable copy at the start, hands it to the game, and writes the game's progress back
/// whenever somebody asks. Beside the save lie its last two copies, so that damage to one file costs nothing.
/// </summary>
public sealed partial class PersistenceManager
{
    public const string DEBUG_TAG = "[Persistence] ";

    /// <summary>A save that belongs to no account.</summary>
    public const string LOCAL_USER_ID = "local";

    /// <summary>Every save goes here first and stays; the last copy that could be loaded; one that could not, for whoever repairs it.</summary>
    private const string TempCopy = ".temp", BackupCopy = ".backup", RefusedCopy = ".refused", BaseCopy = "";

    private const string Purchases = "reconcilableData", Uploads = "NumSuccessfulUploads",
        UnpaidCoins = "UnpaidCoins", UnpaidGems = "UnpaidGems", UnpaidGrowth = "UnpaidGrowth";

    private readonly PersistencePopulation persistencePopulation = new();
    private string mCloudUserID = LOCAL_USER_ID;
    private PersistenceData mPersistenceData;
    private int mNumSuccessfulUploads, mNewReconcilableDataThisSession;

    /// <summary>What each purchase with money brought; a part of the save.</summary>
    private ValueMap mReconcilableIAPs = [];

    /// <summary>Whose save the next start looks for. It follows a change of the owner only when his file is safe.</summary>
    private string mStoredUserID = LOCAL_USER_ID;

    public PersistenceManager()
    {
        LoadPrefs();
        mPersistenceData = new PersistenceData(mCloudUserID);
    }

    /// <summary>Called after every save.</summary>
    public Action? OnAfterSave { get; set; }

    /// <summary>The save in memory, where the edition keeps values of its own.</summary>
    public PersistenceData qzmPersistenceData => mPersistenceData;

    public bool mSignOutDoneByUser { get; private set; }

    public string GetCloudUserId() => mCloudUserID;

    /// <summary>What the player tells the support.</summary>
    public string GetZELKLabel() => $"{mCloudUserID} ({mNumSuccessfulUploads})";

    // ---- settings of this computer

    private void LoadPrefs()
    {
        var id = Preferences.Text("UserID", mCloudUserID);
        if (PersistenceUtils.IsName(id)) mCloudUserID = mStoredUserID = id;
        else ZELK.ZELKLogger.LogError(DEBUG_TAG + "The stored user id is no name");
        LoadCloudPrefs();
        mSignOutDoneByUser = Preferences.Number("SignOutDoneByUser") != 0;
    }

    private void SavePrefs()
    {
        Preferences.Set("HAS_ENABLED_CLOUD_SAVE", 0);
        Preferences.Set("UserID", mStoredUserID);
        Preferences.Set("SignOutDoneByUser", mSignOutDoneByUser ? 1 : 0);
        Preferences.Set("cached_MaxSharkProgression", ZELKAnalytics.GetMaxSharkProgression().ToString(CultureInfo.InvariantCulture));
        Preferences.Flush();
    }

    // ---- purchases

    /// <summary>Notes what a purchase brought. Two within a second, or after the clock was put back, must not share a key.</summary>
    public void AddReconcilableIAP(ValueMap record)
    {
        while (!mReconcilableIAPs.TryAdd($"{Environment.MachineName}_{Clock.UnixNow}_{mNewReconcilableDataThisSession++}", record)) { }
    }
}
