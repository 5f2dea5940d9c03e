/*
 * Decides from remote settings whether the running version must be replaced, and shows the message
 * that says so. LoadRemoteConfiguration fills the static fields and IsAppUpdateRequired judges by
 * them; the check opens no popup, so the caller has to call ShowAppUpdateMessage itself. Before
 * any settings are loaded the fields are null and no update is required.
 */
using System.Globalization;

/// <summary>Stops a version that may not be played any longer, unless the device could not take a newer one.</summary>
public static class ForceAppUpdate
{
    private const string DEBUG_TAG = "ForceAppUpdate: ";

    private static string? mMinAppVersionAllowed, mMinOSversion;
    private static string[]? mUpdateAppVersions, mExcludedDeviceModels;
    private static bool mPopupAlreadyShown;

    public static void LoadRemoteConfiguration(RemoteConfigManager provider)
    {
        // Empty text counts as absent, so the list from an earlier load stays in force.
        string[]? Listed(string key) => provider.GetVariableString(key, null) is { Length: > 0 } text ? text.Split(',') : null;
        mMinAppVersionAllowed = provider.GetVariableString("ForceAppUpdate.MinAppVersionAllowed", mMinAppVersionAllowed);
        mUpdateAppVersions = Listed("ForceAppUpdate.UpdateAppVersions") ?? mUpdateAppVersions;
        mMinOSversion = provider.GetVariableString("ForceAppUpdate.MinOSVersion", mMinOSversion);
        mExcludedDeviceModels = Listed("ForceAppUpdate.ExcludedDeviceModels") ?? mExcludedDeviceModels;
    }

    /// <summary>A version that cannot be read locks nobody out.</summary>
    public static bool IsAppUpdateRequired()
    {
        try
        {
            // The list counts only while no minimum is set, and it names exact versions: "1.2"
            // does not equal "1.2.0", because Version tells a missing part from a zero.
            if (string.IsNullOrEmpty(mMinAppVersionAllowed))
                return Array.Exists(mUpdateAppVersions ?? [], static listed => listed != "" && Version.Parse(listed) == AppVersion);
            // Parts compare as numbers, so 1.9 is below 1.10.
            return AppVersion < Version.Parse(mMinAppVersionAllowed) && CanTakeUpdate() && !IsExcluded();
        }
        catch (Exception e) when (e is FormatException or ArgumentException or OverflowException)
        {
            ZELK.ZELKLogger.LogError($"{DEBUG_TAG}A version cannot be read: {e.Message}");
            return false;
        }
    }

    private static Version AppVersion => Version.Parse(ZELKNativeBinding.GetBundleVersion());

    private static bool CanTakeUpdate()
    {
        // Version.Parse needs at least two parts, so a bare level such as "30" is read as "30.0".
        static Version Read(string text) => Version.Parse(text.Contains('.') ? text : text + ".0");
        // With no minimum, or when the device does not tell its level, it counts as able to
        // update.
        return string.IsNullOrEmpty(mMinOSversion) || GetDeviceOSVersion() is not { Length: > 0 } level || Read(level) >= Read(mMinOSversion);
    }

    /// <summary>
    /// The model must match an entry exactly, and an unknown model is not excluded.
    /// </summary>
    private static bool IsExcluded() => GetDeviceModel() is { } model && Array.IndexOf(mExcludedDeviceModels ?? [], model) >= 0;

    public static void ShowAppUpdateMessage()
    {
        // Shown once while the game runs; later calls do nothing.
        if (mPopupAlreadyShown) return;
        mPopupAlreadyShown = true;
        var popup = PopupManager.Instance.GetPopup<Popup_Message>(PopupManager.EPopupType.MessagePopup);
        popup.SetTitleId("FE_FORCE_APP_UPDATE_TITLE");
        popup.SetLayoutType(Popup_Message.ELayoutType.One_Button);
        popup.SetMessageId("FE_FORCE_APP_UPDATE_DESC");
        popup.SetButtonAccept("FE_CLOUDSAVE_UPGRADE_THIS_DEVICE_OK", Deza.OpenStoreToInstallBFO);
        // Behind it lies nothing but the spinner of a boot that has ended.
        (popup.ShowClosePopupButton, popup.m_ignoreDeviceBackButton) = (false, true);
        popup.ShowPopup(null);
    }

    /// <summary>
    /// This is the API level, not the release name, so MinOSVersion has to be given as a level too.
    /// </summary>
    public static string? GetDeviceOSVersion() =>
        Ask(static () => Plugins.Get("android.os.Build$VERSION").Field<int>("SDK_INT").ToString(CultureInfo.InvariantCulture));

    public static string? GetDeviceModel() => Ask(static () => Plugins.Get("android.os.Build").Field<string>("MODEL"));

    private static string? Ask(Func<string> platform)
    {
        // Whatever fails in the platform call ends as null, which callers read as unknown.
        try { return platform(); }
        catch (Exception e)
        {
            Log.Warning($"The system does not tell about itself: {e.Message}");
            return null;
        }
    }
}
