/// <summary>The missions of the sharks, and whether they listen at the moment.</summary>
public sealed partial class MissionAchievementsManager : Component
{
    public bool IsMissionsSystemEnabled { get; private set; }

    public void SetMissionsSystemEnabled(bool value) => IsMissionsSystemEnabled = value;
}
