/// <summary>Says for which shark a mission shell lies at its place.</summary>
public sealed partial class MissionShellData : Component
{
    [Stored] public SharkType sharkType;
    [Stored] public NewMission? missionToUnlock;
}
