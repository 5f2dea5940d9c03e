/// <summary>Bubbles, splashes and whatever else bursts during a run.</summary>
public sealed partial class ParticleManager : Component
{
    public enum ID
    {
        none = -1, bloodTrail = 0, bloodCloud = 1, bubbleStream = 2, mineExplosion = 4, beachedDrops = 8, bubbleSphereBoost = 19,
        bubbleExplosion = 21, laserFlash = 24, laserHit = 25, laserStunSmall = 26, laserStunLarge = 27, goldStars = 28, rocketJet = 29,
        rocketJetLarge = 30, rocketJetPyro = 31, bubbleSphereBoostBig = 32, laserStunBlue = 33, laserStunBlueLarge = 34,
        bubbleSphereBoostMassive = 35, icicles = 36, ignited = 39, batchedBubble = 40, splashLandingStun = 41, goldShine = 42,
        batSmoke = 44, ignitedBlue = 45, smokeHelmet = 49, rockCrumbling = 50, poisonCloud = 52,
    }

    /// <summary>An effect that follows an object, or none when there is no such effect.</summary>
    public static Emitter? SpawnAttached(ID fx, Thing attachParent, float lifeTime)
    {
        if (ParticlePreset.Find(fx.ToString()) is not { } preset) return null;
        var thing = new Thing(fx.ToString(), attachParent);
        thing.LocalPosition = Vector3.Zero;
        thing.Add<ParticleView>().Preset = preset;
        if (float.IsFinite(lifeTime)) thing.Remove(lifeTime);
        return thing.Add<Emitter>();
    }

    /// <summary>Pieces of what was eaten are not shown.</summary>
    public static void SpawnGibs(int numSpawn, Vector3 pos, float spawnRadius, float scale, bool checkBlood) { }

    /// <summary>People burst into candy.</summary>
    public void EmitHumanEatParticle(Vector3 pos) => Emit("starCandy", pos, 1);

    public static void EmitBatchedParticle(ID id, Vector3 pos) => EmitBatchedParticle(id, pos, 1);

    public static void EmitBatchedParticle(ID id, Vector3 pos, float scale) => Emit(id.ToString(), pos, scale);

    /// <summary>One object for each effect bursts wherever it is asked to.</summary>
    private static Dictionary<string, ParticleView> bursts = new();

    private static void Emit(string name, Vector3 pos, float scale)
    {
        if (!bursts.TryGetValue(name, out var burst) || !burst.Alive())
        {
            if (ParticlePreset.Find(name) is not { } preset) return;
            burst = new Thing(name).Add<ParticleView>();
            (burst.Preset, burst.PlaysAtOnce) = (preset, false);
            bursts[name] = burst;
        }
        burst.Thing.LocalScale = new Vector3(scale);
        burst.Thing.Teleport(pos);
        burst.Play();
    }
}
