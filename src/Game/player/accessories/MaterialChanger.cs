/// <summary>Gives a whole model one other look, and its own back.</summary>
public sealed class MaterialChanger
{
    private View[] m_renderers = [];
    private Material[][] m_rendererMaterials = [];
    private Material[] m_targetMaterialArray = [];

    /// <summary>Particles, bands of light and what hangs on a tusk keep their looks.</summary>
    public void Init(Thing model, Material[] targetMaterials)
    {
        m_renderers = [.. model.GetAllBelow<View>().FindAll(static view =>
            view is not SketchView && !view.Thing.Has<ParticleView>() && view.Thing.Layer != GameLayers.Impaler)];
        m_rendererMaterials = Array.ConvertAll(m_renderers, static view => view.Materials);
        m_targetMaterialArray = targetMaterials;
    }

    public void SetTargetMaterial()
    {
        foreach (var view in m_renderers) if (view.Alive()) view.Materials = m_targetMaterialArray;
    }

    public void SetOriginalMaterial()
    {
        for (var i = 0; i < m_renderers.Length; i++) if (m_renderers[i].Alive()) m_renderers[i].Materials = m_rendererMaterials[i];
    }
}
