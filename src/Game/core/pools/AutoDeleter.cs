/// <summary>Removes its object after a while, fading it out before. Life stands still while the game is paused.</summary>
public sealed partial class AutoDeleter : Component
{
    private const int FadeQueue = 2999;

    [Stored] private float m_lifeTime;
    private View? m_modelRenderer;

    public SharedData? TheSharedData { get; private set; }

    /// <summary>It has not stayed longer than it was meant to.</summary>
    public bool HasTimeLeft => m_lifeTime > 0;

    /// <summary>Joins the group whose life and fade times it takes over. Only the first call counts.</summary>
    public void Initialize(SharedData? data)
    {
        if (TheSharedData != null) return;
        TheSharedData = data;
        if (data == null)
        {
            ZELK.ZELKLogger.LogError("Null shared data has been passed into this AutoDeleter for object: " + Thing.Name, Thing);
            return;
        }
        m_lifeTime = data.m_lifeTime;
        data.Retain();
        if (data.m_fadeTime > 0) m_modelRenderer = (View?)Thing.GetBelow<MeshView>() ?? Thing.GetBelow<SkinnedView>();
    }

    protected override void Frame()
    {
        if (App.paused) return;
        m_lifeTime -= Clock.Delta;
        if (m_lifeTime <= 0) SpawnerManager.KillObject(Thing, false);
        else if (m_modelRenderer.Alive() && m_lifeTime < TheSharedData!.m_fadeTime) Fade(m_modelRenderer, TheSharedData);
    }

    private void Fade(View view, SharedData group)
    {
        if (group.FadeMaterial == null && !group.IsReleased && view.Material is { } shown) group.FadeMaterial = SeeThrough(shown, Thing);
        if (group.FadeMaterial is not { } material)
        {
            ZELK.ZELKLogger.LogError("Shared data material is null: " + Thing.Name, Thing);
            m_modelRenderer = null;
            return;
        }
        if (view.Material != material) view.Material = material;
        material.Set("_Alpha", Maths.Clamp01(m_lifeTime / group.m_fadeTime));
    }

    /// <summary>A copy of the material that can fade.</summary>
    internal static Material SeeThrough(Material shown, Thing about)
    {
        var material = shown.OwnCopy();
        if (ShaderManager.IsAlphaVariant(material)) return material;
        if (ShaderManager.GetAlphaVariant(material.Shader) is { } variant) material.Shader = variant;
        else ZELK.ZELKLogger.LogError("No alpha variant for material: " + material, about);
        material.Queue = FadeQueue;
        return material;
    }

    protected override void Removed()
    {
        if (TheSharedData != null) TheSharedData.Release();
        else ZELK.ZELKLogger.LogError("Shared data has not been set on AutoDeleter for object: " + Thing.Name);
    }
}
