/// <summary>Leaves a trail of bursts behind a moving object. It leaves none yet.</summary>
public sealed partial class AttachedParticleEmitter : Component
{
    public Vector3 ParticleWorldOffset { get; set; } = new(0, 0, -1);
    public ParticleManager.ID ParticlesToEmit { get; set; } = ParticleManager.ID.none;
    public float EmissionRate { set => EmissionInterval = value > 0 ? 1 / value : 0; }
    public float EmissionInterval { get; set; }
    public float DistanceToSecondRatio { get; set; } = 1;
    public bool UnderwaterOnly { get; set; }
    public float AmountEmitted { get; set; }
}
