/// <summary>Questions to the system that the game runs on.</summary>
public static partial class ZELKNativeBinding
{
    /// <summary>Four numbers, which saves and servers compare.</summary>
    public static string GetBundleVersion() => "1.0.0.0";

    /// <summary>Whether another program plays music; a desktop does not tell.</summary>
    public static bool IsIPodMusicPlaying() => false;
}
