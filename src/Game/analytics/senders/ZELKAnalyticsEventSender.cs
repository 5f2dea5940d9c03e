using System.Globalization;

/// <summary>
/// Hears what <see cref="ZELKAnalytics"/> reports, through the hooks that it overrides. No hook may throw: reports are made
/// in the middle of payments, and a failure would reach the reporter.
/// </summary>
public abstract partial class ZELKAnalyticsEventSender
{
    /// <summary>Set by the facade, just before <see cref="InitAnalytics"/>.</summary>
    public bool mAlreadyInitialized;

    /// <summary>Called once, after the save is loaded.</summary>
    public virtual void InitAnalytics(string? userID) { }

    public virtual void FirePostLoadEvents() { }

    /// <summary>The game has started, or is back from the background.</summary>
    public virtual void StartSession() { }

    /// <summary>The game goes to the background, or quits.</summary>
    public virtual void EndSession() { }

    public virtual string GetGameScoreBucket(int score) => Plain(score);
    public virtual string GetSharkScoreBucket(int score) => Plain(score);
    public virtual string GetGameTimeBucket(int seconds) => Plain(seconds);
    public virtual string GetSharkTimeBucket(int seconds) => Plain(seconds);
    public virtual string GetGameCoinsBucket(int coins) => Plain(coins);
    public virtual string GetSharkCoinsBucket(int coins) => Plain(coins);
    public virtual string GetGameGemsBucket(int gems) => Plain(gems);
    public virtual string GetSharkGemsBucket(int gems) => Plain(gems);

    private static string Plain(int number) => number.ToString(CultureInfo.InvariantCulture);
}
