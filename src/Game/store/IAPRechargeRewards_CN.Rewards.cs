public partial class IAPRechargeRewards_CN
{
    public enum RechargeItemType { SharkType, PetType, CurrencyType, ConsumablesType, ItemType }

    /// <summary>One reward. What only the recharge campaign reads of it is not available yet.</summary>
    [Record]
    public sealed partial class RechargeRewardInfo
    {
        public string m_itemKey = "";
        public int m_itemCount;
        public RechargeItemType m_itemType = RechargeItemType.CurrencyType;
        public bool customIcon;

        public string itemKey => m_itemKey;
        public int itemCount => m_itemCount;
        public RechargeItemType itemType => m_itemType;
        public bool isCustomIcon => customIcon;
    }

    /// <summary>Whether a payment at these Unix seconds counts for the campaign.</summary>
    public bool canCumulate(long purchasedTime) =>
        purchasedTime >= QZM.QZMManager.Instance.rechargeStartTime && purchasedTime < QZM.QZMManager.Instance.rechargeEndTime;
}
