using Species = TypeAttributes.Species;

/// <summary>The cloud of the shark's own poison: it spreads, and every creature that it touches dies at once.</summary>
public sealed class ToxicCloudExplosion : Component
{
    private const float RadiusAtEnd = 0.01f;

    [Stored] public SphereCollider m_collider = null!;

    /// <summary>The share of its radius over the share of its time.</summary>
    [Stored] public Curve m_speedCurve = Curve.Straight((0, 0), (1, 1));

    [Stored] public float m_maxRadius, m_expanseMaxTime = 4;
    [Stored] public Species[] m_enemySpecies = [Species.bird, Species.fish, Species.shark, Species.sharkInvader, Species.human];

    private float m_expanseCurrentTime;

    protected override void FirstFrame() => Surroundings.Play(Sfx.sfx_toxar_toxicity, Thing.Position);

    protected override void Frame()
    {
        m_expanseCurrentTime += Clock.Delta;
        m_collider.Radius = m_maxRadius * m_speedCurve.At(Maths.Clamp01(m_expanseCurrentTime / m_expanseMaxTime));
        if (m_expanseCurrentTime < m_expanseMaxTime) return;
        m_collider.Radius = RadiusAtEnd;
        Thing.Remove();
        GameLogic.player?.Get<ToxicCloud>()?.CloudFinished();
    }

    protected override void TriggerEntered(Collider other)
    {
        if (other.Get<Edible>() is not { } edible || edible.TypeAttributes.OrNone()?.OwnsToSpecies(m_enemySpecies) != true) return;
        var kills = new KillAccumulator(other.Thing.Position, 0, false);
        edible.OnBitten(Surroundings.PlayersEater, Edible.KillStyle.instagibs, kills);
        kills.ProcessKills(true);
    }
}
