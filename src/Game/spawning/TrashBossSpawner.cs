/// <summary>Gives the boss of a zone of the clean-up, and marks the zone when he is beaten.</summary>
public sealed class TrashBossSpawner : Spawner
{
    [Stored] public string m_REZZoneSku = "";
    [Stored] public int m_bossHitsToKill = 5;

    protected override void InitSpawnedObject(Thing obj)
    {
        if (obj.Get<AITrashBoss>() is { } boss) boss.m_hitsToKillIt = m_bossHitsToKill;
    }

    public override void OnSpawnedObjectKilled(SpawnedObject sp, bool onlyCulled)
    {
        base.OnSpawnedObjectKilled(sp, onlyCulled);
        if (onlyCulled || m_rezAreaData == null) return;
        if (!m_rezAreaData.mBossDefeated) ZELKAnalytics.ReportREZBoss(m_REZZoneSku, m_REZZoneSku);
        m_rezAreaData.mBossDefeated = true;
        UIHudManager.Instance?.UpdateBossDefeated(true);
    }
}
