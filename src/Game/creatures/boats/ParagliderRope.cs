/// <summary>The tow rope between a speedboat and the seat of a parasail.</summary>
public sealed class ParagliderRope : Rope
{
    private const string Point = "RopePoint";

    private Thing? m_boatPoint, m_seatPoint;

    public void SetObjects(Thing objBoat, Thing objSeat)
    {
        (m_boatPoint, m_seatPoint) = (objBoat.Child(Point), objSeat.Child(Point));
        MakeSegments();
    }

    public void OnBlokeDied() => SpawnerManager.KillObject(Thing, false);

    protected override void Frame()
    {
        if (m_boatPoint.Alive() && m_seatPoint.Alive()) Hang(m_boatPoint.Position, m_seatPoint.Position);
    }
}
