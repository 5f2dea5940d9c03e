namespace SharkTide.Content.player.powers;

/// <summary>Ghosts, and the shield of its gold rush.</summary>
internal static class HammerheadEvolvedPowers
{
    [PowerOf(SharkType.hammerheadEvolved)]
    private static void Build(SharkBuilder shark)
    {
        shark.Root.Add<HeadShield>();
        shark.Root.Add<ZELK.GhostSharkAbility>();
    }
}
