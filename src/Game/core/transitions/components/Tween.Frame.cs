public sealed partial class Tween
{
    protected override void Frame()
    {
        if (m_currentInterval > 0)
        {
            m_currentInterval -= Clock.Delta;
            return;
        }
        // With the time scale at 0 the pass runs on real time instead of standing still.
        m_tweenTime += Clock.Scale == 0 ? Clock.RealDelta : Clock.Delta;
        // Without a duration the end is shown at once, with no division by 0, and the pass ends in
        // this same frame.
        Show(m_tweenDuration > 0 ? Maths.Clamp01(m_tweenTime / m_tweenDuration) : 1);
        if (m_tweenTime >= m_tweenDuration) EndPass();
    }

    private void EndPass()
    {
        m_tweenTime = 0;
        On = m_loop;
        if (m_loop) m_currentInterval = m_tweenTimeInterval;
        // Taken first: a callback may start the next play with a callback of its own.
        var finished = OnFinish;
        // Cleared after one pass, so a looping tween calls it once and not after every pass.
        OnFinish = null;
        finished?.Invoke();
    }

    private void Show(float pass)
    {
        switch (m_tweentype)
        {
            case TweenType.Color:
                if (!m_targetGraphic.Alive()) return;
                m_targetGraphic.Colour = m_playInverse
                    ? Colour.Lerp(m_colorTo, m_colorFrom, pass) : Colour.Lerp(m_colorFrom, m_colorTo, pass);
                break;
            case TweenType.Rotation:
                if (m_target.Alive()) m_target.Rotation = Maths.FromAngles(ValueAt(pass));
                break;
            default:
                Write(ValueAt(pass));
                break;
        }
    }

    private Vector3 ValueAt(float pass)
    {
        // At pass 0.25, 0.5 and 0.75 PingPong gives 1, 0 and -1: it reaches the goal, returns and
        // swings as far to the other side. At 0.5 Accelerate gives about 0.29 and Decelerate about
        // 0.71.
        var a = m_tweenEffect switch
        {
            TweenEffect.Accelerate => 1 - MathF.Sin((1 - pass) * MathF.PI / 2),
            TweenEffect.Decelerate => MathF.Sin(pass * MathF.PI / 2),
            TweenEffect.PingPong => MathF.Sin(pass * MathF.Tau),
            _ => pass,
        };
        var value = m_playInverse ? m_to + (m_from - m_to) * a : m_from + (m_to - m_from) * a;
        if (m_tweenEffect != TweenEffect.ParabolaZ) return value;
        // From X 0, Z 0 to X 4, Z 2 the height is 2 + 0.5 * 4 = 4. The curve's value scales it,
        // and the result is added to Z on the straight path.
        var height = m_useFixedValueForCurve ? m_valueForCurve : MathF.Abs(m_to.Z - m_from.Z) + 0.5f * MathF.Abs(m_to.X - m_from.X);
        return value.WithZ(value.Z + height * m_curve.At(a));
    }

    private void Write(Vector3 value)
    {
        if (!m_target.Alive()) return;
        switch (m_tweentype)
        {
            case TweenType.LocalPosition: m_target.LocalPosition = value; break;
            case TweenType.AnchoredPostion: if (m_rectTransform.Alive()) m_rectTransform.Offset = value.XY(); break;
            case TweenType.Scale: m_target.LocalScale = value; break;
            case TweenType.Position: m_target.Position = value; break;
        }
    }
}
