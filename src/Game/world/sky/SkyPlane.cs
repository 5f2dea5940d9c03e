/// <summary>The sky of an area. What is seen under water slides along with the camera.</summary>
public sealed class SkyPlane : Component
{
    [Stored] public Colour m_ghoulRushColor = Colour.Clear;
    [Stored] public float m_maxAlphaGhoulRush = 0.7f, m_maxFadeTime = 0.5f, m_underwaterUScrollRate = 1;

    private Material? m_underwaterMaterial, m_backgroundMaterial;
    private float m_fadeTime, fadesFrom, m_tileX = 1;
    private bool isGhoulRush;

    protected override void Wake()
    {
        if (Get<View>() is not { Materials.Length: > 0 } view) return;
        m_underwaterMaterial = view.Materials[0];
        var place = m_underwaterMaterial.GetVector("_MainTex_ST");
        // A tiling of 0 would also wipe out the scroll, which is multiplied by it in AfterFrame.
        m_tileX = place.X == 0 ? 1 : place.X;
    }

    protected override void FirstFrame()
    {
        // Starts as a finished fade, so nothing is blended until the rush first changes.
        m_fadeTime = m_maxFadeTime;
        if (Get<View>() is { Materials.Length: > 1 } view) m_backgroundMaterial = view.Materials[1];
    }

    protected override void AfterFrame()
    {
        // The first two numbers are the tiling, the last two the offset. With the camera at 10, a
        // tiling of 2 and a rate of 1, the offset is 20.
        m_underwaterMaterial?.Set("_MainTex_ST", new Vector4(m_tileX, 1, GameCamera.positionX * m_tileX * m_underwaterUScrollRate, 0));
        if (GameLogic.player is not { SharkType: SharkType.ghost } shark) return;
        // Fades from the alpha reached so far, so a rush that ends in the middle of a fade causes
        // no jump.
        if (isGhoulRush != shark.IsGoldRush) (isGhoulRush, fadesFrom, m_fadeTime) = (shark.IsGoldRush, m_ghoulRushColor.A, 0);
        if (m_fadeTime >= m_maxFadeTime) return;
        m_fadeTime = MathF.Min(m_fadeTime + Clock.Delta, m_maxFadeTime);
        // Halfway through a fade from 0 to 0.7 the alpha is 0.35; when the rush ends it goes back
        // to 0.
        m_ghoulRushColor.A = Maths.Lerp(fadesFrom, isGhoulRush ? m_maxAlphaGhoulRush : 0, m_fadeTime / m_maxFadeTime);
        m_backgroundMaterial?.Set("_Color", m_ghoulRushColor);
    }
}
