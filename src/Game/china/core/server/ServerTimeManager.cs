namespace QZM;

/// <summary>The date of the edition's server, which the player cannot set as he can his computer's.</summary>
public sealed class ServerTimeManager : QZMMonoSingleton<ServerTimeManager>
{
    private const double SecondsAwayForNewSync = 10;
    private const int QuickAttempts = 3;
    private const float SecondsBetweenLaterAttempts = 5;

    /// <summary>The end of the year 9000: later times would overflow sums of dates.</summary>
    private const long LatestTime = 221_876_928_000;

    private DateTime lastAppPausedAt = Clock.LocalNow;
    private bool isDoing;
    private TimeSpan serverTimeOffset;
    private int failures;

    /// <summary>The last synchronisation has succeeded, and is still good.</summary>
    public bool isReady { get; private set; }

    /// <summary>In the computer's zone; the computer's own time before the first synchronisation.</summary>
    public DateTime Now => TimeZoneInfo.ConvertTimeFromUtc(UtcNow, Clock.Source.Zone);

    public DateTime UtcNow => Clock.UtcNow + serverTimeOffset;

    public void init() => StartRoutine(trySyncServerTime());

    public IEnumerator trySyncServerTime()
    {
        yield return Wait.EndOfFrame;
        isReady = false;
        while (Network.Probe() == Reachability.None) yield return Wait.EndOfFrame;
        doSynccServerTime();
    }

    public void doSynccServerTime()
    {
        if (isDoing) return;
        isDoing = true;
        QZMConnectionManager.Instance.SendHttpRequest(QZMProtocol.SERVER_TIME, OnReply, QZMHttpMethod.GET);
    }

    protected override void WindowMinimised() => lastAppPausedAt = Clock.LocalNow;

    protected override void WindowRestored()
    {
        if (Math.Abs((Clock.LocalNow - lastAppPausedAt).TotalSeconds) > SecondsAwayForNewSync) init();
    }

    private void OnReply(ValueMap? request, ValueMap? response)
    {
        if (Envelope.Number(Envelope.Data(response), "time") is >= 0 and < LatestTime and var seconds)
        {
            serverTimeOffset = DateTime.UnixEpoch.AddSeconds(seconds) - Clock.UtcNow;
            (isReady, failures) = (true, 0);
        }
        isDoing = false;
        if (!isReady) StartRoutine(TryAgain());
    }

    /// <summary>A server that is down is not asked in every frame.</summary>
    private IEnumerator TryAgain()
    {
        if (++failures >= QuickAttempts) yield return Wait.RealSeconds(SecondsBetweenLaterAttempts);
        if (!isReady) yield return trySyncServerTime();
    }
}
