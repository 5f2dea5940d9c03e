/*
 * Carries out purchases started by a UIIAPInfoView tile, either for money through BuyingProgress
 * or as coins paid with gems. After success the shop goes on with a waiting action, closes, or
 * stays open and lets the currency fly from the tile, depending on OnGemsPurchased and
 * m_showOneTabOnly.
 */
using ZELK.IAP;
using static ZELKAnalytics;
using Kind = CurrencyManager.ECurrencyType;
using Mode = SharkStats.EAddCurrencyMode;

/// <summary>What a tile does.</summary>
public sealed partial class Popup_IAP_Store
{
    public void OnButton_IAPClicked(UIIAPInfoView iapInfoView, bool fromTopLeftPanel)
    {
        if (Deza.ShouldIgnoreButtonClick()) return;
        // Read at the click, so the callback needs nothing more from the tile when the result
        // arrives.
        var (product, from) = (iapInfoView.m_iapProduct!, iapInfoView.m_currencyIcon.Thing.Position);
        BuyingProgress.Instance.BuyIAP(product, EIAPOrigin.IAP_ShopPopup, result =>
        {
            if (result == BuyingProgress.Result.Purchased && product is CurrencyLocalStoreProduct pack) ShowBought(pack, from);
        });
    }

    private void ShowBought(CurrencyLocalStoreProduct pack, Vector3 from)
    {
        if (pack.IsGems && OnGemsPurchased is { } goOn)
        {
            // Also with one tab only: that is how the shop stands while somebody waits for gems.
            pack.ShowBalance();
            // Cleared before the call, so the action runs once and may itself set a new one.
            OnGemsPurchased = null;
            goOn();
        }
        else if (m_showOneTabOnly)
        {
            CloseNow(ECloseAction.AcceptButton);
            pack.ShowBalance();
        }
        else Fly(from, pack.Amount, pack.CurrencyType);
    }

    private static void Fly(Vector3 from, int amount, Kind kind)
    {
        if (amount > 0) CurrencyManager.Instance.OrNone()?.PlayCurrencies(from, amount, kind, null);
    }

    public void OnButton_BuyCoinsWithGems(int coinsAmount, int gemsCost, Thing iapViewTransfrom) =>
        BuyingProgress.Instance.UpsellWithX(true, gemsCost, ETopUpOrigin.BuyCoins, canPay =>
        {
            if (!canPay) return;
            // The coins are paid out from inside the gem payment. Mode.Set goes with closing at
            // once, Mode.None with the coins that Fly plays below.
            Payment.For(true, gemsCost, () => Payout.Money(false, coinsAmount, shown: m_showOneTabOnly ? Mode.Set : Mode.None));
            if (m_showOneTabOnly) Close(ECloseAction.AcceptButton, false);
            else Fly(iapViewTransfrom.Position, coinsAmount, Kind.Coins);
            ReportGemsExchangeCoins("Gems", "Coins", gemsCost, coinsAmount);
        });
}
