/// <summary>
/// A shark rolls about its own axis as it climbs and dives, and a flat picture that it carries would be a bare line. This one points where
/// its carrier points it, and always shows the viewer its front.
/// </summary>
[FrameOrder(1)]
public sealed class SeenFlat : Component
{
    /// <summary>The axis about which it may turn, and the side that is its back.</summary>
    [Stored] public Vector3 m_way = Vector3.UnitX, m_back = Vector3.UnitZ;

    /// <summary>After all that moves its carrier. One that points at the viewer has no front, and stays as it is.</summary>
    protected override void AfterFrame()
    {
        var (way, back) = (Thing.DirectionToWorld(m_way), Thing.DirectionToWorld(m_back));
        var roll = MathF.Atan2(Vector3.Dot(Vector3.Cross(back, Vector3.UnitZ), way), Vector3.Dot(back, Vector3.UnitZ));
        Thing.Rotation = Maths.About(way, roll * Maths.ToDegrees) * Thing.Rotation;
    }
}
