/// <summary>Frozen food: it always pays what its place put into it, and shatters.</summary>
public class FrozenEdible : Edible
{
    public enum FrozenDecoType { IceCream, FrozenFood }

    [Stored] public FrozenDecoType m_decoType;
    [Stored] public Thing[] m_debris = [];

    protected override void FirstFrame()
    {
        TakeRewardOfPlace<BottleSpawnerData>(RewardOf);
        // Has to follow the draw, since it reads the drawn amounts: 5 coins and 0 gems give chance
        // factors of 1 and 0.
        AlwaysPayPrizes();
        base.FirstFrame();
    }

    public override void SpawnGibs()
    {
        base.SpawnGibs();
        Splinters.AllAtOnce(m_debris, position);
    }

    public override bool OnBitten(Eater? eater, KillStyle killStyle, KillAccumulator? killAccumulator)
    {
        // Played before the base decides, so a bite that it refuses is heard as well.
        Surroundings.Play(Sfx.sfx_chop_1, position);
        return base.OnBitten(eater, killStyle, killAccumulator);
    }
}
