/// <summary>Keeps a piece of the interface over a point of the world map, however that is moved and zoomed.</summary>
[FrameOrder(100)]
public sealed class MapPin : Component
{
    /// <summary>How near its middle comes to the edges of the picture; zero goes wherever the point is.</summary>
    [Stored] public Vector2 m_margin;

    public Vector3 m_point;

    /// <summary>How far its place stretches to both sides. It stands in the middle of what is seen of that.</summary>
    public float m_reach;

    protected override void AfterFrame()
    {
        if (MapCameraController.m_instance?.Get<Camera>() is not { } eye) return;
        var at = eye.WorldToScreen(m_point).XY();
        if (m_margin != Vector2.Zero) at = Within(at, eye.WorldToScreen(m_point + new Vector3(m_reach, 0, 0)).X - at.X);
        Thing.Position = at.XY0();
    }

    private Vector2 Within(Vector2 at, float reach)
    {
        var room = Interface.Size - m_margin;
        var (left, right) = (MathF.Max(at.X - reach, 0), MathF.Min(at.X + reach, Interface.Size.X));
        Thing.GetOrAdd<Group>().Opacity = right - left > m_margin.X ? 1 : 0;
        return new Vector2(Math.Clamp((left + right) / 2, m_margin.X, room.X), Math.Clamp(at.Y, m_margin.Y, room.Y));
    }
}
