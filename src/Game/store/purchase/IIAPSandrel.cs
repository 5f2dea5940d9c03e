namespace QZM;

/// <summary>A product as the partner knows it.</summary>
public interface IIAPSandrel
{
    /// <summary>Null when it cannot be paid through the partner.</summary>
    PurchaseData? generatePurchaseData();

    bool canReissue(string? propID);

    /// <summary>True when the gift package is this product, which has then been granted.</summary>
    bool redeem(string? redeemCode);
}
