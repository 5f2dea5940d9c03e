namespace QZM;

/// <summary>Changes of the purse that the edition wants to know about.</summary>
public static partial class Currency
{
    public static void minusGems(int amount, ZELKAnalytics.CURRENCY_SOURCES sink, string virtualGood, int buyNumber, SharkStats.EAddCurrencyMode mode) =>
        Deza._Instance._SharkStats.AddPremiumCurrency(-amount, mode);
}
