public partial class Edible
{
    public bool IsLaserStunned => m_laserStunned;
    public bool IsIgnited => m_ignited;
    protected bool DiedWhileIgnited => m_diedWhileIgnited;
    public bool IsFrozen => m_frozenStunned;
    public bool IsHitStunned => m_hitStunned;
    public bool IsVortexStunned => m_vortexStunned;

    /// <summary>
    /// Despite the name this compares the shark with m_minSharkType; the creature's own size is not
    /// measured.
    /// </summary>
    private bool IsSmallEnough => !IsTooSmall(m_minSharkType);
    private bool IsBlocked => m_isDying || IsForFiredTusksOnly;

    /// <summary>The question says whether a small shark may do it too.</summary>
    public bool CanBeLaserStunned(bool hasToBeBigger) => m_allowLaserStun && !m_laserStunned && !m_vortexStunned
        && (hasToBeBigger || IsSmallEnough) && !IsBlocked && !m_hitStunned && (!m_ai.Alive() || m_ai.CanBeLaserStunned());

    /// <summary>
    /// Prey that was ignored from the start has not begun yet, so it is ruled out here.
    /// </summary>
    public bool CanBeMindControlled() => m_initialized && CanBeLaserStunned(false);
    /// <summary>
    /// Needs a living AI, whereas CanBeLaserStunned also accepts a creature without one.
    /// </summary>
    public bool CanBeLandingStunned() => CanBeLaserStunned(false) && m_ai.Alive() && m_ai.CanBeLandingStunned();
    public bool CanBeStunnedByHit() => m_ai.Alive() && m_ai.CanBeLaserStunned();
    /// <summary>
    /// Neither the shark's size nor the AI is asked, unlike for the other stuns.
    /// </summary>
    public bool CanBeMedusaStunned() => m_allowMedusaStunned && !m_medusaStunned && !m_vortexStunned && !m_isDying;

    /// <summary>
    /// The pyro shark may be frozen by a shark of any size, because OnFreeze kills it instead of
    /// holding it.
    /// </summary>
    public bool CanBeFrozen() => m_allowFreeze && !m_frozenStunned && !m_vortexStunned && !m_ignited
        && (IsSmallEnough || m_typeID == TypeAttributes.TypeID.enemySharkPyro) && !IsBlocked
            && (!m_ai.Alive() || m_ai.CanBeFrozen());

    public bool CanBeVortexStunned() =>
        m_allowVortexStun && !m_vortexStunned && IsSmallEnough && !IsBlocked && (!m_ai.Alive() || m_ai.CanBeVortexStunned());

    public virtual bool CanBeLured()
    {
        if (m_isDying || CauseOfDeath == DeathCause.Skewered || IsForFiredTusksOnly) return false;
        var attributes = TypeAttributes;
        if (!attributes.Alive() || !attributes.OwnsToSpecies(largeEnemiesList)) return false;
        // Clearing m_useMinSharkType lifts the size limit, as FirstFrame does for the robot
        // shark's food.
        return (IsSmallEnough || !m_useMinSharkType) && (!m_ai.Alive() || m_ai.CanBeLured());
    }
}
