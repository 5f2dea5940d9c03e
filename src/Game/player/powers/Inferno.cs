/// <summary>In a gold rush the shark swims in a ball of fire.</summary>
public sealed class Inferno : Component
{
    private const float ChanceOfWords = 0.5f;

    [Stored] public Thing m_infernoVFX = null!, m_infernoCollider = null!;

    /// <summary>
    /// The rush has to call StartInferno before fire or collider is on; until then both stay off.
    /// </summary>
    protected override void FirstFrame() => StopInferno();

    public void StartInferno()
    {
        if (Dice.Chance(ChanceOfWords)) Powers.SayAt(Thing.Position, "IG_TEXTPULSE_VIZIZADEREVOLVED_ATOMICBREATH", isDanger: true);
        // Picture and killing collider share one assignment, here and in StopInferno, so the fire
        // that is seen and the fire that kills cannot part.
        m_infernoVFX.On = m_infernoCollider.On = true;
    }

    public void StopInferno() => m_infernoVFX.On = m_infernoCollider.On = false;

    protected override void Frame() => Powers.FaceCamera(m_infernoVFX);
}
