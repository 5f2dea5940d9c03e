using ZELK.IAP;

namespace QZM;

/// <summary>A pack of sharks, items, gems and coins.</summary>
public class PackLocalStoreProduct : LocalStoreProduct
{
    public Goods goods = new();

    public Goods Goods => goods;

    /// <summary>Its latest payment since the game was opened.</summary>
    public IIAPTransaction? lastTransaction { get; set; }

    public override bool IsSoldOut => goods.AreSharksOwned;
    public override Sfx SoundToPlayOnPurchase => goods.SoundToPlayOnPurchase;

    public override string GetPackTitle() => goods.getTitle();
    public virtual string doRestore(IIAPTransaction transaction) => goods.doRestore();

    protected override void addToInventory(ZELKAnalytics.CURRENCY_SOURCES source) => goods.addToInventory(source);

    protected override ReconcilableIAP doFinalise(IIAPTransaction transaction)
    {
        lastTransaction = transaction;
        NoteWeekendPurchase();
        return goods.generateReconcilableIAP(ReconcilableIAP.EType.PurchaseReconcilableData, transaction.TransactionId);
    }

    /// <summary>The bonus gems of a weekend's pack hang on the time of its purchase, so that is saved with the goods.</summary>
    private void NoteWeekendPurchase()
    {
        string? latest = null;
        foreach (var weekend in (QZMTool.getUserDataDictionaryByKey(UserDataKey.randomPackRoot) ?? []).Keys)
        {
            var isWaiting = QZMTool.getUserDataByKey(UserDataKey.randomPackPID(weekend), "") == productIdentifier
                && QZMTool.getUserDataByKey(UserDataKey.randomPackPurchaseDateTime(weekend), DateTime.MinValue) == DateTime.MinValue;
            if (isWaiting && string.CompareOrdinal(weekend, latest) > 0) latest = weekend;
        }
        if (latest != null) QZMTool.setUserDataByKey(UserDataKey.randomPackPurchaseDateTime(latest), Clock.LocalNow);
    }
}
