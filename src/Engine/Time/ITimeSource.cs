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
/// then. So a start before the player's first one goes on from when something was last written, until the clock has caught up. What it writes has the
/// computer's date: if that stays, the next start believes it.
/// </summary>
public sealed class SystemTime(DateTime firstStart = default, DateTime lastWritten = default) : ITimeSource
{
    private readonly long startedAt = Stopwatch.GetTimestamp();

    /// <summary>To be behind what was written is no sign: the clock may have run ahead then, and is right again.</summary>
    private readonly DateTime goesOnFrom = DateTime.UtcNow < firstStart ? lastWritten : default;

    public DateTime UtcNow => new(Math.Max(DateTime.UtcNow.Ticks, (goesOnFrom + Stopwatch.GetElapsedTime(startedAt)).Ticks), DateTimeKind.Utc);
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
