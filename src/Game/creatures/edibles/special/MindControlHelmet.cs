/// <summary>
/// The helmet of a shark that is under control: it crackles at rest, blinks in a fight, and smokes after a hit.
/// </summary>
public class MindControlHelmet : Component
{
    public enum EState { Normal, Warning, ShortCircuit }

    private const string ID_TINT_COLOR = "_Tint";
    private const float m_blinkTime = 0.2f;

    [Stored] public Thing[] m_lights = [];
    [Stored] public Colour m_colorLightOn = Colour.White, m_colorLightOff = Colour.White;
    [Stored] public View? m_bulbsRenderer;
    [Stored] public Thing? m_lightningStart, m_lightningEnd;
    [Stored] public float m_shortCircuitTime = 0.5f;

    private Lightning? m_lightning;
    private Emitter? m_particleSystemEmitterShock, m_particleSystemEmitterSmoke;
    private EState m_state;
    /// <summary>
    /// Both count up in seconds: one since the last change of the lights, the other since the last
    /// hit.
    /// </summary>
    private float m_currenTBlinkTime, m_currentshortCircuitTime;
    private bool m_lightsOn, m_shortCircuited;
    private AIEnemyPlayers? m_aiEnemy;

    public bool IsShortCircuited => m_shortCircuited;

    protected override void FirstFrame()
    {
        SetUpLightning();
        m_particleSystemEmitterShock = ParticleManager.SpawnAttached(ParticleManager.ID.laserStunBlueLarge, Thing, Emitter.InfiniteLife);
        m_particleSystemEmitterSmoke = ParticleManager.SpawnAttached(ParticleManager.ID.smokeHelmet, Thing, Emitter.InfiniteLife);
        // Both emitters have endless life, so they are switched off here and run only between a
        // hit and the end of its short circuit.
        ShowSparks(false);
        m_aiEnemy = Thing.GetAbove<AIEnemyPlayers>();
        // Paired with the unsubscription in Removed; without that the enemy would go on calling a
        // helmet that is gone.
        if (m_aiEnemy.Alive()) m_aiEnemy.OnDamageTaken += TriggerShortCircuit;
    }

    private void SetUpLightning()
    {
        m_lightning = Thing.GetBelow<Lightning>(withInactive: true);
        if (!m_lightning.Alive() || !m_lightningStart.Alive() || !m_lightningEnd.Alive()) return;
        m_lightning.SetStartTransform(m_lightningStart);
        m_lightning.SetTarget(m_lightningEnd);
        m_lightning.m_startW = 0.1f;
        m_lightning.m_endW = 0.1f;
        m_lightning.m_vibrato = 0.01f;
        m_lightning.On = Util.RandBool();
    }

    protected override void Removed() { if (m_aiEnemy.Alive()) m_aiEnemy.OnDamageTaken -= TriggerShortCircuit; }

    protected override void Frame()
    {
        // The timer advances only while the short circuit lasts. With 0.5 s and frames of 0.125 s,
        // the sparks stop on the fourth frame.
        if (m_shortCircuited && (m_currentshortCircuitTime += Clock.Delta) >= m_shortCircuitTime) ShowSparks(false);
        FollowMind();
        if (m_lightning.Alive()) m_lightning.On = m_state == EState.Normal;
        if (m_state == EState.Normal) EnableLights(false);
        else if ((m_currenTBlinkTime += Clock.Delta) >= m_blinkTime)
        {
            // The excess is dropped, so a blink lasts whole frames: at 0.125 s a frame the lights
            // change every second frame, after 0.25 s.
            m_currenTBlinkTime = 0;
            EnableLights(!m_lightsOn);
        }
    }

    private void FollowMind()
    {
        if (!m_aiEnemy.Alive()) return;
        // A state not named here keeps the previous mood, so a helmet that was blinking goes on
        // blinking through it.
        m_state = m_aiEnemy.state switch
        {
            AI.State.none or AI.State.idle or AI.State.wander or AI.State.fall => EState.Normal,
            AI.State.chase or AI.State.evade => EState.Warning,
            _ => m_state,
        };
    }

    public void EnableLights(bool on)
    {
        // Remembered because Frame blinks by asking for the opposite of this value.
        m_lightsOn = on;
        foreach (var light in m_lights) light.On = on;
        // Each stun dresses the invader anew, bulbs and all.
        if (m_bulbsRenderer.Alive()) m_bulbsRenderer.OwnMaterial.Keyword("TINT_ON").Set(ID_TINT_COLOR, on ? m_colorLightOn : m_colorLightOff);
    }

    public void TriggerShortCircuit()
    {
        // A further hit during a short circuit starts the full time again instead of adding to it.
        m_currentshortCircuitTime = 0;
        ShowSparks(true);
    }

    private void ShowSparks(bool on)
    {
        m_shortCircuited = on;
        Surroundings.Run(m_particleSystemEmitterShock, on);
        Surroundings.Run(m_particleSystemEmitterSmoke, on);
    }
}
