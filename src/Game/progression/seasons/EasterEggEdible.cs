/// <summary>A painted egg, which pays what its place says.</summary>
public sealed class EasterEggEdible : Edible
{
    protected override void FirstFrame()
    {
        // The place sets only the coins; points, gems and health are handed back as they were.
        TakeRewardOfPlace<EasterEggSpawnerData>(data => (m_pointsForKilling, data.m_coins, m_gemsForKilling, m_healthForKilling));
        base.FirstFrame();
    }

    public override void SpawnGibs()
    {
        base.SpawnGibs();
        // Without a particle manager there are no splinters.
        if (ParticleManager.Instance is { } manager) Splinters.AllAtOnce(manager.m_easterEggGibs, position);
    }
}
