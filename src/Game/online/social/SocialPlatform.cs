using ZELK.Server;

/// <summary>A service at which the player has an account. What a platform does not offer does nothing, or answers false.</summary>
public abstract class SocialPlatform
{
    public enum ESocialPlatform
    {
        None = 0, Facebook = 1, GooglePlay = 2, AmazonCircle = 3, AppleGameCenter = 4, AppleSignIn = 5, ZELK = 6, Weibo = 7, Debug = 8,
    }

    /// <summary>What the game server's login needs.</summary>
    public sealed class SocialPlatformCredentials(string socialID, string? accessToken, int expiry = -1)
    {
        public readonly string socialID = socialID;
        public readonly string? accessToken = accessToken;

        /// <summary>The lifetime in seconds; -1 when there is none.</summary>
        public readonly int expiry = expiry >= 1 ? expiry : -1;

        public readonly DateTime expiresAt = Clock.LocalNow.AddSeconds(Math.Max(0, expiry));

        public ValueMap ToDictionary() => new() { [nameof(socialID)] = socialID, [nameof(accessToken)] = accessToken };
    }

    /// <summary>Why the last sign-in has failed, where the platform says so.</summary>
    public static string mLastErrorMessage = "";

    private static SocialPlatform? mInstanceForFeatures, mInstanceForCloudSave, mInstanceForFakePVP;

    protected string mSocialUserID = "", mSocialUserName = "", mSocialUserImage = "";

    public ESocialPlatform mSocialPlatform { get; protected set; }

    protected string DEBUG_TAG => $"[SocialPlatform] ({mSocialPlatform}) ";

    // ---- who serves what

    /// <summary>Leaderboard and achievements.</summary>
    public static SocialPlatform InstanceForFeatures => Created(ref mInstanceForFeatures)!;

    /// <summary>The game server's login, and the save in the cloud.</summary>
    public static SocialPlatform InstanceForCloudSave => Created(ref mInstanceForCloudSave)!;

    public static SocialPlatform? InstanceForFakePVP => Created(ref mInstanceForFakePVP);

    /// <summary>Only once: this edition leaves the third place empty, and asking for it must not replace an account that is signed in.</summary>
    private static SocialPlatform? Created(ref SocialPlatform? instance)
    {
        if (mInstanceForFeatures == null) CreateInstances();
        return instance;
    }

    public static void CreateInstances() => Use(new QZM.SocialPlatformZELK());

    /// <summary>The choice outside this edition.</summary>
    public static void CreateInstancesZELK() => Use(new SocialPlatform_Google(), new SocialPlatform_Facebook());

    /// <summary>One platform for features and saves, and perhaps another for rivals.</summary>
    public static void Use(SocialPlatform platform, SocialPlatform? forFakePVP = null)
    {
        mInstanceForFeatures = platform;
        mInstanceForCloudSave = platform;
        mInstanceForFakePVP = forFakePVP;
    }

    // This edition has no choice of platforms.
    public static void UseAppleSignInForCloudSave() { }
    public static void UseFacebookLoginForCloudSave() { }

    // ---- the account

    public string GetUserID() => mSocialUserID;
    public string GetUserName() => mSocialUserName;
    public string GetUserImage() => mSocialUserImage;

    /// <summary>What telemetry calls this platform.</summary>
    public virtual string VYN_PROVIDER_AUTH_NAME => "NotDefined";

    public virtual bool isAuthenticating => false;

    public virtual void Login(Action<bool>? callback, bool silent) { }
    public virtual bool IsLogged() => false;
    public virtual void Logout() { }
    public virtual void GetCredentials(Action<bool, SocialPlatformCredentials?> callback, bool silent) { }
    public virtual void UpdatePlayerProfile(string username, string profileImage, Action<Error?, string> callback) { }
    public virtual void AuthUpgrade(string socialID, string accessToken, string alias) { }

    // ---- scores and achievements

    public virtual void ShowLeaderboard() { }
    public virtual void PostScore(int score, Action<bool> callback) { }
    public virtual void ShowAchievements() { }

    /// <summary>Whether each is completed, by its id; null when the platform cannot tell.</summary>
    public virtual void ObtainAchievementsStatus(Action<Dictionary<string, bool>?> callback) => callback(null);

    public virtual void PostAchievement(string achievementId, Action<bool> callback) => callback(false);
}
