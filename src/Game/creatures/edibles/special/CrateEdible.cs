/// <summary>A crate or a gift box: it always pays what its place put into it, and bursts into pieces.</summary>
public class CrateEdible : Edible
{
    [Stored] public bool m_isGift;

    protected override void FirstFrame()
    {
        TakeRewardOfPlace<CrateSpawnerData>(static data =>
        {
            int coins = 0, gems = 0, health = 0;
            data.GetReward(ref coins, ref gems, ref health);
            return (data.m_points, coins, gems, health);
        });
        AlwaysPayPrizes();
        base.FirstFrame();
    }

    public override void SpawnGibs()
    {
        base.SpawnGibs();
        Splinters.OneByOne(manager => m_isGift ? manager.m_presentGibs : manager.m_crateGibs, position);
    }

    public override bool OnBitten(Eater? eater, KillStyle killStyle, KillAccumulator? killAccumulator)
    {
        var isEaten = base.OnBitten(eater, killStyle, killAccumulator);
        Surroundings.Play(Sfx.sfx_PuddingExplode, position);
        return isEaten;
    }
}
