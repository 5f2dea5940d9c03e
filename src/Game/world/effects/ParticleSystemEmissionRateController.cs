/// <summary>The faster a body moves, the more comes out of the effect on this object.</summary>
public sealed class ParticleSystemEmissionRateController : Component
{
    [Stored] public float emissionPerMeterPerSecond = 1;
    [Stored] public Body? emissionRigidbody;

    private ParticleView? m_cachedParticleSystem;

    protected override void FirstFrame() => m_cachedParticleSystem = Get<ParticleView>();

    protected override void Frame()
    {
        if (!emissionRigidbody.Alive() || !m_cachedParticleSystem.Alive()) return;
        m_cachedParticleSystem.Rate = emissionRigidbody.Velocity.Length() * emissionPerMeterPerSecond;
    }
}
