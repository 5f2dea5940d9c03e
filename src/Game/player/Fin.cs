/// <summary>
/// Lets shots hit a fin where it is seen. The tail swings out of the plane in which all shots fly, so this is its picture in that plane.
/// </summary>
public sealed class Fin : Component
{
    [Stored] public Thing m_bone = null!;

    /// <summary>From root to tip, as its bone sees them.</summary>
    [Stored] public Vector3 m_from, m_to;

    /// <summary>That of the whole shark, which is off while nothing may hit it.</summary>
    [Stored] public Collider m_body = null!;

    private Collider m_collider = null!;

    protected override void Wake() => m_collider = Get<Collider>()!;

    protected override void AfterFrame()
    {
        m_collider.On = m_body.On;
        var (from, to) = (m_bone.PointToWorld(m_from).XY0(), m_bone.PointToWorld(m_to).XY0());
        Thing.Position = (from + to) / 2;
        Thing.Rotation = Maths.About(Vector3.UnitZ, Util.ToAngleDegreesXY(to - from));
    }
}
