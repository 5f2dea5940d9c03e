/// <summary>While it shocks, only sharks that are charged themselves, or beyond all harm, can bite it.</summary>
public sealed class EnemyHorrorSharkAI : AIGenericFish
{
    [Stored] public ZELK.ShockAbility m_shockAbility = null!;

    public override bool CanBeBitten() => base.CanBeBitten() && (!m_shockAbility.IsCurrentlyShocking()
        || GameLogic.player is { SharkType: SharkType.horror or SharkType.xeno } or { IsGoldRushAndInvencible: true });
}
