/// <summary>A pack of one price level. Not available yet.</summary>
public partial class TierPackLocalStoreProduct : ZELK.IAP.UnsoldProduct;
