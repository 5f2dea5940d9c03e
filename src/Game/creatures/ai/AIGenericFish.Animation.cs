public partial class AIGenericFish
{
    /// <summary>Follows each clip up with what comes after it.</summary>
    protected virtual void UpdateAnimation()
    {
        // Put back to full speed each frame; Shake lowers it again further down, so the slowing
        // ends by itself with the clip.
        if (m_movementControl.Alive()) m_movementControl.movementSpeedScaleModifier = 1;
        if (!m_animControl.Alive()) return;
        switch (m_animControl.state)
        {
            case AnimControl.State.swim: CheckStartTurnAnim(); break;
            case AnimControl.State.attack when m_animControl.isFinished: EndAttack(); break;
            case AnimControl.State.hitReact when m_animControl.isFinished: m_animControl.PlaySwim(0); break;
            case AnimControl.State.shake: Shake(); break;
            case AnimControl.State.turn when m_animControl.isFinished: EndTurn(); break;
            // Reached only while the turn still runs, since a finished one is taken by the case
            // above.
            case AnimControl.State.turn when m_movementControl is { turnsBack: true }: m_animControl.BreakOffTurn(); break;
        }
    }

    protected void CheckStartTurnAnim()
    {
        // ClipNow is swim only if m_animControl is alive, which is why it can be used unchecked
        // below.
        if (m_movementControl is { requestStartTurn: true } mover && ClipNow == AnimControl.State.swim)
        {
            m_animControl!.PlayTurn(mover.requestTurnType);
            mover.LeaveTurnToClip();
        }
    }

    private void EndAttack()
    {
        m_animControl!.PlaySwim(0);
        // A fish that was stunned or frightened in mid-bite does no harm. Otherwise the bite lands
        // here, unless clip events have already dealt it through OnAnimEvent, and the chase ends
        // with it.
        if (m_state != State.chase) return;
        if (!m_damageOnAnimEvents) CheckInflictAttackDamage();
        // The bite may have killed the shark, and then it leaves.
        if (m_state == State.chase) SetStateWander();
    }

    private void Shake()
    {
        if (m_movementControl.Alive()) m_movementControl.movementSpeedScaleModifier = m_eatingSpeedModifier;
        if (m_eater is not { isShaking: true }) m_animControl!.PlaySwim(0);
    }

    private void EndTurn()
    {
        // The mover corrects the clip's final rotation before swimming resumes.
        var turn = m_animControl!.EndTurn();
        if (m_movementControl.Alive()) m_movementControl.FixRotAtEndOfTurnAnim(ref turn);
        m_animControl.PlaySwim(0);
    }
}
