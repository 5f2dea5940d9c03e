using AnimID = AnimControl.AnimID;
using State = AnimControl.State;

/// <summary>The shark stands still and gathers its strength; then a blast kills all around it.</summary>
public sealed class HeartBeatAbility : Component
{
    public enum EStates { None = 0, Loading = 1, Explode = 2 }

    [Stored] public float m_loadingTime = 2.8f;
    [Stored] public MineExplosion m_explosionPrefab = null!;

    /// <summary>The blast has its middle where the first of these stands.</summary>
    [Stored] public ParticleView m_explosionParticle = null!, m_chargeParticle = null!;

    private MineExplosion? m_currentExplosion;
    private ZELK.Player m_player = null!;
    private AnimControl m_animControl = null!;
    private List<SoundSource> m_audioSources = [];
    private EStates m_state;
    private float m_currentTime;

    /// <summary>Always off: below it the next blast does not wake, so its clock and its place are those of its going off.</summary>
    private Thing chamber = null!;

    public bool IsInUse { get; private set; }

    protected override void Wake()
    {
        m_player = Get<ZELK.Player>()!;
        m_animControl = Get<AnimControl>()!;
        m_audioSources = Thing.GetAll<SoundSource>();
    }

    protected override void FirstFrame()
    {
        chamber = new Thing("NextHeartBeat", Thing) { On = false };
        Arm();
    }

    private void Arm() => m_currentExplosion = Templates.Make(m_explosionPrefab.Thing, under: chamber).Get<MineExplosion>();

    public void FireHeatBeat()
    {
        if (m_player.isDead) return;
        m_state = EStates.Loading;
        m_currentTime = 0;
        IsInUse = true;
        m_player.StandStill();
        Powers.EmptyCharge();
        m_animControl.PlaySimpleOneShot(State.shoot, m_player.isBeached ? AnimID.custom5 : AnimID.custom4);
        App.soundPlayer.PlaySoundEffectFromSource(Sfx.sfx_zadirevo_charge, m_audioSources[Powers.DangerVoice]);
        m_chargeParticle.PlayAll();
    }

    protected override void Frame()
    {
        if (App.paused || m_state == EStates.None) return;
        m_currentTime += Clock.Delta;
        if (m_state == EStates.Loading && m_currentTime > m_loadingTime) Explode(m_currentExplosion!);
        else if (m_state == EStates.Explode && !m_currentExplosion.Alive()) End();
    }

    private void Explode(MineExplosion blast)
    {
        (m_state, m_currentTime) = (EStates.Explode, 0);
        blast.m_deathCause = Edible.DeathCause.HeartBeat;
        blast.Thing.Teleport(m_explosionParticle.Thing.Position, Quaternion.Identity);
        blast.Thing.Parent = null;
        blast.Configure(damagePlayer: false, damageEdibles: true);
        App.soundPlayer.StopSoundEffect(m_audioSources[Powers.DangerVoice]);
        m_explosionParticle.PlayAll();
        m_chargeParticle.StopAll();
    }

    private void End()
    {
        m_state = EStates.None;
        m_currentTime = 0;
        IsInUse = false;
        Arm();
        // The run waits for a dead shark's clip; its revival frees it.
        if (m_player.isDead) return;
        m_player.SharkCanMove = true;
        var (state, clip) = m_player.isBeached ? (State.beached, AnimID.beached) : (State.swim, AnimID.swim);
        m_animControl.PlayTransitionToLoop(state, AnimID.custom7, clip, reverse: false);
    }
}
