/*
 * Joins the game's reports with those for the trackers of this edition. Runs and purchases go to
 * the counterpart whose name ends in ZELK, and also to IAPCNManager or QZMTracking. Currency
 * reports skip an amount of 0, write a line to the debug log and send the amount; those for coins
 * and gems then add it to the saved totals, from which CalculateGameProgress is made.
 */
using QZM;
using ZELK;
using ZELK.IAP;
using SharkDiscount = SharkDiscountsManager.SharkDiscount;

/// <summary>What this edition adds to the reports: its trackers, the partner's levels, and currencies named by a text.</summary>
public static partial class ZELKAnalytics
{
    /// <summary>Nothing clears it, so the partner hears of every run.</summary>
    public static bool m_IsFirstTimeInstall = true;

    public static void ReportGameStarted(int shark, bool multiplayer)
    {
        ReportGameStartedZELK(shark, multiplayer);
        reportStartLevelIfIsFirstTimeInstall(shark);
    }

    public static void reportStartLevelIfIsFirstTimeInstall(int shark)
    {
        if (m_IsFirstTimeInstall) ReportStartLevel(shark);
    }

    public static void ReportStartLevel(int shark)
    {
        IAPCNManager.Instance.UMStart(LevelOf(shark));
        Debug.Log("start level : " + LevelOf(shark));
    }

    /// <summary>
    /// Doesn't ask m_IsFirstTimeInstall, as the start of a run does. It needs the same shark number
    /// as ReportStartLevel, or the partner gets an end for a level with another name.
    /// </summary>
    public static void ReportFinishLevel(int shark)
    {
        IAPCNManager.Instance.UMEnd(LevelOf(shark));
        Debug.Log("finish level : " + LevelOf(shark));
    }

    /// <summary>
    /// Sharks count from 0 and the partner's levels from 1, so shark 0 is written with the number
    /// 1. Start and finish both build their name here and so agree.
    /// </summary>
    private static string LevelOf(int shark) => "shark" + Digits(shark + 1);

    // ---- purchases

    public static void ReportIAPPurchased(ILocalStoreProduct product, IIAPTransaction transaction)
    {
        try
        {
            QZMTracking.Instance.IAPPurchased(product, transaction);
        }
        catch (Exception e)
        {
            // The money is paid, so the purchase must be counted.
            ZELKLogger.LogError("A tracker failed at a purchase: " + e);
        }
        // Stands outside the try, so a failure in the counting itself does reach the caller.
        ReportIAPPurchasedZELK(product, transaction);
    }

    /// <summary>
    /// The game's own report goes first. The tracker's call isn't guarded here, so an exception
    /// from it reaches the caller when the purchase has already been reported.
    /// ReportBoughtSharkWithGems works the same way.
    /// </summary>
    public static void ReportBoughtSharkWithCoins(SharkType sharkType, int coins, SharkDiscount? sharkDiscount)
    {
        ReportBoughtSharkWithCoinsZELK(sharkType, coins, sharkDiscount);
        QZMTracking.Instance.sharkObtained(sharkType, "BuyWithCoins");
    }

    public static void ReportBoughtSharkWithGems(SharkType sharkType, int gems, SharkDiscount? sharkDiscount)
    {
        ReportBoughtSharkWithGemsZELK(sharkType, gems, sharkDiscount);
        QZMTracking.Instance.sharkObtained(sharkType, "BuyWithGems");
    }

    public static void ReportBoughtAttribute(SharkType sharkType, string attribute, int level, int coins) =>
        ReportBoughtAttributeZELK(sharkType, attribute, level, coins);

    public static void reportSpendPoint(int point, string virtualGood) =>
        QZMTracking.Instance.spendPoint(point, virtualGood, PostPurchaseFlag);

    // ---- currencies; an amount of 0 is no news

    public static void ReportHonorsCollected(int honors, string source)
    {
        // Only 0 is held back; a negative amount is logged and sent like any other.
        if (honors == 0) return;
        Debug.Log(BalanceLine("HonorsCollected", honors, source));
        Send(sender => sender.ReportCurrencyCollectedWithHonor(source, true, honors, CoinBalance, GemBalance));
    }

    public static void ReportGemsCollectedWithStrSource(int gems, string source)
    {
        if (gems == 0) return;
        Debug.Log(BalanceLine("GemsCollected", gems, source));
        SendCollected(gems, "Gems", source);
        // Raises the saved progress too: CalculateGameProgress counts a gem as 100 coins, so 3
        // gems add 300 to it. A negative amount lowers both.
        m_GemsCollectedTotal += gems;
    }

    public static void ReportCoinsCollectedWithStrSource(int coins, string source)
    {
        if (coins == 0) return;
        Debug.Log(BalanceLine("CoinsCollected", coins, source));
        SendCollected(coins, "Coins", source);
        // Comes after the sending, as with gems, so the saved total doesn't yet hold these coins
        // while the senders run. Each coin adds 1 to CalculateGameProgress.
        m_CoinsCollectedTotal += coins;
    }

    /// <summary>
    /// Touches no saved total, whatever the currency is called. Coins and gems need their own
    /// methods above, or they would be sent without being counted.
    /// </summary>
    public static void ReportOtherCollectedWithStrSource(int amount, string currency, string source)
    {
        if (amount == 0) return;
        Debug.Log(BalanceLine("amountCollected", amount, source) + " | currency:" + currency);
        SendCollected(amount, currency, source);
    }

    private static void SendCollected(int amount, string currency, string source) =>
        Send(sender => sender.ReportCurrencyCollectedWithStrSource(source, currency, amount, CoinBalance, GemBalance));

    /// <summary>
    /// Sends the amount with the sign it was given and without balances, and lowers none of the
    /// totals of collected coins and gems.
    /// </summary>
    public static void ReportSinkWithStrSource(int amount, string currency, string source)
    {
        if (amount == 0) return;
        Debug.Log($"BALANCE: amountSink: {amount} | source: {source} | currency:{currency}");
        Send(sender => sender.ReportCurrenciesSinkWithStrSource(source, currency, amount));
    }
}
