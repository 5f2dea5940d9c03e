/*
 * Turns the state of an AnimationTrigger into glow, particles and sound. FirstFrame hooks Bless to
 * the trigger and takes over its state; Frame then compares the two states and calls SetActive
 * when they differ. Bless is called by the trigger itself, outside that comparison.
 */
namespace ZELK;

/// <summary>A totem that glows while it is ready. Who touches it is healed, and safe from fire for a while.</summary>
public sealed class SharkTotemEffects : Component
{
    private const string ENABLE_FRESNEL = "_EnableFresnel";

    [Stored] public float m_fireImmunityTime = 4, m_healPercentage = 0.25f;
    [Stored] public float m_minGlowIntensity = 2, m_maxGlowIntensity = 5, m_maxGlowTime = 1;

    private AnimationTrigger m_trigger = null!;
    private Material? m_material;
    private ParticleView? m_particle;
    private float m_currentGlowTime;
    private bool m_isActive;

    protected override void FirstFrame()
    {
        m_trigger = Thing.GetOrAdd<AnimationTrigger>();
        m_trigger.OnTriggerAction = Bless;
        m_material = Thing.GetBelow<SkinnedView>()?.OwnMaterial;
        m_particle = Thing.GetBelow<ParticleView>();
        // Frame acts only on a change, so a totem that starts inactive needs this call to put out
        // its glow and particles.
        SetActive(m_trigger.IsActivated);
    }

    protected override void Removed() { if (m_trigger.Alive()) m_trigger.OnTriggerAction = null; }

    protected override void Frame()
    {
        if (m_isActive == m_trigger.IsActivated)
        {
            if (m_isActive) Glow();
            return;
        }
        SetActive(m_trigger.IsActivated);
        // The twist is heard only when the totem goes out, not when it becomes ready again.
        if (!m_isActive) App.soundPlayer.PlaySoundEffectAtPos(Sfx.sfx_sharktotem_twist, Thing.Position);
    }

    private void SetActive(bool on)
    {
        (m_isActive, m_currentGlowTime) = (on, 0);
        m_material?.Set(ENABLE_FRESNEL, on ? 1 : 0);
        if (!m_particle.Alive()) return;
        if (on) m_particle.PlayAll(); else m_particle.StopAll();
    }

    /// <summary>It swells, drops half way at once, and ebbs: like a heartbeat.</summary>
    private void Glow()
    {
        m_currentGlowTime += Clock.Delta;
        if (m_currentGlowTime > m_maxGlowTime) m_currentGlowTime = 0;
        var share = m_currentGlowTime / m_maxGlowTime;
        // With 2 and 5 as limits, a share of 0.25 gives 3.5 and one just below 0.5 nearly 5; at
        // 0.5 it falls to 3.5 and then sinks to 2.
        m_material?.Set("_FresnelIntensity", Maths.Lerp(m_minGlowIntensity, m_maxGlowIntensity, share < 0.5f ? 2 * share : 1 - share));
    }

    private void Bless()
    {
        if (GameLogic.player is not { } shark) return;
        // Heals by a share of the maximum, not of what is left: at 90 of 100, a quarter would make
        // 115 and is cut to 100.
        shark.healthPower = MathF.Min(shark.healthPower + m_healPercentage * shark.healthPowerMax, shark.healthPowerMax);
        shark.FireImmunityTime = m_fireImmunityTime;
        // The bubble shows it, unless a stronger protection has it.
        shark.m_fireImmunityFromTotem = true;
        Powers.Say(ScreenMessage.EPresetStyle.Info, "IG_TOTEM_BLESSING");
    }
}
