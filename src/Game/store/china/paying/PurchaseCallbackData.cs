using QZM;
using static System.Globalization.CultureInfo;

/// <summary>The partner's reply to a payment.</summary>
public sealed class PurchaseCallbackData
{
    public const int Paid = 0;

    /// <summary>The game's own status for a reply that it could not read: the order may have been paid.</summary>
    public const int NoUsableReply = int.MinValue;

    /// <summary>Throws when one of the three keys is missing, or the status is no whole number.</summary>
    public PurchaseCallbackData(ValueMap reply, string productId)
    {
        statusCode = int.Parse(Convert.ToString(reply["statusCode"], InvariantCulture) ?? "", InvariantCulture);
        // An empty id would make all such orders one and the same.
        orderId = reply["orderID"] is null or "" ? null : Envelope.Text(reply, "orderID");
        customizID = reply["customizID"] as string;
        packageName = this.productId = productId;
    }

    public int statusCode { get; }
    public string packageName { get; }
    public string? orderId { get; }
    public string productId { get; }
    public string? customizID { get; }

    /// <summary>Ticks of the local time.</summary>
    public long purchaseTime { get; } = Clock.LocalNow.Ticks;

    public static PurchaseCallbackData createDefault(string pid) =>
        new(new ValueMap { ["statusCode"] = 0, ["orderID"] = "", ["customizID"] = pid }, pid);

    public static PurchaseCallbackData Unreadable(string productId) =>
        new(new ValueMap { ["statusCode"] = NoUsableReply, ["orderID"] = null, ["customizID"] = null }, productId);
}
