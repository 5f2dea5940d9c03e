using System.Diagnostics;

namespace SharkTide.Engine;

/// <summary>Where the date and the time zone come from.</summary>
public interface ITimeSource
{
    DateTime UtcNow { get; }
    TimeZoneInfo Zone { get; }
}

/// <summary>
/// The computer's own clock. One that has lost its date, as by an empty battery, is soon set right, but seasons, passes and streaks would have ended by
/// then. So where it is behind the last time that something was written, time goes on from there. What this start writes has the computer's date:
/// if that stays, the next start believes it.
/// </summary>
public sealed class SystemTime(DateTime lastWritten = default) : ITimeSource
{
    private readonly long startedAt = Stopwatch.GetTimestamp();

    public DateTime UtcNow => DateTime.UtcNow is var now && now >= lastWritten ? now : lastWritten + Stopwatch.GetElapsedTime(startedAt);
    public TimeZoneInfo Zone => TimeZoneInfo.Local;
}

/// <summary>A date that begins where it is told and advances with the game's frames: every run is the same.</summary>
public sealed class SteadyTime(DateTime start, TimeZoneInfo? zone = null) : ITimeSource
{
    public DateTime Start { get; set; } = DateTime.SpecifyKind(start, DateTimeKind.Utc);
    public DateTime UtcNow => Start.AddSeconds(Clock.RealNow + Dropped);

    /// <summary>Seconds that went by without a frame, as on a computer that is too slow.</summary>
    public double Dropped { get; set; }

    public TimeZoneInfo Zone { get; set; } = zone ?? TimeZoneInfo.Utc;
}
