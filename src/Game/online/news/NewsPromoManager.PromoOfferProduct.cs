/*
 * Wraps a store product so that buying it through a promotion also hands out the promotion's
 * rewards. The constructor derives the product's own yield (coins, gems or a shark) from its
 * concrete type, while price, flags, analytics and sound are passed through from the wrapped
 * product. Finalise pays that yield first, then sends each reward through Grant, and returns the
 * whole as a ReconcilableIAP. GetPackTitle names the same yield and rewards, so a new kind of
 * product has to be taught to both the constructor and the title.
 */
using System.Linq;
using QZM;
using ZELK;
using ZELK.IAP;
using static ZELKAnalytics;

public sealed partial class NewsPromoManager
{
    /// <summary>A product as a promotion sells it: the store takes it for the real one, and it grants the rewards as well.</summary>
    public sealed class PromoOfferProduct : ILocalStoreProduct, IIAPSandrel
    {
        private readonly ILocalStoreProduct m_iapProduct;
        private readonly string m_promoKey;
        private readonly Dictionary<string, int> m_rewards;
        private readonly int m_numCoins, m_numGems;
        private readonly SharkType m_Shark = SharkType.none;

        public PromoOfferProduct(ILocalStoreProduct iapProduct, string promoKey, Dictionary<string, int> rewards,
            SharkType sharkOfferedForIAP, int gemsOfferedForIAP)
        {
            m_iapProduct = iapProduct;
            m_promoKey = promoKey;
            m_rewards = rewards;
            (ProductIdentifier, RemoteProductInfo) = (iapProduct.ProductIdentifier, iapProduct.RemoteProductInfo);
            // One yield at most is set, and another product type leaves 0, 0 and none. A shark
            // offer gives gems only when it names no shark: none with 50 gems sets m_numGems to
            // 50, but a named shark with 50 gems sets the shark and leaves the gems at 0.
            if (iapProduct is CoinsLocalStoreProduct coins) m_numCoins = coins.NumCoins;
            else if (iapProduct is GemsLocalStoreProduct gems) m_numGems = gems.NumGems;
            else if (iapProduct is SharkOfferLocalStoreProduct)
            {
                (m_Shark, m_numGems) = (sharkOfferedForIAP, sharkOfferedForIAP == SharkType.none ? gemsOfferedForIAP : 0);
            }
        }

        public ILocalStoreProduct GetBaseProduct => m_iapProduct;
        public string ProductIdentifier { get; set; }
        public IRemoteStoreProductInfo? RemoteProductInfo { get; set; }
        public int UsdPriceEstimation => m_iapProduct.UsdPriceEstimation;
        public bool IsBestValue => m_iapProduct.IsBestValue;
        public bool IsPromoPack => m_iapProduct.IsPromoPack;
        public string AnalyticsName => m_iapProduct.AnalyticsName;
        public string AnalyticsType => m_iapProduct.AnalyticsType;
        public string AnalyticsAmount => m_iapProduct.AnalyticsAmount;
        public Sfx SoundToPlayOnPurchase => m_iapProduct.SoundToPlayOnPurchase;

        public PurchaseData? generatePurchaseData() => (m_iapProduct as IIAPSandrel)?.generatePurchaseData();
        public bool canReissue(string? propID) => m_iapProduct is IIAPSandrel sold && sold.canReissue(propID);

        /// <summary>No gift package names a promotion.</summary>
        public bool redeem(string? redeemCode) => false;

        // ---- the grant

        public ReconcilableIAP Finalise(IIAPTransaction transaction)
        {
            // Popup_NewsPromotion looks the key up here to keep a bought promotion marked as
            // purchased.
            promosAlreadyPurchased.Add(m_promoKey);
            if (m_numCoins > 0) Payout.Money(false, m_numCoins, from: Vector3.Zero);
            if (m_numGems > 0) Payout.Money(true, m_numGems, from: Vector3.Zero);
            Payout.Unlock(m_Shark);
            foreach (var (name, quantity) in m_rewards) Grant(name, quantity);
            // Started only after everything is granted: if a payout throws, this routine does not
            // start.
            CoroutineUtils.StartOnRoot(DeletePendingOnceSaved(m_promoKey, ProductIdentifier));
            return new ReconcilableIAP(ReconcilableIAP.EType.PurchasePromoOfferReconcilableData, transaction.TransactionId,
                m_numCoins, m_numGems, m_Shark, null, m_rewards, null);
        }

        private void Grant(string name, int quantity)
        {
            // Coins and gems are neither sharks nor shop items, so they must skip the lookup
            // below, which would reject them.
            var isMoney = name is Payout.Coins or Payout.Gems;
            if (!isMoney && SharkNamed(name) == null && Deza._Instance._ShopManager.GetItemFromName(name) == null)
            {
                // An unknown reward is logged and skipped, and the loop in Finalise goes on with
                // the next one.
                ZELKLogger.LogError($"{DEBUG_TAG}The reward '{name}' of '{m_promoKey}' names no item");
                return;
            }
            Payout.Give(name, quantity, CURRENCY_SOURCES.IAPPromoOffer, Vector3.Zero);
            if (!isMoney) ReportOfferPromoItemObtained(m_promoKey, name);
        }

        // ---- its name

        public string GetPackTitle()
        {
            var own = Sharks.GetStats(m_Shark)?.LocalisedName
                ?? (m_iapProduct is SharkOfferLocalStoreProduct && m_numGems > 0 ? NameOf(Gems, m_numGems) : m_iapProduct.GetPackTitle());
            // NameOf gives null for an unknown reward and OfType drops nulls, so no empty entry or
            // stray comma appears in the title.
            return string.Join(", ", m_rewards.Select(static reward => NameOf(reward.Key, reward.Value)).Prepend(own).OfType<string>());
        }

        private static string? NameOf(string name, int quantity)
        {
            // The quantity plays no part for a shark. For a shop item, 3 gives "3x" before the
            // name and 1 gives the name alone.
            if (SharkNamed(name) is { } shark) return shark.LocalisedName;
            if (name is Coins or Gems) return StoreWords.Amount(quantity, name == Gems);
            return Deza._Instance._ShopManager.GetItemFromName(name) is { } item ? (quantity > 1 ? $"{quantity}x" : "") + item.LocalisedName : null;
        }
    }
}
