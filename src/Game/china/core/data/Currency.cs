using Mode = SharkStats.EAddCurrencyMode;
using Source = ZELKAnalytics.CURRENCY_SOURCES;

namespace QZM;

/// <summary>The purse, with every change told to those who count them.</summary>
public static class Currency
{
    public enum Type { Coins, Gems, Points }

    private static SharkStats Purse => Deza._Instance._SharkStats;

    public static int coins => Purse.Currency;
    public static int gems => Purse.PremiumCurrency;

    /// <summary>Pearls won in matches; -1 until the server has told them.</summary>
    public static double points => QZMManager.Instance.pointController.pointAmount;

    public static void addCoins(int amount, Source source, Mode mode)
    {
        Purse.AddCurrency(amount, mode);
        if (amount > 0) ZELKAnalytics.ReportCoinsCollected(amount, false, source);
        if (amount < 0) QZMTracking.Instance.currency(Type.Coins, amount, source);
    }

    public static void addGems(int amount, Source source, Mode mode)
    {
        Purse.AddPremiumCurrency(amount, mode);
        if (amount > 0) ZELKAnalytics.ReportGemsCollected(amount, false, source);
        if (amount < 0) QZMTracking.Instance.currency(Type.Gems, amount, source);
    }

    public static void minusGems(int amount, Source sink, string virtualGood, int buyNumber, Mode mode)
    {
        Purse.AddPremiumCurrency(-amount, mode);
        QZMTracking.Instance.economiesSink(sink.ToString(), virtualGood, nameof(Type.Gems), buyNumber, amount);
        // Trackers tell a loss from a gain by the sign.
        QZMTracking.Instance.currency(Type.Gems, -amount, sink);
    }
}
