/// <summary>
/// Knows what an actor is doing and plays the clips for it. Every body has clips of its own under names of its own; this binds
/// them to one vocabulary, so that sharks, fish and people are all asked to "attack" or to "swim" alike.
/// </summary>
[FrameOrder(-30)]
public partial class AnimControl : Component
{
    /// <summary>The clips an actor may have.</summary>
    public enum AnimID
    {
        none = -1, swim, fastSwim, idle, attack, die, hitReact, shake, horizontalTurn, verticalTurn, wade, walk,
        transitionSwimToWade, panicSwim, transitionWadeToSwim, transitionWadeToWalk, beached, beachedDeath, puffedSwim,
        custom0, custom1, custom2, custom3, fall, custom4, custom5, custom6, custom7, shoot, run, custom8, custom9, fly,
        transform, numAnimIDs,
    }

    /// <summary>What the actor is doing, whatever clip shows it.</summary>
    public enum State
    {
        none, swim, idle, attack, die, hitReact, shake, turn, beached, fall, shoot, transform, wade, lay, boatCrush, saw, whip,
        roar,
    }

    /// <summary>How a running clip is followed.</summary>
    public enum UpdateType { none = -1, simpleOneShot, simpleLoop, transitionToOneShot, transitionToLoop, custom }

    public enum InitialState { none, swim, idle, fakeSwim }
    public enum TurnType { horizontal, vertical }
    public enum AnimEvent { none, damage, shoot, sound, miscFX }
    public enum AnimBehaviour { generic, player }

    /// <summary>
    /// Something that happens at a time (in seconds) of a clip; the actor's components hear of it by "OnAnimEvent".
    /// </summary>
    public sealed record AnimEventData(float time, AnimEvent animEvent, float userData = 0);

    /// <summary>A clip that the model has, and what it is for.</summary>
    public sealed record AvailableAnim(string name, AnimID id = AnimID.none, params AnimEventData[] animEvents);

    protected const float BlendTime = 0.2f;

    protected ClipPlayer? m_anim;
    [Stored] public AnimBehaviour m_animBehaviour;
    [Stored] public InitialState m_initState = InitialState.swim;
    [Stored] public bool m_initRandomizeStartFrame = true;

    /// <summary>Path of the bone that turn clips turn, below the clip player's object.</summary>
    [Stored] public string m_rootBoneForTurnAnim = "";

    [Stored] public AvailableAnim[] m_availableAnims = [];
    [Stored] public float m_defaultBlendTime, m_maxLayer1Weight;
    protected State m_state;
    private bool m_isFinished, m_loopedThisFrame;
    private int m_loopCount;
    private TurnType m_turnType;
    private bool m_hasTurn, m_hasVerticalTurn;

    /// <summary>The model has a faster swim to blend over the slow one.</summary>
    [Stored] public bool m_hasFastSwim;

    [Stored, Optional("most models turn about their own origin")] public Thing? m_rootBone;
    private bool m_disableBlending;
    [Stored] public float m_beachedAnimationSpeed = 1;

    // By id, up to the last one that the model has: a fish has few, and there are many fish.
    private string?[] m_animNames = [];
    private ClipState?[] m_animationStates = [];
    private AnimEventData[]?[] m_animEvents = [];

    /// <summary>The clip that shows the state, and one blended over it.</summary>
    protected AnimID m_startedAnim0 = AnimID.none, m_startedAnim1 = AnimID.none;

    private AnimID m_queuedAnim = AnimID.none;
    protected UpdateType m_updateType = UpdateType.none;
    private float m_layer1Blend;
    private bool m_playingReverse, m_fakeSwim;
    private float m_eventCheckTime;
    private float m_localRateScale = 1, m_globalRateScale = 1;
    private bool m_isWalkPaused;

    public State state => m_state;

    /// <summary>A clip that plays once has come to its end.</summary>
    public bool isFinished => m_isFinished;

    public bool loopedThisFrame => m_loopedThisFrame;
    public int loopCount => m_loopCount;
    public TurnType turnType => m_turnType;
    public bool hasTurn => m_hasTurn;
    public bool hasVerticalTurn => m_hasVerticalTurn;
    public bool hasFastSwim => m_hasFastSwim;
    [NeverGone] public Thing? rootBone => m_rootBone.OrNone();

    /// <summary>The fast swim shows alone, whatever the speed.</summary>
    public bool isSprinting => m_state == State.swim && m_startedAnim0 == AnimID.fastSwim;

    [NeverGone] public ClipPlayer? Anim => m_anim.OrNone();
    public bool isInTransition => m_updateType is UpdateType.transitionToOneShot or UpdateType.transitionToLoop;

    /// <summary>Clips follow each other at once, without a blend.</summary>
    public bool disableBlending { get => m_disableBlending; set => m_disableBlending = value; }

    /// <summary>Finds the model's clips and shows the first one.</summary>
    protected override void FirstFrame()
    {
        m_anim = Thing.GetBelow<ClipPlayer>();
        m_body = Thing.GetAbove<Body>()?.Thing;
        FindRootBone();
        BindClips();
        m_hasTurn = IsAnimAvailable(AnimID.horizontalTurn);
        m_hasVerticalTurn = IsAnimAvailable(AnimID.verticalTurn);
        switch (m_initState)
        {
            case InitialState.none: Stop(); break;
            case InitialState.idle: PlayIdle(); break;
            case InitialState.fakeSwim: m_fakeSwim = true; PlaySwim(0); break;
            default: PlaySwim(0); break;
        }
        if (m_initRandomizeStartFrame) RandomizeFrame();
    }

    /// <summary>The model turns about its root bone, so that bone belongs where the actor is.</summary>
    private void FindRootBone()
    {
        if (!m_anim.Alive()) return;
        if (m_rootBoneForTurnAnim != "") m_rootBone = m_anim.Thing.Child(m_rootBoneForTurnAnim);
        if (m_rootBone.Alive()) m_anim.Thing.LocalPosition = -m_rootBone.LocalPosition;
    }

    private void BindClips()
    {
        var count = 0;
        foreach (var available in m_availableAnims) count = Math.Max(count, (int)available.id + 1);
        m_animNames = new string?[count];
        m_animationStates = new ClipState?[count];
        m_animEvents = new AnimEventData[]?[count];
        foreach (var available in m_availableAnims)
        {
            if (available.id is < 0 or >= AnimID.numAnimIDs) continue;
            var clip = m_anim.Alive() ? m_anim[available.name] : null;
            m_animNames[(int)available.id] = available.name;
            m_animationStates[(int)available.id] = clip;
            if (clip == null) { Log.Warning(Thing.Name + " can't find anim: " + available.name); continue; }
            clip.Layer = 0;
            if (available.animEvents.Length > 0) m_animEvents[(int)available.id] = available.animEvents;
        }
    }

    public bool IsAnimAvailable(AnimID id) => ClipOf(id) != null;

    /// <summary>The clip that somebody started in that state has ended, or another took its place: waiting longer is in vain.</summary>
    public bool IsOverOrReplaced(State started, AnimID clip) => m_isFinished || m_state != started || m_startedAnim0 != clip;

    public bool IsAnimPlaying(AnimID id) => ClipOf(id) is { On: true };

    protected ClipState? ClipOf(AnimID id) => id == AnimID.none || (int)id >= m_animationStates.Length ? null : m_animationStates[(int)id];
}
