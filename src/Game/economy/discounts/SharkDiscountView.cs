using static ZELKAnalytics;
using SharkDiscount = SharkDiscountsManager.SharkDiscount;

/// <summary>The badge that tells by how much a shark is cheaper, and for how long. It goes when the offer is over.</summary>
public sealed class SharkDiscountView : Component
{
    [Stored] public Label? m_discountLabel, m_TimeLeftLabel;
    [Stored, Optional("a badge on a price needs no picture of its shark")] public Image? m_sharkImage;
    [Stored] public bool m_isSharkDiscountButton;

    private SharkDiscount? mDiscount;
    private int? shownSeconds;

    public SharkDiscount? Discount => mDiscount;
    public bool hasDiscount => mDiscount != null;

    protected override void FirstFrame() { if (m_isSharkDiscountButton && !hasDiscount) Thing.On = false; }

    /// <summary>A currency that is not cheaper gets no badge.</summary>
    public void Setup(SharkDiscount? discount, bool showGems)
    {
        var share = discount == null ? 0 : showGems ? discount.gemsDiscount : discount.coinsDiscount;
        (mDiscount, shownSeconds) = (share > 0 ? discount : null, null);
        Thing.On = hasDiscount;
        if (mDiscount == null) return;
        Write(m_discountLabel, SharkDiscount.Badge(share));
        if (m_sharkImage.Alive()) m_sharkImage.Sprite = Atlas.GetSharkDiscount(mDiscount.sharkType);
        Frame();
    }

    protected override void Frame()
    {
        if (mDiscount == null) return;
        mDiscount.CountDown(m_TimeLeftLabel, ref shownSeconds);
        if (mDiscount.IsOnOffer) return;
        Setup(null, false);
        if (MenuManager.Instance.GetCurrentMenu is UIMenu_Main { m_sharkNavigator: { } strip } && strip.Alive()) strip.HideSharkDiscount();
    }

    public void OnButton_SharkDiscount()
    {
        ReportUIButtonClick(EUIButton.discount_minisharkicon);
        Advertise(ESharkDiscountPopupPlacement.MainMenuIcon, showDebugInfo: false);
    }

    /// <summary>Asks for the discount's window, and leads the menu to the shark that the player accepts there.</summary>
    public static void Advertise(ESharkDiscountPopupPlacement placement, bool showDebugInfo) =>
        SharkDiscountsManager.Instance.TryDisplaySharkDiscountInfoPopup(placement, shark =>
        {
            if (shark == SharkType.none) return;
            ReportSharkDiscountRedirection(shark, ESharkDiscountRedirection.SharkDiscountPopup, placement);
            Deza._FlowManager.AttentToFocusOnShark(shark);
        }, showDebugInfo, force: true);
}
