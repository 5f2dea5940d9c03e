/*
 * Shows one discounted shark in the store and takes the player to it. Setup stores the discount
 * and the window around the panel, Frame keeps the countdown current, and the button marks the
 * offer as accepted, reports the click, closes that window and then asks the flow manager to focus
 * on the shark.
 */
using static ZELKAnalytics;
using SharkDiscount = SharkDiscountsManager.SharkDiscount;

/// <summary>A panel for the store that leads to a shark that is cheaper now.</summary>
public sealed class SharkDiscountIAPShop : Component
{
    [Stored] public Image m_sharkImage = null!;
    [Stored] public Label m_sharkName = null!, m_percentage = null!, m_timer = null!;

    private SharkDiscount? m_sharkDiscount;
    private SharkType m_sharkType = SharkType.none;
    private int mDiscountFrom0To100;
    private UIPopup? m_popup;
    private int? shownSeconds;

    public void Setup(SharkDiscount discount, UIPopup popup)
    {
        m_sharkDiscount = discount;
        m_sharkType = discount.sharkType;
        m_popup = popup;
        // No number of seconds equals null, so the next frame writes the timer even if the new
        // discount has as many seconds left as the old.
        shownSeconds = null;
        (m_sharkImage.Sprite, m_sharkName.Text) = (Atlas.GetSharkMuseum(m_sharkType), discount.Shark.LocalisedShortName);
        // Advertised picks gems while coins cannot buy the shark, otherwise coins; a share of 0.29
        // gives 29.
        mDiscountFrom0To100 = SharkDiscount.Percent(discount.Advertised);
        m_percentage.Text = $"-{mDiscountFrom0To100}%";
    }

    protected override void Frame() => m_sharkDiscount?.CountDown(m_timer, ref shownSeconds);

    public void OnButton_GoForIt()
    {
        if (m_sharkDiscount == null) return;
        SharkDiscountsManager.Instance.OnNotificationPopupAccepted(m_sharkDiscount.eventID);
        ReportSharkDiscountRedirection(m_sharkType, ESharkDiscountRedirection.ShopButton, ESharkDiscountPopupPlacement.None);
        ReportIAPStoreProductAction(EIAPStoreAction.Click, EIAPStoreKey.SharkDiscount, m_sharkDiscount.eventID);
        if (m_popup.Alive()) m_popup.Close(UIPopup.ECloseAction.AcceptButton, false);
        Deza._FlowManager.AttentToFocusOnShark(m_sharkType);
    }
}
