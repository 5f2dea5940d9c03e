/// <summary>A pudding that holds coins, gems or health.</summary>
public sealed class ChristmasPuddingEdible : Edible
{
    protected override void FirstFrame()
    {
        // The place's reward comes first, so that the base's first frame already finds it.
        TakeRewardOfPlace<ChristmasPuddingSpawnerData>(RewardOf);
        base.FirstFrame();
    }

    public override void SpawnGibs()
    {
        base.SpawnGibs();
        Splinters.OneByOne(static manager => manager.m_christmasPuddingGibs, position);
    }

    public override bool OnBitten(Eater? eater, KillStyle killStyle, KillAccumulator? killAccumulator)
    {
        // The answer is kept so that the sound can follow the bite; it plays whether or not the
        // pudding was taken.
        var isTaken = base.OnBitten(eater, killStyle, killAccumulator);
        Surroundings.Play(Sfx.sfx_PuddingExplode, position);
        return isTaken;
    }
}
