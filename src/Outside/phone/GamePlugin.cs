/*
 * Answers the game's questions about device, memory, applications and permissions from the
 * profile, the .NET runtime and other plug-ins, and shows its message boxes. Plain facts are
 * returned at once; a box is answered later, when a button runs Answer, which sets lastButton and
 * sends a message to the receiver. Permissions are granted unless a fault denies them.
 */
using System.Linq;

namespace SharkTide.Outside.phone;

/// <summary>The game's own plug-in: facts of the device, message boxes and permissions. Fault at "permissions": "denied".</summary>
[Plugin("com.zelk.ZELKNative"), Plugin("kelvane.mobile.toolkit.ToolkitActivity")]
public sealed class GamePlugin
{
    private const string Receiver = "ZELKNativeReceiver";
    /// <summary>
    /// GetMemoryUsage counts in these pages, but GetTotalMemoryPSS in units of 1024 bytes:
    /// 40,960,000 bytes give 10,000 and 40,000.
    /// </summary>
    private const int PageBytes = 4096;

    private int lastButton;

    private static Device Device => Parties.Get<Device>();

    public GamePlugin init(Plugin? activity) => this;

    public string GetBundleVersion() => "1.0.0.0";
    public string GetExternalStorageLocation() => Preferences.UserFolder ?? "";
    public string getUserLocation() => "xx";
    public bool isKeyboardAvailable() => true;
    public bool IsAndroidTVDevice() => false;
    public int getNumGamepads() => Input.JoystickNames.Count;

    /// <summary>The profile is the only storage, so nothing lies anywhere else.</summary>
    public void AttemptToRestoreFilesFromInternalToExternal() { }

    // ---- ids

    public string GetAndroidID() => Device.IdFor("system")[..16];
    public string GetUniqueDeviceIdentifier() => Device.IdFor("device");
    /// <summary>
    /// Parse takes the 32 digits without hyphens, and ToString puts hyphens in, which makes 36
    /// characters.
    /// </summary>
    public string GetAdvertisingIdentifier() => Guid.Parse(Device.IdFor("advertising")).ToString();
    /// <summary>
    /// Ten digits in pairs behind 02: "a1b2c3d4e5" becomes 02:a1:b2:c3:d4:e5. The 02 marks an
    /// address as locally administered, not given by a maker.
    /// </summary>
    public string GetMACAddress() => "02:" + string.Join(':', Device.IdFor("network")[..10].Chunk(2).Select(static pair => new string(pair)));
    public bool IsLimitAdTrackingEnabled() => true;

    /// <summary>There is no account whose token could be fetched.</summary>
    public void getGPSAccessToken(Plugin? activity) { }

    // ---- memory

    public int GetMemoryUsage() => (int)(Environment.WorkingSet / PageBytes);
    public int GetTotalMemoryPSS() => (int)(Environment.WorkingSet / 1024);
    public long GetMaxHeapMemory() => GetMaxDeviceMemory();
    public long GetUsedHeapMemory() => GC.GetTotalMemory(forceFullCollection: false);
    public long GetMaxDeviceMemory() => GC.GetGCMemoryInfo().TotalAvailableMemoryBytes;
    /// <summary>
    /// The load was measured at the last garbage collection, so the figure can lag; it is held at
    /// zero when the load exceeds the total.
    /// </summary>
    public long GetAvailableDeviceMemory() => Math.Max(0, GetMaxDeviceMemory() - GC.GetGCMemoryInfo().MemoryLoadBytes);
    /// <summary>
    /// Changes a limit on used memory into one on free memory: 16 GB in all with a limit of 14 GB
    /// gives 2 GB.
    /// </summary>
    public long GetDeviceMemoryThreshold() => Math.Max(0, GetMaxDeviceMemory() - GC.GetGCMemoryInfo().HighMemoryLoadThresholdBytes);

    // ---- other applications

    public bool isAppInstalled(string package) => Parties.Get<InstalledApps>().Has(package);
    public string getAppVersion(string package) => isAppInstalled(package) ? "1.0" : "NA";
    public string getInstallerPackageName(string package) => "";
    public string? getInstallReferrer() => null;

    // ---- questions to the player

    public void ShowMessageBox(string title, string message, int id) =>
        Sheet.Show(title, message, Choice.WayOut("确定", () => Answer(id, isOk: true)));

    public void ShowMessageBoxWithButtons(string title, string message, string ok, string cancel, int id) =>
        Sheet.Show(title, message, new Choice(ok, () => Answer(id, isOk: true)), Choice.WayOut(cancel, () => Answer(id, isOk: false)));

    /// <summary>1 when the last box was answered with its first button.</summary>
    public int GetMessageBoxButtonPressed() => lastButton;

    public bool HasPermission(string permission) => !Faults.Strikes("permissions/" + permission, "denied");
    public bool shouldShowRequestPermissionRationale(string permission) => true;
    public void openSettingsPage() => Notice.Show("系统设置", "所有权限都已允许，没有需要更改的设置。");

    /// <summary>
    /// "a,b" sends two messages in that order. Nothing is trimmed, so a space after the comma
    /// becomes part of the name.
    /// </summary>
    public void TryShowPermissionExplanation(string permissions, string title, string info)
    {
        foreach (var permission in permissions.Split(','))
        {
            if (HasPermission(permission)) Plugins.Send(Receiver, "PermissionReceivedSuccess", permission);
            else Plugins.Send(Receiver, "PermissionReceivedFailed", permission);
        }
    }

    private void Answer(int id, bool isOk)
    {
        // Set before the message goes out, so a handler that calls GetMessageBoxButtonPressed
        // reads this answer. Box 7 sends "7:OK" or "7:Cancel".
        lastButton = isOk ? 1 : 0;
        Plugins.Send(Receiver, "MessageBoxClick", FormattableString.Invariant($"{id}:{(isOk ? "OK" : "Cancel")}"));
    }
}
