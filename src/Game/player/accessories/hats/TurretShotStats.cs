/// <summary>How a hat shoots on one size of shark.</summary>
[Record]
public class TurretShotStats
{
    /// <summary>Units a second; a laser's are multiplied by the size of its barrel.</summary>
    public float m_boltBaseSpeed = 20;
    public int m_burstSize = 1;

    /// <summary>Shots a second within a burst, and seconds between bursts.</summary>
    public float m_burstRateOfFire = 10, m_burstDelay = 1;
}
