/// <summary>The network on which the player is signed in: none here.</summary>
public partial class SocialPlatform
{
    private static SocialPlatform? forFeatures;

    public static SocialPlatform InstanceForFeatures => forFeatures ??= new QZM.SocialPlatformZELK();

    public virtual string GetUserName() => mSocialUserName;
}
