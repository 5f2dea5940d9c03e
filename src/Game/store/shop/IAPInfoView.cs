/// <summary>The parts of a pack's tile, for a screen that fills them itself.</summary>
[Unplaced("the shop's tiles draw their parts themselves")]
public sealed class IAPInfoView : Component
{
    [Stored] public Label m_discountLabel = null!, m_amountLabel = null!, m_priceLabel = null!;
    [Stored] public Image m_coinIcon = null!, m_gemIcon = null!;
    [Stored] public Sprite[] m_coinsSprites = [], m_gemsSprites = [];

    public ZELK.IAP.ILocalStoreProduct? m_iapProduct;
}
