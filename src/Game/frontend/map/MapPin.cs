/// <summary>Keeps a piece of the interface over a point of the world map, however that is moved and zoomed.</summary>
[FrameOrder(100)]
public sealed class MapPin : Component
{
    public Vector3 m_point;

    protected override void AfterFrame()
    {
        if (MapCameraController.m_instance.OrNone()?.Get<Camera>() is { } eye) Thing.Position = eye.WorldToScreen(m_point).WithZ(0);
    }
}
