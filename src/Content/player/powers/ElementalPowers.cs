using SharkTide.Content.effects;
using Kind = ZELK.Player.SpecialAbility;

namespace SharkTide.Content.player.powers;

/// <summary>The sharks whose boost shocks, freezes, burns or poisons.</summary>
internal static class ElementalPowers
{
    public static readonly Colour HorrorSparks = Colour.Hex("D8FF3C");

    /// <summary>In halves of the body's length, so that the shock reaches beyond nose and tail at every size.</summary>
    private const float HorrorReach = 2, XenoReach = 1.7f;

    [PowerOf(SharkType.horror)]
    private static void Horror(SharkBuilder shark) => Shock(shark, HorrorReach, HorrorSparks);

    [PowerOf(SharkType.xeno)]
    private static void Xeno(SharkBuilder shark) => Shock(shark, XenoReach, Colour.Hex("E070FF"));

    private static void Shock(SharkBuilder shark, float reach, Colour colour) =>
        shark.Ability(Kind.shock, Elements.Shock(shark.Root, reach, colour, shark.Length / 2.5f)).m_multiplyShockRadiusByPlayerSize = true;

    [PowerOf(SharkType.ice)]
    private static void Ice(SharkBuilder shark) => shark.Ability(Kind.freeze, Elements.Freeze(shark.Clips.Thing, shark.Mouth));

    /// <summary>Its flame is a short one: all that burns counts as eaten, and the usual length clears half the picture.</summary>
    [PowerOf(SharkType.pyro)]
    private static void Pyro(SharkBuilder shark) => shark.Ability(Kind.flamethrowerMouth, Elements.Flame(shark.Clips.Thing, shark.Mouth, length: 4));

    /// <summary>The gold rush lights this flame. With a kind, the boost would put it out.</summary>
    [PowerOf(SharkType.xenoEvolved)]
    private static void PoisonBreath(SharkBuilder shark) => shark.Ability(Kind.none, Elements.Flame(shark.Clips.Thing, shark.Mouth, 8, isPoison: true));

    [PowerOf(SharkType.xenoEvolved)]
    private static void PoisonSkin(SharkBuilder shark)
    {
        var skin = shark.Root.Add<Stunner>();
        skin.m_stunRadius = 2;
        skin.m_stunTime = 2;
        skin.m_canPoison = true;
        skin.m_stunEffectPrefab = Elements.Stars;
        skin.m_stun_fx = ParticleManager.ID.hammerShieldImpact;
        skin.m_stunerTransforms = [shark.Child("StunBack"), shark.Child("StunTail", new Vector3(-0.35f * shark.Length, 0, 0))];
    }
}
