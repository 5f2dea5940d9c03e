namespace Kelvane.Vantor.MonetisationCore;

/// <summary>How a request ended. Success is not the zero.</summary>
public enum ResultState
{
    ServiceTimeout, FeatureNotSupported, ServiceDisconnected, Success, UserCanceled, ServiceUnavailable, BillingUnavailable,
    ItemUnavailable, DeveloperError, Error, ItemAlreadyOwned, ItemNotOwned, ClientNotAllowed, PaymentNotAllowed,
}
