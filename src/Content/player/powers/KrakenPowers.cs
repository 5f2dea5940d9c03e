namespace SharkTide.Content.player.powers;

/// <summary>Whip, drill and saw.</summary>
internal static class KrakenPowers
{
    [PowerOf(SharkType.kraken)]
    private static void Build(SharkBuilder shark) => shark.Root.Add<WhipOfChaos>();
}
