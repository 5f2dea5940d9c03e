public partial class AnimControl
{
    // ---- how clips are played

    public void PlaySimpleOneShot(State newState, AnimID newAnim, AnimID newAnim1 = AnimID.none, float blendTime = BlendTime,
        float layer1Weight = 0, bool reverse = false)
    {
        // State and clip are chosen apart: PlayAttackOnEarth, for one, reports attack while it
        // shows the shoot clip. IsOverOrReplaced therefore compares both.
        m_state = newState;
        m_updateType = UpdateType.simpleOneShot;
        StartAnim(newAnim, newAnim1, false, blendTime, layer1Weight, reverse);
    }

    public void PlaySimpleLoop(State newState, AnimID newAnim, AnimID newAnim1 = AnimID.none, float blendTime = BlendTime, float layer1Weight = 0)
    {
        m_state = newState;
        m_updateType = UpdateType.simpleLoop;
        StartAnim(newAnim, newAnim1, false, blendTime, layer1Weight, false);
    }

    public void PlayTransitionToOneShot(State newState, AnimID transAnim, AnimID newAnim, bool reverse) =>
        PlayTransition(UpdateType.transitionToOneShot, newState, transAnim, newAnim, reverse);

    public void PlayTransitionToLoop(State newState, AnimID transAnim, AnimID newAnim, bool reverse) =>
        PlayTransition(UpdateType.transitionToLoop, newState, transAnim, newAnim, reverse);

    /// <summary>
    /// Only transAnim starts here, and reverse concerns it alone; newAnim waits in m_queuedAnim.
    /// The state is newState from the start, so ask isInTransition whether the way over is still
    /// being shown.
    /// </summary>
    private void PlayTransition(UpdateType type, State newState, AnimID transAnim, AnimID newAnim, bool reverse)
    {
        m_queuedAnim = newAnim;
        m_updateType = type;
        m_state = newState;
        StartAnim(transAnim, AnimID.none, false, BlendTime, 0, reverse);
    }

    // ---- what an actor can be asked to do

    public virtual void PlaySwim(float fastSwimBlend)
    {
        // A fake swimmer gets the state but no clip, and UpdateType.none leaves nothing to follow.
        // FirstFrame sets the flag before its first PlaySwim for this reason.
        if (m_fakeSwim)
        {
            m_state = State.swim;
            m_updateType = UpdateType.none;
            return;
        }
        // After a turn the body stands the other way round: a blend would swing it back.
        var blend = m_state == State.turn ? 0 : BlendTime;
        // The blend is worked out above because this call overwrites m_state. BreakOffTurn clears
        // the state beforehand, so a turn given up midway does blend, over 0.2 seconds.
        PlaySimpleLoop(State.swim, AnimID.swim, m_hasFastSwim ? AnimID.fastSwim : AnimID.none, blend, fastSwimBlend);
        if (m_hasFastSwim) SetFastSwimBlend(fastSwimBlend);
    }

    /// <summary>Stands up to walk on land, or lies down to swim.</summary>
    public virtual void PlayWalk(bool standup)
    {
        var (state, from, to) = standup
            ? (State.swim, AnimID.swim, AnimID.beached) : (State.beached, AnimID.beached, AnimID.swim);
        // One clip serves both ways: forwards from swim to beached, backwards from beached to
        // swim. If any other clip was started last, the way over would not fit, and the loop
        // begins directly.
        if (m_startedAnim0 == from) PlayTransitionToLoop(state, AnimID.transitionSwimToWade, to, !standup);
        else PlaySimpleLoop(state, to);
    }

    public virtual void PlayWade() => PlaySimpleOneShot(State.wade, AnimID.custom0);

    public virtual void PlayFastSwim()
    {
        if (m_fakeSwim) return;
        // Here fastSwim is the main clip, which makes isSprinting true; PlaySwim only lays it over
        // the slow one.
        PlaySimpleLoop(State.swim, AnimID.fastSwim);
        SetLocalRateScale(1);
    }

    public virtual void PlayIdle() { if (!m_fakeSwim) PlaySimpleLoop(State.idle, AnimID.idle); }
    public virtual void PlayAttack() => PlaySimpleOneShot(State.attack, AnimID.attack);

    /// <summary>Without a clip for it the actor goes on with what it did.</summary>
    public virtual void PlayDie(bool beached)
    {
        // A beached actor without a clip of its own for that falls back to the ordinary death.
        // With neither clip m_state stays unchanged, so a caller can't count on State.die
        // afterwards.
        if (beached && IsAnimAvailable(AnimID.beachedDeath)) PlaySimpleOneShot(State.die, AnimID.beachedDeath);
        else if (IsAnimAvailable(AnimID.die)) PlaySimpleOneShot(State.die, AnimID.die);
    }

    public virtual void PlayHitReact(float timer)
    {
        // A blow does not interrupt the whip.
        if (m_state == State.whip) return;
        PlaySimpleOneShot(State.hitReact, AnimID.hitReact);
        // The timer is used as a rate, not as a duration.
        SetLocalRateScale(timer);
    }

    public virtual void PlayShake() { if (!m_fakeSwim) PlaySimpleLoop(State.shake, AnimID.shake); }

    public virtual void PlayBeached(float speed)
    {
        if (IsAnimAvailable(AnimID.beached)) PlaySimpleLoop(State.beached, AnimID.beached);
        // Both factors multiply: 0.5 for the model and 2 asked for give 1. The rate is set even
        // when there is no beached clip.
        SetLocalRateScale(m_beachedAnimationSpeed * speed);
    }

    public virtual void PlayFall() => PlaySimpleOneShot(State.fall, AnimID.fall);
    public virtual void PlayShoot() => PlaySimpleOneShot(State.shoot, AnimID.shoot, blendTime: 0.05f);

    public void PlayFly()
    {
        // Flying counts as swimming for whoever reads the state, but not as sprinting, since the
        // clip is another.
        PlaySimpleLoop(State.swim, AnimID.fly);
        SetLocalRateScale(2);
    }

    public void PlayAttackOnEarth() => PlaySimpleOneShot(State.attack, AnimID.shoot);
    /// <summary>
    /// The clip of PlayWade, played backwards.
    /// </summary>
    public void PlayLay() => PlaySimpleOneShot(State.lay, AnimID.custom0, reverse: true);
    public void PlayCrush() => PlaySimpleOneShot(State.boatCrush, AnimID.custom2);
    public void PlaySaw() => PlaySimpleLoop(State.saw, AnimID.custom1);

    public void PlayWhip(float speed)
    {
        PlaySimpleLoop(State.whip, AnimID.custom3, blendTime: 0);
        SetLocalRateScale(speed);
    }

    public void PlayTransform()
    {
        PlaySimpleOneShot(State.transform, AnimID.transform);
        SetLocalRateScale(2);
    }
}
