/// <summary>Keeps the water of the menu as its designer wants it.</summary>
public sealed class MainmenuFog : Component
{
    [Stored] public Colour m_fogColor;
    [Stored] public float m_fogMin, m_fogMax = 100;

    protected override void Wake() => Apply();

    protected override void Frame() => Apply();

    private void Apply()
    {
        Stage.Globals.FogColour = m_fogColor;
        Stage.Globals.FogStart = m_fogMin;
        Stage.Globals.FogEnd = m_fogMax;
    }
}
