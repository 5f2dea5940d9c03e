using Kind = ZELK.Player.SpecialAbility;

namespace SharkTide.Content.player.powers;

/// <summary>What the boost of these sharks is to set going.</summary>
internal static class ElementalPowers
{
    [PowerOf(SharkType.ice, SharkType.pyro, SharkType.xeno)]
    private static void Build(SharkBuilder shark) => shark.Player.m_specialAbility =
        shark.Type switch { SharkType.ice => Kind.freeze, SharkType.pyro => Kind.flamethrowerMouth, _ => Kind.shock };
}
