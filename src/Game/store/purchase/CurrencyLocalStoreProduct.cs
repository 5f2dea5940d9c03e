using QZM;
using Mode = SharkStats.EAddCurrencyMode;

namespace ZELK.IAP;

/// <summary>Coins or gems for money.</summary>
public abstract class CurrencyLocalStoreProduct : BaseLocalStoreProduct, IIAPSandrel
{
    public bool isGreatValue;
    public int oldPrice;
    public Sandrel sandrel = new();

    public abstract int Amount { get; }
    public abstract bool IsGems { get; }

    public bool IsGreatValue => isGreatValue;
    public int OldPrice => oldPrice;
    public override string AnalyticsAmount => Amount.ToString(System.Globalization.CultureInfo.InvariantCulture);
    public CurrencyManager.ECurrencyType CurrencyType => IsGems ? CurrencyManager.ECurrencyType.Gems : CurrencyManager.ECurrencyType.Coins;

    /// <summary>How much one unit of money buys.</summary>
    public decimal AmountPerPrice => Amount / (RemoteProductInfo is { Price: not 0 } info ? info.Price : Math.Max(1, UsdPriceEstimation));

    public override string GetPackTitle() => StoreWords.Amount(Amount, IsGems);

    /// <summary>The counter on the screen stays as it is: the shop lets the amount fly into it.</summary>
    public override ReconcilableIAP Finalise(IIAPTransaction transaction)
    {
        Payout.Money(IsGems, Amount, shown: Mode.None);
        return new ReconcilableIAP(ReconcilableIAP.EType.PurchaseReconcilableData, transaction.TransactionId,
            IsGems ? 0 : Amount, IsGems ? Amount : 0, SharkType.none, null, null, null);
    }

    /// <summary>Sets the counter of its currency to what the purse holds.</summary>
    public void ShowBalance() => CurrencyManager.Instance.OrNone()?.SetCurrency(IsGems ? Currency.gems : Currency.coins, CurrencyType);

    public PurchaseData generatePurchaseData() => sandrel.Describe(m_productIdentifier, UsdPriceEstimation);
    public bool canReissue(string? propID) => sandrel.IsProp(propID);

    public bool redeem(string? redeemCode)
    {
        if (!sandrel.IsPackage(redeemCode)) return false;
        Payout.Money(IsGems, Amount, ZELKAnalytics.CURRENCY_SOURCES.Redeem);
        return true;
    }

    public override string ToString() => Describe($"{Amount} {(IsGems ? "GEMS" : "COINS")}");
}
