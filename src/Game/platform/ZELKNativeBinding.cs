/// <summary>Questions to the system that the game runs on.</summary>
public static partial class ZELKNativeBinding
{
    /// <summary>Where saves and logs may be written; empty when nothing is kept.</summary>
    public static string PersistentDataPath => Preferences.UserFolder ?? "";

    /// <summary>What reports call this kind of computer.</summary>
    public static string DeviceModel => System.Runtime.InteropServices.RuntimeInformation.RuntimeIdentifier;

    /// <summary>Four numbers, which saves and servers compare.</summary>
    public static string GetBundleVersion() => "1.0.0.0";

    /// <summary>The store that installed the game: none.</summary>
    public static string GetInstallerPackageName(string appPackageName) => "";

    /// <summary>The window decides about its frame.</summary>
    public static void EnableImmersiveMode() { }

    /// <summary>Whether another program plays music; a desktop does not tell.</summary>
    public static bool IsIPodMusicPlaying() => false;

    /// <summary>Gamepads that only the system knows of.</summary>
    public static int GetNumGamepads() => 0;
}
