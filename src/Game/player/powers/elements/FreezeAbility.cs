/*
 * Chooses one set of particles by the strength of the device, leaves the firing and shortening of
 * the jet to its base class, and freezes what enters the trigger box.
 */
namespace ZELK;

/// <summary>A jet that turns prey into blocks of ice; that of an enemy ices the shark as well.</summary>
public sealed class FreezeAbility : DinamicColliderAbility
{
    [Stored] public ParticleView[] m_freezeFXHighQuality = [], m_freezeFXLowQuality = [];
    [Stored] public float m_edibleFreezeTime = 10;
    [Stored] public float m_playerDamageRate = 8, m_playerDamageTime = 2.5f;
    [Stored] public Colour m_playerDamageTint = new(0, 0, 1);

    protected override void Wake()
    {
        var (used, unused) = App.LowOrMediumDevice ? (m_freezeFXLowQuality, m_freezeFXHighQuality) : (m_freezeFXHighQuality, m_freezeFXLowQuality);
        // The objects of the other set are removed for good, so the two lists must not share one.
        foreach (var effect in unused) effect.Thing.Remove();
        m_inUseFx = new JetEffects(used);
        base.Wake();
    }

    public override bool SetAbility(bool turnOn) => Fire(turnOn && CanBeUsed);

    protected override void Frame()
    {
        // Fire ignores a repeated stop, so this may run in every frame of a pause.
        if (App.paused || !CanBeUsed) SetAbility(false);
        if (IsFiring) BoundariesCollisionCheck();
    }

    protected override void TriggerEntered(Collider other)
    {
        var victim = Util.GetRootPrefab(other.Thing);
        // Prey is frozen whoever carries the jet; the check for m_attacksPlayer below concerns
        // only the harm to the shark.
        if (victim.Get<Edible>() is { } edible && edible.CanBeFrozen()) edible.OnFreeze(m_edibleFreezeTime);
        if (!m_attacksPlayer) return;
        victim.Get<Player>()?.OnIceTouch(m_playerDamageRate, m_playerDamageTime, m_playerDamageTint, null, true, "EnemySharkIce");
    }
}
