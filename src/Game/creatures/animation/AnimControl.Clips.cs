public partial class AnimControl
{
    // A clip without any weight would stop.
    private const float LeastWeight = 0.000100016594f, MostWeight = 0.9999f;

    /// <summary>The one way in which a clip starts. One that is already on goes on as it is, but counts as new.</summary>
    public void StartAnim(AnimID id, AnimID id1, bool forceStart, float blendTime, float layer1Weight, bool reverse)
    {
        if (!m_anim.Alive()) return;
        var before = m_startedAnim0;
        // The same clip again leaves a turn under way as it is.
        if (id != before) LeaveTurn();
        m_playingReverse = reverse;
        m_startedAnim0 = id;
        // These are reset even if the clip just goes on, so whoever waits for its end or counts
        // its loops begins anew.
        m_isFinished = m_loopedThisFrame = false;
        m_loopCount = 0;
        m_localRateScale = 1;
        // The old upper clip has to be switched off before its id is overwritten, or nothing here
        // would know of it any more.
        if (id1 == AnimID.none && ClipOf(m_startedAnim1) is { } over) over.On = false;
        m_startedAnim1 = id1;
        // The second clip is passed over too, so a new layer1Weight has no effect on a clip that
        // goes on unforced.
        if (id == before && !forceStart) return;
        if (ClipOf(id) is { } clip) StartClip(clip, blendTime, reverse);
        if (ClipOf(id1) is { } second) BlendOver(second, ClipOf(id), layer1Weight);
    }

    private void StartClip(ClipState clip, float blendTime, bool reverse)
    {
        // One that still fades out from its last time would be over at once.
        if (clip.Wrap == Wrap.Once) clip.On = false;
        if (blendTime <= 0 || m_disableBlending) m_anim!.Play(clip.Name);
        else m_anim!.CrossFade(clip.Name, blendTime);
        // The local rate needs no place here, for StartAnim has just set it back to 1.
        clip.Speed = reverse ? -m_globalRateScale : m_globalRateScale;
        m_eventCheckTime = 0;
        if (!reverse) return;
        clip.NormalisedTime = 1;
        // Backwards the clip starts at its end, and so must the event check, or the events near
        // the end would be missed.
        m_eventCheckTime = clip.Length;
    }

    private void BlendOver(ClipState second, ClipState? first, float weight)
    {
        // A weight of 0 or 1 is drawn in slightly, so both clips keep running. With 0.3 the first
        // clip gets 0.7.
        var w = Math.Clamp(weight, LeastWeight, MostWeight);
        m_anim!.PlayAlong(second.Name, w);
        if (first == null) return;
        first.FadeTo(1 - w, 0);
        second.Speed = first.Speed;
        // Both run at the same share of their length, so the movements match as they are mixed.
        second.NormalisedTime = first.NormalisedTime;
    }

    /// <summary>Does nothing any more, and shows no clip.</summary>
    public void Stop()
    {
        m_state = State.none;
        m_updateType = UpdateType.none;
        StopAnim();
    }

    public void StopAnim()
    {
        LeaveTurn();
        if (m_anim.Alive()) m_anim.Stop();
        // Forgetting the ids lets the next StartAnim begin the same clip afresh instead of taking
        // it as still on.
        m_startedAnim0 = m_startedAnim1 = AnimID.none;
    }

    /// <summary>So that a shoal does not beat its tails in step.</summary>
    public void RandomizeFrame() => SetNormalisedTime(Util.Rand01());

    public void SnapToLastFrame() => SetNormalisedTime(1);

    /// <summary>
    /// Both layers get the same share, so they stay in step.
    /// </summary>
    private void SetNormalisedTime(float time)
    {
        if (ClipOf(m_startedAnim0) is { } clip) clip.NormalisedTime = time;
        if (ClipOf(m_startedAnim1) is { } over) over.NormalisedTime = time;
    }

    /// <summary>Seconds into the clip of layer 0 or 1.</summary>
    public float GetCurrentAnimTime(int layer) => layer switch
    {
        0 => ClipOf(m_startedAnim0)?.Time ?? 0,
        1 => ClipOf(m_startedAnim1)?.Time ?? 0,
        _ => 0,
    };

    /// <summary>The speed of this clip; the next one starts at 1 again.</summary>
    public void SetLocalRateScale(float value) { m_localRateScale = value; ApplyRate(); }

    /// <summary>The speed of everything this actor plays.</summary>
    public void SetGlobalRateScale(float value) { m_globalRateScale = value; ApplyRate(); }

    private void ApplyRate()
    {
        if (m_fakeSwim) return;
        // The rates multiply and reverse turns the sign: 2 and 0.5 backwards give -1.
        var rate = m_localRateScale * m_globalRateScale * (m_playingReverse ? -1 : 1);
        if (ClipOf(m_startedAnim0) is { } clip) clip.Speed = rate;
        if (ClipOf(m_startedAnim1) is { } over) over.Speed = rate;
    }

    /// <summary>How much of the fast swim shows, from 0 to 1.</summary>
    public void SetFastSwimBlend(float newValue)
    {
        if (m_fakeSwim) return;
        // Kept even when nothing is shown now, since the lines below return early outside the
        // plain swim.
        m_layer1Blend = Maths.Clamp01(newValue);
        if (m_state != State.swim || isSprinting) return;
        var w = Math.Clamp(m_layer1Blend, LeastWeight, MostWeight);
        if (ClipOf(AnimID.fastSwim) is not { On: true } fast) return;
        // The two weights add up to 1: a blend of 0.25 leaves 0.75 to the slow swim.
        if (ClipOf(AnimID.swim) is { On: true } slow) slow.FadeTo(1 - w, 0);
        fast.FadeTo(w, 0);
    }

    /// <summary>A walker that stands still keeps its pose.</summary>
    public void PauseWalk()
    {
        if (m_isWalkPaused || !m_anim.Alive()) return;
        // Puts the present pose on the model before the playing stops.
        m_anim.Sample();
        m_anim.Stop();
        m_isWalkPaused = true;
    }

    public void UnPauseWalk()
    {
        if (!m_isWalkPaused) return;
        if (m_anim.Alive() && ClipOf(m_startedAnim0) is { } clip) m_anim.Play(clip.Name);
        m_isWalkPaused = false;
        // Rates can be changed during the pause, so the speed is set again for the clip that was
        // restarted.
        ApplyRate();
    }

    protected override void Frame()
    {
        if (App.paused) return;
        // Comes before the transition below, which can start another clip and reset the event
        // time; the last events of the old clip would be lost.
        FireEvents();
        SwingModel();
        if (m_isWalkPaused && m_state != State.beached) EndWalkPause();
        switch (m_updateType)
        {
            case UpdateType.simpleLoop: CountLoops(); break;
            // Once true it stays so until StartAnim clears it. A clip that is missing or off
            // counts as finished.
            case UpdateType.simpleOneShot: m_isFinished |= ClipOf(m_startedAnim0) is not { On: true }; break;
            case UpdateType.transitionToLoop or UpdateType.transitionToOneShot: FollowTransition(); break;
        }
    }

    private void EndWalkPause()
    {
        m_isWalkPaused = false;
        // With its length as its speed, one pass lasts a second: a clip of 2 seconds runs at 2.
        if (m_anim.Alive() && (m_anim["beached"] ?? m_anim["crawl"]) is { } walk) walk.Speed = walk.Length;
    }

    private void FollowTransition()
    {
        // Waits while the clip is on and short of its end, which is 0 when it runs backwards. A
        // missing clip lets the queued one start at once.
        if (ClipOf(m_startedAnim0) is { On: true } clip && (m_playingReverse ? clip.NormalisedTime > 0 : clip.NormalisedTime < 1))
        {
            return;
        }
        var next = m_updateType == UpdateType.transitionToLoop ? UpdateType.simpleLoop : UpdateType.simpleOneShot;
        StartAnim(m_queuedAnim, AnimID.none, false, BlendTime, 0, false);
        m_queuedAnim = AnimID.none;
        m_updateType = next;
    }

    private void CountLoops()
    {
        if (ClipOf(m_startedAnim0) is not { } clip) return;
        // There and back again is one loop.
        var passes = (int)(clip.Wrap == Wrap.PingPong ? clip.NormalisedTime / 2 : clip.NormalisedTime);
        // True just in the frame in which the whole number of passes changes. At 2.7 a plain loop
        // has made 2, one that goes there and back 1.
        m_loopedThisFrame = passes != m_loopCount;
        m_loopCount = passes;
    }

    private void FireEvents()
    {
        if (ClipOf(m_startedAnim0) is not { } clip || m_animEvents[(int)m_startedAnim0] is not { } events) return;
        // Backwards a clip begins at its very end.
        var isPast = m_playingReverse ? clip.Time > clip.Length : clip.Time >= clip.Length;
        // The time of a looping clip grows beyond its length, while events lie within it: 2.5
        // seconds into a clip of 2 is 0.5.
        var time = isPast ? clip.Time % clip.Length : clip.Time;
        var from = m_eventCheckTime;
        // Stored before the events are told, because a listener may start another clip, and the
        // event time set by that must stand.
        m_eventCheckTime = time;
        foreach (var e in events)
        {
            // One edge of the span counts and the other does not, so an event that falls on a
            // frame is told once: 0.2 fires between 0.1 and 0.2, and not again between 0.2 and
            // 0.3.
            if (m_playingReverse ? e.time >= time && e.time < from : e.time > from && e.time <= time)
            {
                Thing.Tell("OnAnimEvent", e);
            }
        }
    }
}
