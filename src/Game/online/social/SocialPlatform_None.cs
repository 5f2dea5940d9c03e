/// <summary>For a device without any platform.</summary>
public sealed class SocialPlatform_None : SocialPlatform
{
    public override string VYN_PROVIDER_AUTH_NAME => "None";

    /// <summary>
    /// Answers at once, so a caller waiting for the sign-in can go on.
    /// </summary>
    public override void Login(Action<bool>? callback, bool silent) => callback?.Invoke(false);
    public override void GetCredentials(Action<bool, SocialPlatformCredentials?> callback, bool silent) => callback(false, null);
    /// <summary>
    /// Unlike the base class, this leaves the callback uninvoked.
    /// </summary>
    public override void PostAchievement(string achievementId, Action<bool> callback) { }
}
