/*
 * Puts a scripted store in the partner's place and sets its prices, payment result and unconsumed
 * transactions by hand. The tests then buy or consolidate and check what is granted and which
 * transactions are consumed.
 */
using System.Globalization;
using ZELK.IAP;

namespace SharkTide.GameTests;

/// <summary>What the purchase manager makes of answers that the partner never gives.</summary>
public sealed class OtherStoreTests : StoreGame
{
    private readonly ScriptedStore other;

    public OtherStoreTests() => other = ScriptedStore.Install();

    /// <summary>
    /// The culture decides which sign parts the decimals: in German 1.234,50 is 1234.50. A null
    /// means that no price could be read.
    /// </summary>
    [Theory]
    [InlineData("¥6", "zh-CN", "6")]
    [InlineData("1.234,50 €", "de-DE", "1234.50")]
    [InlineData("CHF 1,234.50", "en-US", "1234.50")]
    [InlineData("free", "en-US", null)]
    public void Prices_are_read_however_they_are_written(string text, string culture, string? expected) => Assert.Equal(expected,
        InAppPurchase.TryParsePrice(text, new CultureInfo(culture), out var price) ? price.ToString(CultureInfo.InvariantCulture) : null);

    [Fact]
    public void A_product_that_the_store_does_not_know_fails_every_process_and_the_others_keep_their_prices()
    {
        // Kept in a variable first, since the new function would otherwise call itself.
        var usual = other.Price;
        other.Price = product => product.AnalyticsName == "gems2" ? null : usual(product);
        Buy("gems1");
        // One unknown product fails the purchase of another, and the message names the unknown
        // one.
        Assert.EndsWith(": " + Prefix + "gems2", Results[0].InternalErrorMessage);
        Assert.Equal((6m, 0.1f, 0.002f, "failed"), (Product("gems1").RemoteProductInfo!.Price, Store.singleGemPrice, Store.singleCoinPrice, Consolidate()));
    }

    [Fact]
    public void What_is_owned_already_is_granted_from_its_earlier_payment()
    {
        other.Payment = new IAPResult("owned") { AttemptConsolidation = true };
        // Of the two earlier payments, the one for the product being bought is used; gems2 stays
        // unconsumed.
        other.Unconsumed.AddRange([new IAPTransaction(Prefix + "gems2", "a"), new IAPTransaction(Prefix + "gems1", "b")]);
        Buy("gems1");
        Assert.Equal((true, 65, "b"), (Results[0].IsSuccess, Purse.PremiumCurrency, string.Join(" ", other.Consumed)));
    }

    [Fact, LogsFault("[IAP]")]
    public void A_consolidation_goes_on_past_what_is_wrong()
    {
        other.Unconsumed.AddRange([null, new IAPTransaction("", "empty"), new IAPTransaction("unknown", "unknown"),
            new IAPTransaction(Prefix + "gems1", "a"), new IAPTransaction(Prefix + "gems2", "stuck"), new IAPTransaction(Prefix + "gems1", "a")]);
        // Transaction "a" stands there twice and is consumed twice but granted once: 5 + 60 + 190
        // = 255.
        Assert.Equal(("gems1 gems2", "a stuck a", 255), (Consolidate(), string.Join(" ", other.Consumed), Purse.PremiumCurrency));
    }
}
