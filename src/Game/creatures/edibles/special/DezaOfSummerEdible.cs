/// <summary>The boss of the summer, who can only be reached from above.</summary>
public class DezaOfSummerEdible : Edible
{
    /// <summary>What the ice encloses.</summary>
    [Stored] public Thing? m_freezableObject;

    public override bool CanBeBitten() => base.CanBeBitten() && GameLogic.player is { } shark
        && IsReachedFromAbove(shark);

    public override void OnFreeze(float freezeTime, bool noSound = false, bool killOnFreeze = false) =>
        FreezePart(m_freezableObject, freezeTime);

    protected override void OnReachedMouth()
    {
        base.OnReachedMouth();
        if (Thing.FindBelow("Bip002") is { } hips)
        {
            ParticleManager.SpawnGibs(App.LowOrMediumDevice ? 4 : 30, hips.Position, 2, 2, true);
        }
    }
}
