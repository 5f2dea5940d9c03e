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

    protected override void AfterFrame()
    {
        if (Thing.Parent is not { } aim) return;
        if (Thing.GetAbove<ZELK.Player>() is not { } shark)
        {
            (Thing.LocalPosition, Thing.LocalRotation) = (default, Quaternion.Identity);
            return;
        }
        var head = shark.mouthPoint;
        var way = head.Right + aim.Right;
        Thing.Position = head.PointToWorld(m_from);
        Thing.Rotation = Maths.FromTo(head.Right, way with { Z = Depth * way.Z }) * head.Rotation;
    }
}
