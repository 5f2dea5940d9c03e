public static partial class ZELKNativeBinding
{
    private const string NoId = "0123456789", SaltPrefix = "sharktide";

    /// <summary>Without a device id the salted one falls back on the network address instead of the system's id.</summary>
    public static bool compatUseOldAndroidMACforUDID;

    public static string? GetAndroidID() => Ask<string?>("GetAndroidID", otherwise: NoId);
    public static string? GetUniqueDeviceIdentifier() => Ask<string?>("GetUniqueDeviceIdentifier", otherwise: NoId);
    public static string? GetAdvertisingIdentifier() => Ask<string?>("GetAdvertisingIdentifier", otherwise: NoId);
    public static string? GetMACAddress() => Ask<string?>("GetMACAddress", otherwise: NoId);
    public static bool IsLimitAdTrackingEnabled() => Ask("IsLimitAdTrackingEnabled", otherwise: false);

    /// <summary>The log tells where the id came from, never the id.</summary>
    public static string GetSaltedUniqueIdentifier()
    {
        if (!IsPhone) return NoId;
        var id = Logged("the device's id", GetUniqueDeviceIdentifier())
            ?? (compatUseOldAndroidMACforUDID ? Logged("the network address", GetMACAddress()) : Logged("the system's id", GetAndroidID()));
        return SaltPrefix + (id ?? NoId);
    }

    private static string? Logged(string source, string? id)
    {
        Log.Info($"{SaltPrefix}: {source} is {(id == null ? "missing" : "taken")}");
        return id;
    }
}
