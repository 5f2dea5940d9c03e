/*
 * Builds text keys from a fixed beginning and a value known only at run time. Nothing checks that
 * a text exists for the result, so values have to match the endings in the text table.
 */
namespace QZM;

/// <summary>Keys that are put together.</summary>
public static partial class TextKey
{
    /// <summary>
    /// Worked out anew on each read, because it depends on a channel feature.
    /// </summary>
    public static string noNetKid =>
        ChannelFeatureManager.isActive(ChannelFeature.noForceAutonym) ? "QZM_ENTER_NOCONNECTION" : "QZM_ENTER_NOCONNECTION_NOTOPPO";

    public static string profileFail(string tag) => $"FE_POPUP_UpdatePlayerProfile_Fail{tag}";
    public static string profileError(int code) => FormattableString.Invariant($"FE_POPUP_UpdatePlayerProfile_Error{code}");
    public static string taskDescription(string tid) => $"QZM_SHARKDAILY_TASK{tid}";
    /// <summary>
    /// The result's own text ends the key, so renaming its values changes the key.
    /// </summary>
    public static string tipIAPLimit(QZMKidsIAPPolicy.IAPPolicyResult result) => $"QZM_IAP_L_{result}";
    public static string redeemFail(string code) => $"QZM_REDEEM_FAIL_{code}";
    public static string currencyX(string type) => $"QZM_AMOUNT_{type}";
    public static string applicationName(string cpID) => $"QZM_CROSSPROMO_GAME_{cpID}";
    public static string applicationTip(string cpID) => $"QZM_CROSSPROMO_TIP_{cpID}";
}
