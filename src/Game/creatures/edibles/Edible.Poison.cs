/*
 * Poisons an edible, lets it blink and kills it when the time is up. OnPoisonEnemy borrows the
 * laser stun through OnHitStun, and from then on Frame calls UpdatePoisoned. That moves the tint
 * up and down and finally asks DieOfPoison; a survivor is cleaned up by FinishPoison.
 */
using Effect = ParticleManager.ID;

public partial class Edible
{
    private const float BlinkTime = 0.1f, StrongestBlink = 0.5f;

    private static readonly Colour PoisonColour = Colour.Hex("7F09F8");

    /// <summary>Blinks for a while and dies; false when poison does nothing to it.</summary>
    public bool OnPoisonEnemy()
    {
        if (m_isPoisoned || !m_allowIgnite || Thing.Layer != GameLayers.Fish || m_ai is AIMine) return false;
        if (m_ai.Alive() && !m_ai.CanBeBitten()) return false;
        // Set before the stun, since OnLaserStunTimeOut leaves the tint alone while this is true.
        m_isPoisoned = true;
        OnHitStun(m_poisonedMaxTime, Effect.poisonCloud);
        SetPoisonedMaterial(0);
        return true;
    }

    private void SetPoisonedMaterial(float intensity) => Tint(PoisonColour, intensity);

    private void UpdatePoisoned()
    {
        if (m_isDying) return;
        m_poisonedTime += Clock.Delta;
        m_poisonedBlinkTime += Clock.Delta;
        // Halfway through a rising blink, at 0.05 seconds, the share is 0.5 and the intensity
        // 0.25. Up and down together take about 0.2 seconds.
        var share = m_poisonedBlinkTime / BlinkTime;
        SetPoisonedMaterial(m_blinkup ? Maths.Lerp(0, StrongestBlink, share) : Maths.Lerp(StrongestBlink, 0, share));
        if (m_poisonedBlinkTime >= BlinkTime)
        {
            m_poisonedBlinkTime = 0;
            m_blinkup = !m_blinkup;
        }
        // DieOfPoison is tried only once the time is up. A dead player ends the poison at once.
        if (m_poisonedTime >= m_poisonedMaxTime && !DieOfPoison() || GameLogic.player is { isDead: true }) FinishPoison();
    }

    /// <summary>A creature that is too big for the shark gets over it.</summary>
    private bool DieOfPoison()
    {
        var before = CauseOfDeath;
        CauseOfDeath = DeathCause.Poisoned;
        if (KillForPlayer()) return true;
        CauseOfDeath = before;
        return false;
    }

    private void FinishPoison()
    {
        m_poisonedTime = 0;
        m_isPoisoned = false;
        if (m_poisonCloud.Alive()) m_poisonCloud.SwitchOff();
        m_poisonCloud = null;
        ClearCustomMaterial();
    }
}
