namespace ZELK.IAP;

/// <summary>One payment. It may be reported several times, always with the same id.</summary>
public interface IIAPTransaction
{
    string ProductIdentifier { get; }
    string TransactionId { get; }

    /// <summary>How things stood before it was granted.</summary>
    Dictionary<string, string>? PrePurchaseData { get; set; }

    /// <summary>What the store wants to see when it is consumed; may be empty.</summary>
    string Token { get; }

    string? iapPackOfferNameKey { get; set; }
    string? origin { get; set; }

    /// <summary>It is consumed right after its purchase, not after a consolidation.</summary>
    bool fromMakePurchase { get; set; }

    ValueMap Save();
    void Load(ValueMap data);
}
