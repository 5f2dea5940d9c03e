/*
 * Ties a payment's own id to the product it paid for.
 */
namespace ZELK.IAP;

/// <summary>One payment.</summary>
public partial interface IIAPTransaction
{
    string ProductIdentifier { get; }
    string TransactionId { get; }
}
