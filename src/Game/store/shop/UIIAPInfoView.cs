/*
 * Shows one catalogue pack as a tile and starts its purchase. Setup fills the tile, and ShowPack
 * decides whether it sells for money or, for coins, in exchange for gems. That choice stays in
 * m_coinsAmountReward, which OnButton_Buy reads to call the matching method of the shop. Setup
 * must run before the first frame, where the shine is stopped on tiles without a sign.
 */
using ZELK.IAP;
using static StoreWords;

/// <summary>One pack of coins or gems in the shop.</summary>
public sealed class UIIAPInfoView : Component
{
    /// <summary>
    /// ForMoney stands in for a coin amount and means that there is no exchange for gems. BonusStep
    /// is the step, in per cent, to which bonuses are rounded.
    /// </summary>
    private const int ForMoney = -1, PopularIndex = 2, BonusStep = 5;

    [Stored] public Button m_button = null!;
    [Stored] public Label m_amountLabel = null!, m_priceLabel = null!, m_discountLabel = null!, m_gemCostLabel = null!;

    /// <summary>The sign beside the amount, and the picture of the pack.</summary>
    [Stored] public Image m_amountIcon = null!, m_currencyIcon = null!;

    [Stored] public Thing m_priceDiscount = null!, m_bestValue = null!, m_gemsCost = null!;
    [Stored] public Pulse m_shineAnimator = null!;

    public ILocalStoreProduct? m_iapProduct;

    private Popup_IAP_Store m_popupStoreIAP = null!;
    private int m_coinsAmountReward = ForMoney, m_gemsCostValue;

    public static GemsToCoinsManager Exchange => Deza._Instance._GemsToCoinsManager;

    /// <summary>The index is the product's place in the catalogue, not on the screen.</summary>
    public void Setup(ILocalStoreProduct iapProduct, Popup_IAP_Store popupStore, int index)
    {
        (m_iapProduct, m_popupStoreIAP) = (iapProduct, popupStore);
        // Cleared before ShowPack, which turns on whichever of the two applies.
        m_priceDiscount.On = m_gemsCost.On = false;
        if (iapProduct is CurrencyLocalStoreProduct pack) ShowPack(pack, index);
        else ZELK.ZELKLogger.LogError("IAP: localProductId mush be 'CoinsLocalStoreProduct' or 'GemsLocalStoreProduct' here!");
        m_bestValue.On = false;
        if (iapProduct.IsBestValue) SetBestValueText(Localization.Get("TID_BEST_VALUE_PACKS"));
        // Comes last, so a pack that is both best value and popular reads as popular.
        if (index == PopularIndex) SetBestValueText(Localization.Get("FE_POPUP_IAP_COINS_POPULAR"));
        m_priceLabel.Text = iapProduct.FormattedPrice();
    }

    private void ShowPack(CurrencyLocalStoreProduct pack, int index)
    {
        m_amountIcon.Sprite = Atlas.GetCurrencySprite(pack.IsGems);
        m_currencyIcon.Sprite = pack.IsGems ? Atlas.GetChestOfGems(index) : Atlas.GetChestOfCoins(index);
        // Gem packs always sell for money; coin packs do so when the exchange answers with
        // ForMoney.
        m_coinsAmountReward = pack.IsGems ? ForMoney : Exchange.GetCoinsValue(index);
        if (m_coinsAmountReward == ForMoney)
        {
            m_amountLabel.Text = Amounts.Of(pack.Amount);
            ShowBonus(pack);
            return;
        }
        m_gemsCostValue = Exchange.GetGemsCost(index);
        (m_priceLabel.Thing.On, m_gemsCost.On) = (false, true);
        (m_gemCostLabel.Text, m_amountLabel.Text) = (Amounts.Of(m_gemsCostValue), Amounts.Of(m_coinsAmountReward));
    }

    private void ShowBonus(CurrencyLocalStoreProduct pack)
    {
        var settings = Deza._Instance.m_settingsIAP;
        var first = (float)(pack.IsGems ? settings.m_gemsIAP[0].AmountPerPrice : settings.m_coinsIAP[0].AmountPerPrice);
        // Compares the amount per price with that of the first pack. At 100 for the first and 137
        // here, the gain of 37% is 7.4 steps, rounded to 7, so 35 is shown. A gain of 2% rounds to
        // 0 and hides the sign, as does the first pack itself. The check on first avoids dividing
        // by zero.
        var bonus = first > 0 ? BonusStep * (int)MathF.Round(((float)pack.AmountPerPrice / first - 1) * 100 / BonusStep) : 0;
        m_priceDiscount.On = bonus > 0;
        m_discountLabel.Text = "+" + Format("FE_POPUP_IAP_BONUS_PERCENTAGE", bonus);
    }

    public void SetBestValueText(string bestValue)
    {
        m_bestValue.On = true;
        m_bestValue.GetBelow<Label>(withInactive: true)!.Text = bestValue;
    }

    protected override void FirstFrame()
    {
        if (m_bestValue.On) return;
        // Stop comes before switching off because it resets the scale; otherwise the tile's shine
        // could freeze half swollen.
        m_shineAnimator.Fire(Pulse.Stop);
        m_shineAnimator.On = false;
    }

    public void OnButton_Buy()
    {
        // The money path checks for ignored clicks inside OnButton_IAPClicked.
        // OnButton_BuyCoinsWithGems has no such check, so it is made here.
        if (m_coinsAmountReward == ForMoney) m_popupStoreIAP.OnButton_IAPClicked(this, false);
        else if (!Deza.ShouldIgnoreButtonClick()) m_popupStoreIAP.OnButton_BuyCoinsWithGems(m_coinsAmountReward, m_gemsCostValue, m_currencyIcon.Thing);
    }

    public void OnButton_Buy_fromTopLeftPanel() => m_popupStoreIAP.OnButton_IAPClicked(this, true);
}
