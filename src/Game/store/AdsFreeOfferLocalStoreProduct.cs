/// <summary>Freedom from ads for money. Not available yet.</summary>
public partial class AdsFreeOfferLocalStoreProduct : ZELK.IAP.UnsoldProduct;
