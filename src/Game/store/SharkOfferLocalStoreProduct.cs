namespace ZELK.IAP;

/// <summary>A shark for money. Not available yet.</summary>
public partial class SharkOfferLocalStoreProduct : UnsoldProduct;
