/// <summary>The way to the game's own plug-in on the device. Without plug-ins most questions have a fixed answer.</summary>
public static partial class ZELKNativeBinding
{
    public const string PluginName = "com.zelk.ZELKNative";
    private const string NoPlugin = "The bundle version is asked for without a plugin";

    private static Plugin? _zelknative;

    private static bool IsPhone => Plugins.IsPhone;

    private static Plugin Native => _zelknative ??= Plugins.Get(PluginName).Call<Plugin>("init", CurrentActivity());

    /// <summary>Where saves and logs may be written; empty when nothing is kept.</summary>
    public static string PersistentDataPath => GetExternalStorageDir();

    /// <summary>Under which name stores know the game.</summary>
    public static string OwnPackage => OutsideSettings.Text("app.packageId");

    /// <summary>What reports call this kind of computer.</summary>
    public static string DeviceModel => System.Runtime.InteropServices.RuntimeInformation.RuntimeIdentifier;

    public static string GetExternalStorageDir() => Ask("GetExternalStorageLocation", otherwise: Preferences.UserFolder ?? "");

    /// <summary>Four numbers, which saves and servers compare.</summary>
    public static string GetBundleVersion() =>
        IsPhone ? Native.Call<string>("GetBundleVersion") : throw new InvalidOperationException(NoPlugin);

    public static void AttemptToRestoreFilesFromInternalToExternal() => Tell("AttemptToRestoreFilesFromInternalToExternal");

    // ---- the device

    public static bool IsHardwareKeyboardAvailable() => Ask("isKeyboardAvailable", otherwise: false);

    /// <summary>Gamepads that the system knows of.</summary>
    public static int GetNumGamepads() => Ask("getNumGamepads", otherwise: 0);

    public static bool IsAndroidTVDevice() => false;
    public static bool IsAndroidTVDeviceZELK() => Ask("IsAndroidTVDevice", otherwise: false);

    /// <summary>Whether another program plays music; this platform does not tell.</summary>
    public static bool IsIPodMusicPlaying() => false;

    /// <summary>The window decides about its frame.</summary>
    public static void EnableImmersiveMode() { }

    /// <summary>A country's two letters; "XX" where the system does not tell.</summary>
    public static string GetUserLocation() => Ask("getUserLocation", otherwise: "XX").ToUpperInvariant();

    public static bool HasCutout() => IAPCNManager.Instance.HasNotchInScreen();
    public static bool HasCutoutZELK() => false;

    public static short[] GetCutoutOffsets_LeftRightTopBottom()
    {
        var notch = (short)IAPCNManager.Instance.GetNotchPixelSize_height();
        return [notch, notch, 0, 0];
    }

    public static short[] GetCutoutOffsets_LeftRightTopBottomZELK() => [0, 0, 0, 0];

    // ---- memory

    /// <summary>Resident memory in units of 4 KiB.</summary>
    public static int GetMemoryUsage() => IsPhone ? Native.Call<int>("GetMemoryUsage") : (int)(Environment.WorkingSet / 4096);

    public static int GetTotalMemoryPSS() => Native.Call<int>("GetTotalMemoryPSS");
    public static long GetMaxHeapMemory() => Native.Call<long>("GetMaxHeapMemory");
    public static long GetUsedHeapMemory() => Native.Call<long>("GetUsedHeapMemory");
    public static long GetMaxDeviceMemory() => Native.Call<long>("GetMaxDeviceMemory");
    public static long GetAvailableDeviceMemory() => Native.Call<long>("GetAvailableDeviceMemory");
    public static long GetDeviceMemoryThreshold() => Native.Call<long>("GetDeviceMemoryThreshold");

    // ---- other applications

    public static bool IsAppInstalled(string app_package_name) => Ask("isAppInstalled", otherwise: false, app_package_name);
    public static string GetAppVersion(string app_package_name) => Ask("getAppVersion", otherwise: "NA", app_package_name);
    public static string? GetInstallReferrer() => Ask<string?>("getInstallReferrer", otherwise: null);

    /// <summary>The store that installed the game; empty when none did.</summary>
    public static string GetInstallerPackageName(string appPackageName) => Native.Call<string>("getInstallerPackageName", appPackageName);

    public static void GetGPGAccessToken()
    {
        if (IsPhone) Plugins.Get("kelvane.mobile.toolkit.ToolkitActivity").Call("getGPSAccessToken", Plugins.Activity);
    }

    private static Plugin? CurrentActivity()
    {
        var activity = Plugins.Activity;
        if (activity == null) Log.Info("Could not find currentActivity!");
        return activity;
    }

    private static T Ask<T>(string method, T otherwise, params object?[] arguments) => IsPhone ? Native.Call<T>(method, arguments) : otherwise;

    private static void Tell(string method, params object?[] arguments) { if (IsPhone) Native.Call(method, arguments); }
}
