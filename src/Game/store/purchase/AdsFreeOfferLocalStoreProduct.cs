/*
 * Sells freedom from ads, with fixed analytics values instead of an amount. Finalise turns the
 * payment into a record, hands it to AdsFreeOfferPackManager and returns that same record, which
 * InAppPurchase then serialises for the saved game.
 */
using ZELK.IAP;

/// <summary>Freedom from ads for money.</summary>
[Record]
public sealed class AdsFreeOfferLocalStoreProduct : BaseLocalStoreProduct
{
    public const string OfferId = "adsFreeOffer1";

    public override bool IsBestValue => false;
    public override bool IsPromoPack => false;
    public override string AnalyticsType => "Standard";
    public override string AnalyticsAmount => "0";
    public override Sfx SoundToPlayOnPurchase => Sfx.sfx_BuyGems;

    public override string GetPackTitle() => Localization.Get("TID_POPUP_NOADS_TITLE");

    /// <summary>Also when the catalogue has lost the product: the player has paid.</summary>
    public override ReconcilableIAP Finalise(IIAPTransaction transaction)
    {
        if (InAppPurchase.Instance.GetByProductId(transaction.ProductIdentifier) == null)
        {
            ZELK.ZELKLogger.LogError("[AdsFreeOffer] Cannot find StoreProductID: '" + transaction.ProductIdentifier);
        }
        // No coins, gems, shark or items are listed; the record's type and OfferId alone tell what
        // was granted.
        var granted = new ReconcilableIAP(ReconcilableIAP.EType.AdsFreeOfferReconcilableData, transaction.TransactionId, 0, 0,
            SharkType.none, null, null, OfferId);
        AdsFreeOfferPackManager.Instance.ConsumePurchase(granted);
        return granted;
    }

    public override string ToString() => Describe("No ads");
}
