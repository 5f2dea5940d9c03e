public partial class SocialPlatform
{
    /// <summary>
    /// The numbers are written out, so the names can be reordered without changing their values.
    /// </summary>
    public enum ESocialPlatform
    {
        None = 0, Facebook = 1, GooglePlay = 2, AmazonCircle = 3, AppleGameCenter = 4, AppleSignIn = 5, ZELK = 6, Weibo = 7, Debug = 8,
    }

    /// <summary>The network that keeps the save.</summary>
    public static SocialPlatform InstanceForCloudSave => InstanceForFeatures;

    /// <summary>
    /// Stays None unless a derived class sets it.
    /// </summary>
    public ESocialPlatform mSocialPlatform { get; protected set; } = ESocialPlatform.None;
}
