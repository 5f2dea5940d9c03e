/// <summary>A cage with divers below a boat. Not available yet.</summary>
public partial class SharkCage : Component
{
    public enum SpawnType { none = -1, filmCrew, tourist, spearGunner }

    public bool m_requestExplode, m_explodeDueToEating;

    /// <summary>For a second after the shark has rammed it.</summary>
    public bool recentlyJolted { get; set; }

    public void RequestExplode(bool dueToEating) => (m_requestExplode, m_explodeDueToEating) = (true, dueToEating);
}
