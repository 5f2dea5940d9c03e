namespace SharkTide.Engine;

/// <summary>What a clip does at its end. Once stops and reads time 0; Hold stays in the last pose and goes on playing.</summary>
public enum Wrap { Once, Loop, PingPong, Hold }

/// <summary>
/// Something that happens at a time of a clip: the message is told to the clip player's object and those above it,
/// the action is called with the player.
/// </summary>
public sealed record ClipEvent(float Time, string Message = "", object? Argument = null, Action<ClipPlayer>? Action = null);

/// <summary>
/// A movement of a body, written in code: a function that poses the bones for a time. Shared by all who play it.
/// </summary>
public sealed class Clip(string name, float length, Wrap wrap, Action<Pose, float> set, params ClipEvent[] events)
{
    public string Name { get; } = name;

    /// <summary>Seconds of one pass.</summary>
    public float Length { get; } = MathF.Max(length, 0.001f);

    public Wrap Wrap { get; } = wrap;
    public ClipEvent[] Events { get; } = events;

    internal void Set(Pose pose, float time) => set(pose, time);
}

/// <summary>The bones of a kind of body and all clips made for them.</summary>
public sealed class ClipSet(Rig rig, params Clip[] clips)
{
    public Rig Rig { get; } = rig;
    public Clip[] Clips { get; } = clips;
}
