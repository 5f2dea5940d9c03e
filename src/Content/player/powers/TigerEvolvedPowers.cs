/*
 * Gives the evolved tiger shark a roar and a taunt, each made of a component on the root, its
 * particle effects, and an animation event that SharkBuilder.Event adds to a clip to tell the
 * root's components when to act.
 */
using SharkTide.Content.effects;
using AnimEvent = AnimControl.AnimEvent;
using AnimID = AnimControl.AnimID;

namespace SharkTide.Content.player.powers;

/// <summary>Roar and taunt.</summary>
internal static class TigerEvolvedPowers
{
    /// <summary>Each "shoot" event of any of its clips stuns, so there is only this one.</summary>
    [PowerOf(SharkType.tigerEvolved)]
    private static void Roar(SharkBuilder shark)
    {
        var roar = shark.Root.Add<FearRoar>();
        (roar.m_roarVfx, roar.m_roarVfxSmall) = (shark.Effect("roarRings"), shark.Effect("roarAhead", shark.Mouth));
        roar.m_roarVfxSmall.Thing.Add<SeenAtHead>();
        (roar.m_effectPrefab, roar.m_stunTime) = (Elements.Stars, 3);
        // The share is turned into seconds by the clip's length: 0.03 of a clip of 2 seconds is
        // 0.06.
        shark.Event(AnimID.custom0, 0.03f, AnimEvent.shoot);
    }

    [PowerOf(SharkType.tigerEvolved)]
    private static void Taunt(SharkBuilder shark)
    {
        shark.Root.Add<TauntGrowl>().m_tauntVfx = shark.Effect("tauntRings");
        shark.Event(AnimID.custom1, 0.03f, AnimEvent.miscFX);
    }
}
