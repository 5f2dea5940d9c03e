/// <summary>Keeps an object of the world map readable however far the map is zoomed.</summary>
public sealed class MapObjectResizer : Component
{
    [Stored] public Vector3 m_scaleMaxOrtho = new(1, 1, 2), m_scaleMinOrtho = Vector3.One;

    protected override void Frame()
    {
        if (MapCameraController.m_instance is { } eye) Thing.LocalScale = eye.OrthographicInterp(m_scaleMinOrtho, m_scaleMaxOrtho);
    }
}
