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

    public static void addCoins(int amount, Source source, Mode mode) => Add(Type.Coins, amount, source, mode);
    public static void addGems(int amount, Source source, Mode mode) => Add(Type.Gems, amount, source, mode);

    private static void Add(Type type, int amount, Source source, Mode mode)
    {
        if (amount >= 0) { Payout.Money(type == Type.Gems, amount, amount > 0 ? source : default(Payout.Origin), shown: mode); return; }
        Payment.Take(type == Type.Gems, -amount, mode);
        QZMTracking.Instance.currency(type, amount, source);
    }

    public static void minusGems(int amount, Source sink, string virtualGood, int buyNumber, Mode mode)
    {
        Payment.Take(true, amount, mode);
        QZMTracking.Instance.economiesSink(sink.ToString(), virtualGood, nameof(Type.Gems), buyNumber, amount);
        // Trackers tell a loss from a gain by the sign.
        QZMTracking.Instance.currency(Type.Gems, -amount, sink);
    }
}
