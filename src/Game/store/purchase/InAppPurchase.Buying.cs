/*
 * Takes one purchase from the request to its consumption. MakePurchase waits for EnsureReady, sets
 * the busy flag and lets StartPurchase ask the store; MakePurchase_SecondPart then grants, saves,
 * answers and consumes. The transaction history ties the steps together: a payment enters it with
 * its grant, which bars a second grant and permits consumption. Consolidation uses
 * FinalisePurchase and SaveThen too.
 */
namespace ZELK.IAP;

/// <summary>One purchase: pay, grant, save, and only then consume.</summary>
public sealed partial class InAppPurchase
{
    /// <summary>The callback comes when the goods are saved. The confirmation comes between payment and grant.</summary>
    public void MakePurchase(ILocalStoreProduct product, ZELKAnalytics.EIAPOrigin origin, Action<IAPResult> callback,
        Action? onPurchaseConfirmed = null, string? iapPackOfferNameKey = null)
    {
        ArgumentNullException.ThrowIfNull(product);
        ArgumentNullException.ThrowIfNull(callback);
        EnsureReady(ready =>
        {
            if (!ready.IsSuccess) { callback(ready); return; }
            // Both ways on clear this flag: the failure branch below, or the second part once the
            // save has answered.
            TrySetBusy(Process.MakePurchase);
            StartPurchase(product, (result, transaction) =>
            {
                if (!result.IsSuccess)
                {
                    ClearBusyFlag(Process.MakePurchase);
                    callback(result);
                    return;
                }
                (transaction!.iapPackOfferNameKey, transaction.origin) = (iapPackOfferNameKey, origin.ToString());
                if (onPurchaseConfirmed != null) Survives("Confirmation", onPurchaseConfirmed);
                MakePurchase_SecondPart(product, transaction, callback);
            });
        });
    }

    private void StartPurchase(ILocalStoreProduct product, Action<IAPResult, IIAPTransaction?> callback)
    {
        // A lost order may have brought the shark while the offer was open.
        if (product is QZM.LocalStoreProduct { IsSoldOut: true })
        {
            // The store has not been asked, so nothing is paid. Process is set here because the
            // store's answer, where it is otherwise set, never comes.
            callback(new IAPResult(IAPResult.Code.UserCancelled) { Process = Process.MakePurchase }, null);
            return;
        }
        Provider.StartPurchase(product, (result, transaction) =>
        {
            result.Process = Process.MakePurchase;
            // The refusal turns into a success if the earlier payment is found, and the purchase
            // goes on with that transaction.
            if (!result.IsSuccess && result.AttemptConsolidation) { FindOwned(product, result, callback); return; }
            if (IsFault(result)) LogError($"Make-Purchase... FAILED!  {product.ProductIdentifier} : {result}");
            callback(result, result.IsSuccess ? transaction : null);
        });
    }

    /// <summary>
    /// Cancelling and waiting for payment are ordinary endings and stay out of the error log.
    /// </summary>
    private static bool IsFault(IAPResult result) =>
        result.MyCode is not (IAPResult.Code.Success or IAPResult.Code.UserCancelled or IAPResult.Code.InPendingState);

    /// <summary>The store refuses what it has sold already and not heard of since: that payment counts.</summary>
    private void FindOwned(ILocalStoreProduct product, IAPResult refusal, Action<IAPResult, IIAPTransaction?> callback) =>
        Provider.GetUnconsumedPurchases([product], (result, unconsumed) =>
        {
            // The store may also report payments for other products, hence the comparison; null
            // entries are passed over.
            var owned = result.IsSuccess ? Array.Find(unconsumed ?? [], t => t?.ProductIdentifier == product.ProductIdentifier) : null;
            callback(owned == null ? refusal : new IAPResult(IAPResult.Code.Success), owned);
        });

    private void MakePurchase_SecondPart(ILocalStoreProduct product, IIAPTransaction transaction, Action<IAPResult> callback)
    {
        var isGranted = FinalisePurchase(product, transaction);
        SaveThen(isSafe =>
        {
            // Cleared before the answer, so that a callback which starts another purchase does not
            // find this one still marked as running.
            ClearBusyFlag(Process.MakePurchase);
            // Also after a failed save: the goods are in the game, and the next consolidation saves them again.
            Survives("Answer", () => callback(new IAPResult(isGranted ? IAPResult.Code.Success : IAPResult.Code.CustomError)));
            // Consumption makes the store forget the payment, so both the save and the history
            // entry must be there first. The history is asked rather than isGranted: a payment
            // granted earlier gives false there, yet must still be consumed.
            if (isSafe && mTransactionHistory.DoesTransactionExist(transaction)) ConsumeTransaction(transaction);
            mLastIapDone = transaction.ProductIdentifier;
        });
    }

    private static void SaveThen(Action<bool> next)
    {
        // If the save cannot even be started, the next step still runs with false; otherwise the
        // busy flag would stay set and the caller would get no answer.
        if (!Survives("Saving", () => Deza._PersistenceManager.SaveNow(false, next))) next(false);
    }

    /// <summary>The one place where paid goods are granted; false when they were not. It does not save.</summary>
    private bool FinalisePurchase(ILocalStoreProduct product, IIAPTransaction transaction)
    {
        // Must precede the grant, or it would describe the state after it.
        Survives("Snapshot", () => transaction.PrePurchaseData = ZELKAnalytics.GetPrePurchaseData(product));
        if (mTransactionHistory.DoesTransactionExist(transaction))
        {
            LogError($"Finalise-Purchase... FAILED: it is already finalised! '{product.ProductIdentifier}' / {transaction.TransactionId}");
            return false;
        }
        Survives("Finalise-Purchase...", () => Deza._PersistenceManager.HoldSaves(() => Grant(product, transaction)));
        // The history entry decides, because Grant adds it only after Finalise has returned. A
        // later failure, while the record is stored, still counts as granted.
        if (!mTransactionHistory.DoesTransactionExist(transaction)) return false;
        Survives("Monthly total", () => QZM.QZMKidsRecordManager.updateIAPRecord((uint)product.UsdPriceEstimation));
        Survives("Report", () => ZELKAnalytics.ReportIAPPurchased(product, transaction));
        return true;
    }

    private void Grant(ILocalStoreProduct product, IIAPTransaction transaction)
    {
        var record = product.Finalise(transaction);
        // After Finalise, so that a failed grant can be tried again; before the record, so that a
        // failure there cannot lead to a second grant.
        mTransactionHistory.AddTransaction(transaction);
        if (record != null) Deza._PersistenceManager.AddReconcilableIAP(record.Serialize());
        else LogError("ALERT: Finalised purchase did not return a reconcilableData. " + product.ProductIdentifier);
    }

    private void ConsumeTransaction(IIAPTransaction transaction)
    {
        transaction.fromMakePurchase = true;
        Provider.ConsumePurchase(transaction, result =>
        {
            // Logging is enough: the payment stays with the store, and a later consolidation finds
            // it in the history and consumes it without granting it again.
            if (!result.IsSuccess) LogError($"Consume-Purchase... FAILED '{transaction.ProductIdentifier} / {transaction.TransactionId}");
        });
    }
}
