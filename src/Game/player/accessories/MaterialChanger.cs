/// <summary>Gives a whole model one other look, and its own back as it is by then.</summary>
public sealed class MaterialChanger
{
    private View[] m_renderers = [];
    private Material[] m_targetMaterialArray = [];

    /// <summary>Particles, bands of light and what hangs on a tusk keep their looks.</summary>
    public void Init(Thing model, Material[] targetMaterials)
    {
        m_renderers = [.. model.GetAllBelow<View>()
            .FindAll(static view => view is not SketchView && !view.Thing.Has<ParticleView>() && view.Thing.Layer != GameLayers.Impaler)];
        m_targetMaterialArray = targetMaterials;
    }

    public void SetTargetMaterial() => Cover(m_targetMaterialArray);
    public void SetOriginalMaterial() => Cover(null);

    private void Cover(Material[]? looks) { foreach (var view in m_renderers) if (view.Alive()) view.Cover = looks; }
}
