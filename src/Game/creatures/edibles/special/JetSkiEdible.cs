/// <summary>The rider of a jet ski, who can only be reached from above.</summary>
public class JetSkiEdible : Edible
{
    // A hull fills its box: ice as small as that of a fish would stay inside it.
    private const float RoomInIce = 1.6f;

    /// <summary>What the ice encloses.</summary>
    [Stored] public Thing? m_freezableObject;

    public override bool CanBeBitten() =>
        base.CanBeBitten() && GameLogic.player is { } shark && (shark.IsSonicScreamEnabled || IsReachedFromAbove(shark));

    public override void OnFreeze(float freezeTime, bool noSound = false, bool killOnFreeze = false) =>
        FreezePart(m_freezableObject, freezeTime, RoomInIce);
}
