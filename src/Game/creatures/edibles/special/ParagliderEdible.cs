/// <summary>The higher he hangs when he is eaten, the more he is worth.</summary>
public class ParagliderEdible : Edible
{
    [Stored] public int m_pointsForKillingAtTop = 100;

    private float m_bottomY, m_topY;

    public void SetTopAndBottomHeights(float bottom, float top) => (m_bottomY, m_topY) = (bottom, top);

    public override int GetPointsForKillingInCurrentState() => GetStatePointsMultiplier()
        * (int)Maths.Lerp(m_pointsForKilling, m_pointsForKillingAtTop, Maths.Between(m_bottomY, m_topY, position.Y));
}
