namespace ZELKUsersLib;

/// <summary>The keys to the cloud storage, as a login hands them out.</summary>
public sealed class CloudCredentials
{
    public string? AccessKeyId, SecretAccessKey, BaseURL, S3Region, SessionToken;
    public int Expiration;
}
