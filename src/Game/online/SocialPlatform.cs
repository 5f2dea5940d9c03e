/// <summary>The network on which the player is signed in: none here.</summary>
public partial class SocialPlatform
{
    public static SocialPlatform InstanceForFeatures { get; } = new QZM.SocialPlatformZELK();

    public virtual string GetUserName() => "";
}
