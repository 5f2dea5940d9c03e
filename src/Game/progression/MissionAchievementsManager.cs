/// <summary>The missions of the sharks, and whether they listen at the moment.</summary>
public sealed partial class MissionAchievementsManager : Component
{
    /// <summary>The missions of each shark, by its number.</summary>
    public NewMission[][] newMissions = Array.ConvertAll(new NewMission[SharkStats.numPlayerSharkTypes][], static _ => Array.Empty<NewMission>());

    public bool IsMissionsSystemEnabled { get; private set; }

    public int GetTotalNumCompleteMissions() => 0;
    public void SetMissionsSystemEnabled(bool value) => IsMissionsSystemEnabled = value;
}
