/*
 * Describes a shark's pack in plain catalogue fields, and answers the questions of IIAPSandrel by
 * passing them to its sandrel.
 */
using QZM;

/// <summary>A pack that goes with a shark. The catalogue describes it, and nothing sells it.</summary>
public class TierPackLocalStoreProduct : IIAPSandrel
{
    public string m_analyticsName = "", m_productIdentifier = "", m_packTitle = "";
    public int m_usdPriceEstimation;
    public SharkType m_sharkType = SharkType.none;
    public string m_shopItemUsed = "", m_rewardedBaby = "", m_rewardedItem = "";
    public int m_rewardedCoins, m_rewardedGems;
    public string originalPrice = "", discount = "";
    public Sandrel sandrel = new();

    public string OriginalPrice => originalPrice;
    public string Discount => StoreWords.Format("X_DISCOUNT", discount);

    public PurchaseData generatePurchaseData() => sandrel.Describe("", 0);
    public bool canReissue(string? propID) => sandrel.IsProp(propID);
    /// <summary>
    /// Only passes on the answer of IsPackage; none of the rewarded fields is handed out here,
    /// unlike what the name suggests.
    /// </summary>
    public bool redeem(string? redeemCode) => sandrel.IsPackage(redeemCode);
}
