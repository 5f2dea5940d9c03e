/// <summary>One finger turns its object, two zoom the camera of the sharks.</summary>
public sealed class SharkRotator : Component
{
    public const string CameraName = "SharksCamera";

    /// <summary>Degrees for a canvas unit of a finger's way: in a second's worth of frame time, and of a pinch.</summary>
    private const float TurnRate = 15, ZoomRate = 0.1f;

    /// <summary>Fields of view.</summary>
    [Stored] public float m_minZoom = 30, m_maxZoom = 100;

    private Vector3 m_rotation;
    private Camera? m_cam;
    private float m_fieldOfViewOriginal;

    protected override void FirstFrame()
    {
        m_rotation = Thing.WorldAngles;
        m_cam = World.Find(CameraName)?.Get<Camera>();
        if (m_cam.Alive()) m_fieldOfViewOriginal = m_cam.FieldOfView;
    }

    public void Reset()
    {
        m_rotation = Vector3.Zero;
        if (m_cam.Alive()) m_cam.FieldOfView = m_fieldOfViewOriginal;
    }

    protected override void Frame()
    {
        UpdateRotate();
        UpdateZoom();
    }

    private void UpdateRotate()
    {
        if (Input.Touches is not [var finger]) return;
        m_rotation += new Vector3(0, -finger.Moved.X, finger.Moved.Y) * (Clock.Delta * TurnRate);
        Thing.Rotation = Maths.FromAngles(m_rotation);
    }

    private void UpdateZoom()
    {
        if (Input.Touches is not [var one, var other]) return;
        var before = Vector2.Distance(one.Position - one.Moved, other.Position - other.Moved);
        zoom((Vector2.Distance(one.Position, other.Position) - before) * ZoomRate);
    }

    public void zoom(float increment)
    {
        if (m_cam.Alive()) m_cam.FieldOfView = Math.Clamp(m_cam.FieldOfView - increment, m_minZoom, m_maxZoom);
    }
}
