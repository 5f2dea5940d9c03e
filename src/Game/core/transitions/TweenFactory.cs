/*
 * Builds tweens that move, turn, scale or otherwise change a Thing, and holds the defaults for
 * them. The methods that take a target add an output component to it, set its goal and pass it to
 * CreateTweenTransition, which fills in what was left out and wraps it in a TweenTransition. Wake
 * collects the easers and clocks below this object for the two lookups by name. Defaults and
 * lookups go through the one Instance, so it has to be there before a tween is made.
 */
using static FloatTweenOutput;
using static TransitionFramework.TimeBasedTransition;

namespace TransitionFramework;

/// <summary>Makes transitions. None of them is begun; what is left out takes the default clock, easer or duration.</summary>
public sealed partial class TweenFactory : Wexel.MonoSingleton<TweenFactory>
{
    [Stored] public TweenClock defaultTweenClock = null!;
    [Stored] public TweenEaser defaultTweenEaser = null!;
    [Stored] public float defaultDuration = 1;

    /// <summary>
    /// Filled in Wake under the name each easer has then; a later change of name is not noticed.
    /// </summary>
    private readonly Dictionary<string, TweenEaser> m_easersDict = new();
    private readonly Dictionary<string, TweenClock> m_clocksDict = new();

    public static TweenClock DefaultTweenClock => Instance.defaultTweenClock;

    /// <summary>
    /// An unknown name throws KeyNotFoundException; there is no fall back to the default easer.
    /// </summary>
    public static TweenEaser GetEaserByName(string name) => Instance.m_easersDict[name];

    public static TweenClock GetClockByName(string name) => Instance.m_clocksDict[name];

    protected override void Wake()
    {
        base.Wake();
        // Two easers of the same name make Add throw, and the clocks are then not collected.
        foreach (var easer in Thing.GetAllBelow<TweenEaser>()) m_easersDict.Add(easer.Name, easer);
        foreach (var clock in Thing.GetAllBelow<TweenClock>()) m_clocksDict.Add(clock.Name, clock);
    }

    /// <summary>
    /// Only a negative duration means the default: with defaultDuration 1, -1 gives 1 second, while
    /// 0 stays 0 and the tween ends within its beginning.
    /// </summary>
    public static TweenTransition CreateTweenTransition(TweenOutput output, TweenClock? clock = null, float duration = -1,
        TweenEaser? easer = null, PlaybackMode playbackMode = PlaybackMode.Once)
    {
        var factory = Instance;
        return new TweenTransition(
            clock.OrNone() ?? factory.defaultTweenClock,
            duration < 0 ? factory.defaultDuration : duration,
            easer.OrNone() ?? factory.defaultTweenEaser,
            output, playbackMode);
    }

    /// <summary>
    /// The output component sits on the target from here on, not just from Begin, and the
    /// transition destroys it when it is cleaned up. Conflicting outputs are dealt with only when
    /// it begins.
    /// </summary>
    public static TweenTransition MoveTo(Thing target, Vector3 position, TweenClock? clock = null, float duration = -1,
        TweenEaser? easer = null, bool isLocal = false, PlaybackMode playbackMode = PlaybackMode.Once)
    {
        var output = target.Add<PositionTweenOutput>();
        output.FinalPosition = position;
        output.IsLocal = isLocal;
        return CreateTweenTransition(output, clock, duration, easer, playbackMode);
    }

    public static TweenTransition RotateTo(Thing target, Quaternion rotation, TweenClock? clock = null, float duration = -1,
        TweenEaser? easer = null, bool isLocal = false, PlaybackMode playbackMode = PlaybackMode.Once)
    {
        var output = target.Add<RotationTweenOutput>();
        output.FinalRotation = rotation;
        output.IsLocal = isLocal;
        return CreateTweenTransition(output, clock, duration, easer, playbackMode);
    }

    /// <summary>
    /// Hands the goal over as angles to an output of its own kind, where RotateTo hands over a
    /// quaternion.
    /// </summary>
    public static TweenTransition EulerAnglesTo(Thing target, Vector3 rotation, TweenClock? clock = null, float duration = -1,
        TweenEaser? easer = null, bool isLocal = false, PlaybackMode playbackMode = PlaybackMode.Once)
    {
        var output = target.Add<EulerAnglesTweenOutput>();
        output.FinalEulerAngles = rotation;
        output.IsLocal = isLocal;
        return CreateTweenTransition(output, clock, duration, easer, playbackMode);
    }

    public static TweenTransition ScaleTo(Thing target, Vector3 scale, TweenClock? clock = null, float duration = -1,
        TweenEaser? easer = null, bool isLocal = false, PlaybackMode playbackMode = PlaybackMode.Once)
    {
        var output = target.Add<ScaleTweenOutput>();
        output.FinalScale = scale;
        output.IsLocal = isLocal;
        return CreateTweenTransition(output, clock, duration, easer, playbackMode);
    }

    /// <summary>
    /// FloatView passes itself as the helper, with GetStartValue and Output as its side of the
    /// exchange.
    /// </summary>
    public static TweenTransition ValueTo(Thing target, float value, IFloatTweenOutputHelper helper, TweenClock? clock = null,
        float duration = -1, TweenEaser? easer = null, PlaybackMode playbackMode = PlaybackMode.Once)
    {
        var output = target.Add<FloatTweenOutput>();
        output.EndValue = value;
        output.Helper = helper;
        return CreateTweenTransition(output, clock, duration, easer, playbackMode);
    }

    /// <summary>
    /// The points go to the output as given: their number is not checked, and the target's present
    /// position is not added here.
    /// </summary>
    public static TweenTransition SplineTo(Thing target, Vector3[] points, TweenClock? clock = null, float duration = -1,
        TweenEaser? easer = null, bool isLocal = false, PlaybackMode playbackMode = PlaybackMode.Once)
    {
        var output = target.Add<SplineTweenOutput>();
        output.Points = points;
        output.IsLocal = isLocal;
        return CreateTweenTransition(output, clock, duration, easer, playbackMode);
    }

    /// <summary>Without a duration it takes as long as the clip.</summary>
    public static TweenTransition Animate(Thing target, ClipPlayer animation, Clip animationClip, TweenClock? clock = null,
        float duration = -1, TweenEaser? easer = null, bool isLocal = false, PlaybackMode playbackMode = PlaybackMode.Once)
    {
        var output = target.Add<AnimationTweenOutput>();
        output.Animation = animation;
        output.AnimationStateName = animationClip.Name;
        // The clip's length is put in before CreateTweenTransition sees a negative number, so
        // defaultDuration does not apply to clips. A duration of 0 still counts as given.
        return CreateTweenTransition(output, clock, duration < 0 ? animationClip.Length : duration, easer, playbackMode);
    }

    /// <summary>Always in the world: the two objects need not have the same parent.</summary>
    public static TweenTransition Follow(Thing target, Thing followTransform, Vector3 offset, TweenClock? clock = null,
        float duration = -1, TweenEaser? easer = null, bool isLocal = false, PlaybackMode playbackMode = PlaybackMode.Once)
    {
        var output = target.Add<FollowTransformTweenOutput>();
        output.FollowTransform = followTransform;
        output.Offset = offset;
        return CreateTweenTransition(output, clock, duration, easer, playbackMode);
    }
}
