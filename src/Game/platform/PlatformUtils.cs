/*
 * Finds out what the device is and sets its tier, shaders and screen margins accordingly. The
 * first use of Instance runs Init, which reads the build's names on a phone, works out the tier
 * from them and the hardware, and applies it through the deviceType setter. Names and margins are
 * static and shared by all parts of the class, so the names must be read before the tier is
 * calculated. The margins can also be asked for without an instance, as they are calculated on
 * demand.
 */
using ZELK;

/// <summary>What the game runs on: the store, the kind of device, its tier and the margins of its screen.</summary>
public sealed partial class PlatformUtils
{
    public enum DeviceType { low, medium, high, ultra }

    public enum StoreFlag { iOS, GooglePlay, Amazon, WebGL, FBCanvas }

    public enum ConsoleFlag { Both, ConsoleOnly, NonConsoleOnly }

    /// <summary>One platform on which something is offered.</summary>
    [Record]
    public sealed class PlatformFlag
    {
        public StoreFlag EnabledPlatform { get; set; }
        public ConsoleFlag ConsoleFlag { get; set; }
    }

    /// <summary>The platforms on which something is offered: all, unless told otherwise.</summary>
    [Record]
    public sealed class PlatformFlags
    {
        public bool EnableOnAllPlatforms { get; set; } = true;
        /// <summary>
        /// Read only when EnableOnAllPlatforms is false. Without an entry for the current platform
        /// the flags do not match, so an empty list then means nowhere.
        /// </summary>
        public List<PlatformFlag> EnabledPlatforms { get; set; } = [];
    }

    private const string Unknown = "UNKNOWN";
    private const int LeastHighEndShaderLevel = 30;

    /// <summary>These report a joystick that is none.</summary>
    private static readonly string[] phonesWithFalseJoystick = ["PIXEL", "PIXEL XL", "PIXEL 2", "PIXEL 2 XL", "PIXEL 3", "PIXEL 3 XL"];

    private static PlatformUtils? instance;
    private static string m_manufacturer = "", m_model = "", m_device = "";
    private static bool mHasMargins;
    private static short[]? mMargins;

    public static bool hack_ignoreJoystick;
    public static string m_AndroidDeviceName = Unknown, m_AndroidOSVersion = Unknown, m_GooglePlayVersion = Unknown, m_product = "";
    public static float MIN_ASPECT_RATIO_TO_SUPPORT_ROUND_CORNERS = 1.95f;

    public bool mIgnoreJoystickControl;

    private DeviceType m_deviceType = DeviceType.ultra;

    public static PlatformUtils Instance
    {
        get
        {
            if (instance != null) return instance;
            // Stored before Init runs, so code reached from Init that asks for Instance gets this
            // object and does not start a second one.
            instance = new PlatformUtils();
            instance.Init();
            return instance;
        }
    }

    public StoreFlag CurrentPlatform => StoreFlag.GooglePlay;
    public bool IsConsole { get; private set; }
    public bool IsAmazonConsole { get; private set; }
    public bool IsAmazonFireStick { get; private set; }
    public string NiceDeviceName { get; set; } = "";

    /// <summary>How much the device can carry. Setting it also chooses the shaders.</summary>
    public DeviceType deviceType
    {
        get => m_deviceType;
        set
        {
            m_deviceType = value;
            // The tier is asked first, so the missing shader level is logged only for high and
            // ultra. A high device with shader level 25 keeps its tier but gets the low-end
            // shaders.
            var isHighEnd = value >= DeviceType.high && HasHighEndShaders();
            ShaderQuality.Switch("LOW_END", !isHighEnd);
            ShaderQuality.Switch("HIGH_END", isHighEnd);
        }
    }

    public string GetDeviceManufacturer() => m_manufacturer;
    public string GetDeviceModel() => m_model;

    /// <summary>Of several entries for this platform the first decides.</summary>
    public bool FlagsMatchCurrentPlatform(PlatformFlags flags) => flags.EnableOnAllPlatforms
        || flags.EnabledPlatforms.Find(flag => flag.EnabledPlatform == CurrentPlatform)?.ConsoleFlag switch
        {
            ConsoleFlag.Both => true,
            ConsoleFlag.ConsoleOnly => IsConsole,
            ConsoleFlag.NonConsoleOnly => !IsConsole,
            _ => false,
        };

    private void Init()
    {
        // The first of three steps that settle this flag: CalculateDeviceType may raise it for an
        // Amazon television, and the check for false joysticks below may lower it again.
        IsConsole = ZELKNativeBinding.IsAndroidTVDevice();
        // Elsewhere the names stay empty. On a phone they must be there before the tier is
        // calculated, which compares maker and model.
        if (Plugins.IsPhone) ReadBuild();
        ShaderQuality.Level = "Fastest";
        // Calculated even if the player has chosen a tier, because the call also marks Amazon
        // televisions as consoles.
        var earned = CalculateDeviceType();
        // The rule was made for phones, and gives no computer the highest tier: it holds only when the player asks for it.
        m_deviceType = Options.Tier == Options.AutomaticTier ? earned : MyUtils.ParseEnum(Options.Tier, DeviceType.ultra);
        if (m_manufacturer == "GOOGLE" && Array.IndexOf(phonesWithFalseJoystick, m_model) >= 0)
        {
            hack_ignoreJoystick = mIgnoreJoystickControl = true;
            IsConsole = false;
        }
        ZELKLogger.LogInfo($"PlatformUtils: PLATFORM: {CurrentPlatform} (is Console: {IsConsole})");
        ZELKLogger.LogInfo($"PlatformUtils: DEVICE TYPE: {m_deviceType.ToString().ToUpperInvariant()}, NAME: {NiceDeviceName}");
        ZELKLogger.LogInfo($"PlatformUtils: CANVAS: ({Display.Size.Width}x{Display.Size.Height})");
        // Only the low tier leaves the "Fastest" level that was set above.
        if (m_deviceType == DeviceType.low) ShaderQuality.Level = "SD";
        SetRoundedScreenCornerFlag();
        // Not idle: the field was written directly above, and only the setter switches the
        // shaders.
        deviceType = m_deviceType;
    }

    private void ReadBuild()
    {
        var build = Plugins.Get("android.os.Build");
        // Capitals let the names match the constants they are compared with, such as "GOOGLE",
        // "AMAZON" and the list of phones.
        string Read(string field) => build.Field<string>(field).ToUpperInvariant();
        (m_manufacturer, m_model, m_device, m_product) = (Read("MANUFACTURER"), Read("MODEL"), Read("DEVICE"), Read("PRODUCT"));
        NiceDeviceName = $"{m_manufacturer} {m_model} {m_device} ({ZELKNativeBinding.DeviceModel})";
        m_AndroidDeviceName = $"{m_manufacturer} {m_model}";
        m_AndroidOSVersion = Plugins.Get("android.os.Build$VERSION").Field<string>("RELEASE");
        // This is the package name of the Play Store app, so the version is the store's and not
        // the game's.
        m_GooglePlayVersion = ZELKNativeBinding.GetAppVersion("com.android.vending");
    }

    /// <summary>
    /// Besides testing the level it logs the reason for a refusal, so it is best asked only when
    /// high-end shaders are wanted.
    /// </summary>
    private static bool HasHighEndShaders()
    {
        if (ShaderQuality.Model >= LeastHighEndShaderLevel) return true;
        ZELKLogger.LogError("PlatformUtils: Can't set high end shaders because graphicsShaderLevel is not high enough: " + ShaderQuality.Model);
        return false;
    }
}
