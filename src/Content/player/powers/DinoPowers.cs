using SharkTide.Content.effects;

namespace SharkTide.Content.player.powers;

/// <summary>Its bite sucks while it boosts, and its gold rush brings meteors.</summary>
internal static class DinoPowers
{
    [PowerOf(SharkType.dino)]
    private static void Suction(SharkBuilder shark)
    {
        var vortex = Funnel.Fit(shark.Child("Vortex", shark.Mouth).Add<Vortex>());
        (vortex.m_activatedByShark, vortex.m_numLights) = (true, 0);
        Stagecraft.Points(vortex.Thing, ("SuckPoint", 0, 0));
    }

    [PowerOf(SharkType.dino)]
    private static void Meteors(SharkBuilder shark) => shark.Root.Add<FireRushAbility>();
}
