namespace SharkTide.Content.player.powers;

/// <summary>Its bite sucks while it boosts, and its gold rush brings meteors.</summary>
internal static class DinoPowers
{
    /// <summary>Of a worn vortex, which works only now and then. At full size it eats twice as much as the sharks after it.</summary>
    private const float FunnelSize = 0.7f;

    [PowerOf(SharkType.dino)]
    private static void Suction(SharkBuilder shark)
    {
        var vortex = Funnel.Fit(shark.Child("Vortex", shark.Mouth).Add<Vortex>());
        (vortex.m_activatedByShark, vortex.m_numLights) = (true, 0);
        vortex.Thing.LocalScale = new Vector3(FunnelSize);
        Stagecraft.Points(vortex.Thing, ("SuckPoint", 0, 0));
    }

    [PowerOf(SharkType.dino)]
    private static void Meteors(SharkBuilder shark) => shark.Root.Add<FireRushAbility>();
}
