/*
 * Switches a volcano between dormant and erupting, as told by the VolcanoData on the spawner it
 * came from. FirstFrame must find that data before Frame can run, and otherwise turns the
 * component off. Each unpaused frame UpdateEruption counts m_stateTimer down and changes the
 * state, and during an eruption BurnShark tests the sparks against the shark. The timer holds the
 * rest of the eruption or, for a timed volcano, of the pause.
 */
using static SoundPlayer.SoundEffect;

/// <summary>Smokes, and from time to time spits fire that burns the shark where it touches it.</summary>
public sealed class Volcano : Component
{
    public enum VolcanoState { dormant, erupting }

    private const int MostSparks = 100;

    [Stored] public ParticleView m_particleSystemEruption = null!, m_particleSystemIdle = null!;

    private VolcanoData data = null!;
    private SoundSource m_eruptAudio = null!, m_sustainAudio = null!;
    private List<ParticleView> m_emitterEruption = [], m_emitterIdle = [];
    private VolcanoState m_volcanoState;
    private float m_stateTimer;

    public VolcanoState State => m_volcanoState;

    protected override void Wake() =>
        (m_emitterEruption, m_emitterIdle) = (m_particleSystemEruption.Thing.GetAll<ParticleView>(), m_particleSystemIdle.Thing.GetAll<ParticleView>());

    protected override void FirstFrame()
    {
        if (Get<SpawnedObject>()?.spawner?.Get<VolcanoData>() is not { } found)
        {
            ZELK.ZELKLogger.LogError("A volcano must come from a place with VolcanoData", Thing);
            On = false;
            return;
        }
        data = found;
        // The order of the sources matters: the first plays the idle and eruption sounds, the
        // second the sustained one. Both must exist.
        var voices = Thing.GetAll<SoundSource>();
        (m_eruptAudio, m_sustainAudio) = (voices[0], voices[1]);
        if (data.m_isUpsideDown) Thing.Teleport(Thing.Position, Maths.About(Vector3.UnitZ, 180) * Thing.Rotation);
        // The timer is still 0 here, so a timed volcano erupts in its first unpaused frame.
        GoDormant();
    }

    protected override void Frame()
    {
        if (App.paused) return;
        UpdateEruption();
        if (m_volcanoState == VolcanoState.erupting) BurnShark();
    }

    private void UpdateEruption()
    {
        var previous = m_stateTimer;
        // Stopping at exactly 0 is what lets the tests below compare with 0.
        m_stateTimer = MathF.Max(0, previous - Clock.Delta);
        if (m_volcanoState == VolcanoState.dormant)
        {
            if (data.m_isTimed ? m_stateTimer == 0 : IsSharkNear) Erupt();
            return;
        }
        // True only in the frame that crosses the mark, as from 1.01 to 0.99 with a mark of 1. An
        // eruption shorter than the mark never crosses it, and its smoke returns with GoDormant.
        if (previous > data.m_preWarmOnSplutter && m_stateTimer <= data.m_preWarmOnSplutter) Emit(m_emitterIdle, true);
        if (m_stateTimer > 0) return;
        // Without a clock the timer stays at 0, and a shark still near sets off the next eruption
        // one frame later.
        if (data.m_isTimed) m_stateTimer = Dice.Between(data.m_eruptionIntervalLower, data.m_eruptionIntervalUpper);
        GoDormant();
    }

    private bool IsSharkNear =>
        GameLogic.player is { } shark && Vector3.Distance(shark.position, Thing.Position) < data.m_eruptionTriggerDistance;

    private void GoDormant()
    {
        Enter(VolcanoState.dormant);
        App.soundPlayer.PlaySoundEffectFromSource(sfx_VolcanoIdle, m_eruptAudio);
        App.soundPlayer.StopSoundEffect(m_sustainAudio);
    }

    private void Erupt()
    {
        m_stateTimer = Dice.Between(data.m_eruptionDurationLower, data.m_eruptionDurationUpper);
        Enter(VolcanoState.erupting);
        App.soundPlayer.PlaySoundEffectFromSource(sfx_VolcanoErupt, m_eruptAudio);
        App.soundPlayer.PlaySoundEffectFromSource(sfx_VolcanoSustain, m_sustainAudio);
    }

    private void Enter(VolcanoState state)
    {
        m_volcanoState = state;
        Emit(m_emitterEruption, state == VolcanoState.erupting);
        Emit(m_emitterIdle, state == VolcanoState.dormant);
    }

    private static void Emit(List<ParticleView> emitters, bool on) { foreach (var emitter in emitters) emitter.Emits = on; }

    private void BurnShark()
    {
        if (GameLogic.player is not { } shark || shark.CachedCollider is not { } body) return;
        var box = body.WorldBounds;
        var sparks = m_particleSystemEruption.Particles;
        var areInWorld = m_particleSystemEruption.Preset!.InWorld;
        // Looks at no more than the first 100 sparks, which bounds the work per frame; the smaller
        // count keeps the slice within range.
        foreach (ref readonly var spark in sparks[..Math.Min(sparks.Length, MostSparks)])
        {
            // Sparks not simulated in the world are placed relative to their object and must be
            // converted before they meet the world box.
            var at = areInWorld ? spark.Position : m_particleSystemEruption.Thing.PointToWorld(spark.Position);
            if (box.Contains(at.XY0())) shark.TryIgniteForSeconds("Volcano", data.m_eruptionDamageValue, data.m_igniteDurationSeconds);
        }
    }
}
