/// <summary>The pools that the whole game shares.</summary>
public sealed class Poolers : Wexel.MonoSingleton<Poolers>
{
    [Stored] public PrefabTimedMonoPooler m_enemyLaserPooler = null!;
    [Stored] public MonoPooler m_soundPlayerAudioSourcePooler = null!;
    [Stored] public PrefabTimedMonoPooler m_meteorPooler = null!;
    [Stored] public PrefabTimedMonoPooler m_volcanoMeteorPooler = null!;

    public PrefabTimedMonoPooler EnemyLaserPooler => m_enemyLaserPooler;
    public MonoPooler SoundPlayerAudioSourcePooler => m_soundPlayerAudioSourcePooler;
    public PrefabTimedMonoPooler MeteorPooler => m_meteorPooler;
    public PrefabTimedMonoPooler VolcanoMeteorPooler => m_volcanoMeteorPooler;

    protected override void Wake()
    {
        base.Wake();
        // This pool is a plain MonoPooler, which has no way of its own to make objects, so
        // CreateFunc must be set before the first spawn finds the pool empty.
        m_soundPlayerAudioSourcePooler.CreateFunc = PooledAudio;
        // A free object may already be gone when the pool is cleared, hence the check.
        m_soundPlayerAudioSourcePooler.DestroyFunc = static pooled => { if (pooled.Alive()) pooled.Thing.Remove(); };
    }

    private static PooledObject PooledAudio()
    {
        // The pool handles only the PooledObject; the SoundSource sits on the same Thing and is
        // reached through it.
        var pooled = new Thing("Pooled one shot audio").Add<PooledObject>();
        pooled.Add<SoundSource>();
        return pooled;
    }

    /// <summary>Pooled objects stay from run to run.</summary>
    public void ClearPools() { }
}
