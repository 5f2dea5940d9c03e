/// <summary>The giant crab grows each time it is beaten.</summary>
public enum GiantCrabType { none, small, medium, large, largeFinal }

/// <summary>On the place of a giant crab: which one it is, and how it was when it left the view.</summary>
public sealed class GiantCrabSpawnerData : Component
{
    /// <summary>The last one that was beaten: it decides which one comes next.</summary>
    public static GiantCrabType ms_lastKilledType;

    [Stored] public GiantCrabType m_crabType = GiantCrabType.small;

    private float m_health = 1;
    private Vector3 m_deathPos;
    private Quaternion m_deathRot = Quaternion.Identity;

    public float health { get => m_health; set => m_health = value; }
    public Vector3 deathPos { get => m_deathPos; set => m_deathPos = value; }
    public Quaternion deathRot { get => m_deathRot; set => m_deathRot = value; }
}
