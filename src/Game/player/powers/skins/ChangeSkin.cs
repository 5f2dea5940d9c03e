/// <summary>Changes the look of a body over time: from one skin to another, into glass and back, or to a second skin and back.</summary>
public sealed class ChangeSkin : Component
{
    private const string Blends = "BLEND_TEXTURES", Cloaks = "CLOAKING", BlendValue = "_BlendValue";

    [Stored] public View m_renderer = null!;
    [Stored] public float m_materialInterpolationDuration = 2, m_alphaInterpolationDuration = 2;
    private Picture? m_matTo;
    /// <summary>
    /// Seconds into the blend. Skin changes and second-skin blends both move this one clock, and
    /// both write the same blend value.
    /// </summary>
    private float m_currentMaterialInterpolationTime;
    private bool m_doMaterialInterpolation, m_playTextureBlend, m_playInverse;

    /// <summary>Where the last blend ended: 1 at the second skin, 0 at the first.</summary>
    private float m_blendTextureFactor;
    private float m_alphaFrom, m_alphaTo, m_currentAlphaInterpolationTime;
    private bool m_doAlphaInterpolation;

    /// <summary>At its end the new skin is the body's own.</summary>
    public void StartMaterialInterpolation(Picture? from, Picture? to)
    {
        SetFeature(Blends, "_EnableBlending", true);
        m_doMaterialInterpolation = true;
        m_currentMaterialInterpolationTime = 0;
        m_matTo = to;
        // The old skin is the main texture and the new one lies over it as the blend value rises
        // from 0.
        SetMainTexture(from);
        SetTextureToMaterial(to);
    }

    /// <summary>The new skin at once, whatever was fading in.</summary>
    public void SetSkin(Picture? skin)
    {
        m_doMaterialInterpolation = false;
        // At the end of a fade the new skin becomes the main texture and the blend value goes back
        // to 0. As it was fully shown already, the look stays the same.
        SetMainTexture(skin);
        SetFloatToMaterial(BlendValue, 0);
        SetFeature(Blends, "_EnableBlending", false);
    }

    /// <summary>At 1 the body is as clear as glass.</summary>
    public void StartAlphaInterpolation(float from, float to)
    {
        SetFeature(Cloaks, "_EnableCloaking", true);
        SetFloatToMaterial("_CloakingIntensity", from);
        // Nothing fades until Frame sees this flag; FadeCloak clears it when the time is up.
        m_doAlphaInterpolation = true;
        m_currentAlphaInterpolationTime = 0;
        m_alphaFrom = from;
        m_alphaTo = to;
    }

    /// <summary>To the second skin that the material has, or back from it.</summary>
    public void StartBlendTextures(bool inverse)
    {
        EnableFeature(Blends, true);
        (m_playTextureBlend, m_playInverse) = (true, inverse);
        // The way back starts at the full time and runs down to 0, so the same share serves both
        // ways.
        m_currentMaterialInterpolationTime = inverse ? m_materialInterpolationDuration : 0;
    }

    public bool BlendTextureFinished() => !m_playTextureBlend;
    /// <summary>
    /// An exact comparison will do, as the factor is only ever set to 0 or 1.
    /// </summary>
    public bool BlendTextureFinished(float value) => !m_playTextureBlend && m_blendTextureFactor == value;

    protected override void Frame()
    {
        // SetSkin also clears the flag, which ends the fade.
        if (m_doMaterialInterpolation && Blend(Clock.Delta) >= 1) SetSkin(m_matTo);
        if (m_doAlphaInterpolation) FadeCloak();
        if (!m_playTextureBlend) return;
        var end = m_playInverse ? 0 : 1;
        // The clamp in Blend makes the last share exactly 0 or 1, so this test can't miss the end.
        if (Blend(m_playInverse ? -Clock.Delta : Clock.Delta) == end) (m_playTextureBlend, m_blendTextureFactor) = (false, end);
    }

    private float Blend(float step)
    {
        // Held between 0 and the duration, so a long frame can't overshoot. At a duration of 2,
        // half a second gives a share of 0.25.
        m_currentMaterialInterpolationTime = Math.Clamp(m_currentMaterialInterpolationTime + step, 0, m_materialInterpolationDuration);
        var share = m_currentMaterialInterpolationTime / m_materialInterpolationDuration;
        SetFloatToMaterial(BlendValue, share);
        return share;
    }

    private void FadeCloak()
    {
        m_currentAlphaInterpolationTime += Clock.Delta;
        var share = m_currentAlphaInterpolationTime / m_alphaInterpolationDuration;
        SetFloatToMaterial("_CloakingIntensity", Maths.Lerp(m_alphaFrom, m_alphaTo, share));
        if (share < 1) return;
        m_doAlphaInterpolation = false;
        // The feature is switched off only when the body is solid again. If the fade ends at
        // another value, the material still needs it to stay clear.
        if (m_alphaTo == 0) SetFeature(Cloaks, "_EnableCloaking", false);
    }

    // ---- every material of the body

    public void SetFloatToMaterial(string tag, float value) { foreach (var material in m_renderer.OwnMaterials) material.Set(tag, value); }
    public void SetIntToMaterial(string tag, int value) => SetFloatToMaterial(tag, value);
    public void SetColorToMaterial(string tag, Colour value) { foreach (var material in m_renderer.OwnMaterials) material.Set(tag, value); }
    /// <summary>
    /// Sets the skin that is blended in, not the main one, so it shows only as far as the blend
    /// value lets it.
    /// </summary>
    public void SetTextureToMaterial(Picture? skin) { foreach (var material in m_renderer.OwnMaterials) material.Set("_NewTex", skin); }
    public void EnableFeature(string keyword, bool on) { foreach (var material in m_renderer.OwnMaterials) material.Keyword(keyword, on); }
    /// <summary>
    /// Each slot gets the same material, and the number of slots stays as it was.
    /// </summary>
    public void SetMaterial(Material material) => m_renderer.Materials = Array.ConvertAll(m_renderer.Materials, _ => material);

    private void SetMainTexture(Picture? skin) { foreach (var material in m_renderer.OwnMaterials) material.Set("_MainTex", skin); }

    private void SetFeature(string keyword, string value, bool on)
    {
        // The keyword and the number of the same feature are set together, on each material of the
        // body.
        EnableFeature(keyword, on);
        SetIntToMaterial(value, on ? 1 : 0);
    }
}
