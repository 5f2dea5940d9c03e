using System.Globalization;

public partial class ShopManager
{
    /// <summary>Something the player can own besides sharks. The inventory, texts, icons and templates go by its id.</summary>
    public class ShopItem : IComparable<ShopItem>
    {
        public enum LockState { lockedVisible, lockedInvisible, unlocked }

        private const string Grey = "808080";
        private const int MostOfConsumables = 10;

        /// <summary>Unique, whatever the letter case.</summary>
        public string id = "";
        public bool hasLocalization = true;
        public ItemType itemtype = ItemType.eInvalid;

        /// <summary>Where it is worn and on which tab it stands; unassigned: the template and the kind tell.</summary>
        public Accessory.AttachType attachType = Accessory.AttachType.unassigned;
        public Category m_category = Category.Unassigned;

        /// <summary>Coins, and gems. One gem or more makes it an item for gems.</summary>
        public int standardCurrencyPrice, premiumCurrencyPrice;

        /// <summary>The only shark that may use it, and the evolved form that shares it.</summary>
        public SharkType sharkExclusivityID = SharkType.none, vaderEdulvedExclusiveID = SharkType.none;
        public List<SharkType> dontUseWithSharks = [];

        /// <summary>It opens once this item is owned, and once a shark at least this high is owned.</summary>
        public string lockedUntilPurchasedItem = "";
        public SharkType lockLevelSharkID = SharkType.none;
        public bool visibleWhileLockedByShark, visibleWhileLockedByItem = true;

        public bool needShowUnlockInfo, hasUSDPrice;

        /// <summary>Free for those who completed so many missions; 0 for never.</summary>
        public int freeAfterCompletedMissions;

        public PlatformUtils.DeviceType minDeviceType = PlatformUtils.DeviceType.low;
        public PlatformUtils.PlatformFlags platformFlags = new();

        /// <summary>Owners keep it, others are not offered it.</summary>
        public bool removeFromSale;

        /// <summary>Withdrawn from everyone.</summary>
        public bool removeFromInventory;

        /// <summary>Only a prize of live events, only a reward of collections.</summary>
        public bool liveEventOnly, isCollectablesReward;

        public bool hasBoughtIcon, markAsNew;
        public string givletDonationCampaignName = "";
        public int ShopOrderIndex { get; set; }

        /// <summary>The item it grows into, and the one it grew from.</summary>
        public string m_updateTo = "", m_updateFrom = "";

        /// <summary>A skin whose three colours the player chooses.</summary>
        public bool m_isEditableSkin;
        public string m_skinColor1 = Grey, m_skinColor2 = Grey, m_skinColor3 = Grey;

        public bool Recommended { get; set; }
        public bool HasPreviewVideo { get; set; }
        public float m_discountUpSight;

        /// <summary>Share taken off the price.</summary>
        public float m_fakeDiscount;

        // Keys of its texts; empty ones follow from the id.
        public string? m_nameLocalisationKey = "", m_descriptionLocalisationKey = "";
        public string m_forceDescriptionLocalisationKey = "", m_unlockItemDescriptionLocalizationKey = "";

        // ---- what it is

        public int MaxCarryable =>
            itemtype is ItemType.Antidote or ItemType.FlakJacket or ItemType.Consumable ? MostOfConsumables : 1;
        public bool IsEquipable =>
            itemtype is ItemType.Accessory or ItemType.SecondaryBabyShark or ItemType.Skin && !removeFromInventory;
        public bool IsSwitchable => itemtype is ItemType.BabyShark or ItemType.Switchable;
        public bool IsLockable => lockLevelSharkID != SharkType.none || lockedUntilPurchasedItem != "" || liveEventOnly;
        public bool IsDonationIAPItem => givletDonationCampaignName != "";
        public bool IsCrossPromoItem => GameCrossPromoManager.Instance.IsGivenShopItemUsedForCrossPromo(id);

        /// <summary>It only says that a pack was bought, and is never shown.</summary>
        public bool IsMarker => removeFromSale && itemtype == ItemType.OneOffPurchase && m_category == Category.Unassigned;

        /// <summary>None for kinds that have no body.</summary>
        public string? PrefabResourcePath =>
            itemtype is ItemType.eInvalid or ItemType.OneOffPurchase ? null : "Prefabs/Accessories/PF_" + id.Replace(" ", "");

        public string IconResourcePath => "Textures/ShopIcons/" + id;

        // ---- texts

        private string Key => "SHOP_ITEM_" + id.ToUpper(CultureInfo.InvariantCulture).Replace(' ', '_');

        public string NameLocalisationKey => m_nameLocalisationKey = OrElse(m_nameLocalisationKey, Key);

        public string DescriptionLocalisationKey
        {
            get => m_descriptionLocalisationKey = m_forceDescriptionLocalisationKey != ""
                ? m_forceDescriptionLocalisationKey : OrElse(m_descriptionLocalisationKey, Key + "_DESC");
            set => m_descriptionLocalisationKey = value;
        }

        public string UnlockItemDescriptionLocalisationKey =>
            m_unlockItemDescriptionLocalizationKey = OrElse(m_unlockItemDescriptionLocalizationKey, Key + "_DESC_LOCKED");

        public string LocalisedName => Localization.Get(NameLocalisationKey);
        public string LocalisedDescription => Localization.Get(DescriptionLocalisationKey);
        public string LocalisedUnlockDescription => Localization.Get(UnlockItemDescriptionLocalisationKey);

        public void ClearCache() => m_nameLocalisationKey = m_descriptionLocalisationKey = null;

        private static string OrElse(string? text, string otherwise) => string.IsNullOrEmpty(text) ? otherwise : text;

        // ---- price

        public float FakeDiscount => Maths.Clamp01(m_fakeDiscount);

        /// <summary>What the player pays: in gems when there is a price in gems, else in coins.</summary>
        public int DiscountedPrice
        {
            get
            {
                var price = standardCurrencyPrice + premiumCurrencyPrice;
                if (FakeDiscount > 0) price = (int)MathF.Round((1 - FakeDiscount) * price);
                return Math.Max(0, price);
            }
        }

        // ---- colours

        public Colour SkinColor1 { get => ReadColour(m_skinColor1); set => m_skinColor1 = WriteColour(value); }
        public Colour SkinColor2 { get => ReadColour(m_skinColor2); set => m_skinColor2 = WriteColour(value); }
        public Colour SkinColor3 { get => ReadColour(m_skinColor3); set => m_skinColor3 = WriteColour(value); }

        private static Colour ReadColour(string hex) =>
            ZELK.ZELKUtilities.HexToColor(hex) is var colour && colour != Colour.Clear
                ? colour : ZELK.ZELKUtilities.HexToColor(Grey);

        private static string WriteColour(Colour c)
        {
            static int Part(float f) => (int)MathF.Round(Maths.Clamp01(f) * 255);
            return $"{Part(c.R):X2}{Part(c.G):X2}{Part(c.B):X2}";
        }

        // ---- what the player has of it

        private static InventoryManager? Inventory => Deza._Instance.OrNone()?._InventoryManager;

        public bool IsPurchased => Inventory is { } inventory && inventory.GetItemQuantity(id) > 0;
        public bool IsMaxPurchased => Inventory is { } inventory && inventory.GetItemQuantity(id) == MaxCarryable;
        public bool IsEquipped => Inventory is { } inventory && inventory.IsEquipped(Deza._Instance._SharkStats.currentShark, id);

        public bool IsEventPrize => liveEventOnly
            && ZELK.LiveEvents.LiveEventsManager.Instance.CurrentLiveEvent is
            {
                Active: true, MeetsMinimumBundleVersionRequirement: true, MeetsMinimumDeviceTypeRequirement: true,
            } running && running.IsEventPrize(id);

        // ---- locks

        public LockState IsLocked
        {
            get
            {
                var state = LockedBySharkIdExclusivity;
                if (state != LockState.unlocked || IsPurchased || !IsLockable) return state;
                state = LockedByOtherItem;
                return state != LockState.unlocked ? state : LockedBySharkLevel;
            }
        }

        /// <summary>For coins or gems. Prizes are won, and what is shown with a lock waits for something else.</summary>
        public bool IsForSale => !liveEventOnly && !isCollectablesReward && IsLocked != LockState.lockedVisible;

        public LockState LockedBySharkIdExclusivity
        {
            get
            {
                var sharks = Deza._Instance._SharkStats;
                var isEvolved = sharks.CurrentStats.isEvolution && vaderEdulvedExclusiveID != SharkType.none;
                var exclusive = isEvolved ? vaderEdulvedExclusiveID : sharkExclusivityID;
                if (exclusive == SharkType.none || exclusive == sharks.currentShark) return LockState.unlocked;
                return visibleWhileLockedByShark && sharks.currentShark <= exclusive
                    ? LockState.lockedVisible : LockState.lockedInvisible;
            }
        }

        public LockState LockedByOtherItem
        {
            get
            {
                var isOpen = lockedUntilPurchasedItem == "" || Inventory is { } bag && bag.GetItemQuantity(lockedUntilPurchasedItem) != 0;
                if (isOpen) return LockState.unlocked;
                return visibleWhileLockedByItem ? LockState.lockedVisible : LockState.lockedInvisible;
            }
        }

        public LockState LockedBySharkLevel
        {
            get
            {
                if (lockLevelSharkID == SharkType.none || Deza._Instance._SharkStats.GetHighestOwnedShark() >= lockLevelSharkID)
                {
                    return LockState.unlocked;
                }
                return visibleWhileLockedByShark ? LockState.lockedVisible : LockState.lockedInvisible;
            }
        }

        public int CompareTo(ShopItem? other) => other == null ? -1 : ShopOrderIndex.CompareTo(other.ShopOrderIndex);
    }
}
