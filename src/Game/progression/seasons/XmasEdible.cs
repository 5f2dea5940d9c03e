/// <summary>A sweet or a star off the tree: it always pays what its place put into it.</summary>
public sealed class XmasEdible : Edible
{
    public enum XmasDecoType { Candy, Choccy, StarGold, StarSilver, StarRed }

    [Stored] public XmasDecoType m_decoType;

    protected override void FirstFrame()
    {
        // AlwaysPayPrizes is called only when TakeRewardOfPlace gives true, and both come before
        // the base's first frame.
        if (TakeRewardOfPlace<BottleSpawnerData>(RewardOf)) AlwaysPayPrizes();
        base.FirstFrame();
    }

    public override void SpawnGibs()
    {
        base.SpawnGibs();
        // Candy takes the last arm, as would a stored value outside the enum, so the switch cannot
        // throw.
        Splinters.OneByOne(manager => m_decoType switch
        {
            XmasDecoType.Choccy => manager.m_chocolateGibs,
            XmasDecoType.StarGold => manager.m_starGoldGibs,
            XmasDecoType.StarSilver => manager.m_starSilverGibs,
            XmasDecoType.StarRed => manager.m_starRedGibs,
            _ => manager.m_candyGibs,
        }, position);
    }

    public override bool OnBitten(Eater? eater, KillStyle killStyle, KillAccumulator? killAccumulator)
    {
        // One that burns or died burning makes no such sound. The base's result is returned
        // unchanged.
        if (!IsIgnited && !DiedWhileIgnited) Surroundings.Play(Sfx.sfx_BaubleExplode, position);
        return base.OnBitten(eater, killStyle, killAccumulator);
    }
}
