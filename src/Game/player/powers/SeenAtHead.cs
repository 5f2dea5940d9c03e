/// <summary>
/// The picture turns a shark's head further than it is turned in play. What is seen of a breath or a tusk leaves the head that is seen,
/// and points between where that looks and where its parent aims.
/// </summary>
[FrameOrder(-34)]
public sealed class SeenAtHead : Component
{
    /// <summary>Of its way out of the picture: seen from the front, a jet would hide the face.</summary>
    private const float Depth = 0.5f;

    /// <summary>Seen from the mouth.</summary>
    [Stored] public Vector3 m_from;

    /// <summary>Degrees by which it points higher than the head.</summary>
    [Stored] public float m_rise;

    /// <summary>What the tusk has skewered: it lies at the parent in play, and is shown here.</summary>
    [Stored, Optional("then it carries nothing")] public Thing? m_load;

    protected override void AfterFrame()
    {
        if (Thing.Parent is not { } aim || Thing.GetAbove<ZELK.Player>() is not { } shark)
        {
            (Thing.LocalPosition, Thing.LocalRotation) = (default, Quaternion.Identity);
            return;
        }
        var head = shark.mouthPoint;
        var flank = head.GetAbove<ShownFlank>()!;
        var (picture, trunk) = (flank.PictureTurn, flank.m_trunk.Position);
        var (looks, way) = (Vector3.Transform(head.Right, picture), Vector3.Transform(head.Right + aim.Right, picture));
        Thing.Position = trunk + Vector3.Transform(head.PointToWorld(m_from) - trunk, picture);
        Thing.Rotation = Maths.FromTo(looks, way with { Z = Depth * way.Z }) * picture * head.Rotation * Maths.About(Vector3.UnitZ, m_rise);
        if (m_load.Alive()) (m_load.LocalPosition, m_load.LocalRotation) = (Thing.LocalPosition, Thing.LocalRotation);
    }

    protected override void PhysicsStep() => LayBack();
    protected override void Frame() => LayBack();

    private void LayBack() { if (m_load.Alive()) (m_load.LocalPosition, m_load.LocalRotation) = (default, Quaternion.Identity); }
}
