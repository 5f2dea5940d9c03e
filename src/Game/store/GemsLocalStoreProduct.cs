namespace ZELK.IAP;

/// <summary>Gems for money. Not available yet.</summary>
public partial class GemsLocalStoreProduct : UnsoldProduct
{
    public int NumGems { get; set; }
}
