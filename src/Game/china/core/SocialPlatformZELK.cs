namespace QZM;

/// <summary>The studio's own account.</summary>
public partial class SocialPlatformZELK : SocialPlatform
{
    public SocialPlatformZELK() => mSocialPlatform = ESocialPlatform.ZELK;

    /// <summary>The sign-in has ended, whatever came of it.</summary>
    public static void onLoginFinished(bool success) => SplashLoader.onLoginDone();
}
