namespace Kelvane.Vantor.MonetisationCore;

/// <summary>A purchase as the plug-in's JSON has it.</summary>
public struct GoogleTransaction
{
    public string? Sku, OrderId, OriginalJson, DeveloperPayload, PackageName, PurchaseToken, Signature;
    public string? ObfuscatedProfileId, ObfuscatedAccountId, Price;
    public long PurchaseTime;
    public bool Acknowledged, AutoRenewing;

    /// <summary>0 not told, 1 purchased, 2 pending.</summary>
    public int PurchaseState;

    /// <summary>It holds the token: not for a log that leaves the game.</summary>
    public override readonly string ToString() => string.Join<object?>(',', [Sku, Acknowledged, PurchaseState, DeveloperPayload, OrderId,
        PackageName, PurchaseTime, PurchaseToken, Signature, AutoRenewing, ObfuscatedProfileId, ObfuscatedAccountId, Price]);
}
