/// <summary>The rope between a boat and its cage. It goes when either end does.</summary>
public sealed class GenericRope : Rope
{
    private Thing? m_topPoint, m_bottomPoint;

    public void SetTransforms(Thing trTop, Thing trBottom)
    {
        (m_topPoint, m_bottomPoint) = (trTop, trBottom);
        MakeSegments();
    }

    protected override void Frame()
    {
        if (m_topPoint.Alive() && m_bottomPoint.Alive()) Hang(m_topPoint.Position, m_bottomPoint.Position);
        else SpawnerManager.KillObject(Thing, false);
    }
}
