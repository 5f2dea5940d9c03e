/// <summary>
/// Colours a whole piece of the interface: greys it, dims it, lights it up, or paints it through a ramp. Everything below
/// shares one effect; changes of a frame are taken over together in the next one.
/// </summary>
public sealed class UIColorFX : Component
{
    /// <summary>Six values to be set at once.</summary>
    [Record]
    public sealed class Setup(Colour colorMultiply, Colour colorAdd, float alpha, float brightness, float saturation, float contrast)
    {
        public Setup() : this(Colour.White, Colour.Clear, 1, 0, 0, 0) { }

        public Colour colorMultiply = colorMultiply, colorAdd = colorAdd;
        public float alpha = alpha, brightness = brightness, saturation = saturation, contrast = contrast;
    }

    [Stored] public bool m_applyToFonts, m_applyToImages = true;
    [Stored] private Colour m_colorMultiply = Colour.White, m_colorAdd = Colour.Clear;
    [Stored] private bool m_colorRampEnabled, m_lateMultiply;
    [Stored, Optional("only needed while the ramp is enabled")] private Picture? m_colorRamp;
    [Stored] private float m_alpha = 1, m_brightness, m_saturation, m_contrast;

    private ColourEffect? m_imageMaterial, m_imageMaterialWithRamp, m_fontMaterial, m_imageMaterialReplacement, m_fontMaterialReplacement;
    private bool m_dirty = true, m_materialDirty = true;
    private int childCount;

    public Colour colorMultiply { get => m_colorMultiply; set => Set(ref m_colorMultiply, value); }
    public Colour colorAdd { get => m_colorAdd; set => Set(ref m_colorAdd, value); }

    /// <summary>Dark colours take its left end, light ones its right.</summary>
    public Picture? colorRamp { get => m_colorRamp; set => Set(ref m_colorRamp, value); }

    public float alpha { get => m_alpha; set => Set(ref m_alpha, value); }
    public float brightness { get => m_brightness; set => Set(ref m_brightness, value); }

    /// <summary>-1 is grey, 0 as painted.</summary>
    public float saturation { get => m_saturation; set => Set(ref m_saturation, value); }

    public float contrast { get => m_contrast; set => Set(ref m_contrast, value); }

    /// <summary>Multiplies after everything else.</summary>
    public bool lateMultiply { get => m_lateMultiply; set => Set(ref m_lateMultiply, value); }

    public ColourEffect? imageMaterial => m_imageMaterial;
    public ColourEffect? imageMaterialWithRamp => m_imageMaterialWithRamp;
    public ColourEffect? fontMaterial => m_fontMaterial;

    // Effects that others put on graphics of their own; they follow this one.
    public ColourEffect? imageMaterialReplacement { get => m_imageMaterialReplacement; set => Set(ref m_imageMaterialReplacement, value); }
    public ColourEffect? fontMaterialReplacement { get => m_fontMaterialReplacement; set => Set(ref m_fontMaterialReplacement, value); }

    /// <summary>Whoever switches the ramp calls <see cref="SetMaterialDirty"/> right after.</summary>
    public bool colorRampEnabled
    {
        get => m_colorRampEnabled;
        set
        {
            if (m_colorRampEnabled == value) return;
            DestroyMaterials();
            Set(ref m_colorRampEnabled, value);
        }
    }

    private void Set<T>(ref T field, T value)
    {
        field = value;
        m_dirty = true;
    }

    public void SetDirty() => m_dirty = true;
    public void SetMaterialDirty() => m_materialDirty = true;

    public void Apply(Setup? setup)
    {
        if (setup == null) return;
        m_colorMultiply = setup.colorMultiply;
        m_colorAdd = setup.colorAdd;
        m_alpha = setup.alpha;
        m_brightness = setup.brightness;
        m_saturation = setup.saturation;
        m_contrast = setup.contrast;
        m_dirty = true;
    }

    /// <summary>Colours as painted; multiplied and added ones stay.</summary>
    public void Reset()
    {
        m_brightness = m_saturation = m_contrast = 0;
        m_dirty = true;
    }

    protected override void SwitchedOn()
    {
        ApplyMaterials();
        m_dirty = m_materialDirty = true;
        Frame();
    }

    protected override void Frame()
    {
        // What was put below or taken away changes who takes part.
        if (childCount != Thing.Children.Count) m_materialDirty = true;
        if (m_materialDirty) ApplyMaterials();
        if (m_dirty) UpdateValues();
    }

    protected override void Removed() => DestroyMaterials();

    /// <summary>Hands the effects to everything below.</summary>
    public void ApplyMaterials()
    {
        m_materialDirty = false;
        childCount = Thing.Children.Count;
        if (m_applyToImages)
        {
            m_dirty |= m_imageMaterial == null;
            m_imageMaterial ??= new ColourEffect();
            if (m_colorRampEnabled) m_imageMaterialWithRamp ??= new ColourEffect();
            foreach (var image in Thing.GetAllBelow<Image>())
            {
                image.Effect = image.Thing == Thing && m_colorRampEnabled ? m_imageMaterialWithRamp : m_imageMaterial;
            }
        }
        if (!m_applyToFonts) return;
        m_dirty |= m_fontMaterial == null;
        m_fontMaterial ??= new ColourEffect();
        foreach (var label in Thing.GetAllBelow<Label>()) if (IsPlain(label)) label.Effect = m_fontMaterial;
    }

    /// <summary>Letters with a line around them keep their colours.</summary>
    public static bool IsPlain(Label label) => label.Outline.A <= 0 && label.Underlay.A <= 0;

    public void UpdateValues()
    {
        m_dirty = false;
        if (m_applyToImages)
        {
            UpdateMaterial(m_imageMaterial);
            if (m_colorRampEnabled) UpdateMaterial(m_imageMaterialWithRamp);
            UpdateMaterial(m_imageMaterialReplacement);
        }
        if (!m_applyToFonts) return;
        UpdateMaterial(m_fontMaterial);
        UpdateMaterial(m_fontMaterialReplacement);
    }

    public void UpdateMaterial(ColourEffect? material)
    {
        if (material == null) return;
        material.Multiply = m_colorMultiply;
        material.Add = m_colorAdd;
        material.Alpha = m_alpha;
        material.Brightness = m_brightness;
        material.Saturation = m_saturation;
        material.Contrast = m_contrast;
        material.MultiplyLast = m_lateMultiply;
        if (material == m_imageMaterialWithRamp) material.Ramp = m_colorRampEnabled ? m_colorRamp : null;
    }

    /// <summary>Whatever still carries them looks as it was painted.</summary>
    public void DestroyMaterials()
    {
        foreach (var material in (ColourEffect?[])[m_imageMaterial, m_imageMaterialWithRamp, m_imageMaterialReplacement, m_fontMaterial,
            m_fontMaterialReplacement])
        {
            if (material == null) continue;
            material.Multiply = Colour.White;
            material.Add = Colour.Clear;
            material.Alpha = 1;
            material.Brightness = 0;
            material.Saturation = 0;
            material.Contrast = 0;
            material.Ramp = null;
        }
        m_imageMaterial = m_imageMaterialWithRamp = m_imageMaterialReplacement = m_fontMaterial = m_fontMaterialReplacement = null;
    }
}
