/*
 * Shows several promotions side by side and sells the selected one. Setup makes a view for each
 * promotion, and Populate brings the button, price and view count in line with the selection, at
 * first and after every finished scroll. OnAcceptClicked starts the purchase, and OnPurchaseOver
 * closes the popup, marks the offer as bought or switches to a retry state. Setup is meant to run
 * once per popup, with at least one promotion, because it adds the model view and subscribes to
 * the scroll event each time.
 */
using System.Linq;
using static ZELKAnalytics;
using Availability = NewsPromoManager.AvailabilityState;

/// <summary>The running promotions in a carousel, above one button that buys the one in sight.</summary>
public sealed class Popup_NewsPromotion : UIPopup
{
    [Stored] public OffersPanelIAPShop m_offersPanel = null!;

    /// <summary>The first panel, and the model of the others.</summary>
    [Stored] public OffersPanelView m_panelInstance = null!;
    [Stored] public Thing m_purchaseButtonGo = null!, m_dotsContainer = null!, m_arrowLeft = null!, m_arrowRight = null!;
    [Stored] public Label m_priceLabel = null!;

    /// <summary>
    /// Runs parallel to mPromos: selectedIdx indexes both, so their order must stay the same.
    /// </summary>
    private readonly List<OffersPanelView> mViews = [];
    private List<NewsPromo> mPromos = [];
    private EOfferPromoOrigin mOrigin;
    /// <summary>
    /// The offer that Populate last drew. It differs from selectedIdx while a scroll is under way,
    /// which is how OnAcceptClicked recognises one.
    /// </summary>
    private int mLastPromoShownIndex;
    private bool m_hasToRetry;

    private NewsPromo Selected => mPromos[m_offersPanel.selectedIdx];
    private OffersPanelView SelectedView => mViews[m_offersPanel.selectedIdx];

    public void Setup(List<NewsPromo> promos, EOfferPromoOrigin origin)
    {
        (mPromos, mOrigin) = (promos, origin);
        mViews.Add(m_panelInstance);
        while (mViews.Count < promos.Count) mViews.Add(Templates.Make(m_panelInstance.Thing, under: m_panelInstance.Thing.Parent).Get<OffersPanelView>()!);
        foreach (var (view, promo) in mViews.Zip(promos))
        {
            m_offersPanel.AddPanel(view.Thing, EIAPStoreSection.None);
            view.Setup(promo, origin);
        }
        m_offersPanel.InitPanels();
        m_offersPanel.OnFinishScroll += OnFinishScroll;
        Populate();
        m_arrowLeft.On = m_arrowRight.On = promos.Count > 1;
        ReportOfferPromoAction(Selected, origin, EOfferPromoAction.View);
    }

    protected override void Removed()
    {
        // Pairs with the subscription in Setup, so the panel does not call a popup that has been
        // removed.
        m_offersPanel.OnFinishScroll -= OnFinishScroll;
        base.Removed();
    }

    private void Populate()
    {
        m_purchaseButtonGo.On = Selected.availableState != Availability.Purchased;
        m_priceLabel.Text = SelectedView.m_formatedPrice;
        SelectedView.SetDiscount();
        // Counts as a view of the promotion, so each call of Populate has this effect, including
        // the one after a failed purchase.
        NewsPromoManager.Instance.SetPromoHasBeenShown(Selected.promoKey);
        mLastPromoShownIndex = m_offersPanel.selectedIdx;
        // Its last view makes a promotion count as expired, and that must not put one that is bought on sale again.
        if (NewsPromoManager.promosAlreadyPurchased.Contains(Selected.promoKey)) Selected.availableState = Availability.Purchased;
    }

    private void OnFinishScroll()
    {
        // Must come before Populate, which overwrites the index of the offer being left.
        ReportOfferPromoAction(mPromos[mLastPromoShownIndex], mOrigin, EOfferPromoAction.Scroll);
        ReportOfferPromoAction(Selected, mOrigin, EOfferPromoAction.View);
        Populate();
    }

    public void OnButton_ArrowLeft() => m_offersPanel.SelectPreviousItem();
    public void OnButton_ArrowRight() => m_offersPanel.SelectNextItem();

    // ---- buying

    public override void OnAcceptClicked()
    {
        // While the carousel slides, the button still shows the price of the offer that leaves.
        if (mLastPromoShownIndex != m_offersPanel.selectedIdx) return;
        // After a failure the first press only brings the offer and its price back; it takes a
        // second press to buy.
        if (m_hasToRetry)
        {
            SetRetrying(false);
            Populate();
            SelectedView.RetryPressed();
            return;
        }
        SetWaiting(true);
        NewsPromoManager.Instance.PurchasePromo(Selected.promoKey, mOrigin, OnPurchaseOver);
    }

    private void OnPurchaseOver(BuyingProgress.Result result)
    {
        // The answer may arrive after the popup has gone, and nothing below may touch it then.
        if (!this.Alive()) return;
        SetWaiting(false);
        if (result == BuyingProgress.Result.PendingPurchase) CloseNow(ECloseAction.PopupXButton);
        else if (result == BuyingProgress.Result.Purchased)
        {
            m_purchaseButtonGo.On = false;
            SelectedView.PurchaseDone();
        }
        else
        {
            // Any result other than pending or purchased lands here. The carousel and its dots are
            // hidden, and the button carries the retry text in place of the price.
            SelectedView.PurchaseFailed();
            SetRetrying(true);
            m_priceLabel.Text = Localization.Get("MSG_ERROR_LOAD_RETRY");
        }
        // The checkout has taken the selection, and the next key would find the purse.
        if (!IsPopupOver()) ButtonSelectedForJoystick = m_purchaseButtonGo.On ? m_purchaseButtonGo : mCloseButtonGO;
    }

    /// <summary>
    /// The popup offers no close button while a purchase is running; OnPurchaseOver brings it back
    /// on every result.
    /// </summary>
    private void SetWaiting(bool isWaiting)
    {
        SetPopupSpinner(isWaiting);
        ShowClosePopupButton = !isWaiting;
    }

    private void SetRetrying(bool isRetrying)
    {
        m_hasToRetry = isRetrying;
        m_offersPanel.Thing.On = m_dotsContainer.On = !isRetrying;
    }

    public override void OnButtonClose()
    {
        base.OnButtonClose();
        if (mPromos.Count == 0) return;
        ReportOfferPromoAction(Selected, mOrigin, EOfferPromoAction.Closed);
        // Promotions not bought count as none. If several sharks were bought, the one with the
        // highest enum value is taken, and the main menu scrolls to that one only.
        var shark = mPromos.Max(static promo => promo.availableState == Availability.Purchased ? promo.sharkOfferedForIAP : SharkType.none);
        if (shark != SharkType.none && MenuManager.Instance.GetCurrentMenu.OrNone() is UIMenu_Main menu) menu.OnTryScrollToShark(shark);
    }
}
