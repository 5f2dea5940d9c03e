/*
 * Watches the shark's height from frame to frame and arms a stun once it has been under water and
 * then risen high enough. The armed stun is spent by Land, which Frame calls when the shark falls
 * back through the surface at height 0, and ContactBegan when it strikes land first. Land disarms
 * before it stuns, so one jump gives one landing.
 */
namespace ZELK;

/// <summary>After a high jump the landing knocks out everybody around.</summary>
public sealed class LandingStunAbility : Component
{
    [Stored, Optional("then no stars circle the stunned")] public Thing? m_effectPrefab;

    /// <summary>Both lengths are those of a shark of size 1.</summary>
    [Stored] public float m_stunRadius = 8, m_minHeightToArrive = 20;
    [Stored] public float m_stunTime = 2;
    [Stored] public Sfx m_landingWaterSfx = Sfx.sfx_whale_landing, m_earthImpactSfx = Sfx.sfx_explosion;
    private bool m_minHeightReached, m_sharkWasUnderwoter;
    private float m_lastHeight;
    private SoundSource? m_audioSource;

    private readonly List<Collider> around = [];

    protected override void FirstFrame()
    {
        // The last source on the root, whatever their number; with none, the landing is silent.
        m_audioSource = Thing.GetAll<SoundSource>() is [.., var last] ? last : null;
        // Scaled once, by the size at the first frame: 20 becomes 30 for a shark of size 1.5.
        m_minHeightToArrive *= Thing.LocalScale.X;
        m_stunRadius *= Thing.LocalScale.X;
    }

    protected override void Frame()
    {
        var here = Thing.Position;
        m_sharkWasUnderwoter |= here.Y < 0;
        // Both flags hold until Land clears them, so the peak need not be the moment of landing. A
        // shark that starts in the air is not armed before it has been under water.
        m_minHeightReached |= m_sharkWasUnderwoter && here.Y >= m_minHeightToArrive;
        // True just in the frame of crossing: from 0.4 to -0.3 it lands, from -0.3 to -1 it does
        // not.
        if (m_minHeightReached && m_lastHeight >= 0 && here.Y < 0)
        {
            Land(m_landingWaterSfx);
            ParticleManager.EmitBatchedParticle(ParticleManager.ID.splashLandingStun, here - Vector3.UnitZ);
        }
        m_lastHeight = here.Y;
    }

    protected override void ContactBegan(Contact contact)
    {
        if (!m_minHeightReached || !contact.Other.Name.Contains(GameLayers.LandName)) return;
        Land(m_earthImpactSfx);
        GameLogic.gameCamera?.ApplyCameraShake(1);
    }

    private void Land(Sfx sound)
    {
        m_minHeightReached = m_sharkWasUnderwoter = false;
        var stunned = 0;
        Physics.Overlap(Thing.Position, m_stunRadius, around, GameLogic.layerBitsEdible);
        foreach (var collider in around)
        {
            // The collider may sit on a child, so the creature is looked for upwards.
            if (collider.Thing.GetAbove<Edible>() is not { } edible || !edible.CanBeLandingStunned()) continue;
            edible.OnStunHitStars(m_stunTime);
            Powers.ShowStars(m_effectPrefab, edible, m_stunTime);
            stunned++;
        }
        // Fired for every landing, even with a count of 0.
        MissionSystem.MissionEventManager.Instance.FireStunEvent(stunned);
        if (sound != Sfx.sfx_Illegal && m_audioSource.Alive()) App.soundPlayer.PlaySoundEffectFromSource(sound, m_audioSource);
    }
}
