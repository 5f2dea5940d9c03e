/// <summary>The studio's telemetry. No session is ever opened here.</summary>
public static partial class VYNManager
{
    private const string ProfileKey = "VYN.profileId";

    private static string mVYN_ProfileID = "";

    /// <summary>Kept on this computer; empty for somebody without a profile.</summary>
    public static string VYNProfileID
    {
        get => mVYN_ProfileID != "" ? mVYN_ProfileID : Preferences.Text(ProfileKey);
        set => Preferences.Set(ProfileKey, mVYN_ProfileID = value);
    }
}
