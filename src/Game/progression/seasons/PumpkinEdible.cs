/// <summary>One of the hunt's pumpkins. It counts when the player's own shark bites it.</summary>
public sealed class PumpkinEdible : Edible
{
    private static PumpkinManager? m_pumkpinManager;

    /// <summary>
    /// Stays -1 when the place has no pumpkin data; the manager's range check then turns the number
    /// away.
    /// </summary>
    private int m_pumpkinNumber = -1;

    protected override void FirstFrame()
    {
        // The manager is shared by all pumpkins, so the search by name runs again only when the
        // last one found is gone.
        if (!m_pumkpinManager.Alive()) m_pumkpinManager = World.Find(PumpkinManager.ObjectName)?.Get<PumpkinManager>();
        TakeRewardOfPlace<PumpkinSpawnerData>(data =>
        {
            m_pumpkinNumber = data.m_pumkinNumber;
            return (m_pointsForKilling, data.m_coins, m_gemsForKilling, m_healthForKilling);
        });
        base.FirstFrame();
    }

    public override void SpawnGibs()
    {
        base.SpawnGibs();
        Splinters.OneByOne(static manager => manager.m_pumpkinGibs, position);
    }

    public override bool OnBitten(Eater? eater, KillStyle killStyle, KillAccumulator? killAccumulator)
    {
        // A refused bite must not mark the pumpkin as found, so the base decides first.
        if (!base.OnBitten(eater, killStyle, killAccumulator)) return false;
        if (eater.Alive() && eater.isPlayer && m_pumkpinManager.Alive()) m_pumkpinManager.OnPumpkinCollected(m_pumpkinNumber);
        return true;
    }
}
