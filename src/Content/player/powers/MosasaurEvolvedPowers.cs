namespace SharkTide.Content.player.powers;

/// <summary>The scream.</summary>
internal static class MosasaurEvolvedPowers
{
    [PowerOf(SharkType.mosasaurEvolved)]
    private static void Build(SharkBuilder shark) => shark.Root.Add<ZELK.SonicScreamAbility>();
}
