/// <summary>Lets something that hangs swing about its x axis.</summary>
public sealed class SharkSwinger : Component
{
    /// <summary>Degrees to each side, and degrees a second by which the phase of the swing goes on.</summary>
    [Stored] public float m_rotRange = 5, m_baseRotRate = 150;

    private Vector3 m_initRot;
    private float m_rotPhase, m_rotRate;

    protected override void FirstFrame()
    {
        m_initRot = Thing.WorldAngles;
        m_rotPhase = Dice.Between(0, 360);
        m_rotRate = m_baseRotRate * Dice.Between(0.9f, 1.1f);
    }

    protected override void Frame()
    {
        Thing.WorldAngles = m_initRot + Vector3.UnitX * (MathF.Sin(m_rotPhase * Maths.ToRadians) * m_rotRange);
        m_rotPhase = Util.FixAngleDegrees(m_rotPhase + Clock.Delta * m_rotRate);
    }
}
