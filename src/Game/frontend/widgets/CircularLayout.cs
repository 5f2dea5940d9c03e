/// <summary>Places its active children evenly on an arc.</summary>
[Unplaced("no screen stands in a ring")]
public sealed class CircularLayout : Component
{
    public enum Origin { TOP, RIGHT, BOTTOM, LEFT }

    [Stored] private Origin m_origin = Origin.TOP;
    [Stored] private bool m_rotateTargets, m_clockwise = true, m_skipMinAngle, m_skipMaxAngle;
    [Stored] private float m_radius = 10;
    [Stored] private ZELK.Range m_angleRange = new(0, 360);

    /// <summary>
    /// Pose and child count at the last layout; Frame compares against both to notice a change.
    /// </summary>
    private Matrix4x4 lastPose;

    /// <summary>Where the first angle lies.</summary>
    public Origin origin { get => m_origin; set => Set(ref m_origin, value); }

    /// <summary>Turns each child to its angle.</summary>
    public bool rotateTargets { get => m_rotateTargets; set => Set(ref m_rotateTargets, value); }

    public bool clockwise { get => m_clockwise; set => Set(ref m_clockwise, value); }

    /// <summary>Leaves the first place of the arc empty.</summary>
    public bool skipMinAngle { get => m_skipMinAngle; set => Set(ref m_skipMinAngle, value); }

    /// <summary>Leaves the last place of the arc empty.</summary>
    public bool skipMaxAngle { get => m_skipMaxAngle; set => Set(ref m_skipMaxAngle, value); }

    public float radius { get => m_radius; set => Set(ref m_radius, value); }

    /// <summary>In degrees.</summary>
    public ZELK.Range angleRange { get => m_angleRange; set => Set(ref m_angleRange, value); }

    /// <summary>
    /// Assigns and lays out at once, even if the value is the same, so setting several properties
    /// in a row places the children each time.
    /// </summary>
    private void Set<T>(ref T field, T value)
    {
        field = value;
        Refresh();
    }

    protected override void SwitchedOn() => Refresh();

    /// <summary>
    /// Only the pose of this object and the number of its children are watched. Switching a child
    /// on or off, or moving it by hand, changes neither, so call Refresh after that.
    /// </summary>
    protected override void Frame() { if (lastPose != Thing.ToWorld || Thing.Children.Count != count) Refresh(); }

    private int count;

    public void Refresh()
    {
        (lastPose, count) = (Thing.ToWorld, Thing.Children.Count);
        var active = 0;
        foreach (var child in Thing.Children) if (child.On) active++;
        if (active == 0) return;
        // Counts the gaps between places: n children have n - 1, and each skipped end adds one.
        // Four children on 0 to 360 have 3 gaps of 120 degrees, at 0, 120, 240 and 360, so the
        // first and last share a spot. With skipMaxAngle there are 4 gaps of 90, and they stand at
        // 0, 90, 180 and 270.
        var slots = active - 1 + (m_skipMinAngle ? 1 : 0) + (m_skipMaxAngle ? 1 : 0);
        // A single child has no gap; the 1 prevents a division by zero and leaves it at the lower
        // end.
        var step = MathF.Abs(m_angleRange.max - m_angleRange.min) / Math.Max(1, slots);
        var angle = m_angleRange.min + (m_skipMinAngle ? step : 0);
        foreach (var child in Thing.Children)
        {
            if (!child.On) continue;
            // Clockwise from TOP, 0 becomes 450, which points up, and 90 becomes 360, which points
            // right.
            Place(child, CorrectAngle(angle));
            angle += step;
        }
    }

    /// <summary>An angle of the arc as it counts on the canvas: 0 to the right, growing against the clock.</summary>
    public float CorrectAngle(float angle) => (m_clockwise ? 360 - angle : angle) + m_origin switch
    {
        Origin.TOP => 90,
        Origin.BOTTOM => -90,
        Origin.LEFT => 180,
        _ => 0,
    };

    private void Place(Thing child, float degrees)
    {
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        var at = new Vector2(cos, sin) * m_radius;
        if (child.Get<Area>() is { } area) area.Offset = at;
        else child.LocalPosition = at.XY0();
        // Written only while the option is on; switching it off leaves the children at the angles
        // they had.
        if (m_rotateTargets) child.LocalAngles = new Vector3(0, 0, degrees);
    }
}
