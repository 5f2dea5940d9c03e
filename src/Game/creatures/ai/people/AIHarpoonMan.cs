/// <summary>Mans the gun of a harpoon boat, which rests while he is stunned and for good when he is dead.</summary>
public class AIHarpoonMan : AIPerson
{
    /// <summary>
    /// Found once from the root of the hierarchy in the first frame. Without such a boat the calls
    /// to it are skipped and the man still changes his own state.
    /// </summary>
    private AIHarpoonBoat? m_parentBoat;

    /// <summary>
    /// Laser, hit and medusa stuns are not in the list, so he can be caught again during one of
    /// them.
    /// </summary>
    public bool CanInteractWithAny => m_state is not (State.die or State.stunned or State.frozen or State.vortexStunned);

    protected override void FirstFrame() => m_parentBoat = Thing.Root.Get<AIHarpoonBoat>();

    protected override void Frame()
    {
        if (m_state == State.vortexStunned) PullIntoVortex(m_stateTime);
        m_stateTime += Clock.Delta;
        // Only these four states run out with time. Fire, vortex and death are left alone, so the
        // gun gets no call to resume from here.
        if (m_state is not (State.laserStunned or State.hitStunned or State.frozen or State.medusaStunned)
            || m_stateTime < m_stunTime) return;
        // Read before Enter overwrites the state, as the boat has a separate call for the end of a
        // freeze.
        var wasFrozen = m_state == State.frozen;
        Enter(State.idle);
        if (!m_parentBoat.Alive()) return;
        if (wasFrozen) m_parentBoat.OnBlokeFreezeTimeOut(); else m_parentBoat.OnBlokeLaserStunTimeOut();
    }

    public override bool CanBeLaserStunned() => CanInteractWithAny;
    public override bool CanBeFrozen() => CanInteractWithAny;
    public override bool CanBeVortexStunned() => CanInteractWithAny;
    public override bool CanBeLured() => false;

    /// <summary>
    /// Laser, hit and medusa look the same to the boat: one call at the start, and
    /// OnBlokeLaserStunTimeOut at the end.
    /// </summary>
    private void Stun(State state, float time)
    {
        Enter(state, time);
        if (m_parentBoat.Alive()) m_parentBoat.OnBlokeLaserStun();
    }

    public override void OnLaserStun(float stunTime) => Stun(State.laserStunned, stunTime);
    public override void OnStunByHit(float stunTime) => Stun(State.hitStunned, stunTime);
    public override void OnMedusaStun(float stunTime) => Stun(State.medusaStunned, m_medusaStunTime = stunTime);

    public override void OnFreeze(float freezeTime)
    {
        Enter(State.frozen, freezeTime);
        if (m_parentBoat.Alive()) m_parentBoat.OnBlokeFreeze();
    }

    public override void OnIgnite(float igniteTime, KillAccumulator? killAccumulator)
    {
        Enter(State.ignited);
        if (m_parentBoat.Alive()) m_parentBoat.OnBlokeIgnite();
    }

    public override void OnVortexStun()
    {
        Enter(State.vortexStunned);
        LeaveBoat();
        LeavePlaneOfPlay();
        // The reference was taken in FirstFrame, so the boat can still be told after he has left
        // it.
        if (m_parentBoat.Alive()) m_parentBoat.OnBlokeVortexStun();
    }

    public override void OnBitten(Eater? eater, KillAccumulator? killAccumulator)
    {
        // Frame does nothing in this state but count the time, so he does not come back to idle by
        // himself.
        Enter(State.die);
        if (m_parentBoat.Alive()) m_parentBoat.OnBlokeDied();
    }
}
