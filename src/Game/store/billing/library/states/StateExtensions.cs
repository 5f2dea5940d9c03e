/*
 * Translates the plug-in's result codes into the library's two enumerations. ToResultState
 * subtracts the lowest code, so SERVICE_TIMEOUT gives 0, which is ServiceTimeout; reordering
 * ResultState would break this silently.
 */
using static Kelvane.Vantor.MonetisationCore.GoogleResultState;

namespace Kelvane.Vantor.MonetisationCore;

public static class StateExtensions
{
    /// <summary>The library's states begin with the plug-in's codes, in the same order.</summary>
    public static ResultState ToResultState(this GoogleResultState code) =>
        Enum.IsDefined(code) ? (ResultState)(code - SERVICE_TIMEOUT) : ResultState.Error;

    /// <summary>
    /// Several codes share one state, and what is not listed, undefined codes included, becomes
    /// ErrorUnknown.
    /// </summary>
    public static InitialisationState ToInitialisationState(this GoogleResultState code) => code switch
    {
        OK => InitialisationState.Success,
        SERVICE_TIMEOUT => InitialisationState.ErrorTimeOut,
        FEATURE_NOT_SUPPORTED or SERVICE_DISCONNECTED or SERVICE_UNAVAILABLE or BILLING_UNAVAILABLE =>
            InitialisationState.ErrorStoreNotAvailable,
        _ => InitialisationState.ErrorUnknown,
    };
}
