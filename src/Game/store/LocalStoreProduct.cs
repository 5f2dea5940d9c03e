namespace QZM;

/// <summary>A pack of this edition's store. Not available yet.</summary>
public abstract partial class LocalStoreProduct : ZELK.IAP.UnsoldProduct;
