namespace SharkTide.Content.player.powers;

/// <summary>The cloud.</summary>
internal static class XenoEvolvedPowers
{
    [PowerOf(SharkType.xenoEvolved)]
    private static void Build(SharkBuilder shark) => shark.Root.Add<ToxicCloud>();
}
