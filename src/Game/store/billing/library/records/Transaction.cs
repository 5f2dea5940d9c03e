namespace Kelvane.Vantor.MonetisationCore;

/// <summary>A purchase in any store. A blank one stands for none.</summary>
public sealed class Transaction
{
    /// <summary>The id is the store's token of the purchase, not the number of its order.</summary>
    public string? ProductId, TransactionId, Price;

    public long PurchaseTime;
    public TransactionGoogle Google;
    public TransactionApple Apple;
    public TransactionAmazon Amazon;
}

public struct TransactionGoogle
{
    public bool Acknowledged, AutoRenewing;
    public int PurchaseState;
    public string? OriginalJson, DeveloperPayload, PackageName, OrderId, Signature, ObfuscatedProfileId, ObfuscatedAccountId;
}

public struct TransactionApple
{
    public string? TransactionState, AppStoreReceiptUrl, TransactionReceipt, OriginalTransactionIdentifier, TransactionReceiptEncodedJson;
    public long Quantity;
    public bool WasRestored;
}

public struct TransactionAmazon
{
    public bool IsCanceled;
    public long CancelTime;
    public string? ProductType, UserMarketplace, UserId, Receipt;
}
