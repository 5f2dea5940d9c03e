/*
 * Runs one dated hunt whose items must be found in list order. LoadRemoteConfig has to name the
 * hunt before ActivateIfDue can start it, with the count from the save. From then on that count
 * alone says which item is next, when it is due and whether the hunt is complete. Collect raises
 * it and gives the reward at the end.
 */
using System.Globalization;

public sealed partial class CollectablesManager
{
    /// <summary>One hunt. It runs only when settings name it, and once begun until the game is closed.</summary>
    [Record]
    public sealed class Collectable
    {
        public string m_name = "", m_rewardId = "", m_startDate = "", m_expireDate = "", m_tipToShow = "", m_tidRewardGot = "";
        public PlatformUtils.DeviceType m_minDeviceType;
        public float m_IntervalInHours;
        public List<Item> m_itemsList = [];

        private string m_remoteCollectableName = "", m_remoteStartDate = "", m_remoteExpireDate = "";
        /// <summary>
        /// Below 0 means that no remote interval is set; 0 is a real value and makes all items due
        /// without waiting.
        /// </summary>
        private float m_remoteInterval = -1;
        private bool m_isActive;
        private DateTime mCurrentStartDate, mCurrentExpireDate;
        private int mCurrentIntervalSeconds, mCurrentItemsCollected;

        public bool IsActive => m_isActive;
        public int ItemsCollected => mCurrentItemsCollected;
        public bool IsCompleted => m_isActive && mCurrentItemsCollected >= m_itemsList.Count;
        public bool IsTipShown => m_tipToShow == "" || Preferences.Number(TipKey) == 1;

        private string TipKey => $"Collectable.{m_name}.tipShown";
        /// <summary>
        /// Null unless an item is left to find, which keeps the index within the list.
        /// </summary>
        private Item? Next => m_isActive && !IsCompleted ? m_itemsList[mCurrentItemsCollected] : null;

        public void MarkTipShown() => Preferences.Set(TipKey, 1);

        public void LoadRemoteConfig(RemoteConfigManager remoteConfig, string name)
        {
            // Stored even when empty, and an empty name keeps the hunt from starting. The values
            // held so far serve as defaults below, so a missing key changes nothing.
            m_remoteCollectableName = name;
            if (name == "") return;
            m_remoteStartDate = remoteConfig.GetVariableString($"Collectables.{name}.startDate", m_remoteStartDate);
            m_remoteExpireDate = remoteConfig.GetVariableString($"Collectables.{name}.expireDate", m_remoteExpireDate);
            m_remoteInterval = (float)remoteConfig.GetVariableDouble($"Collectables.{name}.timeInterval", m_remoteInterval);
        }

        public void ActivateIfDue(int savedItems)
        {
            if (m_isActive || m_remoteCollectableName == "" || m_remoteCollectableName != m_name) return;
            if (PlatformUtils.Instance.deviceType < m_minDeviceType || !IsInItsTime()) return;
            // Hours become seconds: 12 gives 43200.
            mCurrentIntervalSeconds = (int)((m_remoteInterval >= 0 ? m_remoteInterval : m_IntervalInHours) * 60 * 60);
            // Who already owns the reward has the hunt complete, whatever the save says.
            var ownsReward = Deza._Instance._InventoryManager.GetItemQuantity(m_rewardId) > 0;
            (m_isActive, mCurrentItemsCollected) = (true, ownsReward ? m_itemsList.Count : Math.Max(savedItems, 0));
        }

        /// <summary>
        /// By the local clock. The dates carry no time of day, so the hunt is over as its expiry
        /// day begins.
        /// </summary>
        private bool IsInItsTime() =>
            ReadDate(m_remoteStartDate, m_startDate, out mCurrentStartDate) && (long)(Clock.LocalNow - mCurrentStartDate).TotalSeconds >= 0
            && ReadDate(m_remoteExpireDate, m_expireDate, out mCurrentExpireDate) && (mCurrentExpireDate - Clock.LocalNow).TotalSeconds >= 1;

        /// <summary>
        /// A remote date takes precedence over the built-in one. If it can't be parsed the hunt
        /// stays off, without falling back.
        /// </summary>
        private bool ReadDate(string remote, string builtIn, out DateTime date)
        {
            if (DateTime.TryParseExact(remote != "" ? remote : builtIn, DATE_FORMAT, CultureInfo.InvariantCulture, default, out date)) return true;
            ZELK.ZELKLogger.LogError($"Collectables: Error parsing SKU '{m_remoteCollectableName}'");
            return false;
        }

        /// <summary>
        /// Counted from the start date, not from the last find. At 12 hours each, the third item is
        /// due once 24 hours have passed, and a latecomer need not wait between items already due.
        /// The double keeps the product from overflowing an int.
        /// </summary>
        public bool IsItemDue(string sku) =>
            Next?.sku == sku && (Clock.LocalNow - mCurrentStartDate).TotalSeconds > (double)mCurrentIntervalSeconds * mCurrentItemsCollected;

        /// <summary>
        /// Everything before the count has been found; an unknown sku gives -1 and fails the
        /// pattern.
        /// </summary>
        public bool IsItemCollected(string sku) =>
            m_isActive && m_itemsList.FindIndex(item => item.sku == sku) is >= 0 and var index && index < mCurrentItemsCollected;

        /// <summary>Items count only in their order, and only while the hunt runs.</summary>
        public void Collect(TypeAttributes.TypeID type)
        {
            if (Next is not { } item || item.type != type) return;
            var message = item.tid == "" ? "" : Localization.Get(item.tid);
            ZELKAnalytics.ReportXmasTreePartCollected(item.sku);
            mCurrentItemsCollected++;
            // Tested after the count has gone up, so only the last item can bring the gift. A
            // reward that is unknown to the shop or already purchased is not given.
            if (IsCompleted && Deza._Instance._ShopManager.GetItemFromName(m_rewardId) is { IsPurchased: false })
            {
                message += (message == "" ? "" : "\n\n") + Localization.Get(m_tidRewardGot);
                Deza._Instance._InventoryManager.GiftItem(m_rewardId, 1, ZELKAnalytics.FreeItemSource.Other, true);
            }
            if (message != "") Surroundings.Announce(ScreenMessage.EPresetStyle.InfoMiddle, message);
        }
    }
}
