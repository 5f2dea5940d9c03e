/// <summary>A bottle that may hold its place's reward, and counts for whoever collects its kind.</summary>
public class BottleEdible : Edible
{
    [Stored] public Sfx m_soundEffect = Sfx.sfx_BaubleExplode;

    protected override void FirstFrame()
    {
        // Overwrites points, coins, gems and health only when the spawner carries
        // BottleSpawnerData; otherwise the stored values stay.
        TakeRewardOfPlace<BottleSpawnerData>(RewardOf);
        base.FirstFrame();
    }

    public override void SpawnGibs()
    {
        base.SpawnGibs();
        Splinters.OneByOne(static manager => manager.m_bottleGibs, position);
    }

    public override bool OnBitten(Eater? eater, KillStyle killStyle, KillAccumulator? killAccumulator)
    {
        // Read before the base call, which may change it: a bottle bitten again while dying can
        // still sound, but is not counted twice.
        var wasDying = isDying;
        if (!base.OnBitten(eater, killStyle, killAccumulator)) return false;
        Surroundings.Play(m_soundEffect, position);
        if (!wasDying && Deza._Instance.Alive()) Deza._Instance._CollectablesManager.OnCollectableCollected(TypeID);
        return true;
    }
}
