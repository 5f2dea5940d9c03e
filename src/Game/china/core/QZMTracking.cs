namespace QZM;

/// <summary>Tells the edition's trackers what happens. None is connected.</summary>
public static partial class QZMTracking
{
    public static void saveMe(int gemAmount) { }
    public static void IAPPurchased(ZELK.IAP.ILocalStoreProduct product, ZELK.IAP.IIAPTransaction transaction) { }
    public static void sharkObtained(SharkType sharkType, string source) { }
    public static void spendPoint(int point, string virtualGood, string purchaseFlag) { }
}
