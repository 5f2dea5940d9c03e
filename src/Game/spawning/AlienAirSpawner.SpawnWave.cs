public sealed partial class AlienAirSpawner
{
    /// <summary>One kind of wave, which comes again and again on its own.</summary>
    public sealed class SpawnWave
    {
        public struct WaveInfo
        {
            public Thing? Prefab;

            /// <summary>The maximum itself is never sent, unless both are the same.</summary>
            public int NumSpawnedInWaveMin, NumSpawnedInWaveMax;

            public float WaveCooldownTimeMin, WaveCooldownTimeMax;
            public int SpawnMinHeight, SpawnMaxHeight;

            public readonly bool Validate() => Prefab.Alive() && SpawnMinHeight <= SpawnMaxHeight
                && 0 <= NumSpawnedInWaveMin && NumSpawnedInWaveMin <= NumSpawnedInWaveMax
                && 0 < WaveCooldownTimeMin && WaveCooldownTimeMin <= WaveCooldownTimeMax;
        }

        /// <summary>So far below the lowest start a bird may sink.</summary>
        private const float RoomBelow = 5;

        private readonly List<Thing> _spawnedObjects = [];
        private ZELK.TinyState m_beginSpawningLoopIteration;

        public WaveInfo Data { get; set; }

        /// <summary>Those that existed when the last wave came, and that wave.</summary>
        public int NumAlive => _spawnedObjects.Count;

        public void BeginSpawningLoop(Component host) => host.StartRoutine(Loop());

        /// <summary>The wave that is being waited for still comes.</summary>
        public void EndSpawningLoop() => m_beginSpawningLoopIteration.ChangeState();

        private IEnumerator Loop()
        {
            m_beginSpawningLoopIteration.ChangeState();
            var own = m_beginSpawningLoopIteration;
            do
            {
                yield return Wait.Seconds(Util.RandRange(Data.WaveCooldownTimeMin, Data.WaveCooldownTimeMax));
                SpawnAWave();
            }
            while (m_beginSpawningLoopIteration.IsInState(own));
        }

        public void SpawnAWave()
        {
            _spawnedObjects.RemoveAll(static made => !made.Alive());
            if (Data.Prefab.OrNone() is not { } template) return;
            var number = Dice.Int(Data.NumSpawnedInWaveMin, Data.NumSpawnedInWaveMax);
            for (var i = 0; i < number; i++) _spawnedObjects.Add(MakeOne(template));
        }

        private Thing MakeOne(Thing template)
        {
            var at = new Vector3(BirdSpawner.GetSpawnToSideOfCamera().X, Dice.Between(Data.SpawnMinHeight, Data.SpawnMaxHeight), 0);
            var made = SpawnerManager.Spawn(template, null, at, Quaternion.Identity, 1, -1);
            made.Add<SpawnedBird>();
            if (made.Get<AIAlienPelican>() is not { } bird) return made;
            (bird.MinHeight, bird.FacingRight) = (Data.SpawnMinHeight - RoomBelow, at.X < GameCamera.positionX);
            bird.SetStateWander();
            return made;
        }
    }
}
