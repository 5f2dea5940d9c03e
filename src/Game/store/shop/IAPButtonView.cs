/*
 * Fills a button for a shop product: price, currency icon, and then details that depend on the
 * product's type. Setup chooses the branch and passes shark offers on to ShowShark, which shows
 * the cost in coins or gems. The shark type kept by Setup decides later whether OnButton_Info
 * opens anything, so Setup has to come first.
 */
using ZELK.IAP;

/// <summary>A button that tells what a product brings and costs.</summary>
[Unplaced("the shop's tiles draw their parts themselves")]
public sealed class IAPButtonView : Component
{
    [Stored] public Label m_amountLabel = null!, m_priceLabel = null!, m_discountLabel = null!;
    [Stored] public Thing m_coinIcon = null!, m_gemIcon = null!, m_discountPrice = null!, m_coin = null!, m_gem = null!, m_okButton = null!;

    private SharkType m_sharkType = SharkType.none;

    public void Setup(ILocalStoreProduct iapProduct, SharkType sharkType)
    {
        (m_sharkType, m_priceLabel.Text) = (sharkType, iapProduct.FormattedPrice());
        (m_coinIcon.On, m_gemIcon.On) = (iapProduct is CoinsLocalStoreProduct, iapProduct is GemsLocalStoreProduct);
        if (iapProduct is CurrencyLocalStoreProduct pack) (m_amountLabel.Text, m_discountPrice.On, m_okButton.On) = (pack.AnalyticsAmount, false, false);
        else if (iapProduct is SharkOfferLocalStoreProduct) ShowShark(QZM.QZMTool.sharkStats(sharkType));
        else m_amountLabel.Text = "TBD!!!!!";
    }

    /// <summary>With what it would cost in the game's own money.</summary>
    private void ShowShark(SharkStats.Stats stats)
    {
        // A shark that is buyLocked is priced at PremiumCost with the gem sign, any other at Cost
        // with the coin sign.
        var isForGems = stats.progress.buyLocked;
        (m_amountLabel.Text, m_discountLabel.Text) = (stats.LocalisedShortName, Amounts.Of(isForGems ? stats.PremiumCost : stats.Cost));
        (m_gem.On, m_coin.On) = (isForGems, !isForGems);
    }

    public void OnButton_Info() { if (m_sharkType != SharkType.none) QZM.QZMShowSharkInfo.showSharkInfo(m_sharkType); }
}
