namespace ZELK.IAP;

/// <summary>The store's side of purchases.</summary>
public static partial class IAPProvider_GooglePlay
{
    /// <summary>Something was paid for and has not arrived yet.</summary>
    public static bool HasPendingPurchases() => Preferences.Number("IAP.hasPendingPurchases") != 0;
}
