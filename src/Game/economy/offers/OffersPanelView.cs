/*
 * Fills one panel of the carousel from a promotion and its store product, and shows how a purchase
 * ended. Setup finds the product, fuses rewards of the product's own currency into its amount,
 * chooses a layout by the number of rewards left, and fills the cells in list order or by
 * position. It has to come first, because SetDiscount and PurchaseDone read the promotion it
 * stores. That promotion is changed on the way: amount, position, discount and the fused flags are
 * written to it.
 */
using ZELK.IAP;
using Cell = NewsPromotionItemRewardView;
using Origin = ZELKAnalytics.EOfferPromoOrigin;

/// <summary>One promotion in the carousel: its product, what comes with it, and by how much it is cheaper.</summary>
public sealed class OffersPanelView : Component
{
    private const float MostPercent = 99;

    [Stored] public Label m_messageLabel = null!, m_discountLabel = null!;
    [Stored] public Thing m_PurchasedInfoGO = null!;

    /// <summary>The main cell when it is alone, the main cell beside others, and those others.</summary>
    [Stored] public Cell m_rewardXL = null!, m_rewardLargeLeft = null!, m_rewardBig = null!, m_rewardMedium = null!, m_rewardSmall = null!;

    private readonly List<Cell> m_rewardedItems = [];
    private NewsPromo mPromo = null!;
    private Cell m_newsPromoReward = null!;
    private ILocalStoreProduct m_rewardProduct = null!;

    public string m_formatedPrice { get; private set; } = "";

    /// <summary>False for a promotion whose product the store does not have: its panel is hidden and belongs in no carousel.</summary>
    public bool Setup(NewsPromo promo, Origin origin)
    {
        m_PurchasedInfoGO.On = m_messageLabel.Thing.On = false;
        mPromo = promo;
        var product = InAppPurchase.Instance.GetByProductId(NewsPromoManager.GetProductIDfromPlatformID(promo.iapProductID));
        Thing.On = product != null;
        if (product == null) return false;
        (m_rewardProduct, m_formatedPrice) = (product, product.RemoteProductInfo?.FormattedPrice ?? "");
        // Comes before the rewards are counted, since a fused one gets no cell: a pack of coins
        // with extra coins and a shark is laid out for one reward.
        CheckRewards();
        var rewards = promo.rewards.FindAll(static reward => !reward.hasBeenFused);
        CreateRewardsLayout(rewards.Count);
        if (promo.useItemPositions) SetUpPanelsUsingPosition(rewards, origin); else SetUpPanelsDefault(rewards, origin);
        return true;
    }

    /// <summary>Coins that come with a pack of coins are shown as one sum, and so are gems.</summary>
    private void CheckRewards()
    {
        if (m_rewardProduct is CoinsLocalStoreProduct coins) Fuse("Coins", coins.NumCoins);
        else if (m_rewardProduct is GemsLocalStoreProduct gems) Fuse("Gems", gems.NumGems);
    }

    private void Fuse(string currency, int amount)
    {
        // Starts again from the product's own amount, so a second Setup does not add the rewards
        // twice. A pack of 1000 coins with a reward of 500 gives 1500.
        mPromo.iapProductAmount = amount;
        foreach (var reward in mPromo.rewards)
        {
            if (reward.itemKey != currency) continue;
            mPromo.iapProductAmount += reward.quantity;
            // The sum takes the foremost place of those it replaces: a product at 2 and a fused
            // reward at 0 end up at 0.
            mPromo.iapProductPosition = Math.Min(mPromo.iapProductPosition, reward.position);
            reward.hasBeenFused = true;
        }
    }

    private void CreateRewardsLayout(int rewards)
    {
        // Copies from an earlier Setup are hidden too, as this promotion may need fewer cells.
        foreach (var cell in (Cell[])[m_rewardXL, m_rewardLargeLeft, m_rewardBig, m_rewardMedium, m_rewardSmall, .. m_rewardedItems])
        {
            cell.Thing.On = false;
        }
        m_newsPromoReward = rewards == 0 ? m_rewardXL : m_rewardLargeLeft;
        m_rewardedItems.Clear();
        // There are never more cells here than rewards, which both filling methods rely on when
        // they index by cell. Above three rewards only the main cell is shown.
        m_rewardedItems.AddRange(rewards switch
        {
            1 => [m_rewardBig],
            2 => [m_rewardSmall, m_rewardMedium],
            3 => [m_rewardSmall, CopyOfSmall(), CopyOfSmall()],
            _ => (Cell[])[],
        });
        // Runs last so that it covers the copies, which were made while the small cell was off.
        foreach (var cell in (Cell[])[m_newsPromoReward, .. m_rewardedItems]) cell.Thing.On = true;
    }

    private Cell CopyOfSmall() => Templates.Make(m_rewardSmall.Thing, under: m_rewardSmall.Thing.Parent).Get<Cell>()!;

    private void SetUpPanelsDefault(List<NewsPromo.Reward> rewards, Origin origin)
    {
        m_newsPromoReward.Setup(m_rewardProduct, mPromo, origin);
        // Bounded by the cells, not the rewards, because a long list gets no extra cells.
        for (var i = 0; i < m_rewardedItems.Count; i++) m_rewardedItems[i].Setup(rewards[i]);
    }

    private void SetUpPanelsUsingPosition(List<NewsPromo.Reward> rewards, Origin origin)
    {
        // Holds one entry more than the rewards, the product's own. With the product at 1 and
        // rewards at 0 and 2, the main cell shows the reward of 0, the small one the product and
        // the medium one the reward of 2.
        List<int> positions = [mPromo.iapProductPosition, .. rewards.ConvertAll(static reward => reward.position)];
        positions.Sort();
        for (var slot = 0; slot <= m_rewardedItems.Count; slot++)
        {
            var (cell, position) = (slot == 0 ? m_newsPromoReward : m_rewardedItems[slot - 1], positions[slot]);
            // A position is used as a key, so positions have to differ: two rewards with the same
            // number would both find the first of them.
            if (position == mPromo.iapProductPosition) cell.Setup(m_rewardProduct, mPromo, origin);
            else cell.Setup(mPromo.rewards.Find(reward => reward.position == position)!);
        }
    }

    public void SetDiscount()
    {
        // The cap is written back to the promotion, so a discount of 100 reads as 99 from then on.
        mPromo.discount = MathF.Min(mPromo.discount, MostPercent);
        m_discountLabel.Text = $"-{mPromo.discount:N0}%";
        // At zero the parent is hidden, and with it whatever surrounds the number.
        Show(m_discountLabel.Thing.Parent, mPromo.discount > 0);
    }

    /// <summary>Marks the offer as bought, and lets the main menu know of a new shark.</summary>
    public void PurchaseDone()
    {
        m_PurchasedInfoGO.On = true;
        // The menu is told only if the main menu is the current one and the pack's main reward is
        // a shark; otherwise the mark is all that happens.
        if (mPromo.mainRewardType != NewsPromo.MainReward.SharkPack || MenuManager.Instance.GetCurrentMenu.OrNone() is not UIMenu_Main menu) return;
        var shark = mPromo.sharkOfferedForIAP;
        // EvolveShark takes the basic shark, while SharkUnlocked below gets the shark as it was
        // offered.
        if (SharkStats.IsEvolvedShark(shark)) menu.EvolveShark(SharkStats.GetBasicSharkFromEvolved(shark), isBuying: false);
        if (menu.m_sharkNavigator.Alive()) menu.m_sharkNavigator.SharkUnlocked(shark);
    }

    /// <summary>
    /// The message stays until RetryPressed or the next Setup hides it.
    /// </summary>
    public void PurchaseFailed() => (m_messageLabel.Text, m_messageLabel.Thing.On) = (Localization.Get("MGS_ERROR_PURCHASE_CONSUME_PACK"), true);
    public void RetryPressed() => m_messageLabel.Thing.On = false;
}
