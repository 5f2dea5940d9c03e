/*
 * Describes one reward of the recharge campaign: what is given, how its model is posed, what is
 * paid instead, and the total it needs. PlatformConfiguration gives each tier its
 * activePlatformID; isClaimed and claim() both build their key in the user data from it, so that
 * ID has to be set before either is used. The list views and the popup look up the shark, shop
 * item or icon by m_itemKey.
 */
using QZM;

public sealed partial class IAPRechargeRewards_CN
{
    public enum RechargeItemType { SharkType, PetType, CurrencyType, ConsumablesType, ItemType }

    /// <summary>One reward; "data/store/recharge.json" explains the fields.</summary>
    [Record]
    public sealed class RechargeRewardInfo
    {
        public const string Coins = "Coins", Gems = "Gems";

        public string m_rewardsID = "", m_rewardsName = "", m_activePlatformID = "", m_itemKey = "";
        public int m_itemCount;
        public RechargeItemType m_itemType = RechargeItemType.CurrencyType;
        /// <summary>
        /// Multiplied by the scale the view asks for: 1.5 gives 1.5 in the list, which asks for 1,
        /// and 3 in the popup, which asks for 2.
        /// </summary>
        public float m_itemScale = 1;
        public Vector3 m_itemPosition, m_itemRotation;
        public string m_conversionKey = "";
        /// <summary>
        /// The conversion is paid when a shark or item cannot be given; m_rechargeCount is the
        /// total from which the tier can be claimed.
        /// </summary>
        public int m_conversionCount, m_rechargeCount;
        public bool customIcon;

        public string rewardsID => m_rewardsID;
        public string rewardsName => m_rewardsName;

        /// <summary>The name under which its claim is saved.</summary>
        public string activePlatformID { get => m_activePlatformID; set => m_activePlatformID = value; }

        public string itemKey => m_itemKey;
        public int itemCount => m_itemCount;
        public RechargeItemType itemType => m_itemType;
        public float itemScale => m_itemScale;
        public Vector3 itemPosition => m_itemPosition;
        public Vector3 itemRotation => m_itemRotation;
        public string conversionKey => m_conversionKey;
        public int conversionCount => m_conversionCount;
        public int rechargeCount => m_rechargeCount;
        public bool isCustomIcon => customIcon;
        public bool isClaimed => QZMTool.getUserDataByKey(UserDataKey.rechargeClaimedKey(activePlatformID), 0) != 0;

        /// <summary>What its key names, if it names such a thing.</summary>
        public SharkType Shark => MyUtils.ParseEnum(m_itemKey, SharkType.none);
        public ShopManager.ShopItem? Item => Deza._Instance._ShopManager.GetItemFromName(m_itemKey);
        public Sprite? Icon => Sprites.Get("Textures/ShopIcons/" + m_itemKey);

        /// <summary>The caller saves.</summary>
        public void claim() => QZMTool.setUserDataByKey(UserDataKey.rechargeClaimedKey(activePlatformID), 1);
    }
}
