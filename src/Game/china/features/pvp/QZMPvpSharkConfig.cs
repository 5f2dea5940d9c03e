/*
 * Reads one shark's duel stakes from a wager table once, at construction, into plain numbers, from
 * which Cost, Reward and Points then pick by currency.
 */
using System.Globalization;

namespace QZM;

/// <summary>What a duel with one shark costs and brings.</summary>
public sealed class QZMPvpSharkConfig(SharkType shark, string classKey, ValueMap wager)
{
    public SharkType sharkType { get; } = shark;
    public string sharkClass { get; } = classKey;

    public int coinCost { get; } = Entry(wager, "fee", 0);
    public int gemCost { get; } = Entry(wager, "fee", 1);
    public int coinReward { get; } = Entry(wager, "reward", 0);
    public int gemReward { get; } = Entry(wager, "reward", 1);
    public int pointCoin { get; } = Entry(wager, "pvppoint", 0);
    public int pointGem { get; } = Entry(wager, "pvppoint", 1);

    // The table also serves another platform.
    public int gemiOSCost { get; } = Entry(wager, "fee", 2);
    public int gemiOSReward { get; } = Entry(wager, "reward", 2);

    public int Cost(bool isGems) => isGems ? gemCost : coinCost;
    public int Reward(bool isGems) => isGems ? gemReward : coinReward;
    public int Points(bool isGems) => isGems ? pointGem : pointCoin;

    /// <summary>
    /// Each list is read by position: 0 for coins, 1 for gems, 2 for the gems of the other
    /// platform. With "fee" as [100, 5, 8], coinCost is 100, gemCost 5 and gemiOSCost 8. A missing
    /// key, a short list or an entry that is no whole number, such as 12.5, gives 0.
    /// </summary>
    private static int Entry(ValueMap wager, string key, int index) =>
        wager.GetValueOrDefault(key) is List<object?> values && index < values.Count
        && int.TryParse(Convert.ToString(values[index], CultureInfo.InvariantCulture), CultureInfo.InvariantCulture, out var number) ? number : 0;
}
