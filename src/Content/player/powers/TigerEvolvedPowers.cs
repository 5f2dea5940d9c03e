namespace SharkTide.Content.player.powers;

/// <summary>Roar and taunt.</summary>
internal static class TigerEvolvedPowers
{
    [PowerOf(SharkType.tigerEvolved)]
    private static void Build(SharkBuilder shark) => shark.Root.Add<FearRoar>();
}
