/// <summary>Draws the creatures around it to one point, or stuns them. It works for a while, and rests for a while.</summary>
public sealed class Lure : Component
{
    /// <summary>
    /// Rest takes a time of 0 as not resting and returns. With m_lureActivateTime at 0 the lure
    /// would never wake again, so Tire sets at least ShortestRest.
    /// </summary>
    private const float SecondsOfStun = 5, UntilReleased = 1000, ShortestRest = 0.0001f;

    [Stored, Varies("it works for a while and rests for a while")] public ParticleView? m_lureParticle;
    [Stored, Optional("held creatures are not marked")] public Thing? m_effectPrefab;

    /// <summary>The point it draws to, and one on the edge of its reach.</summary>
    [Stored] public Thing m_radarCenter = null!, m_radarRange = null!;

    /// <summary>Seconds of rest, and of work.</summary>
    [Stored] public float m_lureActivateTime, m_lureLifeTime = 10;

    /// <summary>With none it holds all.</summary>
    [Stored] public TypeAttributes.Species[] m_speciToLure = [];
    [Stored] public bool m_activableByPlayer, m_stun, m_checkEnemyAttacker, m_ignoreSharkSize;

    private readonly List<Edible> m_luredEdibles = [];
    private readonly Dictionary<Edible, Thing> m_lureEffects = [];
    private readonly List<Collider> inReach = [];
    private float m_lureTimeToActivate, m_lureCurrentLifeTime, m_radarRadius;
    private bool m_IsActivatedByPlayer;

    protected override void FirstFrame()
    {
        // Measured once: the field follows the centre as it moves, but its size stays.
        m_radarRadius = Vector3.Distance(m_radarRange.Position, m_radarCenter.Position);
        // Below 0 Frame stops before the search. A lure for the player skips Rest and Tire, so it
        // stays at -1 and only ActivateLure opens the way.
        m_lureCurrentLifeTime = m_activableByPlayer ? -1 : m_lureLifeTime;
    }

    public void ActivateLure(bool value)
    {
        m_IsActivatedByPlayer = value;
        ActivateParticle(value);
    }

    public void ActivateParticle(bool value)
    {
        if (!m_lureParticle.Alive()) return;
        if (value) m_lureParticle.PlayAll(); else m_lureParticle.StopAll();
    }

    protected override void Frame()
    {
        // Comes before the test for a dead player, so that creatures are let go even then.
        ReleaseStrays();
        if (GameLogic.player is not { isDead: false }) return;
        if (!m_activableByPlayer) Rest();
        if (m_lureCurrentLifeTime < 0 && !m_IsActivatedByPlayer) return;
        if (!m_activableByPlayer) Tire();
        Physics.Overlap(m_radarCenter.Position, m_radarRadius, inReach, GameLogic.layerBitsEdible);
        foreach (var collider in inReach)
        {
            // Several colliders may belong to one creature. Hold lists it at the first, and Wants
            // refuses it at the next.
            if (collider.Thing.GetAbove<Edible>() is { } edible && Wants(edible)) Hold(edible);
        }
    }

    private void Rest()
    {
        if (m_lureTimeToActivate <= 0 || !Util.SubClamp(ref m_lureTimeToActivate, Clock.Delta, 0)) return;
        m_lureCurrentLifeTime = m_lureLifeTime;
        ActivateParticle(true);
    }

    private void Tire()
    {
        m_lureCurrentLifeTime -= Clock.Delta;
        if (m_lureCurrentLifeTime > 0) return;
        // With 10 seconds of life and 3 of rest it draws for 10, pauses for 3, and Rest then fills
        // the 10 again.
        m_lureTimeToActivate = MathF.Max(m_lureActivateTime, ShortestRest);
        ActivateParticle(false);
    }

    private void ReleaseStrays()
    {
        // Runs backwards, because RemoveAt moves up the entries behind it.
        for (var i = m_luredEdibles.Count - 1; i >= 0; i--)
        {
            var edible = m_luredEdibles[i];
            // A creature that is gone cannot be told of its release, but its marker and its entry
            // must still go.
            if (edible.Alive())
            {
                if (IsHeld(edible)) continue;
                edible.OnLured(null, false);
            }
            if (m_lureEffects.Remove(edible, out var marker) && marker.Alive()) marker.RemoveNow();
            m_luredEdibles.RemoveAt(i);
        }
    }

    /// <summary>
    /// A stunned creature counts as held even beyond the reach. One that wakes within it stays
    /// listed too, and so is not stunned again before it has left.
    /// </summary>
    private bool IsHeld(Edible edible) => m_stun && edible.IsHitStunned
        || Vector3.DistanceSquared(edible.position, m_radarCenter.Position) <= m_radarRadius * m_radarRadius;

    private bool Wants(Edible edible)
    {
        if (m_luredEdibles.Contains(edible) || !IsOfListedSpecies(edible)) return false;
        // A creature without a mind of this kind passes the test.
        if (m_checkEnemyAttacker && edible.AIGenericFish.OrNone() is { } mind && mind.IsEnemyAttacker()) return false;
        return m_stun ? edible.CanBeLaserStunned(m_ignoreSharkSize) : edible.CanBeLured() && edible.CanBeBitten();
    }

    private bool IsOfListedSpecies(Edible edible)
    {
        foreach (var species in m_speciToLure) if (edible.TypeAttributes.OrNone() is { } kind && kind.OwnsToSpecie(species)) return true;
        // Reached when nothing matched, which is a yes only if no species was listed. A creature
        // without TypeAttributes fits no listed species.
        return m_speciToLure.Length == 0;
    }

    private void Hold(Edible edible)
    {
        if (m_stun) edible.OnStunHitStars(SecondsOfStun); else edible.OnLured(m_radarCenter, true);
        m_luredEdibles.Add(edible);
        if (!m_effectPrefab.Alive()) return;
        var marker = m_lureEffects[edible] = Templates.Make(m_effectPrefab, edible.position);
        // A stun marker gets the 5 seconds of the stun. That of a lured creature gets 1000, and as
        // a rule ReleaseStrays takes it away sooner.
        if (marker.Get<StunStars>() is { } stars) stars.Init(m_stun ? SecondsOfStun : UntilReleased, edible.Thing);
    }

    protected override void Removed()
    {
        m_luredEdibles.Clear();
        m_lureEffects.Clear();
    }
}
