/// <summary>
/// Something that was shot or thrown. Whoever shoots makes it through the spawner manager, points it and calls
/// <see cref="Init"/>; from then on it flies by itself and does what its <see cref="Reaction"/> says to what it meets.
/// </summary>
public partial class Projectile : Component
{
    public enum Reaction { stick, explode, killOnTouch, stickAndStun, Stun }

    public enum PersistantProjectileClass { None, deathBall, infiniteLives }

    private const int LivesOfDeathBall = 25;

    /// <summary>Shared by all death balls of a run.</summary>
    private static int m_PersistantProjectileLives_deathBall = -1;

    [Stored] public Reaction m_reaction;
    [Stored] public bool m_autoBubbleTrail = true;
    [Stored] public Sfx m_shootSfxID = Sfx.sfx_torpidolauch;

    [Stored, Optional("it ends without a blast and stuns without stars of its own")] public Thing? m_effectPrefab;
    [Stored, Optional("it is removed at its end")] public MonoPooler? m_pooler;

    // ---- what it does to whom it hits

    [Stored] public ZELK.Player.DamageBlood m_damageBlood = ZELK.Player.DamageBlood.small;
    [Stored] public float m_joltSpeed = 2, m_stunTime;
    [Stored] public float m_coldDamage, m_coldTime;
    [Stored] public bool m_FreezePlayer, m_convertIntoGold;
    [Stored] public bool m_collideOnPlayer = true, m_collideOnEnemies, m_collideOnEnvironment;
    [Stored] public bool m_showObjectStrings = true;

    // ---- its end

    /// <summary>Seconds; with 0 it lives for ever, and its kills are not counted against it either.</summary>
    [Stored] public float m_lifeSpan;

    /// <summary>It ends after so many kills; -1 for never.</summary>
    [Stored] public int m_KillCount = -1;

    [Stored] public bool m_DontDestroyOnCollision;
    [Stored] public PersistantProjectileClass m_PersistantProjectileClass;
    [Stored] public int m_PersistantDeathPoints, m_PersistantDeathCoins;

    protected Body? m_rigidbody;
    protected bool m_isMoving, m_initialized;
    private float m_damage, m_lifeTime;
    private Emitter? m_bubbleEmitter;
    private int m_CurrentKillCount;
    private bool m_disarmed, m_spawnedByPlayer, m_isSpent;
    private Vector3 m_initialDirection;
    private TypeAttributes? m_typeAttributes;
    private string m_prefabName = "";

    /// <summary>It has ended, and is gone at the end of this frame.</summary>
    protected bool IsSpent => m_isSpent;

    public static void ResetPersistantLives() => m_PersistantProjectileLives_deathBall = LivesOfDeathBall;

    public void SetLifeSpan(float seconds) => m_lifeSpan = seconds;

    public void SetKillCount(int kills) => m_KillCount = kills;

    protected override void Wake()
    {
        m_typeAttributes = Get<TypeAttributes>();
        m_prefabName = Thing.Name.Replace("(Clone)", "");
        m_rigidbody = Get<Body>();
        if (m_rigidbody.Alive()) m_rigidbody.Kinematic = true;
    }

    /// <summary>
    /// Launches it, in the plane in which the shark swims, however far before it the gun was held. The damage counts when it sticks in
    /// the shark or stuns it; a blast has a damage of its own.
    /// </summary>
    public virtual void Init(Vector3 velocity, float damage, bool spawnedByPlayer)
    {
        if (m_rigidbody.Alive())
        {
            if (!spawnedByPlayer) Thing.Position = Thing.Position.XY0();
            m_rigidbody.Kinematic = false;
            m_rigidbody.Velocity = velocity;
        }
        m_initialDirection = velocity.Unit();
        m_damage = damage;
        m_spawnedByPlayer = spawnedByPlayer;
        if (m_autoBubbleTrail) m_bubbleEmitter = ParticleManager.SpawnAttached(ParticleManager.ID.bubbleStream, Thing, Emitter.InfiniteLife);
        if (m_shootSfxID != Sfx.sfx_Illegal && App.soundPlayer.Alive())
        {
            App.soundPlayer.PlaySoundEffectFromSource(m_shootSfxID, Get<SoundSource>());
        }
        m_isMoving = m_initialized = true;
        m_isSpent = false;
        Streak(true);
    }

    protected override void Frame() => Age();

    protected void Age()
    {
        if (!Surroundings.IsInGame || !m_initialized || m_lifeSpan <= 0) return;
        m_lifeTime += Clock.Delta;
        if (m_lifeTime <= m_lifeSpan && (m_KillCount == -1 || m_CurrentKillCount < m_KillCount)) return;
        (m_lifeTime, m_CurrentKillCount) = (0, 0);
        ExplodeForShooter();
    }

    /// <summary>The blast spares the side that shot.</summary>
    protected void ExplodeForShooter() => Explode(!m_spawnedByPlayer, m_spawnedByPlayer);

    /// <summary>Ends it and leaves its effect, once; the kind that outlives its explosions does so each time. A dud leaves none.</summary>
    public virtual void Explode(bool damagePlayer, bool damageEdibles)
    {
        if (!Surroundings.IsInGame || m_isSpent) return;
        if (!m_DontDestroyOnCollision) DestroyProjectile();
        if (m_disarmed || !m_effectPrefab.Alive()) return;
        Templates.Make(m_effectPrefab, Thing.Position, Quaternion.Identity).Get<MineExplosion>()?.Configure(damagePlayer, damageEdibles);
    }

    public void DestroyProjectile()
    {
        m_isSpent = true;
        EndBubbles();
        if (m_pooler.Alive()) m_pooler.DespawnObject(Get<PooledObject>());
        else SpawnerManager.KillObject(Thing, false);
    }

    /// <summary>The handle is dropped, because the pool soon lends that emitter to somebody else.</summary>
    private void EndBubbles()
    {
        if (m_bubbleEmitter.Alive()) m_bubbleEmitter.SwitchOff();
        m_bubbleEmitter = null;
    }

    /// <summary>It has killed something here.</summary>
    public virtual void ShowText(Vector3 position) { }

    /// <summary>The death ball counts its hits, and pays with the last one.</summary>
    public void ReduceLifeCount()
    {
        if (m_PersistantProjectileClass != PersistantProjectileClass.deathBall || m_PersistantProjectileLives_deathBall < 1) return;
        var (left, at) = (--m_PersistantProjectileLives_deathBall, Thing.Position);
        Surroundings.Note($"{LivesOfDeathBall - left}/{LivesOfDeathBall}", at);
        if (left > 0) return;
        CoinsDealer.Instance.InstantiateCoins(at, m_PersistantDeathCoins);
        SpawnerManager.KillObjectAndDeactivateSpawner(Thing, false);
        Surroundings.Play(Sfx.sfx_PumpkinLaugh1, at);
        GameLogic.player?.AwardPointsHealthBoostCoinsGemsGrowth(m_PersistantDeathPoints, 0, 0, m_PersistantDeathCoins, 0, 0);
    }
}
