using ZELK.IAP;

/// <summary>A few items of the shop at once, for money.</summary>
[Record]
public sealed class DiscoveryPackLocalStoreProduct : ILocalStoreProduct
{
    /// <summary>One item of the pack.</summary>
    [Record]
    public sealed class Rewards
    {
        public string m_shopItem = "", m_tidLabel1 = "", m_tidLabel2 = "";
    }

    public string m_analyticsName = "", m_productIdentifier = "";
    public int m_usdPriceEstimation;

    /// <summary>The key of its name, and the item that stands for it in the shop.</summary>
    public string m_title = "", m_shopItemUsed = "";
    public Rewards[] m_rewards = [];

    public string ProductIdentifier { get => m_productIdentifier; set => m_productIdentifier = value; }
    public IRemoteStoreProductInfo? RemoteProductInfo { get; set; }
    public int UsdPriceEstimation => m_usdPriceEstimation;
    public bool IsBestValue => false;
    public bool IsPromoPack => false;
    public string AnalyticsName => m_analyticsName;
    public string AnalyticsType => "Standard";
    public string AnalyticsAmount => "0";
    public Sfx SoundToPlayOnPurchase => Sfx.sfx_BuyGems;
    public string ShopItemUsed => m_shopItemUsed;
    public Rewards[] GetRewards => m_rewards;
    public string[] ShopItemRewards => Array.ConvertAll(m_rewards, static reward => reward.m_shopItem);

    public string GetPackTitle() => Localization.Get(m_title);

    /// <summary>Grants the items of a payment, also when the catalogue has lost the product: the player has paid.</summary>
    public ReconcilableIAP Finalise(IIAPTransaction transaction)
    {
        if (InAppPurchase.Instance.GetByProductId(transaction.ProductIdentifier) == null)
        {
            ZELK.ZELKLogger.LogError($"{DiscoveryPackManager.DEBUG_TAG}Cannot find StoreProductID: '{transaction.ProductIdentifier}");
        }
        var items = new Dictionary<string, int>();
        foreach (var reward in m_rewards) items[reward.m_shopItem] = 1;
        var granted = new ReconcilableIAP(ReconcilableIAP.EType.DiscoveryPackReconcilableData, transaction.TransactionId, 0, 0,
            SharkType.none, items, null, null);
        DiscoveryPackManager.Instance.ConsumePurchase(granted);
        return granted;
    }

    public override string ToString() => $"{m_analyticsName}: A DiscoveryPack by {RemoteProductInfo?.FormattedPrice} "
        + $"[{RemoteProductInfo?.CurrencyCode}] (about ${m_usdPriceEstimation}) ProductID: {RemoteProductInfo?.ProductIdentifier}";
}
