/// <summary>Says for which shark a mission shell lies at its place.</summary>
[Unplaced("missions open without shells")]
public sealed partial class MissionShellData : Component
{
    [Stored] public SharkType sharkType;
    [Stored] public NewMission? missionToUnlock;
}
