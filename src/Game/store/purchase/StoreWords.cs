/// <summary>How the store writes amounts and prices.</summary>
public static class StoreWords
{
    /// <summary>Empty until the store has told its prices.</summary>
    public static string FormattedPrice(this ZELK.IAP.ILocalStoreProduct product) => product.RemoteProductInfo?.FormattedPrice ?? "";

    public static string CurrencyName(bool isGems) => Localization.Get(isGems ? "FE_POPUP_IAP_GEMS" : "FE_POPUP_IAP_COINS");

    /// <summary>As in "1,500 coins".</summary>
    public static string Amount(int amount, bool isGems) => $"{Amounts.Of(amount)} {CurrencyName(isGems)}";

    public static string Format(string key, object value) => string.Format(Localization.Get(key), value);
}
