/*
 * Gives the reward of a tier, marks it as claimed, and shows the result. A press starts Claim,
 * which gives a shark, currency or an item by type; when a shark or item cannot be given,
 * ClaimConversion pays currency instead. Both ways end in onClaimed, which sets the mark, redraws
 * the view, opens the popup and reports. For an evolved shark whose base has a tier in the open
 * menu, Claim then claims that tier too.
 */
using QZM;
using static IAPRechargeRewards_CN;

/// <summary>Taking the reward.</summary>
public sealed partial class QZMRechargePackageItem
{
    private const string unlockSharkSource = "Recharge", Campaign = "RechargeSystem";

    public void OnRecvButtonClick() => StartRoutine(Claim());

    private IEnumerator Claim()
    {
        yield return null;
        // Checked after the wait: of two presses in one frame, the first routine sets the mark and
        // the second stops here.
        if (!CanClaim) yield break;
        QZMRechargePackageItem? baseTier = null;
        if (Tier.itemType == RechargeItemType.SharkType) baseTier = GiveBaseOf(claimShark());
        else if (Tier.itemType == RechargeItemType.CurrencyType) ClaimCurrency();
        else ClaimItem();
        // Saves before the wait below, so that what was given is kept even if the routine does not
        // get to its end.
        BFOAPI.savePlayerData();
        if (!baseTier.Alive()) yield break;
        yield return QZMTipReward.WaitUntilRead();
        // The base comes even if the total does not reach its tier: claimShark asks only whether
        // it is claimed already.
        baseTier.claimShark();
        BFOAPI.savePlayerData();
    }

    /// <summary>An evolved form brings its base. One that has a tier of its own waits for its turn: that view is given back.</summary>
    private static QZMRechargePackageItem? GiveBaseOf(SharkStats.Stats shark)
    {
        if (!shark.isEvolution) return null;
        if (MenuManager.Instance.GetCurrentMenu is Menu_RechargePackage menu && menu.GetItem(shark.baseSharkType) is { } view) return view;
        if (QZMTool.UnlockShark(shark.baseSharkType, unlockSharkSource)) Menu_RechargePackage.needReloadShark = true;
        return null;
    }

    private void ClaimCurrency()
    {
        AddCurrency(Tier.itemKey, Tier.itemCount);
        onClaimed(false);
    }

    private void ClaimItem()
    {
        var inventory = Deza._Instance._InventoryManager;
        var held = inventory.GetItemQuantity(Tier.itemKey);
        if (held != 0 || held >= Tier.Item?.MaxCarryable)
        {
            ClaimConversion();
            return;
        }
        inventory.AddItemToInventory(Tier.itemKey, Tier.itemCount, true, SharkType.none);
        onClaimed(false);
    }

    public SharkStats.Stats claimShark()
    {
        var stats = QZMTool.sharkStats(Tier.Shark);
        if (Tier.isClaimed) return stats;
        if (QZMTool.UnlockShark(Tier.Shark, unlockSharkSource))
        {
            Menu_RechargePackage.needReloadShark = true;
            onClaimed(false);
        }
        else ClaimConversion();
        return stats;
    }

    private void ClaimConversion()
    {
        AddCurrency(Tier.conversionKey, Tier.conversionCount);
        onClaimed(true);
    }

    public void AddCurrency(string currencyKey, int count)
    {
        const ZELKAnalytics.CURRENCY_SOURCES source = ZELKAnalytics.CURRENCY_SOURCES.Recharge;
        if (currencyKey is RechargeRewardInfo.Coins or RechargeRewardInfo.Gems) Payout.Money(currencyKey == RechargeRewardInfo.Gems, count, source);
    }

    public void onClaimed(bool needConversion)
    {
        // The mark has to come before Init, which reads it to show the tier as claimed and to
        // switch off the claim button.
        Tier.claim();
        Init(Tier, m_rechargeConfig, m_currentRechargeCount);
        PopupGetRechargeRewardUI(needConversion);
        ZELKAnalytics.ReportLiveEventPrizeCollected(Campaign, unlockSharkSource, Tier.itemType.ToString(), Tier.itemCount, Tier.itemKey, Tier.rechargeCount);
        QZMTracking.Instance.IAPPackClick($"{Tier.itemKey}_{Tier.itemCount}", "RechargeSystemCollected", Campaign);
    }

    public void PopupGetRechargeRewardUI(bool isConversion) => Popup_QZMGetRechargeReward.show(Tier, m_rechargeConfig, isConversion);
}
