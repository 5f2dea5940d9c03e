/*
 * Collects the payments that the store still holds, grants those that are new and has them
 * consumed. Under the busy flag, each passes through Consolidate, which finds its product and
 * calls FinalisePurchase. Two lists gather the outcome: granted goes to the caller, toConsume to
 * the store. One save covers the whole batch, and consumption waits for it.
 */
using Consolidated = System.Action<ZELK.IAP.IAPResult, ZELK.IAP.ILocalStoreProduct[]?>;

namespace ZELK.IAP;

/// <summary>Payments that the store still holds, because their purchase had ended before they came.</summary>
public sealed partial class InAppPurchase
{
    /// <summary>Grants them. The callback gets what was granted now, or null after a failure.</summary>
    public void ConsolidatePurchases(Consolidated callback)
    {
        ArgumentNullException.ThrowIfNull(callback);
        EnsureReady(ready =>
        {
            if (!ready.IsSuccess) { callback(ready, null); return; }
            TrySetBusy(Process.ConsolidatePurchases);
            Provider.GetUnconsumedPurchases([.. mProducts], (result, transactions) =>
            {
                result.Process = Process.ConsolidatePurchases;
                if (result.IsSuccess) { ConsolidatePurchases_SecondPart(result, transactions ?? [], callback); return; }
                LogError("Got-UnConsumed-Purchases... FAILED: " + result);
                ClearBusyFlag(Process.ConsolidatePurchases);
                callback(result, null);
            });
        });
    }

    private void ConsolidatePurchases_SecondPart(IAPResult result, IIAPTransaction?[] transactions, Consolidated callback)
    {
        var (granted, toConsume) = (new List<ILocalStoreProduct>(), new List<IIAPTransaction>());
        // Each payment runs under its own Survives, so that one failure does not keep the others
        // from being granted.
        foreach (var transaction in transactions) Survives("Consolidation", () => Consolidate(transaction, granted, toConsume));
        void End(bool isSafe)
        {
            ClearBusyFlag(Process.ConsolidatePurchases);
            Survives("Answer", () => callback(result, [.. granted]));
            // After a failed save nothing is consumed, so the store will report these payments
            // again.
            if (isSafe) ConsumeTransactions(toConsume);
        }
        // Whatever is in granted is in toConsume too, so an empty toConsume means that nothing was
        // granted and no save is needed.
        if (toConsume.Count == 0) End(isSafe: true);
        else SaveThen(End);
    }

    private void Consolidate(IIAPTransaction? transaction, List<ILocalStoreProduct> granted, List<IIAPTransaction> toConsume)
    {
        // A payment without a known product is neither granted nor consumed; it stays with the
        // store until the product can be found.
        if (ProductOf(transaction) is not { } product) return;
        var isNew = FinalisePurchase(product, transaction!);
        // Still absent from the history means that the grant failed. Left unconsumed, the payment
        // gets another try at the next consolidation.
        if (!mTransactionHistory.DoesTransactionExist(transaction!)) return;
        // Of three payments, one new, one already in the history and one of an unknown product,
        // granted receives one and toConsume two.
        if (isNew) granted.Add(product);
        else LogError("Consolidating an already finalised! will consume it again: " + transaction);
        toConsume.Add(transaction!);
    }

    private ILocalStoreProduct? ProductOf(IIAPTransaction? transaction)
    {
        if (transaction == null) LogError("Got a null transaction from GetUnconsumedPurchases");
        else if (string.IsNullOrEmpty(transaction.ProductIdentifier))
        {
            LogError("Got a null StoreProduct from a transaction in GetUnconsumedPurchases. Was QueryInventory not called first?!");
        }
        else if (NewsPromoManager.CheckIfPromoProduct(GetByProductId(transaction.ProductIdentifier)) is { } product) return product;
        else
        {
            LogError($"Unable to find product by transaction.ProductIdentifier '{transaction.ProductIdentifier}' to finalise it. "
                + "We will not consume this until this is resolved.");
        }
        return null;
    }

    /// <summary>One after the other; a failure does not stop the rest.</summary>
    private void ConsumeTransactions(List<IIAPTransaction> transactions)
    {
        // The empty list ends the chain.
        if (transactions is not [var first, ..]) return;
        first.fromMakePurchase = false;
        Provider.ConsumePurchase(first, result =>
        {
            if (!result.IsSuccess)
            {
                LogError($"Consumed Purchase #{transactions.Count}: FAILED '{first.ProductIdentifier}' / {first.TransactionId}");
            }
            // Removed after success and failure alike, or a refused payment would be tried
            // forever. The logged number is what remains, so three payments count down from 3 to
            // 1.
            transactions.RemoveAt(0);
            ConsumeTransactions(transactions);
        });
    }
}
