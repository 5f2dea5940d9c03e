namespace ZELK.IAP;

/// <summary>Catalogue and history are not available yet, so no order is known and the partner keeps them all open.</summary>
public partial class InAppPurchase : IOrderBook
{
    public ILocalStoreProduct? getByPropID(string id) => null;
    public bool reissue(ILocalStoreProduct localStoreProduct, PurchaseCallbackData prod) => false;
    public bool HasOrder(string orderId) => false;
    public bool NeedCountTowardsRecharge(string propId) => false;
    public int GetRechargeCount() => 0;
}
