/// <summary>A ball of glass that holds coins, gems or health.</summary>
public sealed class ChristmasBaubleEdible : Edible
{
    protected override void FirstFrame()
    {
        // Taken before the base's first frame, so that the place's reward is already in hand when
        // that runs.
        TakeRewardOfPlace<ChristmasBaubleSpawnerData>(RewardOf);
        base.FirstFrame();
    }

    public override void SpawnGibs()
    {
        base.SpawnGibs();
        Splinters.OneByOne(static manager => manager.m_christmasBaubleGibs, position);
    }

    public override bool OnBitten(Eater? eater, KillStyle killStyle, KillAccumulator? killAccumulator)
    {
        // Played before the base decides, so it sounds even when the bite is refused.
        Surroundings.Play(Sfx.sfx_BaubleExplode, position);
        return base.OnBitten(eater, killStyle, killAccumulator);
    }
}
