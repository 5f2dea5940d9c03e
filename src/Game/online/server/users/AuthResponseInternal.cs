namespace ZELKUsersLib;

/// <summary>What the server tells of an account and its session.</summary>
public sealed class AuthResponseInternal
{
    public string? zelkID, savePath, bucket, sessionToken;
    public int sessionExpiry, cloudCredentialsExpiry, socialExpiry;
    public string? authState;
    public bool upgradeAvailable, cloudSaveAvailable;
    public string? automaticID, automaticPW, authType, alias, profileImage;
    public CloudCredentials? cloudCredentials;
}
