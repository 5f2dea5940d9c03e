/*
 * Replays payment records into the running game and words a message about them. RestoreAll makes a
 * fresh restorer for each call, sends each record through Restore, and builds the text from the
 * names and sums that the grants have gathered on the way. Nothing here compares a record with the
 * purchase history, so the caller must pass only payments that the current save lacks.
 */
using System.Linq;
using Mode = SharkStats.EAddCurrencyMode;

namespace ZELK.IAP;

/// <summary>Grants again what was bought in a save that the player has given up for another.</summary>
public sealed class ReconcilableRestorer
{
    /// <summary>
    /// May hold a name more than once; the message drops the repeats.
    /// </summary>
    private readonly List<string> names = [];
    private int coins, gems;

    private static SharkStats Sharks => Deza._Instance._SharkStats;
    private static InventoryManager Inventory => Deza._Instance._InventoryManager;

    /// <summary>Gives the message for the player. The caller saves.</summary>
    public static string RestoreAll(List<ReconcilableIAP> datas)
    {
        ZELKAnalytics.m_TotalPurchaseCount += datas.Count;
        var restorer = new ReconcilableRestorer();
        foreach (var record in datas) restorer.Restore(record);
        return restorer.Message();
    }

    private void Restore(ReconcilableIAP record)
    {
        // Only the direct amounts raise the purchase totals. Coins and gems that come through
        // Rewards are granted and shown in the message, but are not counted there.
        if (record.Coins > 0) ZELKAnalytics.m_TotalCoinsPurchased += AddCoins(record.Coins);
        if (record.Gems > 0) ZELKAnalytics.m_TotalGemsPurchased += AddGems(record.Gems);
        Unlock(record.Shark);
        foreach (var (name, amount) in record.Rewards ?? []) Reward(record, name, amount);
        var isDiscovery = record.Type == ReconcilableIAP.EType.DiscoveryPackReconcilableData;
        foreach (var (item, count) in record.Items ?? [])
        {
            Inventory.GiftItem(item, count, isDiscovery ? ZELKAnalytics.FreeItemSource.DiscoveryPackIAP : ZELKAnalytics.FreeItemSource.Other, true);
            List(item);
        }
        if (record.Type == ReconcilableIAP.EType.PurchasePromoOfferReconcilableData) ZELKAnalytics.m_TotalPromoPurchaseCount++;
        if (record.Type != ReconcilableIAP.EType.AdsFreeOfferReconcilableData) return;
        AdsFreeOfferPackManager.Instance.ConsumePurchase(record);
        names.Add(Localization.Get("TID_POPUP_NOADS_TITLE"));
    }

    private void Reward(ReconcilableIAP record, string name, int amount)
    {
        // Shark names are tried first, then the fixed keys, and what matches none is taken for an
        // item id. The parse needs each shark name to be a SharkType name too, or it throws. The
        // amount has no meaning for a shark or for raised levels.
        if (Sharks.GetSharkNames().Contains(name)) Unlock(Enum.Parse<SharkType>(name));
        else if (name == Payout.Coins) AddCoins(amount);
        else if (name == Payout.Gems) AddGems(amount);
        else if (name == QZM.OneKeyFullLocalStoreProduct.Reward) QZM.OneKeyFullLocalStoreProduct.RaiseLevels(record.Shark);
        else AddItem(name, amount);
    }

    private int AddCoins(int amount)
    {
        Payout.Money(false, amount, shown: Mode.Set);
        coins += amount;
        return amount;
    }

    private int AddGems(int amount)
    {
        Payout.Money(true, amount, shown: Mode.Set);
        gems += amount;
        return amount;
    }

    private void Unlock(SharkType shark)
    {
        // The message names a shark only when Payout.Unlock gives true for it.
        if (Payout.Unlock(shark)) names.Add(Sharks.GetStats(shark)!.LocalisedName);
    }

    private void AddItem(string item, int amount)
    {
        Payout.Item(item, amount);
        List(item);
    }

    /// <summary>
    /// An item that the shop does not know is still granted, but stays out of the message.
    /// </summary>
    private void List(string item) { if (Deza._Instance._ShopManager.GetItemFromName(item) is { } known) names.Add(known.LocalisedName); }

    private string Message()
    {
        var listed = names.Distinct().ToList();
        // Both go to the front, gems last, so 500 coins, 20 gems and a hat are listed as gems,
        // coins, hat.
        if (coins > 0) listed.Insert(0, StoreWords.Amount(coins, isGems: false));
        if (gems > 0) listed.Insert(0, StoreWords.Amount(gems, isGems: true));
        return $"{Localization.Get("FE_CLOUDSAVE_RECONCILED_PURCHASES_ALERT_MESSAGE1")}\n{string.Join(", ", listed)}\n"
            + Localization.Get("FE_CLOUDSAVE_RECONCILED_PURCHASES_ALERT_MESSAGE2");
    }
}
