using System.Diagnostics;

namespace SharkTide.Engine;

/// <summary>
/// All times of the game. A frame always lasts 1/30 s times the time scale; inside physics hooks
/// and events it lasts 0.02 s.
/// </summary>
public static class Clock
{
    public const float FrameSeconds = 1f / 30;
    public const float StepSeconds = 0.02f;

    private static bool inPhysics;
    private static double untilStep;
    private static long startedAt = Stopwatch.GetTimestamp();

    /// <summary>Where wall-clock times come from; a test or the scripted player puts its own here.</summary>
    public static ITimeSource Source { get; set; } = new SystemTime();

    /// <summary>This run must be repeatable: whatever depends on other threads waits for a fixed frame.</summary>
    public static bool IsSteady => Source is SteadyTime;

    /// <summary>0 stops the game, 0.5 is slow motion. Frame hooks run at 0 too, physics does not.</summary>
    public static float Scale { get; set; } = 1;

    /// <summary>Scaled seconds since the game began.</summary>
    public static double Now { get; private set; }

    /// <summary>Scaled seconds of this frame (0.02 inside physics).</summary>
    public static float Delta => inPhysics ? StepSeconds : FrameSeconds * Scale;

    /// <summary>Seconds of this frame without the time scale.</summary>
    public static float RealDelta => inPhysics ? StepSeconds : FrameSeconds;

    /// <summary>Unscaled seconds since the game began, counted in frames: it does not jump when a frame takes long.</summary>
    public static double RealNow { get; private set; }

    /// <summary>
    /// Seconds of the computer's own clock, to measure how fast it is; in a repeatable run those of the frames.
    /// </summary>
    public static double Measured => Source is SteadyTime steady ? RealNow + steady.Dropped : Stopwatch.GetElapsedTime(0).TotalSeconds;

    /// <summary>The same since the game began: unlike <see cref="RealNow"/> it also counts the frames that were dropped.</summary>
    public static double SinceStart => Source is SteadyTime steady ? RealNow + steady.Dropped : Stopwatch.GetElapsedTime(startedAt).TotalSeconds;

    /// <summary>Measured seconds between the last two pictures; 0 without a window and in a repeatable run.</summary>
    public static float PictureSeconds { get => IsSteady ? 0 : field; set; }

    public static int FrameCount { get; private set; }

    public static DateTime UtcNow => Source.UtcNow;
    public static DateTime LocalNow => TimeZoneInfo.ConvertTimeFromUtc(UtcNow, Source.Zone);
    public static long UnixNow => new DateTimeOffset(DateTime.SpecifyKind(UtcNow, DateTimeKind.Utc)).ToUnixTimeSeconds();

    /// <summary>The computer has slept, and nobody has waited meanwhile.</summary>
    internal static void LeaveOut(double seconds) => startedAt += (long)(seconds * Stopwatch.Frequency);

    internal static void BeginFrame()
    {
        FrameCount++;
        RealNow += FrameSeconds;
        Now += FrameSeconds * Scale;
        untilStep += FrameSeconds * Scale;
    }

    internal static bool TakeStep()
    {
        if (untilStep < StepSeconds - 1e-6) return false;
        untilStep -= StepSeconds;
        return true;
    }

    /// <summary>How far this frame's time lies between the last physics step and the next, 0 to 1.</summary>
    internal static float StepShare => Math.Clamp((float)(untilStep / StepSeconds), 0, 1);

    internal static void EnterPhysics() => inPhysics = true;
    internal static void LeavePhysics() => inPhysics = false;

    internal static void Reset()
    {
        Source = new SystemTime();
        Scale = 1;
        Now = RealNow = untilStep = 0;
        startedAt = Stopwatch.GetTimestamp();
        FrameCount = 0;
        PictureSeconds = 0;
        inPhysics = false;
    }
}
