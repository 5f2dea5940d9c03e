/// <summary>Worth more when it is caught in the air.</summary>
public class FlyingFishEdible : Edible
{
    [Stored] public int m_pointsForKillingAboveWater = 100;

    public override int GetPointsForKillingInCurrentState() =>
        (position.Y > 0 ? m_pointsForKillingAboveWater : m_pointsForKilling) * GetStatePointsMultiplier();
}
