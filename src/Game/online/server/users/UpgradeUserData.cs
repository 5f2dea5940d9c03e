/// <summary>The social account to which an automatic one is tied.</summary>
public sealed class UpgradeUserData
{
    public string? upgradeToSocialID, upgradeToSocialPW;
}
