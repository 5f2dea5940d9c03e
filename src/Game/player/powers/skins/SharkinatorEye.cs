/// <summary>Part of a skin: an eye that flashes now and then.</summary>
public sealed class SharkinatorEye : Component
{
    /// <summary>From the body's "EyePos" to the eye.</summary>
    public static readonly Vector3 Offset = new(1.7f, -0.54f, -1.28f);

    [Stored] public Thing m_eyeGO = null!;
    [Stored] public float m_minRandTime = 1, m_maxRandTime = 5;
    private ParticleView? m_eyeEffect;
    private float m_maxDurationTime, m_timer;
    private Thing? m_eyeInstance;

    protected override void FirstFrame()
    {
        // Without an "EyePos" below the parent no eye is made; m_eyeEffect then stays null and
        // Frame returns before it counts.
        if (Thing.Parent?.FindBelow("EyePos") is not { } socket) return;
        m_eyeInstance = Templates.Make(m_eyeGO, under: socket);
        (m_eyeInstance.LocalPosition, m_eyeInstance.LocalScale) = (Offset, Vector3.One);
        m_eyeEffect = m_eyeInstance.GetBelow<ParticleView>();
        m_maxDurationTime = Dice.Between(m_minRandTime, m_maxRandTime);
    }

    protected override void Frame()
    {
        // The time is added only after the first two tests, so a pause does not bring the next
        // flash nearer. Each flash draws a new wait, by default between 1 and 5.
        if (App.paused || !m_eyeEffect.Alive() || (m_timer += Clock.Delta) <= m_maxDurationTime) return;
        (m_timer, m_maxDurationTime) = (0, Dice.Between(m_minRandTime, m_maxRandTime));
        m_eyeEffect.PlayAll();
    }

    /// <summary>
    /// The eye hangs below a socket found through the parent, so it is removed here explicitly.
    /// </summary>
    protected override void Removed() { if (m_eyeInstance.Alive()) m_eyeInstance.Remove(); }
}
