public sealed partial class Tween
{
    public void Play(OnFinishDelegate? callback = null) => PlayRut(-1, false, callback);
    public void Play(float time, OnFinishDelegate? callback = null) => PlayRut(time, false, callback);
    public void PlayInverse(OnFinishDelegate? callback = null) => PlayRut(-1, true, callback);
    public void PlayInverse(float time, OnFinishDelegate? callback = null) => PlayRut(time, true, callback);

    public void PlayDelayed(float delay, OnFinishDelegate? callback = null)
    {
        // PlayRut never touches m_currentInterval, so the delay set here survives the call.
        // PlayRut still writes the first value at once, so the target takes its starting look
        // before the wait, not after it.
        m_currentInterval = delay;
        PlayRut(-1, false, callback);
    }

    /// <summary>Starts a pass at its first value. A negative time keeps the duration.</summary>
    public void PlayRut(float time, bool playReverse, OnFinishDelegate? callback)
    {
        // Adds to the waiting callbacks instead of replacing them, so those of a pass cut short by
        // a new play are still called at the end of the new one.
        if (callback != null) OnFinish += callback;
        m_playInverse = playReverse;
        // Zero passes this test and becomes the duration. The new value is kept for later plays
        // that give no time.
        if (time >= 0) m_tweenDuration = time;
        m_target = m_target.OrNone() ?? Thing;
        m_rectTransform = m_rectTransform.OrNone() ?? m_target.Get<Area>();
        // A colour tween without a graphic leaves here, so hasPlayed, m_tweenTime and On stay as
        // they were.
        if (m_tweentype != TweenType.Color) Write(m_playInverse ? m_to : m_from);
        else if (!TakeGraphic()) return;
        // Must be true before On is set: a Wake that finds it false puts m_target back to its own
        // object and turns the tween off or plays it anew.
        hasPlayed = true;
        m_tweenTime = 0;
        On = true;
    }

    /// <summary>From where the target is to a value.</summary>
    public void Begin(Vector3 to, float duration, TweenType type, TweenEffect effect)
    {
        var target = m_target.OrNone() ?? Thing;
        // Has to come before the switch, which reads the offset of this area.
        if (type == TweenType.AnchoredPostion) m_rectTransform = target.Get<Area>();
        // Colour and Rotation have no case of their own and start from the m_from left by the last
        // use.
        var from = type switch
        {
            TweenType.LocalPosition => target.LocalPosition,
            TweenType.AnchoredPostion => m_rectTransform!.Offset.XY0(),
            TweenType.Scale => target.LocalScale,
            TweenType.Position => target.Position,
            _ => m_from,
        };
        Begin(from, to, duration, type, effect);
    }

    public void Begin(Vector3 from, Vector3 to, float duration, TweenType type, TweenEffect effect)
    {
        m_from = from;
        m_to = to;
        m_tweenDuration = duration;
        m_tweentype = type;
        m_tweenEffect = effect;
        if (type == TweenType.AnchoredPostion) m_rectTransform = Get<Area>();
        PlayRut(-1, false, null);
    }

    /// <summary>
    /// Reuses the Tween already on the target, so a second call takes over a running pass instead
    /// of adding a rival.
    /// </summary>
    public static Tween Begin(Thing target, Vector3 from, Vector3 to, float duration, TweenType type, TweenEffect effect)
    {
        var tween = Of(target);
        tween.Begin(from, to, duration, type, effect);
        return tween;
    }

    public static Tween Begin(Thing target, Vector3 to, float duration, TweenType type, TweenEffect effect)
    {
        var tween = Of(target);
        tween.Begin(to, duration, type, effect);
        return tween;
    }

    /// <summary>
    /// Bypasses the Vector3 overloads because colours have fields of their own. The effect is not
    /// set: a reused Tween keeps its last one.
    /// </summary>
    public static Tween Begin(Thing target, Colour from, Colour to, float duration)
    {
        var tween = Of(target);
        tween.m_colorFrom = from;
        tween.m_colorTo = to;
        tween.m_tweenDuration = duration;
        tween.m_tweentype = TweenType.Color;
        tween.PlayRut(-1, false, null);
        return tween;
    }

    private static Tween Of(Thing target)
    {
        var tween = target.GetOrAdd<Tween>();
        tween.m_target = target;
        return tween;
    }

    /// <summary>
    /// Looks the graphic up afresh for each play, since m_target may have changed. PlayRut has
    /// filled m_target by then.
    /// </summary>
    private bool TakeGraphic()
    {
        m_targetGraphic = m_target!.Get<Graphic>();
        if (m_targetGraphic.Alive())
        {
            m_targetGraphic.Colour = m_playInverse ? m_colorTo : m_colorFrom;
            return true;
        }
        ZELK.ZELKLogger.LogError(m_target!.Name + " Target for tween " + m_tweentype + " hasn't a graphic component");
        return false;
    }
}
