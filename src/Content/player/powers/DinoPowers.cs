namespace SharkTide.Content.player.powers;

/// <summary>Its bite sucks while it boosts.</summary>
internal static class DinoPowers
{
    [PowerOf(SharkType.dino)]
    private static void Suction(SharkBuilder shark) => shark.Root.Add<Vortex>();
}
