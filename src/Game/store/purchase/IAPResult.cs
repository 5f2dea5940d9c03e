namespace ZELK.IAP;

/// <summary>How a step of a purchase with money ended.</summary>
public sealed class IAPResult(IAPResult.Code code, string? internalErrorMessage = null)
{
    public enum Code
    {
        None, Success, UserCancelled, MissingRemoteStoreProductInfos, UnknownError, InitializationFailed, CustomError,
        PurchaseInvalidBecauseState, IapActionInProgress, InternetNotReachable, InPendingState = 12,
    }

    public IAPResult(string errorMessage) : this(Code.CustomError, errorMessage) { }

    public Code MyCode => code;
    public bool IsSuccess => code == Code.Success;

    /// <summary>For the log, never for the player.</summary>
    public string? InternalErrorMessage => internalErrorMessage;

    public InAppPurchase.Process Process { get; set; }

    /// <summary>The store says that the player owns the product already.</summary>
    public bool AttemptConsolidation { get; set; }

    /// <summary>Why it failed, for the player, behind two numbers for the support.</summary>
    public string? GetLocalizedErrorMessage() => code <= Code.Success ? null : $"[{(int)Process}-{(int)code}] " + Localization.Get(code switch
    {
        Code.IapActionInProgress => "MGS_ERROR_BUSY",
        Code.InternetNotReachable => "MGS_ERROR_NO_INTERNET",
        _ => "FE_POPUP_VORNIK_ERROR",
    });

    public override string ToString() => $"{(int)code}:{code}, SDK Error: \"{internalErrorMessage}\"";
}
