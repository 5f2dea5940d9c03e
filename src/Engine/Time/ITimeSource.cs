namespace SharkTide.Engine;

/// <summary>Where the date and the time zone come from.</summary>
public interface ITimeSource
{
    DateTime UtcNow { get; }
    TimeZoneInfo Zone { get; }
}

/// <summary>The computer's own clock.</summary>
public sealed class SystemTime : ITimeSource
{
    public DateTime UtcNow => DateTime.UtcNow;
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
