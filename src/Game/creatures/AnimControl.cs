/// <summary>
/// Plays the movements of a creature by what they are for, not by clip names, and remembers what the creature is doing.
/// </summary>
[FrameOrder(-30)]
public partial class AnimControl : Component
{
    public enum AnimID
    {
        /// <summary>
        /// The member names double as clip names, because Clip looks them up with ToString():
        /// renaming one cuts it off from its clip.
        /// </summary>
        none = -1, swim, fastSwim, idle, attack, die, hitReact, shake, horizontalTurn, verticalTurn, wade, walk, transitionSwimToWade,
        panicSwim, transitionWadeToSwim, transitionWadeToWalk, beached, beachedDeath, puffedSwim, custom0, custom1, custom2, custom3,
        fall, custom4, custom5, custom6, custom7, shoot, run, custom8, custom9, fly, transform, numAnimIDs,
    }

    public enum State { none, swim, idle, attack, die, hitReact, shake, turn, beached, fall, shoot, transform, wade, lay, boatCrush, saw, whip, roar }
    public enum UpdateType { none = -1, simpleOneShot, simpleLoop, transitionToOneShot, transitionToLoop, custom }
    public enum TurnType { horizontal, vertical }
    public enum AnimEvent { none, damage, shoot, sound, miscFX }

    /// <summary>Something that happens at a time of a clip.</summary>
    [Record]
    public sealed class AnimEventData
    {
        public float time, userData;
        public AnimEvent animEvent;
    }

    private ClipPlayer? m_anim;
    /// <summary>
    /// The last requested movement, recorded even when the creature has no clip for it.
    /// </summary>
    private AnimID m_startedAnim0 = AnimID.none;
    private UpdateType m_updateType = UpdateType.none;
    /// <summary>
    /// A clip runs at the product of both. Start sets the local factor anew for each movement,
    /// while the global one carries over.
    /// </summary>
    private float m_localRateScale = 1, m_globalRateScale = 1;

    [Stored] public bool m_hasFastSwim;
    [Stored] public float m_beachedAnimationSpeed = 1;

    public State state { get; private set; }
    public bool isFinished { get; private set; }
    public TurnType turnType { get; private set; }
    public bool hasTurn => IsAnimAvailable(AnimID.horizontalTurn);
    public bool hasVerticalTurn => IsAnimAvailable(AnimID.verticalTurn);
    public bool hasFastSwim => m_hasFastSwim;
    public Thing? rootBone => null;
    public ClipPlayer? Anim => m_anim.OrNone();

    protected override void FirstFrame()
    {
        m_anim = Thing.GetBelow<ClipPlayer>(withInactive: true);
        PlaySwim(0);
    }

    protected override void Frame()
    {
        // Loops never finish. A one-shot whose clip is missing counts as not playing, so it
        // finishes here too and whoever waits for isFinished is not left hanging.
        if (m_updateType == UpdateType.simpleOneShot && !isFinished && !IsAnimPlaying(m_startedAnim0)) isFinished = true;
    }

    private ClipState? Clip(AnimID id) => id != AnimID.none && m_anim.Alive() ? m_anim[id.ToString()] : null;
    public bool IsAnimAvailable(AnimID id) => Clip(id) != null;
    public bool IsAnimPlaying(AnimID id) => Clip(id) is { On: true };

    private void Start(State newState, UpdateType type, AnimID id, float blend, float rate = 1, bool reverse = false)
    {
        state = newState;
        m_updateType = type;
        isFinished = false;
        m_localRateScale = rate;
        // Must be compared before the next line overwrites the old id.
        var same = id == m_startedAnim0;
        m_startedAnim0 = id;
        // Without a clip the new state still holds, but nothing is faded in.
        if (Clip(id) is not { } clip) return;
        // Repeating a request for the running loop does not restart it; a one-shot with the same
        // id starts again only after its clip has stopped.
        if (!same || type == UpdateType.simpleOneShot && !clip.On) m_anim!.CrossFade(clip.Name, blend);
        clip.Speed = m_localRateScale * m_globalRateScale * (reverse ? -1 : 1);
        // Backward play has to begin at the end, which is 1. If the same clip is already running
        // it keeps its time: PlayLay during PlayWade turns custom0 round where it stands.
        if (reverse && !same) clip.NormalisedTime = 1;
    }

    public void PlaySimpleLoop(State newState, AnimID newAnim, AnimID newAnim1, float blendTime, float layer1Weight) =>
        Start(newState, UpdateType.simpleLoop, newAnim, blendTime);

    public void PlaySimpleOneShot(State newState, AnimID newAnim, AnimID newAnim1, float blendTime, float layer1Weight, bool reverse) =>
        Start(newState, UpdateType.simpleOneShot, newAnim, blendTime, 1, reverse);

    /// <summary>
    /// After a turn the swim clip takes over at once, otherwise within 0.2. The old state is still
    /// readable here, since arguments are evaluated before Start replaces it.
    /// </summary>
    public virtual void PlaySwim(float fastSwimBlend) => Start(State.swim, UpdateType.simpleLoop, AnimID.swim, state == State.turn ? 0 : 0.2f);
    public virtual void PlayFastSwim() => Start(State.swim, UpdateType.simpleLoop, AnimID.fastSwim, 0.2f);
    public virtual void PlayIdle() => Start(State.idle, UpdateType.simpleLoop, AnimID.idle, 0.2f);
    public virtual void PlayAttack() => Start(State.attack, UpdateType.simpleOneShot, AnimID.attack, 0.2f);
    public void PlayAttackOnEarth() => Start(State.attack, UpdateType.simpleOneShot, AnimID.shoot, 0.2f);
    public virtual void PlayShoot() => Start(State.shoot, UpdateType.simpleOneShot, AnimID.shoot, 0.05f);
    /// <summary>
    /// The argument becomes the local speed factor: 2 plays the clip twice as fast at a global
    /// factor of 1. During whip the call changes nothing.
    /// </summary>
    public virtual void PlayHitReact(float timer) { if (state != State.whip) Start(State.hitReact, UpdateType.simpleOneShot, AnimID.hitReact, 0.2f, timer); }
    public virtual void PlayShake() => Start(State.shake, UpdateType.simpleLoop, AnimID.shake, 0.2f);
    public virtual void PlayBeached(float speed) => Start(State.beached, UpdateType.simpleLoop, AnimID.beached, 0.2f, m_beachedAnimationSpeed * speed);
    public void PlayWade() => Start(State.wade, UpdateType.simpleOneShot, AnimID.custom0, 0.2f);
    public void PlayLay() => Start(State.lay, UpdateType.simpleOneShot, AnimID.custom0, 0.2f, 1, reverse: true);
    public void PlaySaw() => Start(State.saw, UpdateType.simpleLoop, AnimID.custom1, 0.2f);

    public virtual void PlayDie(bool beached)
    {
        var id = beached && IsAnimAvailable(AnimID.beachedDeath) ? AnimID.beachedDeath : AnimID.die;
        // With neither death clip the call has no effect: state does not become die and isFinished
        // keeps its value.
        if (IsAnimAvailable(id)) Start(State.die, UpdateType.simpleOneShot, id, 0.2f);
    }

    public virtual void PlayTurn(TurnType reqTurnType)
    {
        turnType = reqTurnType;
        // The clip is not checked first. If it is missing, state is still turn and the next Frame
        // marks it finished.
        Start(State.turn, UpdateType.simpleOneShot, reqTurnType == TurnType.vertical ? AnimID.verticalTurn : AnimID.horizontalTurn, 0.2f);
    }

    public void PauseWalk() => SetLocalRateScale(0);
    public void UnPauseWalk() => SetLocalRateScale(1);
    public void SetLocalRateScale(float v) { m_localRateScale = v; ApplyRate(); }
    /// <summary>
    /// An unchanged value leaves the clip's speed alone.
    /// </summary>
    public void SetGlobalRateScale(float v) { if (v != m_globalRateScale) { m_globalRateScale = v; ApplyRate(); } }
    private void ApplyRate() { if (Clip(m_startedAnim0) is { } clip) clip.Speed = m_localRateScale * m_globalRateScale; }

    /// <summary>The faster it swims, the more of the fast movement is in it.</summary>
    public void SetFastSwimBlend(float newValue)
    {
        // Blending works only on top of swim; after PlayFastSwim the started id is fastSwim and
        // the call is ignored.
        if (m_startedAnim0 != AnimID.swim || Clip(AnimID.fastSwim) is not { } fast || Clip(AnimID.swim) is not { } slow) return;
        // Neither weight reaches zero: 0 gives 0.0001 fast and 0.9999 slow.
        var weight = Math.Clamp(newValue, 0.0001f, 0.9999f);
        // Start fades in swim alone, so the fast clip has to be set going beside it.
        if (!fast.On) m_anim!.PlayAlong(fast.Name, weight);
        (slow.Weight, fast.Weight) = (1 - weight, weight);
        // Both clips stay at the same fraction of their stroke even if their lengths differ:
        // halfway through one is halfway through the other.
        fast.NormalisedTime = slow.NormalisedTime;
    }
}
