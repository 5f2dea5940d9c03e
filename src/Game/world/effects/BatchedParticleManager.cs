using Wexel;

/// <summary>Keeps one copy of every effect that bursts at a place, for all who ask for it.</summary>
public sealed class BatchedParticleManager : MonoSingleton<BatchedParticleManager>
{
    /// <summary>Where something bursts, and a size that replaces its usual one unless it is 0.</summary>
    public readonly record struct EmitParams(Vector3 position, float startSize = 0);

    private readonly Dictionary<Thing, ParticleBatcher> m_batchers = [];

    public ParticleBatcher GetParticleBatcher(Thing template)
    {
        if (m_batchers.TryGetValue(template, out var known)) return known;
        return m_batchers[template] = new ParticleBatcher(template, Thing);
    }

    /// <summary>One effect that goes wherever it is asked for. What it left elsewhere lives on.</summary>
    public sealed class ParticleBatcher
    {
        private readonly Thing m_thing;
        private readonly ParticleView[] m_systems;
        private readonly Vector3 m_scale;

        public ParticleBatcher(Thing template, Thing parent)
        {
            m_thing = Templates.Make(template, under: parent);
            m_thing.Name = "ParticleBatcher(" + template.Name + ")";
            m_systems = [.. m_thing.GetAllBelow<ParticleView>(withInactive: true)];
            foreach (var system in m_systems) system.Stop();
            m_scale = m_thing.LocalScale;
        }

        public void Play(EmitParams emitParams, float scale)
        {
            m_thing.LocalScale = emitParams.startSize != 0 ? new Vector3(emitParams.startSize) : m_scale * scale;
            m_thing.Teleport(emitParams.position);
            foreach (var system in m_systems) system.Play();
        }

        /// <summary>Adds single particles without a new burst.</summary>
        public void Emit(EmitParams emitParams, int count)
        {
            if (emitParams.startSize > 0) m_thing.LocalScale = new Vector3(emitParams.startSize);
            if (m_systems.Length > 0) m_systems[0].Emit(count, emitParams.position);
        }

        public void Reset() => m_thing.LocalScale = m_scale;
    }
}
