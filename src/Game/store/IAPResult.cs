/*
 * Carries the outcome code of a purchase and an internal text, both fixed when it is made, and
 * turns the code into a message for the player. Success gives null; a missing connection has its
 * own text, and the other codes, None included, share one.
 */
namespace ZELK.IAP;

/// <summary>How a purchase with money ended.</summary>
public partial class IAPResult(IAPResult.Code code, string internalErrorMessage = "")
{
    public enum Code
    {
        None, Success, UserCancelled, MissingRemoteStoreProductInfos, UnknownError, InitializationFailed, CustomError,
        PurchaseInvalidBecauseState, IapActionInProgress, InternetNotReachable, VerificationFailed, VerificationTimeout,
        InPendingState,
    }

    public Code MyCode => code;
    public bool IsSuccess => code == Code.Success;
    public string InternalErrorMessage => internalErrorMessage;

    /// <summary>Why it failed, for the player.</summary>
    public string? GetLocalizedErrorMessage() => IsSuccess ? null
        : Localization.Get(MyCode == Code.InternetNotReachable ? "MSG_NOVIDEO_NO_INTERNET" : "FE_STORE_NOT_HERE");
}
