/*
 * Describes a prize band from its data to its payout. Parse builds a tier or returns null,
 * ForPlayer swaps an owned item for gems, and GrantReward pays whatever the tier then holds and
 * reports it. GrantReward does not look at ownership, so ForPlayer has to be called first and its
 * result used. No method here changes a tier once it has been handed out.
 */
using System.Globalization;

namespace ZELK.LiveEvents;

/// <summary>One band of an event's leaderboard and what it wins.</summary>
public sealed class PrizeTier
{
    /// <summary>
    /// On the same scale of 0 to 100 as Percentile; it stands in where no band reaches far enough.
    /// </summary>
    public const float Everyone = 100;

    /// <summary>As many as the clean-up gives to whoever has its item.</summary>
    private const int GemsForOwnedItem = 30;

    private const string TierWord = "Tier";

    private int m_coinsRewardAmount, m_gemsRewardAmount;
    private float m_percentile;
    private string m_itemRewardId = "", m_spriteID = "", m_key = "";

    /// <summary>The best so many of a hundred players are in it.</summary>
    public float Percentile => m_percentile;
    public string SpriteId => m_spriteID;
    public int CoinsRewardAmount => m_coinsRewardAmount;
    public int GemsRewardAmount => m_gemsRewardAmount;
    public string ItemRewardId => m_itemRewardId;

    public static PrizeTier? Parse(ValueMap? data)
    {
        if (data == null) return Refuse("Parse :: No data");
        // The data holds a share of one, and the tier keeps it times a hundred: 0.25 becomes 25.
        if (!data.TryGetValue("m_percentile", out double share)) return Refuse("Failed to parse 'm_percentile'");
        if (!data.TryGetValue("coinsRewardAmount", out int coins)) return Refuse("Failed to parse 'coinsRewardAmount'");
        if (!data.TryGetValue("gemsRewardAmount", out int gems)) return Refuse("Failed to parse 'gemsRewardAmount'");
        if (!data.TryGetValue("itemRewardId", out string? item)) return Refuse("Failed to parse 'itemRewardId'");
        // An empty id means a prize without an item and skips the shop. Any other id must be known
        // there, or the whole tier is refused.
        if (item != "" && Deza._Instance._ShopManager.GetItemFromName(item) == null) return Refuse("Unknown 'itemRewardId': " + item);
        if (!data.TryGetValue("spriteID", out string? sprite)) return Refuse("Failed to parse 'spriteID'");
        if (!data.TryGetValue("m_key", out string? key)) return null;
        return new PrizeTier
        {
            m_percentile = (float)(share * 100), m_coinsRewardAmount = coins, m_gemsRewardAmount = gems,
            m_itemRewardId = item!, m_spriteID = sprite!, m_key = key!,
        };
    }

    /// <summary>
    /// Always returns null, so that Parse can log and leave in one statement.
    /// </summary>
    private static PrizeTier? Refuse(string why)
    {
        ZELKLogger.LogError(LiveEventsManager.DEBUG_TAG + why);
        return null;
    }

    /// <summary>What it is for this player: if he has its item already, there are more gems instead.</summary>
    public PrizeTier ForPlayer()
    {
        if (!GameProgress.OwnsReward(m_itemRewardId)) return this;
        // Changes go to a copy, as the tier itself may serve again. A shallow one is enough,
        // because the fields are only numbers and strings. A tier of 10 gems with an owned item
        // comes back with 40 gems and no item.
        var money = (PrizeTier)MemberwiseClone();
        (money.m_itemRewardId, money.m_gemsRewardAmount) = ("", m_gemsRewardAmount + GemsForOwnedItem);
        return money;
    }

    public void GrantReward(string eventId, string messageId)
    {
        const ZELKAnalytics.CURRENCY_SOURCES source = ZELKAnalytics.CURRENCY_SOURCES.GameSparks;
        if (m_coinsRewardAmount > 0) Payout.Money(false, m_coinsRewardAmount, source, shown: SharkStats.EAddCurrencyMode.None);
        if (m_gemsRewardAmount > 0) Payout.Money(true, m_gemsRewardAmount, source, shown: SharkStats.EAddCurrencyMode.None);
        if (m_itemRewardId != "") Deza._Instance._InventoryManager.GiftItem(m_itemRewardId, 1, ZELKAnalytics.FreeItemSource.GameSparks, true);
        // The report has room for one currency, and coins go first. With 100 coins and 5 gems both
        // are paid above, but only the coins are named here. Without either it says 0 gems.
        var (currency, amount) = m_coinsRewardAmount > 0 ? ("Coins", m_coinsRewardAmount) : ("Gems", m_gemsRewardAmount);
        ZELKAnalytics.ReportLiveEventPrizeCollected(eventId, messageId, currency, amount, m_itemRewardId, TierNumber());
    }

    private int TierNumber()
    {
        var at = m_key.IndexOf(TierWord, StringComparison.Ordinal);
        // "Tier3" gives 3. A key without the word gives -1, and one with no readable number after
        // it gives 0.
        return at < 0 ? -1 : int.TryParse(m_key.AsSpan(at + TierWord.Length), CultureInfo.InvariantCulture, out var number) ? number : 0;
    }
}
