/// <summary>
/// What the player does, counted and told to whoever listens. Nothing leaves this computer: no sender is configured.
/// </summary>
public static partial class ZELKAnalytics
{
    public enum CURRENCY_SOURCES { GameCoins = 2, GameGems = 3, DailyReward = 4, IncomingReward = 10, shark_trial = 22 }

    public enum FreeItemSource { RemoteConfig = 2, DiscoveryPackIAP = 7 }

    public enum ETopUpOrigin { BuyShark, BuyUpgradeBite, BuyUpgradeSpeed, BuyUpgradeBoost, BuyItem }

    public enum ETopUpAction { ConfirmPopup_viewed = 10, ConfirmPopup_closed = 20 }

    public enum EIAPStoreOrigin { MenuButton, TopUpButton, StoreTabButton }

    public enum EIAPOrigin { EndGameInterstitial = 4, QZM = 6 }

    public enum EIAPTaskOrigin { make_purchase = 3 }

    public enum ATTRIBUTES { Boost, Bite, Speed }

    /// <summary>Raised for every report with its name and details.</summary>
    public static event Action<string, object?[]>? Reported;

    // Counters that rules of the game ask for.
    public static int m_GameLoopCount, m_GameLoopDone, m_TimeSpentInGame;
    public static float m_TotalDollarsPurchased;
    public static int m_TotalGemsPurchased, m_TotalCoinsPurchased;

    private static void Report(string what, params object?[] details) => Reported?.Invoke(what, details);

    /// <summary>How far the player has come: the best owned shark and its size as one number.</summary>
    public static int GetMaxSharkProgression()
    {
        var best = 0;
        foreach (var shark in SharkStats.basicTypes)
        {
            var progress = Deza._Instance._SharkStats.GetStats(shark)!.progress;
            if (progress.playLocked) continue;
            var level = progress.sizeLevel == 10 && progress.growth >= 1 ? 10 : progress.sizeLevel - 1;
            best = Math.Max(best, (int)shark * 21 + level);
        }
        return best;
    }

    public static void ReportCoinsCollected(int coins, bool multiplayer, CURRENCY_SOURCES source) =>
        Report("CoinsCollected", coins, multiplayer, source);
    public static void ReportGemsCollected(int gems, bool multiplayer, CURRENCY_SOURCES source) =>
        Report("GemsCollected", gems, multiplayer, source);
    public static void ReportGiftedItem(string itemName, FreeItemSource source) => Report("GiftedItem", itemName, source);
    public static void ReportBoughtItemByName(string name) => Report("BoughtItemByName", name);

    public static void ReportBoughtItemWithCoins(string item_type, string item_name, int coins, bool consumable,
        bool increaseBuyNumber) =>
        Report("BoughtItemWithCoins", item_type, item_name, coins, consumable, increaseBuyNumber);

    public static void ReportBoughtItemWithGems(string item_type, string item_name, int gems, bool consumable,
        bool increaseBuyNumber) =>
        Report("BoughtItemWithGems", item_type, item_name, gems, consumable, increaseBuyNumber);

    public static void ReportBoughtSharkWithCoins(SharkType shark, int coins, SharkDiscountsManager.SharkDiscount? discount) =>
        Report("BoughtSharkWithCoins", shark, coins, discount);
    public static void ReportBoughtSharkWithGems(SharkType shark, int gems, SharkDiscountsManager.SharkDiscount? discount) =>
        Report("BoughtSharkWithGems", shark, gems, discount);
    public static void ReportSharkUnlocked(SharkType shark) => Report("SharkUnlocked", shark);
    public static void ReportSharkProgressionJump(int initialValue, int finalValue, int numberOfJumps) =>
        Report("SharkProgressionJump", initialValue, finalValue, numberOfJumps);
    public static void ReportBoughtAttribute(SharkType shark, string attribute, int level, int coins) =>
        Report("BoughtAttribute", shark, attribute, level, coins);
    public static void ReportTopUpFunnel(ETopUpAction action, ETopUpOrigin origin, string recommendedIAP, string purchasedIAP) =>
        Report("TopUpFunnel", action, origin, recommendedIAP, purchasedIAP);
    public static void ReportTopUpFunnelStart(bool reset) => Report("TopUpFunnelStart", reset);

    /// <summary>Gives the number of the attempt, to be passed back with its result.</summary>
    public static int ReportIAPTaskStart(EIAPTaskOrigin origin) { Report("IAPTaskStart", origin); return 0; }

    public static void ReportIAPTaskResult(EIAPTaskOrigin origin, ZELK.IAP.IAPResult result, int retry) =>
        Report("IAPTaskResult", origin, result.MyCode, retry);
}
