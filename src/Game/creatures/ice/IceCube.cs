/// <summary>A block of ice round something frozen. It cracks when that thaws, or by itself after a while.</summary>
public sealed class IceCube : Component
{
    private const float FrostAfter = 0.25f, LongestLife = 15;

    [Stored] public Thing? m_freezeEffect, m_iceCubeExplosion;
    private float m_iceTimeOut, m_timeAlive;

    protected override void Frame()
    {
        // The timer stops growing once it has passed the limit, which makes the frost appear here
        // only once.
        if (m_iceTimeOut < FrostAfter)
        {
            m_iceTimeOut += Clock.Delta;
            if (m_iceTimeOut >= FrostAfter) DoParticles();
        }
        m_timeAlive += Clock.Delta;
        if (m_timeAlive > LongestLife) Crack();
    }

    public void Crack()
    {
        // Taken before the block is removed, because the explosion is made at this place
        // afterwards.
        var at = Thing.Position;
        DoParticles();
        Surroundings.Play(Sfx.sfx_IceCubeCracking, at);
        Thing.Remove();
        if (m_iceCubeExplosion.Alive()) Templates.Make(m_iceCubeExplosion, at, Quaternion.Identity);
    }

    public void DoParticles()
    {
        // Skipped on weaker devices; the sound and the explosion of Crack do not depend on it.
        if (m_freezeEffect.Alive() && !App.LowOrMediumDevice) Templates.Make(m_freezeEffect, Thing.Position, Quaternion.Identity);
    }
}
