/*
 * Buys gems through the Google Play provider against a scripted store and checks what is granted,
 * consumed, remembered and logged. Install connects a provider to the shared catalogue, and
 * BuyGems makes one purchase and returns its one answer. Purchases that were left open are taken
 * up by Consolidate, also after a restart, for which the provider keeps a mark in the preferences.
 * The purse begins with 5 gems and the pack adds 60, so 65 stands for exactly one grant.
 */
using System.IO;
using System.Net;
using System.Net.Sockets;
using System.Threading;
using Kelvane.Vantor.MonetisationCore;
using Kelvane.Vantor.MonetisationCore.Monetisation;
using SharkTide.Outside.billing;
using ZELK.IAP;
using Code = ZELK.IAP.IAPResult.Code;

namespace SharkTide.GameTests;

/// <summary>Purchases through a store's billing, against the scripted plug-in.</summary>
public sealed class BillingTests : StoreGame
{
    private const string Gems1 = "new.com.zelk.brinefangorigins.gems1", Failed = "Make-Purchase... FAILED";

    public BillingTests() => Install();

    private static BillingStore Billing => Parties.Get<BillingStore>();
    private static ILocalStoreProduct Gems => Store.GetByProductId(Gems1)!;

    /// <summary>A catalogue is spelt by the store that it was filled for, so this one begins anew.</summary>
    private static void Install(IAPProvider_GooglePlay? provider = null)
    {
        foreach (var product in Store.Products) product.RemoteProductInfo = null;
        // The assignment inside the call keeps the provider, so that the identifiers below are
        // spelt by the same one.
        Store.InitializeZELK(provider ??= new IAPProvider_GooglePlay());
        // Can run again on identifiers that already have the prefix, as after a restart, since
        // those come out unchanged.
        foreach (var product in Store.Products) product.ProductIdentifier = provider.SanitiseProductIdentifier(product.ProductIdentifier);
    }

    private IAPResult BuyGems()
    {
        Store.MakePurchase(Gems, ZELKAnalytics.EIAPOrigin.QZM, Results.Add);
        Seconds(1.5f);
        // Also proves that a purchase is answered exactly once; the list is cleared for the next
        // one.
        var result = Assert.Single(Results);
        Results.Clear();
        return result;
    }

    /// <summary>
    /// The prefix is looked for before the letters are made small, so "NEW." does not count as one
    /// and a second is added.
    /// </summary>
    [Theory]
    [InlineData("Gems1", "new.gems1")]
    [InlineData("new.Gems1", "new.gems1")]
    [InlineData("NEW.Gems1", "new.new.gems1")]
    public void Identifiers_get_the_prefix_and_small_letters(string id, string expected) =>
        Assert.Equal(expected, new IAPProvider_GooglePlay().SanitiseProductIdentifier(id));

    [Fact]
    public void A_purchase_is_granted_and_consumed_so_that_it_can_be_made_again()
    {
        Assert.True(BuyGems().IsSuccess && BuyGems().IsSuccess);
        // 5 gems at first and 60 for each of two purchases make 125.
        Assert.Equal((125, "¥18", 18m), (Purse.PremiumCurrency, Gems.RemoteProductInfo!.FormattedPrice, Gems.RemoteProductInfo.Price));
        Assert.Equal([true, true], Billing.Purchases.ConvertAll(static purchase => purchase.IsConsumed));
        Assert.Equal((Billing.Purchases[0].OrderId, false), (Store.Transactions[0].TransactionId, IAPProvider_GooglePlay.HasPendingPurchases()));
    }

    [Fact]
    public void A_pending_purchase_is_not_made_twice_and_is_granted_once_at_the_start_after_its_payment()
    {
        Faults.Inject("billing/purchase", "pending");
        // The second attempt gives the same answer and leaves one purchase in the store, so
        // nothing is asked for twice.
        Assert.Equal((Code.InPendingState, Code.InPendingState, 1), (BuyGems().MyCode, BuyGems().MyCode, Billing.Purchases.Count));
        Assert.Equal(("", 1), (Consolidate(), Preferences.Number("IAP.hasPendingPurchases")));
        Billing.Settle();
        Frames(5);
        Restart();
        Install();
        Assert.True(IAPProvider_GooglePlay.HasPendingPurchases());
        // The first call grants the gems that were paid for in the meantime; the second finds
        // nothing left, and the mark is gone.
        Assert.Equal(("gems1", ""), (Consolidate(), Consolidate()));
        Assert.Equal((65, true, false), (Purse.PremiumCurrency, Billing.Purchases[0].IsConsumed, IAPProvider_GooglePlay.HasPendingPurchases()));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_payment_that_the_store_still_holds_takes_the_place_of_a_new_one(bool isKnownToBeClear)
    {
        // Consolidating first makes the provider look and find nothing. The payment added
        // afterwards must be noticed all the same.
        if (isKnownToBeClear) Consolidate();
        Billing.Purchases.Add(new() { Sku = Gems1, Token = "t", Time = 77 });
        Assert.True(BuyGems().IsSuccess);
        // One purchase in the store shows that no new payment was started. Without an order number
        // the transaction is named after the product and the time, here 77.
        Assert.Equal((65, 1, $"SANDBOX_{Gems1}_77"), (Purse.PremiumCurrency, Billing.Purchases.Count, Store.Transactions[0].TransactionId));
    }

    [Theory, LogsFault("[IAP] ", "payload cannot be read")]
    [InlineData("OnInitialised", "code:3", Code.InitializationFailed, "InitializationFailed")]
    [InlineData("OnInventoryReceived", "code:2", Code.CustomError, "ServiceUnavailable")]
    [InlineData("OnInventoryReceived", "payload:[{", Code.CustomError, "Error")]
    [InlineData("OnProductPurchased", "code:1", Code.UserCancelled, null)]
    [InlineData("OnProductPurchased", "code:-3", Code.CustomError, "ServiceTimeout")]
    [InlineData("OnProductPurchased", "code:12", Code.CustomError, "Error")]
    [InlineData("OnProductPurchased", "payload:{", Code.CustomError, "Error")]
    [InlineData("OnProductPurchased", "payload:", Code.CustomError, "puchaseProduct not math with transactionProduct")]
    [InlineData("OnProductPurchased", "payload:[{\"SKU\":\"" + Gems1 + "\",\"x\":1},{}]", Code.CustomError, "Wrong Google.PurchaseState: 0")]
    public void A_failure_grants_nothing_and_leaves_the_store_free(string listener, string fault, Code code, string? message)
    {
        // The fault strikes once, so the second purchase below runs undisturbed.
        Faults.Inject($"billing/{listener}Listener", fault, 1);
        var result = BuyGems();
        Assert.Equal((code, message, 5), (result.MyCode, result.InternalErrorMessage, Purse.PremiumCurrency));
        // The mark stays only when the purchase itself was under way, because money may then have
        // been paid; failures before that leave none.
        Assert.Equal(listener == "OnProductPurchased", IAPProvider_GooglePlay.HasPendingPurchases());
        Assert.Equal((true, 65), (BuyGems().IsSuccess, Purse.PremiumCurrency));
    }

    [Fact, LogsFault(Failed)]
    public void No_log_hears_a_token()
    {
        // Port 0 lets the system choose a free one, which can be read only after the start.
        using var service = new TcpListener(IPAddress.Loopback, 0);
        service.Start();
        foreach (var setting in (string[])["host=127.0.0.1", "token=account", $"port={((IPEndPoint)service.LocalEndpoint).Port}"])
        {
            OutsideSettings.Set("remoteLog." + setting);
        }
        var heard = "";
        Log.Written += line => heard += line.Text;
        Kelvane.Vantor.MonetisationCore.Util.LogHelper.IsDebugEnabled = true;
        // The token stands twice, as a field and inside the nested JSON, so both must be hidden.
        // The state of 4 makes this first purchase fail and logs its content.
        Faults.Inject("billing/OnProductPurchasedListener",
            $$"""payload:[{"sku":"{{Gems1}}","orderId":"o","purchaseToken":"token-1","originalJson":"{\"purchaseState\":4,\"t\":\"token-1\"}"}]""", 1);
        BuyGems();
        // This one succeeds, so that the messages of consuming are logged as well.
        BuyGems();
        // Frames must go on while the log entries are sent; only then are the waiting connections
        // complete.
        Assert.True(SpinWait.SpinUntil(static () => { Frames(1); return LogEntries.UnderWay == 0; }, TimeSpan.FromMinutes(1)));
        while (service.Pending())
        {
            using var connection = service.AcceptTcpClient();
            heard += new StreamReader(connection.GetStream()).ReadToEnd();
        }
        Assert.Contains("OnProductConsumedListener: [0] OK : scripted purchaseToken: redacted", heard);
        Assert.Contains("wrong purchaseState: 0:4", heard);
        Assert.Contains($"o:{Gems1}:redacted:redacted", heard);
        // Means something only with the checks above, which show that the lines that would carry a
        // token were really heard.
        Assert.DoesNotContain("token-", heard);
    }

    [Fact, LogsFault(Failed, "Unable to parse price")]
    public void A_back_end_without_a_store_never_grants()
    {
        Install(new IAPProvider_GooglePlay(new MonetisationCore(new MonetisationDummySuccess())));
        // The dummy reports success, but its product has no valid purchase state, so the provider
        // refuses it and the purse keeps its 5 gems.
        Assert.Equal(("Wrong Google.PurchaseState: 0", "", 5), (BuyGems().InternalErrorMessage, Consolidate(), Purse.PremiumCurrency));
    }
}
