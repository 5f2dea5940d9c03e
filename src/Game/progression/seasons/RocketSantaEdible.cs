/// <summary>The higher Santa flies, the more he is worth.</summary>
public sealed class RocketSantaEdible : Edible
{
    [Stored] public int m_pointsForKillingAtTop = 100;

    private float m_bottomY, m_topY;

    public void SetTopAndBottomHeights(float bottom, float top) => (m_bottomY, m_topY) = (bottom, top);

    public override int GetPointsForKillingInCurrentState()
    {
        // Without a top above the bottom the share is 0, which avoids dividing by zero.
        var height = m_topY > m_bottomY ? Maths.Clamp01((Thing.Position.Y - m_bottomY) / (m_topY - m_bottomY)) : 0;
        // The cast cuts the fraction before multiplying: 62.5 at a multiplier of 2 pays 124, not
        // 125.
        return (int)Maths.Lerp(m_pointsForKilling, m_pointsForKillingAtTop, height) * GetStatePointsMultiplier();
    }
}
