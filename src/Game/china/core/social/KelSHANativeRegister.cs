using System.IO;

/// <summary>Where pictures would be handed to a messaging application. This edition has none, and its account is a made-up one.</summary>
public static class KelSHANativeRegister
{
    public static void share(int score, byte[]? data, int length)
    {
        if (data is { Length: > 0 } && Preferences.InUserFolder("abc.jpg") is { } file) saveData(file, data);
    }

    /// <summary>False when it was not written; the log says why.</summary>
    public static bool saveData(string path, byte[] data)
    {
        try { FileWriter.WriteNow(path, data); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or ArgumentException)
        {
            Debug.LogError($"{path} was not written: {e.Message}");
            return false;
        }
        return true;
    }

    public static void shareSharkPhoto(string path, byte[] data, int length) { }
    public static void authWeibo() { }
    public static void resetAppIconBadgeNumber() { }
    public static void log(string logInfo) => Debug.Log(logInfo);

    public static float getSysVersionFloat() => 9;
    public static string GetWBUID() => "1000000001";
    public static string GetWBProvince() => "11";
    public static string GetWBCity() => "8";
    public static string GetWBGender() => "m";
    public static string GetWBAccessToken() => "test-token";
    public static string GetWBUserName() => "测试鲨";
    public static string GetWBLocation() => "珊瑚礁";
    public static string GetDeviceModel() => "test-model";
    public static string GetDeviceCPU() => "test-cpu";
}
