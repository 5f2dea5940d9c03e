namespace SharkTide.Engine;

/// <summary>What a clip does at its end. Once stops and reads time 0; Hold stays in the last pose and goes on playing.</summary>
public enum Wrap { Once, Loop, PingPong, Hold }

/// <summary>
/// Something that happens at a time of a clip: the message is told to the clip player's object and those above it,
/// the action is called with the player.
/// </summary>
public sealed record ClipEvent(float Time, string Message = "", object? Argument = null, Action<ClipPlayer>? Action = null);

/// <summary>What a track of a clip moves: degrees about an axis, or distance along it.</summary>
public enum Channel { TurnX, TurnY, TurnZ, MoveX, MoveY, MoveZ, Grow }

/// <summary>One movement of one bone over the time of a clip.</summary>
public sealed record Track(int Bone, Channel Channel, Curve Curve);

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

    /// <summary>A clip that follows curves.</summary>
    public static Clip Of(string name, float length, Wrap wrap, Track[] tracks, params ClipEvent[] events) =>
        new(name, length, wrap, (pose, time) => { foreach (var track in tracks) Follow(pose, track, track.Curve.At(time)); },
            events);

    internal void Set(Pose pose, float time) => set(pose, time);

    private static void Follow(Pose pose, Track track, float value)
    {
        switch (track.Channel)
        {
            case Channel.TurnX: pose.Turn(track.Bone, value, 0, 0); break;
            case Channel.TurnY: pose.Turn(track.Bone, 0, value, 0); break;
            case Channel.TurnZ: pose.Turn(track.Bone, 0, 0, value); break;
            case Channel.MoveX: pose.Move(track.Bone, new Vector3(value, 0, 0)); break;
            case Channel.MoveY: pose.Move(track.Bone, new Vector3(0, value, 0)); break;
            case Channel.MoveZ: pose.Move(track.Bone, new Vector3(0, 0, value)); break;
            case Channel.Grow: pose.Grow(track.Bone, value); break;
        }
    }
}

/// <summary>The bones of a kind of body and all clips made for them.</summary>
public sealed class ClipSet(Rig rig, params Clip[] clips)
{
    public Rig Rig { get; } = rig;
    public Clip[] Clips { get; } = clips;
}
