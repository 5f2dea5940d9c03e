/*
 * Joins requests to the plug-in with answers that arrive later. A message box gets a random key,
 * under which its callback waits in a dictionary; the key travels with the box and leads
 * MessageBoxClick back to the callback. A permission request needs no key, because only one is
 * pending at a time: its names and callback stay in two fields until all are granted or one is
 * refused. The instance is made on first use, and again when the old one is no longer alive.
 */
using System.Globalization;

/// <summary>Hears what the game's plug-in can only answer later: message boxes and permissions.</summary>
public sealed class ZELKNativeReceiver : Component
{
    public delegate void OnMessageBoxClick(bool resultOK);
    /// <summary>
    /// dontAskAnymore can only be true together with a wasGranted of false.
    /// </summary>
    public delegate void OnPermissionReceived(bool wasGranted, bool dontAskAnymore);

    private const int HighestKey = 1000;

    private static ZELKNativeReceiver? m_instance;

    /// <summary>
    /// A box without a callback is entered too, with null, so that its key stays taken until the
    /// click.
    /// </summary>
    private readonly Dictionary<int, OnMessageBoxClick?> m_callbacks = [];
    /// <summary>
    /// The names in the pending request that are not granted yet.
    /// </summary>
    private readonly List<string> m_requestedPermissions = [];
    private OnPermissionReceived? m_permissionCallback;

    public static ZELKNativeReceiver Instance
    {
        get
        {
            if (m_instance.Alive()) return m_instance;
            m_instance = new Thing(nameof(ZELKNativeReceiver)).Add<ZELKNativeReceiver>();
            m_instance.Thing.Keep();
            return m_instance;
        }
    }

    public void ShowMessageBoxWithCallback(string title, string message, OnMessageBoxClick? callback) =>
        ZELKNativeBinding.ShowMessageBox(title, message, Register(callback));

    public void ShowMessageBoxWithButtonsAndCallback(string title, string message, string ok_button, string cancel_button,
        OnMessageBoxClick? callback) =>
        ZELKNativeBinding.ShowMessageBoxWithButtons(title, message, ok_button, cancel_button, Register(callback));

    /// <summary>One request at a time: one that still waits fails first.</summary>
    public void TryShowPermissionExplanation(IReadOnlyList<string> permissions, string messageTitle, string messageInfo,
        OnPermissionReceived? callback)
    {
        // This must come before the new names are added, because ending the old request clears the
        // list.
        if (m_permissionCallback != null) PermissionReceivedFailed("Unknown");
        m_requestedPermissions.AddRange(permissions);
        m_permissionCallback = callback;
        ZELKNativeBinding.TryShowPermissionExplanation(string.Join(',', permissions), messageTitle, messageInfo);
    }

    // ---- messages from the plug-in

    /// <summary>The box's key, a colon, and "OK" or anything else.</summary>
    public void MessageBoxClick(string result)
    {
        // "17:OK" gives key 17 and true for the callback; "17:Cancel" gives false.
        var pieces = result.Split(':');
        var (key, button) = (int.Parse(pieces[0], CultureInfo.InvariantCulture), pieces[1]);
        Log.Info($"MessageBoxClick callback ({key}:{button})");
        // A key that is not waiting, as after a second report for the same box, is ignored.
        if (!m_callbacks.TryGetValue(key, out var callback)) return;
        callback?.Invoke(button == "OK");
        // The key is freed only after the callback has run, so a box opened inside the callback
        // gets a different one.
        m_callbacks.Remove(key);
    }

    public void PermissionReceivedSuccess(string permission)
    {
        m_requestedPermissions.Remove(permission);
        // Of two names asked for, the first grant only shortens the list and the second one calls
        // back. Without a pending request EndRequest gives null and nothing runs.
        if (m_requestedPermissions.Count == 0) EndRequest()?.Invoke(true, false);
    }

    /// <summary>
    /// One refusal ends the whole request, whatever names are still open. The rationale is looked
    /// up only if a callback waits.
    /// </summary>
    public void PermissionReceivedFailed(string permission) =>
        EndRequest()?.Invoke(false, !ZELKNativeBinding.ShouldShowRequestPermissionRationale(permission));

    /// <summary>It ends before its callback runs, so that the callback may ask again.</summary>
    private OnPermissionReceived? EndRequest()
    {
        var callback = m_permissionCallback;
        m_permissionCallback = null;
        m_requestedPermissions.Clear();
        return callback;
    }

    /// <summary>
    /// Draws until a key is free; TryAdd tests and takes it in one step.
    /// </summary>
    private int Register(OnMessageBoxClick? callback)
    {
        int key;
        do key = Dice.Int(0, HighestKey + 1);
        while (!m_callbacks.TryAdd(key, callback));
        return key;
    }
}
