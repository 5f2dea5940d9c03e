namespace ZELK;

/// <summary>The robot shark eats mines and shoots with them. It does not yet.</summary>
public partial class Player
{
    public void IncrementRoboMinesProjectilesStored() { }
    public void DecrementRoboMineStored() { }
    public bool RoboHasMines => m_roboMinesProjectilesStored > 0;
    public void ForceUpdateRoboMinesIndicators() { }
    public void AttemptFireRoboMissile() { }
    public void FireRoboMissile(Vector3 pointDir) { }
    private void UpdateRoboMinesIndicators() { }
    private void UpdateFireRoboMissile() { }
}
