/// <summary>When tier packs would be on offer.</summary>
public static class TierPacksManager
{
    public static bool mIsRemotelyEnabled = true;

    /// <summary>Seconds.</summary>
    public static int mMaxTimeInShop = 3 * 24 * 3600;
}
