/*
 * Holds the kind, the transaction and the granted contents of one payment, set once through the
 * constructor.
 */
namespace ZELK.IAP;

/// <summary>What one payment granted. Keeping it with the save is not available yet.</summary>
public partial class ReconcilableIAP(ReconcilableIAP.EType type, string transactionId, int coins, int gems, SharkType shark,
    Dictionary<string, int>? items, Dictionary<string, int>? rewards, string? adsFreeOfferId)
{
    public enum EType
    {
        Unknown, PurchaseReconcilableData, PurchasePromoOfferReconcilableData, DiscoveryPackReconcilableData,
        AdsFreeOfferReconcilableData,
    }

    public EType Type => type;
    public string TransactionId => transactionId;
    public int Coins => coins;
    public int Gems => gems;
    public SharkType Shark => shark;
    /// <summary>
    /// Hands out the very dictionary that was passed in, not a copy, so a change made through it
    /// shows here too. Null is possible.
    /// </summary>
    public Dictionary<string, int>? Items => items;
    public Dictionary<string, int>? Rewards => rewards;
    public string? AdsFreeOfferId => adsFreeOfferId;
}
