/*
 * Ties a game's short id to its package name and its shop, and asks the device through Native.ins.
 * Claims are left to subclasses: here nothing is ever claimed and onClaimed pays nothing.
 */
namespace QZM.CrossPromotionImp;

/// <summary>One promoted game.</summary>
public class CrossPromotionApp(string cpID, string appID, CrossPromotionStore store)
{
    private const int reward = 30;

    public string CPID => cpID;

    /// <summary>Gems for installing it.</summary>
    public int Reward => reward;

    public bool isAppInstalled => Native.ins.applicationExists(appID);
    public virtual bool isClaimed => false;

    public virtual void onClaimed() { }

    public void openAppStore() => store.openApp(appID);
    public void openApp() => Native.ins.openApplication(appID);
}
