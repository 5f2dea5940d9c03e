namespace SharkTide.Content.player.powers;

/// <summary>The heart beat, and the rays of its gold rush.</summary>
internal static class ZadirevoPowers
{
    [PowerOf(SharkType.zadirevo)]
    private static void Build(SharkBuilder shark)
    {
        shark.Root.Add<RaysOfExtintion>();
        shark.Root.Add<HeartBeatAbility>();
    }
}
