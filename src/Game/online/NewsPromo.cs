/// <summary>An offer from the news. Not available yet, beyond what reports read.</summary>
public partial class NewsPromo
{
    public enum MainReward { CoinsPack, GemsPack, SharkPack }

    public string promoKey = "", iapProductID = "", zone = "";
    public MainReward mainRewardType;
    public int numberOfViews;
    public DateTime endDateTime = Clock.LocalNow;

    /// <summary>In percent.</summary>
    public float discount;
}
