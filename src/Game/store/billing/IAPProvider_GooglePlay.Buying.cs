/*
 * Carries one purchase from the request to the answer. StartPurchase keeps the callback and
 * product id in fields, CheckForPendingTransaction looks for an earlier payment, and only without
 * a usable one is the store asked, which answers in OnProductPurchased. Outcomes reach the caller
 * through that callback, and unexpected ones also go to the log by way of Diagnose. The fields
 * hold a single purchase, so the next StartPurchase should wait for the answer to the last.
 */
using Kelvane.Vantor.MonetisationCore;
using Code = ZELK.IAP.IAPResult.Code;

namespace ZELK.IAP;

/// <summary>One purchase, and what the remote log hears of one that went wrong.</summary>
public sealed partial class IAPProvider_GooglePlay
{
    /// <summary>An earlier payment for the product, paid or pending, takes the place of a new one.</summary>
    public void StartPurchase(ILocalStoreProduct product, Action<IAPResult, IIAPTransaction?> callback)
    {
        (mCallbackOnProductPurchased, purchasingProductId) = (callback, product.ProductIdentifier);
        CheckForPendingTransaction(earlier =>
        {
            if (Track(earlier) is { } code) { callback(new IAPResult(code), Build(earlier!)); return; }
            SetPending(purchasingProductId, true);
            monetisation.OnProductPurchased += OnProductPurchased;
            monetisation.PurchaseProduct(purchasingProductId);
        });
    }

    private void CheckForPendingTransaction(Action<Transaction?> next)
    {
        // The store is not queried when the payments are already loaded and this product is not
        // among the pending ones.
        if (mPendingTransactionsLoaded && !mSkusInPendingState.Contains(purchasingProductId)) { next(null); return; }
        mCallbackOnCheckForPendingTransaction = next;
        monetisation.OnPurchasesReceived += OnCheckedForPendingTransaction;
        monetisation.QueryPurchases();
    }

    private void OnCheckedForPendingTransaction(ResultState state, List<Transaction> transactions)
    {
        monetisation.OnPurchasesReceived -= OnCheckedForPendingTransaction;
        // A failed query gives null, the same as no earlier payment.
        mCallbackOnCheckForPendingTransaction?.Invoke(
            state == ResultState.Success ? transactions.Find(earlier => earlier.ProductId == purchasingProductId) : null);
    }

    private void OnProductPurchased(ResultState state, Transaction? transaction)
    {
        // Dropped before any callback runs, since a caller may start the next purchase from there
        // and subscribe anew.
        monetisation.OnProductPurchased -= OnProductPurchased;
        // The product id is compared only after the failed states are out, and Track comes last: a
        // null from it is reported as a wrong purchase state.
        if (state == ResultState.ItemAlreadyOwned) Refuse(new IAPResult(state.ToString()) { AttemptConsolidation = true });
        else if (state == ResultState.UserCanceled) Refuse(new IAPResult(Code.UserCancelled));
        else if (state != ResultState.Success) Fail(state, transaction);
        else if (transaction?.ProductId != purchasingProductId) Refuse(new IAPResult("puchaseProduct not math with transactionProduct"));
        else if (Track(transaction) is { } code) mCallbackOnProductPurchased?.Invoke(new IAPResult(code), Build(transaction));
        else FailByState(transaction);
    }

    private void Refuse(IAPResult result) => mCallbackOnProductPurchased?.Invoke(result, null);

    private void Fail(ResultState state, Transaction? transaction)
    {
        // A failed purchase may come without a transaction or without its product id; the log then
        // names the product that was asked for.
        var productId = string.IsNullOrEmpty(transaction?.ProductId) ? purchasingProductId : transaction.ProductId;
        Refuse(ResultOf(state));
        Diagnose("OnMakePurchaseFailed: " + state, transaction, productId);
    }

    private void FailByState(Transaction transaction)
    {
        var state = transaction.Google.PurchaseState;
        Refuse(new IAPResult("Wrong Google.PurchaseState: " + state));
        Diagnose($"OnMakePurchaseSuccess BUT wrong purchaseState: {state}:{StateInOriginal(transaction)}", transaction, transaction.ProductId);
    }

    private static string StateInOriginal(Transaction transaction)
    {
        try
        {
            var state = Json.ReadObject(transaction.Google.OriginalJson ?? "")["purchaseState"];
            // Convert takes a number or a text: "4" becomes 4, while "abc" throws and ends as "?".
            return Convert.ToInt32(state, System.Globalization.CultureInfo.InvariantCulture).ToString();
        }
        catch (Exception e) when (e is FormatException or KeyNotFoundException or InvalidCastException or OverflowException) { return "?"; }
    }

    /// <summary>Neither the token nor the store's record, which holds it, leaves the game: with it anybody could claim the purchase.</summary>
    private static void Diagnose(string message, Transaction? transaction, string? productId) => LogEntries.SendLog2(message,
        transaction == null ? "transaction_is_null" : $"{transaction.Google.OrderId}:{productId}:redacted:redacted", "IAP");
}
