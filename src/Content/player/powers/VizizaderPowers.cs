namespace SharkTide.Content.player.powers;

/// <summary>The beam, and the inferno of the evolved form.</summary>
internal static class VizizaderPowers
{
    [PowerOf(SharkType.vizizader, SharkType.vizizaderEvolved)]
    private static void Beam(SharkBuilder shark) => shark.Root.Add<ZELK.AtomicBreathAbility>();

    [PowerOf(SharkType.vizizaderEvolved)]
    private static void Fire(SharkBuilder shark) => shark.Root.Add<Inferno>();
}
