namespace ZELK;

/// <summary>
/// A bubble round a whole shark. On the neck alone it would nod and swing with each bite and turn: it lies along the body as that is seen.
/// </summary>
[FrameOrder(1)]
public sealed class RoundBody : Component
{
    /// <summary>Whom it surrounds, and how far ahead of that one's own place the middle of the body is.</summary>
    [Stored, Optional("until a shark wears it")] public Thing? m_body;
    [Stored] public float m_ahead;

    protected override void AfterFrame()
    {
        if (!m_body.Alive()) return;
        // Round about its length, so that it doesn't matter how the shark rolls.
        var way = m_body.DirectionToWorld(Vector3.UnitX);
        Thing.Position = m_body.Position + way * (m_ahead * m_body.Scale.X);
        if (way.WithZ(0).Length() > 0.1f) Thing.Rotation = Maths.About(Vector3.UnitZ, MathF.Atan2(way.Y, way.X) * Maths.ToDegrees - 90);
    }
}
