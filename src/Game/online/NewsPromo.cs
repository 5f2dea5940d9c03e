/// <summary>An offer from the news. Not available yet, beyond what reports and the offers' panels read.</summary>
public partial class NewsPromo
{
    public enum MainReward { CoinsPack, GemsPack, SharkPack }

    /// <summary>Something that comes with the product: "Coins", "Gems", a shark or an item.</summary>
    public partial class Reward
    {
        public string itemKey = "";
        public int quantity, position;

        /// <summary>It is shown as a part of the product's own amount.</summary>
        public bool hasBeenFused;
    }

    public List<Reward> rewards = [];
    public int iapProductPosition, iapProductAmount, endTimeStamp;
    public bool useItemPositions;
    public SharkType sharkOfferedForIAP = SharkType.none;
    public NewsPromoManager.AvailabilityState availableState;
    public string promoKey = "", iapProductID = "", zone = "";
    public MainReward mainRewardType;
    public int numberOfViews;
    public DateTime endDateTime = Clock.LocalNow;

    /// <summary>In percent.</summary>
    public float discount;
}
