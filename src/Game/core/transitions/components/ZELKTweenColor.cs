/// <summary>Lets the tint of its material swing between two colours.</summary>
public class ZELKTweenColor : Component
{
    [Stored] public Colour m_from = Colour.White;
    [Stored] public Colour m_to = Colour.White;

    /// <summary>Swings a second.</summary>
    [Stored] public float m_frequency = 1;
    private Material? m_material;

    protected override void Wake() => m_material = Get<View>()?.OwnMaterial;

    protected override void Frame()
    {
        var swing = ((float)Math.Sin(m_frequency * 6.28 * Clock.Now) + 1) * 0.5f;
        m_material?.Set("_Tint", Colour.Lerp(m_from, m_to, swing));
    }
}
