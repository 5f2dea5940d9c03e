/// <summary>Bubbles, splashes and whatever else bursts during a run.</summary>
public sealed partial class ParticleManager : Component;
