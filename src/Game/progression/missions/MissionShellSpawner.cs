/// <summary>The place of a shell: it lies there for one shark, as long as its mission is closed.</summary>
[Unplaced("missions open without shells")]
public sealed class MissionShellSpawner : Spawner
{
    [Stored, Optional("it gives as any other place")] public MissionShellData? m_missionShellData;

    private bool IsWanted => !m_missionShellData.Alive()
        || Deza._Instance._MissionAchievementsManager.currentShark == m_missionShellData.sharkType
        && m_missionShellData.missionToUnlock.OrNone() is { Status: MissionStatus.eUnavailable };

    public override bool CanSpawn() => IsWanted && base.CanSpawn();
}
