namespace ZELK.IAP;

/// <summary>Coins for money. Not available yet.</summary>
public partial class CoinsLocalStoreProduct : UnsoldProduct
{
    public int NumCoins { get; set; }
}
