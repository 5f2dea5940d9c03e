/*
 * Supplies the coin count and IsGems as false, from which CurrencyLocalStoreProduct derives the
 * grant, title and record.
 */
namespace ZELK.IAP;

/// <summary>Coins for money.</summary>
public sealed class CoinsLocalStoreProduct : CurrencyLocalStoreProduct
{
    public int m_numCoins;

    public int NumCoins => m_numCoins;
    public override int Amount => m_numCoins;
    public override bool IsGems => false;
    public override string AnalyticsType => "Standard";
    public override Sfx SoundToPlayOnPurchase => Sfx.sfx_BuyCoins;
}
