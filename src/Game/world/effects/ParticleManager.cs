/// <summary>
/// The one way to bubbles, splashes and whatever else bursts during a run. Effects that follow an object are lent from pools
/// that are filled at the start and never grow; bursts at a place share one copy each.
/// </summary>
public sealed partial class ParticleManager : Component
{
    public enum PlaybackType { Pooled, Batched }

    /// <summary>How one effect is played: from its pool or by its batcher. Without either it cannot be shown.</summary>
    public sealed class PresetInfo
    {
        public List<Emitter>? freeList;
        public BatchedParticleManager.ParticleBatcher? particleBatcher;

        /// <summary>What the pool is filled with.</summary>
        internal Thing? template;
        internal bool isUnderWaterOnly;
    }

    /// <summary>Seconds until the last sweet is in the mouth.</summary>
    private const float Gulp = 0.35f;

    private static ParticleManager? m_instance;

    [Stored] public Thing? m_bloodTrail, m_bloodCloud, m_bubbleStream, m_bubbleStreamLite, m_mineExplosion, m_bubbleSphere, m_surfaceFroth;
    [Stored] public Thing? m_featherPuff, m_beachedDrops, m_swimmerSplash, m_splashJumpSmall, m_splashJumpMedium, m_splashJumpLarge;
    [Stored] public Thing? m_surfaceTrailSmall, m_surfaceTrailMedium, m_surfaceTrailLarge, m_splashSmall, m_splashMedium, m_splashLarge;
    [Stored] public Thing? m_bubbleSphereBoost, m_smoke, m_bubbleExplosion, m_dustSmall, m_dustLarge, m_laserFlash, m_laserHit;
    [Stored] public Thing? m_laserStunSmall, m_laserStunLarge, m_goldStars, m_rocketJet, m_rocketJetLarge, m_rocketJetPyro;
    [Stored] public Thing? m_bubbleSphereBoostBig, m_laserStunBlue, m_laserStunBlueLarge, m_bubbleSphereBoostMassive, m_icicles;
    [Stored] public Thing? m_mineExplosionNoBubbles, m_newGibs, m_ignited, m_batchedBubble, m_splashLandingStun, m_goldShine;
    [Stored] public Thing? m_presentParticle, m_batSmoke, m_ignitedBlue, m_dustExplosion, m_blueExplosion, m_whipImpact, m_smokeHelmet;
    [Stored] public Thing? m_rockCrumbling, m_hammerShieldImpact, m_poisonCloud, m_trashGibs;

    /// <summary>Templates of the pieces into which things burst.</summary>
    [Stored] public Thing[] m_bottleGibs = [], m_crateGibs = [], m_presentGibs = [];
    [Stored] public Thing[] m_easterEggGibs = [], m_christmasBaubleGibs = [], m_christmasPuddingGibs = [], m_pumpkinGibs = [];
    [Stored] public Thing[] m_candyGibs = [], m_chocolateGibs = [], m_starGoldGibs = [], m_starSilverGibs = [], m_starRedGibs = [];

    private PresetInfo?[] m_presets = [];
    private readonly List<ID> m_lost = [];
    private Thing? m_start;
    private ParticleView? candy;

    /// <summary>Null before a run has one.</summary>
    [NeverGone] public static ParticleManager? Instance => m_instance.OrNone();

    // ---- effects that follow an object

    /// <summary>
    /// Lends an effect that follows an object until its time is over, its owner is gone or somebody switches it off. Nothing while
    /// all of them are lent: one goes on without it. It finds its way back by itself.
    /// </summary>
    public static Emitter? SpawnAttached(ID fx, Thing? attachParent, float lifeTime)
    {
        if (IsBlood(fx) || fx == ID.none || Allocate(fx) is not { } emitter) return null;
        var thing = emitter.Thing;
        if (attachParent.Alive()) thing.Parent = attachParent;
        (thing.LocalPosition, thing.LocalRotation, thing.LocalScale) = (Vector3.Zero, Quaternion.Identity, Vector3.One);
        thing.MarkTeleported();
        emitter.OnSpawn(lifeTime, requireParent: true);
        return emitter;
    }

    public static Emitter? Allocate(ID id)
    {
        if (!m_instance.Alive()) return null;
        if (m_instance.m_presets[(int)id] is not { } preset)
        {
            ZELK.ZELKLogger.LogError("Missing PresetInfo for id: " + id);
            return null;
        }
        if (preset.freeList is not { Count: > 0 } free) return null;
        var emitter = free[^1];
        free.RemoveAt(free.Count - 1);
        emitter.Thing.On = true;
        return emitter;
    }

    public static void Free(ID id, Emitter obj)
    {
        obj.Thing.Parent = null;
        obj.Thing.On = false;
        if (m_instance.Alive()) m_instance.m_presets[(int)id]?.freeList?.Add(obj);
    }

    public static void KillObject(Emitter e) => Free(e.id, e);

    /// <summary>An emitter went down with its owner; the pool gets another one for it.</summary>
    internal static void OnLost(ID id) { if (m_instance.Alive()) m_instance.m_lost.Add(id); }

    protected override void Frame()
    {
        if (m_lost.Count == 0) return;
        foreach (var id in m_lost) if (m_presets[(int)id] is { } preset) Fill(preset, id, 1);
        m_lost.Clear();
    }

    // ---- bursts at a place

    public static void EmitBatchedParticle(ID id, Vector3 pos) => EmitBatchedParticle(id, pos, 1);

    public static void EmitBatchedParticle(ID id, Vector3 pos, float scale) =>
        EmitBatchedParticles(id, new BatchedParticleManager.EmitParams(pos), 1, 0, scale);

    /// <summary>One burst, however large the count.</summary>
    public static void EmitBatchedParticles(ID id, BatchedParticleManager.EmitParams emitParams, int count, float angle, float scale)
    {
        if (IsBlood(id) || id == ID.none || !m_instance.Alive()) return;
        if (m_instance.m_presets[(int)id] is not { } preset)
        {
            ZELK.ZELKLogger.LogError("Trying to EmitBatchedParticles without a presetInfo! " + id);
            return;
        }
        if (preset.particleBatcher is { } batcher) batcher.Play(emitParams, scale);
        else ZELK.ZELKLogger.LogError("Trying to emit particles without a batcher: " + id);
    }

    public static void EmitMineExplosion(Vector3 position) =>
        EmitBatchedParticle(position.Y > 0 ? ID.mineExplosionNoBubbles : ID.mineExplosion, position);

    public static void EmitDustExplosion(Vector3 position) => EmitBatchedParticle(ID.dustExplosion, position);

    /// <summary>Pieces of what was eaten are not shown.</summary>
    public static void SpawnGibs(int numSpawn, Vector3 pos, float spawnRadius, float scale, bool checkBlood) { }

    /// <summary>People burst into candy, which the mouth that bit them draws in.</summary>
    public void EmitHumanEatParticle(Vector3 pos, Thing? mouth = null)
    {
        if (!candy.Alive()) return;
        candy.Thing.Teleport(pos);
        candy.Goal = mouth;
        candy.StartLife = mouth.Alive() ? Gulp : candy.Preset!.Life.High;
        candy.PlayAll();
    }

    /// <summary>Asked for by many, and never shown: this is a game for everybody.</summary>
    private static bool IsBlood(ID id) => id is ID.bloodTrail or ID.bloodCloud;
}
