/// <summary>Lets the picture sway under water, the more the deeper the shark is.</summary>
public sealed class TwirlController : Component
{
    private const float FullDepth = 25, Most = 0.75f, SecondsApart = 5;

    [Stored] public float m_intensity = 5, m_speed = 0.5f;

    private TwirlEffect[] m_effects = [];
    private float[] m_offsets = [];

    protected override void FirstFrame()
    {
        m_effects = [.. Thing.GetAll<TwirlEffect>()];
        m_offsets = new float[m_effects.Length];
        // The second effect runs 5 seconds ahead of the first, so several effects do not sway in
        // step.
        for (var i = 0; i < m_offsets.Length; i++) m_offsets[i] = i * SecondsApart;
    }

    protected override void Frame()
    {
        // Above the surface, or without a player, the depth is 0 and the picture stays still.
        var depth = GameLogic.player is { } shark ? MathF.Min(shark.position.Y, 0) : 0;
        // At a height of -10 the share is 10 / 25 = 0.4; from -18.75 downwards it stays at 0.75.
        var share = Math.Clamp(-depth / FullDepth, 0, Most);
        for (var i = 0; i < m_effects.Length; i++)
        {
            m_effects[i].angle = share * MathF.Sin((float)(Clock.Now + m_offsets[i]) * m_speed) * m_intensity;
        }
    }
}
