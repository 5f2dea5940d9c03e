public enum MissionStatus { eUnavailable, eAvailable, eActive, eCompleted }

/// <summary>Something a shark has to do.</summary>
public abstract partial class NewMission : Component
{
    public MissionStatus Status { get; set; }

    public string GetAchievementID() => Thing.Name;
}
