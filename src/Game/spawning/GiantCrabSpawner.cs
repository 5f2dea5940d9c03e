/// <summary>There is one for each size of the giant crab; in a run only that of the crab who is due exists.</summary>
public sealed class GiantCrabSpawner : Spawner
{
    private static GiantCrabType Due => GiantCrabSpawnerData.ms_lastKilledType is var last and not GiantCrabType.largeFinal
        ? last + 1 : GiantCrabType.largeFinal;

    protected override void Wake()
    {
        if (Get<GiantCrabSpawnerData>() is { } data && data.m_crabType != Due) m_state = State.dead;
        base.Wake();
    }
}
