/*
 * Adds a claim mark, kept in the user data under a key of its own for each game. Claiming checks
 * the mark, pays the gems, sets it and saves.
 */
using QZM.CrossPromotionImp;

namespace QZM;

/// <summary>A promoted game whose reward is paid once for every save.</summary>
public sealed class BFOCrossPromotionApp(string cpID, string appID, CrossPromotionStore store) : CrossPromotionApp(cpID, appID, store)
{
    private readonly string claimKey = UserDataKey.crossPromotionClaimed(cpID);

    public override bool isClaimed => QZMTool.getUserDataByKey(claimKey, false);

    public override void onClaimed()
    {
        if (isClaimed) return;
        Currency.addGems(Reward, ZELKAnalytics.CURRENCY_SOURCES.Reward, SharkStats.EAddCurrencyMode.Animated);
        QZMTool.setUserDataByKey(claimKey, true);
        // Saved after both changes, so that the gems and the mark are stored together.
        BFOAPI.savePlayerData();
    }
}
