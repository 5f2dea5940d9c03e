/// <summary>Keeps an object of the world map readable however far the map is zoomed.</summary>
public sealed partial class MapObjectResizer : Component
{
    [Stored] public Vector3 m_scaleMaxOrtho, m_scaleMinOrtho;
}
