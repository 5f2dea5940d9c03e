/*
 * Fills one prize row from a tier: the band's text, the reward lines and a picture. The caller
 * passes the band text, which Band can build, and a chest number. ShowPrize looks the item up in
 * the shop, gathers lines for item, gems and coins, and returns the item so that the caller can
 * use it further.
 */
using ZELK.LiveEvents;

/// <summary>One band of the leaderboard and what it wins.</summary>
public sealed class LiveEventInfoPrizeView : Component
{
    [Stored] public Label m_topXLabel = null!, m_rewardLabel = null!;
    [Stored] public Image m_rewardSprite = null!;

    public static string Band(PrizeTier tier) => tier.Percentile == PrizeTier.Everyone ? Localization.Get("FE_EVENT_REQUIREMENT_EVERYONE")
        : string.Format(Localization.Get("FE_EVENT_REQUIREMENT_TOP_PERC"), tier.Percentile);

    /// <summary>Money lies in the chest of this number; below 0 the picture stays. Gives back the item that the prize holds, if any.</summary>
    public ShopManager.ShopItem? ShowPrize(PrizeTier tier, string band, int chest)
    {
        var item = Deza._Instance._ShopManager.GetItemFromName(tier.ItemRewardId);
        var lines = new List<string>();
        // A tier with an item id never shows a chest; an unknown id logs an error, appears in red
        // and leaves the picture as it was.
        if (tier.ItemRewardId != "") lines.Add(Localization.ReplaceColorTags(NameOf(item, tier.ItemRewardId)));
        else if (chest >= 0) m_rewardSprite.Sprite = tier.GemsRewardAmount >= 1 ? Atlas.GetChestOfGems(chest) : Atlas.GetChestOfCoins(chest);
        if (item != null) m_rewardSprite.Sprite = Atlas.GetShopItem(item);
        if (tier.GemsRewardAmount > 0) lines.Add(Amount("FE_EVENT_REWARD_GEMS", tier.GemsRewardAmount));
        if (tier.CoinsRewardAmount > 0) lines.Add(Amount("FE_EVENT_REWARD_COINS", tier.CoinsRewardAmount));
        (m_topXLabel.Text, m_rewardLabel.Text) = (band, string.Join('\n', lines));
        return item;
    }

    private static string Amount(string key, int amount) => string.Format(Localization.Get(key), Amounts.Of(amount));

    private static string NameOf(ShopManager.ShopItem? item, string id)
    {
        if (item != null) return $"[FFE400]{item.LocalisedName}[-]";
        ZELK.ZELKLogger.LogError("Unknown shop item id: " + id);
        return $"[FF0000]{id}[-]";
    }
}
