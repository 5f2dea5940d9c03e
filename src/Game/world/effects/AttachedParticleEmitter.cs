/// <summary>
/// Leaves bursts along the way of a moving object, spaced by time and by distance: blood from a mouth, flames of something that burns.
/// </summary>
public sealed partial class AttachedParticleEmitter : Component
{
    private const int MostAtOnce = 30;

    private Vector3 m_previousEmitPosition;
    private float m_emissionBacklog;

    /// <summary>From the object to where the bursts appear; by itself a little before it.</summary>
    public Vector3 ParticleWorldOffset { get; set; } = new(0, 0, -1);

    public ParticleManager.ID ParticlesToEmit { get; set; } = ParticleManager.ID.none;
    public bool UnderwaterOnly { get; set; }

    /// <summary>Seconds for each burst; 0 ends the trail.</summary>
    public float EmissionInterval { get; set; }

    /// <summary>Metres that count as one second.</summary>
    public float DistanceToSecondRatio { get; set; } = 1;

    /// <summary>How much was used up; the user may read it and start from 0 again.</summary>
    public float AmountEmitted { get; set; }

    /// <summary>Bursts a second; 0 ends the trail.</summary>
    public float EmissionRate
    {
        set
        {
            // After a pause there must be no line of bursts across the gap.
            if (value > 0 && EmissionInterval <= 0) m_previousEmitPosition = Thing.Position;
            EmissionInterval = value > 0 ? 1 / value : 0;
        }
    }

    protected override void FirstFrame() => m_previousEmitPosition = Thing.Position;

    protected override void Frame()
    {
        if (App.paused || EmissionInterval <= 0) return;
        var place = Thing.Position + ParticleWorldOffset;
        m_emissionBacklog += MathF.Max(Vector3.Distance(m_previousEmitPosition, place) / DistanceToSecondRatio, Clock.Delta);
        if (m_emissionBacklog < 0) return;
        var bursts = (int)(m_emissionBacklog / EmissionInterval) + 1;
        m_emissionBacklog -= bursts * EmissionInterval;
        AmountEmitted += bursts * EmissionInterval;
        // Somebody may have put the object far away.
        for (var i = Math.Max(0, bursts - MostAtOnce); i < bursts; i++)
        {
            var at = Maths.Lerp(m_previousEmitPosition, place, i / (float)bursts);
            if (!UnderwaterOnly || at.Y < 0) ParticleManager.EmitBatchedParticle(ParticlesToEmit, at);
        }
        m_previousEmitPosition = place;
    }
}
