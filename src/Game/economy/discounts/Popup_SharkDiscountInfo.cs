/*
 * Fills the window that offers a cheaper shark and reports how the player answers it. Setup has to
 * run first, since it keeps the discount, the currency and the placement that both button handlers
 * need later. Accepting also tells SharkDiscountsManager, by event ID, before the base class
 * carries on; closing only reports.
 */
using static ZELKAnalytics;
using SharkDiscount = SharkDiscountsManager.SharkDiscount;

/// <summary>Tells of a shark that is cheaper now.</summary>
public sealed class Popup_SharkDiscountInfo : UIPopup
{
    [Stored] public Image m_sharkImage = null!;
    [Stored] public Label m_sharkNameLabel = null!, m_messageLabel = null!, m_discountLabel = null!;
    [Stored] public Thing m_evolveGlow = null!, m_evolvedRays = null!, m_evovleDiscountBg = null!;
    [Stored] public Thing m_normalRays = null!, m_normalDiscountBg = null!;

    private bool mDiscountForGems = true;
    private SharkDiscount? mSharkDiscount;
    private ESharkDiscountPopupPlacement mPlacement;

    public void Setup(bool discountForGems, SharkDiscount sharkDiscount, ESharkDiscountPopupPlacement placement)
    {
        mDiscountForGems = discountForGems;
        mSharkDiscount = sharkDiscount;
        mPlacement = placement;
        // One currency's share feeds both the badge and the message: 0.25 becomes "-25%" on the
        // one and "25%" in the other.
        var (shark, share) = (sharkDiscount.Shark, discountForGems ? sharkDiscount.gemsDiscount : sharkDiscount.coinsDiscount);
        m_discountLabel.Text = SharkDiscount.Badge(share);
        m_sharkImage.Instead = Atlas.GetSharkMuseum(shark.sharkType);
        m_sharkNameLabel.Text = shark.LocalisedShortName;
        m_messageLabel.Text = string.Format(Localization.Get("FE_POPUP_SHARKDISCOUNT_DESC_v2"), shark.LocalisedName,
            SharkDiscount.Percent(share) + "%");
        var isEvolved = SharkStats.IsEvolvedShark(shark.sharkType);
        // Both sets of art are written each time, so a second Setup leaves nothing of the other
        // look behind.
        m_evolveGlow.On = m_evolvedRays.On = m_evovleDiscountBg.On = isEvolved;
        m_normalRays.On = m_normalDiscountBg.On = !isEvolved;
    }

    public override void OnAcceptClicked()
    {
        if (mSharkDiscount != null) SharkDiscountsManager.Instance.OnNotificationPopupAccepted(mSharkDiscount.eventID);
        // Report is silent once IsPopupOver() is true, so it goes before the base class handles
        // the click.
        Report(ESharkDiscountPopupAction.Click);
        base.OnAcceptClicked();
    }

    public override void OnButtonClose()
    {
        Report(ESharkDiscountPopupAction.Closed);
        base.OnButtonClose();
    }

    private void Report(ESharkDiscountPopupAction action)
    {
        if (mSharkDiscount != null && !IsPopupOver()) ReportSharkDiscountPopup(action, mDiscountForGems, mSharkDiscount, mPlacement);
    }
}
