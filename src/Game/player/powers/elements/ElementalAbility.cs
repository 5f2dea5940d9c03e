namespace ZELK;

/// <summary>What shock, flame and jets share: the player's shark, one of its babies or an enemy may carry them.</summary>
public abstract class ElementalAbility : AbilityControl
{
    [Stored] public bool m_attacksPlayer;
    private bool m_isBaby;

    public override bool AttacksPlayer { get => m_attacksPlayer; set => m_attacksPlayer = value; }

    /// <summary>A baby does not give away a shark that hides.</summary>
    protected bool CanBeUsed => !m_isBaby || GameLogic.player is not { IsCloaking: true };

    protected override void Wake() => m_isBaby = Thing.GetAbove<BabyShark>() != null;
}
