/*
 * Keeps the grants of one payment and turns them into a ValueMap and back. Serialize writes the
 * type and the transaction id in every case and the rest only when it holds something; the
 * constructor that takes a ValueMap reads the same keys and fills gaps with neutral values. The
 * key texts and the enum names are the stored format, so renaming one makes data already written
 * unreadable under it.
 */
using System.Linq;
using static System.Globalization.CultureInfo;

namespace ZELK.IAP;

/// <summary>What one payment granted, so that it can be granted again in a save that has not seen it.</summary>
public sealed class ReconcilableIAP(ReconcilableIAP.EType type, string transactionId, int coins, int gems, SharkType shark,
    Dictionary<string, int>? items, Dictionary<string, int>? rewards, string? adsFreeOfferId)
{
    public enum EType
    {
        Unknown, PurchaseReconcilableData, PurchasePromoOfferReconcilableData, DiscoveryPackReconcilableData,
        AdsFreeOfferReconcilableData,
    }

    /// <summary>
    /// A round trip is not exact for null: collections come back empty, the offer id comes back as
    /// "", and a missing transaction id becomes "undefined".
    /// </summary>
    public ReconcilableIAP(ValueMap data) : this(Named(data, "Type", EType.Unknown), Text(data, "TransactionId") ?? "undefined",
        Number(data.GetValueOrDefault("NumCoins")), Number(data.GetValueOrDefault("NumGems")),
        Named(data, "SharkOfferedForIAP", SharkType.none), Counts(data, "ItemsObtained"), Counts(data, "PromoRewards"),
        Text(data, "AdsFreeOfferId") ?? "")
    { }

    public EType Type { get; set; } = type;
    public string TransactionId { get; set; } = transactionId;
    public int Coins { get; set; } = coins;
    public int Gems { get; set; } = gems;
    public SharkType Shark { get; set; } = shark;

    /// <summary>Gifts, by their ids.</summary>
    public Dictionary<string, int>? Items { get; set; } = items;

    /// <summary>By the name of a shark, "Coins", "Gems" or the id of an item.</summary>
    public Dictionary<string, int>? Rewards { get; set; } = rewards;

    public string? AdsFreeOfferId { get; set; } = adsFreeOfferId;

    public ValueMap Serialize()
    {
        var data = new ValueMap { ["Type"] = Type.ToString(), ["TransactionId"] = TransactionId };
        // Zero and negative amounts are left out, and reading gives 0 for them.
        if (Coins > 0) data["NumCoins"] = Coins;
        if (Gems > 0) data["NumGems"] = Gems;
        if (Shark != SharkType.none) data["SharkOfferedForIAP"] = Shark.ToString();
        if (Items is { Count: > 0 }) data["ItemsObtained"] = Boxed(Items);
        if (Rewards is { Count: > 0 }) data["PromoRewards"] = Boxed(Rewards);
        if (!string.IsNullOrEmpty(AdsFreeOfferId)) data["AdsFreeOfferId"] = AdsFreeOfferId;
        return data;
    }

    private static ValueMap Boxed(Dictionary<string, int> counts) =>
        counts.ToDictionary(static entry => entry.Key, static entry => (object?)entry.Value);

    private static string? Text(ValueMap data, string key) => data.GetValueOrDefault(key) as string;
    /// <summary>
    /// The way through text accepts 5, 5L and "5" alike. Null, a fraction such as 2.5 and a value
    /// beyond int give 0.
    /// </summary>
    private static int Number(object? value) => int.TryParse(Convert.ToString(value, InvariantCulture), InvariantCulture, out var n) ? n : 0;

    /// <summary>
    /// The name is checked first because Enum.Parse throws on an unknown name and would take digits
    /// such as "7" as a value. The check minds upper and lower case.
    /// </summary>
    private static T Named<T>(ValueMap data, string key, T otherwise) where T : struct, Enum =>
        Text(data, key) is { } name && Enum.IsDefined(typeof(T), name) ? Enum.Parse<T>(name) : otherwise;

    private static Dictionary<string, int> Counts(ValueMap data, string key) =>
        (data.GetValueOrDefault(key) as ValueMap ?? []).ToDictionary(static entry => entry.Key, static entry => Number(entry.Value));
}
