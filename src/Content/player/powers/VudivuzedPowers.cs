namespace SharkTide.Content.player.powers;

/// <summary>The void mouth, the hold on prey in a gold rush, and the body of an eel.</summary>
internal static class VudivuzedPowers
{
    [PowerOf(SharkType.vudivuzed, SharkType.abysvaderEdulved)]
    private static void Build(SharkBuilder shark)
    {
        shark.Root.Add<MindControl>();
        shark.Root.Add<VoidMouthAbility>();
        shark.Root.Add<EelPartFollow>();
    }
}
