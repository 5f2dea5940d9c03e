public static partial class ZELKNativeBinding
{
    /// <summary>The id comes back in <see cref="ZELKNativeReceiver.MessageBoxClick"/>.</summary>
    public static void ShowMessageBox(string title, string message, int msg_id)
    {
        // Only a phone has the plug-in to show the box; elsewhere the log line replaces it and no
        // click is reported.
        if (IsPhone) Prompt("ShowMessageBox", title, message, msg_id);
        else Log.Info($"ShowMessageBox: {title} - {message}");
    }

    /// <summary>
    /// The pressed button comes back with msg_id to the receiver, where only the text "OK" counts
    /// as agreement.
    /// </summary>
    public static void ShowMessageBoxWithButtons(string title, string message, string ok_button, string cancel_button, int msg_id)
    {
        if (IsPhone) Prompt("ShowMessageBoxWithButtons", title, message, ok_button, cancel_button, msg_id);
        else Log.Info($"ShowMessageBoxWithButtons: {title} - {message}");
    }

    public static int GetMessageBoxButtonPressed() => Ask("GetMessageBoxButtonPressed", otherwise: 0);

    /// <summary>
    /// Off a phone each permission counts as held, so callers go on without asking.
    /// </summary>
    public static bool HasPermission(string permission) => Ask("HasPermission", otherwise: true, permission);

    /// <summary>Several permissions are joined with commas.</summary>
    public static void TryShowPermissionExplanation(string permission, string messageTitle, string messageInfo)
    {
        // Off a phone nothing is asked, and so nothing is answered.
        if (IsPhone) Prompt("TryShowPermissionExplanation", permission, messageTitle, messageInfo);
    }

    /// <summary>
    /// The true given off a phone becomes a dontAskAnymore of false in PermissionReceivedFailed.
    /// </summary>
    public static bool ShouldShowRequestPermissionRationale(string permission) =>
        Ask("shouldShowRequestPermissionRationale", otherwise: true, permission);

    public static void OpenSettingsPage() => Tell("openSettingsPage");

    /// <summary>The answer goes to the receiver, which nobody else may have asked for yet.</summary>
    private static void Prompt(string method, params object?[] arguments)
    {
        // Reading the property is what creates the receiver. It has to come before the call, so
        // that there is one by the time the plug-in answers.
        _ = ZELKNativeReceiver.Instance;
        Native.Call(method, arguments);
    }
}
