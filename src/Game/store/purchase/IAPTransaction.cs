/*
 * Carries one payment through grant and consumption, and converts it to a ValueMap and back for
 * the transaction history. Only the two identifiers and PrePurchaseData are written; Token, origin
 * and the other properties last no longer than the object, so a loaded transaction has their
 * defaults.
 */
using System.Linq;
using static System.Globalization.CultureInfo;

namespace ZELK.IAP;

public sealed class IAPTransaction(string productIdentifier, string transactionId, string token = "") : IIAPTransaction
{
    public IAPTransaction(ValueMap data) : this("", "") => Load(data);

    public string ProductIdentifier { get; set; } = productIdentifier;
    public string TransactionId { get; set; } = transactionId;
    public Dictionary<string, string>? PrePurchaseData { get; set; }
    public string Token { get; set; } = token;
    public string? iapPackOfferNameKey { get; set; }
    public string? origin { get; set; }
    public bool fromMakePurchase { get; set; }

    public ValueMap Save() => new()
    {
        ["ProductIdentifier"] = ProductIdentifier,
        ["TransactionId"] = TransactionId,
        ["PrePurchaseData"] = PrePurchaseData?.ToDictionary(static entry => entry.Key, static entry => (object?)entry.Value),
    };

    public void Load(ValueMap data)
    {
        // An absent key leaves the property as it was, while a key holding null sets it to empty
        // text.
        if (data.TryGetValue("ProductIdentifier", out var product)) ProductIdentifier = Text(product);
        if (data.TryGetValue("TransactionId", out var id)) TransactionId = Text(id);
        if (!data.TryGetValue("PrePurchaseData", out var before)) return;
        // A stored null becomes an empty dictionary, so null does not survive a save and load.
        PrePurchaseData = (before as ValueMap ?? []).ToDictionary(static entry => entry.Key, static entry => Text(entry.Value));
    }

    private static string Text(object? value) => Convert.ToString(value, InvariantCulture) ?? "";

    public override string ToString() => $"ProductID={ProductIdentifier}\nTransID={TransactionId}";
}
