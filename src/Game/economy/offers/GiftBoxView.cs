/*
 * Chooses one offer for an icon of the main menu, counts its seconds down and opens the matching
 * popup on a press. Remote configuration fills static fields that FirstFrame reads once, so it has
 * to arrive before that. A promotion wins, and a shark discount is looked for only when there is
 * none. Frame then passes the seconds left to CountDown, which drops the offer and hides the root
 * at zero. The kind of offer is static and shared by all instances, while the offer itself belongs
 * to one.
 */
using SharkDiscount = SharkDiscountsManager.SharkDiscount;

/// <summary>An icon of the main menu that advertises a promotion or a cheaper shark, and counts down to its end.</summary>
public sealed class GiftBoxView : Component
{
    public const string DEBUG_TAG = "[GiftBox] ";

    private const string Present = "GiftBox", PiggyBank = "PiggyBank", Shark = "Shark", ByExperiment = "abTesting";
    private const string GroupKey = "GiftBoxABTest";

    public enum EGiftType { None, IAPPromoOffer, SharkDiscount }

    private static bool mABTestMetricSent, mEnabled;
    private static string mIconToBeUsed = ByExperiment;
    private static EGiftType mGiftType;

    [Stored] public Thing mRoot = null!;
    [Stored] public Image mPresentSprite = null!, mPiggyBankSprite = null!, mSharkSprite = null!;
    [Stored] public Label mTitleLabel = null!, mTimerLabel = null!;

    private NewsPromo? mPromo;
    private SharkDiscount? mSharkDiscount;
    /// <summary>
    /// Starts at a number that no running offer can have, so the first count writes the label.
    /// </summary>
    private int shownSeconds = -1;

    public static void LoadRemoteConfiguration(RemoteConfigManager provider)
    {
        // On consoles mEnabled thus keeps its initial false, and FirstFrame hides the icon.
        if (PlatformUtils.Instance.IsConsole) return;
        mIconToBeUsed = provider.GetVariableString("GiftBox.IconToUse", mIconToBeUsed);
        mEnabled = provider.GetVariableBoolean("GiftBox.Enabled", mEnabled);
    }

    protected override void FirstFrame()
    {
        if (!mEnabled) { mRoot.On = false; return; }
        mPromo = NewsPromoManager.Instance.GetPromoToShow(NewsPromoManager.Zones.any, false);
        if (mPromo != null) mGiftType = EGiftType.IAPPromoOffer;
        else if (SharkDiscountsManager.Instance.FindSharkWithDiscount(false) is { } discount) Advertise(discount);
        // A discounted shark overrides the configured icon; the experiment is then left alone,
        // with no group drawn and no metric sent.
        var icon = mSharkDiscount != null ? Shark : mIconToBeUsed;
        ShowIcon(icon == ByExperiment ? IconOfGroup() : icon);
        // Decided last and from the fields, because CountDown has already cleared a discount that
        // had no seconds left.
        mRoot.On = mPromo != null || mSharkDiscount != null;
    }

    private void Advertise(SharkDiscount discount)
    {
        (mSharkDiscount, mGiftType) = (discount, EGiftType.SharkDiscount);
        // Comes after the fields are set, since it may clear them again.
        CountDown(discount.GetSecondsLeft());
        mTitleLabel.Text = string.Format(Localization.Get("FE_SHOP_ITEM_PROMO_DISCOUNT"),
            discount.Advertised > 0 ? SharkDiscount.Percent(discount.Advertised) : "");
    }

    /// <summary>A computer draws its group once and keeps it.</summary>
    private static string IconOfGroup()
    {
        // Read before the key is written, because the report below tells a first draw from a group
        // that was kept.
        var hasJustStarted = !Preferences.Has(GroupKey);
        if (hasJustStarted) Preferences.Set(GroupKey, Dice.Int(0, 2));
        // Zero stands for the present, any other stored number for the piggy bank.
        var isPresent = Preferences.Number(GroupKey) == 0;
        // The flag is static, so the metric goes out once per run of the program, however often
        // the icon is built.
        if (!mABTestMetricSent) ZELKAnalytics.ReportABTestExperiment("GiftBoxICON", isPresent ? "GiftBox_Present" : "GiftBox_Pig", hasJustStarted);
        mABTestMetricSent = true;
        return isPresent ? Present : PiggyBank;
    }

    /// <summary>Shows the picture of this name, and no other.</summary>
    public void ShowIcon(string name)
    {
        mPresentSprite.Thing.On = name == Present;
        mPiggyBankSprite.Thing.On = name == PiggyBank;
        mSharkSprite.Thing.On = name == Shark;
    }

    protected override void Frame()
    {
        // The type is static and is not reset when an offer ends, so the instance's own field is
        // tested with it.
        if (mGiftType == EGiftType.SharkDiscount && mSharkDiscount != null)
        {
            // An offer withdrawn early counts as zero seconds, which ends it at once.
            CountDown(mSharkDiscount.IsOnOffer ? mSharkDiscount.GetSecondsLeft() : 0);
        }
        else if (mGiftType == EGiftType.IAPPromoOffer && mPromo != null)
        {
            CountDown(mPromo.availableState == NewsPromoManager.AvailabilityState.Active ? mPromo.endTimeStamp - Util.GetUnixTimestamp() : 0);
        }
    }

    /// <summary>With no time left the offer is forgotten.</summary>
    private void CountDown(int seconds)
    {
        // Clearing both fields also stops Frame from counting on. Otherwise the text is formatted
        // only when the second changes: many frames at 125 seconds write it once.
        if (seconds <= 0) (mPromo, mSharkDiscount, mRoot.On) = (null, null, false);
        else if (seconds != shownSeconds) mTimerLabel.Text = Util.TimeLeftToString(seconds, false, false);
        shownSeconds = seconds;
    }

    public void OnButtonPressed()
    {
        if (Deza.ShouldIgnoreButtonClick()) return;
        if (mGiftType == EGiftType.SharkDiscount) SharkDiscountView.Advertise(ZELKAnalytics.ESharkDiscountPopupPlacement.GifBox, true);
        else if (mGiftType == EGiftType.IAPPromoOffer)
        {
            NewsPromoManager.Instance.TryDisplayPopup(NewsPromoManager.Zones.any, ZELKAnalytics.EOfferPromoOrigin.GiftBox, false, null);
        }
    }
}
