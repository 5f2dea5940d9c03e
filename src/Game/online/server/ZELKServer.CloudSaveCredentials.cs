/// <summary>The keys to the cloud storage, which come with every login.</summary>
public sealed partial class ZELKServer
{
    public sealed class CloudSaveCredentials(string userID, string path, Dictionary<string, string> credentials)
    {
        /// <summary>They are given up a little before their end, so that no transfer runs into it.</summary>
        private const double TrustedShare = 0.9;

        public readonly string mUserID = userID, mPath = path;
        public readonly Dictionary<string, string> mCredentials = credentials;

        private DateTime mExpiresAt = Clock.LocalNow.AddYears(1);

        public void SetExpiry(int seconds) { if (seconds > 0) mExpiresAt = Clock.LocalNow.AddSeconds(TrustedShare * seconds); }

        /// <summary>Whatever lifetime they were given, the storage refuses them from this instant on.</summary>
        public void EndNoLaterThan(long unixSeconds)
        {
            var left = Math.Max(0, (double)unixSeconds - Clock.UnixNow);
            if (left < (mExpiresAt - Clock.LocalNow).TotalSeconds) mExpiresAt = Clock.LocalNow.AddSeconds(left);
        }

        public int GetSecondsLeftToExpire() => (int)(mExpiresAt - Clock.LocalNow).TotalSeconds;
        public bool hasCredentialsExpired() => GetSecondsLeftToExpire() < 1;
    }

    public CloudSaveCredentials? GetCachedCloudCredentials() => mCachedCloudSaveCredentials;
    public void DiscardCachedCloudCredentials() => mCachedCloudSaveCredentials = null;

    /// <summary>Answers at once with those of the last login, and throws when there are no valid ones.</summary>
    public void ObtainCloudSaveCredentials(Action<bool, CloudSaveCredentials?> callback, bool silent, bool forceReload)
    {
        if (IsLogged && !forceReload && mCachedCloudSaveCredentials is { } cached && !cached.hasCredentialsExpired()) callback(true, cached);
        else Auth(callback, silent);
    }

    /// <summary>This edition logs in through its account platform alone.</summary>
    public void Auth(Action<bool, CloudSaveCredentials?> callback, bool silent) => throw new NotSupportedException("QZM use AuthZELK.");
}
