/*
 * Offers a single pack that covers what the player lacks. Setup stores the currency and the need,
 * writes the texts and lets Recommend choose mProduct, which the buy button then uses. The close
 * action is the answer to the opener: AcceptButton after a purchase, CancelButton for the whole
 * shop.
 */
using System.Linq;
using ZELK.IAP;

/// <summary>Recommends one pack to a player who lacks coins or gems.</summary>
public sealed class Popup_IAP_TopUp : UIPopup
{
    private const string GemColour = "#34BE33", CoinColour = "#F2CA35";

    [Stored] public Label m_TxtMessage = null!, m_iapPackAmount = null!, m_iapPackPrice = null!;
    [Stored] public Image m_iapPackImage = null!;
    [Stored] public Thing m_iapPackAmountGem = null!, m_iapPackAmountCoin = null!, m_coinsShopIcon = null!, m_gemsShopIcon = null!;

    private bool mIsGem;
    private int mAmountNeeded;
    private CurrencyLocalStoreProduct? mProduct;

    /// <summary>
    /// Gives "none" before Setup and when there are no packs.
    /// </summary>
    public string RecommendedProduct => mProduct?.ProductIdentifier ?? "none";

    public void Setup(bool isGem, int amountNeeded)
    {
        (mIsGem, mAmountNeeded) = (isGem, amountNeeded);
        var currency = StoreWords.CurrencyName(isGem).ToLowerInvariant();
        SetTitle(StoreWords.Format("TID_NOT_ENOUGH_CURRENCY", currency));
        m_TxtMessage.Text = StoreWords.Format("TID_RECOMMENDED_PACK_DESC", $"<color={(isGem ? GemColour : CoinColour)}>{currency}</color>");
        m_iapPackAmountGem.On = m_gemsShopIcon.On = isGem;
        m_iapPackAmountCoin.On = m_coinsShopIcon.On = !isGem;
        Recommend();
    }

    /// <summary>The smallest pack that is enough, or else the largest.</summary>
    private void Recommend()
    {
        var settings = Deza._Instance.m_settingsIAP;
        CurrencyLocalStoreProduct[] packs = mIsGem ? settings.m_gemsIAP : settings.m_coinsIAP;
        var shortfall = mAmountNeeded - (mIsGem ? QZM.Currency.gems : QZM.Currency.coins);
        // With packs of 100, 500 and 1200, a need of 600 and 250 held, the shortfall is 350 and
        // 500 is chosen. A shortfall of 2000 finds none and falls back to 1200.
        var enough = packs.Where(pack => pack.Amount >= shortfall).MinBy(static pack => pack.Amount);
        mProduct = enough ?? packs.MaxBy(static pack => pack.Amount);
        // Without packs the labels stay as they are and the buy button does nothing.
        if (mProduct == null) return;
        // The fallback takes the last picture, so the catalogue must rise by amount for it to fit
        // the largest pack.
        var index = enough == null ? packs.Length - 1 : Array.IndexOf(packs, enough);
        (m_iapPackAmount.Text, m_iapPackPrice.Text) = (mProduct.AnalyticsAmount, mProduct.FormattedPrice());
        m_iapPackImage.Sprite = mIsGem ? Atlas.GetChestOfGems(index) : Atlas.GetChestOfCoins(index);
    }

    public void OnButton_PurchaseIapPack()
    {
        if (mProduct == null) return;
        BuyingProgress.Instance.BuyIAP(mProduct, ZELKAnalytics.EIAPOrigin.IAP_TopUpPopup, result =>
        {
            // A pending purchase closes the popup without reporting acceptance. Any other result
            // short of Purchased leaves it open, so the player can try again.
            if (result == BuyingProgress.Result.PendingPurchase) CloseNow(ECloseAction.PopupXButton);
            if (result != BuyingProgress.Result.Purchased) return;
            // Brings the shown balances up to date before closing, as the opener may act on the
            // answer.
            CurrencyManager.Instance.OrNone()?.SetCurrency(QZM.Currency.coins, CurrencyManager.ECurrencyType.Coins);
            CurrencyManager.Instance.OrNone()?.SetCurrency(QZM.Currency.gems, CurrencyManager.ECurrencyType.Gems);
            CloseNow(ECloseAction.AcceptButton);
        });
    }

    /// <summary>Whoever opened it takes this answer for the wish to see the whole shop.</summary>
    public void OnButton_OpenIapShop() => Close(ECloseAction.CancelButton, false);
}
