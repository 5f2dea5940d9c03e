/// <summary>A blast: a trigger that grows for a moment and does something to all that it reaches. Its kills are scored together.</summary>
public abstract class MineExplosion : Component
{
    /// <summary>After this share of its life it reaches nobody any more.</summary>
    private const float HarmfulShare = 0.75f;

    [Stored] public MineExplosionData m_mineExplosionData = new();

    /// <summary>Of radius 1.</summary>
    [Stored] public Collider m_collider = null!;

    [Stored, Optional("only its particles are seen")] public View? m_renderer;
    [Stored] public Edible.DeathCause m_deathCause = Edible.DeathCause.BlownUp;

    protected bool m_damagePlayer, m_damageEdibles;
    protected KillAccumulator m_killAccumulator = null!;
    private float m_age;
    private Material? m_materialInstance;
    private bool m_processedKills;

    /// <summary>Of a template: makes a blast like it.</summary>
    public void SetOff(Vector3 at, bool damagePlayer, bool damageEdibles) =>
        Templates.Make(Thing, at, Quaternion.Identity).Get<MineExplosion>()!.Configure(damagePlayer, damageEdibles);

    protected override void Wake()
    {
        if (m_renderer.Alive()) m_materialInstance = m_renderer.OwnMaterial;
        m_killAccumulator = new KillAccumulator(Thing.Position, (float)Clock.Now + m_mineExplosionData.Duration, false);
    }

    /// <summary>Says whom it is for, right after it is made. Without this it is only a show.</summary>
    public void Configure(bool damagePlayer, bool damageEdibles)
    {
        (m_damagePlayer, m_damageEdibles) = (damagePlayer, damageEdibles);
        if (damagePlayer) Thing.Layer = damageEdibles ? GameLayers.Default : GameLayers.HitPlayerOnly;
        else if (damageEdibles) Thing.Layer = GameLayers.HitAllEdibles;
        else m_collider.On = false;
        Grow();
    }

    protected override void FirstFrame()
    {
        var data = m_mineExplosionData;
        GameLogic.gameCamera?.ApplyCameraShake(data.ScreenShakeAmount);
        if (data.ParticlesToPlay == ParticleManager.ID.mineExplosion) ParticleManager.EmitMineExplosion(Thing.Position);
        else if (data.ParticlesToPlay != ParticleManager.ID.none) ParticleManager.EmitBatchedParticle(data.ParticlesToPlay, Thing.Position);
        if (data.SoundToPlay != Sfx.sfx_Illegal) Surroundings.Play(data.SoundToPlay, Thing.Position);
    }

    protected override void PhysicsStep()
    {
        m_age += Clock.Delta;
        Grow();
    }

    private void Grow()
    {
        var share = m_age / m_mineExplosionData.Duration;
        Thing.LocalScale = new Vector3(m_mineExplosionData.MaxScale * m_mineExplosionData.ScaleCurve.At(share));
        if (share >= HarmfulShare && !m_processedKills)
        {
            m_collider.On = false;
            ProcessKills();
        }
        if (share >= 1) Thing.Remove();
    }

    protected override void Frame() => m_materialInstance?.Set("_Alpha", m_mineExplosionData.FadeCurve.At(m_age));

    public void ProcessKills()
    {
        if (m_processedKills) return;
        m_processedKills = true;
        m_killAccumulator.ProcessKills(true);
    }

    /// <summary>How much of the blast reaches the shark, from 1 in the middle to 0 at the rim, and which way it is thrown.</summary>
    public void GetPlayerDamageInfo(out float damageFactor, out Vector3 damageDirection)
    {
        var way = GameLogic.player!.position - Thing.Position;
        damageFactor = Maths.Clamp01(1 - way.Length() / m_mineExplosionData.MaxScale);
        damageDirection = way.Unit() == Vector3.Zero ? Vector3.UnitY : way.Unit();
    }

    /// <summary>The shark, when this is its body and the blast is meant for it.</summary>
    protected ZELK.Player? SharkToHurt(Collider other) => m_damagePlayer && other.Thing.Tag == "Player" ? GameLogic.player : null;

    protected abstract override void TriggerEntered(Collider other);
}
