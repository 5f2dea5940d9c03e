/*
 * Brings the store into use and works out what products cost. EnsureReady takes the busy flag,
 * waits for the provider, asks for prices only where a product has none, and answers through one
 * callback. AttachPrices binds the returned records to the products, repairs prices of 0 and then
 * recomputes the highest unit prices, which the four price properties read. The product list and
 * the busy state are shared with the rest of the class, so one process at a time may hold the
 * flag.
 */
using System.Globalization;
using System.Linq;

namespace ZELK.IAP;

/// <summary>Making the store ready, and what it says that things cost.</summary>
public sealed partial class InAppPurchase
{
    /// <summary>The most coins and gems that one unit of money buys.</summary>
    public float coinsUnitPrice => m_coinsUnitPrice;
    public float gemsUnitPrice => m_gemsUnitPrice;

    /// <summary>The most that one coin and one gem cost; promotions value their contents by it.</summary>
    public float singleCoinPrice => m_singleCoinPrice;
    public float singleGemPrice => m_singleGemPrice;

    /// <summary>Makes the store available, and prices what has no price yet.</summary>
    public void EnsureReady(Action<IAPResult> callback)
    {
        // A caller that comes while a process runs is answered at once with IapActionInProgress.
        // It must not clear the flag, which belongs to the running process.
        if (!TrySetBusy(Process.EnsureReady))
        {
            callback(new IAPResult(IAPResult.Code.IapActionInProgress, "Already have a process running: " + mCurrentProcess));
            return;
        }
        void End(IAPResult result)
        {
            // The flag goes before the callback runs, so the callback can itself start the next
            // store process.
            ClearBusyFlag(Process.EnsureReady);
            callback(result);
        }
        Provider.EnsureAvailable(result =>
        {
            result.Process = Process.EnsureReady;
            if (result.IsSuccess) { QueryPrices(End); return; }
            LogError("Provider is not available: " + result);
            End(result);
        });
    }

    private void QueryPrices(Action<IAPResult> end)
    {
        // A repeated call asks only for the gaps that earlier queries left, and succeeds without a
        // query when there are none.
        var unpriced = mProducts.FindAll(static product => product.RemoteProductInfo == null);
        if (unpriced.Count == 0) { end(new IAPResult(IAPResult.Code.Success)); return; }
        Provider.QueryInventory([.. unpriced], (result, records) =>
        {
            result.Process = Process.QueryInventory;
            if (!result.IsSuccess) LogError("Could not query inventory: " + result);
            else if (records == null) result = MissingPrices("Null RemoteStoreProductInfos returned :(");
            else result = AttachPrices(unpriced, records) ?? result;
            end(result);
        });
    }

    private static IAPResult MissingPrices(string message) => new(IAPResult.Code.MissingRemoteStoreProductInfos, message);

    /// <summary>Gives the failure when products are left without a price.</summary>
    private IAPResult? AttachPrices(List<ILocalStoreProduct> products, IRemoteStoreProductInfo?[] records)
    {
        var missing = new List<string>();
        foreach (var product in products)
        {
            // When an identifier comes twice, the last record wins. A product without a record
            // gets null here, so the next EnsureReady asks for it again.
            product.RemoteProductInfo = Array.FindLast(records, record => record?.ProductIdentifier == product.ProductIdentifier);
            if (product.RemoteProductInfo is not { } info) missing.Add(product.ProductIdentifier);
            else if (info.Price == 0) FixPrice(product, info);
        }
        Survives("Unit prices", CalculateHighestUnitPrices);
        // Set even when some products are missing: it tells that records have been worked through,
        // not that each product has a price.
        mRemoteStoreProductInfosLoaded = true;
        return missing.Count == 0 ? null
            : MissingPrices("IRemoteStoreProductInfos missing for the following product identifiers: " + string.Join(",", missing));
    }

    private static void FixPrice(ILocalStoreProduct product, IRemoteStoreProductInfo info)
    {
        // The raw text is tried first, then the formatted one, and the dollar estimate serves only
        // when neither parses. A text that parses to 0 counts as parsed, so it skips the estimate
        // and ends in the log below.
        info.Price = TryParsePrice(info.NonFormattedPrice, out var price) || TryParsePrice(info.FormattedPrice, out price)
            ? price : product.UsdPriceEstimation;
        if (info.Price != 0) return;
        LogError($"Failed to parse IAP (PRICE=0.0) '{product.ProductIdentifier}' / {info.NonFormattedPrice} / {info.FormattedPrice}"
            + $" / CurrencyCode: {info.CurrencyCode} / Country: {CountryLocator.Instance.GetCountry()}"
            + $" / US-estimation: {product.UsdPriceEstimation}");
    }

    /// <summary>
    /// For example "CA$ 1,299.50" fails the culture-bound attempts where that sign is unknown, and
    /// the last one reads "1299.50" after dropping letters, sign, space and comma.
    /// </summary>
    public static bool TryParsePrice(string? priceString, out decimal decimalPrice) =>
        TryParsePrice(priceString, CultureInfo.CurrentCulture, out decimalPrice);

    /// <summary>Stores write prices in many ways; the last resort is to keep only digits and points.</summary>
    public static bool TryParsePrice(string? priceString, CultureInfo culture, out decimal decimalPrice) =>
        decimal.TryParse(priceString, NumberStyles.Currency, culture, out decimalPrice)
        || decimal.TryParse(priceString, NumberStyles.Number, CultureInfo.CurrentCulture, out decimalPrice)
        || decimal.TryParse(priceString, NumberStyles.Currency, CultureInfo.InvariantCulture, out decimalPrice)
        || decimal.TryParse(string.Concat((priceString ?? "").Where(static c => char.IsAsciiDigit(c) || c == '.')),
            NumberStyles.Number, CultureInfo.InvariantCulture, out decimalPrice);

    /// <summary>
    /// Reads the formatted text, not Price. The maxima are only raised here and never reset, so a
    /// second run cannot lower them.
    /// </summary>
    public void CalculateHighestUnitPrices()
    {
        foreach (var product in mProducts)
        {
            if (product is not CurrencyLocalStoreProduct { RemoteProductInfo: { } info } pack) continue;
            var price = Util.ExtractPriceFromString(info.FormattedPrice);
            if (pack.IsGems) Raise(ref m_gemsUnitPrice, ref m_singleGemPrice, pack.Amount, price);
            else Raise(ref m_coinsUnitPrice, ref m_singleCoinPrice, pack.Amount, price);
        }
    }

    private static void Raise(ref float amountPerMoney, ref float priceOfOne, int amount, float price)
    {
        // 500 coins for 2 give 250 coins per unit of money and 0.004 per coin. Without the zero
        // checks a float division by 0 would give infinity, which would stay as the maximum for
        // good.
        if (price != 0) amountPerMoney = MathF.Max(amountPerMoney, amount / price);
        if (amount != 0) priceOfOne = MathF.Max(priceOfOne, price / amount);
    }
}
