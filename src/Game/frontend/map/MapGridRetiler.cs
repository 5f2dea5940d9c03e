/// <summary>Chooses how fine the grid over the map is.</summary>
public sealed class MapGridRetiler : Component
{
    /// <summary>A square card with a repeating picture of one cell.</summary>
    [Stored] public MeshView m_mapGridProjector = null!;

    /// <summary>The sizes of the view at which the spacing changes.</summary>
    [Stored] public float[] m_gridOrthoIntervals = [40, 90];

    /// <summary>Half the width of a cell.</summary>
    public float ProjectorSize { get; private set; }

    protected override void FirstFrame() => RetileAtZoom(MapCameraController.m_defaultOrthoSize);

    public void RetileAtZoom(float orthoSize)
    {
        var spacing = MapCameraController.m_minOrthoSize;
        foreach (var interval in m_gridOrthoIntervals) if (orthoSize >= interval) spacing = interval;
        ProjectorSize = spacing / ((orthoSize - spacing) / 10 + 5);
        var cells = m_mapGridProjector.Thing.LocalScale.XY() / (2 * ProjectorSize);
        m_mapGridProjector.OwnMaterial.Place("_MainTex", cells, -cells / 2);
    }
}
