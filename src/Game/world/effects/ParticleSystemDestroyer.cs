/// <summary>Removes its object once the given effects have ended.</summary>
public sealed class ParticleSystemDestroyer : Component
{
    [Stored] public ParticleView[] ParticleSystems = [];

    protected override void Frame()
    {
        foreach (var system in ParticleSystems) if (system.Alive() && system.IsAliveBelow) return;
        Thing.Remove();
    }
}
