/// <summary>Crabs walk sideways: which leg clip they need depends on the side, and on whether they hang from a ceiling.</summary>
public class CrabAnimControl : AnimControl
{
    private const float RateWhenStunned = 3;

    /// <summary>The walk is played no faster than this, which it reaches at that speed.</summary>
    [Stored] public float m_walkAnimMaxRate = 3, m_walkAnimMaxRateSpeed = 5;

    [Stored] public float m_attackAnimRateScale = 1;
    private AI? m_ai;
    private bool m_isGiant;

    protected override void FirstFrame()
    {
        m_ai = Get<AI>();
        m_isGiant = m_ai is AIGiantCrab;
        base.FirstFrame();
    }

    /// <summary>A crab that is not culled moves its legs out of view too.</summary>
    public void SetCulling(bool on) { if (m_anim.Alive()) m_anim.PosesUnseen = !on; }

    public void PlayWalkLeft() => PlaySwim(0);
    public void PlayWalkRight() => PlaySimpleLoop(State.swim, AnimID.custom0);

    public void UpdateWalkAnim(float vx)
    {
        if (m_isGiant && MathF.Abs(vx) < 0.01f) vx = 0;
        else if (Thing.Up.Y > 0 == vx >= 0) PlayWalkRight();
        else PlayWalkLeft();
        var rate = MathF.Abs(vx) * m_walkAnimMaxRate / (m_walkAnimMaxRateSpeed * Thing.LocalScale.X);
        SetLocalRateScale(m_ai is { state: AI.State.laserStunned } ? RateWhenStunned : Math.Clamp(rate, 0, m_walkAnimMaxRate));
    }

    /// <summary>Goes down from whatever blow it has just struck.</summary>
    public void PlayVulnerable()
    {
        var way = m_startedAnim0 switch
        {
            AnimID.attack => AnimID.custom6,
            AnimID.custom1 => AnimID.custom4,
            AnimID.custom2 => AnimID.custom5,
            _ => AnimID.custom3,
        };
        PlayTransitionToLoop(State.idle, way, AnimID.idle, false);
    }

    public void PlayAttackRightFast() => PlayBlow(AnimID.custom1);
    public void PlayAttackLeftSlow() => PlayBlow(AnimID.custom2);

    private void PlayBlow(AnimID clip)
    {
        PlaySimpleOneShot(State.attack, clip);
        SetLocalRateScale(m_attackAnimRateScale);
    }

    public void PlayAttackOneTwo()
    {
        PlayAttack();
        SetLocalRateScale(m_attackAnimRateScale);
    }

    /// <summary>Dead already.</summary>
    public void PlayDieLastFrame()
    {
        m_state = State.die;
        m_updateType = UpdateType.simpleOneShot;
        StartAnim(AnimID.die, AnimID.none, true, BlendTime, 0, false);
        SnapToLastFrame();
    }
}
