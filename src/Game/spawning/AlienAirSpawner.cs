/*
 * Builds one SpawnWave for each stored entry on waking, then leaves the timing to them: every wave
 * runs its own routine on this component. Switching the component on starts all the loops, and
 * switching it off asks them to end.
 */
using ZELK;

/// <summary>Sends waves of flyers through the sky of the alien world for as long as it is switched on.</summary>
public sealed partial class AlienAirSpawner : Component
{
    [Stored] public SpawnWave.WaveInfo[] m_spawnObjectDatas = [];

    private SpawnWave[] m_spawnWaves = [];

    public IReadOnlyList<SpawnWave> Waves => m_spawnWaves;

    protected override void Wake()
    {
        if (m_spawnObjectDatas.Length == 0)
        {
            ZELKLogger.LogError("OnEnable(..) No m_spawnObjects.", Thing);
            On = false;
            return;
        }
        m_spawnWaves = new SpawnWave[m_spawnObjectDatas.Length];
        for (var i = 0; i < m_spawnWaves.Length; i++)
        {
            var isValid = m_spawnObjectDatas[i].Validate();
            if (!isValid) ZELKLogger.LogError("OnEnable(..) failed validation for index: " + i, Thing);
            // A rejected entry keeps its index but gets default data: with no prefab, its
            // SpawnAWave returns before making anything, and the other waves go on.
            m_spawnWaves[i] = new SpawnWave { Data = isValid ? m_spawnObjectDatas[i] : default };
        }
    }

    public void BeginSpawningLoop() { foreach (var wave in m_spawnWaves) wave.BeginSpawningLoop(this); }

    public void EndSpawningLoop() { foreach (var wave in m_spawnWaves) wave.EndSpawningLoop(); }

    protected override void SwitchedOn() => BeginSpawningLoop();

    protected override void SwitchedOff() => EndSpawningLoop();

    protected override void Removed() => (m_spawnObjectDatas, m_spawnWaves) = ([], []);
}
