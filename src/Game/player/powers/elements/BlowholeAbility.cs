/*
 * Adds to the common jet a demand on breath, separate effects for air and water, and a stun for
 * prey that enters the box. Frame shortens the jet at obstacles and, when EndBlow crosses y = 0,
 * changes m_outOfWater and m_inUseFx together.
 */
namespace ZELK;

/// <summary>A jet that knocks prey out. It starts only on a nearly full breath, and looks otherwise in the air than under water.</summary>
public sealed class BlowholeAbility : DinamicColliderAbility
{
    private const float NeededBoost = 0.9f;

    [Stored] public ParticleView[] m_blowFXOutWater = [], m_blowFXInWater = [];
    [Stored] public float m_edibleStunTime = 10;
    [Stored, Optional("then no stars circle the stunned")] public Thing? m_effectPrefab;
    private Thing m_endBlow = null!;
    private bool m_outOfWater;

    private JetEffects inAir = null!, inWater = null!;

    protected override void Wake()
    {
        m_endBlow = Thing.FindBelow("EndBlow")!;
        inAir = new JetEffects(m_blowFXOutWater);
        m_inUseFx = inWater = new JetEffects(m_blowFXInWater);
        base.Wake();
    }

    /// <summary>
    /// The share of 0.9 is asked only at the start: with a maximum of 100 it takes 90 to begin, but
    /// a jet already firing may go on with less.
    /// </summary>
    public override bool SetAbility(bool turnOn) =>
        Fire(turnOn && (IsFiring || GameLogic.player is { } shark && shark.boostPower >= NeededBoost * shark.boostPowerMax));

    protected override void Frame()
    {
        if (App.paused) SetAbility(false);
        if (IsFiring) BoundariesCollisionCheck();
        if (m_endBlow.Position.Y > 0 == m_outOfWater) return;
        m_outOfWater = !m_outOfWater;
        // The old set is stopped before the reference moves on. The new one has missed earlier
        // changes of length, so it gets the present one before it may emit.
        m_inUseFx.Emit(false);
        m_inUseFx = m_outOfWater ? inAir : inWater;
        m_inUseFx.Reach(ShortestLife, m_targetSizeNormalized);
        m_inUseFx.Emit(IsFiring);
    }

    protected override void TriggerEntered(Collider other)
    {
        if (Util.GetRootPrefab(other.Thing).Get<Edible>() is not { } edible || !edible.CanBeLaserStunned(false)) return;
        edible.OnStunHitStars(m_edibleStunTime);
        Powers.ShowStars(m_effectPrefab, edible, m_edibleStunTime);
    }
}
