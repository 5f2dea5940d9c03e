/// <summary>
/// A machine or building that collisions wear down: each point of damage lights one more fire, and the next is its end.
/// </summary>
public class AICollisionBasedEntity : AIKillStrings
{
    [Stored] public Collider m_mainCollider = null!;
    [Stored] public Edible m_edible = null!;
    [Stored] public List<ParticleView> m_damageParticles = [];
    [Stored, Optional("it leaves no wreck")] public Thing? m_exploderPrefab;

    protected Thing m_bossCamTransform = null!;
    protected Body? m_cachedRigidbody, m_playerRigidbody;
    /// <summary>
    /// Index of the next unlit fire, and so also the damage taken; once it equals the count, the
    /// next point destroys.
    /// </summary>
    private int m_nextDamageParticles;

    public bool isDestroyed { get; private set; }

    protected override void FirstFrame()
    {
        (m_cachedRigidbody, m_playerRigidbody) = (Get<Body>(), GameLogic.player?.Get<Body>());
        // Without a child of that name, the machine itself serves as the target.
        m_bossCamTransform = Thing.Child("BossCamTarget") ?? Thing;
        if (Get<DealDamageOnCollision>() is { } hull) hull.DealtDamage += HandleDealDamage;
    }

    public void HandleDealDamage(int damage, Thing other)
    {
        // Spends the damage point by point. With three fires and a first hit of 5, three points
        // light them, the fourth calls Destroy, and the fifth is dropped because isDestroyed ends
        // the loop.
        for (; damage > 0 && !isDestroyed; damage--)
        {
            if (m_nextDamageParticles < m_damageParticles.Count) m_damageParticles[m_nextDamageParticles++].PlayAll();
            else Destroy(other.Get<Eater>());
        }
    }

    public virtual void Destroy(Eater? eater)
    {
        if (isDestroyed) return;
        // Set before the bite, so that a call coming back in from OnBitten or ProcessKills returns
        // at once and nobody is paid twice.
        isDestroyed = true;
        LeaveWreck();
        var kills = new KillAccumulator(Thing.Position, 0, false);
        m_edible.OnBitten(eater, Edible.KillStyle.instagibs, kills);
        kills.ProcessKills(true);
        if (Get<DealDamageOnCollision>() is { } hull) hull.DealtDamage -= HandleDealDamage;
    }

    /// <summary>Its smoke hangs in the air for a while.</summary>
    private void LeaveWreck()
    {
        // Without a prefab or a body the fires are not detached either.
        if (!m_exploderPrefab.Alive() || !Thing.Has<Body>()) return;
        foreach (var fire in m_damageParticles)
        {
            // Detached first, so that the smoke outlives the machine; each fire is removed after
            // its longest particle life, or with no delay if it has no preset.
            fire.Thing.Parent = null;
            fire.StopAll();
            fire.Thing.Remove(fire.Preset?.Life.High ?? 0);
        }
        Templates.Make(m_exploderPrefab, Thing.Position, Thing.Rotation).LocalScale = Thing.LocalScale;
    }
}
