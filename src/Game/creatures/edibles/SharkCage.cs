/// <summary>A cage with divers in it. It is not available yet.</summary>
public partial class SharkCage : Component
{
    public enum SpawnType { none = -1, filmCrew, tourist, spearGunner }
}
