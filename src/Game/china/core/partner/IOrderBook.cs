namespace ZELK.IAP;

/// <summary>What the partner's replies need of the store's catalogue and history.</summary>
public interface IOrderBook
{
    /// <summary>The product that the partner knows under this id, or null.</summary>
    ILocalStoreProduct? getByPropID(string id);

    /// <summary>Grants a lost order and enters it in the history; false when it stood there already. It does not save.</summary>
    bool reissue(ILocalStoreProduct localStoreProduct, PurchaseCallbackData prod);

    bool HasOrder(string orderId);
    bool NeedCountTowardsRecharge(string propId);
}
