/// <summary>When two that have this collide, the smaller is hurt by the difference of their sizes. Its listeners say what that does.</summary>
public sealed class DealDamageOnCollision : Component
{
    [Stored] public int m_size;

    /// <summary>Unless 0, it deals this whatever the sizes are.</summary>
    [Stored] public int m_overrideDamageDealtToOthers;

    [Stored] public bool m_noDamageFromPlayer;

    /// <summary>A shark on land wears it down, however small: it may stand in the only way back to the water.</summary>
    [Stored] public bool m_yieldsToStranded;
    [Stored] public SharkType m_minSharkICanTakeDamage;
    [Stored] public float m_takeDamageCooldownDuration = 1;

    private double m_takeDamageCooldownTime;

    /// <summary>It was hurt: by how much, and by whom.</summary>
    public event Action<int, Thing>? DealtDamage;

    public int Size => m_size;
    public bool NoDamageFromPlayer => m_noDamageFromPlayer;
    public int OverrideDamageDealtToOthers => m_overrideDamageDealtToOthers;

    protected override void ContactBegan(Contact contact)
    {
        if (Clock.Now <= m_takeDamageCooldownTime) return;
        var other = contact.Other.Get<DealDamageOnCollision>() ?? Util.GetRootPrefab(contact.Other).GetBelow<DealDamageOnCollision>();
        if (!other.Alive()) return;
        var shark = other.Thing.Tag == "Player" ? GameLogic.player : null;
        if (shark.Alive())
        {
            shark.OnAttackDamage(0, null, ZELK.Player.DamageBlood.none, true);
            if (shark.SharkType < m_minSharkICanTakeDamage) return;
        }
        if (m_noDamageFromPlayer && other.Thing.Tag is "Player" or "BabyShark") return;
        var damage = other.m_overrideDamageDealtToOthers != 0 ? other.m_overrideDamageDealtToOthers : other.m_size - m_size;
        if (m_yieldsToStranded && shark.Alive() && shark.isBeached) damage = Math.Max(damage, 1);
        Take(damage, other.Thing);
    }

    /// <summary>Who is stranded before it leans on it, and does not come back for another blow.</summary>
    protected override void ContactStays(Contact contact)
    {
        if (m_yieldsToStranded && GameLogic.player is { isBeached: true }) ContactBegan(contact);
    }

    private void Take(int damage, Thing from)
    {
        if (damage < 0) return;
        m_takeDamageCooldownTime = Clock.Now + m_takeDamageCooldownDuration;
        if (DealtDamage == null) return;
        DealtDamage(Math.Max(damage, 1), from);
        from.Get<ZELK.Player>()?.OnAttackOther();
    }
}
