/// <summary>Its fish swim as a shoal.</summary>
public sealed class ShoalSpawner : Spawner
{
    [Stored] public Shoal? m_shoal;

    protected override void Wake()
    {
        base.Wake();
        if (m_shoal.Alive()) m_shoal.On = false;
    }

    public override void OnActivated()
    {
        // Tested before the base call, which may change the state. In any other state the shoal
        // keeps its counts.
        if (m_state is State.waiting or State.sleeping && m_shoal.Alive())
        {
            m_shoal.numKilled = m_shoal.cashEarned = 0;
            m_shoal.On = true;
        }
        base.OnActivated();
    }

    protected override void InitSpawnedObject(Thing obj) { if (m_shoal.Alive()) obj.GetOrAdd<ShoalObject>().Init(m_shoal); }

    public override void OnSpawnedObjectKilled(SpawnedObject sp, bool onlyCulled)
    {
        base.OnSpawnedObjectKilled(sp, onlyCulled);
        // Read after the base has handled this end. Killed or only culled, the last fish to go
        // switches the shoal off.
        if (numActive == 0 && m_shoal.Alive()) m_shoal.On = false;
    }
}
