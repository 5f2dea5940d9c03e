using Source = ZELKAnalytics.CURRENCY_SOURCES;

namespace QZM;

/// <summary>A pack that pays back the price of the items that the player cannot carry.</summary>
public sealed class BackLocalStoreProduct : PackLocalStoreProduct
{
    protected override void addToInventory(Source source)
    {
        goods.back(out var coins, out var gems);
        Currency.addCoins(coins, Source.IAP, SharkStats.EAddCurrencyMode.Animated);
        Currency.addGems(gems, Source.IAP, SharkStats.EAddCurrencyMode.Animated);
        base.addToInventory(source);
    }
}
