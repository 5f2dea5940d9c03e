/// <summary>A cloud of ink, which poisons the shark each time it swims in, and lasts as long as its particles.</summary>
public sealed class InkController : Component
{
    [Stored] public float m_poisonRate = 5, m_poisonTime = 2.5f;
    [Stored] public Colour m_poisonTint = new(0.1f, 1, 0.1f);

    private ParticleView? m_particle;

    protected override void Wake() => m_particle = Get<ParticleView>();

    protected override void Frame() { if (!m_particle.Alive() || !m_particle.IsAlive) Thing.Remove(); }

    protected override void TriggerEntered(Collider other)
    {
        if (other.Thing.Tag == "Player") GameLogic.player?.OnPoisonTouch(m_poisonRate, m_poisonTime, m_poisonTint, Thing);
    }
}
