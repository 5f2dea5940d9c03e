namespace ZELK.IAP;

/// <summary>The price of a shark for money. The promotion that sells it grants the shark.</summary>
public sealed class SharkOfferLocalStoreProduct : BaseLocalStoreProduct
{
    public override string AnalyticsType => "Shark";
    public override string AnalyticsAmount => "1";
    public override Sfx SoundToPlayOnPurchase => Sfx.sfx_BuyShark;

    public override string GetPackTitle() => Localization.Get("FE_POPUP_IAP_SHARK");

    public override ReconcilableIAP Finalise(IIAPTransaction transaction) =>
        new(ReconcilableIAP.EType.PurchaseReconcilableData, transaction.TransactionId, 0, 0, SharkType.none, null, null, null);

    public override string ToString() => Describe("A Shark");
}
