/// <summary>The edition's way to share. Sharing is not available yet.</summary>
public static partial class KelSHANativeRegister
{
    public static void share(int score, byte[]? data, int length) { }
    public static float getSysVersionFloat() => 9;
}
