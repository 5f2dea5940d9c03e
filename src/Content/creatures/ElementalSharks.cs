/*
 * Builds each elemental shark as a fish by FishTemplates, then gives it one ability and an
 * AbilityControlAI that refers to it. The record's name decides which helper does this; each
 * returns its ability, so that Build can make the shared settings in one place.
 */
using SharkTide.Content.effects;
using SharkTide.Content.player.powers;

namespace SharkTide.Content.creatures;

/// <summary>The enemy sharks that shock, burn and freeze, in bursts.</summary>
internal static class ElementalSharks
{
    private const float Reach = 4.5f, ShockRadius = 3.2f;

    [Registers]
    private static void Register() => CreatureBuilder.Register<FishEntry>("elemental-sharks.json", Build);

    private static void Build(CreatureBuilder make, FishEntry shark)
    {
        // A little behind and below the nose that FishTemplates uses: for a length of 3, 1.26
        // ahead and 0.09 down.
        var mouth = new Vector3(0.42f * shark.length, -0.03f * shark.length, 0);
        // Any other name falls through to ice, so a new element needs a case of its own here.
        ZELK.ElementalAbility ability = shark.name switch
        {
            "EnemySharkHorror" => Horror(make, shark),
            "EnemySharkPyro" => Pyro(make, shark, mouth),
            _ => Ice(make, shark, mouth),
        };
        ability.m_attacksPlayer = true;
        var bursts = make.Root.Add<ZELK.AbilityControlAI>();
        bursts.m_ability = ability;
        bursts.m_cooldownSecondsMin = 3;
        bursts.m_cooldownSecondsMax = 5;
    }

    private static ZELK.ShockAbility Horror(CreatureBuilder make, FishEntry shark)
    {
        var mind = FishTemplates.Build<FishMovementControl, EnemyHorrorSharkAI, Edible>(make, shark);
        mind.m_shockAbility = Elements.Shock(make.Root, ShockRadius, ElementalPowers.HorrorSparks);
        mind.m_shockAbility.m_playerShockTime = 3;
        // The mind keeps the same ability that the bursts get, so a setting changed on it holds
        // for both.
        return mind.m_shockAbility;
    }

    private static ZELK.FlamethrowerAbility Pyro(CreatureBuilder make, FishEntry shark, Vector3 mouth)
    {
        FishTemplates.Build<FishMovementControl, AIGenericFish, Edible>(make, shark);
        return Elements.Flame(make.Root, mouth, Reach);
    }

    private static ZELK.FreezeAbility Ice(CreatureBuilder make, FishEntry shark, Vector3 mouth)
    {
        FishTemplates.Build<FishMovementControl, AIGenericFish, Edible>(make, shark).m_isEnemyIceShark = true;
        return Elements.Freeze(make.Root, mouth, Reach);
    }
}
