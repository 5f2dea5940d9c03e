namespace SharkTide.Content.player.powers;

/// <summary>Its bite sucks while it boosts, and its gold rush brings meteors.</summary>
internal static class DinoPowers
{
    [PowerOf(SharkType.dino)]
    private static void Suction(SharkBuilder shark) => shark.Root.Add<Vortex>();

    [PowerOf(SharkType.dino)]
    private static void Meteors(SharkBuilder shark) => shark.Root.Add<FireRushAbility>();
}
