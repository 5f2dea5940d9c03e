/// <summary>A ring that grows from the shark's place on the map, again and again. Its rates are per frame: the run is paused.</summary>
public sealed class MapRadarBleeper : Component
{
    [Stored] public Vector3 m_startScale = new(0.1f);
    [Stored] public Vector3 m_endScaleMaxOrtho = new(5), m_scaleRateMaxOrtho = new(0.15f);
    [Stored] public Vector3 m_endScaleMinOrtho = new(0.6f), m_scaleRateMinOrtho = new(0.02f);

    private Vector3 m_endScale = Vector3.One, m_scaleRate = new(0.1f);

    protected override void FirstFrame()
    {
        if (GameLogic.player is { } shark) Thing.Teleport(shark.position.WithZ(Thing.Position.Z));
        Restart();
    }

    protected override void Frame()
    {
        if (Thing.LocalScale.X <= m_endScale.X) Thing.LocalScale += m_scaleRate; else Restart();
    }

    private void Restart()
    {
        Thing.LocalScale = m_startScale;
        Thing.MarkTeleported();
        if (MapCameraController.m_instance is not { } eye) return;
        m_endScale = eye.OrthographicInterp(m_endScaleMinOrtho, m_endScaleMaxOrtho);
        m_scaleRate = eye.OrthographicInterp(m_scaleRateMinOrtho, m_scaleRateMaxOrtho);
    }
}
