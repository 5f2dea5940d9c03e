/// <summary>Lets the part of the picture that lies under water waver.</summary>
public sealed class PostProcess_Distortion : ImagePass
{
    [Stored] public Picture? m_offsetTex;
    [Stored] public float m_effectStrength, m_effectSpeed = 1, m_multiplier = 1;
    [Stored, Optional("then the water of the scene is looked up")] public Thing? m_water;

    /// <summary>
    /// Both offsets start at 0 and drift apart only because Drift draws a new random step for each.
    /// </summary>
    private float m_offSetA, m_offSetB, m_waterHeight;

    protected override void Wake() => Material ??= new Material("distortion");

    protected override void Frame()
    {
        m_offSetA = Drift(m_offSetA);
        m_offSetB = Drift(m_offSetB);
        if (!m_water.Alive()) m_water = World.Find("Water");
        // Worked out anew each frame because camera and water may move. Without water or a camera
        // the last height stays in use.
        if (m_water.Alive() && Get<Camera>() is { } camera) m_waterHeight = camera.WorldToView(m_water.Position).Y;
    }

    /// <summary>
    /// The step is a random 0.1 to 0.5 of the elapsed time times the speed. Past 1 / m_multiplier
    /// it starts again: with a multiplier of 4, after 0.25.
    /// </summary>
    private float Drift(float offset)
    {
        offset += Clock.Delta * m_effectSpeed * Dice.Between(0.1f, 0.5f);
        return offset > 1 / m_multiplier ? 0 : offset;
    }

    protected override void Prepare(Camera camera) => Material!
        .Set("_OffSetTex", m_offsetTex).Set("_EffectStrength", m_effectStrength)
        .Set("_OffSetA", m_offSetA).Set("_OffSetB", m_offSetB)
        .Set("_Multiplier", m_multiplier).Set("_WaterHeight", m_waterHeight);
}
