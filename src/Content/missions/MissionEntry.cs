namespace SharkTide.Content.missions;

/// <summary>One line of missions.json, which explains the fields.</summary>
public sealed class MissionEntry
{
    public const string File = "missions/missions.json";

    public SharkType shark;
    public string id = "", when = "", reset = "";
    public int count = 1, coins, gems;
    public float within, before;
}
