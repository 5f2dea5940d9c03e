/// <summary>The beam that goes round over the map. It hangs on the map's camera and fills its view at every zoom.</summary>
public sealed class MapRadarSweeper : Component
{
    private const float SizeAtScaleOne = 50;

    /// <summary>Degrees a frame, about its own y axis.</summary>
    [Stored] public float m_sweepSpeed = 1;

    private Camera m_mapCam = null!;

    protected override void FirstFrame() => m_mapCam = Thing.GetAbove<Camera>()!;

    protected override void Frame()
    {
        Thing.LocalScale = new Vector3(m_mapCam.Height / 2 / SizeAtScaleOne);
        Thing.LocalRotation = Quaternion.Normalize(Thing.LocalRotation * Maths.About(Vector3.UnitY, m_sweepSpeed));
    }
}
