/*
 * Shows the price of the pack, starts its purchase and reports the stages of the offer to
 * analytics. Setup must run before the buy button does anything, since it stores the product;
 * OnButton_Buy then hands over to BuyingProgress, which answers in AfterPurchase. The m_purchased
 * flag links that answer to Removed, so a popup that goes away after a sale is not also reported
 * as closed.
 */
using static ZELKAnalytics;

/// <summary>Tells what the pack that frees from ads brings, and sells it.</summary>
public sealed class Popup_AdsFreeOffer : UIPopup
{
    private const string Zone = "AdsFreeOfferPopup";

    [Stored] public Thing m_buyButton = null!, m_purchasedLabel = null!;
    [Stored] public Label m_valueLabel = null!;

    private AdsFreeOfferPackManager.AdsFreeOffer? m_adsFreeOfferProduct;
    private EIAPOrigin mOrigin;
    private EOfferPromoOrigin mOriginForOffer = EOfferPromoOrigin.EndGameInterstitial;
    private bool m_purchased;

    protected override void Wake()
    {
        base.Wake();
        Report(EOfferPromoAction.View);
    }

    protected override void Removed()
    {
        base.Removed();
        if (!m_purchased) Report(EOfferPromoAction.Closed);
    }

    public void Setup(AdsFreeOfferPackManager.AdsFreeOffer adsFree, EIAPOrigin origin, bool showBuyButton)
    {
        (m_adsFreeOfferProduct, mOrigin) = (adsFree, origin);
        if (origin != EIAPOrigin.EndGameInterstitial) mOriginForOffer = EOfferPromoOrigin.CurrencyShopPanel;
        m_valueLabel.Text = adsFree.mIAP.RemoteProductInfo?.FormattedPrice ?? "";
        m_buyButton.On = showBuyButton;
    }

    public void OnButton_Buy()
    {
        if (m_adsFreeOfferProduct == null) return;
        SetPopupSpinner(true);
        Report(EOfferPromoAction.Click);
        BuyingProgress.Instance.BuyIAP(m_adsFreeOfferProduct.mIAP, mOrigin, AfterPurchase);
    }

    private void AfterPurchase(BuyingProgress.Result result)
    {
        m_purchased = result == BuyingProgress.Result.Purchased;
        // A pending payment is no sale yet: m_purchased is false here, so the removal reports
        // Closed, and neither Purchased nor Error is sent.
        if (result == BuyingProgress.Result.PendingPurchase) CloseNow(ECloseAction.PopupXButton);
        else Report(m_purchased ? EOfferPromoAction.Purchased : EOfferPromoAction.Error);
        // The popup may be gone by the time the store answers; the report above needs no widgets,
        // the lines below do.
        if (!this.Alive()) return;
        if (m_purchased) (m_buyButton.On, m_purchasedLabel.On) = (false, true);
        SetPopupSpinner(false);
    }

    private void Report(EOfferPromoAction action) => ReportAdsFreeOfferAction(Zone, action, mOriginForOffer);
}
