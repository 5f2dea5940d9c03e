/// <summary>The rider of a jet ski, who can only be reached from above.</summary>
public class JetSkiEdible : Edible
{
    /// <summary>What the ice encloses.</summary>
    [Stored] public Thing? m_freezableObject;

    public override bool CanBeBitten() =>
        base.CanBeBitten() && GameLogic.player.OrNone() is { } shark && (shark.IsSonicScreamEnabled || IsReachedFromAbove(shark));

    public override void OnFreeze(float freezeTime, bool noSound = false, bool killOnFreeze = false) =>
        FreezePart(m_freezableObject, freezeTime);
}
