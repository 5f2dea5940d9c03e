/// <summary>A pack of items for money. Not available yet.</summary>
public partial class DiscoveryPackLocalStoreProduct : ZELK.IAP.UnsoldProduct;
