namespace QZM.CrossPromotionImp;

/// <summary>A shop for games: the beginning of its links, and the applications that may open them.</summary>
public sealed class CrossPromotionStore(string storeUri, params string[] storeIDs)
{
    /// <summary>Opens a game's page in the first of them that can; false when none does.</summary>
    public bool openApp(string appID) => Array.Exists(storeIDs, store => Native.ins.openApplication(storeUri + appID, store));
}
