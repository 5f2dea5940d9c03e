/*
 * Supplies the gem count and IsGems as true, so that the inherited grant pays gems instead of
 * coins.
 */
namespace ZELK.IAP;

/// <summary>Gems for money.</summary>
public sealed class GemsLocalStoreProduct : CurrencyLocalStoreProduct
{
    public int m_numGems;

    public int NumGems => m_numGems;
    public override int Amount => m_numGems;
    public override bool IsGems => true;
    public override string AnalyticsType => "Premium";
    public override Sfx SoundToPlayOnPurchase => Sfx.sfx_BuyGems;
}
