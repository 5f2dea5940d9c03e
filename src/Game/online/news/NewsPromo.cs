using static ZELKAnalytics;
using Paying = NewsPromoManager.PayingUserState;

/// <summary>An offer from the news: for a while, one product of the store comes with extra rewards.</summary>
public sealed class NewsPromo : NewsRecord
{
    public enum MainReward { CoinsPack, GemsPack, SharkPack }

    /// <summary>Something that comes with the product: "Coins", "Gems", a shark or an item.</summary>
    public sealed class Reward
    {
        public string itemKey = "";

        /// <summary>The currency in which an item is valued.</summary>
        public string currencyType = "";
        public int quantity, position;

        /// <summary>It is shown as a part of the product's own amount.</summary>
        public bool hasBeenFused;
    }

    public string promoKey = "", iapProductID = "";
    public string? title, description, formatedCost;
    public NewsPromoManager.AvailabilityState availableState;

    // What it sells.
    public MainReward mainRewardType;
    public int mainRewardAmount, gemsOfferedForIAP, iapProductPosition, iapProductAmount;
    public SharkType sharkOfferedForIAP = SharkType.none;
    public List<Reward> rewards = [];
    public bool useItemPositions = true;

    /// <summary>Its price, the worth of its contents, and the percent between them.</summary>
    public float promoCost, originalCost, discount;

    // To whom.
    public Paying payingUser = Paying.Everyone;
    public List<string> itemsOwned = [], itemsNotOwned = [], sharksUnlocked = [], sharksLocked = [];
    public (int Lowest, int Highest)? coinsBalanceRange, gemsBalanceRange;
    public int minIAP, minPromoIAP, daysSinceLastIAP;

    internal override string Key => promoKey;

    /// <summary>False when it may not be shown to this player at all.</summary>
    internal bool ReadSegmentation(NewsEntry who)
    {
        if (who.AsksWhatItMayNot("PayingUser", "TotalSpend", "MinIAP", "MinPromoIAP", "DaysSinceLastIAP")) return false;
        ReadProgressNeeded(who);
        payingUser = who.Named("PayingUser", Paying.Everyone);
        (itemsOwned, itemsNotOwned) = (who.Texts("ItemsOwned"), who.Texts("ItemsNotOwned"));
        (sharksUnlocked, sharksLocked) = (who.Texts("SharksUnlocked"), who.Texts("SharksLocked"));
        (coinsBalanceRange, gemsBalanceRange) = (who.Range("CoinsBalanceRange"), who.Range("GemsBalanceRange"));
        minIAP = who.Int("MinIAP", 0);
        minPromoIAP = who.Int("MinPromoIAP", 0);
        daysSinceLastIAP = who.Int("DaysSinceLastIAP", 0);
        return true;
    }

    /// <summary>Throws for a name that is no shark's.</summary>
    internal bool FitsPlayer() => FitsPurchases() && (!SharkStats.IsNoveltyShark(sharkOfferedForIAP) || GameProgress.IsLaboratoyAvailable())
        && FitsProgress(ignoreCase: false) && FitsBelongings()
        && Holds(coinsBalanceRange, Sharks.Currency) && Holds(gemsBalanceRange, Sharks.PremiumCurrency);

    private bool FitsPurchases() => (payingUser == Paying.Everyone || (payingUser == Paying.Paid) == (m_TotalPurchaseCount != 0))
        && m_TotalPurchaseCount >= minIAP && m_TotalPromoPurchaseCount >= minPromoIAP
        && (daysSinceLastIAP < 1 || m_TotalPurchaseCount != 0 && GetDaysSince(GameProgress.BizLogic.m_lastIAPDone) >= daysSinceLastIAP);

    private bool FitsBelongings() =>
        itemsOwned.TrueForAll(static name => IsBought(name) != false) && itemsNotOwned.TrueForAll(static name => IsBought(name) != true)
        && sharksUnlocked.TrueForAll(static name => !ProgressOf(name).buyLocked) && sharksLocked.TrueForAll(static name => ProgressOf(name).buyLocked);

    /// <summary>Null for a name that is no item's.</summary>
    private static bool? IsBought(string name) =>
        Deza._Instance._ShopManager.GetItemFromNameWithoutSpaces(name) == null ? null : Deza._Instance._InventoryManager.HasBoughtItem(name);

    private static bool Holds((int Lowest, int Highest)? range, int amount) =>
        range is not var (lowest, highest) || lowest <= amount && amount <= highest;
}
