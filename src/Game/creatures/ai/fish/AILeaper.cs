/// <summary>A swimmer that flees upwards, in a trail of bubbles, and out of the water.</summary>
public abstract class AILeaper : AIGenericFish
{
    private const float HeightOfLeap = 4;

    [Stored, Optional("it leaves no bubbles")] public ParticleView? m_bubbleEmitter;

    private ParticleView? m_emitter;

    protected override void FirstFrame()
    {
        base.FirstFrame();
        // On a weaker device m_emitter stays null, and Frame then never turns the bubbles on. The
        // line below goes by the stored field, so they are switched off there too.
        if (!App.LowOrMediumDevice) m_emitter = m_bubbleEmitter;
        if (m_bubbleEmitter.Alive()) m_bubbleEmitter.Emits = false;
        Get<Edible>()?.SetModelRenderersEarly();
    }

    protected override void Frame()
    {
        base.Frame();
        if (m_emitter.Alive()) m_emitter.Emits = m_state == State.evade;
    }

    protected override void UpdateEvade()
    {
        if (!m_targetObject.Alive()) { SetStateWander(); return; }
        var own = Thing.Position;
        // Unless it is chased itself, it makes for its shoal. Otherwise it takes the point
        // opposite the target: at X 3 with the target at X 5 it heads for X 1. The height is
        // replaced by HeightOfLeap either way.
        var away = m_shoalObject.Alive() && !m_beingChased ? m_shoalObject.shoalPos : own - (m_targetObject.Position - own);
        if (m_movementControl.Alive()) m_movementControl.MoveTowardsPoint(away.WithY(HeightOfLeap), false, false);
        // The aim lies at height 4, so it is still on its way up when it passes 0 and the flight
        // ends.
        if (m_stateTime > m_evadeTimeout || own.Y > 0) SetStateWander();
    }
}
